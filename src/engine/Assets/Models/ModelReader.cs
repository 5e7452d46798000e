/*
 * Read turns the file into one array: the model first, then the meshes in file order, then the
 * clips. The steps build on each other, as nodes point at finished meshes, paths need the node
 * tree, and clips find their nodes by these paths. One ModelRoom goes through all of them, so the
 * limit on memory holds for their sum. MeshReader and MotionReader use the same Mirror methods as
 * the nodes do, and all must agree or skins and motions no longer fit the tree.
 */
using System.Text.Json;

namespace Engine;

/// <summary>Reads a glTF file in one piece. It holds right-handed space: x is mirrored, and with it the order of a triangle's corners.</summary>
internal static class ModelReader
{
    private const int DeepestNode = 200;
    private const string FarEnd = "_far";

    public static object[] Read(AssetFile file)
    {
        var source = new GltfFile(file.Glance);
        JsonElement[] nodes = source.List("nodes"), meshes = source.List("meshes"), skins = source.List("skins");
        Dictionary<int, JsonElement> skinOf = [];
        foreach (JsonElement node in nodes)
        {
            if (GltfFile.Number(node, "mesh") is >= 0 and int mesh && GltfFile.Number(node, "skin") is >= 0 and int skin)
            {
                // In glTF the node names the skin, but here the mesh holds the joints. If several
                // nodes show one mesh, the first that has a skin decides.
                skinOf.TryAdd(mesh, skins[skin]);
            }
        }
        string[] names = [.. nodes.Select(static (node, i) => GltfFile.NameOf(node, "Node", i))];
        var room = new ModelRoom(file);
        Mesh[] made = [.. meshes.Select((mesh, i) =>
            MeshReader.Read(source, mesh, GltfFile.NameOf(mesh, "Mesh", i), skinOf.TryGetValue(i, out JsonElement skin) ? skin : null, names, room))];
        LinkFarForms(made, file.Number("farFrom", 600));
        ModelNode[] tree = Nodes(nodes, names, made);
        string[] paths = [.. Enumerable.Range(0, tree.Length).Select(i => PathOf(tree, i, room))];
        // Each mesh leads to the material numbers of its primitives. They stand in the order of
        // its Parts, which is how Model assigns them to a renderer.
        var model = new Model(
            file.Set, file.Path, tree,
            meshes.Zip(made).ToDictionary(static pair => pair.Second,
                static pair => GltfFile.List(pair.First, "primitives").Select(static p => GltfFile.Number(p, "material")).ToArray()),
            [.. source.List("materials").Select(static m => new ModelMaterial(GltfFile.Find(m, "name")?.GetString() ?? "", BaseColour(m)))]);
        var options = new ClipOptions(file);
        return [model, .. made, .. source.List("animations").Select((a, i) =>
            MotionReader.Read(source, a, GltfFile.NameOf(a, "Animation", i), paths, options, room))];
    }

    /// <summary>Such nodes only carry the simpler form of another one's mesh.</summary>
    public static bool IsFarForm(string node) => node.EndsWith(FarEnd, StringComparison.Ordinal);

    public static Vector3 Mirror(Vector3 v) => v with { X = -v.X };

    /// <summary>
    /// Mirroring x keeps a turn about x and reverses those about y and z: (0, 0.6, 0, 0.8) becomes
    /// (0, -0.6, 0, 0.8).
    /// </summary>
    public static Quaternion Mirror(Quaternion q) => new(q.X, -q.Y, -q.Z, q.W);

    /// <summary>
    /// This mirrors before and after the matrix. M11 would change its sign twice and so stays,
    /// while the other entries of the first row and column change once. M14 is left alone, being
    /// zero in a matrix that only moves, turns and scales.
    /// </summary>
    public static Matrix4x4 Mirror(Matrix4x4 m) => m with { M12 = -m.M12, M13 = -m.M13, M21 = -m.M21, M31 = -m.M31, M41 = -m.M41 };

    /// <summary>"tree_far" is what "tree" looks like from far away.</summary>
    private static void LinkFarForms(Mesh[] meshes, float from)
    {
        Dictionary<string, Mesh> far = [];
        foreach (Mesh mesh in meshes)
        {
            if (IsFarForm(mesh.Name))
            {
                // When names repeat, the first far form wins.
                far.TryAdd(mesh.Name, mesh);
            }
        }
        foreach (Mesh mesh in meshes)
        {
            // All far forms are gathered beforehand, so a mesh may stand before or after its own.
            // The count check saves joining names in files without any.
            mesh.Far = far.Count == 0 ? null : far.GetValueOrDefault(mesh.Name + FarEnd);
            mesh.FarFrom = from;
        }
    }

    private static ModelNode[] Nodes(JsonElement[] nodes, string[] names, Mesh[] meshes)
    {
        // glTF lists the children of each node, while ModelNode wants the parent. Nodes that
        // nobody lists keep -1 and are roots. If two nodes list the same child, the later one gets
        // it.
        int[] parents = new int[nodes.Length];
        Array.Fill(parents, -1);
        for (int i = 0; i < nodes.Length; i++)
        {
            foreach (JsonElement child in GltfFile.List(nodes[i], "children"))
            {
                parents[child.GetInt32()] = i;
            }
        }
        return [.. nodes.Select((node, i) =>
        {
            Vector3 scale = GltfFile.Row(node, "scale", Vector3.One), place = GltfFile.Row(node, "translation", Vector3.Zero);
            Quaternion turn = GltfFile.Row(node, "rotation", Quaternion.Identity);
            // A matrix replaces the three separate values. It is split before mirroring, so both
            // ways of writing a pose end in the same line below.
            if (GltfFile.Find(node, "matrix") is not null)
            {
                _ = Matrix4x4.Decompose(GltfFile.Row(node, "matrix", Matrix4x4.Identity), out scale, out turn, out place);
            }
            // Scale is not mirrored, because stretching along x is the same in both directions.
            return new ModelNode(names[i], parents[i], Mirror(place), Mirror(turn), scale, GltfFile.Number(node, "mesh") is >= 0 and int mesh ? meshes[mesh] : null);
        })];
    }

    /// <summary>A damaged file may have nodes that lie below themselves.</summary>
    private static string PathOf(ModelNode[] nodes, int index, ModelRoom room)
    {
        // The path grows from the node upwards, so a foot below a leg below a hip ends as
        // "hip/leg/foot".
        string path = nodes[index].Name;
        int depth = 0;
        for (int above = nodes[index].Parent; above >= 0; above = nodes[above].Parent)
        {
            path = $"{nodes[above].Name}/{path}";
            room.Take<char>(path.Length); // one long name may stand above thousands of nodes
            // The 201st node above throws, which also ends a ring of parents that the loop would
            // otherwise follow for ever. Read does this for each node before it makes the Model,
            // whose Fill and Add call each other down the same tree.
            if (++depth > DeepestNode)
            {
                throw new InvalidDataException("Its nodes lie too deep.");
            }
        }
        return path;
    }

    private static Colour BaseColour(JsonElement material)
    {
        // A material without this block, or without a factor in it, is white.
        Vector4 c = GltfFile.Find(material, "pbrMetallicRoughness") is { } paint ? GltfFile.Row(paint, "baseColorFactor", Vector4.One) : Vector4.One;
        return new(c.X, c.Y, c.Z, c.W);
    }
}
