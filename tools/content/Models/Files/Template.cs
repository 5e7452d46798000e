using System.Text.Json;
using System.Text.Json.Nodes;

namespace ContentBuilder.Models.Files;

/// <summary>A node of a ".prefab" file with what lies below it.</summary>
public sealed class Template(string name)
{
    private readonly List<JsonObject> _components = [];

    public string? Tag { get; init; }

    /// <summary>Null takes over the parent's.</summary>
    public int? Layer { get; init; }

    public bool Active { get; init; } = true;

    /// <summary>A node of a model file, as "file.glb#name".</summary>
    public string? From { get; init; }

    /// <summary>In metres.</summary>
    public Vector3 Position { get; init; }

    /// <summary>In degrees.</summary>
    public Vector3 Euler { get; init; }

    public Vector3 Scale { get; init; } = Vector3.One;
    public List<Template> Children { get; init; } = [];

    /// <param name="fields">An object whose properties are the component's fields.</param>
    /// <returns>This template.</returns>
    public Template With(string component, object? fields = null)
    {
        JsonObject json = fields is null ? [] : JsonSerializer.SerializeToNode(fields)!.AsObject();
        json.Insert(0, "type", component);
        _components.Add(json);
        return this;
    }

    public string ToText() => ToJson(null).ToJsonString() + "\n";

    /// <summary>Shows a node of a model file with materials from another place than beside the file.</summary>
    /// <param name="casts">False for what has its shadow painted on the ground.</param>
    public Template Showing(string file, ModelNode node, string materials, bool casts = true)
    {
        string[] names = [.. node.Shape!.Where(static f => f.Normal != Vector3.Zero)
            .Select(static f => f.Material ?? Files.Materials.NameOf(f.Finish)).Distinct().Select(m => $"{materials}/{m}.mat")];
        string renderer = node.Shape!.Any(static f => f.Bones is not null) ? "SkinRenderer" : "MeshRenderer";
        return With(renderer, casts
            ? (object)new { Mesh = $"{file}#{node.Name}", Shared = names }
            : new { Mesh = $"{file}#{node.Name}", Shared = names, Shadow = "Off" });
    }

    private JsonObject ToJson(int? parentLayer)
    {
        var json = new JsonObject { ["name"] = name };
        Put("tag", Tag);
        Put("layer", Layer ?? parentLayer);
        Put("active", Active ? null : false);
        Put("position", Position == default ? null : Numbers(Position * Units.PerMetre));
        Put("euler", Euler == default ? null : Numbers(Euler));
        Put("scale", Scale == Vector3.One ? null : Numbers(Scale));
        Put("from", From);
        Put("components", _components.Count == 0 ? null : new JsonArray([.. _components]));
        Put("children", Children.Count == 0 ? null : new JsonArray([.. Children.Select(c => c.ToJson(Layer ?? parentLayer))]));
        return json;

        void Put(string key, JsonNode? value)
        {
            if (value is not null)
            {
                json[key] = value;
            }
        }
    }

    public static JsonArray Numbers(Vector3 v) => new(MathF.Round(v.X, 3), MathF.Round(v.Y, 3), MathF.Round(v.Z, 3));
}
