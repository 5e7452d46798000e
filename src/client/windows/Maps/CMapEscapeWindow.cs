/*
 * Opens a dialog whose first button uses the escape skill and whose second only closes, with
 * wording and first button depending on whether the skill is ready.
 */
namespace yxMobile;

/// <summary>Asks whether to leave for a safe place, and uses the skill that does it.</summary>
public sealed class CMapEscapeWindow() : WindowLayer<Dialog_MapEscape>(GameDataSet.CTRLMODE_MAPESCAPE_WINDOW, "MapEscapeWindow")
{
    /// <summary>
    /// Settled once in Open and read again by Escape, so a downtime that ends while the dialog
    /// stands changes nothing until it is opened anew.
    /// </summary>
    private bool m_enableEscape;

    public void cleanup() => closeLayer();

    protected override Dialog_MapEscape Open(int param)
    {
        m_enableEscape = Game.getSkillDataSetFromAll(SkillDataSet.SKILL_ID_ZONESAFEPPOINT) is not null
            && Game.checkSkillDowntime(SkillDataSet.SKILL_ID_ZONESAFEPPOINT);
        Dialog_MapEscape dialog = Dialog_MapEscape.CreateWindow(once: false);
        dialog.SetMessageText(m_enableEscape ? Texts.ESCAPE_QUESTION : Texts.ESCAPE_NOT_NOW);
        dialog.SetButtonText(0, Texts.ESCAPE_YES);
        dialog.SetButtonText(1, m_enableEscape ? Texts.ESCAPE_NO : Texts.ESCAPE_CLOSE);
        if (!m_enableEscape)
        {
            dialog.ButtonDisable(0);
        }
        dialog.SetButtonAction(0, () =>
        {
            Escape();
            dialog.Close();
        });
        dialog.SetButtonAction(1, dialog.Close);
        // Button 1 only closes, so it is a harmless place to start and works even when button 0 is
        // disabled.
        dialog.SetFocus(1);
        return dialog;
    }

    private void Escape()
    {
        if (m_enableEscape)
        {
            Requests.clientActionCommandNotifyNetOnly(
                Game.m_myPos, Game.getJumpCounter(), ActionGroup.Skill, SkillDataSet.SKILL_ID_ZONESAFEPPOINT, actionParam: 0, targetGroup: 0,
                    targetId: 0);
        }
    }
}
