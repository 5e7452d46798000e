/*
 * Tests the Sequencer: events fired by time, pausing, going back, stopping, camera cuts and clips.
 * The constructor makes a sequencer on _root; the tests hang events and tracks on that node or
 * below it, and then either play with Frames or set Time directly. The nested Teller writes the
 * calls it gets to the static s_told, which the constructor empties for the next test.
 */
using Engine;
using Xunit;

namespace EngineTests.Sequences;

public sealed class SequencerTests : IDisposable
{
    private static readonly List<string> s_told = [];

    private readonly Node _root = new("Sequence");
    private readonly Sequencer _sequencer;

    public SequencerTests()
    {
        s_told.Clear();
        _sequencer = _root.Add(new Sequencer());
    }

    public void Dispose() => Scene.Clear();

    [Fact]
    public void Events_fire_in_order_of_time_and_one_may_pause_the_sequence()
    {
        var actor = new Node("actor");
        var track = new Node("track", _root);
        track.Add(new NodeTrack { Affected = actor, Curves = [new() { Property = "LocalPosition.y", Curve = Curve.Linear(0, 0, 2, 20) }] });
        track.Add(new Teller { Title = "late", FireTime = 1.5f });
        track.Add(new Teller { Title = "long", FireTime = 0.2f, Length = 0.5f });
        track.Add(new Teller { Title = "wait", FireTime = 1, Pauses = true });
        // The curve ends at 2, after the last event at 1.5, and so sets the duration.
        Assert.Equal(2, _sequencer.Duration);
        _sequencer.Play();
        Frames(20);
        Assert.Equal("long fires at actor,long 0.0,long 0.1,long 0.2,long 0.3,long 0.4,long 0.5,long ends,wait fires at actor,wait ends",
            string.Join(',', s_told));
        // Twenty frames would reach the end, but the event at 1 pauses: the one at 1.5 has not
        // fired, and the curve stands at half of 20.
        Assert.Equal((false, 1, 10), (_sequencer.Playing, _sequencer.Time, actor.LocalPosition.Y));
        s_told.Clear();
        // Going on from 1 must not fire the pausing event again, or the sequence would never get
        // past it.
        _sequencer.Play();
        Frames(20);
        Assert.Equal("late fires at actor,late ends", string.Join(',', s_told));
        Assert.Equal((false, 2, 20), (_sequencer.Playing, _sequencer.Time, actor.LocalPosition.Y));
    }

    [Fact]
    public void Going_back_undoes_and_stopping_stops()
    {
        _root.Add(new Teller { Title = "a", FireTime = 0.5f, Length = 10 });
        _root.Add(new Teller { Title = "b", FireTime = 1 });
        // The jump to 2 fires both in order of time and gives a its own time, 2 - 0.5 = 1.5. Going
        // back to 0.7 undoes b, which lies at 1, and gives a 0.7 - 0.5 = 0.2. Stop then tells only
        // a, as b is no longer under way.
        _sequencer.Time = 2;
        _sequencer.Time = 0.7f;
        _sequencer.Stop();
        Assert.Equal("a fires at ,b fires at ,a 1.5,b ends,b undone,a 0.2,a stops", string.Join(',', s_told));
        Assert.Equal(0, _sequencer.Time);
    }

    [Fact]
    public void Cameras_are_cut_and_clips_are_played_also_in_a_copy()
    {
        Node one = new("one", _root), two = new("two", _root), actor = new("actor", _root);
        _ = new Node("arm", actor);
        actor.Add(new ClipPlayer());
        var wave = new Clip { Name = "wave" };
        wave.Animate("arm", "LocalPosition.x", Curve.Linear(0, 0, 1, 10));
        var track = new Node("track", _root);
        track.Add(new CameraTrack { Times = [0, 0.5f], Cameras = [one, two] });
        track.Add(new ClipTrack { Affected = actor, Cues = [new() { Time = 0.5f, Clip = wave }] });
        // The tracks refer to nodes below _root. In the copy they have to move the copy's nodes,
        // so the originals are checked for standing still.
        Node copy = _root.Copy();
        copy.Get<Sequencer>()!.Play();
        // Three frames reach 0.3, before the cut at 0.5; three more reach 0.6, which is also 0.1
        // into the clip.
        Frames(3);
        Assert.Equal((true, false), (copy.Child("one")!.Active, copy.Child("two")!.Active));
        Frames(3);
        Assert.Equal((false, true), (copy.Child("one")!.Active, copy.Child("two")!.Active));
        Assert.True(copy.Child("actor/arm")!.LocalPosition.X > 0);
        Assert.Equal((true, 0), (one.Active, actor.Child("arm")!.LocalPosition.X));
    }

    private static void Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            // A frame is 0.1 s, so 20 of them make 2 s.
            FrameLoop.Run(0.1);
        }
    }

    private sealed class Teller : SequenceEvent
    {
        public string Title { get; set; } = "";

        public bool Pauses { get; set; }

        protected override void Fire()
        {
            s_told.Add($"{Title} fires at {Affected?.Name}");
            if (Pauses)
            {
                // Pauses from within Fire, while the sequencer is still at work on this step; the
                // event's own end must come all the same.
                Node.GetAbove<Sequencer>()!.Pause();
            }
        }

        /// <summary>
        /// The time counts from the event's FireTime and not from the start of the sequence.
        /// </summary>
        protected override void Process(float time) => s_told.Add($"{Title} {time:0.0}");

        protected override void End() => s_told.Add($"{Title} ends");

        protected override void Stop() => s_told.Add($"{Title} stops");

        protected override void Undo() => s_told.Add($"{Title} undone");
    }
}
