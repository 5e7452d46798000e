/*
 * Walks through the states of buttons and switches by mouse, keys, pad and finger in turn. The
 * buttons made by the local Add write their names to _clicked, which the checks read in order; the
 * switches are checked by their values. Each step starts from the focus and the clicks left by
 * those before it, so a step moved or added in between can change what later checks find.
 */
using Kit;

namespace Scenes.Widgets;

/// <summary>Buttons in all their states, switches, and the way of the keys through them.</summary>
public sealed class ButtonsDemo : Demo
{
    private readonly List<string> _clicked = [];

    public override void Build()
    {
        Node page = SampleLook.Open();
        page.Add<FocusRing>();
        Label said = page.Text("Said", "", TextStyle.Strong, Tones.OnInk.Main, -400, -250, Pivot.Left);
        Button Add(string name, string text, ButtonKind kind, float y) => page.TextButton(name, text, kind, -300, y, 200, () =>
        {
            _clicked.Add(name);
            said.Text = $"押した: {string.Join(", ", _clicked)}";
        });
        Button yes = Add("Yes", "はい", ButtonKind.Yes, 200), drop = Add("Drop", "すてる", ButtonKind.Danger, 124),
        take = Add("Take", "受けとる", ButtonKind.Reward, 48),
            back = Add("Back", "Go back", ButtonKind.Plain, -28), pick = Add("Pick", "Choose", ButtonKind.Paper, -104);
        Toggle sound = page.Switch("Sound", on: true, 100, 200, static () => { });
        page.Text("SoundLabel", "音楽 Music", TextStyle.Strong, Tones.OnInk.Main, 160, 200, Pivot.Left);
        Toggle disabled = page.Switch("Voice", on: false, 100, 140, static () => { });
        page.Text("VoiceLabel", "声 Voices", TextStyle.Strong, Tones.OnInk.Main, 160, 140, Pivot.Left);
        page.IconButton("Star", "glyph_star", ButtonKind.Reward, 100, 48, static () => { }, 56);

        Step("resting", static () => { });
        Step("mouse over", () => Hand.Point(Hand.On(yes.Node)));
        Check("only the one under the mouse is lit", () => yes.State == ButtonState.Hover && drop.State == ButtonState.Normal);
        Step("held down", () => Hand.Hold(Hand.On(drop.Node)));
        Check("it is pressed", () => drop.State == ButtonState.Pressed);
        Step("let go elsewhere", () =>
        {
            // The mouse has to leave before the release, since a release on the pressed button
            // would count as a click.
            Hand.Point(Hand.On(take.Node));
            Hand.LetGo();
        });
        Check("that was no click", () => _clicked.Count == 0 && take.State == ButtonState.Hover);
        Step("clicked", () => Hand.Click(Hand.On(take.Node)));
        Step("switched off and on", () => Hand.Click(Hand.On(sound.Node)));
        Step("the other one", () => Hand.Click(Hand.On(disabled.Node)));
        Check("both took it", () => !sound.Value && disabled.Value);
        Step("one disabled", () => back.IsEnabled = false);
        // The last click was on the Voice switch at height 140; the button nearest to that on its
        // left is Drop, at 124.
        Step("keys go on from the last click", () => RawInput.InjectPress(KeyCode.Left));
        Check("to its left, with the ring", () => EventCamera.Hovered == drop.Node && EventCamera.Scheme == Scheme.Controller);
        Step("return clicks there", () => RawInput.InjectPress(KeyCode.Return));
        // Take came from the mouse and Drop from the return key. The switches do not write to the
        // list.
        Check("twice clicked", () => string.Join(',', _clicked) == "Take,Drop");
        // Declared outside the steps because the finger's step has to let go of the same pad's
        // stick.
        GamePad? pad = null;
        Step("a pad walks too", () =>
        {
            pad = RawInput.InjectPad(GamePadKind.Xbox);
            RawInput.InjectPadSticks(pad, new(0, 1), default);
        });
        Check("to the top", () => EventCamera.Hovered == yes.Node);
        Step("a finger", () =>
        {
            // The stick is centred first, so that it gives no more pad input while the check
            // expects the touch scheme.
            RawInput.InjectPadSticks(pad!, default, default);
            Vector2 at = Hand.On(pick.Node);
            RawInput.InjectTouch(1, at.X, at.Y, TouchPhase.Began);
        });
        Check("presses without a ring", () => pick.State == ButtonState.Pressed && EventCamera.Scheme == Scheme.Touch);
        Step("lifted", () =>
        {
            Vector2 at = Hand.On(pick.Node);
            // Lifted at the same point where it began, on the button, so that it counts as a
            // click.
            RawInput.InjectTouch(1, at.X, at.Y, TouchPhase.Ended);
        });
        Check("clicked", () => _clicked[^1] == "Pick");
    }
}
