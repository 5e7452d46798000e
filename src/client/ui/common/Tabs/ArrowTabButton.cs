namespace yxMobile;

/// <summary>A tab, and the page that it opens.</summary>
public sealed class ArrowTabButton : Behaviour
{
    private Action? _open;

    /// <summary>Null for a label that never changes.</summary>
    public Label? m_buttonLabel;

    public required TabHead Head { get; init; }

    /// <summary>Null when someone else shows the page.</summary>
    public Node? Content { get; init; }

    public bool IsOpen { get; private set; }

    public void Open()
    {
        Show(true);
        _open?.Invoke();
    }

    public void Close() => Show(false);

    public void SetOpenCallback(Action action) => _open = action;

    public void SetClickAction(Action callback) => Node.GetOrAdd<Button>().OnClick.Set(callback);

    public void SetSmallBadge(bool show) => Head.News.Active = show;

    private void Show(bool open)
    {
        IsOpen = open;
        ZQUITools.SetObjActive(Content, open);
        Head.Show(open);
    }
}
