using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>How the player left the window: its size, and whether it was maximised or in full screen. The next start opens it so.</summary>
internal static unsafe class WindowMemory
{
    private const string Width = "WINDOW_WIDTH", Height = "WINDOW_HEIGHT", Maximised = "WINDOW_MAXIMISED", FullScreen = "WINDOW_FULL_SCREEN";
    private const SDL_WindowFlags States = SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED;

    /// <summary>A window that is being maximised has its new size some frames before it counts as maximised, so its size must rest.</summary>
    private const int RestingFrames = 10;

    private static (int Width, int Height, SDL_WindowFlags State) s_last;
    private static int s_frames;

    public static bool WasMaximised => StoredSettings.GetInt(Maximised) != 0;

    public static bool WasFullScreen => StoredSettings.GetInt(FullScreen) != 0;

    /// <returns>Null before it was ever stored. The screen may have become smaller since.</returns>
    public static (int Width, int Height)? Size =>
        (StoredSettings.GetInt(Width), StoredSettings.GetInt(Height)) is { Item1: > 0, Item2: > 0 } size ? size : null;

    /// <summary>Once a frame.</summary>
    public static void Follow(SDL_Window* window)
    {
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        (int, int, SDL_WindowFlags State) now = (width, height, SDL_GetWindowFlags(window) & States);
        s_frames = now == s_last ? s_frames + 1 : 0;
        s_last = now;
        if (s_frames is not (0 or RestingFrames) || now.State.HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED))
        {
            return; // nothing new
        }
        bool isFull = now.State.HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        StoredSettings.SetInt(FullScreen, isFull ? 1 : 0);
        if (!isFull)
        {
            StoredSettings.SetInt(Maximised, now.State == 0 ? 0 : 1);
        }
        if (now.State == 0 && s_frames == RestingFrames)
        {
            StoredSettings.SetInt(Width, width);
            StoredSettings.SetInt(Height, height);
        }
    }
}
