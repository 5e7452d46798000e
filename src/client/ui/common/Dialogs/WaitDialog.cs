namespace yxMobile;

/// <summary>The same for short waits: it is gone at once when it closes.</summary>
public sealed class WaitDialog : Dialog_Wait
{
    public static WaitDialog CreateWindow()
    {
        WaitDialog dialog = Open<WaitDialog>(Path, addDepth: Sizes.WindowDepth + 1);
        dialog.ClosesAtOnce = true;
        return dialog;
    }

    public void SetMessage(string text) => SetMessageText(text);
}
