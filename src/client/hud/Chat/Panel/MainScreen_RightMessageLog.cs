namespace yxMobile;

/// <summary>A plain list of coloured lines for the right side of the main screen. Hidden and empty until somebody fills it.</summary>
[Spare]
public sealed class MainScreen_RightMessageLog : Behaviour
{
    private Vector3 m_originalPos;

    public required Label m_text { get; init; }

    public void SetDisp(bool bDisp) => Node.Active = bDisp;

    public void ResetText() => m_text.Text = "";

    public void SetText(string text)
    {
        ResetText();
        AddText(text);
    }

    public void AddText(string text) => AddText(text, Tones.OnInk.Main);

    public void AddText(string text, Colour color) =>
        m_text.Text += $"[{color.Hex()}]{text}[-]\n";

    public void MovePos(Vector3 offset) => m_text.Node.LocalPosition = m_originalPos - offset;

    protected override void Started()
    {
        m_originalPos = m_text.Node.LocalPosition;
        ResetText();
        SetDisp(false);
    }
}
