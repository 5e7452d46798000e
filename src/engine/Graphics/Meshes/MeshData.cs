/*
 * Turns a mesh into one vertex list and one index list ready for upload. Fill checks which
 * optional arrays fit, then takes one of two ways: Copy keeps the mesh's vertices one for one,
 * while Share rebuilds a flat mesh with as few as it can find. Both skip triangles with invalid
 * corners, work out missing normals from the faces and record each part's range of indices. The
 * arrays may be longer than what is in use, so readers go through Vertices and Indices, which are
 * empty after Trim.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A mesh as the graphics card wants it. Worked out on any thread, uploaded by <see cref="GpuMesh"/>.</summary>
/// <remarks>
/// Where every triangle has one normal and one colour, only its last corner must carry them. The other two corners are then any
/// vertices of the same place, so that a mesh of flat facets needs about a third of the vertices it was made with.
/// </remarks>
internal sealed class MeshData
{
    /// <summary>
    /// Valid up to _vertexCount; the rest is spare room or left from an earlier fill.
    /// </summary>
    private Vertex[] _vertices = [];
    private int[] _indices = [];
    private int _vertexCount, _indexCount;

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

    public ReadOnlySpan<Vertex> Vertices => _vertices.AsSpan(0, _vertexCount);
    public ReadOnlySpan<int> Indices => _indices.AsSpan(0, _indexCount);

    /// <summary>Takes in the mesh as it is now. What is changed every frame keeps its arrays.</summary>
    public void Fill(Mesh mesh, bool fewest)
    {
        Version = mesh.Version;
        // An optional array counts if it has one entry for each position; otherwise it is treated
        // as absent.
        HasUv = Fits(mesh, mesh.Uv);
        HasUv2 = Fits(mesh, mesh.Uv2);
        IsSkinned = Fits(mesh, mesh.Joints) && Fits(mesh, mesh.Weights) && mesh.BindPoses.Length > 0;
        if (Parts.Length != mesh.Parts.Length)
        {
            Parts = new (int, int)[mesh.Parts.Length];
        }
        (_vertexCount, _indexCount) = (0, 0);
        int corners = 0;
        foreach (int[] part in mesh.Parts)
        {
            corners += part.Length;
        }
        // Upper bound: triangles that are skipped leave the end unused.
        MakeRoom(ref _indices, corners);
        // Set on the Copy way too, where the corners of a flat triangle agree or the last one gets
        // the face normal.
        Facets = IsFlat(mesh);
        if (Facets && fewest)
        {
            Share(mesh, corners);
        }
        else
        {
            Copy(mesh);
        }
        Influences = 0;
        foreach (Vector4 w in IsSkinned ? mesh.Weights : [])
        {
            // The largest need of a single vertex decides: weights (0.7, 0.3, 0, 0) ask for 2, and
            // one vertex with a third weight raises the whole mesh to 4.
            Influences = Math.Max(Influences, w.Z > 0.004f || w.W > 0.004f ? 4 : w.Y > 0.004f ? 2 : 1);
        }
    }

    /// <summary>Gives the arrays back once the card has them. Counts and parts stay.</summary>
    public void Trim() => (_vertices, _indices, _vertexCount, _indexCount) = ([], [], 0, 0);

    /// <summary>What is in it is lost. A mesh that grows gets more than it needs.</summary>
    private static void MakeRoom<T>(ref T[] values, int count) where T : unmanaged
    {
        if (values.Length < count)
        {
            // Room for 100 that must hold 120 becomes 200; if it must hold 500 it becomes 500.
            values = new T[Math.Max(count, values.Length * 2)];
        }
    }

    private static bool Fits<T>(Mesh mesh, T[] values) => values.Length > 0 && values.Length == mesh.Positions.Length;

    /// <summary>
    /// Missing normals or colours do not stand in the way, since a face normal and white are the
    /// same for a whole triangle. A mesh without valid triangles counts as flat.
    /// </summary>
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
                // Normals are compared by squared distance, so they may lie about 0.003 apart;
                // colours must be equal.
                if (normals && (Vector3.DistanceSquared(mesh.Normals[a], mesh.Normals[b]) > 1e-5f
                    || Vector3.DistanceSquared(mesh.Normals[a], mesh.Normals[c]) > 1e-5f)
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
        // Fields that are not filled stay zero, which lets Share compare whole vertices. White
        // stands in for a missing colour.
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
        // A triangle without area has no direction, and normalising it would give NaN.
        return n.LengthSquared() > 0 ? Vector3.Normalize(n) : Vector3.UnitY;
    }

    /// <summary>
    /// Does not check for room: Fill has made enough for all corners.
    /// </summary>
    private void AddTriangle(int a, int b, int c)
    {
        (_indices[_indexCount], _indices[_indexCount + 1], _indices[_indexCount + 2]) = (a, b, c);
        _indexCount += 3;
    }

    private void Copy(Mesh mesh)
    {
        MakeRoom(ref _vertices, _vertexCount = mesh.Positions.Length);
        for (int i = 0; i < mesh.Positions.Length; i++)
        {
            _vertices[i] = Take(mesh, i, IsSkinned, HasUv, HasUv2);
        }
        bool normals = mesh.Normals.Length == mesh.Positions.Length;
        for (int p = 0; p < mesh.Parts.Length; p++)
        {
            int first = _indexCount;
            int[] part = mesh.Parts[p];
            for (int i = 0; i + 2 < part.Length; i += 3)
            {
                if (!Corners(mesh, part, i, out int a, out int b, out int c))
                {
                    continue;
                }
                AddTriangle(a, b, c);
                if (!normals)
                {
                    // Goes to the last corner, the one a faceted triangle is read from.
                    _vertices[c].Normal = Vertex.Pack(FaceNormal(mesh, a, b, c));
                }
            }
            // Counted from what was added, so skipped triangles shorten the range.
            Parts[p] = (first, _indexCount - first);
        }
    }

    /// <summary>False where the numbers point nowhere: models come from outside.</summary>
    private static bool Corners(Mesh mesh, int[] part, int i, out int a, out int b, out int c)
    {
        // As unsigned numbers, negative ones become huge (-1 is 4294967295), so one comparison
        // catches both ends.
        uint count = (uint)mesh.Positions.Length;
        (a, b, c) = (part[i], part[i + 1], part[i + 2]);
        return (uint)a < count && (uint)b < count && (uint)c < count;
    }

    /// <summary>
    /// Works outside the managed heap: garbage of a loader stops the frame too when it is collected, and borrowed arrays of this size would
    /// stay for good.
    /// </summary>
    private unsafe void Share(Mesh mesh, int corners)
    {
        bool normals = mesh.Normals.Length == mesh.Positions.Length;
        using Workspace space = new(corners);
        Vertex* all = space.Vertices;
        // True once a vertex carries the normal and colour of some triangle; until then both are
        // zero and free to be set.
        bool* taken = space.Taken;
        // Chains of the vertices whose places have the same hash, the newest first
        int* firstAt = space.FirstAt, nextAt = space.NextAt;
        // -1 ends a chain. The memory arrives uninitialised, so this must come before the first
        // search.
        new Span<int>(firstAt, corners).Fill(-1);
        int count = 0;
        for (int p = 0; p < mesh.Parts.Length; p++)
        {
            int first = _indexCount;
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
                // First choice is a vertex that already carries this normal and colour, at corner
                // c, then a, then b. Failing that, a free one at c is claimed or a new one added.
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
                (all[last].Normal, all[last].Colour) = (normal, colour);
                (Vertex one, Vertex two) = turn switch
                {
                    0 => (va, vb),
                    1 => (vb, vc),
                    _ => (vc, va)
                };
                // The corners are rotated, not swapped, so the triangle faces the same way.
                // Example: a flat square of P0 P1 P2 and P0 P2 P3, six vertices in the mesh. The
                // first triangle adds P2, P0, P1 as 0, 1, 2 and becomes (1, 2, 0). The second
                // finds P2 carrying its normal, so turn is 2; it adds P3 as 3 and becomes (3, 1,
                // 0). Four vertices remain.
                AddTriangle(Any(one), Any(two), last);
            }
            Parts[p] = (first, _indexCount - first);
        }
        // Copied out because the workspace is freed on return.
        MakeRoom(ref _vertices, _vertexCount = count);
        new ReadOnlySpan<Vertex>(all, count).CopyTo(_vertices);

        Vertex Bare(int i) => Take(mesh, i, IsSkinned, HasUv, HasUv2) with { Normal = 0, Colour = 0 };

        // Returned by reference so that Add can replace the head. The remainder is defined, as
        // there is at least one triangle whenever this runs.
        ref int Chain(in Vertex place) => ref firstAt[(uint)place.Place.GetHashCode() % (uint)corners];

        // Texture coordinates, joints and weights count too, so a seam in them keeps its vertices
        // apart.
        bool IsAt(int i, in Vertex place) => all[i] with { Normal = 0, Colour = 0 } == place;

        // With free set it looks for an unclaimed vertex, otherwise for a claimed one with this
        // normal and colour.
        int Find(in Vertex place, uint normal, uint colour, bool free)
        {
            for (int i = Chain(place); i >= 0; i = nextAt[i])
            {
                if ((free ? !taken[i] : taken[i] && all[i].Normal == normal && all[i].Colour == colour) && IsAt(i, place))
                {
                    return i;
                }
            }
            return -1;
        }

        int Add(in Vertex place)
        {
            // The new vertex points to the old head and takes its place. A triangle adds three at
            // most, so the count stays within corners.
            ref int first = ref Chain(place);
            (all[count], nextAt[count], taken[count]) = (place, first, false);
            return first = count++;
        }

        // Accepts a vertex that carries another triangle's normal, because the first two corners
        // do not supply one.
        int Any(in Vertex place)
        {
            for (int i = Chain(place); i >= 0; i = nextAt[i])
            {
                if (IsAt(i, place))
                {
                    return i;
                }
            }
            return Add(place);
        }
    }

    /// <summary>Room for as many values of each kind as a mesh has corners.</summary>
    private readonly unsafe struct Workspace(int corners) : IDisposable
    {
        /// <summary>
        /// Initialisers, not expression bodies: each block is allocated once, and Dispose frees
        /// that same pointer.
        /// </summary>
        public Vertex* Vertices { get; } = (Vertex*)NativeMemory.Alloc((nuint)corners, (nuint)sizeof(Vertex));
        public bool* Taken { get; } = (bool*)NativeMemory.Alloc((nuint)corners);
        public int* FirstAt { get; } = (int*)NativeMemory.Alloc((nuint)corners, sizeof(int));
        public int* NextAt { get; } = (int*)NativeMemory.Alloc((nuint)corners, sizeof(int));

        public void Dispose()
        {
            NativeMemory.Free(Vertices);
            NativeMemory.Free(Taken);
            NativeMemory.Free(FirstAt);
            NativeMemory.Free(NextAt);
        }
    }

    /// <summary>
    /// The record's value equality is what Share compares by. GpuMesh writes the fields singly,
    /// leaving out those the mesh lacks.
    /// </summary>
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
            // Signed, in two's complement: 1 becomes 511 and -1 becomes 513. The mask keeps a
            // negative value out of its neighbours' bits.
            static uint Bits(float v) => (uint)(int)MathF.Round(Math.Clamp(v, -1, 1) * 511) & 0x3FF;
            return Bits(n.X) | (Bits(n.Y) << 10) | (Bits(n.Z) << 20);
        }

        public static ulong PackWeights(Vector4 w)
        {
            float sum = w.X + w.Y + w.Z + w.W;
            // Scaled to the sum 1, so (2, 2, 0, 0) is stored as 32768 twice. Without any weight
            // the vertex follows its first joint.
            w = sum > 0 ? w / sum : Vector4.UnitX;
            static ulong Bits(float v) => (ulong)(Math.Clamp(v, 0, 1) * 65535 + 0.5f);
            return Bits(w.X) | (Bits(w.Y) << 16) | (Bits(w.Z) << 32) | (Bits(w.W) << 48);
        }
    }
}
