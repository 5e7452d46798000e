namespace Widgets;

/// <summary>The scale of the interface: the screen is always <see cref="ActiveHeight"/> units high, whatever its pixels are.</summary>
public sealed class UiRoot : Behaviour
{
    /// <summary>The layer of everything that the interface's camera draws, 3D models in windows too.</summary>
    public const int Layer = 15;

    private const int CameraDepth = 30;
    private const float Reach = 5000; // how far models and particles may stand before and behind the interface

    private int _height;
    private Camera? _camera;
    private Widget? _safeArea;

    public static UiRoot? Current { get; private set; }

    /// <summary>The size of the screen in units.</summary>
    public static Vector2 ScreenSize
    {
        get
        {
            float height = Current?.ActiveHeight ?? 720;
            return new(height * Screen.Width / Screen.Height, height);
        }
    }

    public static float PixelsPerUnit => Screen.Height / (float)(Current?.ActiveHeight ?? 720);

    /// <summary>Grows with each change of the scale.</summary>
    internal static int ScaleCount { get; private set; }

    /// <summary>Views are laid out for 720; narrow screens get more.</summary>
    public int ReferenceHeight
    {
        get;
        set
        {
            if (value > 0 && field != value)
            {
                field = value;
                Fit();
            }
        }
    } = 720;

    public int ActiveHeight => ReferenceHeight;

    /// <summary>Units per pixel.</summary>
    public float PixelSize => ActiveHeight / (float)Screen.Height;

    /// <summary>Makes the nodes "UI Root", "UI Root/SafeArea" and "UI Root/Camera".</summary>
    public static UiRoot Open()
    {
        var node = new Node("UI Root") { Layer = Layer };
        node.Add<Panel>();
        UiRoot root = node.Add<UiRoot>();
        root._safeArea = new Node("SafeArea", node) { Layer = Layer }.Add<Widget>();
        var eye = new Node("Camera", node) { Layer = Layer, Tag = "UICameraMain", LocalPosition = new(0, 0, -Reach) };
        root._camera = eye.Add(new Camera { Ortho = true, Depth = CameraDepth, Clear = ClearMode.DepthOnly, Mask = 1u << Layer, Near = 1, Far = 2 * Reach });
        eye.Add<UiPainter>();
        eye.Add<EventCamera>();
        root.Fit();
        return root;
    }

    /// <summary>Follows the size of the screen.</summary>
    internal void Fit()
    {
        float pixelSize = PixelSize;
        if (_camera.Live())
        {
            _camera.OrthoSize = ActiveHeight * 0.5f;
        }
        if (_safeArea.Live())
        {
            RectF safe = Screen.SafeArea;
            _safeArea.SetSize((int)MathF.Round(safe.Width * pixelSize), (int)MathF.Round(safe.Height * pixelSize));
            _safeArea.Node.LocalPosition = new((safe.X + safe.Width * 0.5f - Screen.Width * 0.5f) * pixelSize,
                (safe.Y + safe.Height * 0.5f - Screen.Height * 0.5f) * pixelSize, 0);
        }
        if (_height != ActiveHeight)
        {
            _height = ActiveHeight;
            ScaleCount++;
        }
    }

    protected override void TurnedOn()
    {
        Current = this;
        Screen.Resized += Fit;
    }

    protected override void TurnedOff()
    {
        Screen.Resized -= Fit;
        if (Current == this)
        {
            Current = null;
        }
    }
}
