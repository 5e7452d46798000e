namespace yxMobile;

/// <summary>The button of the chat menu that opens the log at its largest.</summary>
public sealed class ChatMenuLog(Button button)
{
    public Button Button { get; } = button;
}
