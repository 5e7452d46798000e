/*
 * Listens to the effects that windows and controls start under mouse, keys and fingers. The
 * constructor registers and loads the effect manager before it builds a window with two buttons,
 * tabs and a switch, then checks its opening sound. Each test acts, runs frames and asks Played,
 * which also clears the effects so that the next answer holds only new ones.
 */
using dozUtil;
using Engine;
using Kit;
using Widgets;
using WidgetTests;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>What the player hears of windows and controls.</summary>
public sealed class InterfaceSoundTests : Ui
{
    private readonly CSEManager _effects = new();
    private readonly Node _root;
    private readonly Button _button;

    public InterfaceSoundTests()
    {
        InstanceManager.getInstance().setInstance(_effects, INSTANCEID.SE_MANAGER);
        _effects.initialize();
        _effects.LoadAudioClip();
        _root = Root.Add("root");
        Node window = _root.Window("", 600, 400, () => Scene.Destroy(_root));
        _button = window.TextButton("button", "a", ButtonKind.Yes, -100, -100, 150, () => _effects.PlaySE(PlaySE_ID.Select));
        window.TextButton("other", "b", ButtonKind.Plain, 100, -100, 150, static () => { });
        window.Tabs("tabs", -200, 50, ["One", "Two"]);
        window.Switch("switch", false, 100, 50, static () => { });
        // Added and destroyed with no frame between, so it makes no sound; otherwise PopupOpen
        // would be listed twice.
        Scene.DestroyNow(Root.Add("brief").Add<WindowMotion>()); // heard by nobody
        Frames();
        Assert.Equal("PopupOpen", Played());
        Frames(20);
    }

    [Fact]
    public void The_mouse_is_heard_on_controls_and_at_clicks()
    {
        MoveMouse(-100, -100);
        Assert.Equal("Cursor", Played());
        Button(true);
        Button(false);
        Assert.Equal("Select", Played()); // once, though the window has a sound for it too
        Click(100, 50);
        Assert.Equal("Change,Cursor", Played());
        _button.IsEnabled = false;
        Frames();
        Click(-100, -100);
        Assert.Equal("CursorNG", Played());
        // This point closes the window: the pointer reaches the control, the click cancels and the
        // window goes, three sounds in alphabetical order.
        Click(250, 164);
        Assert.Equal("Cancel,Cursor,PopupClose", Played());
    }

    [Fact]
    public void Keys_are_heard_at_each_step_and_at_the_edge()
    {
        EventCamera.Scheme = Scheme.Controller;
        EventCamera.Scheme = Scheme.Controller;
        _root.Get<FocusScope>()!.First = _button.Node;
        Played();
        // The first Right goes from a to b. Nothing lies further right, so the second gives the
        // refusing sound and Return still presses b.
        foreach ((KeyCode key, string sound) in new[] { (KeyCode.Right, "Cursor"), (KeyCode.Right, "CursorNG"), (KeyCode.Return, "Select") })
        {
            Press(key);
            Frames(2);
            Assert.Equal((key, sound), (key, Played()));
            Frames(20);
        }
    }

    [Fact]
    public void Fingers_make_no_steps()
    {
        // The point is button a, 100 left of and below the middle of 1280 by 720.
        RawInput.InjectTouch(1, 540, 260, TouchPhase.Began);
        Frames();
        RawInput.InjectTouch(1, 540, 260, TouchPhase.Ended);
        Frames();
        Assert.Equal("Select", Played());
    }

    /// <returns>What began since the last call, in the order of the alphabet.</returns>
    private string Played()
    {
        List<SoundSource> sources = [];
        SoundManager.Instance.Node.CollectBelow(sources);
        string all = string.Join(',', sources.Where(static s => s.Playing).Select(static s => s.Clip!.Name).Order(StringComparer.Ordinal));
        _effects.Clear();
        return all;
    }
}
