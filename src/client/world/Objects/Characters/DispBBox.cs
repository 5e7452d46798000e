namespace yxMobile;

/// <summary>The box around a model, along the axes of the engine's space.</summary>
public sealed class DispBBox(Vector3 modelSize)
{
    public readonly Vector3 m_modelSize = modelSize;
    public Vector3 m_pos, m_cachedAABBoxSize, m_cachedCenter;
    public float m_scale = 1, m_rotate;
    public Bounds m_cachedBounds;

    private Vector3 m_cachedPos;
    private int m_cachedModelScale;
    private bool m_needUpdate = true;

    /// <summary>Moves the box to a place in the game's space.</summary>
    /// <param name="rotate">Degrees.</param>
    /// <param name="modelScale">Percent.</param>
    public void Update(float x, float y, float z, float rotate, int modelScale)
    {
        var place = new Vector3(x, y, z);
        if (!m_needUpdate && place == m_cachedPos && rotate == m_rotate && modelScale == m_cachedModelScale)
        {
            return;
        }
        m_pos = new(-x, y, z);
        m_scale = modelScale / 100f;
        m_rotate = rotate;

        // How far the turned corners reach does not depend on where the model's centre lies.
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(rotate));
        (sin, cos) = (Math.Abs(sin), Math.Abs(cos));
        m_cachedAABBoxSize = m_scale * new Vector3(
            m_modelSize.X * cos + m_modelSize.Z * sin,
            m_modelSize.Y,
            m_modelSize.X * sin + m_modelSize.Z * cos);
        m_cachedCenter = m_pos;
        m_cachedBounds = new(m_pos - m_cachedAABBoxSize / 2, m_pos + m_cachedAABBoxSize / 2);

        m_cachedPos = place;
        m_cachedModelScale = modelScale;
        m_needUpdate = false;
    }
}
