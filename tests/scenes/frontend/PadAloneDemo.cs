/*
 * Plays from the terms to a named character's departure with injected pad buttons alone, apart
 * from loading the first scene. Press runs the frames itself, and IsAt tells where the focus has
 * come to rest, which most waits and checks rely on. A sequence counts its moves from the focus
 * that the one before left, so a changed layout or an added button shifts what follows.
 */
using mainMode;
using yxMobile;
using static Engine.GamePadButton;

namespace Scenes.Frontend;

/// <summary>A new player who has nothing but a pad: from the terms over the settings to a character with a name.</summary>
public sealed class PadAloneDemo : Demo
{
    private OwnWorld? _world;
    private GamePad _pad = null!;

    private static GameDataSet? Game => InstanceManager.getInstance().getInstance<GameDataSet>(INSTANCEID.GAMEDATASET);

    private static OptionsView? Settings => UiRoot.Current?.Node.GetBelow<OptionsView>();

    private static bool CanChoose =>
        InstanceManager.getInstance().getInstance<ModeCharaSel2>(INSTANCEID.GAMEMODE_CHARASEL2)?.m_mode == ModeCharaSel2.CHRSEL_MODE.SELECT;

    public override void Build()
    {
        _world = new(Sample.Language);
        _pad = RawInput.InjectPad(GamePadKind.Xbox);
        Until("terms of use", static () => Scene.Load(StartDownload.SceneName), static () => UiRoot.Current?.Node.GetBelow<Kiyaku>() is { IsOn: true });
        Step("they are open", static () => { });
        Until("agreed", () => Press(Down, Down, South, Right, South), static () => IsAt("Guest"));
        Step("settings", () => Press(Right, Right, South));
        // The pages wrap round: from the first, 0, one press to the left leads to the last, 6, and
        // the second to 5, which the check below expects.
        Step("the last page but one", () => Press(LeftShoulder, LeftShoulder, Down));
        Check("the focus is on its first line", static () => Settings?.Tabs.Chosen == 5 && IsAt("Switch"));
        Step("one line down", () => Press(Down));
        Check("no line is passed over", static () => IsAt("Slider"));
        Step("closed", () => Press(East));
        Check("the focus is back", static () => Settings is null && IsAt("Option"));
        Until("signed in", () => Press(Left, Left, South), static () => CanChoose && IsAt("Slot0"));
        Until("a new character", () => Press(South), static () => IsAt("Own"));
        Step("a ready-made woman", () => Press(Down, Down, South));
        Step("another one", () => Press(West));
        Step("setting out", () => Press(South), 1);
        // Draws is assigned inside the condition, so drawing is off until the zone starts to load
        // and is on again when the wait ends.
        Until("on the way", static () => FrameLoop.Draws = false, static () => FrameLoop.Draws = Game!.getGameMode() == GameDataSet.GAMEMODE.ZONEINITIALIZE);
    }

    /// <summary>
    /// The pad and the input scheme are static state that would reach the next scene, so both are
    /// put back before the world goes.
    /// </summary>
    public override void Leave()
    {
        RawInput.Reset();
        InputPoller.UpdateEvent();
        EventCamera.Scheme = Scheme.Mouse;
        _world!.Leave();
    }

    /// <summary>
    /// Hovered can still hold a node that has been destroyed, hence the test for Live before its
    /// name counts.
    /// </summary>
    private static bool IsAt(string control) => EventCamera.Scheme == Scheme.Controller && EventCamera.Hovered is { } at && at.Live() && at.Name == control;

    /// <summary>
    /// Holds each button for one frame and leaves seven after it, so the game sees press and
    /// release apart. Five buttons take 40 frames, or 1.33 seconds.
    /// </summary>
    private void Press(params GamePadButton[] buttons)
    {
        foreach (GamePadButton button in buttons)
        {
            RawInput.InjectPadButton(_pad, button, true);
            Frames(1);
            RawInput.InjectPadButton(_pad, button, false);
            Frames(7);
        }

        static void Frames(int count)
        {
            for (int i = 0; i < count; i++)
            {
                RunFrame(1 / 30.0);
            }
        }
    }
}
