namespace yxMobile;

/// <summary>
/// What the classic message windows have in common. Their owner makes one and shows it again and again. A button hides the window first and then
/// tells the answer: whoever hears it may open the same window anew.
/// </summary>
public abstract class MessageWindow : BaseFrameBehaviour
{
    // The "left" button means yes and the "right" one no. They stand as in all dialogs: the way on at the right.
    private protected const int Left = 0, Right = 1, Centre = 2;

    public required DialogFrame Paper { get; init; }

    public bool IsOpen => Node.Active;

    public override bool CheckFocus() => IsOn && Paper.Focus.IsTop;

    public virtual void close() => Node.Active = false;

    /// <param name="texts">Of left, right and centre; null hides a button.</param>
    private protected void Show(string message, int focus, params ReadOnlySpan<string?> texts)
    {
        Node.Active = true;
        Paper.Say(FormatTextCodeToUICode.ConvertToUICode(message));
        for (int i = 0; i < texts.Length; i++)
        {
            Paper.Answers[i].Node.Active = texts[i] is not null;
            if (texts[i] is { } text)
            {
                Paper.SetAnswer(i, text);
            }
        }
        Paper.Fit();
        Paper.Focus.First = texts.IsEmpty ? null : Paper.Answers[focus].Node;
    }

    /// <summary>Hides the window, forgets who waits, and then tells them.</summary>
    private protected void Finish<T>(ref Action<T>? answered, T status)
    {
        Action<T>? told = answered;
        answered = null;
        close();
        told?.Invoke(status);
    }

    /// <summary>Left, right and centre.</summary>
    private protected static DialogFrame Build(Node root)
    {
        DialogFrame paper = root.Question("glyph_information", ButtonKind.Yes, ButtonKind.Yes, ButtonKind.Plain, ButtonKind.Plain);
        root.Child("Dimmer")!.Name = "ScreenMask";
        return paper;
    }
}
