namespace Engine;

/// <summary>What a camera does to its picture before it draws.</summary>
public enum ClearMode
{
    Sky = 1, Colour = 2, DepthOnly = 3, Nothing = 4
}

/// <summary>Looks along its node's forward axis. Cameras draw in the order of <see cref="Depth"/>.</summary>
public sealed class Camera : Component
{
    private static readonly List<Camera> s_on = [];
    private float? _aspect;
    private CameraPass? _pass;

    /// <summary>The first camera that is on and marked as main.</summary>
    public static Camera? Main => s_on.Find(static c => c.IsMain);

    /// <summary>All that are on, in drawing order.</summary>
    public static IReadOnlyList<Camera> All => s_on;

    public bool IsMain { get; set; }

    public float Depth
    {
        get;
        set
        {
            field = value;
            Sort();
        }
    }

    public ClearMode Clear { get; set; } = ClearMode.Colour;
    public Colour Background { get; set; } = Colour.Black;

    /// <summary>A bit for each layer that it sees.</summary>
    public uint Mask { get; set; } = uint.MaxValue;

    /// <summary>The share of the screen that it fills, 0 to 1.</summary>
    public RectF Viewport { get; set; } = new(0, 0, 1, 1);

    public bool Ortho { get; set; }

    /// <summary>Half the height of what an orthographic camera sees.</summary>
    public float OrthoSize { get; set; } = 5;

    /// <summary>Vertical, in degrees.</summary>
    public float Fov { get; set; } = 60;

    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 1000;

    /// <summary>Width by height; follows the target until it is set.</summary>
    public float Aspect
    {
        get => _aspect ?? PixelWidth / PixelHeight;
        set => _aspect = value;
    }

    /// <summary>A light of its own, without fog, for people shown in windows: they look the same at every hour. Null for the scene's.</summary>
    public LightMood? Mood { get; set; }

    /// <summary>Null draws to the screen.</summary>
    public Texture? Target { get; set; }

    internal CameraPass Pass => _pass ??= new();

    public float PixelWidth => Math.Max(1, (Target?.Width ?? Screen.Width) * Viewport.Width);
    public float PixelHeight => Math.Max(1, (Target?.Height ?? Screen.Height) * Viewport.Height);

    /// <summary>From the world into the camera's space: x right, y up, z forward.</summary>
    public Matrix4x4 View
    {
        get
        {
            Matrix4x4 turn = Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Node.Rotation));
            return Matrix4x4.CreateTranslation(-Node.Position) * turn;
        }
    }

    /// <summary>OpenGL's depth range, -1 to 1.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            float depth = Far - Near;
            if (Ortho)
            {
                return new(1 / (OrthoSize * Aspect), 0, 0, 0, 0, 1 / OrthoSize, 0, 0, 0, 0, 2 / depth, 0, 0, 0, -(Far + Near) / depth, 1);
            }
            float tangent = MathF.Tan(Fov * MathF.PI / 360);
            return new(1 / (tangent * Aspect), 0, 0, 0, 0, 1 / tangent, 0, 0, 0, 0, (Far + Near) / depth, 1, 0, 0, -2 * Far * Near / depth, 0);
        }
    }

    public void ResetAspect() => _aspect = null;

    /// <summary>Pixels from the lower left corner; z is the distance along the view direction.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        Vector3 v = WorldToViewport(point);
        return new((Viewport.X * (Target?.Width ?? Screen.Width)) + v.X * PixelWidth,
            (Viewport.Y * (Target?.Height ?? Screen.Height)) + v.Y * PixelHeight, v.Z);
    }

    public Vector3 WorldToViewport(Vector3 point)
    {
        Vector3 seen = Vector3.Transform(point, View);
        Vector4 clip = Vector4.Transform(new Vector4(seen, 1), Projection);
        float w = Math.Abs(clip.W) < 1e-6f ? 1e-6f : clip.W;
        return new(clip.X / w * 0.5f + 0.5f, clip.Y / w * 0.5f + 0.5f, seen.Z);
    }

    /// <param name="point">Pixels, and the distance along the view direction.</param>
    public Vector3 ScreenToWorld(Vector3 point)
    {
        float x = (point.X - Viewport.X * (Target?.Width ?? Screen.Width)) / PixelWidth * 2 - 1;
        float y = (point.Y - Viewport.Y * (Target?.Height ?? Screen.Height)) / PixelHeight * 2 - 1;
        float halfHeight = Ortho ? OrthoSize : MathF.Tan(Fov * MathF.PI / 360) * point.Z;
        return Node.Position + Vector3.Transform(new(x * halfHeight * Aspect, y * halfHeight, point.Z), Node.Rotation);
    }

    public Ray ScreenRay(float x, float y)
    {
        Vector3 near = ScreenToWorld(new(x, y, Near));
        return new(near, Ortho ? Node.Forward : Vector3.Normalize(near - Node.Position));
    }

    /// <summary>Draws once, now, whether it is on or not.</summary>
    public void Draw() => SceneRenderer.DrawOnce(this);

    /// <summary>The six sides of what it sees, facing in: left, right, bottom, top, near, far.</summary>
    public void Frustum(Plane[] six) => new Frustum(View * Projection).CopyTo(six);

    protected internal override void Copied() => _pass = null;

    protected override void TurnedOn()
    {
        s_on.Add(this);
        Sort();
    }

    protected override void TurnedOff() => s_on.Remove(this);

    protected override void Release()
    {
        _pass?.Free();
        _pass = null;
    }

    private static void Sort() => s_on.Sort(static (a, b) => a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.Id.CompareTo(b.Id));
}
