/*
 * Tries the ways to move and look in turn: keys, mouse, wheel, finger and pad. Input injected as
 * down stays down until it is injected as up, even across acts, so each press needs its release.
 */
namespace Scenes.Play;

/// <summary>The first steps of a new player.</summary>
public sealed class WalkDemo : PlayDemo
{
    protected override void Steps()
    {
        Act("walks", () =>
        {
            // W is released only at the end of the next act, so the jump happens on the move.
            RawInput.InjectKey(KeyCode.W, true);
            Play.Run(1.5);
        });
        Act("jumps", () =>
        {
            Play.Press(KeyCode.F);
            Play.Run(0.1);
            RawInput.InjectKey(KeyCode.W, false);
        });
        Act("looks around", () => Play.Drag(Playthrough.At(1200, 400), Playthrough.At(700, 400), 1));
        Act("clicks the ground", () => Play.Click(Playthrough.At(850, 430)));
        Act("from afar", () =>
        {
            Play.Wheel(-30);
            Play.Run(1);
        });
        Act("looks up", () => Play.Drag(Playthrough.At(900, 100), Playthrough.At(900, 600)));
        Act("steers by finger", () =>
        {
            Play.Press(KeyCode.LeftShift, KeyCode.R);
            RawInput.InjectTouch(0, 200, 200, TouchPhase.Began);
            // Ten moves of 8 units, one after each Run, take the finger from 200 to 280, where it
            // is lifted. It is therefore seen as a drag and not as one leap.
            for (int i = 1; i <= 10; i++)
            {
                Play.Run();
                RawInput.InjectTouch(0, 200 + 8 * i, 200 + 8 * i, TouchPhase.Moved);
            }
            Play.Run(0.2);
            RawInput.InjectTouch(0, 280, 280, TouchPhase.Ended);
        });
        Act("by pad", () => Play.Sticks(1, new(0, -1)));
        Act("first person", () =>
        {
            Play.Press(KeyCode.LeftShift, KeyCode.V);
            Play.Run(0.3);
        });
        // The same keys as before switch the view back.
        Act("from behind again", () => Play.Press(KeyCode.LeftShift, KeyCode.V));
    }
}
