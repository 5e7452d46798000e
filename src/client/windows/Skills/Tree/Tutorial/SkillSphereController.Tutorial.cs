/*
 * Runs the lesson as a chain of pages and steps, driven by TutorialProcess once per frame. While a
 * page is open nothing moves on; once the player has closed it, the next step calls the same
 * handlers as the buttons of the screen, or opens the next page. m_tutorialId, m_tutorialTask and
 * m_tutorialWork hold the place in the chain, and m_tutorial being set is what the rest of the
 * screen takes as a running lesson. BeginTutorial needs the skills to be on the tree already, and
 * CloseTutorial gives the screen back to the player.
 */
using static yxMobile.TutorialSkillTree;

namespace yxMobile;

/// <summary>
/// At the first opening the screen learns the first recommended skill by itself, while pages explain each step. Only the server decides when
/// that counts as done.
/// </summary>
public sealed partial class SkillSphereController
{
    /// <summary>
    /// Over the error dialog (30) and under the popups (40).
    /// </summary>
    private const int TutorialAbove = 35;
    private const float ShortPause = 0.2f, AfterPause = 2;

    /// <summary>Null when no lesson runs.</summary>
    private TutorialSkillTree? m_tutorial;

    /// <summary>The page that was reached, and the step within it.</summary>
    private TutorialId m_tutorialId = TutorialId.Before;
    /// <summary>
    /// Open sets it back to 0. Only pages with something to do or to wait for count it up.
    /// </summary>
    private int m_tutorialTask;

    /// <summary>Seconds to wait.</summary>
    private float m_tutorialWork;

    /// <summary>
    /// While true, ChangeTask leaves the focus alone, and Frame skips FollowStatus and MoveByPad in
    /// Main.
    /// </summary>
    private bool IsTutorial => m_tutorial is not null;

    private bool HasPaused => m_tutorialWork <= 0;

    private void BeginTutorial()
    {
        Node view = ZQUITools.OpenPrefab(null, Template.Find(TutorialSkillTree.Path), addDepth: ZQUITools.GetDepth(Node) + TutorialAbove)!;
        m_tutorial = view.Get<TutorialSkillTree>()!;
        m_tutorial.Initialize(view.Parent!);
        // Otherwise the player could open another skill than the one the lesson is about.
        SetItemsTouchable(false);
    }

    private void CloseTutorial()
    {
        if (m_tutorial is null)
        {
            return;
        }
        ZQUITools.DestroyGameObject(m_tutorial);
        // Must be null before ChangeTask, which sets no focus while a lesson runs.
        m_tutorial = null;
        SetItemsTouchable(true);
        ChangeTask(m_task); // the keys come back to the tree
    }

    private void TutorialProcess()
    {
        if (!IsTutorial)
        {
            return;
        }
        // Comes before the check for an open page, so a pause also runs down behind a page.
        m_tutorialWork = Math.Max(m_tutorialWork - FrameTime.Delta, 0);
        if (m_tutorial is not { IsCloseChapter: true, m_uiRoot: not null } pages)
        {
            return;
        }
        // A page whose condition does not hold matches no case, and the lesson simply waits for
        // the next frame.
        switch (m_tutorialId)
        {
            case TutorialId.Before:
                Open(TutorialId.FirstMessage);
                break;
            case TutorialId.FirstMessage when m_tutorialTask == 0:
                ShowFirstSkill(pages);
                break;
            case TutorialId.FirstMessage when m_timeOfMoveScrollView <= 0:
                Open(TutorialId.SelectSkillIcon);
                break;
            case TutorialId.SelectSkillIcon when m_tutorialTask == 0:
                // If no dialog has opened, the step stays 0 and the icon is tapped again in the
                // next frame. ShowFirstSkill has made sure that the entry and its item exist.
                TapSkillIcon(m_skillItemList[m_learnSkillList[0].m_baseSkillId].m_skillItem!.Node);
                (m_tutorialTask, m_tutorialWork) = (m_task is Task.LearningDialog or Task.LevelupDialog ? 1 : 0, ShortPause); // the tree may still be growing
                break;
            case TutorialId.SelectSkillIcon when HasPaused:
                Open(TutorialId.ConfirmSkillInfo);
                break;
            case TutorialId.ConfirmSkillInfo or TutorialId.ConfirmCondition or TutorialId.ConfirmSkillPoint:
                // Relies on the order of TutorialId: ConfirmSkillPoint + 1 is PressLearningbutton.
                Open(m_tutorialId + 1);
                break;
            case TutorialId.PressLearningbutton when m_tutorialTask == 0:
                TapGetSkillButton();
                TapLevelupButton(); // the plan may begin with a skill that is known already
                (m_tutorialTask, m_tutorialWork) = (1, ShortPause);
                break;
            case TutorialId.PressLearningbutton when HasPaused:
                Open(TutorialId.PressLearningbutton2);
                break;
            case TutorialId.PressLearningbutton2:
                LearnFirstSkill();
                break;
            case TutorialId.AfterLearningSkill:
                Open(InputPoller.ShowsPad ? TutorialId.PressCloseButtonPS4 : TutorialId.PressCloseButton);
                break;
            case TutorialId.PressCloseButton or TutorialId.PressCloseButtonPS4:
                TapCloseButton();
                break;
        }
        // OpenChapter has set the new page, which is taken over here. ShowFirstSkill may have
        // ended the lesson in this frame; then the old value stays.
        m_tutorialId = m_tutorial?.CurrentTutorialId ?? m_tutorialId;
    }

    private void Open(TutorialId page)
    {
        m_tutorial!.OpenChapter(page);
        m_tutorialTask = 0;
    }

    private void ShowFirstSkill(TutorialSkillTree pages)
    {
        // The plan is built anew, so that its first entry is a recommended skill and not one
        // chosen before.
        m_learnSkillList.Clear();
        SetRecommendSkillList();
        // With nothing to recommend, or no item for the first skill, the lesson ends and the
        // player goes on alone.
        if (m_learnSkillList.Count == 0 || m_skillItemList.GetValueOrDefault(m_learnSkillList[0].m_baseSkillId)?.m_skillItem is not { } first)
        {
            CloseTutorial();
            return;
        }
        m_view.StopSpring();
        MoveToNode(first);
        // Has to be set before SelectSkillIcon opens, which shows its icon and name; the page
        // after learning looks up its shortcut.
        pages.m_skillItem = first;
        m_tutorialTask = 1;
    }

    /// <summary>Answers the question with yes, and waits until the skill is on the tree.</summary>
    private void LearnFirstSkill()
    {
        // Step 0 answers, step 1 waits until m_task is back at Main after the server's answer and
        // the growing lines, and step 2 leaves two seconds to look at the result.
        if (m_tutorialTask == 0)
        {
            m_yesnoDialog.TapSelectButton();
            m_tutorialTask = 1;
        }
        else if (m_tutorialTask == 1 && m_task == Task.Main)
        {
            (m_tutorialTask, m_tutorialWork) = (2, AfterPause);
        }
        else if (m_tutorialTask == 2 && HasPaused)
        {
            Open(TutorialId.AfterLearningSkill);
        }
    }

    private static void SetItemsTouchable(bool touchable)
    {
        foreach (SkillSphereItem item in m_skillItemList.Values)
        {
            // Entries without an item on the tree are passed over.
            item.m_skillItem?.SetColliderEnabled(touchable);
        }
    }
}
