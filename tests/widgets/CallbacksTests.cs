/*
 * Checks Callbacks, the list of handlers behind events such as a button's OnClick: the order in
 * which they run, when they leave the list, and what becomes of them when their node is copied.
 * Dispose clears the scene after each test, because nodes live in that shared scene.
 */
using Engine;
using Widgets;
using Xunit;

namespace WidgetTests;

public sealed class CallbacksTests : IDisposable
{
    private readonly List<string> _ran = [];

    public void Dispose() => Scene.Clear();

    [Fact]
    public void Handlers_run_in_order_as_they_stood_and_those_of_destroyed_owners_are_dropped()
    {
        var callbacks = new Callbacks();
        var owner = new Node("owner");
        callbacks.Add(() => Say("first"));
        callbacks.Add(() => Say("once"), once: true);
        callbacks.Add(owner, () => Say("owned"));
        // What is added during a run waits for the next one, so late is missing from the first
        // result and comes last in the second.
        callbacks.Add(() => callbacks.Add(() => Say("late")));
        callbacks.Add(() => throw new InvalidOperationException("on purpose"));
        callbacks.Add(() => Say("last"));
        Assert.True(callbacks.Run());
        Assert.Equal("first,once,owned,last", string.Join(',', _ran));
        Scene.DestroyNow(owner);
        _ran.Clear();
        callbacks.Run();
        Assert.Equal("first,last,late", string.Join(',', _ran));
        callbacks.Clear();
        Assert.False(callbacks.Run());
    }

    [Fact]
    public void A_copied_row_calls_the_copied_view()
    {
        Node row = Node.Asleep("row");
        View view = row.Add(new View());
        Button button = new Node("button", row).Add(new Button());
        int line = 7;
        button.OnClick.Add(view.Count);
        button.OnClick.Add(() => view.Clicks += line);
        Node copy = row.Copy();
        copy.Child("button")!.Get<Button>()!.OnClick.Run();
        copy.Child("button")!.Tell("OnClick");
        // Run and Tell each reach both handlers, and each round adds 1 + 7, so the copied view has
        // 16. The captured view was swapped for its copy, hence 0 on the first.
        Assert.Equal((0, 16), (view.Clicks, copy.Get<View>()!.Clicks));
        copy.Child("button")!.Get<Button>()!.OnClick.Clear();
        Assert.Equal(2, button.OnClick.Count);
    }

    private void Say(string what) => _ran.Add(what);

    private sealed class View : Behaviour
    {
        public int Clicks { get; set; }

        public void Count() => Clicks++;
    }
}
