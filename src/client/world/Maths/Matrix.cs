namespace zq3d;

/// <summary>An affine transform in the game's own space.</summary>
public sealed class Matrix
{
    public Vector3D m_right = new(1, 0, 0);
    public Vector3D m_up = new(0, 1, 0);
    public Vector3D m_at = new(0, 0, 1);
    public Vector3D m_pos = new();

    public Matrix()
    {
    }

    public Matrix(Matrix? m) => copyFrom(m);

    public Vector3D getRight() => m_right;

    public Vector3D getUp() => m_up;

    public Vector3D getAt() => m_at;

    public Vector3D getPos() => m_pos;

    public void copyFrom(Matrix? src) => NotBuilt.Yet();

    public void setIdentity() => NotBuilt.Yet();

    public void set(float[] src) => NotBuilt.Yet();

    public void get(float[] result) => NotBuilt.Yet();

    public void set(int index, float v) => NotBuilt.Yet();

    public float get(int index) => NotBuilt.Yet<float>();

    public void invert() => NotBuilt.Yet();

    public void scale(float x, float y, float z) => NotBuilt.Yet();

    public void rotate(float x, float y, float z, float angle) => NotBuilt.Yet();

    public void rotate(Vector3D axis, float angle) => NotBuilt.Yet();

    public void translate(float x, float y, float z) => NotBuilt.Yet();

    public void multiply(Matrix a, Matrix b) => NotBuilt.Yet();

    public void transVector(Vector3D from, Vector3D into) => NotBuilt.Yet();

    public void lookAt(Vector3D position, Vector3D look, Vector3D up) => NotBuilt.Yet();

    public bool getRotationZXY(Vector3D result) => NotBuilt.Yet<bool>();
}
