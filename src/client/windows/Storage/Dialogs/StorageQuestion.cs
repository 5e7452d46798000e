namespace yxMobile;

/// <summary>A question of a storage window with a yes and a no.</summary>
public abstract class StorageQuestion : FadingView
{
    private const int AboveWindow = 60;

    private readonly Action<ConfirmResultId> _answered;

    /// <param name="answered">Gets the answer once the dialog is gone.</param>
    private protected StorageQuestion(Node window, string sign, ButtonKind kind, string yes, Action<ConfirmResultId> answered)
        : base(window.Add("Confirm").Dialog(sign, kind), AboveWindow)
    {
        _answered = answered;
        Window.Footer.Button("No", Texts.MES_INDEX_DRAWLIB_03002).Cancels().OnClick.Add(TapNoButton);
        YesButton = Window.Footer.Button("Yes", yes, kind);
        YesButton.OnClick.Add(TapYesButton);
        Window.Focus.First = YesButton.Node;
    }

    public enum ConfirmResultId
    {
        Unknown, OK, Cancel
    }

    public ConfirmResultId result { get; private set; }

    private protected Button YesButton { get; }

    public void TapYesButton() => Answer(ConfirmResultId.OK);

    public void TapNoButton() => Answer(ConfirmResultId.Cancel);

    protected override void FadedOut() => _answered(result);

    private protected void Ask()
    {
        result = ConfirmResultId.Unknown;
        Show();
    }

    private void Answer(ConfirmResultId answer)
    {
        if (IsFullyShown)
        {
            result = answer;
            Hide();
        }
    }
}
