namespace ContentBuilder.Models.Files;

/// <summary>A node of a model file: an empty place, a bone, or something drawn.</summary>
public sealed class ModelNode(string name, Vector3 position = default, Quaternion? rotation = null)
{
    public string Name => name;

    /// <summary>In metres, in the space of the parent.</summary>
    public Vector3 Position => position;

    public Quaternion Rotation => rotation ?? Quaternion.Identity;

    /// <summary>What it shows. Shapes whose facets hang on bones become skins.</summary>
    public Shape? Shape { get; init; }

    /// <summary>What stands for the shape from far away: the same materials in the same order, with few facets.</summary>
    public Shape? Far { get; init; }

    public List<ModelNode> Children { get; init; } = [];

    public IEnumerable<ModelNode> All() => Children.SelectMany(static c => c.All()).Prepend(this);
}
