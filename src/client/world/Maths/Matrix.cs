namespace zq3d;

/// <summary>
/// An affine transform in the game's own space: where its axes and its origin lie. It keeps its four vectors for life; who changes
/// one changes the matrix.
/// </summary>
/// <remarks>Angles that go in are degrees, angles that come out radians.</remarks>
public sealed partial class Matrix
{
    private const int ElementCount = 16;
    private const int StoredCount = 12;

    /// <summary>Scratch values of <see cref="slerp"/>. Main thread.</summary>
    private static readonly wrap.Quaternion s_from = new(), s_to = new();

    private readonly Vector3D m_right = new(1, 0, 0);
    public readonly Vector3D m_up = new(0, 1, 0);
    public readonly Vector3D m_at = new(0, 0, 1);
    private readonly Vector3D m_pos = new();

    public Matrix()
    {
    }

    public Matrix(int ignored)
    {
    }

    public Matrix(Matrix? m) => copyFrom(m);

    public Matrix(Transform? t) => copyFrom(t);

    public Matrix(Matrix4x4 m) => copyFrom(m);

    public Vector3D getRight() => m_right;

    public Vector3D getUp() => m_up;

    public Vector3D getAt() => m_at;

    public Vector3D getPos() => m_pos;

    [Spare]
    public Transform getNative() => new(this);

    public void copyFrom(Matrix? src)
    {
        if (src is null)
        {
            setIdentity();
        }
        else
        {
            Set(src.m_right.m_value, src.m_up.m_value, src.m_at.m_value, src.m_pos.m_value);
        }
    }

    public void copyFrom(Transform? src) => copyFrom(src?.m_matrix);

    public void copyFrom(Matrix4x4 src) =>
        Set(new(src.M11, src.M12, src.M13), new(src.M21, src.M22, src.M23), new(src.M31, src.M32, src.M33), new(src.M41, src.M42, src.M43));

    /// <summary>The engine keeps the axes in rows.</summary>
    public Matrix4x4 getEngine()
    {
        (Vector3 r, Vector3 u, Vector3 a, Vector3 p) = (m_right.m_value, m_up.m_value, m_at.m_value, m_pos.m_value);
        return new(r.X, r.Y, r.Z, 0, u.X, u.Y, u.Z, 0, a.X, a.Y, a.Z, 0, p.X, p.Y, p.Z, 1);
    }

    public void setIdentity() => Set(Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, Vector3.Zero);

    /// <param name="src">Row by row: right, up, at and pos of x, then of y and z.</param>
    [Spare]
    public void set(float[] src)
    {
        for (int i = 0; i < StoredCount; i++)
        {
            Column(i).set(i / 4, src[i]);
        }
    }

    [Spare]
    public void get(float[] result)
    {
        for (int i = 0; i < ElementCount; i++)
        {
            result[i] = get(i);
        }
    }

    /// <summary>The last row cannot be set.</summary>
    [Spare]
    public void set(int index, float v)
    {
        if (Checked(index) < StoredCount)
        {
            Column(index).set(index / 4, v);
        }
    }

    [Spare]
    public float get(int index) => Checked(index) < StoredCount ? Column(index).get(index / 4) : index == ElementCount - 1 ? 1 : 0;

    public void setTranslation(float x, float y, float z) => m_pos.set(x, y, z);

    [Spare]
    public void getTranslation(Vector3D result) => result.copyFrom(m_pos);

    /// <summary>Along the matrix's own axes.</summary>
    [Spare]
    public void translate(float x, float y, float z) => m_pos.m_value += Turn(new(x, y, z));

    [Spare]
    public void translate(Vector3D v) => m_pos.m_value += Turn(v.m_value);

    /// <summary>Stretches along the axes of the outer space; the place stays.</summary>
    [Spare]
    public void scale(float x, float y, float z)
    {
        var factors = new Vector3(x, y, z);
        Set(m_right.m_value * factors, m_up.m_value * factors, m_at.m_value * factors, m_pos.m_value);
    }

    [Spare]
    public void setScale(float x, float y, float z) => Set(new(x, 0, 0), new(0, y, 0), new(0, 0, z), Vector3.Zero);

    /// <summary>Applies a first, then b. Either may be this matrix.</summary>
    public void multiply(Matrix a, Matrix b) =>
        Set(b.Turn(a.m_right.m_value), b.Turn(a.m_up.m_value), b.Turn(a.m_at.m_value), b.m_pos.m_value + b.Turn(a.m_pos.m_value));

    /// <summary>Applies m before this.</summary>
    public void multiply(Matrix m) => multiply(m, this);

    /// <summary>Both may be the same vector.</summary>
    [Spare]
    public void transVector(Vector3D from, Vector3D into) => into.m_value = Turn(from.m_value) + m_pos.m_value;

    /// <summary>Without the translation.</summary>
    [Spare]
    public void transRotation(Vector3D from, Vector3D into) => into.m_value = Turn(from.m_value);

    /// <summary>Nothing when the lengths differ.</summary>
    [Spare]
    public void transforms(Vector3D[] from, Vector3D[] into)
    {
        for (int i = 0; from.Length == into.Length && i < from.Length; i++)
        {
            transVector(from[i], into[i]);
        }
    }

    /// <summary>From the world into the view of someone at a place. The view's y axis points down.</summary>
    public void lookAt(Vector3D position, Vector3D look, Vector3D up)
    {
        m_at.sub(look, position);
        m_at.normalize();
        m_right.cross(m_at, up);
        m_right.normalize();
        m_up.cross(m_at, m_right);
        m_pos.copyFrom(position);
        invert();
    }

    /// <summary>A flat matrix, which has no inverse, stays as it is.</summary>
    public void invert()
    {
        if (Matrix4x4.Invert(getEngine(), out Matrix4x4 inverse))
        {
            copyFrom(inverse);
        }
    }

    /// <param name="d">0 for a to 1 for b.</param>
    [Spare]
    public void slerp(Matrix a, Matrix b, float d)
    {
        s_from.fromMatrix(a);
        s_to.fromMatrix(b);
        s_from.slerp(s_from, s_to, d);
        Vector3 place = Vector3.Lerp(a.m_pos.m_value, b.m_pos.m_value, Math.Clamp(d, 0, 1));
        s_from.toMatrix(this);
        m_pos.m_value = place;
    }

    private void Set(Vector3 right, Vector3 up, Vector3 at, Vector3 pos) =>
        (m_right.m_value, m_up.m_value, m_at.m_value, m_pos.m_value) = (right, up, at, pos);

    private Vector3 Turn(Vector3 v) => m_right.m_value * v.X + m_up.m_value * v.Y + m_at.m_value * v.Z;

    [Spare]
    private Vector3D Column(int index) => (index % 4) switch
    {
        0 => m_right,
        1 => m_up,
        2 => m_at,
        _ => m_pos,
    };

    private static int Checked(int index) =>
        index is >= 0 and < ElementCount ? index : throw new ArgumentOutOfRangeException(nameof(index));
}
