/*
 * Plays clips on a small tree of nodes and checks where the arm stands, which events were heard
 * and what the player says of itself. The constructor puts an arm, a ClipPlayer and a Listener on
 * one body, and Move makes a clip that shifts the arm in a straight line, so an expected place is
 * a plain fraction of the way. Time passes through Frame, which runs the engine's loop once with a
 * step of the wanted length. The nodes live in the static Scene, which Dispose clears after each
 * test.
 */
using Engine;
using EngineTests.Assets;
using Xunit;

namespace EngineTests.Clips;

public sealed class ClipPlayerTests : IDisposable
{
    private readonly Node _body = new("body");
    private readonly ClipPlayer _player;
    private readonly Listener _listener;

    public ClipPlayerTests()
    {
        _ = new Node("arm", _body);
        _player = _body.Add(new ClipPlayer());
        _listener = _body.Add(new Listener());
    }

    public void Dispose() => Scene.Clear();

    /// <summary>Moves the arm along x from one place to another.</summary>
    private static Clip Move(string name, float from, float to, float length, WrapMode wrap, params float[] events)
    {
        var clip = new Clip { Name = name, Wrap = wrap };
        clip.Animate("arm", "LocalPosition.x", Curve.Linear(0, from, length, to));
        // The number tells events apart by their time: 0.5 becomes 5 and 1 becomes 10. Operation
        // is the name of the method on Listener, so the two must be renamed together.
        clip.Events.AddRange(events.Select(static t => new ClipEvent { Time = t, Operation = "Heard", Number = (int)(t * 10) }));
        return clip;
    }

    /// <summary>
    /// Five steps of 0.4 bring the time to 2, twice the length of the clip. Looping, 1.2 shows the
    /// place of 0.2, which is 2, while Time itself counts on to 2 and is not wrapped. The events at
    /// 1 and at 0 are both heard at each seam, in that order, and the one at 0 also at the very
    /// start.
    /// </summary>
    [Theory]
    [InlineData(WrapMode.Once, "0.4:4 0.8:8 1:10 1:10 1:10", "0,5,10", false, 0)]
    [InlineData(WrapMode.ClampForever, "0.4:4 0.8:8 1:10 1:10 1:10", "0,5,10", true, 1)]
    [InlineData(WrapMode.Loop, "0.4:4 0.8:8 0.2:2 0.6:6 0:0", "0,5,10,0,5,10,0", true, 2)]
    public void A_clip_ends_as_its_wrap_mode_says(WrapMode wrap, string places, string heard, bool playing, float time)
    {
        _player.Add(Move("go", 0, 10, 1, wrap, 0, 0.5f, 1), "go");
        _player.Play("go");
        foreach (string place in places.Split(' '))
        {
            Frame(0.4f);
            Assert.Equal(float.Parse(place.Split(':')[1]), _body.Child("arm")!.LocalPosition.X, 0.01f);
        }
        Assert.Equal(heard, string.Join(',', _listener.Numbers));
        Assert.Equal((playing, playing), (_player.Playing, _player["go"]!.Playing));
        Assert.Equal(time, _player["go"]!.Time, 0.001f);
    }

    [Fact]
    public void Poses_of_a_model_file_blend_by_weight_on_any_body_with_such_bones()
    {
        Clip bend = AssetPackage.OpenNow(new PackageBytes().Add("arm.glb", SampleModel.Arm()).ToBytes())!.Load<Clip>("bend")!;
        bend.Wrap = WrapMode.ClampForever;
        var inner = new Node("inner", _body);
        var bone = new Node("bone", inner);
        _player.Clips = [bend];
        // The same clip under a second name has its own time, speed and weight, so it can be faded
        // against itself.
        _player.Add(bend, "rest");
        _player["rest"]!.Speed = 0; // the pose at its start
        _player.Play("bend");
        Frame(0.5f);
        // The file turns left by 90 degrees in a second; mirrored, it is a turn to the right.
        Assert.Equal(315, bone.LocalEuler.Z, 1f);
        Frame(0.5f);
        Assert.Equal(270, bone.LocalEuler.Z, 1f);
        // Halfway through the fade both weigh 0.5, and between 270 and 360 degrees lies 315. The
        // next step ends at 1.1 seconds, past the fade, so the old clip has stopped.
        _player.CrossFade("rest", 1);
        Frame(0.5f);
        Assert.Equal(315, bone.LocalEuler.Z, 1f);
        Assert.Equal((0.5f, 0.5f), (_player["bend"]!.Weight, _player["rest"]!.Weight));
        Frame(0.6f);
        // The dot product of two equal rotations is 1, which avoids comparing an angle that may
        // read as 0 or as 360.
        Assert.Equal(0, Quaternion.Dot(bone.LocalRotation, Quaternion.Identity) - 1, 0.001f);
        Assert.Equal((false, true), (_player["bend"]!.Playing, _player["rest"]!.Playing));
    }

    [Fact]
    public void Playing_again_goes_on_and_rewinding_starts_anew()
    {
        _player.Add(Move("go", 0, 10, 1, WrapMode.ClampForever), "go");
        _player.Add(Move("other", 0, -10, 1, WrapMode.ClampForever), "other");
        // The name is taken, and the first clip keeps it: with this one the arm would stand near
        // -59 after 0.6 seconds, not at 6.
        _player.Add(Move("other", 0, -99, 1, WrapMode.ClampForever), "go");
        _player.Play("go");
        Frame(0.3f);
        _player.Play("go");
        Frame(0.3f);
        Assert.Equal(6, _body.Child("arm")!.LocalPosition.X, 0.01f);
        // From the start again at double speed, 0.2 seconds count as 0.4, hence 4. A speed of 0
        // then holds the pose, but the clip still counts as playing.
        _player.Rewind("go");
        _player["go"]!.Speed = 2;
        Frame(0.2f);
        Assert.Equal(4, _body.Child("arm")!.LocalPosition.X, 0.01f);
        _player["go"]!.Speed = 0;
        Frame(0.2f);
        Assert.Equal((4, true), (MathF.Round(_body.Child("arm")!.LocalPosition.X), _player.Playing));
        _player.Play("other");
        Frame(0.1f);
        Assert.Equal(-1, _body.Child("arm")!.LocalPosition.X, 0.01f);
        // An unknown name neither throws nor stops what plays.
        _player.Play("missing");
        Assert.Equal((true, false), (_player["other"]!.Playing, _player["go"]!.Playing));
    }

    [Fact]
    public void Unseen_bodies_rest_but_their_time_and_events_go_on()
    {
        _body.Add(new MeshHolder { Mesh = new Mesh() });
        _body.Add(new MeshRenderer()); // no camera ever draws it
        _player.Add(Move("go", 0, 10, 1, WrapMode.Loop, 0.5f), "go");
        _player.Play("go");
        Frame(0.1f);
        Assert.Equal(1, _body.Child("arm")!.LocalPosition.X, 0.01f); // the first pose is always shown
        Frame(0.7f);
        Assert.Equal(1, _body.Child("arm")!.LocalPosition.X, 0.01f);
        Assert.Equal((5, 0.8f), (_listener.Numbers[0], _player["go"]!.Time));
        // The time went on unseen to 0.8, so the next step shows 0.9 at once, with nothing to
        // catch up.
        _player.AlwaysRun = true;
        Frame(0.1f);
        Assert.Equal(9, _body.Child("arm")!.LocalPosition.X, 0.01f);
    }

    [Fact]
    public void A_copy_plays_by_itself_and_for_itself()
    {
        Node template = Node.Asleep("template");
        _ = new Node("arm", template);
        // Nobody calls Play here: the default clip starts by itself in the copies, while the
        // sleeping template stays at 0. Stopping b at 0.2 seconds leaves a running, so the copies
        // share no state of play.
        template.Add(new ClipPlayer { Default = Move("go", 0, 10, 1, WrapMode.Loop) });
        Node a = template.Copy(), b = template.Copy();
        Frame(0.2f);
        b.Get<ClipPlayer>()!["go"]!.Speed = 0;
        Frame(0.2f);
        Assert.Equal((4, 2, 0), (Round(a), Round(b), Round(template)));

        static float Round(Node node) => MathF.Round(node.Child("arm")!.LocalPosition.X);
    }

    [Fact]
    public void Curves_move_components_and_playing_allocates_nothing()
    {
        var clip = new Clip { Name = "all", Wrap = WrapMode.Loop };
        clip.Animate("arm", "Camera.Fov", Curve.Linear(0, 30, 1, 60));
        clip.Animate("arm", "Camera.Background.g", Curve.Linear(0, 0, 1, 1));
        // Angles run as plain numbers: halfway to 300 is 150, where the shorter way round would
        // give 330.
        clip.Animate("arm", "LocalEuler.y", Curve.Linear(0, 0, 1, 300));
        // There is no such member, and the curves beside it must work all the same.
        clip.Animate("arm", "Camera.Nothing", Curve.Linear(0, 0, 1, 1));
        Camera camera = _body.Child("arm")!.Add(new Camera());
        _player.Add(clip, "all");
        _player.Play("all");
        Frame(0.5f);
        Assert.Equal((45, 0.5f, 150), (camera.Fov, camera.Background.G, MathF.Round(camera.Node.LocalEuler.Y)));
        Assert.Equal(0, Garbage.Of(50, static () => Frame(0.01f)));
    }

    /// <summary>
    /// Runs one frame of exactly this length. The limit on a frame's time is raised for the call,
    /// or a step of 0.4 would be cut to 0.1, and is set back to 0.1 afterwards.
    /// </summary>
    private static void Frame(float seconds)
    {
        FrameTime.MaxDelta = 10;
        FrameLoop.Run(seconds);
        FrameTime.MaxDelta = 0.1f;
    }

    private sealed class Listener : Component
    {
        public List<int> Numbers { get; } = [];

        internal void Heard(int number) => Numbers.Add(number);
    }
}
