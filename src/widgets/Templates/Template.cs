namespace Widgets;

/// <summary>A window, dialog or row that can be opened any number of times. Each opening builds it anew, so that handlers belong to the copy.</summary>
public sealed class Template(string name, Action<Node> build) : EngineObject
{
    private readonly Action<Node> _build = build;

    /// <summary>"en", "zh-tw" or empty: templates registered for it come first.</summary>
    public static string Language { get; set; } = "";

    /// <summary>All that were registered, for the test that opens and closes each.</summary>
    public static IEnumerable<(string Path, Template Template)> All => [];

    public override string Name { get; set; } = name;

    /// <summary>A built copy that never wakes: owners read sizes and depths from it.</summary>
    public Node Sample => NotBuilt.Yet<Node>();

    /// <summary>Makes a template known under its path, once, from a module initialiser.</summary>
    public static void Add(string path, Action<Node> build, string language = "") => NotBuilt.Yet();

    /// <summary>The form of the language first; null when the path is unknown.</summary>
    public static Template? Find(string path) => NotBuilt.Yet<Template?>();

    /// <summary>A copy outside the scene, named after the template with "(Clone)". It wakes when it gets a parent in the scene.</summary>
    public Node Copy()
    {
        _ = _build;
        return NotBuilt.Yet<Node>();
    }
}
