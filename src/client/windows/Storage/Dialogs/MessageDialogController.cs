namespace yxMobile;

/// <summary>A message with one button, or a notice without one while a window waits for the server.</summary>
public class MessageDialogController : FadingView
{
    private const int AboveWindow = 70, EmblemSize = 56;

    private readonly Label _message;
    private readonly Sprite m_communicate;
    private readonly Button _button;

    public MessageDialogController(Node window, string name = "Message")
        : base(window.Add(name).Dialog("glyph_message-text", ButtonKind.Plain), AboveWindow)
    {
        m_communicate = Window.Body.Icon("Communicating", "emblem", EmblemSize).Aligned(Pivot.Centre);
        m_communicate.Node.Add<WaitingFlame>();
        _message = Window.Body.Paragraph("Text", style: TextStyle.Strong).Aligned(Pivot.Centre);
        _button = Window.Footer.Button("Dismiss", "").Cancels();
        _button.OnClick.Add(() => Close());
    }

    /// <summary>Runs once, when the dialog is gone.</summary>
    public Action? FinishAction { get; private set; }

    public bool IsOpen { get; private set; }

    /// <summary>Does nothing while it is open.</summary>
    /// <param name="isCommunicate">Without a button: whoever opened it closes it.</param>
    public void OpenDialog(string message, string buttonString, bool isCommunicate, Action? callback) =>
        TryOpen(message, buttonString, isCommunicate, callback);

    public void Close()
    {
        if (IsOpen)
        {
            IsOpen = false;
            Hide();
        }
    }

    protected bool TryOpen(string message, string buttonString, bool isCommunicate, Action? callback)
    {
        if (IsOpen)
        {
            return false;
        }

        IsOpen = true;
        _message.Text = message;
        m_communicate.SetShown(isCommunicate);
        _button.SetShown(!isCommunicate);
        _button.SetText(buttonString);
        FinishAction = callback;
        Show();
        return true;
    }

    protected override void FadedOut()
    {
        IsOpen = false;
        Action? finish = FinishAction;
        FinishAction = null;
        finish?.Invoke();
    }
}
