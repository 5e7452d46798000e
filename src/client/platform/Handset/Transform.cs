/*
 * Wraps one zq3d.Matrix and hands nearly every call straight to it, so the rules for angles,
 * indexes and order of multiplication are those of that matrix. The constructor makes the matrix
 * and nothing replaces it later: copying, inverting and multiplying change it in place. Only
 * transpose and equals do work of their own, going through the elements by flat index, 0 to 15,
 * with get and set.
 */
namespace wrap;

/// <summary>A 4 x 4 transform that owns its matrix.</summary>
public sealed class Transform
{
    private const int Size = 4;

    /// <summary>
    /// The reference is fixed but the contents are not: whoever holds it sees, and can make,
    /// changes to this transform.
    /// </summary>
    public readonly zq3d.Matrix m_matrix;

    public Transform() => m_matrix = new();

    public Transform(Transform? t) => m_matrix = new(t);

    public Transform(zq3d.Matrix m) => m_matrix = new(m);

    [Spare]
    public void set(Transform t) => m_matrix.copyFrom(t);

    [Spare]
    public void set(float[] src) => m_matrix.set(src);

    [Spare]
    public void get(float[] result) => m_matrix.get(result);

    [Spare]
    public void set(int index, float value) => m_matrix.set(index, value);

    [Spare]
    public float get(int index) => m_matrix.get(index);

    public void setIdentity() => m_matrix.setIdentity();

    [Spare]
    public void invert() => m_matrix.invert();

    [Spare]
    public void scale(float x, float y, float z) => m_matrix.scale(x, y, z);

    [Spare]
    public void scale(Vector3D v) => m_matrix.scale(v.getX(), v.getY(), v.getZ());

    /// <param name="angle">Degrees.</param>
    public void rotate(float x, float y, float z, float angle) => m_matrix.rotate(x, y, z, angle);

    /// <param name="angle">Degrees.</param>
    public void rotate(Vector3D axis, float angle) => m_matrix.rotate(axis, angle);

    [Spare]
    public void translate(float x, float y, float z) => m_matrix.translate(x, y, z);

    [Spare]
    public void translate(Vector3D pos) => m_matrix.translate(pos);

    /// <summary>Applies a first, then b. Either may be this transform.</summary>
    [Spare]
    public void multiply(Transform a, Transform b) => m_matrix.multiply(a.m_matrix, b.m_matrix);

    /// <summary>Applies the other one before this.</summary>
    [Spare]
    public void multiply(Transform trans) => m_matrix.multiply(trans.m_matrix, m_matrix);

    [Spare]
    public void transVector(Vector3D from, Vector3D into) => m_matrix.transVector(from, into);

    [Spare]
    public void lookAt(Vector3D pos, Vector3D look, Vector3D up) => m_matrix.lookAt(pos, look, up);

    [Spare]
    public void copyFrom(Transform src) => m_matrix.copyFrom(src);

    public void copyFrom(zq3d.Matrix src) => m_matrix.copyFrom(src);

    /// <summary>The last row stays: a matrix has only three of its own.</summary>
    [Spare]
    public void transpose()
    {
        for (int i = 0; i < Size; i++)
        {
            // Stays below i so that each pair is swapped once; a full run would swap it back.
            for (int j = 0; j < i; j++)
            {
                // Kept because the next line overwrites it. For i = 2 and j = 1, elements 6 and 9
                // change places.
                float upper = get(Size * j + i);
                set(Size * j + i, get(Size * i + j));
                set(Size * i + j, upper);
            }
        }
    }

    /// <summary>
    /// Compares exactly, without tolerance, so rounding makes two transforms differ, and one that
    /// holds a NaN does not even equal itself.
    /// </summary>
    [Spare]
    public bool equals(Transform trans)
    {
        for (int i = 0; i < Size * Size; i++)
        {
            if (get(i) != trans.get(i))
            {
                return false;
            }
        }
        return true;
    }

    [Spare]
    public Matrix4x4 getNative() => m_matrix.getEngine();
}
