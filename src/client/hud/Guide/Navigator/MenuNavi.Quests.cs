/*
 * Leads the player to the adventure note, either with a sign or dialog that opens it afterwards,
 * or after a completed quest. In the quest case the steps only wait for a quiet field, and the
 * window is opened by onEnd once they have finished. Which window opens, if any, depends on the
 * zone, the options, the tracked quest and the job level.
 */
using System.Collections;

namespace drawLib;

/// <summary>Guidance that leads to the adventure note.</summary>
public sealed partial class MenuNavi
{
    /// <summary>
    /// Level 6 still gets the tutorial window, level 7 the regular one.
    /// </summary>
    private const int HighestTutorialLevel = 6;
    private const float QuestCompletePause = 2;

    /// <param name="delay">Seconds.</param>
    /// <param name="skip_icon_anim">A dialog takes the place of the sign.</param>
    public void registerQuestNavi(float delay, bool skip_icon_anim) =>
        AddOnce(TagOf(Mode.QuestNavi), Guidance(Mode.QuestNavi, delay, skip_icon_anim ? QuestDialog() : QuestSign(), Seen.Quest), RunOrder.Later);

    /// <summary>After a pause, the note shows what comes next.</summary>
    public void registerQuestCompleteNavi(int openMode, int questId, bool chapterFinish)
    {
        static IEnumerable Steps()
        {
            foreach (object? frame in Seconds(QuestCompletePause))
            {
                yield return frame;
            }
            while (Game.m_controlMode != GameDataSet.CTRLMODE_NORMAL || Game.m_AdventureNotifier.isPlayingCutInEffect())
            {
                yield return null;
            }
        }

        MenuNaviAction action = Guidance(Mode.QuestComplete, delay: 0, Steps());
        // Opening belongs to onEnd, which is skipped when the character's fall breaks the wait
        // off. The arguments are those of the registration, but Game is read only when this runs.
        action.onEnd = () => OpenNoteAfterQuest(Game, openMode, questId, chapterFinish);
        // The sale shop uses this tag too: while either is queued, a further request is dropped,
        // along with its quest id.
        AddOnce(TagOf(Mode.QuestComplete), action);
    }

    private static void OpenNoteAfterQuest(GameDataSet game, int openMode, int questId, bool chapterFinish)
    {
        bool isEventZone = game.isTutorialZone() || game.isRaidBossZone() || game.isWorldEventZone()
            || game.isChallengeMapZoneType_LW() || game.isChallengeMapZoneType_BA();
        bool wantsNote = Options.getAdventureNoteNotice() && !game.m_myStatus.IsTrackingQuest();
        // An event zone blocks the note even at the end of a chapter. Elsewhere a finished chapter
        // opens it regardless of the notice option and tracking.
        if (isEventZone || !chapterFinish && !wantsNote)
        {
            return;
        }
        // With chapterFinish false this also clears a request left from an earlier quest.
        if (openMode == CAdventureNoteWindow.OLP_STORY_QUEST && game.m_roadMapData is { } roadMap)
        {
            (roadMap.m_clearEffectRequest, roadMap.m_clearQuestId) = (chapterFinish, questId);
        }
        if (game.m_myStatus.GetMaxJobLevel() > HighestTutorialLevel)
        {
            game.openAdventureNoteWindow(openMode);
        }
        else
        {
            game.openTutorialAdventureNoteWindow();
        }
    }

    private IEnumerable QuestSign()
    {
        m_gameObj = MainScreen.Instance?.CreateQuestNotice(isShowMask: true, isShowIcon: true);
        QuestAutoDisplayNotice? sign = m_gameObj?.Get<QuestAutoDisplayNotice>();
        while (sign.Live() && sign.IsOn && !sign.IsFinishAnim)
        {
            yield return null;
        }
        cleanupGui();
        // The character may have died while the sign played; then the note stays closed.
        if (!Game.isMyDead())
        {
            PlaySE(PlaySE_ID.PopupOpen);
            Game.openAdventureNoteWindow(CAdventureNoteWindow.OLP_AUTO_OPEN);
        }
    }

    private IEnumerable QuestDialog()
    {
        m_gameObj = MainScreen.Instance?.CreateQuestNotice(isShowMask: false, isShowIcon: false);
        // Read once, so the text and the window opened later agree even if tracking changes during
        // the reading.
        bool tracks = Game.m_myStatus.IsTrackingQuest();
        openDialog(tracks ? Texts.GUIDE_QUEST_TRACKED : Texts.GUIDE_QUEST_NOT_TRACKED, change_mode: false);
        // This guidance sets a control mode of its own, which is why openDialog is told not to
        // change it.
        Game.changeControlMode(GameDataSet.CTRLMODE_QUEST_NAVI_UI);
        foreach (object? frame in Reading(ShortGuard))
        {
            yield return frame;
        }
        Game.openAdventureNoteWindow(tracks ? CAdventureNoteWindow.OLP_OPEN_TRACKING_QUEST : CAdventureNoteWindow.OLP_NONE);
    }
}
