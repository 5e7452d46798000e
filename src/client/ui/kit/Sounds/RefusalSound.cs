/*
 * Plays the refusal sound when a press lands within a disabled button of this window. It listens
 * to the camera's presses only while turned on, and compares screen rectangles instead of relying
 * on which node was hit.
 */
namespace Kit;

/// <summary>On the root of each window: a press on a button that is switched off is answered too.</summary>
public sealed class RefusalSound : Behaviour
{
    /// <summary>
    /// Shared by all windows and refilled for each press, which saves an allocation.
    /// </summary>
    private static readonly List<Button> s_buttons = [];

    protected override void TurnedOn() => EventCamera.Pressed += Answer;

    protected override void TurnedOff() => EventCamera.Pressed -= Answer;

    private void Answer(Node? hit, bool down)
    {
        // Releases, keys and hits outside this window are ignored.
        if (!down || EventCamera.TouchId == EventCamera.KeysId || !hit.Live() || !hit.IsBelow(Node) || EventCamera.Find(Node.Layer)?.Node.Get<Camera>() is not { } camera)
        {
            return;
        }
        s_buttons.Clear();
        Node.CollectBelow(s_buttons);
        Vector2 at = EventCamera.TouchPosition;
        foreach (Button button in s_buttons)
        {
            // Two opposite corners span the button on the screen; the first match ends the search,
            // so one press gives one sound.
            if (!button.IsEnabled && button.Node.Get<Widget>() is { } widget
                && Holds(camera.WorldToScreen(widget.Corners[0]), camera.WorldToScreen(widget.Corners[2]), at))
            {
                ControlSounds.Play(CSEManager.JoyConSE.CursorNG);
                return;
            }
        }
    }

    private static bool Holds(Vector3 low, Vector3 high, Vector2 at) => at.X >= low.X && at.X <= high.X && at.Y >= low.Y && at.Y <= high.Y;
}
