/*
 * Plays the allocation of status points twice: first led by the tutorial, then freely with a held
 * button, a suggestion and a question that is first declined. Levels are set on the server, and
 * each act waits until the client has the points before it opens the window. GoOn and UntilStep
 * follow the lesson's step number and work only while the lesson exists; Click and the Control
 * property serve the part after it. The last act needs the points to be spent, because it shows
 * the window with none left.
 */
using drawLib;
using Scenes.Menu;
using Scenes.Play;
using Scenes.Widgets;
using Server;
using yxMobile;
using static yxMobile.StatAllocationTutorial;

namespace Scenes.Status;

/// <summary>The lesson spends the first points; then they are added by holding, taken back, suggested, decided, and left behind.</summary>
public sealed class StatusPointsDemo : PlayDemo
{
    protected override string Language => Sample.Language;

    private StatAllocationMain View => Play.Game.m_statAllocateExclusiveLayer.View!;

    private StatAllocationControl Control => View.m_StatAllocationControl!;

    protected override void Steps()
    {
        Act("the lesson", () =>
        {
            Play.OnServer(static me => me.SetLevel(2));
            Play.Until(() => Play.Game.m_myStatus.GetLeftStPoint() == 10);
            Play.Run(3);
            // Forgets the lessons already seen, so that Open starts this one.
            Play.Game.getCharacterTutorialStatus().clear();
            Open();
            UntilStep(STEP_00);
        });
        Act("the points", () => GoOn(STEP_10));
        Act("what to choose", () => GoOn(STEP_20));
        Act("vitality is chosen", () => GoOn(STEP_30));
        Act("six points, by keys that stay in the lesson", () =>
        {
            Play.Press(KeyCode.Right);
            // One point for each Return, which makes the 6 that the server check below expects.
            for (int i = 0; i < 6; i++)
            {
                Play.Press(KeyCode.Return);
                Play.Run(0.3);
            }
            UntilStep(STEP_60);
        });
        Act("the numbers", () => GoOn(STEP_70));
        Act("decided", () =>
        {
            Click("Submit");
            UntilStep(STEP_80);
        });
        // Element 1 is the attribute raised in the lesson; the number is read from the server, so
        // it proves that Submit got there.
        Check("the server has them", () => Play.OnServer(static me => me.State<AttributePoints>().SpentBy(me)[1]) == 6);
        Act("the last page", () => GoOn(STEP_90));
        Act("without the lesson", () =>
        {
            Click("CloseButton");
            Play.Run(0.5);
            Play.OnServer(static me => me.SetLevel(8));
            Play.Until(() => Play.Game.m_myStatus.GetLevel() == 8);
            Play.Run(3);
            Open();
        });
        Act("plus is held", () =>
        {
            Vector2 plus = Hand.On(View.Node.FindBelow("BtnSTR")!.FindBelow("Plus")!);
            // A drag that starts and ends at the same place is a press held for 1.1 seconds.
            Play.Drag(plus, plus, seconds: 1.1);
            Play.Run(0.4);
        });
        // A single press would give one point. The check asks for a minimum because the exact
        // count depends on timing.
        Check("it has repeated", () => Control.GetTotoalAllocatingPoint() >= 4);
        Act("one is taken back", () => Click("Minus"));
        Act("the suggestion", () =>
        {
            Click("Osusume");
            Play.Press(KeyCode.Return);
            Play.Run(1);
        });
        Act("not yet", () =>
        {
            Click("Submit");
            Play.Press(KeyCode.Escape);
            Play.Run(0.4);
        });
        // The focus is back with the control, and the allocated points are still there, neither
        // sent nor dropped.
        Check("the question has closed, and the points wait", () => Control.CheckFocus() && Control.GetTotoalAllocatingPoint() > 0);
        Act("decided again", () =>
        {
            Click("Submit");
            Play.Press(KeyCode.Right); // shows that the keys are at "No"
            // Moves on from "No", so that Return agrees.
            Play.Press(KeyCode.Right);
            Play.Press(KeyCode.Return);
            Play.Run(1);
        });
        Act("the new values", () =>
        {
            // Back in edit mode means that the submission is over; only then is the count of
            // points left worth checking.
            Play.Until(() => Control.Mode == StatAllocationControl.MODE_EDIT, seconds: 20);
            Play.Run(0.6);
        });
        Check("no point is left", () => Play.Game.m_myStatus.GetLeftStPoint() == 0);
        Act("a newcomer without points", () =>
        {
            Play.BackToField();
            // With the lesson forgotten but no points to spend, opening the window must not start
            // it.
            Play.Game.getCharacterTutorialStatus().clear();
            Open();
            Play.Run(1);
        });
        Check("has no lesson that could not end", static () => Playthrough.Find<StatAllocationTutorial>() is null);
    }

    private void Open()
    {
        Play.OpenMenu();
        Play.ClickEntry(MenuIds.Character);
        Play.ClickEntry(MenuIds.StatAllocation);
        // A missing control gives null, which is not false, so this waits for the control to exist
        // and then for its model to load.
        Play.Until(() => View.m_CharaViewControl?.isViewModelLoading == false, seconds: 20);
        Play.Run(1);
    }

    private void GoOn(int step)
    {
        Play.Press(KeyCode.Return);
        UntilStep(step);
    }

    private void UntilStep(int step)
    {
        // Needs a running lesson: without a tutorial object this throws instead of waiting.
        Play.Until(() => View.m_Tutorial!.Step == step, seconds: 20);
        Play.Run(0.7);
    }

    private void Click(string name)
    {
        List<Button> buttons = [];
        View.Node.CollectBelow(buttons);
        // Takes the first button of that name which is shown and enabled, and throws if there is
        // none.
        Play.Click(buttons.First(button => button.Node.Name == name && button.IsOn && button.IsEnabled).Node);
        Play.Run(0.3);
    }
}
