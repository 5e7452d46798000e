/*
 * Connects the talk test's controls with the talk dialog and the marker actions. Open creates the
 * view and hands it SetMessage; a text from there goes through OpenTalkDialog, which converts its
 * markers and opens a new dialog in place of the old one. While the layer is open, proceed drives
 * the marker actions, and draw passes them the control text of a live dialog. CloseTalkDialog is
 * the shared way out for an empty text, the last page, the soft key and the closing of the layer.
 */
namespace yxMobile;

/// <summary>Lets a writer try a talk in the running game: whoever is selected speaks it, with the motions that its markers name.</summary>
public sealed class CDevelopTalkWindow() : WindowLayer<DevelopTalkControl>(GameDataSet.CTRLMODE_DEVELOP_TALK_WINDOW, "DevelopTalkWindow")
{
    private Dialog_NPCTalk? m_Dialog_NPC_Talk;
    private MarkerUtil? m_markerUtil;

    /// <summary>The language of the texts. It begins as the player's and then stays as it was chosen.</summary>
    private bool m_bInitLanguage, m_languageEn;

    protected override bool ToleratesSecondOpen => true;

    /// <summary>The player comes into the world.</summary>
    public void cleanup()
    {
        // The first call creates the marker actions; later ones reset them. Until then
        // m_markerUtil is null, which its users allow for.
        if (m_markerUtil is null)
        {
            m_markerUtil = MarkerUtil.WithDefaultActions();
        }
        else
        {
            m_markerUtil.reset();
        }
    }

    public override bool proceed(float oneFrameSpeed)
    {
        if (isOpenLayer())
        {
            m_markerUtil?.proceed(oneFrameSpeed);
        }
        return isOpenLayer();
    }

    public override bool keyEventProceed(MultiKeyInput mkeyInput)
    {
        if (m_Dialog_NPC_Talk.Live())
        {
            NPC_Talk_KeyInput(mkeyInput);
        }
        return true;
    }

    public override void draw(Graphics g) =>
        m_markerUtil?.draw(g, 0, 0, m_Dialog_NPC_Talk.Live() ? m_Dialog_NPC_Talk.GetNowControlText() : null);

    /// <summary>Speaks a text; an empty one only ends the talk.</summary>
    public void SetMessage(string message, bool languageEn)
    {
        // Returns before the language is stored, so the language is remembered just from texts
        // that are spoken.
        if (string.IsNullOrEmpty(message))
        {
            CloseTalkDialog();
            return;
        }
        m_languageEn = languageEn;
        OpenTalkDialog(message);
    }

    public void OpenTalkDialog(string message)
    {
        CloseTalkDialog();
        string guided = Game.m_enableZozavurView ? ZozavurUtil.convertZozavurControlMessage(message) : message;
        // The optional guide conversion comes first, then speak markers, then motion markers, each
        // working on the result before it.
        string text = CNpcManager.convertMotionMarker(CNpcManager.convertSpeakMarker(guided));
        // Looked up once for each talk, so a change of target while the dialog is open does not
        // change the speaker. Without a selected character the model is null.
        ORVPlayerCharacter? model = Objects.getChara(Game.m_nowTargetGroup, Game.m_nowTargetId)?.m_sprite;
        Dialog_NPCTalk dialog = m_Dialog_NPC_Talk = Dialog_NPCTalk.CreateWindow();
        dialog.m_PageEndAction = CloseTalkDialog;
        dialog.SetControlAction(page => CNpcManager.RunTalkMarkers(page, model));
        // The dialog gets the same converted text twice: as control text for the markers and as
        // the message to show.
        dialog.SetControlText(text);
        dialog.SetMessageText(text);
    }

    public void CloseTalkDialog()
    {
        if (m_Dialog_NPC_Talk.Live())
        {
            m_Dialog_NPC_Talk.Close();
        }
        m_Dialog_NPC_Talk = null;
        // Also runs when no dialog is open, so marker actions left from an earlier talk are
        // cleared in either case.
        m_markerUtil?.reset();
    }

    public void NPC_Talk_KeyInput(MultiKeyInput keys)
    {
        m_Dialog_NPC_Talk!.KeyInput(keys);
        if (GameDataSet.checkAndSet_SoftKey1())
        {
            CloseTalkDialog();
        }
    }

    protected override DevelopTalkControl? Open(int param)
    {
        // Just the first opening reads the player's locale, where "en" means English and anything
        // else does not; later ones keep the language of the last spoken text.
        if (!m_bInitLanguage)
        {
            (m_bInitLanguage, m_languageEn) = (true, Game.m_stLocale == "en");
        }
        if (DevelopTalkControl.CreateWindow() is not { } view)
        {
            return null;
        }
        view.onSetMessage = SetMessage;
        view.InitLanguageEn(m_languageEn);
        Game.m_gameMenu.cleanup();
        return view;
    }

    protected override void Closed() => CloseTalkDialog();
}
