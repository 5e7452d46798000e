using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Which nodes below a player the tracks of a clip move.</summary>
/// <remarks>
/// Motions come from other packages than bodies, so a node is known by its name. Where several bear it, the one whose path fits best is taken.
/// </remarks>
internal sealed class ClipBinding
{
    private static readonly Dictionary<string, (Node Node, bool More)> s_names = [];

    private readonly Node?[] _found;
    private readonly List<(Action<float> Set, Curve Curve)> _values = [];

    /// <summary>Places in the player's list of bones, or -1.</summary>
    public int[] Turns { get; }
    public int[] Moves { get; }
    public int[] Scales { get; }

    /// <summary>Where the last search for a time ended.</summary>
    public int Hint;

    public ClipBinding(Clip clip, Node root, ClipPose pose)
    {
        List(root);
        Turns = Bind(clip.Motion?.Turns.Paths);
        Moves = Bind(clip.Motion?.Moves.Paths);
        Scales = Bind(clip.Motion?.Scales.Paths);
        foreach (ClipCurve curve in clip.Curves)
        {
            if (Find(root, curve.Path) is { } node && ValueSetter.Find(node, curve.Property) is { } set)
            {
                _values.Add((set, curve.Curve));
            }
        }
        s_names.Clear();
        _found = [.. Turns.Concat(Moves).Concat(Scales).Distinct().Select(i => i < 0 ? null : pose.NodeAt(i))];

        int[] Bind(string[]? paths) => paths is null ? [] : Array.ConvertAll(paths, path => Find(root, path) is { } node ? pose.Place(node) : -1);
    }

    /// <summary>False when a node is gone, or when one was missing that may have come since.</summary>
    public bool IsWhole
    {
        get
        {
            foreach (Node? node in _found)
            {
                if (!node.Live())
                {
                    return false;
                }
            }
            return true;
        }
    }

    public void SetValues(float time)
    {
        foreach ((Action<float> set, Curve curve) in CollectionsMarshal.AsSpan(_values))
        {
            set(curve.At(time));
        }
    }

    private static void List(Node node)
    {
        foreach (Node child in node.Children)
        {
            ref (Node Node, bool More) entry = ref CollectionsMarshal.GetValueRefOrAddDefault(s_names, child.Name, out bool exists);
            entry = exists ? (entry.Node, true) : (child, false);
            List(child);
        }
    }

    private static Node? Find(Node root, string path)
    {
        if (path.Length == 0)
        {
            return root;
        }
        string name = path[(path.LastIndexOf('/') + 1)..];
        if (!s_names.TryGetValue(name, out (Node Node, bool More) known))
        {
            return root.Name == name ? root : null;
        }
        (Node Node, int Fit) best = (known.Node, known.More ? 0 : int.MaxValue);
        if (known.More)
        {
            Search(root);
        }
        return best.Node;

        void Search(Node node)
        {
            foreach (Node child in node.Children)
            {
                if (child.Name == name && Fit(child) is var fit && fit > best.Fit)
                {
                    best = (child, fit);
                }
                Search(child);
            }
        }

        int Fit(Node node)
        {
            int fit = 0;
            string[] parts = path.Split('/');
            for (Node? n = node; n is not null && fit < parts.Length && n.Name == parts[^(fit + 1)]; n = n.Parent)
            {
                fit++;
            }
            return fit;
        }
    }
}
