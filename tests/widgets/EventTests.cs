/*
 * Feeds made-up mouse, touch, key and pad input into RawInput and checks which node EventCamera
 * tells about it, and in what order. Listen puts a touch area and a Listener on a box; its
 * handlers write words such as "box down" into Said, and Heard returns them and empties the list.
 * Injected input takes effect when frames run, so Frames must stand between injecting and
 * checking; Click, Drag, MoveMouse and Press need no such call after them. Mouse places count from
 * the middle of the screen.
 */
using Engine;
using Widgets;
using Xunit;

namespace WidgetTests;

public sealed class EventTests : Ui
{
    [Fact]
    public void A_mouse_that_nobody_moved_does_not_take_over_from_the_keys()
    {
        MoveMouse(100, 50);
        RawInput.Reset();
        EventCamera.Scheme = Scheme.Controller;
        Frames();
        Assert.Equal(Scheme.Controller, EventCamera.Scheme);
    }

    [Fact]
    public void The_topmost_area_gets_the_click_and_clips_panels_and_disabled_buttons_let_it_through()
    {
        Listen(Box("ground", 0, 0, 1280, 720));
        Listen(Box("low", 0, 0, 200, 100, depth: 1));
        Widget high = Listen(Box("high", 50, 0, 200, 100, depth: 2));
        Panel window = Root.Add("window").Panel(5).At(300, 0, 100, 100);
        window.Clips = true;
        Listen(Box("row", 0, 0, 300, 300, parent: window.Node));
        // low reaches from -100 to 100 and high from -50 to 150, so both lie under 60 and the
        // greater depth wins; at -80 there is only low above the ground.
        Click(60, 0);
        Assert.Equal("high on,high down,high up,high click", Heard());
        Click(-80, 0);
        Assert.Equal("high off,low on,low down,low up,low click", Heard());
        Click(300, 40);
        Assert.Equal("low off,row on,row down,row up,row click", Heard());
        // The window ends 50 above its middle. Its row is 300 high and would reach this far, but
        // the clip cuts off touches too, so the ground gets the click.
        Click(300, 60);
        Assert.Equal("row off,ground on,ground down,ground up,ground click", Heard());
        high.Node.Add<Button>().IsEnabled = false;
        Click(60, 0);
        Assert.Equal("ground off,low on,low down,low up,low click", Heard());
    }

    [Fact]
    public void A_ground_without_a_widget_lies_below_its_own_buttons()
    {
        Node ground = Root.Add("group");
        ground.Add(new TouchArea { Size = new(300, 300) });
        ground.Add(new Listener { OnClick = () => Said.Add("group") });
        Box("background", 0, 0, 300, 300, depth: 1, parent: ground);
        Listen(Box("button", 0, 0, 100, 50, depth: 1, parent: ground));
        Box("label", 0, 100, 100, 50, depth: 9, parent: ground);
        Click(0, 0);
        Assert.Equal("button on,button down,button up,button click", Heard());
        // Neither the label nor the background was given a touch area, so despite their depth they
        // do not stop the click on its way to the group.
        Click(0, 100);
        Assert.Equal("button off,group", Heard());
    }

    [Fact]
    public void A_slip_is_still_a_click_unless_someone_is_dragged()
    {
        Listen(Box("plain", -200, 0, 100, 100));
        Widget dragged = Listen(Box("dragged", 200, 0, 100, 100));
        Listener listener = dragged.Node.Get<Listener>()!;
        Vector2 way = default;
        listener.OnDragStart = () => Said.Add("start");
        listener.OnDrag = move => way += move;
        listener.OnDragEnd = () => Said.Add("end");
        Drag(-200, 0, -170, 0);
        Assert.Equal("plain on,plain down,plain up,plain click", Heard());
        // 5 is too short a way for a drag and stays a click; the 40 by 20 below starts one, and
        // then no click follows the release.
        Drag(200, 0, 205, 0);
        Assert.Equal("plain off,dragged on,dragged down,dragged up,dragged click", Heard());
        Drag(200, 0, 240, 20);
        Assert.Equal("dragged down,start,end,dragged up", Heard());
        // The way comes in steps of (5, 2.5), and the first is missing: (40, 20) less that is (35,
        // 17.5).
        Assert.Equal(new Vector2(35, 17.5f), way); // the first step was too short to be a drag
    }

    [Fact]
    public void Two_clicks_within_a_moment_are_a_double_click()
    {
        Widget box = Listen(Box("box", 0, 0, 100, 100));
        box.Node.Get<Listener>()!.OnDoubleClick = () => Said.Add("double");
        Click(0, 0);
        Click(0, 0);
        // A double click uses up both clicks, so the third begins a new pair, and the pause after
        // it keeps the fourth from completing that pair.
        Click(0, 0);
        Frames(30);
        Click(0, 0);
        Assert.Equal("box on,box down,box up,box click,box down,box up,box click,double,box down,box up,box click,box down,box up,box click", Heard());
    }

    [Fact]
    public void Each_finger_presses_its_own_node_and_what_nobody_takes_falls_through()
    {
        Listen(Box("left", -200, 0, 100, 100));
        Listen(Box("right", 200, 0, 100, 100));
        Node world = Root.Add("world");
        world.Add(new Listener { OnPress = down => Said.Add($"world {EventCamera.TouchId} {down}") });
        EventCamera.FallThrough = world;
        // Touches are given in screen pixels, with the middle at (640, 360), so 440 is the left
        // box at -200. The third finger meets no area and goes to FallThrough.
        RawInput.InjectTouch(7, 440, 360, TouchPhase.Began);
        RawInput.InjectTouch(8, 840, 360, TouchPhase.Began);
        RawInput.InjectTouch(9, 640, 360, TouchPhase.Began);
        Frames();
        Assert.Equal(3, EventCamera.ActiveSources);
        Assert.True(EventCamera.IsPressed(Root.Child("left")) && EventCamera.IsPressed(Root.Child("right")));
        RawInput.InjectTouch(7, 440, 360, TouchPhase.Ended);
        // A cancelled touch lets go of its node without a click.
        RawInput.InjectTouch(8, 840, 360, TouchPhase.Cancelled);
        RawInput.InjectTouch(9, 640, 360, TouchPhase.Ended);
        Frames();
        Assert.Equal("left on,left down,left off,right on,right down,right off,world 9 True,left up,left click,right up,world 9 False", Heard());
        Assert.Equal((0, null, Scheme.Touch), (EventCamera.ActiveSources, EventCamera.Hovered, EventCamera.Scheme));
    }

    [Fact]
    public void A_click_comes_before_the_first_frame_step()
    {
        Widget box = Box("box", 0, 0, 100, 100).Touch();
        box.Node.Add(new Order(Said));
        MoveMouse(0, 0);
        Said.Clear();
        // Both halves of the click arrive before a single frame, which has to handle them ahead of
        // the Frame step of the nodes.
        RawInput.InjectKey(KeyCode.Mouse0, true);
        RawInput.InjectKey(KeyCode.Mouse0, false);
        Frames();
        Assert.Equal("click,frame", Heard());
    }

    [Fact]
    public void Return_clicks_where_the_keys_are_and_never_what_merely_lies_under_the_mouse()
    {
        Listen(Box("under mouse", 0, 0, 100, 100));
        Widget yes = Listen(Box("yes", 200, 0, 100, 100));
        yes.Node.Get<Listener>()!.OnNavigate = key => Said.Add($"go {key}");
        MoveMouse(0, 0);
        Heard();
        Press(KeyCode.Return);
        Assert.Equal("", Heard());
        EventCamera.NavTarget = yes.Node;
        Press(KeyCode.Left);
        Assert.Equal("under mouse off,yes on", Heard()); // it only shows where the keys are
        Press(KeyCode.Left);
        Assert.Equal("go Left", Heard());
        Press(KeyCode.Return);
        Assert.Equal("yes down,yes up,yes click", Heard());
        Assert.Equal(Scheme.Controller, EventCamera.Scheme);
        GamePad pad = RawInput.InjectPad(GamePadKind.Xbox);
        RawInput.InjectPadButton(pad, GamePadButton.South, true);
        Frames();
        RawInput.InjectPadButton(pad, GamePadButton.South, false);
        Frames();
        Assert.Equal("yes down,yes up,yes click", Heard());
    }

    [Fact]
    public void Boards_in_the_world_are_touched_through_their_own_camera_and_lie_under_windows()
    {
        var eye = new Node("eye") { LocalPosition = new(0, 0, -1000) };
        eye.Add(new Camera { Fov = 60, Far = 5000, Mask = 1u << 17, Depth = 10 });
        eye.Add<EventCamera>();
        var board = new Node("board") { Layer = 17, LocalPosition = new(300, 0, 1000), LocalEuler = new(0, 30, 0) };
        board.Panel();
        Listen(board.Add("name").Widget().At(0, 0, 200, 100));
        Frames();
        // The board is turned by 30 degrees and seen in perspective, so its own camera works out
        // where a point 90 to its right appears. The name ends at 100, so the point is just
        // inside.
        Vector3 at = eye.Get<Camera>()!.WorldToScreen(board.LocalToWorld.Translation + board.Right * 90);
        // WorldToScreen counts pixels from the corner and Click from the middle, hence the shift
        // by half of 1280 by 720.
        Click(at.X - 640, at.Y - 360);
        Assert.Equal("name on,name down,name up,name click", Heard());
        Listen(Box("window", 0, 0, 800, 400));
        Click(at.X - 640, at.Y - 360);
        Assert.Equal("name off,window on,window down,window up,window click", Heard());
    }

    [Fact]
    public void A_held_direction_repeats_and_other_keys_are_told_once()
    {
        Widget box = Listen(Box("box", 0, 0, 100, 100));
        box.Node.Get<Listener>()!.OnNavigate = key => Said.Add($"go {key}");
        box.Node.Get<Listener>()!.OnKey = key => Said.Add($"key {key}");
        EventCamera.Scheme = Scheme.Controller;
        EventCamera.Hovered = box.Node;
        Heard();
        RawInput.InjectKey(KeyCode.Down, true);
        Frames(24);
        Assert.Equal("go Down,key Down", Heard());
        // The first repeat falls within these eight frames, after a longer wait; the key itself is
        // told only at the press.
        Frames(8);
        Assert.Equal("go Down", Heard());
        RawInput.InjectKey(KeyCode.Down, false);
        Frames(20);
        Assert.Equal("", Heard());
        GamePad pad = RawInput.InjectPad(GamePadKind.Xbox);
        RawInput.InjectPadSticks(pad, new(-1, 0), default);
        Frames(3);
        Assert.Equal("go Left", Heard());
        EventCamera.IgnoreController = true;
        // Sixty frames are enough for a held direction to repeat, as shown above, so silence means
        // that the stick is ignored.
        Frames(60);
        EventCamera.IgnoreController = false;
        Assert.Equal("", Heard());
    }

    [Fact]
    public void A_resting_and_a_moving_mouse_cost_no_memory()
    {
        for (int i = 0; i < 40; i++)
        {
            Box($"box {i}", i * 20 - 400, 0, 18, 100).Click(static () => { }).Node.Get<Button>()!.HoverColour = Colour.Black;
        }
        Widget dragged = Box("slider", 0, 200, 800, 40).Touch();
        Slider slider = dragged.Node.Add(new Slider { Foreground = Box("fill", 0, 200, 800, 20) });
        MoveMouse(-399, 0);
        Assert.Equal(0, Garbage.Of(60, static () => Frames()));
        int step = 0;
        // Steps of 17 over boxes 20 apart keep the mouse entering and leaving buttons, so changes
        // of hover and colour are measured too.
        Assert.Equal(0, Garbage.Of(40, () => Move(step++ % 40)));
        Assert.False(slider.IsPressed);

        static void Move(int i) => MoveMouse(-390 + i * 17, 3);
    }

    /// <summary>
    /// Returns the box it was given, so that a call can wrap Box in one expression. The name is
    /// read once, here, and later words use it.
    /// </summary>
    private Widget Listen(Widget box)
    {
        string name = box.Name;
        box.Touch().Node.Add(new Listener
        {
            OnHover = over => Said.Add($"{name} {(over ? "on" : "off")}"),
            OnPress = down => Said.Add($"{name} {(down ? "down" : "up")}"),
            OnClick = () => Said.Add($"{name} click"),
        });
        return box;
    }

    private sealed class Order(List<string> said) : Behaviour
    {
        protected override void Frame() => said.Add("frame");

        /// <summary>
        /// Found by its name when the node is clicked: it overrides and implements nothing, so
        /// renaming it would break the test.
        /// </summary>
        internal void OnClick() => said.Add("click");
    }
}
