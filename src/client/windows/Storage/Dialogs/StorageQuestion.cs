/*
 * Carries a question from Ask to the callback: Ask clears the result and fades the dialog in, a
 * button stores its answer and starts the fade out, and FadedOut passes the answer on. Derived
 * dialogs write their texts before they call Ask.
 */
namespace yxMobile;

/// <summary>A question of a storage window with a yes and a no.</summary>
public abstract class StorageQuestion : FadingView
{
    private const int AboveWindow = 60;

    private readonly Action<ConfirmResultId> _answered;
    private readonly Button _no;

    /// <param name="answered">Gets the answer once the dialog is gone.</param>
    private protected StorageQuestion(Node window, string sign, ButtonKind kind, string yes, Action<ConfirmResultId> answered)
        : base(window.Add("Confirm").Dialog(sign, kind), AboveWindow)
    {
        _answered = answered;
        _no = Window.Footer.Button("No", Texts.MES_INDEX_DRAWLIB_03002).Cancels();
        _no.OnClick.Add(TapNoButton);
        YesButton = Window.Footer.Button("Yes", yes, kind);
        YesButton.OnClick.Add(TapYesButton);
    }

    public enum ConfirmResultId
    {
        Unknown, OK, Cancel
    }

    public ConfirmResultId result { get; private set; }

    private protected Button YesButton { get; }

    public void TapYesButton() => Answer(ConfirmResultId.OK);

    public void TapNoButton() => Answer(ConfirmResultId.Cancel);

    /// <summary>
    /// A dialog that is hidden without an answer passes on Unknown, so the receiver has to expect
    /// that too.
    /// </summary>
    protected override void FadedOut() => _answered(result);

    /// <param name="spends">Keys begin at the way back.</param>
    private protected void Ask(bool spends = false)
    {
        Window.Focus.First = (spends ? _no : YesButton).Node;
        result = ConfirmResultId.Unknown;
        Show();
    }

    private void Answer(ConfirmResultId answer)
    {
        // The first answer stands: Hide turns the fade round, so a later click cannot replace it.
        if (IsFullyShown)
        {
            result = answer;
            Hide();
        }
    }
}
