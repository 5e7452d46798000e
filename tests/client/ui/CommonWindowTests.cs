/*
 * Drives message, number, talk, help and server dialogs through their public calls and through
 * injected keys, wheel and mouse, on a clock that the tests move. The constructor builds the
 * shared objects, puts on a skin, empties the input and opens the UI root; a test then opens its
 * window, sends input and runs frames. Answers land in one list, whose exact content shows both
 * what was answered and that nothing was answered twice. Dispose puts the static focus, input and
 * scene state back for the next test.
 */
using Engine;
using Kit;
using orv;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class CommonWindowTests : IDisposable
{
    private readonly ClockAt _clock = new(new(2026, 5, 4, 3, 2, 1, TimeSpan.Zero));
    private readonly List<string> _said = [];
    private readonly MultiKeyInput _keys = new();

    public CommonWindowTests()
    {
        Scenes.SharedState.MakeObjects();
        Skin.Wear("ja");
        RawInput.Reset();
        UiRoot.Open();
    }

    public void Dispose()
    {
        _clock.Dispose();
        _keys.cleanup();
        // These are static and would otherwise carry a focused node of this scene into the next
        // test.
        EventCamera.Hovered = EventCamera.NavTarget = EventCamera.Selected = null;
        EventCamera.Scheme = Scheme.Mouse;
        RawInput.Reset();
        Scene.Clear();
    }

    [Fact]
    public void A_classic_window_opens_again_from_its_own_answer()
    {
        DialogWindow window = Open<DialogWindow>(DialogWindow.Path);
        window.open(first =>
        {
            _said.Add($"{first} {window.checkAgreement}");
            // Opening inside the answer must win over the closing that the answer causes, so the
            // window is still open after the first click.
            window.open(second => _said.Add($"{second}"), "again", "OK", false);
        }, "one", "yes", "no", false);
        window.enableAgreement = true;
        window.Agreement.Value = true;
        window.Paper.Answers[0].OnClick.Run();
        Assert.True(window.IsOpen);
        Press(DisplayKeyCode.KEY_CLEAR);
        Assert.Equal(["ClickButtonLeft True", "ClickButtonCenter"], _said);
        Assert.False(window.IsOpen);
    }

    [Fact]
    public void A_wait_ends_by_itself_or_turns_into_its_message()
    {
        DialogWindow window = Open<DialogWindow>(DialogWindow.Path);
        window.open(s => _said.Add($"{s}"), "wait", "OK", true);
        Press(DisplayKeyCode.KEY_CLEAR);
        // 29.9 seconds leave it open and 30.1 end it, so the limit lies between the two.
        _clock.Pass(29.9);
        Frame();
        Assert.True(window.IsOpen);
        _clock.Pass(0.2);
        Frame();
        Assert.Equal(["Timeout"], _said);

        window.open(s => _said.Add($"{s}"), "wait", "OK", true);
        // Turned into a message, the window no longer times out, even after 60 seconds, and the
        // same key now answers it.
        window.resetLoadingWait("done");
        _clock.Pass(60);
        Press(DisplayKeyCode.KEY_CLEAR);
        Assert.Equal(["Timeout", "ClickButtonCenter"], _said);
    }

    [Fact]
    public void Server_dialogs_come_one_after_the_other_and_urgent_ones_first()
    {
        var dialogs = new CInfoDialogManager();
        dialogs.startClientOnlyDialog("one", false, true);
        dialogs.startClientOnlyDialog("two", true, true);
        dialogs.proceed(0.03f);
        Assert.Equal("one", Shown());
        // The forced dialog replaces the one on show and passes the waiting one; once it is
        // answered, two comes next and one does not return.
        dialogs.startDialog(1000, "now", CInfoDialogManager.MB_YESNO, -1, 13, 255, 0, 0, CInfoDialogManager.DIALOG_FLAG_FORCE_OPEN, 0, 0, 0, 0, 0);
        dialogs.proceed(0.03f);
        Assert.Equal("now", Shown());
        Frame();
        Press(DisplayKeyCode.KEY_CLEAR);
        Assert.False(dialogs.isOpenDialog());
        dialogs.proceed(0.03f);
        Assert.Equal("two", Shown());
        dialogs.cleanup();
        Assert.False(dialogs.IsDialogList);
    }

    /// <summary>Servers say where a box of an older, smaller kind begins.</summary>
    [Fact]
    public void A_server_dialog_for_the_middle_stands_there()
    {
        LayoutObject.setScreenScale(ScreenOrientation.LandscapeLeft, 1280, 720);
        var dialogs = new CInfoDialogManager();
        // The position is computed for the same 300 by 184 box that is sent, so the window should
        // rest at the middle, its origin. The casts to int drop fractions, hence the range up to
        // 3.
        int x = (int)LayoutObject.getCenterPositionX(300, true), y = (int)LayoutObject.getCenterPositionY(184, true);
        dialogs.startDialog(1000, "middle", CInfoDialogManager.MB_OK, 0, 13, 255, 255, 255, CInfoDialogManager.DIALOG_FLAG_NO_WAIT, x, y, 300, 184, 0);
        dialogs.proceed(0.03f);
        Vector3 place = Scene.Find("DialogConfirm(Clone)")!.GetBelow<WindowMotion>()!.Home;
        Assert.InRange(place.Length(), 0, 3);
    }

    [Fact]
    public void A_talk_tells_the_marks_of_each_page_and_its_end()
    {
        Dialog_NPCTalk talk = Dialog_NPCTalk.CreateWindow();
        talk.m_PageEndAction = () => _said.Add("end");
        talk.SetControlAction(_said.Add);
        talk.SetControlText("@m[shake]hi@pbye");
        talk.SetMessageText("@m[shake]hi@pbye");
        for (int i = 0; i < 2; i++)
        {
            Press(DisplayKeyCode.KEY_SELECT);
        }
        Assert.Equal(["@m[shake]hi", "bye", "end"], _said);
    }

    [Fact]
    public void Amounts_stay_in_their_range_and_the_last_word_is_the_owners()
    {
        NumSelectWindow window = Open<NumSelectWindow>(NumSelectWindow.Path);
        window.init(null, 24, 3, n => _said.Add($"{n}"));
        Assert.Equal(3, window.Number);
        PressButton plus = window.Node.FindBelow("Plus")!.Get<PressButton>()!;
        plus.OnPress(true);
        // Eight frames are about 0.27 seconds, still too short for the held button to repeat, so 3
        // becomes 4 and no more.
        for (int i = 0; i < 8; i++)
        {
            Frame(); // a slow click
        }
        plus.OnPress(false);
        Assert.Equal(4, window.Number);
        // Half of the range from 3 to 24 is 13.5, which gives 13.
        window.Bar.Value = 0.5f;
        Assert.Equal(13, window.Number);
        window.Node.FindBelow("Max")!.Get<Button>()!.OnClick.Run();
        plus.OnPress(true);
        window.Node.FindBelow("BtnYes")!.Get<Button>()!.OnClick.Run();
        Assert.Equal(["24"], _said);
        Assert.False(window.Node.Active);
    }

    [Fact]
    public void Amounts_can_be_typed_and_after_the_mouse_return_still_takes_them()
    {
        NumSelectWindow window = Open<NumSelectWindow>(NumSelectWindow.Path);
        window.init(null, 24, 1, n => _said.Add($"{n}"));
        for (int i = 0; i < 10; i++)
        {
            Frame(); // the window comes up
        }
        // The keyboard key and the back key arrive together. The amount box uses up the Backspace,
        // so the window does not take it as a refusal, even with 1 at its smallest.
        Press(DisplayKeyCode.KEY_CLEAR, KeyCode.Backspace);
        Assert.Empty(_said);
        // Keys of one frame count in their order: the 2 is taken back, then 1 becomes 10.
        Array.ForEach([KeyCode.Digit2, KeyCode.Backspace, KeyCode.Digit1, KeyCode.Keypad0], static key => RawInput.InjectPress(key)); // in one frame
        Frame();
        Assert.Equal(10, window.Number);
        Press(DisplayKeyCode.KEY_CLEAR, KeyCode.Backspace);
        Assert.Equal(1, window.Number);
        Hit(KeyCode.Digit9);
        Assert.Equal(19, window.Number);
        // Parts of a turn are added up: 0.5, 0.25 and 0.25 make one step, from 19 to 20.
        foreach (float turn in (float[])[0.5f, 0.25f, 0.25f]) // a touch pad
        {
            RawInput.InjectWheel(turn);
            Frame();
        }
        Assert.Equal(20, window.Number);
        // After a wheel step a digit begins a new number, so this is 7 and not 207 cut down to 24.
        Hit(KeyCode.Digit7);
        Assert.Equal(7, window.Number);
        Click(window.Node.FindBelow("Knob")!);
        Click(window.Node.FindBelow("Max")!);
        Assert.Equal(24, window.Number);
        // Max was the last thing clicked, yet Return confirms the typed 12 instead of pressing Max
        // again for 24.
        Array.ForEach([KeyCode.Digit1, KeyCode.Digit2, KeyCode.Return], static key => RawInput.InjectPress(key));
        Frame();
        Assert.Equal(["12"], _said);
    }

    [Fact]
    public void A_question_that_the_mouse_has_opened_hears_the_first_arrow_key()
    {
        Node below = UiRoot.Current!.Node.Add("Below");
        below.Panel();
        below.Add<FocusScope>();
        ResizableYesOrNoDialog dialog = null!;
        Button opens = below.TextButton("Open", "Open", ButtonKind.Yes, 300, -200, 200, () =>
        {
            dialog = ResizableYesOrNoDialog.CreateWindow();
            dialog.InitWindow(1, "Really?", 1, 2, () => _said.Add("yes"), () => _said.Add("no"));
        });
        below.TextButton("Other", "Other", ButtonKind.Plain, 0, -200, 200);
        Frame();
        Click(opens.Node);
        for (int i = 0; i < 10; i++)
        {
            Frame();
        }
        Hit(KeyCode.Right, KeyCode.Return);
        Assert.Equal(["yes"], _said);
    }

    /// <summary>
    /// The last case is beyond what a float can tell apart, about 7 digits, so an amount read back
    /// from the bar after each step would stand still.
    /// </summary>
    [Theory]
    [InlineData(1, 24)]
    [InlineData(0, 9999)]
    [InlineData(0, int.MaxValue)]
    public void Amounts_step_by_one_however_many_there_are_and_the_way_back_gives_none(int min, int max)
    {
        NumSelectWindow window = Open<NumSelectWindow>(NumSelectWindow.Path);
        window.init(null, max, min, n => _said.Add($"{n}"));
        PressButton plus = window.Node.FindBelow("Plus")!.Get<PressButton>()!;
        for (int i = 1; i <= Math.Min(200, max - min); i++)
        {
            plus.OnPress(true);
            Assert.Equal(min + i, window.Number);
        }
        window.Bar.Value = 1;
        // At the top another step must keep the amount, also at int.MaxValue, where adding one
        // would wrap to a negative number.
        plus.OnPress(true);
        plus.OnPress(false);
        Assert.Equal(max, window.Number);
        for (int i = 0; i < 6; i++)
        {
            Frame();
        }
        Press(DisplayKeyCode.KEY_CLEAR);
        Assert.Equal(["-1"], _said);
    }

    [Fact]
    public void A_server_dialog_shows_all_its_pages_before_it_takes_a_yes()
    {
        var dialogs = new CInfoDialogManager();
        dialogs.startClientOnlyDialog("one@ptwo", false, true);
        dialogs.proceed(0.03f);
        Button ok = Scene.Find("Btn0")!.Get<Button>()!;
        ok.OnClick.Run();
        Assert.Equal("two", Shown());
        ok.OnClick.Run();
        Assert.False(dialogs.isOpenDialog());
    }

    [Fact]
    public void A_server_question_without_a_default_takes_no_answer_before_an_arrow()
    {
        var dialogs = new CInfoDialogManager();
        dialogs.startDialog(1000, "sure?", CInfoDialogManager.MB_YESNO, -1, 13, 255, 255, 255, CInfoDialogManager.DIALOG_FLAG_NO_WAIT, 0, 0, 0, 0, 0);
        dialogs.proceed(0.03f);
        // With -1 for the default no button is focused, so both Returns go nowhere until Right
        // picks Btn0.
        Hit(KeyCode.Return, KeyCode.Return);
        Assert.True(dialogs.isOpenDialog());
        Hit(KeyCode.Right);
        Assert.Equal("Btn0", EventCamera.Hovered?.Name);
        Hit(KeyCode.Return);
        Assert.False(dialogs.isOpenDialog());
    }

    [Fact]
    public void A_talk_leaves_the_keys_to_the_choice_above_it()
    {
        Dialog_NPCTalk talk = Dialog_NPCTalk.CreateWindow();
        talk.m_PageEndAction = () => _said.Add("end");
        talk.SetMessageText("which?");
        Dialog_NPCTalkSelect1 choice = Dialog_NPCTalkSelect1.CreateWindow();
        // The choice stands above the talk, so the talk must not end here; after Close the same
        // key reaches it at once.
        Press(DisplayKeyCode.KEY_SELECT);
        Assert.Empty(_said);
        choice.Close();
        Press(DisplayKeyCode.KEY_SELECT);
        Assert.Equal(["end"], _said);
    }

    [Fact]
    public void A_message_in_pages_is_read_by_keys_whose_owner_passes_none()
    {
        CommonMessageDialog dialog = CommonMessageDialog.CreateWindow();
        dialog.SetMessage("one@ptwo");
        Press(DisplayKeyCode.KEY_SELECT);
        Assert.Equal("two", dialog.Paper.Message.Text);
    }

    [Theory]
    [InlineData(KeyCode.PageDown, KeyCode.PageUp)]
    [InlineData(KeyCode.Down, KeyCode.Up)]
    public void A_long_text_is_read_to_its_end_by_the_keyboard(KeyCode on, KeyCode back)
    {
        DialogScrollWindow window = Open<DialogScrollWindow>(DialogScrollWindow.Path);
        window.open(null, "read", string.Join("@n", Enumerable.Repeat("line", 30)), "yes", "no", true);
        foreach ((KeyCode key, float end) in ((KeyCode, float)[])[(on, 1), (back, 0)])
        {
            // Sixty presses for 30 lines reach the end with either key. A key goes down in one
            // frame and up in the next, so each counts as new.
            for (int i = 0; i < 60; i++)
            {
                RawInput.InjectKey(key, true);
                Frame();
                RawInput.InjectKey(key, false);
                Frame();
            }
            Assert.Equal(end, window.View.Vertical!.Value, 2);
        }
    }

    [Theory]
    [InlineData(CommonHelpWindowControl.Transition.None, false)]
    [InlineData(CommonHelpWindowControl.Transition.VPosition, true)]
    [InlineData(CommonHelpWindowControl.Transition.Scale, true)]
    public void The_help_window_tells_once_that_it_is_gone(CommonHelpWindowControl.Transition transition, bool takesTime)
    {
        CommonHelpWindowControl help = Open<CommonHelpWindowControl>(CommonHelpWindowControl.Path);
        Assert.True(help.Open("a", "b", "one@ntwo", transition, true, () => _said.Add("gone")));
        Assert.Equal(("one\ntwo", true), (help.m_message!.Text, help.IsOpen));
        help.TapCloseButton();
        help.TapCloseButton();
        // Without a transition the window is gone at once; the other two stay open until their
        // frames have run.
        Assert.Equal(takesTime, help.IsOpen);
        for (int i = 0; i < 6; i++)
        {
            Frame();
        }
        Assert.Equal(["gone"], _said);
        Assert.False(help.m_window.Active);

        // Opened after a closing that moved or shrank it, the window must be back at zero offset
        // and full scale.
        help.Open("a", "b", "again", CommonHelpWindowControl.Transition.None, isMask: false, onClosed: null);
        Frame();
        Assert.Equal((System.Numerics.Vector3.Zero, System.Numerics.Vector3.One), (help.m_window.LocalPosition, help.m_window.LocalScale));
    }

    [Fact]
    public void Money_never_runs_over()
    {
        // The sum stops at the largest long; plain addition of 5 would wrap to a negative one.
        Assert.Equal(long.MaxValue, new MiniKorbPair(long.MaxValue, 5).total);
        Assert.Equal("1,234,567", UIUtility.GetNumberInsertCommma(1234567));
        Assert.Null(UIUtility.GetCurrencyInfo((UIUtility.CurrencyType)7));
    }

    /// <summary>
    /// The exclamation marks check nothing: a window without this component gives null here and
    /// fails only at first use.
    /// </summary>
    private static T Open<T>(string path) where T : class => ZQUITools.OpenPrefab(null, Template.Find(path))!.Get<T>()!;

    private static string Shown() => Scene.Find("DialogConfirm(Clone)")!.Get<Dialog_confirm>()!.GetNowText();

    private static void Frame() => FrameLoop.Run(1 / 30.0);

    private static void Click(Node control)
    {
        Widget widget = control.Get<Widget>()!;
        // Corners 0 and 2 lie opposite each other, so their mean is the middle of the control,
        // taken to the screen by the camera of its layer.
        Vector3 at = EventCamera.Find(control.Layer)!.Node.Get<Camera>()!.WorldToScreen((widget.Corners[0] + widget.Corners[2]) / 2);
        RawInput.InjectMouse(at.X, at.Y);
        Hit(KeyCode.Mouse0);
    }

    private static void Hit(params KeyCode[] keys)
    {
        foreach (KeyCode key in keys)
        {
            Frame();
            RawInput.InjectPress(key);
            Frame();
        }
    }

    /// <param name="by">On the keyboard.</param>
    private void Press(DisplayKeyCode key, KeyCode by = KeyCode.None)
    {
        Frame();
        if (by != KeyCode.None)
        {
            RawInput.InjectPress(by);
        }
        // The display key must be proceeded before the frame that reads it and cleaned up after,
        // or the next frame would see it again.
        _keys.keyEvent(DisplayEventType.Pressed, key, 0);
        _keys.proceed();
        Frame();
        _keys.cleanup();
    }
}
