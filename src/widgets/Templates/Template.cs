namespace Widgets;

/// <summary>A window, dialog or row that can be opened any number of times. Each opening builds it anew, so that handlers belong to the copy.</summary>
public sealed class Template(string name, Action<Node> build) : EngineObject
{
    private static readonly SortedDictionary<string, Template> s_all = new(StringComparer.Ordinal);

    private Node? _sample;

    /// <summary>"en", "zh-tw" or empty: templates registered for it come first.</summary>
    public static string Language { get; set; } = "";

    /// <summary>All that were registered, for the test that opens and closes each.</summary>
    public static IReadOnlyDictionary<string, Template> All => s_all;

    public override string Name { get; set; } = name;

    /// <summary>A built copy that never wakes: owners read sizes and depths from it.</summary>
    public Node Sample => _sample.Live() ? _sample : _sample = Build(Name);

    /// <summary>Makes a template known under its path, once, from a module initialiser.</summary>
    public static void Add(string path, Action<Node> build, string language = "") =>
        s_all[KeyOf(path, language)] = new(path[(path.LastIndexOf('/') + 1)..], build);

    /// <summary>The form of the language first; null when the path is unknown.</summary>
    public static Template? Find(string path) => s_all.GetValueOrDefault(KeyOf(path, Language)) ?? s_all.GetValueOrDefault(path);

    /// <summary>A copy outside the scene, named after the template with "(Clone)". It wakes when it gets a parent in the scene.</summary>
    public Node Copy() => Build($"{Name}(Clone)");

    /// <summary>A copy below a parent, in the template's own pose.</summary>
    public Node Open(Node parent)
    {
        Node copy = Copy();
        copy.SetParent(parent);
        return copy;
    }

    private static string KeyOf(string path, string language) => language.Length == 0 ? path : $"{path}@{language}";

    private Node Build(string name)
    {
        Node root = Node.Asleep(name);
        root.Layer = UiRoot.Layer;
        build(root);
        return root;
    }
}
