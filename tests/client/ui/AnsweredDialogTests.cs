/*
 * Tests question dialogs opened through ZQUITools on a window: how an answer reaches its handler,
 * where the focus goes and how the dimmer behind behaves. Open builds a dialog with "no" as button
 * 0 and "yes" as button 1, and names Owner.OnAnswer as the handler, which notes result and button
 * in Heard. Opening, focus and removal finish on a later frame, so the tests run FrameLoop between
 * an action and its check.
 */
using Engine;
using Kit;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class AnsweredDialogTests : IDisposable
{
    private readonly Node _window;
    private readonly Owner _owner;

    public AnsweredDialogTests()
    {
        Skin.Wear("ja");
        RawInput.Reset();
        _window = UiRoot.Open().Node.Child("SafeArea")!.Add("Window");
        _window.Panel(7);
        _owner = _window.Add(new Owner());
        EventCamera.Scheme = Scheme.Controller;
    }

    /// <summary>
    /// Focus, scheme and raw input are static and would leak into the next test.
    /// </summary>
    public void Dispose()
    {
        EventCamera.Hovered = EventCamera.NavTarget = EventCamera.Selected = null;
        EventCamera.Scheme = Scheme.Mouse;
        RawInput.Reset();
        Scene.Clear();
    }

    [Fact]
    public void The_answer_reaches_the_named_operation_before_the_dialog_goes()
    {
        ZQDialogResult dialog = Open();
        // One click now calls OnAnswer twice: the second opening reaches the dialog that is
        // already there and adds its handler to it.
        Open();
        dialog.onFinishedCallback += r => _owner.Heard.Add($"then {r}");
        FrameLoop.Run(0.02);
        dialog.m_buttons[1].Get<Button>()!.OnClick.Run();
        Assert.Equal(["Yes 1", "Yes 1", "then Yes"], _owner.Heard);
        // The dialog outlives its answer by a frame, so handlers can still read Result and
        // SelectedIndex from it.
        Assert.True(dialog.Live());
        FrameLoop.Run(0.02);
        Assert.False(dialog.Live());
    }

    [Fact]
    public void A_kept_dialog_answers_again_and_cancelling_keeps_the_last_button()
    {
        ZQDialogResult dialog = Open();
        // Without this the first answer would remove the dialog, and there would be nothing left
        // to cancel.
        dialog.IsClosedToDestroy = false;
        dialog.OnClickNo(dialog.m_buttons[0]);
        // Cancelling changes the result but not the index, so the 0 of the earlier "no" remains.
        dialog.OnClickCancel();
        Assert.Equal(["No 0", "Cancel 0"], _owner.Heard);
        FrameLoop.Run(0.02);
        Node dimmer = dialog.Node.Get<ZQAddDimmer>()!.dimmer!;
        // The dimmer is a node beside the dialog, not below it, so it has to follow the dialog's
        // visibility.
        dialog.Node.Active = false;
        Assert.False(dimmer.Active);
        dialog.Node.Active = true;
        Assert.True(dimmer.Active);
    }

    [Fact]
    public void A_disabled_button_leaves_the_focus_to_another()
    {
        ZQDialogResult dialog = Open();
        FrameLoop.Run(0.02);
        dialog.SetButtonEnable(1, false);
        // Button 1 asks for the focus again here, but it is disabled, so the focus stays on button
        // 0.
        dialog.SetButtonLabel(1, "x", true);
        Assert.Equal(dialog.m_buttons[0], EventCamera.Hovered);
    }

    [Fact]
    public void The_dimmer_lies_just_below_its_dialog_and_closes_it_only_when_asked()
    {
        ZQDialogResult dialog = Open();
        ZQUITools.SetDimmerColor(dialog.Node);
        FrameLoop.Run(0.02);
        var adder = dialog.Node.Get<ZQAddDimmer>()!;
        Node dimmer = adder.dimmer!;
        // 106 is one less than the window's panel depth of 7 plus the 100 passed to OpenDialog.
        Assert.Equal((dialog.Node.Index - 1, 106), (dimmer.Index, ZQUITools.GetDepth(dimmer)));
        // By default a tap on the dimmer leaves the dialog open; closing has to be switched on
        // first.
        adder.OnClick_Dimmer();
        Assert.True(dialog.m_isOpen);
        ZQUITools.SetDimmerTouchToDlgClose(dialog.Node, true);
        dimmer.GetBelow<Button>()!.OnClick.Run();
        Assert.False(dialog.m_isOpen);
        FrameLoop.Run(0.02);
        Assert.False(dimmer.Live());
    }

    [Fact]
    public void The_key_for_the_way_back_says_no()
    {
        Open();
        FrameLoop.Run(0.02);
        var keys = new MultiKeyInput();
        keys.keyEvent(orv.DisplayEventType.Pressed, orv.DisplayKeyCode.KEY_CLEAR, 0);
        keys.proceed();
        FrameLoop.Run(0.02);
        keys.cleanup();
        Assert.Equal(["No 0"], _owner.Heard);
    }

    private ZQDialogResult Open()
    {
        Node dialog = ZQUITools.OpenDialog(_window, Template.Find(ZQDialogResult.QuestionPath), 100, _owner, _owner.OnAnswer)!;
        dialog.Get<ZQDialogResult>()!.SetButtonLabel(0, "no", false);
        dialog.Get<ZQDialogResult>()!.SetButtonLabel(1, "yes", true);
        return dialog.Get<ZQDialogResult>()!;
    }

    private sealed class Owner : Behaviour
    {
        public List<string> Heard { get; } = [];

        public void OnAnswer(Node dialog)
        {
            ZQDialogResult result = dialog.Get<ZQDialogResult>()!;
            Heard.Add($"{result.Result} {result.SelectedIndex}");
        }
    }
}
