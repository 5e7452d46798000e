/*
 * Finds active nodes through chains of equal names and equal tags. The links lie in the nodes
 * themselves, and the tables hold both ends of each chain. List appends a node and Unlist takes it
 * out, both without a search along the chain. Node calls them when it becomes active or inactive,
 * and around a change of name or tag: Unlist must come before the change, since it looks up the
 * chain by the current value.
 */
namespace Engine;

/// <summary>Tables of the active nodes by name and tag. Many are asked every frame, so no search walks the tree.</summary>
public static partial class Scene
{
    /// <summary>
    /// A key is there as long as its chain has a node. First is the one listed longest, and Last is
    /// where List appends.
    /// </summary>
    private static readonly Dictionary<string, (Node First, Node Last)> s_names = [], s_tags = [];

    /// <summary>The oldest active node of that name, or the one at a path that begins with a root.</summary>
    public static Node? Find(string pathOrName)
    {
        int slash = pathOrName.IndexOf('/');
        if (slash < 0)
        {
            return s_names.TryGetValue(pathOrName, out (Node First, Node Last) named) ? named.First : null;
        }
        ReadOnlySpan<char> root = pathOrName.AsSpan(0, slash);
        foreach (Node node in s_roots)
        {
            // For "A/B/C" the root is A and Child gets "B/C". Child finds inactive nodes too, so
            // the result is checked, and a failure moves on to the next root.
            if (node.ActiveInScene && root.SequenceEqual(node.Name) && node.Child(pathOrName.AsSpan(slash + 1)) is { ActiveInScene: true } found)
            {
                return found;
            }
        }
        return null;
    }

    public static Node? FindTag(string tag) => s_tags.TryGetValue(tag, out (Node First, Node Last) tagged) ? tagged.First : null;

    internal static void List(Node node)
    {
        // Lets the setters of Node call this for inactive nodes as well; those are listed when
        // they become active.
        if (node.IsListed || !node.ActiveInScene)
        {
            return;
        }
        node.IsListed = true;
        // With the chain A, B, adding C links B and C both ways and makes the ends (A, C).
        if (s_names.TryGetValue(node.Name, out (Node First, Node Last) named))
        {
            (named.Last.NextOfName, node.PreviousOfName) = (node, named.Last);
            s_names[node.Name] = (named.First, node);
        }
        else
        {
            s_names[node.Name] = (node, node);
        }
        if (s_tags.TryGetValue(node.Tag, out (Node First, Node Last) tagged))
        {
            (tagged.Last.NextOfTag, node.PreviousOfTag) = (node, tagged.Last);
            s_tags[node.Tag] = (tagged.First, node);
        }
        else
        {
            s_tags[node.Tag] = (node, node);
        }
    }

    internal static void Unlist(Node node)
    {
        if (!node.IsListed)
        {
            return;
        }
        node.IsListed = false;
        Unlink(s_names, node.Name, node, ref node.PreviousOfName, ref node.NextOfName, static (n, next) => n.NextOfName = next,
            static (n, previous) => n.PreviousOfName = previous);
        Unlink(s_tags, node.Tag, node, ref node.PreviousOfTag, ref node.NextOfTag, static (n, next) => n.NextOfTag = next,
            static (n, previous) => n.PreviousOfTag = previous);
    }

    /// <summary>
    /// Closes the gap between the neighbours, then corrects the ends. For a node in the middle the
    /// ends stay as they are.
    /// </summary>
    private static void Unlink(Dictionary<string, (Node First, Node Last)> table, string key, Node node, ref Node? previous, ref Node? next,
        Action<Node, Node?> setNext, Action<Node, Node?> setPrevious)
    {
        (Node first, Node last) = table[key];
        if (previous is not null)
        {
            setNext(previous, next);
        }
        if (next is not null)
        {
            setPrevious(next, previous);
        }
        if (first == last)
        {
            table.Remove(key);
        }
        else if (node == first)
        {
            // The node is first but not last, so it has a next one.
            table[key] = (next!, last);
        }
        else if (node == last)
        {
            table[key] = (first, previous!);
        }
        // Clears the node's own fields through the refs, after the last use of them above. List
        // does not reset the next link, so an old one would lead into the former chain.
        previous = next = null;
    }
}
