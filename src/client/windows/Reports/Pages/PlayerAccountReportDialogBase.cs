namespace yxMobile;

/// <summary>One page of a report: paper with the player's name in its heading, a way back (button 0) and mostly a way on (button 1).</summary>
public abstract class PlayerAccountReportDialogBase : Dialog_Base
{
    private readonly Label _heading;
    private readonly string _headingText;

    /// <param name="heading">Holds the name of the player.</param>
    /// <param name="next">Empty for a page that only ends.</param>
    private protected PlayerAccountReportDialogBase(WindowFrame page, string heading, string back, string next = "", ButtonKind nextKind = ButtonKind.Yes)
    {
        Paper = page;
        _headingText = heading;
        _heading = page.Header.Paragraph("Heading", style: TextStyle.Button).Aligned(Pivot.Centre);
        _heading.UseCodes = false;
        m_buttons = [page.Footer.Button("Back", back)];
        SetCancelAction(() => m_buttons[0].OnClick.Run());
        if (next.Length > 0)
        {
            m_buttons.Add(page.Footer.Button("Next", next, nextKind));
        }
    }

    protected WindowFrame Paper { get; }

    /// <summary>What the page asks for is there: the player can go on.</summary>
    protected virtual bool CloseButtonEnabled => true;

    /// <summary>Call once, before the page is seen.</summary>
    public virtual void Init(int characterId, string displayName) => _heading.Text = _headingText.Replace("<NAME>", ChatText.OneLine(displayName, ChatText.LongestName));

    protected override void Frame()
    {
        base.Frame();
        m_buttons[^1].IsEnabled = CloseButtonEnabled;
    }
}
