namespace yxMobile;

/// <summary>The small dialogs of the recruitment windows. They belong to a window and end with it.</summary>
internal static class PartyDialogs
{
    /// <param name="popups">The window's node for dialogs.</param>
    /// <param name="startsAtNo">Keys begin at the way back.</param>
    public static void Ask(Node popups, string message, string yes, string no, Action onYes, Action? onNo = null, bool startsAtNo = false)
    {
        ResizableYesOrNoDialog dialog = ResizableYesOrNoDialog.CreateWindow(popups);
        dialog.SetMessageText(message);
        dialog.SetButtonText(0, yes);
        dialog.SetButtonText(1, no);
        dialog.SetButtonAction(0, () =>
        {
            dialog.Close();
            onYes();
        });
        dialog.SetButtonAction(1, () =>
        {
            dialog.Close();
            onNo?.Invoke();
        });
        dialog.SetCancelAction(dialog.Close); // "no" can be an offer of its own
        dialog.SetFocus(startsAtNo ? 1 : 0);
    }

    /// <param name="closed">After the player has read it.</param>
    public static void Tell(Node popups, string message, string button, Action? closed = null)
    {
        ResizableConfirmDialog dialog = ResizableConfirmDialog.CreateWindow(popups);
        dialog.SetMessageText(message);
        dialog.SetButtonText(0, button);
        dialog.SetButtonAction(0, dialog.Close);
        dialog.m_finishAction = closed;
    }

    /// <summary>Asks for a line of text. An empty one is an answer too.</summary>
    public static void AskText(Node popups, string message, string text, string yes, Action<string> onYes)
    {
        PartyInputDialog dialog = Popups.Open<PartyInputDialog>(popups, PartyInputDialog.Path, depth: 100);
        dialog.Show(message, text, yes, onYes);
    }
}
