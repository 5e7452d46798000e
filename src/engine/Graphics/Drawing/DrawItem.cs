namespace Engine;

/// <summary>One part of a mesh, or some quads of a stream, that a camera sees.</summary>
internal struct DrawItem
{
    public Surface Surface;
    public Renderer? Renderer;
    public GpuMesh? Mesh;

    /// <summary>Stands in for the mesh where the vertices are made anew each frame.</summary>
    public QuadStream? Stream;

    /// <summary>The part of the mesh, or the first quad.</summary>
    public int Part;

    /// <summary>How many quads.</summary>
    public int Count;

    /// <summary>Where its first bone lies; -1 for a rigid mesh, which has <see cref="Place"/> instead.</summary>
    public int Bones;

    public Matrix4x4 Place;

    /// <summary>The glow around it, which comes after everything solid.</summary>
    public bool IsOutline;

    /// <summary>Quads without a texture become round spots.</summary>
    public bool SoftSpots;

    /// <summary>Quads that lie in the faces of the ground.</summary>
    public bool OnGround;

    /// <summary>Near enough for shadows to fall on it.</summary>
    public bool Shadowed;

    public readonly bool Fits(in DrawItem other) =>
        Mesh is not null && Mesh == other.Mesh && Part == other.Part && Shadowed == other.Shadowed && IsOutline == other.IsOutline
            && Bones >= 0 == other.Bones >= 0 && Surface.Fits(other.Surface);
}
