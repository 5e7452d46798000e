/*
 * Read makes one reader per mesh, whose constructor lays the corners of all primitives end to end
 * and keeps their starts in _starts. Take then fills one array per attribute over all these
 * corners, and Triangles makes one array of corner numbers per primitive, shifted by the same
 * starts. Because they share _starts, a corner number means the same corner in each filled array.
 * The data is mirrored on the way in, so positions, normals, bind poses and the order of triangle
 * corners have to change together.
 */
using System.Text.Json;

namespace Engine;

/// <summary>Turns a mesh of a glTF file into one of ours. Its primitives become parts, in their order.</summary>
/// <remarks>Every array is made once, in its final size: the garbage of a worker stops the frame too when it is collected.</remarks>
internal sealed class MeshReader
{
    private const int Triangle = 4, Strip = 5, Fan = 6;

    private readonly GltfFile _file;
    private readonly JsonElement[] _primitives;
    private readonly ModelRoom _room;

    /// <summary>Where the corners of each primitive begin, and last the number of all.</summary>
    private readonly int[] _starts;

    private MeshReader(GltfFile file, JsonElement mesh, ModelRoom room)
    {
        (_file, _primitives, _room) = (file, GltfFile.List(mesh, "primitives"), room);
        _starts = new int[_primitives.Length + 1];
        for (int p = 0; p < _primitives.Length; p++)
        {
            // The positions decide how many corners a primitive has, and one without them has
            // none. Counts of 4 and 3 give the starts 0, 4 and 7. A sum too large for an int
            // throws instead of wrapping round.
            _starts[p + 1] = checked(_starts[p] + (Rows(p, "POSITION")?.Count ?? 0));
        }
    }

    /// <param name="nodes">Their names.</param>
    public static Mesh Read(GltfFile file, JsonElement source, string name, JsonElement? skin, string[] nodes, ModelRoom room)
    {
        var reader = new MeshReader(file, source, room);
        var mesh = new Mesh
        {
            Name = name,
            Positions = reader.Take<Vector3, Vector3>("POSITION", ModelReader.Mirror, default),
            Normals = reader.Take<Vector3, Vector3>("NORMAL", ModelReader.Mirror, Vector3.UnitY),
            Colours = reader.Take<Vector4, uint>("COLOR_0", static c => new Colour(c.X, c.Y, c.Z, c.W).ToRgba32(), uint.MaxValue),
            Uv = reader.Take<Vector2, Vector2>("TEXCOORD_0", Upright, default),
            Uv2 = reader.Take<Vector2, Vector2>("TEXCOORD_1", Upright, default),
            Parts = [.. Enumerable.Range(0, reader._primitives.Length).Select(reader.Triangles)],
        };
        // Skinning needs a skin and both attributes, though different primitives may bring them.
        // Take fills the gaps of the others.
        if (skin is { } bones && reader.Has("JOINTS_0") && reader.Has("WEIGHTS_0"))
        {
            // Four joint numbers share one uint, the first in the lowest byte: 1, 2, 3 and 0
            // become 0x00030201.
            mesh.Joints = reader.Take<Vector4, uint>("JOINTS_0",
                static j => Joint(j.X) | Joint(j.Y) << 8 | Joint(j.Z) << 16 | Joint(j.W) << 24, 0u);
            // A corner without weights hangs wholly on its first joint, which is number 0 where
            // the joints are missing too.
            mesh.Weights = reader.Take<Vector4, Vector4>("WEIGHTS_0", static w => w, Vector4.UnitX);
            JsonElement[] joints = GltfFile.List(bones, "joints");
            mesh.JointNames = [.. joints.Select(joint => nodes[joint.GetInt32()])];
            // Without matrices, or with fewer than there are joints, the remaining joints get the
            // identity, so BindPoses is as long as JointNames.
            GltfRows? poses = GltfFile.Number(bones, "inverseBindMatrices") is >= 0 and int rows ? file.Rows(rows) : null;
            mesh.BindPoses = [.. joints.Select((_, i) => ModelReader.Mirror(i < poses?.Count ? poses.Value.Read<Matrix4x4>(i) : Matrix4x4.Identity))];
        }
        mesh.RecalculateBounds();
        mesh.Prepare();
        return mesh;
    }

    /// <summary>
    /// The clamp keeps a number within its byte, so that it cannot spill into the neighbour when
    /// the four are packed.
    /// </summary>
    private static uint Joint(float number) => (uint)Math.Clamp(number, 0, 255);

    /// <summary>
    /// glTF counts v from the top of the picture, so 0.25 becomes 0.75 here.
    /// </summary>
    private static Vector2 Upright(Vector2 uv) => new(uv.X, 1 - uv.Y);

    private bool Has(string attribute) => Array.Exists(_primitives, p => p.GetProperty("attributes").TryGetProperty(attribute, out _));

    private GltfRows? Rows(int part, string attribute) =>
        GltfFile.Number(_primitives[part].GetProperty("attributes"), attribute) is >= 0 and int rows ? _file.Rows(rows) : null;

    /// <param name="otherwise">Parts of one mesh may differ in what their corners have.</param>
    /// <returns>Empty when none has it.</returns>
    private TTo[] Take<TFrom, TTo>(string attribute, Func<TFrom, TTo> convert, TTo otherwise) where TFrom : unmanaged where TTo : unmanaged
    {
        // One primitive with the attribute is enough to fill the array for all corners. If none
        // has it, no room is spent on it.
        if (!Has(attribute))
        {
            return [];
        }
        TTo[] all = _room.Array<TTo>(_starts[^1]);
        for (int p = 0; p < _primitives.Length; p++)
        {
            Span<TTo> into = all.AsSpan(_starts[p].._starts[p + 1]);
            GltfRows from = Rows(p, attribute) ?? default;
            // The attribute may have fewer or more rows than there are positions. Surplus rows are
            // ignored, and corners without a row get the value of otherwise.
            int count = Math.Min(from.Count, into.Length);
            for (int i = 0; i < count; i++)
            {
                into[i] = convert(from.Read<TFrom>(i));
            }
            into[count..].Fill(otherwise);
        }
        return all;
    }

    private int[] Triangles(int part)
    {
        // A primitive without a mode is a list of triangles, as glTF has it.
        int first = _starts[part], corners = _starts[part + 1] - first, kind = GltfFile.Number(_primitives[part], "mode", Triangle);
        GltfRows? order = GltfFile.Number(_primitives[part], "indices") is >= 0 and int rows ? _file.Rows(rows) : null;
        // Seven corners make two triangles in a list, with one left over, but five in a strip or a
        // fan. Points and lines make none, yet still give an empty part, so that parts and
        // materials keep matching by place.
        int told = order?.Count ?? corners, triangles = kind == Triangle ? told / 3 : kind is Strip or Fan ? Math.Max(told - 2, 0) : 0;
        int[] numbers = _room.Array<int>(triangles * 3);
        // In a strip each second triangle swaps two corners to keep its winding: 0, 1, 2 is
        // followed by 1, 3, 2. A fan starts with 1, 2, 0. Below, a and b change places to undo the
        // flip that mirroring causes, so a list's first triangle is stored as 1, 0, 2.
        for (int i = 0; i < triangles; i++)
        {
            (int a, int b, int c) = kind switch
            {
                Triangle => (i * 3, i * 3 + 1, i * 3 + 2),
                Strip => (i, i + 1 + i % 2, i + 2 - i % 2),
                _ => (i + 1, i + 2, 0),
            };
            // The last corner stays last: it carries the light of a facet.
            (numbers[i * 3], numbers[i * 3 + 1], numbers[i * 3 + 2]) = (Corner(b), Corner(a), Corner(c));
        }
        return numbers;

        int Corner(int place)
        {
            int corner = order?.ReadWhole(place) ?? place;
            // As a uint a negative number becomes huge, so one comparison checks both ends. The
            // file counts corners within the primitive, hence the check comes before the start is
            // added.
            return (uint)corner < (uint)corners ? first + corner : throw new InvalidDataException("A triangle has a corner that is missing.");
        }
    }
}
