namespace Engine;

/// <summary>The node trees of a model file. Templates take them in.</summary>
internal sealed class Model(AssetSet set, string path, ModelNode[] nodes, Dictionary<Mesh, int[]> parts, ModelMaterial[] materials)
{
    private readonly ILookup<int, int> _children = Enumerable.Range(0, nodes.Length).ToLookup(i => nodes[i].Parent);
    private readonly Material?[] _materials = new Material?[materials.Length];
    private Material? _plain;

    /// <summary>Makes a node, which has no children yet, the one of that name in the file, with all below it. It keeps its own name.</summary>
    /// <param name="name">Null takes all roots in as children.</param>
    /// <returns>False when the file has no such node.</returns>
    public bool TakeIn(string? name, Node into)
    {
        if (name is null)
        {
            foreach (int root in _children[-1].Where(r => !ModelReader.IsFarForm(nodes[r].Name)))
            {
                Add(root, into);
            }
            return true;
        }
        int found = Array.FindIndex(nodes, n => n.Name == name);
        if (found >= 0)
        {
            into.SetLocalPose(nodes[found].Position, nodes[found].Rotation, nodes[found].Scale);
            Fill(found, into);
        }
        return found >= 0;
    }

    private void Add(int index, Node parent)
    {
        set.ClaimNode();
        var node = new Node(nodes[index].Name, parent) { Layer = parent.Layer };
        node.SetLocalPose(nodes[index].Position, nodes[index].Rotation, nodes[index].Scale);
        Fill(index, node);
    }

    private void Fill(int index, Node node)
    {
        if (nodes[index].Mesh is { } mesh)
        {
            Renderer renderer;
            if (mesh.JointNames.Length > 0)
            {
                renderer = node.Add(new SkinRenderer { Mesh = mesh });
            }
            else
            {
                node.Add(new MeshHolder { Mesh = mesh });
                renderer = node.Add<MeshRenderer>();
            }
            renderer.Shared = [.. parts[mesh].Select(MaterialOf)];
        }
        foreach (int child in _children[index])
        {
            Add(child, node);
        }
    }

    /// <summary>The file of the material's name beside the model, else a plain one.</summary>
    private Material MaterialOf(int index)
    {
        if (index < 0)
        {
            return _plain ??= new Material(StandIn.Shader, "plain");
        }
        return _materials[index] ??= (Material?)set.LoadBeside(path, $"{materials[index].Name}.mat", typeof(Material))
            ?? new Material(StandIn.Shader, materials[index].Name) { Colour = materials[index].Colour };
    }
}
