using SharpGLTF.Schema2;

namespace Engine;

/// <summary>Turns a mesh of a glTF file into one of ours. Its primitives become parts, in their order.</summary>
internal sealed class MeshReader(AssetFile file)
{
    private readonly List<Vector3> _positions = [], _normals = [];
    private readonly List<uint> _colours = [], _joints = [];
    private readonly List<Vector2> _uv = [], _uv2 = [];
    private readonly List<Vector4> _weights = [];

    public Mesh Read(SharpGLTF.Schema2.Mesh source, Skin? skin)
    {
        var parts = new List<int[]>();
        foreach (MeshPrimitive primitive in source.Primitives)
        {
            int first = _positions.Count;
            if (!Take(primitive, "POSITION", _positions, static a => a.AsVector3Array(), ModelReader.Mirror))
            {
                parts.Add([]);
                continue;
            }
            Take(primitive, "NORMAL", _normals, static a => a.AsVector3Array(), ModelReader.Mirror);
            Take(primitive, "COLOR_0", _colours, static a => a.AsColorArray(1), static c => new Colour(c.X, c.Y, c.Z, c.W).ToRgba32());
            Take(primitive, "TEXCOORD_0", _uv, static a => a.AsVector2Array(), static t => new Vector2(t.X, 1 - t.Y));
            Take(primitive, "TEXCOORD_1", _uv2, static a => a.AsVector2Array(), static t => new Vector2(t.X, 1 - t.Y));
            Take(primitive, "JOINTS_0", _joints, static a => a.AsVector4Array(), static j => Joint(j.X) | Joint(j.Y) << 8 | Joint(j.Z) << 16 | Joint(j.W) << 24);
            Take(primitive, "WEIGHTS_0", _weights, static a => a.AsVector4Array(), static w => w);
            Fill(_normals, Vector3.UnitY);
            Fill(_colours, uint.MaxValue);
            Fill(_uv, default);
            Fill(_uv2, default);
            Fill(_joints, 0u);
            Fill(_weights, Vector4.UnitX);
            // The last corner stays last: it carries the light of a facet.
            parts.Add([.. primitive.GetTriangleIndices().SelectMany(t => (int[])[first + t.Item2, first + t.Item1, first + t.Item3])]);
        }
        bool Any(string attribute) => source.Primitives.Any(p => p.VertexAccessors.ContainsKey(attribute));
        var mesh = new Mesh
        {
            Name = source.Name ?? $"Mesh{source.LogicalIndex}",
            Positions = [.. _positions],
            Normals = Any("NORMAL") ? [.. _normals] : [],
            Colours = Any("COLOR_0") ? [.. _colours] : [],
            Uv = Any("TEXCOORD_0") ? [.. _uv] : [],
            Uv2 = Any("TEXCOORD_1") ? [.. _uv2] : [],
            Parts = [.. parts],
        };
        if (skin is not null && Any("JOINTS_0") && Any("WEIGHTS_0"))
        {
            mesh.Joints = [.. _joints];
            mesh.Weights = [.. _weights];
            mesh.JointNames = [.. skin.Joints.Select(ModelReader.NameOf)];
            mesh.BindPoses = [.. skin.InverseBindMatrices.Select(ModelReader.Mirror)];
        }
        Clear();
        mesh.RecalculateBounds();
        mesh.Prepare();
        return mesh;
    }

    private static uint Joint(float number) => (uint)Math.Clamp(number, 0, 255);

    private bool Take<TFrom, TTo>(MeshPrimitive primitive, string attribute, List<TTo> into, Func<Accessor, IReadOnlyList<TFrom>> values, Func<TFrom, TTo> convert)
    {
        if (primitive.GetVertexAccessor(attribute) is not { } accessor)
        {
            return false;
        }
        if (accessor.Count > file.Bytes.Length)
        {
            throw new InvalidDataException($"It claims to have {accessor.Count} corners.");
        }
        IReadOnlyList<TFrom> from = values(accessor);
        into.EnsureCapacity(into.Count + from.Count);
        for (int i = 0; i < from.Count; i++)
        {
            into.Add(convert(from[i]));
        }
        return true;
    }

    /// <summary>Parts of one mesh may differ in what their corners have.</summary>
    private void Fill<T>(List<T> values, T with)
    {
        while (values.Count < _positions.Count)
        {
            values.Add(with);
        }
    }

    private void Clear()
    {
        _positions.Clear();
        _normals.Clear();
        _colours.Clear();
        _uv.Clear();
        _uv2.Clear();
        _joints.Clear();
        _weights.Clear();
    }
}
