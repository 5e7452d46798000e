namespace yxMobile;

/// <summary>The button of the chat menu that opens the log at its largest.</summary>
public sealed class ChatMenuLog(Button button)
{
    private readonly Sprite m_logSprite = button.Node.Child("Face")!.GetBelow<Sprite>(true)!;

    public Button Button { get; } = button;

    public int widgetWidth => Button.Node.Get<Widget>()!.Width;
}
