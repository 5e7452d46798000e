using System.Collections;
using System.Reflection;
using System.Text.Json;

namespace Engine;

/// <summary>Builds a tree of nodes outside the scene from a ".prefab" file. First all nodes and components, then the fields, which may point to any of them.</summary>
internal sealed class TemplateReader
{
    private readonly AssetFile _file;
    private readonly List<(Component Component, JsonElement Fields)> _toFill = [];
    private readonly Node _root;

    private TemplateReader(AssetFile file, JsonElement json)
    {
        _file = file;
        _root = Node.Asleep(file.Name);
        Build(_root, json);
        foreach ((Component component, JsonElement fields) in _toFill)
        {
            Fill(component, fields);
            if (component is Collider { Kind: ColliderKind.Mesh, Mesh: { } mesh })
            {
                _ = MeshShape.Of(mesh).Tree; // here, so that no cast has to wait for it
            }
        }
    }

    public static Node Read(AssetFile file)
    {
        using JsonDocument document = JsonDocument.Parse(file.Bytes);
        return new TemplateReader(file, document.RootElement)._root;
    }

    private void Build(Node node, JsonElement json)
    {
        if (json.TryGetProperty("layer", out JsonElement layer))
        {
            node.Layer = layer.GetInt32();
        }
        if (json.TryGetProperty("from", out JsonElement from))
        {
            TakeIn(node, from.GetString() ?? "");
        }
        foreach (JsonProperty property in json.EnumerateObject())
        {
            switch (property.Name)
            {
                case "name":
                    node.Name = property.Value.GetString() ?? "";
                    break;
                case "tag":
                    node.Tag = property.Value.GetString() ?? "";
                    break;
                case "active":
                    node.Active = property.Value.GetBoolean();
                    break;
                case "position":
                    node.LocalPosition = (Vector3)JsonValues.Read(property.Value, typeof(Vector3))!;
                    break;
                case "euler":
                    node.LocalEuler = (Vector3)JsonValues.Read(property.Value, typeof(Vector3))!;
                    break;
                case "scale":
                    node.LocalScale = (Vector3)JsonValues.Read(property.Value, typeof(Vector3))!;
                    break;
                case "components":
                    foreach (JsonElement component in property.Value.EnumerateArray())
                    {
                        if (ComponentTypes.Find(component.GetProperty("type").GetString() ?? "") is { } type)
                        {
                            _toFill.Add((node.Add((Component)Activator.CreateInstance(type)!), component));
                        }
                    }
                    break;
                case "children":
                    foreach (JsonElement child in property.Value.EnumerateArray())
                    {
                        Build(new Node("", node), child);
                    }
                    break;
                case "layer" or "from":
                    break;
                default:
                    Log.Warning($"{_file.Path}: a node has no \"{property.Name}\".");
                    break;
            }
        }
    }

    private void TakeIn(Node node, string from)
    {
        int hash = from.IndexOf('#');
        string path = hash < 0 ? from : from[..hash];
        bool taken = _file.Load<Model>(path)?.TakeIn(hash < 0 ? null : from[(hash + 1)..], node) == true;
        if (!taken)
        {
            Log.Warning($"{_file.Path}: there is no model \"{from}\".");
            node.Add(new MeshHolder { Mesh = StandIn.Mesh });
            node.Add<MeshRenderer>().Shared = [StandIn.Material];
        }
    }

    private void Fill(object target, JsonElement fields)
    {
        foreach (JsonProperty field in fields.EnumerateObject())
        {
            if (field.Name == "type" && target is Component)
            {
                continue;
            }
            string place = $"{_file.Path}, {target.GetType().Name}.{field.Name}";
            MemberInfo? member = TypeFields.Of(target.GetType()).Find(field.Name);
            if (member is null)
            {
                Log.Warning($"{place} does not exist. It is left out.");
                continue;
            }
            try
            {
                switch (member)
                {
                    case FieldInfo f:
                        f.SetValue(target, Value(field.Value, f.FieldType));
                        break;
                    case PropertyInfo { SetMethod.IsPublic: true } p:
                        p.SetValue(target, Value(field.Value, p.PropertyType));
                        break;
                    case PropertyInfo p when Value(field.Value, p.PropertyType) is IList items && p.GetValue(target) is IList into:
                        foreach (object? item in items)
                        {
                            into.Add(item);
                        }
                        break;
                }
            }
            catch (Exception e) when (e is not OutOfMemoryException)
            {
                Log.Warning($"{place} cannot be set: {(e is TargetInvocationException { InnerException: { } inner } ? inner : e).Message}");
            }
        }
    }

    private object? Value(JsonElement json, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (json.ValueKind == JsonValueKind.Null)
        {
            return null;
        }
        if (type.IsArray || TypeFields.IsList(type))
        {
            Type itemType = type.IsArray ? type.GetElementType()! : type.GenericTypeArguments[0];
            object?[] items = [.. json.EnumerateArray().Select(item => Value(item, itemType))];
            IList list = type.IsArray ? Array.CreateInstance(itemType, items.Length) : (IList)Activator.CreateInstance(type)!;
            for (int i = 0; i < items.Length; i++)
            {
                if (type.IsArray)
                {
                    list[i] = items[i];
                }
                else
                {
                    list.Add(items[i]);
                }
            }
            return list;
        }
        if (json.ValueKind == JsonValueKind.String && json.GetString() is { } text)
        {
            if (text.StartsWith("node:", StringComparison.Ordinal))
            {
                return Part(text["node:".Length..], type);
            }
            if (type.IsSubclassOf(typeof(EngineObject)))
            {
                return _file.Load(text, type) ?? StandIn.Of(type);
            }
        }
        if (JsonValues.Read(json, type) is { } plain)
        {
            return plain;
        }
        object made = Activator.CreateInstance(type)!;
        Fill(made, json);
        return made;
    }

    /// <summary>A node of this template, or one of its components.</summary>
    private object? Part(string path, Type type)
    {
        Node? node = path.Length == 0 ? _root : _root.Child(path);
        if (node is null || type.IsAssignableFrom(typeof(Node)))
        {
            return node ?? throw new FormatException($"there is no node \"{path}\".");
        }
        var components = new List<Component>();
        node.Collect(components);
        return components.Find(type.IsInstanceOfType) ?? throw new FormatException($"\"{path}\" has no {type.Name}.");
    }
}
