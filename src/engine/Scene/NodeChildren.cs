using System.Collections;

namespace Engine;

/// <summary>A node's children, in order; going through them costs no memory.</summary>
public readonly struct NodeChildren(List<Node> items) : IReadOnlyList<Node>
{
    public int Count => items.Count;

    public Node this[int index] => items[index];

    public List<Node>.Enumerator GetEnumerator() => items.GetEnumerator();

    IEnumerator<Node> IEnumerable<Node>.GetEnumerator() => items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => items.GetEnumerator();
}
