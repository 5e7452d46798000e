namespace Engine;

/// <summary>The drawing surface of the window, in pixels.</summary>
public static partial class Screen
{
    /// <summary>Runs at the start of a frame in which the size is another than before.</summary>
    public static event Action? Resized;

    public static int Width { get; private set; } = 1280;
    public static int Height { get; private set; } = 720;

    /// <summary>Pixels an inch; 0 when it is not known, as on desktops.</summary>
    public static float Dpi { get; set; }

    /// <summary>The part that nothing covers, from the lower left corner.</summary>
    public static RectF SafeArea => new(0, 0, Width, Height);

    public static ScreenOrientation Orientation => Width >= Height ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;

    /// <summary>Which ways a phone may turn the picture. A desktop's window has the shape that the player gives it.</summary>
    public static void AllowOrientations(params ReadOnlySpan<ScreenOrientation> allowed) => Host.AllowOrientations(string.Join(' ', allowed.ToArray()));

    /// <summary>The host tells the size; tests without a window may too.</summary>
    public static void SetSize(int width, int height)
    {
        if (width > 0 && height > 0 && (width != Width || height != Height))
        {
            (Width, Height) = (width, height);
            Guard.Run(width, nameof(Resized), static _ => Resized?.Invoke());
        }
    }
}
