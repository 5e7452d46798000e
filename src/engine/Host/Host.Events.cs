using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

public static unsafe partial class Host
{
    private static bool s_taking;
    private static long s_lastResizeFrame;

    private static void TakeEvents()
    {
        s_taking = true;
        float density = SDL_GetWindowPixelDensity(s_window);
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            Take(e, density);
        }
        s_taking = false;
    }

    private static void Take(in SDL_Event e, float density)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                End();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                App.TellFocus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                RawInput.LetGo();
                App.TellFocus(false);
                StoredSettings.Flush();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                App.TellPause(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
            case SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                App.TellPause(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN:
            case SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
                App.NoteFullScreen(e.Type == SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when e.key.scancode == SDL_Scancode.SDL_SCANCODE_F11 || IsAltReturn(e.key):
                if (!e.key.repeat)
                {
                    App.FullScreen = !App.FullScreen;
                }
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED:
                SoundDevice.Added();
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED:
                SoundDevice.Removed(e.adevice.which);
                break;
            default:
                WindowInput.Take(e, density);
                break;
        }
    }

    private static bool IsAltReturn(in SDL_KeyboardEvent key) =>
        key.scancode == SDL_Scancode.SDL_SCANCODE_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;

    /// <summary>
    /// Some systems keep the event queue to themselves while the player drags the window's edge. The game must go on: it draws from in
    /// there.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool WhileResized(nint state, SDL_Event* e)
    {
        if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 == 1 && s_taking && !s_ended)
        {
            s_taking = false;
            long now = System.Diagnostics.Stopwatch.GetTimestamp();
            double seconds = s_lastResizeFrame == 0 ? 0 : (now - s_lastResizeFrame) / (double)System.Diagnostics.Stopwatch.Frequency;
            s_lastResizeFrame = now;
            try
            {
                Show(Math.Min(seconds, FrameTime.MaxDelta));
            }
            catch (Exception fault)
            {
                Log.Exception("Frame while the window is resized", fault); // must not pass through foreign code
            }
            s_taking = true;
        }
        return true;
    }
}
