namespace yxMobile;

/// <summary>A numbered button that brings one page of a list.</summary>
public sealed class BankWindowHistoryPager
{
    private readonly Button m_button;

    /// <param name="index">Counted from 1.</param>
    public BankWindowHistoryPager(Flow row, int index, Action<BankWindowHistoryPager> callback)
    {
        Index = index;
        m_button = row.Button($"Page{index}", $"{index}", height: Sizes.SmallButton).Wide(Sizes.TouchLeast);
        m_button.OnClick.Add(() => callback(this));
    }

    public int Index { get; }

    public void SetFocus() => ZQUIKeyNavigation.SetFocus(m_button.Node);

    /// <summary>There is such a page.</summary>
    public void SetEnabled(bool enabled)
    {
        Close();
        m_button.IsEnabled = enabled;
    }

    public void Open()
    {
        m_button.IsEnabled = true;
        m_button.Node.Get<ButtonSkin>()!.Kind = ButtonKind.Paper;
    }

    public void Close() => m_button.Node.Get<ButtonSkin>()!.Kind = ButtonKind.Plain;
}
