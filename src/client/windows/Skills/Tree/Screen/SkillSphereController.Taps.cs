/*
 * Answers the taps on skills, buttons and dialogs by checking the present task and moving to the
 * next. A tap on a skill opens the dialog to learn or raise it; the button there, like the
 * recommend button for a longer plan, goes through Ask. Ask stores the levels in m_unlockData and
 * the present task in m_taskOld, which the answer, the request and the result read later. The plan
 * and the selected ids must stay unchanged until then, and the methods that set them see to it by
 * ignoring taps in other tasks.
 */
using static yxMobile.SkillTreeDataSet;

namespace yxMobile;

/// <summary>What the buttons of the screen and of its dialogs do.</summary>
public sealed partial class SkillSphereController
{
    /// <summary>A plan of so few skills is only pointed at: the player learns them by hand.</summary>
    private const int ShortPlan = 2;

    private const float LeaveTime = 0.2f;

    private CommonHelpWindowControl? m_commonHelpWindow;

    /// <summary>What the request will say.</summary>
    private SendMessage.SkillTreeUnlockSkillData[] m_unlockData = [];

    /// <summary>The level that is learned or reached, and the one before it.</summary>
    private int m_selectedID, m_beforeUpgradeID;

    /// <summary>For the message of a failure.</summary>
    private string m_tmpSkillListString = "";

    /// <param name="o">The node of the skill.</param>
    public void TapSkillIcon(Node o)
    {
        if (m_task != Task.Main || o.Get<SkillItem>() is not { GroupInfo: { } group, SkillInfo: { } info } item)
        {
            return;
        }
        m_recommendFinger.Active = false;
        // Stops a move begun by MoveToNode where it stands, because MoveMap only moves the view
        // while this is above 0.
        m_timeOfMoveScrollView = 0;
        m_touchMask.Node.Active = true;
        // A missing status compares as false and leads to the learning dialog.
        if (OwnStatus?.LevelOf(group.m_baseSkillId) > 0)
        {
            ShowDialog(m_levelupDialog.Node);
            m_levelupDialog.SetParam(item, Math.Min(info.m_level, group.m_maxLevel));
            ChangeTask(Task.LevelupDialog);
            return;
        }
        SkillSphereItem node = m_skillItemList[group.m_baseSkillId];
        // The same rule as in LearnStatusOf: a parent of 0 is the middle and counts as connected,
        // while a skill on ring 0 has parent -1 and does not. Rank, quests and points are not
        // looked at here.
        bool canLearn = node.m_parentSkillID == 0 || (node.m_spherePos.X > 0 && OwnStatus?.LevelOf(node.m_parentSkillID) > 0);
        ShowDialog(m_learnDialog.Node);
        m_learnDialog.SetTutorial(IsTutorial);
        m_learnDialog.SetParam(item, canLearn, newGrade: false);
        ChangeTask(Task.LearningDialog);
    }

    /// <summary>Plays the opening again.</summary>
    public void TapCenterButton()
    {
        if (m_task != Task.Main || IsTutorial)
        {
            return;
        }
        // Only the picture is reset; m_isEnable stays. With m_isConnectLine false, GrowLines takes
        // up the learned skills again, from the middle outwards.
        foreach (SkillSphereItem item in m_skillItemList.Values)
        {
            item.m_isConnectLine = false;
            item.m_connectLineWidget?.SetCurrentLine(0);
            item.m_skillItem?.SetFlash(false, 1);
        }
        Grow(Sparkle.Short);
    }

    public void TapRecommendButton()
    {
        if (m_task != Task.Main)
        {
            return;
        }
        // Recommend adds to the list and passes over what is already in it, so an old plan would
        // keep its skills out of the new one.
        m_learnSkillList.Clear();
        m_tmpSkillListString = "";
        int points = SetRecommendSkillList();
        if (points == 0)
        {
            m_recommendFinger.Active = m_touchMask.Node.Active = false;
            ShowMessage(Texts.SKILLTREE_NOTHING_AFFORDABLE);
            ChangeTask(Task.ModalMessage);
        }
        else if (m_learnSkillList.Count > ShortPlan)
        {
            m_tmpSkillListString = string.Concat(m_learnSkillList.Select(static skill => $"{skill.m_skillName}\n"));
            // The levels are sent in plan order, so that a needed skill comes before the one that
            // needs it. As this is asked from Task.Main, success ends in FinishPlan, which reads
            // the same list again.
            Ask(Texts.SKILLTREE_SUGGESTED_QUESTION, Texts.SKILLTREE_SUGGESTED_TITLE, Texts.SKILLTREE_LEARN, points,
                text => text.Replace("<SKILLLIST>", m_tmpSkillListString), m_learnSkillList);
        }
        else if (m_skillItemList.GetValueOrDefault(m_learnSkillList[0].m_baseSkillId)?.m_skillItem is { } first)
        {
            MoveToNode(first);
            ZQUIKeyNavigation.SetFocus(first);
        }
    }

    public void TapHelpButton()
    {
        // Opening help from help would store HelpDialog in _beforeHelp, and the way back would
        // lead to help again. During Task.Closing it would take the screen out of that task.
        if (_answer.IsOn || m_task is Task.HelpDialog or Task.Closing)
        {
            return;
        }
        m_commonHelpWindow ??= Popups.Open<CommonHelpWindowControl>(m_popupRoot, CommonHelpWindowControl.Path, Sizes.WindowDepth);
        m_commonHelpWindow.Open(Texts.MES_INDEX_SKILLTREE_HELP_TITLE_00, Texts.SKILLTREE_HELP_TITLE, Texts.SKILLTREE_HELP,
            CommonHelpWindowControl.Transition.VScale, isMask: true, onClosed: null);
        _beforeHelp = m_task;
        ChangeTask(Task.HelpDialog);
    }

    public void TapHelpBackButton() => ChangeTask(_beforeHelp);

    public void TapCloseButton()
    {
        if (m_task is Task.Closing or Task.LearningWait) // what is learned must come to the shortcuts, and only this screen puts it there
        {
            return;
        }
        FadeTween.Begin(Node, LeaveTime, 0);
        MoveTween.Begin(Node, LeaveTime, new(0, UiRoot.ScreenSize.Y, 0));
        ChangeTask(Task.Closing);
        CloseTutorial();
    }

    /// <summary>The dialog's "Learn".</summary>
    public void TapGetSkillButton()
    {
        if (m_task != Task.LearningDialog || m_learnDialog.SkillItem is not { SkillInfo: { } chosen, GroupInfo: { } group })
        {
            return;
        }
        (m_selectedID, m_tmpSkillListString) = (chosen.m_skillId, chosen.m_skillName);
        // A skill that is not learned needs its lower levels too: choosing level 3 sends levels 1,
        // 2 and 3. Take relies on m_skillList being in order of level, from 1 on.
        Ask(Texts.SKILLTREE_LEARN_QUESTION, Texts.SKILLTREE_LEARN_TITLE, Texts.SKILLTREE_LEARN, m_learnDialog.TotalCost,
            text => text.Replace("<SKILLNAME>", chosen.m_skillName),
            group.m_skillList.Take(chosen.m_level));
    }

    /// <summary>The dialog's "Raise".</summary>
    public void TapLevelupButton()
    {
        if (m_task != Task.LevelupDialog || m_levelupDialog.SkillItem is not { SkillInfo: { } now, GroupInfo: { } group })
        {
            return;
        }
        SkillInfo target = m_levelupDialog.SkillInfo2;
        (m_selectedID, m_beforeUpgradeID, m_tmpSkillListString) = (target.m_skillId, now.m_skillId, target.m_skillName);
        // Only the levels above the present one are sent, up to the target: from 2 to 4 these are
        // 3 and 4. The two placeholders can be filled in either order, as neither contains the
        // other.
        Ask(Texts.SKILLTREE_RAISE_QUESTION, Texts.SKILLTREE_RAISE_TITLE, Texts.SKILLTREE_RAISE, m_levelupDialog.TotalCost,
            text => text.Replace("<SKILLNAME>", now.m_skillName).Replace("<SKILLNAME2>", target.m_skillName),
            group.m_skillList.Where(level => level.m_level > now.m_level && level.m_level <= target.m_level));
    }

    public void TapDialogBackButton()
    {
        if (IsTutorial || m_task is not (Task.LearningDialog or Task.LevelupDialog))
        {
            return;
        }
        HideDialogs();
        m_touchMask.Node.Active = false;
        ChangeTask(Task.Main);
    }

    /// <summary>The button below a message. After an error there is nothing left to do but to close.</summary>
    public void TapDialogButton()
    {
        if (m_task == Task.ModalMessage)
        {
            m_touchMask.Node.Active = false;
            ShowButtons(true);
            Shrink(m_errorDialog.Node.Parent!, m_tweenCloseTime);
            ChangeTask(Task.Main);
        }
        else if (m_task == Task.Error)
        {
            TapCloseButton();
        }
    }

    private void Ask(string message, string title, string select, int points, Func<string, string> fill, IEnumerable<SkillInfo> levels)
    {
        // Copied into an array now, because the levels may come from a lazy query or from the plan
        // list, and SendRequest reads them only after the answer.
        m_unlockData = [.. levels.Select(static level => new SendMessage.SkillTreeUnlockSkillData(level.m_skillId, level.m_level))];
        // Points and names are put in after the conversion, so they are not converted themselves.
        string text = fill(FormatTextCodeToUICode.ConvertToUICode(message).Replace("<SKILLPOINT>", $"{points}"));
        m_yesnoDialog.OpenDialog(ResetButtonFocus, title, text, Texts.SKILL_CANCEL, select);
        m_yesnoDialog.SetTutorial(IsTutorial);
        // Noted before ChangeTask moves on: a No returns to this task, and WaitForResult,
        // FinishSkill and ShowFailure choose their way by it.
        m_taskOld = m_task;
        ChangeTask(Task.LearnYesNoDialog);
    }

    private static void ShowDialog(Node dialog)
    {
        dialog.Child("Window")!.Get<ScaleTween>()?.Enabled = false; // it may still be closing
        // A dialog that is still shrinking may be active, and setting true alone would then change
        // nothing; off and on activates it afresh.
        dialog.Active = false;
        dialog.Active = true;
    }

    private void HideDialogs()
    {
        // The callers do not say which dialog is open, so both are shrunk.
        Shrink(m_levelupDialog.Node, m_tweenCloseTime);
        Shrink(m_learnDialog.Node, m_tweenCloseTime);
    }
}
