/*
 * Keeps four standing dialogs in a list whose positions are the steps of a deletion. Show closes
 * the other dialogs, resets what belongs to the step and opens the chosen one with its text.
 * Button clicks go to the CharacterSelectControl passed in; the consent toggle is handled here and
 * unlocks the button to the next step.
 */
namespace yxMobile;

/// <summary>Four dialogs in a row: consent, a second question, a countdown that can still be stopped, and the result.</summary>
internal sealed class DeleteWindows
{
    /// <summary>
    /// Positions in m_deleteWindows. They must match the order of the Add calls in the constructor.
    /// </summary>
    private const int Consent = 0, Result = 3;

    private readonly List<CommonHelpWindowControl> m_deleteWindows = [];
    private readonly Toggle m_delWinToggle1;
    private readonly Button m_delWinButton1, _done;
    private readonly WaitingFlame m_delWinKurukuru;

    public DeleteWindows(Node root, int depth, CharacterSelectControl screen)
    {
        // The order counts: Add names each window after the present list length and then appends
        // it, giving DeleteWindow0 to DeleteWindow3.
        WindowFrame consent = Add(), sure = Add(), countdown = Add(), result = Add();

        Flow agreement = consent.Body.Row("Agreement").On(Ground.Well);
        agreement.Paragraph("Text", Texts.SELECT_DELETE_CONSENT, TextStyle.Strong);
        m_delWinToggle1 = agreement.Switch("DeleteConsent");
        m_delWinToggle1.OnChange.Add(TapDelWinToggle);
        WayBack(consent);
        m_delWinButton1 = consent.Footer.Button("DeleteNext", Texts.MAKE_NEXT, ButtonKind.Danger);
        m_delWinButton1.OnClick.Add(screen.TapDelWinSelectButton1);

        WayBack(sure);
        sure.Footer.Button("DeleteSure", Texts.SELECT_DELETE, ButtonKind.Danger).OnClick.Add(screen.TapDelWinSelectButton2);
        // The countdown gets no button to go on, so a further call of Show has to bring the
        // result.
        WayBack(countdown);

        m_delWinKurukuru = result.Footer.Put(result.Footer.Node.Waiting(depth: result.Footer.Depth));
        _done = result.Footer.Button("DeleteDone", Texts.MES_INDEX_TRADE_RESULT_BTN_OK, ButtonKind.Yes).Cancels();
        _done.OnClick.Add(screen.TapDelWinButton3);

        WindowFrame Add()
        {
            (CommonHelpWindowControl control, WindowFrame frame) =
                Popups.Standing(root, $"DeleteWindow{m_deleteWindows.Count}", depth, "glyph_trash-can", ButtonKind.Danger);
            m_deleteWindows.Add(control);
            return frame;
        }

        void WayBack(WindowFrame frame) => frame.Footer.Button("DeleteBack", Texts.HINT_BACK).Cancels().OnClick.Add(screen.TapDelWinBackButton);
    }

    /// <summary>The window that shows already only gets the new text.</summary>
    public void Show(int index, string message, bool isBusy)
    {
        // An index of 4 returns before anything is closed, so the present window stays. An index
        // of -1 passes, closes all four and opens none.
        if (index >= m_deleteWindows.Count)
        {
            return;
        }
        for (int i = 0; i < m_deleteWindows.Count; i++)
        {
            if (i != index)
            {
                m_deleteWindows[i].TapCloseButton();
            }
        }
        if (index == Consent)
        {
            // Consent starts unticked each time it is shown. The toggle is set without notifying,
            // so its handler is called by hand to lock the button again.
            m_delWinToggle1.Set(false, notify: false);
            TapDelWinToggle();
        }
        else if (index == Result)
        {
            // While busy the result has the flame and no button; a second call with isBusy false
            // swaps them.
            m_delWinKurukuru.SetShown(isBusy);
            _done.SetShown(!isBusy);
        }
        if (index >= 0)
        {
            m_deleteWindows[index].Open(null, null, message, CommonHelpWindowControl.Transition.None, isMask: false, null);
        }
    }

    private void TapDelWinToggle() => m_delWinButton1.IsEnabled = m_delWinToggle1.Value;
}
