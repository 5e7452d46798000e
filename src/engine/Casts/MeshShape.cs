using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>What casts need of a mesh. It is made once for each mesh, on a worker thread; who needs it earlier waits for it. Any thread.</summary>
internal sealed class MeshShape
{
    private static readonly ConditionalWeakTable<Mesh, MeshShape> s_known = [];

    private readonly int _version;
    private readonly Lazy<TriangleTree> _tree;

    private MeshShape(Mesh mesh)
    {
        _version = mesh.Version;
        Vector3[] positions = mesh.Positions;
        int[][] parts = mesh.Parts;
        _tree = new(() => new TriangleTree(positions, parts));
        Bounds bounds = Bounds.Empty;
        foreach (Vector3 p in positions)
        {
            bounds = bounds.With(p);
        }
        Bounds = bounds;
    }

    /// <summary>Around all vertices.</summary>
    public Bounds Bounds { get; }

    public TriangleTree Tree => _tree.Value;

    public static MeshShape Of(Mesh mesh)
    {
        lock (s_known)
        {
            if (s_known.TryGetValue(mesh, out MeshShape? known) && known._version == mesh.Version)
            {
                return known;
            }
            var shape = new MeshShape(mesh);
            s_known.AddOrUpdate(mesh, shape);
            Task.Run(shape.BuildTree); // a lambda here would allocate on every call, also for a known mesh
            return shape;
        }
    }

    private void BuildTree() => _ = Tree;
}
