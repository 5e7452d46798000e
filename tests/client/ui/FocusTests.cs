/*
 * Opens every registered window template in turn, plays a fixed row of keys on it and notes the
 * windows where the focus is gone. Running the module constructor fills the template list, so it
 * comes before the loop. The windows need a running game and a stage adapter, which the fixture
 * sets up. Failures are gathered and reported together at the end, with the window and the key.
 */
using System.Runtime.CompilerServices;
using Engine;
using gameMainParts;
using Kit;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>Covers every window from the day on which it is written.</summary>
public sealed class FocusTests : IDisposable
{
    private static readonly KeyCode[] s_keys = [KeyCode.Down, KeyCode.Right, KeyCode.Up, KeyCode.Left, KeyCode.Down, KeyCode.Tab, KeyCode.Down, KeyCode.Right];

    private readonly GameBench _game = new(); // windows of the running game show its state

    public FocusTests() => InstanceManager.getInstance().setInstance(new StageAdapter(), INSTANCEID.GAMEMODE_GAMEMAIN_STAGEADAPTER);

    public void Dispose()
    {
        EventCamera.Hovered = EventCamera.NavTarget = EventCamera.Selected = null;
        EventCamera.Scheme = Scheme.Mouse;
        RawInput.Reset();
        Scene.Clear();
        _game.Dispose();
    }

    [Fact]
    public void Keys_alone_never_lose_the_focus_in_any_window()
    {
        RuntimeHelpers.RunModuleConstructor(typeof(Skin).Module.ModuleHandle); // registers them
        Skin.Wear("ja");
        RawInput.Reset();
        Scene.Keep(UiRoot.Open().Node);
        Scene.Register("Startup", static () => { });
        List<string> lost = [];
        List<Button> buttons = [];
        foreach ((string path, Template template) in Template.All)
        {
            Node window = ZQUITools.OpenPrefab(null, template, addDepth: 100)!;
            EventCamera.Scheme = Scheme.Controller;
            FrameLoop.Run(1 / 30.0);
            foreach (KeyCode key in s_keys)
            {
                RawInput.InjectPress(key);
                FrameLoop.Run(1 / 30.0);
                FrameLoop.Run(1 / 30.0);
                if (HasLostFocus(window))
                {
                    FrameLoop.Run(1 / 30.0); // its first button may have come with the last frame
                }
                if (HasLostFocus(window))
                {
                    lost.Add($"{path} after {key}: {EventCamera.Hovered}");
                    // One loss is enough for a window; the rest of its keys would only repeat it.
                    break;
                }
            }
            // Gone before the next window opens, so its buttons cannot take or hold the focus
            // there.
            Scene.DestroyNow(window);
            FrameLoop.Run(1 / 30.0);
        }
        Assert.True(lost.Count == 0, string.Join('\n', lost));

        bool HasLostFocus(Node window)
        {
            buttons.Clear();
            if (window.Live())
            {
                window.CollectBelow(buttons);
            }
            // A window counts only if its scope is on and it has a button that can be touched and
            // reached by keys. A selected text input or a window closed by a key is no loss.
            bool usable = !EventCamera.InputSelected && window.Live() && window.Get<FocusScope>() is { IsOn: true }
                && buttons.Exists(static b => TouchArea.IsOpen(b.Node) && b.Node.Get<ZQUIKeyNavigation>() is not null);
            return usable && !(EventCamera.Hovered is { } at && at.IsBelow(window) && TouchArea.IsOpen(at));
        }
    }
}
