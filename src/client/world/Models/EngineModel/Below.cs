namespace zq3d;

/// <summary>
/// The components of one kind in a tree of nodes, for one <c>foreach</c>. Its list is borrowed, so nothing is allocated. Main
/// thread.
/// </summary>
public struct Below<T> : IDisposable where T : class
{
    private static readonly Stack<List<T>> s_free = [];

    private List<T> _found;
    private int _next;

    public readonly T Current => _found[_next - 1];

    /// <param name="root">Counts too; null for none.</param>
    public static Search Of(Node? root, bool inactiveToo = true) => new(root, inactiveToo);

    /// <summary>As a new list, to keep.</summary>
    public static List<T> All(Node? root, bool inactiveToo = true)
    {
        List<T> found = [];
        root?.CollectBelow(found, inactiveToo);
        return found;
    }

    public bool MoveNext() => _next++ < _found.Count;

    public readonly void Dispose()
    {
        _found.Clear();
        s_free.Push(_found);
    }

    /// <summary>Where to look.</summary>
    public readonly struct Search(Node? root, bool inactiveToo)
    {
        public Below<T> GetEnumerator()
        {
            List<T> found = s_free.TryPop(out List<T>? free) ? free : [];
            root?.CollectBelow(found, inactiveToo);
            return new() { _found = found };
        }
    }
}
