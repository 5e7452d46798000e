/*
 * Puts four boards for keys, pointers, pad and text on a page and then feeds RawInput with made-up
 * input, so that they have something to show. Build adds the boards and hands nothing over to them
 * afterwards; the steps talk to RawInput alone. What is pressed stays down from step to step until
 * the last one resets it, so the picture fills up as the scene goes on.
 */
using Scenes.Widgets;

namespace Scenes.Devices;

/// <summary>Shows all that keyboard, mouse, fingers, game pads and the input method do. In a window it is a tester for real devices.</summary>
public sealed class InputDemo : Demo
{
    private GamePad? _pad;

    public override void Build()
    {
        Node page = SampleLook.Open();
        page.Write(28, 20, 32, "Input", SampleLook.Heavy, SampleLook.Title);
        new Node("keyboard", page) { LocalPosition = new(-612, 262, 0), LocalScale = new(0.85f), Layer = page.Layer }.Add(new KeyBoard());
        new Node("pointers", page) { LocalPosition = new(360, 140, 0), Layer = page.Layer }.Add(new PointerBoard());
        new Node("pad", page) { LocalPosition = new(-612, -70, 0), Layer = page.Layer }.Add(new PadBoard());
        new Node("text", page) { LocalPosition = new(-612, -250, 0), Layer = page.Layer }.Add(new TextBoard());

        Step("keys", static () =>
        {
            // No release follows, because the check after this step needs W still held.
            RawInput.InjectKey(KeyCode.W, true);
            RawInput.InjectKey(KeyCode.LeftShift, true);
        }, 0.1);
        Check("held", static () => RawInput.Key(KeyCode.W) && RawInput.AnyKey);
        Step("mouse and fingers", static () =>
        {
            RawInput.InjectMouse(Screen.Width * 0.3f, Screen.Height * 0.6f);
            RawInput.InjectKey(KeyCode.Mouse0, true);
            RawInput.InjectWheel(1);
            RawInput.InjectTouch(0, Screen.Width * 0.7f, Screen.Height * 0.2f, TouchPhase.Began);
            RawInput.InjectTouch(1, Screen.Width * 0.8f, Screen.Height * 0.4f, TouchPhase.Began);
        }, 0.1);
        Step("game pad", () =>
        {
            // The pad that comes back is kept, as the calls for its buttons and sticks have to
            // name it.
            _pad = RawInput.InjectPad(GamePadKind.PlayStation4);
            RawInput.InjectPadButton(_pad, GamePadButton.East, true);
            RawInput.InjectPadButton(_pad, GamePadButton.Up, true);
            RawInput.InjectPadSticks(_pad, new(0.7f, 0.7f), new(-1, 0));
        }, 0.1);
        Step("text", static () =>
        {
            RawInput.InjectPress(KeyCode.F);
            RawInput.InjectText("ernhollow 冒険");
            RawInput.InjectComposing("たびだち", 2, 2);
        }, 0.1);
        // The composing text has four characters and is still open, apart from the text already
        // injected.
        Check("composing", static () => RawInput.Composing.Length == 4);
        Step("let go", RawInput.Reset, 0.1);
    }
}
