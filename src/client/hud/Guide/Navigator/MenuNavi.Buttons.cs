/*
 * Queues explanations of single controls on the field: skill, item and auto-run buttons, quest
 * tracking and the minimap. The three buttons share TellUntil, which takes a message and a test
 * that tells when the player has used the control. Quest tracking and the minimap have steps of
 * their own, because they wait for an overlay or for two dialogs in a row.
 */
using System.Collections;

namespace drawLib;

/// <summary>Guidance about a part of the field display.</summary>
public sealed partial class MenuNavi
{
    [Spare]
    public void registerSkillButtonNavi()
    {
        IEnumerable steps = TellUntil(Texts.GUIDE_SKILL_BUTTON, static () => Game.m_controlMode == GameDataSet.CTRLMODE_MENU);
        addAction(Guidance(Mode.SkillButton, delay: 1, steps, Seen.SkillButton));
    }

    [Spare]
    public void registerItemButtonNavi() => addAction(Guidance(Mode.ItemButton, delay: 1,
        TellUntil(Texts.GUIDE_ITEM_BUTTON, static () => Game.m_controlMode is GameDataSet.CTRLMODE_NORMAL or GameDataSet.CTRLMODE_ITEM_WINDOW)));

    [Spare]
    public void registerAutoRunButtonNavi()
    {
        // The badge text is filled in at registration, while the test is evaluated anew in each
        // frame of the dialog.
        IEnumerable steps = TellUntil(GPadBtnBadge.ReplaceString(Texts.GUIDE_AUTO_RUN), () => Game.isBattleMode() || Walker.m_controlData.autoRun);
        addAction(Guidance(Mode.AutoRunButton, delay: 1, steps, Seen.AutoRunButton));
    }

    [Spare]
    public void registerQuestTrackingNavi()
    {
        IEnumerable Steps()
        {
            setScreenMask(true);
            m_enableDialogKeyEvent = true;
            TouchAndDestroy? overlay = OpenOverlay<TouchAndDestroy>(GuideOverlays.QuestTracking);
            // An overlay that could not be opened, or that has gone, ends the guidance without a
            // press.
            while (overlay.Live() && !IsTapOrSelect)
            {
                yield return null;
            }
        }

        AddOnce(TagOf(Mode.QuestTrackingNavi), Guidance(Mode.QuestTrackingNavi, delay: 0, Steps()));
    }

    [Spare]
    public void registerMinimapNavi() => addAction(Guidance(Mode.Minimap, delay: 2, MinimapGuide(), Seen.Minimap));

    /// <summary>Until the player has used the button, or has put the dialog away.</summary>
    private IEnumerable TellUntil(string message, Func<bool> isUsed)
    {
        setScreenMask(true);
        openDialog(message, change_mode: true);
        foreach (object? frame in Reading(ShortGuard))
        {
            // Tested before the frame is handed on, so a control that is already in use ends the
            // guidance in its first frame.
            if (isUsed())
            {
                yield break;
            }
            yield return frame;
        }
    }

    private IEnumerable MinimapGuide()
    {
        setScreenMask(true);
        openDialog(Texts.GUIDE_MINI_MAP, change_mode: true);
        m_enableDialogKeyEvent = true;
        // The player may open the big map from here, so the second text waits until both the
        // dialog and the map are closed.
        while (IsDialogOpen || IsBigMapOpen)
        {
            yield return null;
        }
        openDialog(Texts.GUIDE_MINI_MAP_MARKS, change_mode: true);
        Game.setMinimap(false);
        // The finally block turns the minimap on again even when the iterator is disposed halfway
        // through the reading.
        try
        {
            foreach (object? frame in Reading(guard: 0))
            {
                yield return frame;
            }
        }
        finally
        {
            Game.setMinimap(true);
        }
    }
}
