using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A mesh as the graphics card wants it. Worked out on any thread, uploaded by <see cref="GpuMesh"/>.</summary>
/// <remarks>
/// Where every triangle has one normal and one colour, only its last corner must carry them. The other two corners are then any
/// vertices of the same place, so that a mesh of flat facets needs about a third of the vertices it was made with.
/// </remarks>
internal sealed class MeshData
{
    private readonly List<Vertex> _vertices = [];
    private readonly List<int> _indices = [];

    public MeshData(Mesh mesh, bool fewest = true) => Fill(mesh, fewest);

    public int Version { get; private set; }
    public bool HasUv { get; private set; }
    public bool HasUv2 { get; private set; }
    public bool IsSkinned { get; private set; }

    /// <summary>Each triangle takes its normal and colour from its last corner.</summary>
    public bool Facets { get; private set; }

    /// <summary>The most joints that one vertex follows: 1, 2 or 4.</summary>
    public int Influences { get; private set; }

    /// <summary>First index and number of indices.</summary>
    public (int First, int Count)[] Parts { get; private set; } = [];

    public ReadOnlySpan<Vertex> Vertices => CollectionsMarshal.AsSpan(_vertices);
    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(_indices);

    /// <summary>Takes in the mesh as it is now. What is changed every frame keeps its lists.</summary>
    public void Fill(Mesh mesh, bool fewest)
    {
        Version = mesh.Version;
        HasUv = Fits(mesh, mesh.Uv);
        HasUv2 = Fits(mesh, mesh.Uv2);
        IsSkinned = Fits(mesh, mesh.Joints) && Fits(mesh, mesh.Weights) && mesh.BindPoses.Length > 0;
        if (Parts.Length != mesh.Parts.Length)
        {
            Parts = new (int, int)[mesh.Parts.Length];
        }
        _vertices.Clear();
        _indices.Clear();
        Facets = IsFlat(mesh);
        if (Facets && fewest)
        {
            Share(mesh);
        }
        else
        {
            Copy(mesh);
        }
        Influences = 0;
        foreach (Vector4 w in IsSkinned ? mesh.Weights : [])
        {
            Influences = Math.Max(Influences, w.Z > 0.004f || w.W > 0.004f ? 4 : w.Y > 0.004f ? 2 : 1);
        }
    }

    /// <summary>Gives the lists back once the card has them. Counts and parts stay.</summary>
    public void Trim()
    {
        _vertices.Clear();
        _vertices.Capacity = 0;
        _indices.Clear();
        _indices.Capacity = 0;
    }

    private static bool Fits<T>(Mesh mesh, T[] values) => values.Length > 0 && values.Length == mesh.Positions.Length;

    private static bool IsFlat(Mesh mesh)
    {
        bool normals = mesh.Normals.Length == mesh.Positions.Length, colours = mesh.Colours.Length == mesh.Positions.Length;
        foreach (int[] part in mesh.Parts)
        {
            for (int i = 0; i + 2 < part.Length; i += 3)
            {
                if (!Corners(mesh, part, i, out int a, out int b, out int c))
                {
                    continue;
                }
                if (normals && (Vector3.DistanceSquared(mesh.Normals[a], mesh.Normals[b]) > 1e-5f || Vector3.DistanceSquared(mesh.Normals[a], mesh.Normals[c]) > 1e-5f)
                    || colours && (mesh.Colours[a] != mesh.Colours[b] || mesh.Colours[a] != mesh.Colours[c]))
                {
                    return false;
                }
            }
        }
        return true;
    }

    private static Vertex Take(Mesh mesh, int i, bool skinned, bool uv, bool uv2)
    {
        var v = new Vertex { Place = mesh.Positions[i], Colour = mesh.Colours.Length > i ? mesh.Colours[i] : uint.MaxValue };
        if (mesh.Normals.Length == mesh.Positions.Length)
        {
            v.Normal = Vertex.Pack(mesh.Normals[i]);
        }
        if (uv)
        {
            v.Uv = mesh.Uv[i];
        }
        if (uv2)
        {
            v.Uv2 = mesh.Uv2[i];
        }
        if (skinned)
        {
            v.Joints = mesh.Joints[i];
            v.Weights = Vertex.PackWeights(mesh.Weights[i]);
        }
        return v;
    }

    private static Vector3 FaceNormal(Mesh mesh, int a, int b, int c)
    {
        Vector3 p = mesh.Positions[a], n = Vector3.Cross(mesh.Positions[b] - p, mesh.Positions[c] - p);
        return n.LengthSquared() > 0 ? Vector3.Normalize(n) : Vector3.UnitY;
    }

    private void Copy(Mesh mesh)
    {
        for (int i = 0; i < mesh.Positions.Length; i++)
        {
            _vertices.Add(Take(mesh, i, IsSkinned, HasUv, HasUv2));
        }
        bool normals = mesh.Normals.Length == mesh.Positions.Length;
        for (int p = 0; p < mesh.Parts.Length; p++)
        {
            int first = _indices.Count;
            int[] part = mesh.Parts[p];
            for (int i = 0; i + 2 < part.Length; i += 3)
            {
                if (!Corners(mesh, part, i, out int a, out int b, out int c))
                {
                    continue;
                }
                _indices.Add(a);
                _indices.Add(b);
                _indices.Add(c);
                if (!normals)
                {
                    CollectionsMarshal.AsSpan(_vertices)[c].Normal = Vertex.Pack(FaceNormal(mesh, a, b, c));
                }
            }
            Parts[p] = (first, _indices.Count - first);
        }
    }

    /// <summary>False where the numbers point nowhere: models come from outside.</summary>
    private static bool Corners(Mesh mesh, int[] part, int i, out int a, out int b, out int c)
    {
        uint count = (uint)mesh.Positions.Length;
        (a, b, c) = (part[i], part[i + 1], part[i + 2]);
        return (uint)a < count && (uint)b < count && (uint)c < count;
    }

    private void Share(Mesh mesh)
    {
        bool normals = mesh.Normals.Length == mesh.Positions.Length;
        var firstAt = new Dictionary<Vertex, int>(mesh.Positions.Length);
        var nextAt = new List<int>();
        var taken = new List<bool>();
        for (int p = 0; p < mesh.Parts.Length; p++)
        {
            int first = _indices.Count;
            int[] part = mesh.Parts[p];
            for (int i = 0; i + 2 < part.Length; i += 3)
            {
                if (!Corners(mesh, part, i, out int a, out int b, out int c))
                {
                    continue;
                }
                uint normal = Vertex.Pack(normals ? mesh.Normals[c] : FaceNormal(mesh, a, b, c));
                uint colour = mesh.Colours.Length > c ? mesh.Colours[c] : uint.MaxValue;
                Vertex va = Bare(a), vb = Bare(b), vc = Bare(c);
                int last = Find(vc, normal, colour, false), turn = 0;
                if (last < 0 && (last = Find(va, normal, colour, false)) >= 0)
                {
                    turn = 1;
                }
                if (last < 0 && (last = Find(vb, normal, colour, false)) >= 0)
                {
                    turn = 2;
                }
                if (last < 0 && (last = Find(vc, normal, colour, true)) < 0)
                {
                    last = Add(vc);
                }
                taken[last] = true;
                Span<Vertex> all = CollectionsMarshal.AsSpan(_vertices);
                (all[last].Normal, all[last].Colour) = (normal, colour);
                (Vertex one, Vertex two) = turn switch
                {
                    0 => (va, vb),
                    1 => (vb, vc),
                    _ => (vc, va)
                };
                _indices.Add(Any(one));
                _indices.Add(Any(two));
                _indices.Add(last);
            }
            Parts[p] = (first, _indices.Count - first);
        }

        Vertex Bare(int i) => Take(mesh, i, IsSkinned, HasUv, HasUv2) with { Normal = 0, Colour = 0 };

        int Find(in Vertex place, uint normal, uint colour, bool free)
        {
            for (int i = firstAt.GetValueOrDefault(place, -1); i >= 0; i = nextAt[i])
            {
                if (free ? !taken[i] : taken[i] && _vertices[i].Normal == normal && _vertices[i].Colour == colour)
                {
                    return i;
                }
            }
            return -1;
        }

        int Add(in Vertex place)
        {
            int at = _vertices.Count;
            _vertices.Add(place);
            nextAt.Add(firstAt.GetValueOrDefault(place, -1));
            taken.Add(false);
            firstAt[place] = at;
            return at;
        }

        int Any(in Vertex place) => firstAt.TryGetValue(place, out int at) ? at : Add(place);
    }

    [StructLayout(LayoutKind.Sequential)]
    internal record struct Vertex
    {
        public Vector3 Place;
        public uint Normal, Colour;
        public Vector2 Uv, Uv2;
        public uint Joints;
        public ulong Weights;

        /// <summary>Ten bits an axis.</summary>
        public static uint Pack(Vector3 n)
        {
            static uint Bits(float v) => (uint)(int)MathF.Round(Math.Clamp(v, -1, 1) * 511) & 0x3FF;
            return Bits(n.X) | (Bits(n.Y) << 10) | (Bits(n.Z) << 20);
        }

        public static ulong PackWeights(Vector4 w)
        {
            float sum = w.X + w.Y + w.Z + w.W;
            w = sum > 0 ? w / sum : Vector4.UnitX;
            static ulong Bits(float v) => (ulong)(Math.Clamp(v, 0, 1) * 65535 + 0.5f);
            return Bits(w.X) | (Bits(w.Y) << 16) | (Bits(w.Z) << 32) | (Bits(w.W) << 48);
        }
    }
}
