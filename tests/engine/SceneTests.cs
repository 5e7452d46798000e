/*
 * Tests how nodes and behaviours live in the scene: the order of steps in a frame, copies, places,
 * calls by name, loading, garbage and routines. The tests build nodes, turn frames by hand with
 * FrameLoop.Run and, where order or calls matter, read what the nested Teller wrote to s_steps.
 * That list and the scene are static and outlive a test object, so the constructor empties the one
 * and Dispose the other.
 */
using Engine;
using Xunit;

namespace EngineTests;

public sealed class SceneTests : IDisposable
{
    private static readonly List<string> s_steps = [];

    public SceneTests() => s_steps.Clear();

    public void Dispose() => Scene.Clear();

    [Fact]
    public void Steps_run_in_the_order_of_a_frame_and_a_window_opened_in_a_frame_starts_in_it()
    {
        var first = new Node("first");
        // The second node is opened during Frame. It is still created, started and given its
        // LateFrame in the same run, but has its first Frame only in the next.
        first.Add(new Teller { Opens = true });
        FrameLoop.Run(0.02);
        // Destroy takes effect at the end of the next run: the node still gets Frame, its routine
        // and LateFrame, and then goes down with the child before the parent.
        Scene.Destroy(first);
        FrameLoop.Run(0.02);
        Assert.Equal(
            "first Created,first TurnedOn,first Started,first Frame,opened Created,opened TurnedOn,opened Started,first LateFrame,opened LateFrame," +
            "first Frame,opened Frame,routine of first,first LateFrame,opened LateFrame,opened TurnedOff,opened Destroyed,first TurnedOff,first Destroyed", string.Join(',', s_steps));
        Assert.Null(Scene.Find("first"));
    }

    [Fact]
    public void A_copy_keeps_references_inside_itself_and_sleeps_until_it_enters_the_scene()
    {
        Node template = Node.Asleep("template");
        var hand = new Node("hand", template);
        template.Add(new Holder { Hand = hand, All = [hand], Outside = null });
        Node copy = template.CopyAsleep();
        Assert.False(copy.ActiveInScene);
        copy.EnterScene();
        Holder holder = copy.Get<Holder>()!;
        // A reference to a node inside the copied tree has to lead to the copy's own node, in a
        // field as well as in a list, while the template keeps its own.
        Assert.Same(copy.Child("hand"), holder.Hand);
        Assert.Same(holder.Hand, holder.All[0]);
        Assert.Same(copy, Scene.Find("template(Clone)"));
        Assert.Same(hand, template.Get<Holder>()!.All[0]);
    }

    [Fact]
    public void Places_follow_the_parent_and_angles_come_back()
    {
        var parent = new Node("parent") { LocalPosition = new(10, 0, 0), LocalEuler = new(0, 90, 0) };
        var child = new Node("child", parent) { LocalPosition = new(0, 0, 5) };
        // The parent's turn by 90 degrees about y carries the child's z of 5 over to x, so x is 10
        // + 5 = 15.
        Assert.True((child.Position - new Vector3(15, 0, 0)).Length() < 1e-4f, $"{child.Position}");
        child.SetParent(null, keepWorld: true);
        Assert.True((child.LocalPosition - new Vector3(15, 0, 0)).Length() < 1e-4f, $"{child.LocalPosition}");
        // At an x of 90 the turns about y and z fall together, so many angles describe the same
        // turn; the last case wants the one with z at 0.
        foreach (Vector3 euler in new Vector3[] { new(10, 200, 30), new(350, 20, 300), new(90, 40, 0) })
        {
            child.Euler = euler;
            Assert.True((child.Euler - euler).Length() < 0.1f, $"{euler} came back as {child.Euler}");
        }
    }

    [Fact]
    public void Operations_are_told_by_name_and_a_failure_ends_only_its_own_step()
    {
        var node = new Node("node");
        node.Add(new Teller());
        // Only the difference counts, so errors logged by earlier tests do no harm. Fail adds one,
        // and a name that nobody has adds none.
        long errors = Log.ErrorCount;
        node.Tell(nameof(Teller.Hear), true);
        node.Tell(nameof(Teller.Fail));
        node.Tell("Nobody");
        Assert.Equal(errors + 1, Log.ErrorCount);
        Assert.Contains("heard True", s_steps);
    }

    [Fact]
    public void A_scene_that_is_cleared_away_before_it_comes_never_comes()
    {
        Scene.Register("late", static () => _ = new Node("late"));
        // Load only asks for the scene, which would come in a later frame; Clear has to drop that
        // request too.
        Scene.Load("late");
        Scene.Clear();
        FrameLoop.Run(0.02);
        Assert.Null(Scene.Find("late"));
    }

    [Fact]
    public void An_idle_frame_allocates_nothing()
    {
        // Each Quiet moves its node and resumes an endless routine in every frame, so both of
        // these paths have to do without garbage.
        for (int i = 0; i < 50; i++)
        {
            new Node($"n{i}").Add(new Quiet());
        }
        Assert.Equal(0, Garbage.Of(60, static () => FrameLoop.Run(0.016)));
    }

    [Fact]
    public void A_routine_that_ends_halfway_frees_what_it_holds()
    {
        var node = new Node("owner");
        // The lambda below captures the variable and not its value, so it needs one before Run
        // returns; the ?. covers a call that comes before the assignment.
        Routine routine = null!;
        var owner = node.Add(new Teller());
        owner.Run(Hold("a", static () => { }));
        routine = owner.Run(Hold("b", () => routine?.Stop())); // it stops itself
        // Two runs bring both routines past their yield. There b stops itself in the middle of its
        // own step, while a must stay alive until its node is destroyed.
        FrameLoop.Run(0.02);
        FrameLoop.Run(0.02);
        Assert.DoesNotContain("a freed", s_steps);
        Assert.Contains("b freed", s_steps);
        Scene.Destroy(node);
        FrameLoop.Run(0.02);
        FrameLoop.Run(0.02);
        Assert.Contains("a freed", s_steps);

        static System.Collections.IEnumerator Hold(string name, Action act)
        {
            try
            {
                while (true)
                {
                    yield return null;
                    act();
                }
            }
            finally
            {
                // The loop has no end of its own, so this needs the engine to dispose the iterator
                // and not merely to forget it.
                s_steps.Add($"{name} freed");
            }
        }
    }

    private sealed class Quiet : Behaviour
    {
        protected override void Started() => Run(Forever());

        protected override void Frame() => Node.LocalPosition += Vector3.UnitX;

        private static System.Collections.IEnumerator Forever()
        {
            while (true)
            {
                yield return null;
            }
        }
    }

    /// <summary>
    /// Refers to nodes in a field and in a list, the two forms in which a copy must redirect them.
    /// </summary>
    private sealed class Holder : Behaviour
    {
        public Node? Hand, Outside;
        public List<Node> All = [];
    }

    private sealed class Teller : Behaviour
    {
        public bool Opens { get; set; }

        protected override void Created() => Say("Created");

        protected override void TurnedOn() => Say("TurnedOn");

        protected override void TurnedOff() => Say("TurnedOff");

        protected override void Destroyed() => Say("Destroyed");

        protected override void Started() => Say("Started");

        protected override void LateFrame() => Say("LateFrame");

        protected override void Frame()
        {
            Say("Frame");
            if (Opens)
            {
                // Cleared first, so that one node is opened and not another in each frame.
                Opens = false;
                new Node("opened", Node).Add(new Teller());
                Run(Later());
            }
        }

        /// <summary>
        /// The yield puts the note off to the next frame, where routines go on after Frame and
        /// before LateFrame.
        /// </summary>
        private System.Collections.IEnumerator Later()
        {
            yield return null;
            s_steps.Add($"routine of {Name}");
        }

        private void Say(string step) => s_steps.Add($"{Name} {step}");

        internal void Hear(bool what) => s_steps.Add($"heard {what}");

        internal void Fail() => throw new InvalidOperationException("on purpose");
    }
}
