/*
 * Switches the window's key handling off when a popup opens and on again when it ends. Open does
 * this for the built-in dialogs, Ask and Dismiss for those created on demand. CheckFocus doesn't
 * rely on that switch: it looks for an active node under m_popupRoot, so popups belong under that
 * root.
 */
namespace yxMobile;

/// <summary>While a dialog is up, keys and pads leave the window alone.</summary>
public sealed partial class ItemWindowControl_New
{
    private WindowKeys Keys => field ??= new(m_keyRoot);

    public override bool CheckFocus()
    {
        foreach (Node popup in m_popupRoot.Children)
        {
            if (popup.Active)
            {
                return false;
            }
        }

        return base.CheckFocus();
    }

    [Spare]
    public void CheckFocusForTopEquip(CheckFocusResult focus) => focus.result = CheckFocus() && !m_equipInfo.m_CharaRenderWindow.IsZoomed;

    public void FocusSet(bool set) => Keys.Enable(set);

    public void EnableButtons(bool value) => Keys.EnableClicks(value);

    public void KeyNaviReset() => Keys.Reset();

    private void Open(ItemWindow_Dialog dialog, Action? finish = null)
    {
        // A dialog already up is left alone, and the finish of this second call is dropped.
        if (dialog.Node.Active)
        {
            return;
        }

        FocusSet(false);
        Run(dialog.open(() =>
        {
            // The finish runs first, so lists and panes are up to date before keys work again.
            finish?.Invoke();
            FocusSet(true);
        }));
    }

    /// <summary>Keys begin at the no. The yes leaves the dialog up: it goes with the window.</summary>
    private ResizableYesOrNoDialog Ask(string question, Action yes)
    {
        const int yesMessage = 724, noMessage = 725;
        ResizableYesOrNoDialog dialog = ResizableYesOrNoDialog.CreateWindow(m_popupRoot);
        FocusSet(false);
        dialog.InitWindow(focusNum: 1, question, yesMessage, noMessage, yes, () => Dismiss(dialog));
        return dialog;
    }

    private void Dismiss(Dialog_Base dialog)
    {
        FocusSet(true);
        dialog.Close();
    }
}
