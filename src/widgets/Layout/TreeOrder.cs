/*
 * Lifts the deeper node to the other's level, then climbs from both in step until their parents
 * match and siblings can be compared.
 */
namespace Widgets;

/// <summary>Compares places in the tree: who stands above or before comes first.</summary>
internal static class TreeOrder
{
    public static int Compare(Node a, Node b)
    {
        int aLevel = Level(a), bLevel = Level(b);
        Node x = a, y = b;
        for (int i = aLevel; i > bLevel; i--)
        {
            x = x.Parent!;
        }
        for (int i = bLevel; i > aLevel; i--)
        {
            y = y.Parent!;
        }
        if (x == y)
        {
            // One stands above the other, or both are the same node: levels 1 and 3 give -1.
            return aLevel.CompareTo(bLevel);
        }
        // On equal levels both reach their roots together, so neither parent is null inside the
        // loop.
        while (x.Parent != y.Parent)
        {
            (x, y) = (x.Parent!, y.Parent!);
        }
        return x.Parent is null ? x.Id.CompareTo(y.Id) : x.Index.CompareTo(y.Index);
    }

    private static int Level(Node node)
    {
        int level = 0;
        for (Node? above = node.Parent; above is not null; above = above.Parent)
        {
            level++;
        }
        return level;
    }
}
