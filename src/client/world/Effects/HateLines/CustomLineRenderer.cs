/*
 * Keeps a list of points and turns it into a strip of two vertices per point that faces the
 * camera. SetVertexCount must come first: it sizes the points and the mesh arrays together, and
 * the setters ignore an index outside that size. The setters change only the stored points.
 * UpdateMesh, which LateFrame runs with the main camera, then writes them into the arrays that
 * Resize made.
 */
namespace gameMainParts;

/// <summary>Makes the mesh of its node a ribbon through some points that faces the camera.</summary>
public sealed class CustomLineRenderer : Behaviour
{
    private const float Tiny = 1e-5f;

    private List<CustomLineVertex> m_points = [];
    private Mesh? m_mesh;

    public void SetVertexCount(int count)
    {
        // The upper bound of 32767 points gives 65534 vertices, so a vertex number still fits in
        // 16 bits.
        count = Math.Clamp(count, 0, short.MaxValue);
        if (count != m_points.Count)
        {
            Resize(count);
        }
    }

    public void SetPosition(int index, float x, float y, float z) => PointAt(index)?.position = new(x, y, z);

    public void SetWidth(int index, float width) => PointAt(index)?.width = width;

    public void SetColor(int index, Colour color) => PointAt(index)?.color = color;

    public void SetWidth(float start, float end)
    {
        for (int i = 0; i < m_points.Count; i++)
        {
            SetWidth(i, float.Lerp(start, end, ShareAt(i)));
        }
    }

    public void SetColor(Colour start, Colour end)
    {
        for (int i = 0; i < m_points.Count; i++)
        {
            SetColor(i, Colour.Mix(start, end, ShareAt(i)));
        }
    }

    public void UpdateMesh(Camera? camera)
    {
        if (camera is null || m_mesh is null || m_points.Count < 2)
        {
            return;
        }
        // The points are in the node's own space, so the eye is brought there too. With a zero
        // "before", the first point simply takes the side of its own segment.
        Vector3 eye = Vector3.Transform(camera.Node.Position, Node.WorldToLocal), before = Vector3.Zero;
        for (int i = 0; i < m_points.Count - 1; i++)
        {
            Vector3 toEye = Unit(eye - m_points[i].position);
            Vector3 side = Unit(Vector3.Cross(m_points[i + 1].position - m_points[i].position, toEye));
            // A joint takes the mean direction of its two segments, so that neighbouring quads
            // share an edge.
            PutPair(m_mesh, i, Unit(before + side), toEye);
            PutPair(m_mesh, i + 1, side, toEye); // stays only for the last point
            before = side;
        }
        m_mesh.RecalculateBounds();
        m_mesh.Changed();
    }

    protected override void Copied() => (m_points, m_mesh) = ([], null);

    protected override void LateFrame() => UpdateMesh(Camera.Main);

    protected override void Destroyed() => Scene.Destroy(m_mesh);

    /// <summary>
    /// Normalizing a zero vector would give NaN. A zero side instead folds both vertices onto their
    /// point, as happens between two equal points.
    /// </summary>
    private static Vector3 Unit(Vector3 vector) => vector.Length() <= Tiny ? Vector3.Zero : Vector3.Normalize(vector);

    private CustomLineVertex? PointAt(int index) => index >= 0 && index < m_points.Count ? m_points[index] : null;

    private float ShareAt(int index) => index / (float)Math.Max(m_points.Count - 1, 1);

    private void Resize(int count)
    {
        // The new list is complete before it is assigned, so PointAt still reads the old points
        // and keeps them. ShareAt below needs the new count.
        m_points = [.. Enumerable.Range(0, count).Select(i => PointAt(i) ?? new())];
        m_mesh ??= new();
        m_mesh.Positions = new Vector3[2 * count];
        m_mesh.Normals = new Vector3[2 * count];
        m_mesh.Colours = new uint[2 * count];
        m_mesh.Uv = [.. Enumerable.Range(0, 2 * count).Select(vertex => new Vector2(ShareAt(vertex / 2), vertex % 2))];
        IEnumerable<int> firstVertices = Enumerable.Range(0, Math.Max(count - 1, 0)).Select(static segment => 2 * segment);
        // Two triangles for each segment: 3 points give 0,1,2, 1,3,2 and then 2,3,4, 3,5,4.
        m_mesh.Parts = [[.. firstVertices.SelectMany(static k => (int[])[k, k + 1, k + 2, k + 1, k + 3, k + 2])]];
        m_mesh.Changed();
        Node.Get<MeshRenderer>()?.Mesh = m_mesh;
    }

    private void PutPair(Mesh mesh, int index, Vector3 side, Vector3 normal)
    {
        CustomLineVertex point = m_points[index];
        mesh.Positions[2 * index] = point.position - side * point.width / 2;
        mesh.Positions[2 * index + 1] = point.position + side * point.width / 2;
        mesh.Normals[2 * index] = mesh.Normals[2 * index + 1] = normal;
        mesh.Colours[2 * index] = mesh.Colours[2 * index + 1] = point.color.ToRgba32();
    }
}
