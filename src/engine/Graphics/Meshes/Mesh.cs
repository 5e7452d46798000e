namespace Engine;

/// <summary>Vertices and triangles. A part is a list of triangles with a material of its own.</summary>
/// <remarks>A triangle faces the side to which (b - a) x (c - a) points. Change the arrays, then call <see cref="Changed"/>.</remarks>
public sealed class Mesh : EngineObject
{
    private Bounds? _ownBounds;
    private Bounds _bounds;
    private int _measured = -1;

    public Vector3[] Positions { get; set; } = [];
    public Vector3[] Normals { get; set; } = [];

    /// <summary>Red in the lowest byte; empty for white.</summary>
    public uint[] Colours { get; set; } = [];

    public Vector2[] Uv { get; set; } = [];
    public Vector2[] Uv2 { get; set; } = [];

    /// <summary>Three vertex numbers a triangle, for each part.</summary>
    public int[][] Parts { get; set; } = [];

    /// <summary>Around all positions, unless it is set: what lies outside the view by this box is not drawn.</summary>
    public Bounds Bounds
    {
        get
        {
            if (_ownBounds is null && _measured != Version)
            {
                RecalculateBounds();
            }
            return _ownBounds ?? _bounds;
        }
        set => _ownBounds = value;
    }

    /// <summary>For a skinned mesh: the joints by name, so that it fits any body that has them.</summary>
    public string[] JointNames { get; set; } = [];

    /// <summary>From mesh space into the space of each joint in the bind pose.</summary>
    public Matrix4x4[] BindPoses { get; set; } = [];

    /// <summary>Four joint numbers a vertex, the first in the lowest byte.</summary>
    public uint[] Joints { get; set; } = [];

    /// <summary>Four weights a vertex, with the sum 1.</summary>
    public Vector4[] Weights { get; set; } = [];

    /// <summary>
    /// A simpler form that is drawn instead from <see cref="FarFrom"/> on, and into shadow maps. Its parts come in the same order; it may lack the
    /// last ones. A skinned one has the same joints.
    /// </summary>
    public Mesh? Far { get; set; }

    /// <summary>In units from the camera.</summary>
    public float FarFrom { get; set; }

    /// <summary>Grows with each change; renderers upload again when it differs.</summary>
    public int Version { get; private set; }

    internal MeshData? Prepared { get; set; }

    internal GpuMesh? Uploaded { get; set; }

    /// <summary>Colliders listen while they are on.</summary>
    internal event Action? Altered;

    public void Changed()
    {
        Version++;
        Altered?.Invoke();
    }

    internal Mesh FormFor(in GatherContext context, Vector3 place) =>
        Far is { } far && far.Live() && (context.Stream is null || (!context.Ortho && context.DistanceTo(place) > FarFrom * Pace.FarShare)) ? far : this;

    /// <summary>Does now, on any thread, what the first drawing would otherwise do on the main thread. For loaders.</summary>
    public void Prepare() => Prepared = new MeshData(this);

    protected override void Release()
    {
        Uploaded?.Free();
        Uploaded = null;
        Prepared = null;
    }

    public void RecalculateBounds()
    {
        Bounds bounds = Bounds.Empty;
        foreach (Vector3 p in Positions)
        {
            bounds = bounds.With(p);
        }
        (_bounds, _measured, _ownBounds) = (bounds, Version, null);
    }

    /// <summary>Smooth normals: vertices that several triangles share get the mean, weighted by area.</summary>
    public void RecalculateNormals()
    {
        var normals = new Vector3[Positions.Length];
        foreach (int[] part in Parts)
        {
            for (int i = 0; i + 2 < part.Length; i += 3)
            {
                Vector3 a = Positions[part[i]], n = Vector3.Cross(Positions[part[i + 1]] - a, Positions[part[i + 2]] - a);
                normals[part[i]] += n;
                normals[part[i + 1]] += n;
                normals[part[i + 2]] += n;
            }
        }
        for (int i = 0; i < normals.Length; i++)
        {
            normals[i] = normals[i].LengthSquared() > 0 ? Vector3.Normalize(normals[i]) : Vector3.UnitY;
        }
        Normals = normals;
    }
}
