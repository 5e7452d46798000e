using SharpGLTF.Schema2;
using SharpGLTF.Validation;

namespace Engine;

/// <summary>Reads a glTF file in one piece. It holds right-handed space: x is mirrored, and with it the order of a triangle's corners.</summary>
internal static class ModelReader
{
    private const int DeepestNode = 200;
    private const string FarEnd = "_far";

    public static object[] Read(AssetFile file)
    {
        var source = ModelRoot.ParseGLB(file.Bytes, new ReadSettings { Validation = ValidationMode.Skip });
        Dictionary<SharpGLTF.Schema2.Mesh, Skin> skins = [];
        foreach (SharpGLTF.Schema2.Node node in source.LogicalNodes)
        {
            if (node is { Mesh: { } mesh, Skin: { } skin })
            {
                skins.TryAdd(mesh, skin);
            }
        }
        var room = new ModelRoom(file.Bytes.Length);
        Mesh[] meshes = [.. source.LogicalMeshes.Select(m => MeshReader.Read(m, skins.GetValueOrDefault(m), room))];
        LinkFarForms(meshes, file.Number("farFrom", 600));
        ModelNode[] nodes = Nodes(source, meshes);
        string[] paths = [.. Enumerable.Range(0, nodes.Length).Select(i => PathOf(nodes, i))];
        var model = new Model(
            file.Set, file.Path, nodes,
            source.LogicalMeshes.Zip(meshes)
                .ToDictionary(static pair => pair.Second,
                static pair => pair.First.Primitives.Select(static p => p.Material?.LogicalIndex ?? -1).ToArray()),
            [.. source.LogicalMaterials.Select(static m => new ModelMaterial(m.Name ?? "", BaseColour(m)))]);
        return [model, .. meshes, .. source.LogicalAnimations.Select(a => MotionReader.Read(a, paths, file, room))];
    }

    /// <summary>Such nodes only carry the simpler form of another one's mesh.</summary>
    public static bool IsFarForm(string node) => node.EndsWith(FarEnd, StringComparison.Ordinal);

    public static string NameOf(SharpGLTF.Schema2.Node node) => node.Name ?? $"Node{node.LogicalIndex}";

    public static Vector3 Mirror(Vector3 v) => v with { X = -v.X };

    public static Quaternion Mirror(Quaternion q) => new(q.X, -q.Y, -q.Z, q.W);

    public static Matrix4x4 Mirror(Matrix4x4 m) => m with { M12 = -m.M12, M13 = -m.M13, M21 = -m.M21, M31 = -m.M31, M41 = -m.M41 };

    /// <summary>"tree_far" is what "tree" looks like from far away.</summary>
    private static void LinkFarForms(Mesh[] meshes, float from)
    {
        Dictionary<string, Mesh> far = [];
        foreach (Mesh mesh in meshes)
        {
            if (IsFarForm(mesh.Name))
            {
                far.TryAdd(mesh.Name, mesh);
            }
        }
        foreach (Mesh mesh in meshes)
        {
            mesh.Far = far.Count == 0 ? null : far.GetValueOrDefault(mesh.Name + FarEnd);
            mesh.FarFrom = from;
        }
    }

    private static ModelNode[] Nodes(ModelRoot source, Mesh[] meshes)
    {
        int[] parents = new int[source.LogicalNodes.Count];
        Array.Fill(parents, -1);
        foreach (SharpGLTF.Schema2.Node node in source.LogicalNodes)
        {
            foreach (SharpGLTF.Schema2.Node child in node.VisualChildren)
            {
                parents[child.LogicalIndex] = node.LogicalIndex;
            }
        }
        return [.. source.LogicalNodes.Select(n =>
        {
            SharpGLTF.Transforms.AffineTransform pose = n.LocalTransform.GetDecomposed();
            return new ModelNode(NameOf(n), parents[n.LogicalIndex], Mirror(pose.Translation), Mirror(pose.Rotation), pose.Scale,
                n.Mesh is { } m ? meshes[m.LogicalIndex] : null);
        })];
    }

    /// <summary>A damaged file may have nodes that lie below themselves.</summary>
    private static string PathOf(ModelNode[] nodes, int index)
    {
        string path = nodes[index].Name;
        int depth = 0;
        for (int above = nodes[index].Parent; above >= 0; above = nodes[above].Parent)
        {
            path = $"{nodes[above].Name}/{path}";
            if (++depth > DeepestNode)
            {
                throw new InvalidDataException("Its nodes lie too deep.");
            }
        }
        return path;
    }

    private static Colour BaseColour(SharpGLTF.Schema2.Material material)
    {
        Vector4 c = material.FindChannel("BaseColor")?.Color ?? Vector4.One;
        return new(c.X, c.Y, c.Z, c.W);
    }
}
