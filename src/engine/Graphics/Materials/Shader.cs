namespace Engine;

/// <summary>A way to draw a surface, known by its name: a row of <see cref="ShaderCatalog"/>.</summary>
public sealed class Shader
{
    private readonly Dictionary<int, Vector4> _defaults;

    internal Shader(string name, Look look, int queue, Dictionary<int, Vector4> defaults)
    {
        Name = name;
        Look = look;
        Queue = queue;
        _defaults = defaults;
    }

    public string Name { get; }

    /// <summary>The place in the drawing order of materials that set none.</summary>
    public int Queue { get; }

    internal Look Look { get; }

    /// <summary>Null when there is none of exactly this name.</summary>
    public static Shader? Find(string name) => ShaderCatalog.Find(name);

    public override string ToString() => Name;

    internal bool Uses(Property property) => _defaults.ContainsKey(property.Id);

    internal bool Default(Property property, out Vector4 value) => _defaults.TryGetValue(property.Id, out value);
}
