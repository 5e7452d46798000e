using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Place, turn and size. Left-handed: x right, y up, z forward. Matrices keep the images of the axes in rows.</summary>
public sealed partial class Node
{
    private Vector3 _position;
    private Quaternion _rotation = Quaternion.Identity;
    private Vector3 _scale = Vector3.One;
    private Matrix4x4 _world = Matrix4x4.Identity;
    private bool _worldIsOld;

    /// <summary>Changes whenever the place in the world may have changed. Ask for <see cref="LocalToWorld"/> first.</summary>
    public int MoveCount { get; private set; }

    /// <summary>Runs once for each look at <see cref="LocalToWorld"/> that has become old. Main thread; must not look again at once.</summary>
    internal event Action? Moved;

    public Vector3 LocalPosition
    {
        get => _position;
        set
        {
            if (_position != value)
            {
                _position = value;
                MarkMoved();
            }
        }
    }

    public Quaternion LocalRotation
    {
        get => _rotation;
        set
        {
            if (_rotation != value)
            {
                _rotation = value;
                MarkMoved();
            }
        }
    }

    public Vector3 LocalScale
    {
        get => _scale;
        set
        {
            if (_scale != value)
            {
                _scale = value;
                MarkMoved();
            }
        }
    }

    /// <summary>Degrees, see <see cref="Angles"/>.</summary>
    public Vector3 LocalEuler
    {
        get => Angles.ToEuler(_rotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent is null ? value : Vector3.Transform(value, Parent.WorldToLocal);
    }

    public Quaternion Rotation
    {
        get => Parent is null ? _rotation : Parent.Rotation * _rotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 Euler
    {
        get => Angles.ToEuler(Rotation);
        set => Rotation = Angles.ToRotation(value);
    }

    public Vector3 WorldScale => Parent is null ? _scale : Parent.WorldScale * _scale;

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Matrix4x4 LocalToWorld => World;

    /// <summary>Where the matrix lies: thousands of bones ask for theirs in every frame, and copies cost more than the sums.</summary>
    private ref Matrix4x4 World
    {
        get
        {
            if (_worldIsOld)
            {
                _worldIsOld = false;
                if (Parent is { } parent)
                {
                    Below(ref parent.World);
                }
                else
                {
                    _world = Local;
                }
            }
            return ref _world;
        }
    }

    /// <summary>All zeros when an axis is scaled to nothing.</summary>
    public Matrix4x4 WorldToLocal => Matrix4x4.Invert(LocalToWorld, out Matrix4x4 inverse) ? inverse : default;

    private Matrix4x4 Local
    {
        get
        {
            Matrix4x4 m = Matrix4x4.CreateFromQuaternion(_rotation);
            return new(
                m.M11 * _scale.X, m.M12 * _scale.X, m.M13 * _scale.X, 0,
                m.M21 * _scale.Y, m.M22 * _scale.Y, m.M23 * _scale.Y, 0,
                m.M31 * _scale.Z, m.M32 * _scale.Z, m.M33 * _scale.Z, 0,
                _position.X, _position.Y, _position.Z, 1);
        }
    }

    /// <summary>The local matrix times the parent's. Both are without perspective, which spares a quarter of the sums.</summary>
    private void Below(ref Matrix4x4 parent)
    {
        Quaternion q = _rotation;
        float xx = q.X * q.X, yy = q.Y * q.Y, zz = q.Z * q.Z, xy = q.X * q.Y, xz = q.X * q.Z, yz = q.Y * q.Z, wx = q.W * q.X, wy = q.W * q.Y, wz = q.W * q.Z;
        Vector4 x = parent.GetRow(0), y = parent.GetRow(1), z = parent.GetRow(2);
        ref Vector4 rows = ref Unsafe.As<Matrix4x4, Vector4>(ref _world);
        rows = _scale.X * ((1 - 2 * (yy + zz)) * x + 2 * (xy + wz) * y + 2 * (xz - wy) * z);
        Unsafe.Add(ref rows, 1) = _scale.Y * (2 * (xy - wz) * x + (1 - 2 * (xx + zz)) * y + 2 * (yz + wx) * z);
        Unsafe.Add(ref rows, 2) = _scale.Z * (2 * (xz + wy) * x + 2 * (yz - wx) * y + (1 - 2 * (xx + yy)) * z);
        Unsafe.Add(ref rows, 3) = _position.X * x + _position.Y * y + _position.Z * z + parent.GetRow(3);
    }

    /// <summary>All three at once: for bones, which change every frame.</summary>
    public void SetLocalPose(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        _position = position;
        _rotation = rotation;
        _scale = scale;
        MarkMoved();
    }

    public void LookAt(Vector3 point, Vector3? up = null)
    {
        Vector3 forward = point - Position;
        if (forward.LengthSquared() < 1e-12f)
        {
            return;
        }
        forward = Vector3.Normalize(forward);
        Vector3 right = Vector3.Cross(up ?? Vector3.UnitY, forward);
        if (right.LengthSquared() < 1e-8f)
        {
            right = Vector3.Cross(Math.Abs(forward.Y) > 0.9f ? Vector3.UnitZ : Vector3.UnitY, forward);
        }
        right = Vector3.Normalize(right);
        Vector3 above = Vector3.Cross(forward, right);
        Rotation = Quaternion.CreateFromRotationMatrix(new(
            right.X, right.Y, right.Z, 0, above.X, above.Y, above.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>Turns about its own axes.</summary>
    public void Turn(Vector3 localEuler) => LocalRotation = _rotation * Angles.ToRotation(localEuler);

    private void SetWorld(in Matrix4x4 world)
    {
        Matrix4x4 local = Parent is null ? world : world * Parent.WorldToLocal;
        if (Matrix4x4.Decompose(local, out Vector3 scale, out Quaternion rotation, out Vector3 position))
        {
            SetLocalPose(position, rotation, scale);
        }
        else
        {
            LocalPosition = local.Translation;
        }
    }

    private void MarkMoved()
    {
        MoveCount++;
        // Whoever is old has only old ones below: a fresh matrix needs fresh ones above.
        if (_worldIsOld)
        {
            return;
        }
        _worldIsOld = true;
        Moved?.Invoke();
        foreach (Node child in _children)
        {
            child.MarkMoved();
        }
    }
}
