namespace Widgets;

/// <summary>Handlers of one event, in the order of adding.</summary>
/// <remarks>A handler whose owner was destroyed is dropped, not run. The owner is the delegate's target; for a lambda name it yourself.</remarks>
public sealed class Callbacks : IOwnedPart
{
    /// <summary>Replaced, never changed: a run goes through the list as it was when it began.</summary>
    private Entry[] _entries = [];

    public int Count => _entries.Length;

    /// <param name="once">The handler leaves the list before it runs.</param>
    public void Add(Action handler, bool once = false) => _entries = [.. _entries, new(handler.Target, handler, once)];

    public void Add(object owner, Action handler, bool once = false) => _entries = [.. _entries, new(owner, handler, once)];

    /// <summary>This handler alone from now on.</summary>
    public void Set(Action handler) => _entries = [new(handler.Target, handler, false)];

    public void Remove(Action handler) => _entries = Array.FindAll(_entries, e => e.Handler != handler);

    public void Clear() => _entries = [];

    /// <returns>True when a handler ran.</returns>
    public bool Run()
    {
        bool any = false;
        foreach (Entry entry in _entries)
        {
            bool owned = entry.Owner is null || entry.Owner.Live();
            if (entry.Once || !owned)
            {
                Drop(entry);
            }
            if (owned)
            {
                any = true;
                Call(entry.Handler);
            }
        }
        return any;
    }

    object IOwnedPart.CopyFor(Func<object?, object?> inside) => new Callbacks
    {
        _entries = Array.ConvertAll(_entries, e => new Entry(inside(e.Owner), (Action)inside(e.Handler)!, e.Once)),
    };

    private static void Call(Action handler)
    {
        try
        {
            handler();
        }
        catch (Exception e)
        {
            Log.Exception($"Handler {handler.Method.DeclaringType}.{handler.Method.Name}", e);
        }
    }

    private void Drop(Entry entry) => _entries = Array.FindAll(_entries, e => e != entry);

    private sealed class Entry(object? owner, Action handler, bool once)
    {
        public object? Owner => owner;
        public Action Handler => handler;
        public bool Once => once;
    }
}
