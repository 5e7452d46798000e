/*
 * Plays the skill tree from its tutorial to a recommended plan, with keys and clicks on the client
 * and level changes on the server. The lesson comes first, because its skill is the one that later
 * strikes the boar from a shortcut. Open brings up the tree, Tap selects a skill, Click presses a
 * button, and UntilMain waits until the tree takes input again. Checks read the server's skill
 * levels as well as the client's shortcuts.
 */
using drawLib;
using Scenes.Menu;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Status;

/// <summary>The lesson teaches the first skill; then one is learned and raised by hand, a plan is learned at once, and a refusal is shown.</summary>
public sealed class SkillTreeDemo : PlayDemo
{
    private const int Earthwave = 152, Rockbreaker = 151, PowerSlash = 101;

    protected override string Language => Sample.Language;

    /// <summary>
    /// Read anew at each use; the window must have been opened before, or there is no view to work
    /// on.
    /// </summary>
    private SkillSphereController View => Play.Game.m_skillTreeWindow.View!;

    protected override void Steps()
    {
        Act("the lesson", () =>
        {
            Play.OnServer(static me => me.SetLevel(4));
            // The points arriving on the client show that the server's level change has come
            // through.
            Play.Until(() => Play.Game.m_myStatus.GetLeftSkillStPoint() == 6);
            Play.Run(3);
            // Must come before Open, so that the tree opens with its lesson even if the character
            // has seen it.
            Play.Game.getCharacterTutorialStatus().clear();
            Open();
            Play.Until(static () => Playthrough.Find<TutorialSkillTree>() is { IsCloseChapter: false });
            Play.Run(1);
        });
        for (int i = 1; i <= 8; i++)
        {
            // A copy for each round, because the lambdas below capture it. Had they captured i,
            // one that runs after the loop would see 9.
            TutorialSkillTree.TutorialId page = (TutorialSkillTree.TutorialId)i;
            if (page == TutorialSkillTree.TutorialId.PressLearningbutton2)
            {
                Act("the wrong button", () =>
                {
                    Click("Back");
                    Play.Run(0.5);
                });
                // The click on Back must not have moved the lesson on: it still stands at the page
                // before the one this round is for.
                Check("the page waits for the one that it names", () => Playthrough.Find<TutorialSkillTree>() is { IsCloseChapter: false } lesson
                    && lesson.CurrentTutorialId == page - 1);
            }
            Act($"{page}", () =>
            {
                if (page == TutorialSkillTree.TutorialId.PressLearningbutton2)
                {
                    Click("Select"); // as the page before says
                }
                else
                {
                    Play.Press(KeyCode.Return);
                }
                // Each round ends on its own page, which the next round takes as its starting
                // point.
                Play.Until(() => Playthrough.Find<TutorialSkillTree>() is { IsCloseChapter: false } lesson && lesson.CurrentTutorialId == page, seconds: 30);
                Play.Run(0.5);
            });
        }
        Check("the skill is learned", () => Play.OnServer(static me => me.State<SkillTree>().LevelOf(me, 0, Rockbreaker)) == 1);
        Act("the last page closes the tree", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Until(() => !Play.Game.m_skillTreeWindow.isOpenLayer());
            Play.Run(1);
        });
        Check("the skill is on a shortcut", static () => ShortcutManager2.getInstance().getShortcutSkill(Rockbreaker) is not null);
        Act("the tree", Open);
        Act("a skill that waits for others", () => Tap(Earthwave));
        Act("one that can be raised", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.4);
            Tap(PowerSlash);
        });
        Act("two levels at once", () => Click("GradeUp"));
        // Without a second argument this is the tree's own Select, which brings up the question;
        // the next step presses the Select inside the dialog.
        Act("the question", () => Click("Select"));
        Act("it is raised", () =>
        {
            Click("Select", "YesNoDialog");
            UntilMain();
        });
        // The shortcut is looked up as 101 * 10 + 3 = 1013, not under the number that was tapped.
        Check("its shortcut too", static () => ShortcutManager2.getInstance().getShortcutSkill(PowerSlash * 10 + 3) is not null);
        Act("the new skill strikes a boar", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(1);
            Monster boar = Play.Face("boar");
            // Enough health to outlive the strike. Both values start equal, so Hp below MostHp
            // proves that a hit has landed.
            Play.OnServer(_ => boar.Hp = boar.MostHp = 9000);
            int[] place = ShortcutManager2.getInstance().getShortcutSkill(Rockbreaker)!;
            // Element 0 is the palette and element 1 the slot. For [1, 4], V is pressed once and
            // then Digit4. The count is right when the first palette is showing at the start.
            for (int palette = 0; palette < place[0]; palette++)
            {
                Play.Press(KeyCode.V);
                Play.Run(0.3);
            }
            Play.Press(KeyCode.Digit0 + place[1]);
            Play.Until(() => boar.Hp < boar.MostHp && !Play.Game.checkSkillDowntime(Rockbreaker), seconds: 10);
            // Takes all the health that is left, so that battle mode ends before the next step
            // opens the menu.
            Play.OnServer(_ => boar.Hurt(boar, boar.Hp));
            Play.Until(() => !Play.Game.isBattleMode(), seconds: 20);
        });
        Act("a plan", () =>
        {
            Play.OnServer(static me => me.SetLevel(12));
            Play.Until(() => Play.Game.m_myStatus.GetLevel() == 12);
            Play.Run(3);
            Open();
            Click("Recommend");
        });
        Act("it is learned", () =>
        {
            Click("Select", "YesNoDialog");
            UntilMain();
        });
        Act("nothing is left to learn", () => Click("Recommend"));
    }

    private void Open()
    {
        Play.OpenMenu();
        Play.ClickEntry(MenuIds.Character);
        Play.ClickEntry(MenuIds.SkillTree);
        // Both states count as open, since the tree may start with its introduction instead of the
        // main view.
        Play.Until(() => View.m_task is SkillSphereController.Task.Main or SkillSphereController.Task.Introduction);
        Play.Run(2);
    }

    private void UntilMain()
    {
        Play.Until(() => View.m_task == SkillSphereController.Task.Main);
        Play.Run(0.5);
    }

    private void Tap(int skill)
    {
        Play.Click(SkillSphereController.m_skillItemList[skill].m_skillItem!.Node);
        Play.Run(0.5);
    }

    /// <summary>
    /// An empty second argument searches the whole view; a name limits the search to that node,
    /// which tells apart buttons of the same name. Hidden or disabled buttons are passed over, and
    /// First throws if none is left.
    /// </summary>
    private void Click(string name, string within = "")
    {
        List<Button> buttons = [];
        (within.Length > 0 ? View.Node.FindBelow(within)! : View.Node).CollectBelow(buttons);
        Play.Click(buttons.First(button => button.Node.Name == name && button.IsOn && button.IsEnabled).Node);
        Play.Run(0.5);
    }
}
