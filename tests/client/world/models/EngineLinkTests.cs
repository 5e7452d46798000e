/*
 * Tests the registry that keeps linkers by key, in a tree of parents and children, and calls their
 * hooks. Add registers a Listener that watches the call "draw", and each hook writes a line into
 * the shared list _heard. The tests therefore compare both which hooks ran and in what order.
 */
using Xunit;
using zq3d;

namespace ClientTests;

/// <summary>The registry, with linkers that only note what they hear.</summary>
public sealed class EngineLinkTests
{
    private readonly EngineLink _link = new();
    private readonly List<string> _heard = [];

    [Fact]
    public void A_tree_goes_from_its_leaves_and_keys_count_once()
    {
        Add("root");
        Add("child", "root");
        Add("leaf", "child");
        Add("second", "root");
        // A key in use and an unknown parent both throw, and neither attempt leaves a trace in the
        // removal below.
        Assert.Throws<InvalidOperationException>(() => Add("leaf"));
        Assert.Throws<InvalidOperationException>(() => Add("orphan", "nobody"));
        // Removing the root takes the whole tree: each child goes before its parent, and "child"
        // with its leaf before the later "second".
        _link.remove("root");
        Assert.Equal(["leaf gone", "child gone", "second gone", "root gone"], _heard);
        Assert.DoesNotContain(["root", "child", "leaf", "second"], _link.contains);
    }

    [Fact]
    public void A_call_that_stays_away_for_a_frame_is_suspended_once_and_resumed()
    {
        Add("model");
        // The undrawn first frame brings nothing, as there is no call yet to miss. The second
        // brings "first", the three undrawn ones a single "suspend", and the last "resume".
        foreach (bool drawn in (bool[])[false, true, true, false, false, false, true])
        {
            _link.updateAll();
            if (drawn)
            {
                _link.callWatch("model", "draw");
            }
        }
        Assert.Equal(["first", "suspend", "resume"], _heard.Where(static line => line != "update"));
    }

    [Fact]
    public void An_update_out_of_turn_stands_for_the_frame_s_and_a_hook_may_change_the_registry()
    {
        Listener first = Add("first");
        // An update called by hand uses up the linker's turn, so the updateAll after it adds no
        // second line.
        _link.update("first");
        _link.updateAll();
        Assert.Equal(["update"], _heard);

        Add("second");
        // The hook runs in the middle of updateAll. "second" is removed before its turn and hears
        // no update, and "third", added during the round, has to wait for the next one.
        first.Then = () =>
        {
            _link.remove("second");
            Add("third");
        };
        _link.updateAll();
        Assert.Equal(["update", "update", "second gone"], _heard);
    }

    private Listener Add(string key, string? parent = null)
    {
        var linker = new Listener(_heard);
        // The name must match the one given to callWatch, or the watcher hears nothing.
        linker.addCallWatcher(new("draw"));
        _link.regist(linker, key, parent);
        return linker;
    }

    private sealed class Listener(List<string> heard) : IEngineLinker
    {
        public Action? Then { get; set; }

        public override void onRemove() => heard.Add($"{key} gone");

        public override void onFirstCall(CallWathcer watcher) => heard.Add("first");

        public override void onCallSuspend(CallWathcer watcher) => heard.Add("suspend");

        public override void onCallResume(CallWathcer watcher) => heard.Add("resume");

        public override void onUpdate()
        {
            // Noted before Then runs, so whatever the hook causes stands after the update in the
            // list.
            heard.Add("update");
            Then?.Invoke();
        }
    }
}
