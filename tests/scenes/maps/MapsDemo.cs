/*
 * Plays one journey through the maps in a fixed order: an event window first, then the large map,
 * the world map, a warp to the town and a ferry ride, followed by pad, stick and touch input. Each
 * act relies on the place and the open window the last one left, so moving one usually breaks
 * those after it. Checks read the game's zone, money and selection, and PressSlowly and Arrive
 * give the game time to follow.
 */
using Scenes.Hud;
using Scenes.Play;
using yxMobile;

namespace Scenes.Maps;

/// <summary>The way of a new player over the three maps: by keys, by mouse and by touch, with a warp and a ride on the ferry. Before it, the way to an event.</summary>
public sealed class MapsDemo : PlayDemo
{
    private const int Town = 1020;

    /// <summary>
    /// Read anew at each use and possibly null, which is why the checks test it with a question
    /// mark while the clicks insist on it.
    /// </summary>
    private WorldMapControl? World => Play.Game.m_worldMapWindow.m_worldMapControl;

    protected override void Steps()
    {
        Act("no event runs", OpenEvent);
        Act("an event", () =>
        {
            // Closes the window of the act before, so that it opens again with the event now
            // announced.
            Play.Press(KeyCode.Escape);
            Play.AnnounceEvent(Town);
            OpenEvent();
        });
        Act("not now", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
        });
        Act("walks on", () => Play.Hold(3, KeyCode.W));
        Act("large map", () => Play.Press(KeyCode.Y));
        Check("it is large", static () => Stage.isMinimapOpened());
        Act("world map", () => PressSlowly(KeyCode.Y));
        Act("chooses the town", () =>
        {
            Play.Click(World!.GetPlaceData(Town)!.keyNavigation.Node);
            Play.Run(1);
        });
        Check("it is selected", () => World?.selectedPlaceItem?.m_areaData.m_id == Town);
        Act("drags and zooms", () =>
        {
            Play.Drag(Playthrough.At(300, 400), Playthrough.At(380, 350));
            Play.Wheel(4);
            Play.Run(0.5);
        });
        Act("help", () =>
        {
            Play.Click(World!.Node.Child("Frame")!.Child("TopRight")!.GetBelow<Button>()!.Node);
            Play.Run(0.5);
        });
        Act("warps", () =>
        {
            PressSlowly(KeyCode.Escape);
            // The town was already selected by an earlier click, and clicking it again starts the
            // warp. The Escape before it closes the help.
            Play.Click(World!.GetPlaceData(Town)!.keyNavigation.Node);
            Arrive();
        });
        // The sum is what remains after the fare, so it changes with the fare or with the money
        // the player starts with.
        Check("it has paid", () => Play.Game.m_zoneId == 20 && Play.Game.m_myStatus!.GetMoney() == 490);
        Act("the town's map", () => Play.Tap(Widgets.Hand.On(Stage.m_minimapNewControl!.Node.Child("MiniMap")!.Child("Corner")!)));
        Act("the ferry", () =>
        {
            PressSlowly(KeyCode.Escape);
            Play.StandAt("ferry", east: 7);
            Play.Hold(1.5, KeyCode.W);
        });
        Act("rides to the hollow", () =>
        {
            PressSlowly(KeyCode.Down);
            Play.Press(KeyCode.Return);
            Arrive();
            // Opens the map by pad, which the next check expects.
            Play.Press(GamePadButton.West);
        });
        Check("it is there", () => Play.Game.m_zoneId == 30 && Stage.isMinimapOpened());
        Act("by pad", () =>
        {
            Play.Press(KeyCode.Y);
            Play.Run(1);
            Play.Press(GamePadButton.Right);
            Play.Run(1);
        });
        Check("a place is selected", () => World?.selectedPlaceItem is not null);
        Act("pans by stick and pinches", () =>
        {
            Play.Sticks(0.3, left: default, right: Vector2.UnitX);
            // Two fingers start at x 590 and 690 and move to 340 and 940, so their distance grows
            // from 100 to 600. They lift where they stopped.
            foreach ((int spread, TouchPhase phase) in ((int, TouchPhase)[])[(50, TouchPhase.Began), (300, TouchPhase.Moved), (300, TouchPhase.Ended)])
            {
                Vector2 left = Playthrough.At(640 - spread, 600), right = Playthrough.At(640 + spread, 600);
                RawInput.InjectTouch(0, left.X, left.Y, phase);
                RawInput.InjectTouch(1, right.X, right.Y, phase);
                // Lets the game see each phase before the next one is injected.
                Play.Run();
            }
            Play.Run(0.5);
        });
        Act("a party, a tracked place and the hint", () =>
        {
            PressSlowly(KeyCode.Escape);
            Play.JoinParty();
            Play.Game.m_myStatus.SetTrackingQuestInfo(1, 0, 0, targetPosX: 6900, targetPosZ: 6100);
            Stage.isTutorial = true;
            Play.Run(0.2);
        });
        Act("the same, large", () => Play.Press(KeyCode.Y));
    }

    /// <summary>No control of the game opens this window.</summary>
    private void OpenEvent()
    {
        Play.Game.openEventJoinWindow();
        Play.Run(0.5);
    }

    private void PressSlowly(KeyCode key)
    {
        Play.Press(key);
        // Gives windows a second to open or close before the next input.
        Play.Run(1);
    }

    private void Arrive()
    {
        // Waits first for the player to leave the world. Without this the second wait could end at
        // once, while the old zone is still there.
        Play.Until(() => !Play.IsInWorld, seconds: 10);
        Play.UntilInWorld();
    }
}
