namespace yxMobile;

/// <summary>The same for short waits: it is gone at once when it closes.</summary>
public sealed class WaitDialog : Dialog_Wait
{
    /// <param name="parent">The window that waits, so that the dialog lies above it. Without one it lies just above the field.</param>
    public static new WaitDialog CreateWindow(Node? parent = null)
    {
        WaitDialog dialog = Open<WaitDialog>(Path, parent, addDepth: Sizes.WindowDepth + 1);
        dialog.ClosesAtOnce = true;
        return dialog;
    }

    public void SetMessage(string text) => SetMessageText(text);
}
