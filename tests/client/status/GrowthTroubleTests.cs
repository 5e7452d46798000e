/*
 * Plays through the menu screens for attribute points, skills and classes while something goes
 * wrong or changes on the server. Rise, Open and LearnToAddPoints bring the client to the wanted
 * screen, and Click presses a button there by its name. OnServer then changes the character behind
 * the client's back, or Faults.Silent withholds the answers. The tests wait until the screen has
 * recovered, has caught up or can be closed again.
 */
using drawLib;
using Engine;
using Scenes.Menu;
using Scenes.Play;
using Server;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>The screens for points, skills and classes when the server is silent, or the character changes meanwhile.</summary>
public sealed class GrowthTroubleTests : IDisposable
{
    private const int Change = 0x30403, Wizard = 1;

    private readonly Playthrough _play = new() { Draws = false };

    private GameDataSet Game => _play.Game;

    /// <summary>
    /// The view exists once its layer has been opened, so Open must come before any use of this or
    /// of Tree.
    /// </summary>
    private StatAllocationControl Points => Game.m_statAllocateExclusiveLayer.View!.m_StatAllocationControl!;

    private SkillSphereController Tree => Game.m_skillTreeWindow.View!;

    public void Dispose() => _play.Dispose();

    [Fact]
    public void ALessonThatGetsNoAnswerGivesTheScreenBack()
    {
        Rise(4);
        LearnToAddPoints();
        for (int i = 0; i < 6; i++)
        {
            Click(Points.Node, "Plus");
        }
        _play.Run(1);
        _play.Press(KeyCode.Return);
        _play.Run(1);
        // The server still carries out what it is asked but sends no answer. The 32 seconds after
        // the click outlast the client's wait, so the screen has to report the failure itself.
        _play.World.Faults.Silent = true;
        Click(Points.Node, "Submit");
        _play.Run(32);
        _play.Press(KeyCode.Return); // "it did not work"
        _play.Run(0.5);
        Assert.Equal((6, StatAllocationControl.MODE_EDIT), (Points.GetTotoalAllocatingPoint(), Points.Mode));

        // The server took them all the same, so it refuses the second try; then the screen shows what is true.
        _play.World.Faults.Silent = false;
        Click(Points.Node, "Submit");
        _play.Press(KeyCode.Right); // shows that the keys are at "No"
        _play.Press(KeyCode.Right);
        _play.Press(KeyCode.Return);
        _play.Until(() => Points.GetTotoalAllocatingPoint() == 0, seconds: 10);
        // Six and not twelve: the first try counted, and the second was refused.
        Assert.Equal(6, _play.OnServer(static me => me.State<AttributePoints>().SpentBy(me)[1]));
        _play.Press(KeyCode.Return);
        _play.Run(0.5);
        Click(Points.Node, "CloseButton");
        _play.Until(() => !Game.m_statAllocateExclusiveLayer.isOpenLayer(), seconds: 5);
    }

    [Fact]
    public void TheLessonGoesOnWhenANewcomerHasSpentAll()
    {
        LearnToAddPoints();
        // The count is taken once before the loop, and each click spends one point. The lesson
        // must then move on by itself, with no key pressed.
        for (int left = Game.m_myStatus.GetLeftStPoint(); left > 0; left--)
        {
            Click(Points.Node, "Plus");
        }
        _play.Until(() => Game.m_statAllocateExclusiveLayer.View!.m_Tutorial!.Step == StatAllocationTutorial.STEP_60, seconds: 5);
    }

    [Fact]
    public void PointsFollowALevelAndAClassThatComeWhileTheyAreGivenOut()
    {
        Rise(3);
        Open(MenuIds.StatAllocation);
        _play.Run(1);
        Click(Points.Node, "Plus");
        _play.OnServer(static me => me.SetLevel(5));
        // The rise to level 5 must raise what is left without touching the point already set,
        // which the next check confirms.
        _play.Until(() => Points.Node.FindBelow("LeftPoint")!.Get<Label>()!.Text == "24", seconds: 10);
        Assert.Equal(1, Points.GetTotoalAllocatingPoint());

        _play.OnServer(static me => new ClassCommand().Run(me, "wizard"));
        // A change of class, unlike a new level, discards the points not yet submitted, but leaves
        // the screen open.
        _play.Until(() => Points.GetTotoalAllocatingPoint() == 0, seconds: 10);
        Click(Points.Node, "CloseButton");
        _play.Until(() => !Game.m_statAllocateExclusiveLayer.isOpenLayer(), seconds: 5);
    }

    [Fact]
    public void ATreeThatGetsNoAnswerInItsLessonCanBeClosed()
    {
        Rise(4);
        Game.getCharacterTutorialStatus().clear();
        Open(MenuIds.SkillTree);
        // The lesson may not be there at first; the null then counts as not yet arrived, and the
        // loop goes on.
        while (Playthrough.Find<TutorialSkillTree>()?.CurrentTutorialId != TutorialSkillTree.TutorialId.PressLearningbutton2)
        {
            _play.Press(KeyCode.Return);
            _play.Run(0.7);
        }
        // Silence starts just before the key that sends the request, so the steps of the lesson up
        // to here still get their answers.
        _play.World.Faults.Silent = true;
        _play.Press(KeyCode.Return);
        _play.Run(32);
        Assert.Equal(SkillSphereController.Task.Error, Tree.m_task);
        _play.Click(Tree.Node.FindBelow("ErrorDialog")!.GetBelow<Button>()!.Node);
        _play.Until(() => !Game.m_skillTreeWindow.isOpenLayer(), seconds: 5);
    }

    [Fact]
    public void AHitWhileSittingEndsTheChangeOfClass()
    {
        Monster boar = _play.Face("boar");
        Open(Change);
        _play.Until(() => Game.m_jobChangeWindow.getCurrentJob() is not null);
        Game.m_jobChangeWindow.SelectJob(Wizard);
        _play.Run(0.5);
        Click(Game.m_jobChangeWindow.DetailWindow!.Node, "Change");
        _play.Click(Playthrough.Find<ResizableYesOrNoDialog>()!.Node.FindBelow("Btn0")!);
        // The hit must fall while the client waits for the change, or it would have nothing to
        // interrupt.
        _play.Until(() => Game.m_jobChangeWindow.IsWaitingForChangeJob(), seconds: 5);
        _play.Run(2);
        _play.OnServer(me => boar.Strike(me, strength: 300, Skill.KnownTo(boar).First()));
        _play.Until(() => !Game.m_jobChangeWindow.isOpenLayer(), seconds: 5);
        // A change that was only delayed would have come through by now; the class must still be 0
        // on the server.
        _play.Run(16);
        Assert.Equal(0, _play.OnServer(static me => me.Class));
    }

    [Fact]
    public void ATreeBearsAStraySkillAndFollowsALevelAndAClass()
    {
        const int earthwave = 152;
        Rise(2);
        Open(MenuIds.SkillTree);
        _play.Until(() => Tree.m_task == SkillSphereController.Task.Main);
        // Only the client's copy of the tree gets this skill. The screen is then redrawn and
        // tapped, and must return to its main task.
        Game.m_skillTreeStatus!.getClassTreeStatus(0)!.m_skillStatusMap[earthwave] = new(earthwave, 1, earthwave, 0); // without what leads to it
        Tree.SetSphereParam(start: false);
        Tree.TapCenterButton();
        _play.Until(() => Tree.m_task == SkillSphereController.Task.Main, seconds: 10);

        _play.OnServer(static me => me.SetLevel(5));
        _play.Until(() => Tree.Node.FindBelow("Points")!.FindBelow("Value")!.Get<Label>()!.Text == "8 / 8", seconds: 10);
        _play.OnServer(static me => new ClassCommand().Run(me, "wizard"));
        // The points follow a new level in the open window, but a new class makes the tree itself
        // out of date, so the window closes.
        _play.Until(() => !Game.m_skillTreeWindow.isOpenLayer(), seconds: 10);
    }

    private void LearnToAddPoints()
    {
        Game.getCharacterTutorialStatus().clear();
        Open(MenuIds.StatAllocation);
        _play.Until(() => Game.m_statAllocateExclusiveLayer.View?.m_Tutorial?.Step == StatAllocationTutorial.STEP_00);
        // Return leads through the lesson to the step where points are given out. The pause after
        // each press gives the step time to change before it is read again.
        while (Game.m_statAllocateExclusiveLayer.View!.m_Tutorial!.Step != StatAllocationTutorial.STEP_30)
        {
            _play.Press(KeyCode.Return);
            _play.Run(0.7);
        }
    }

    private void Rise(int level)
    {
        _play.OnServer(me => me.SetLevel(level));
        // The client learns of the level later than the server sets it, so the screens are not
        // opened before it has arrived.
        _play.Until(() => Game.m_myStatus.GetLevel() == level);
        _play.Run(3);
    }

    private void Open(int entry)
    {
        _play.OpenMenu();
        _play.ClickEntry(MenuIds.Character);
        _play.ClickEntry(entry);
        _play.Run(2);
    }

    private void Click(Node screen, string name)
    {
        List<Button> buttons = [];
        screen.CollectBelow(buttons);
        // Several buttons may bear the same name, so the first that is both on and enabled is
        // taken. If there is none, First throws and the test fails here instead of clicking
        // without effect.
        _play.Click(buttons.First(button => button.Node.Name == name && button.IsOn && button.IsEnabled).Node);
        _play.Run(0.4);
    }
}
