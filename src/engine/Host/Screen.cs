namespace Engine;

/// <summary>The drawing surface of the window, in pixels.</summary>
public static partial class Screen
{
    /// <summary>Runs at the start of a frame in which the size is another than before.</summary>
    public static event Action? Resized;

    public static int Width { get; private set; } = 1280;
    public static int Height { get; private set; } = 720;

    /// <summary>The host tells the size; tests without a window may too.</summary>
    public static void SetSize(int width, int height)
    {
        if (width > 0 && height > 0 && (width != Width || height != Height))
        {
            (Width, Height) = (width, height);
            Resized?.Invoke();
        }
    }
}
