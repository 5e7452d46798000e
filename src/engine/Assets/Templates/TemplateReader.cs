/*
 * Turns the JSON of one asset file into a tree of nodes. Read keeps the document open while the
 * constructor does the work: Build walks the JSON from the root down, makes nodes and components
 * and queues each component with its JSON in _toFill, and only then is the queue filled. TakeIn
 * brings a model into a node. The filling must end before the document is disposed, since the
 * queued elements still read from it.
 */
using System.Text.Json;

namespace Engine;

/// <summary>
/// Builds a tree of nodes outside the scene from a ".prefab" file. First all nodes and components, then the fields, which may point to any
/// of them.
/// </summary>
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
            FieldFiller.Fill(file, _root, component, fields);
            // Mesh gets its value from Fill, so this check has to come after it.
            if (component is Collider { Kind: ColliderKind.Mesh, Mesh: { } mesh })
            {
                _ = MeshShape.Of(mesh).Tree; // here, so that no cast has to wait for it
            }
        }
    }

    public static Node Read(AssetFile file)
    {
        using JsonDocument document = file.ReadJson();
        return new TemplateReader(file, document.RootElement)._root;
    }

    private void Build(Node node, JsonElement json)
    {
        _file.Set.ClaimNode();
        if (json.TryGetProperty("layer", out JsonElement layer))
        {
            node.Layer = layer.GetInt32();
        }
        if (json.TryGetProperty("from", out JsonElement from))
        {
            TakeIn(node, from.GetString() ?? "");
        }
        // Runs after TakeIn, so a name, tag or position written here replaces what the model may
        // have put on the node, wherever "from" stands in the file.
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
                        // A type name that finds nothing adds no component; a component without
                        // "type" makes GetProperty throw.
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
                // Both were handled before the loop and are named only to keep them out of the
                // warning.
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
        // Only the first # splits: "house#door" gives the path "house" and the part "door", while
        // a name without # is all path and its part is null.
        int hash = from.IndexOf('#');
        string path = hash < 0 ? from : from[..hash];
        // A model that was not loaded gives null, which counts as not taken, just like false.
        bool taken = _file.Load<Model>(path)?.TakeIn(hash < 0 ? null : from[(hash + 1)..], node) == true;
        if (!taken)
        {
            Log.Warning($"{_file.Path}: there is no model \"{from}\".");
            node.Add(new MeshHolder { Mesh = StandIn.Mesh });
            node.Add<MeshRenderer>().Shared = [StandIn.Material];
        }
    }
}
