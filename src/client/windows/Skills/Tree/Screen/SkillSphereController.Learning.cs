/*
 * Carries a confirmed choice to the server and brings the outcome back to the screen. ReadAnswer
 * takes the yes or no, SendRequest sends the m_unlockData that Ask prepared and starts the wait,
 * and WaitForResult ends it once a result is there. m_taskOld, the task from which the question
 * was asked, then decides the way: Task.Main stands for a whole plan, the dialogs for one skill.
 * Success leads through Grow back to the map, failure to ShowError.
 */
namespace yxMobile;

/// <summary>The request to learn, and what comes back.</summary>
public sealed partial class SkillSphereController
{
    private void ReadAnswer()
    {
        switch (m_yesnoDialog.Result)
        {
            case SkillYesNoDialog.YesNoResult.No:
                ChangeTask(m_taskOld);
                break;
            case SkillYesNoDialog.YesNoResult.Yes:
                SendRequest();
                break;
        }
    }

    private void SendRequest()
    {
        int number = Game.generateSkillTreeCommandReqNo();
        m_touchMask.Node.Active = true; // nothing else may be learned meanwhile
        HideDialogs();
        Requests.clientSkillTreeCommandRequest_BulkUnlock(number, Game.m_myClass, m_unlockData);
        // The old status is dropped so that WaitForResult cannot take it for the answer: OwnStatus
        // stays null until a new one comes.
        Game.setSkillTreeStatus(null);
        m_communication.Node.Active = true;
        _answer.Begin(() => ShowError(Texts.SKILLTREE_NOT_LOADED));
        ChangeTask(Task.LearningWait);
    }

    private void WaitForResult()
    {
        // Below 0 is a refusal. At 0, or with a positive result while OwnStatus is still null, the
        // wait goes on, since the points and levels shown next come from the new status.
        int result = Game.m_skillTreeResult;
        if (result < 0)
        {
            _answer.End();
            ShowFailure(result);
        }
        else if (result > 0 && OwnStatus is { } status)
        {
            _answer.End();
            EndWaiting();
            ShowPoints(status.m_leftPoint, Game.m_myStatus.GetTotalSkillStPoint());
            if (m_taskOld == Task.Main)
            {
                FinishPlan();
            }
            else
            {
                FinishSkill();
            }
        }
    }

    private void FinishPlan()
    {
        // This comes first because GrowLines only draws lines to skills whose m_isEnable is set.
        SetSphereParam(start: false);
        Game.setSkillTreeResult(0);
        // New skills get their sparkle when their line is whole; the line of a raised one already
        // stands, so it gets its sparkle here. A plan of A1, A2 and B3 puts A in this set and
        // leaves only B for the loop.
        HashSet<int> learned = [.. m_learnSkillList.Where(static skill => skill.m_level == 1).Select(static skill => skill.m_baseSkillId)];
        foreach (int raised in m_learnSkillList.Select(static skill => skill.m_baseSkillId).Distinct().Where(id => !learned.Contains(id)))
        {
            PlayEffect(m_skillItemList[raised], isLong: false);
            Sounds.PlaySE(PlaySE_ID.SkillTreeShort);
        }
        SetShortcutUpgradeList(m_learnSkillList.Count - 1);
        Grow(Sparkle.Short, endSound: PlaySE_ID.SkillTreeLong);
    }

    private void FinishSkill()
    {
        bool isRaised = m_taskOld == Task.LevelupDialog;
        if (OwnTree?.getSkillInfo(m_selectedID) is { } info && m_skillItemList.TryGetValue(info.m_baseSkillId, out SkillSphereItem? item))
        {
            // Set by hand for this one skill, as GrowLines skips what is not enabled; the other
            // icons are refreshed when the growth ends.
            item.m_isEnable = true;
            item.m_skillItem?.SetEnable(true, IconLearnStatus.Disable);
            if (isRaised)
            {
                PlayEffect(item, isLong: true);
            }
        }
        if (isRaised)
        {
            Sounds.PlaySE(PlaySE_ID.SkillTreeLong);
            ChangeShortcut(m_beforeUpgradeID, m_selectedID);
            // Even with no line to grow this runs for about 0.3 seconds, 90 percent at 300 a
            // second, and then refreshes the icons and returns to Task.Main.
            Grow(Sparkle.None);
        }
        else
        {
            m_sm2.setAutoShortcutSkill(m_selectedID);
            m_sm2.save(saveServerMode: true);
            Grow(Sparkle.Long);
        }
    }

    private void ShowFailure(int result)
    {
        string message = m_taskOld switch
        {
            Task.Main => Texts.SKILLTREE_PLAN_STOPPED,
            Task.LevelupDialog => Texts.SKILLTREE_NOT_RAISED,
            _ => Texts.SKILLTREE_NOT_LEARNED,
        };
        if (m_taskOld == Task.Main)
        {
            // Must come before the text is put together, as it replaces the plan's names in
            // m_tmpSkillListString by those that were not learned.
            KeepWhatWasLearned();
        }
        string text = FormatTextCodeToUICode.ConvertToUICode(message);
        ShowError(text.Replace("<SNAME>", m_tmpSkillListString).Replace("<REASON>", $"{ReasonOf(result)}({result})\n"));
    }

    /// <summary>The server learns a plan up to the first skill that it refuses.</summary>
    private void KeepWhatWasLearned()
    {
        int stopId = Game.TakeSkillTreeLastUnlock();
        // With the stop at index 2 of 5, entries 2 to 4 are named in the message, and 0 and 1 go
        // to the shortcuts. An id of 0 counts the whole plan as not learned; an id that is not in
        // the plan gives -1 and no names. In both cases SetShortcutUpgradeList gets a negative
        // index and changes nothing.
        int stop = stopId == 0 ? 0 : m_learnSkillList.FindIndex(skill => skill.m_skillId == stopId);
        m_tmpSkillListString = stop < 0 ? "" : string.Concat(m_learnSkillList.Skip(stop).Select(static skill => $"\n{skill.m_skillName}"));
        SetShortcutUpgradeList(stop - 1);
    }

    /// <summary>
    /// A code that is not listed gives no words, but ShowFailure adds its number to the message.
    /// </summary>
    private static string ReasonOf(int result) => (SkillTreeStatus.SkillTreeCommandResult)result switch
    {
        SkillTreeStatus.SkillTreeCommandResult.ERROR_NOT_ENOUGH_POINT => Texts.SKILLTREE_FEW_POINTS,
        SkillTreeStatus.SkillTreeCommandResult.ERROR_LOW_SKILL_RANK => Texts.SKILLTREE_LOW_RANK,
        SkillTreeStatus.SkillTreeCommandResult.ERROR_NEED_SKILL => Texts.SKILLTREE_SKILL_MISSING,
        SkillTreeStatus.SkillTreeCommandResult.ERROR_NEED_QUEST => Texts.SKILLTREE_QUEST_MISSING,
        SkillTreeStatus.SkillTreeCommandResult.ERROR_UNUSED_SKILL_TREE => Texts.SKILLTREE_CLASS_CANNOT,
        SkillTreeStatus.SkillTreeCommandResult.ERROR_NOT_ENABLED => Texts.SKILLTREE_NOT_NOW,
        _ => "",
    };

    /// <summary>The screen can only be closed after it.</summary>
    private void ShowError(string text)
    {
        CloseTutorial(); // its pages would lie over the message
        m_communication.Node.Active = false;
        ShowMessage(text);
        ChangeTask(Task.Error);
    }

    private void ShowMessage(string text)
    {
        m_errorDialog.Say(text);
        ShowDialog(m_errorDialog.Node.Parent!);
        ZQUIKeyNavigation.SetFocus(m_errorDialog.Answers[0]);
    }
}
