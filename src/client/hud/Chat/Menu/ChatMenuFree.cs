namespace yxMobile;

/// <summary>The part of the chat menu for typed chat: a plate that names the chat mode and steps it on, and a field that names who listens.</summary>
public sealed class ChatMenuFree
{
    private const int ModeWidth = 92;

    private readonly Flow m_widget;
    private readonly Sprite m_frameSprite;
    private readonly Label m_frameLabel, m_label;
    private int _textWidth;

    internal ChatMenuFree(Flow row, Action switching, Action freeChat)
    {
        m_widget = row.Row("Free", Sizes.Hair).Grow();
        Flow mode = m_widget.Row("Switching").On(Ground.Chosen).Padded(Sizes.Hair, 0).Wide(ModeWidth).High(Sizes.SmallButton).Holding(Pivot.Centre);
        m_frameSprite = mode.Node.Add("Frame").Sprite("", mode.Depth).At(0, 0, ModeWidth, Sizes.SmallButton);
        m_frameLabel = mode.Text("Mode", style: TextStyle.Small with { Weight = 900 });
        m_frameLabel.Node.Get<FlowItem>()!.Tone = null;
        mode.Clickable().OnClick.Add(switching);

        Flow field = m_widget.Row("FreeChat").On(Ground.Well).Padded(Sizes.Small, 0).High(Sizes.SmallButton).Grow();
        m_label = field.Text("Target", style: TextStyle.Small, tone: Tone.Second).Grow();
        m_label.UseCodes = false;
        field.Clickable().OnClick.Add(freeChat);
    }

    public bool disp
    {
        get => m_widget.Node.Active;
        set => m_widget.Node.Active = value;
    }

    /// <param name="textWidth">That the text asks for. The row has one width, and a text that is longer ends in "…".</param>
    /// <param name="maxLine">0 for no limit.</param>
    public void initialize(string iconSprite, string iconText, Colour iconTextColor, string text, int textWidth, int maxLine)
    {
        m_frameSprite.SpriteName = iconSprite;
        (m_frameLabel.Text, m_frameLabel.Colour) = (iconText, iconTextColor);
        (m_label.Text, m_label.MaxLines) = (text, maxLine);
        _textWidth = textWidth;
    }

    /// <returns>False when the texts and the width were these already.</returns>
    public bool updateFreeChatTarget(string iconSprite, string iconText, Colour iconTextColor, string text, int textWidth, int maxLine)
    {
        if (iconText == m_frameLabel.Text && text == m_label.Text && textWidth == _textWidth)
        {
            return false;
        }
        initialize(iconSprite, iconText, iconTextColor, text, textWidth, maxLine);
        return true;
    }
}
