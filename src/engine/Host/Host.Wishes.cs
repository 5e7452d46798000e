using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>What the game wants of the window. It may wish before there is one.</summary>
public static unsafe partial class Host
{
    internal static bool HasWindow => s_window is not null;

    internal static bool IsX11 => HasWindow && SDL_GetCurrentVideoDriver() == "x11";

    /// <summary>Asks for another size of the window; <see cref="Screen"/> tells when it has come.</summary>
    public static void Resize(int width, int height)
    {
        if (HasWindow)
        {
            SDL_SetWindowSize(s_window, width, height);
        }
    }

    /// <summary>For title bars and task lists.</summary>
    /// <param name="file">PNG.</param>
    public static void SetIcon(string file)
    {
        SDL_Surface* icon = HasWindow ? SDL_LoadPNG(file) : null;
        if (icon is not null)
        {
            SDL_SetWindowIcon(s_window, icon);
            SDL_DestroySurface(icon);
        }
    }

    internal static void AllowOrientations(string names) => SDL_SetHint(SDL_HINT_ORIENTATIONS, names);

    internal static void SetFullScreen(bool on)
    {
        if (HasWindow)
        {
            SDL_SetWindowFullscreen(s_window, on);
        }
    }

    internal static void ShowCursor(bool on)
    {
        if (HasWindow)
        {
            _ = on ? SDL_ShowCursor() : SDL_HideCursor();
        }
    }

    internal static void KeepAwake(bool on)
    {
        if (HasWindow)
        {
            _ = on ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
        }
    }

    internal static void TakeText(bool on)
    {
        if (HasWindow)
        {
            _ = on ? SDL_StartTextInput(s_window) : SDL_StopTextInput(s_window);
        }
    }

    internal static void SetTextArea(RectF field, float cursor)
    {
        if (HasWindow)
        {
            float density = SDL_GetWindowPixelDensity(s_window);
            SDL_Rect rect = new()
            {
                x = (int)(field.X / density),
                y = (int)((Screen.Height - field.Top) / density),
                w = (int)(field.Width / density),
                h = (int)(field.Height / density),
            };
            SDL_SetTextInputArea(s_window, &rect, (int)(cursor / density));
        }
    }

    internal static float RefreshRate()
    {
        SDL_DisplayMode* mode = HasWindow ? SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(s_window)) : null;
        return mode is null ? 0 : mode->refresh_rate;
    }

    private static void ApplyWishes()
    {
        if (App.FullScreen)
        {
            SetFullScreen(true);
        }
        ShowCursor(App.CursorVisible);
        KeepAwake(App.KeepAwake);
        TakeText(RawInput.TakesText); // the window library starts with text input off, but another window may have had it
    }
}
