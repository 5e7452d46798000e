using SharpGLTF.Schema2;

namespace Engine;

/// <summary>Turns a mesh of a glTF file into one of ours. Its primitives become parts, in their order.</summary>
/// <remarks>Every array is made once, in its final size: the garbage of a worker stops the frame too when it is collected.</remarks>
internal sealed class MeshReader
{
    private readonly IReadOnlyList<MeshPrimitive> _primitives;
    private readonly ModelRoom _room;

    /// <summary>Where the corners of each primitive begin, and last the number of all.</summary>
    private readonly int[] _starts;

    private MeshReader(IReadOnlyList<MeshPrimitive> primitives, ModelRoom room)
    {
        (_primitives, _room) = (primitives, room);
        _starts = new int[primitives.Count + 1];
        for (int p = 0; p < primitives.Count; p++)
        {
            int count = primitives[p].GetVertexAccessor("POSITION")?.Count ?? 0;
            if (count < 0 || count > _room.FileBytes)
            {
                throw new InvalidDataException($"It claims to have {count} corners.");
            }
            _starts[p + 1] = checked(_starts[p] + count);
        }
    }

    public static Mesh Read(SharpGLTF.Schema2.Mesh source, Skin? skin, ModelRoom room)
    {
        var reader = new MeshReader(source.Primitives, room);
        var mesh = new Mesh
        {
            Name = source.Name ?? $"Mesh{source.LogicalIndex}",
            Positions = reader.Take("POSITION", static a => a.AsVector3Array(), ModelReader.Mirror, default),
            Normals = reader.Take("NORMAL", static a => a.AsVector3Array(), ModelReader.Mirror, Vector3.UnitY),
            Colours = reader.Take("COLOR_0", static a => a.AsColorArray(1), static c => new Colour(c.X, c.Y, c.Z, c.W).ToRgba32(), uint.MaxValue),
            Uv = reader.Take("TEXCOORD_0", static a => a.AsVector2Array(), Upright, default),
            Uv2 = reader.Take("TEXCOORD_1", static a => a.AsVector2Array(), Upright, default),
            Parts = [.. Enumerable.Range(0, source.Primitives.Count).Select(reader.Triangles)],
        };
        if (skin is not null && reader.Has("JOINTS_0") && reader.Has("WEIGHTS_0"))
        {
            mesh.Joints = reader.Take("JOINTS_0", static a => a.AsVector4Array(),
                static j => Joint(j.X) | Joint(j.Y) << 8 | Joint(j.Z) << 16 | Joint(j.W) << 24, 0u);
            mesh.Weights = reader.Take("WEIGHTS_0", static a => a.AsVector4Array(), static w => w, Vector4.UnitX);
            mesh.JointNames = [.. skin.Joints.Select(ModelReader.NameOf)];
            mesh.BindPoses = [.. skin.InverseBindMatrices.Select(ModelReader.Mirror)];
        }
        mesh.RecalculateBounds();
        mesh.Prepare();
        return mesh;
    }

    private static uint Joint(float number) => (uint)Math.Clamp(number, 0, 255);

    private static Vector2 Upright(Vector2 uv) => new(uv.X, 1 - uv.Y);

    private bool Has(string attribute) => _primitives.Any(p => p.VertexAccessors.ContainsKey(attribute));

    /// <param name="otherwise">Parts of one mesh may differ in what their corners have.</param>
    /// <returns>Empty when none has it.</returns>
    private TTo[] Take<TFrom, TTo>(string attribute, Func<Accessor, IReadOnlyList<TFrom>> values, Func<TFrom, TTo> convert, TTo otherwise) where TTo : unmanaged
    {
        if (!Has(attribute))
        {
            return [];
        }
        TTo[] all = _room.Array<TTo>(_starts[^1]);
        for (int p = 0; p < _primitives.Count; p++)
        {
            Span<TTo> into = all.AsSpan(_starts[p].._starts[p + 1]);
            IReadOnlyList<TFrom> from = _primitives[p].GetVertexAccessor(attribute) is { } accessor ? values(accessor) : [];
            int count = Math.Min(from.Count, into.Length);
            for (int i = 0; i < count; i++)
            {
                into[i] = convert(from[i]);
            }
            into[count..].Fill(otherwise);
        }
        return all;
    }

    private int[] Triangles(int part)
    {
        int first = _starts[part], corners = _starts[part + 1] - first;
        if (corners == 0)
        {
            return [];
        }
        MeshPrimitive primitive = _primitives[part];
        int told = primitive.IndexAccessor?.Count ?? corners;
        if (told < 0 || told > _room.FileBytes)
        {
            throw new InvalidDataException($"It claims to have {told} corners in its triangles.");
        }
        int[] numbers = _room.Array<int>(primitive.DrawPrimitiveType == PrimitiveType.TRIANGLES ? told : told * 3);
        int at = 0;
        foreach ((int a, int b, int c) in primitive.GetTriangleIndices())
        {
            // The last corner stays last: it carries the light of a facet.
            (numbers[at], numbers[at + 1], numbers[at + 2]) = (first + b, first + a, first + c);
            at += 3;
        }
        return at == numbers.Length ? numbers : numbers[..at];
    }
}
