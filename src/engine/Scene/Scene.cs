namespace Engine;

/// <summary>The roots of everything that is shown, with look-ups by name and tag, scene changes and destruction.</summary>
public static partial class Scene
{
    private static readonly List<Node> s_roots = [];
    private static readonly HashSet<Node> s_kept = [];
    private static readonly Dictionary<string, Action> s_builders = new(StringComparer.OrdinalIgnoreCase);
    private static readonly List<string> s_order = [];
    private static string? s_next;

    /// <summary>Runs after a scene was built.</summary>
    public static event Action<string>? Loaded;

    public static string ActiveName { get; private set; } = "";

    public static NodeChildren Roots => new(s_roots);

    /// <summary>Names a scene and what builds it. Scenes are also known by the place in which they were registered.</summary>
    public static void Register(string name, Action build)
    {
        if (!s_builders.ContainsKey(name))
        {
            s_order.Add(name);
        }
        s_builders[name] = build;
    }

    /// <summary>At the end of the frame all roots that are not kept are destroyed and the scene is built.</summary>
    public static void Load(string name)
    {
        if (s_builders.ContainsKey(name))
        {
            s_next = name;
        }
        else
        {
            Log.Error($"There is no scene \"{name}\".");
        }
    }

    public static void Load(int index) => Load(index >= 0 && index < s_order.Count ? s_order[index] : $"#{index}");

    /// <summary>This root outlives scene changes.</summary>
    public static void Keep(Node root) => s_kept.Add(root);

    internal static void AddRoot(Node node) => s_roots.Add(node);

    internal static void RemoveRoot(Node node)
    {
        s_roots.Remove(node);
        s_kept.Remove(node);
    }

    internal static void EndFrame()
    {
        DestroyDue();
        if (s_next is { } name)
        {
            s_next = null;
            Clear(keep: true);
            Build(name);
        }
    }

    private static void Build(string name)
    {
        ActiveName = s_order.Find(n => n.Equals(name, StringComparison.OrdinalIgnoreCase))!;
        Guard.Run(s_builders[name], $"Scene {name}", static build => build());
        Loaded?.Invoke(ActiveName);
    }

    /// <summary>Destroys all roots at once and forgets a scene that was to come; light and sky are as in a new one. Tests begin and end with it.</summary>
    public static void Clear(bool keep = false)
    {
        SceneLook.Reset();
        for (int i = s_roots.Count - 1; i >= 0; i = Math.Min(i, s_roots.Count) - 1)
        {
            if (!keep || !s_kept.Contains(s_roots[i]))
            {
                s_roots[i].DestroyNow();
            }
        }
        s_next = keep ? s_next : null;
    }
}
