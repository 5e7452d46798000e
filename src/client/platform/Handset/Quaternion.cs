namespace wrap;

/// <summary>A rotation that can be read from and written to the game's own matrix.</summary>
public sealed class Quaternion(float x, float y, float z, float w)
{
    private const float DegreesPerRadian = 57.29578f;

    private System.Numerics.Quaternion m_quat = new(x, y, z, w);

    public Quaternion() : this(0, 0, 0, 1)
    {
    }

    /// <summary>Throws when the matrix looks straight up or down, where its angles are not unique.</summary>
    [Spare]
    public void fromMatrix(zq3d.Matrix m)
    {
        if (!m.getRotationZXY(new zq3d.Vector3D()))
        {
            throw new InvalidOperationException("The matrix looks straight up or down.");
        }
        Vector3 at = Vector3.Normalize(m.getAt().getEngine());
        Vector3 right = Vector3.Normalize(Vector3.Cross(m.getUp().getEngine(), at));
        Vector3 up = Vector3.Cross(at, right);
        m_quat = System.Numerics.Quaternion.CreateFromRotationMatrix(
            new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, at.X, at.Y, at.Z, 0, 0, 0, 0, 1));
    }

    [Spare]
    public void slerp(Quaternion q1, Quaternion q2, float f) => m_quat = System.Numerics.Quaternion.Slerp(q1.m_quat, q2.m_quat, f);

    /// <summary>The matrix loses its translation.</summary>
    [Spare]
    public void toMatrix(zq3d.Matrix m)
    {
        System.Numerics.Quaternion q = m_quat.W < 0 ? -m_quat : m_quat;
        float sine = new Vector3(q.X, q.Y, q.Z).Length();
        m.setIdentity();
        if (sine > 0)
        {
            m.rotate(q.X / sine, q.Y / sine, q.Z / sine, 2 * MathF.Atan2(sine, q.W) * DegreesPerRadian);
        }
    }
}
