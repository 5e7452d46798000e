using System.Diagnostics;
using System.Runtime;
using System.Runtime.InteropServices;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The window and the loop around <see cref="FrameLoop"/>. Everything here belongs to the first thread.</summary>
public static unsafe partial class Host
{
    private const int LeastWidth = 640, LeastHeight = 360;

    /// <summary>While another window has the focus, only each third frame is drawn: drawing is most of the work. All else goes on as always.</summary>
    private const int UnwatchedShare = 3;

    private static SDL_Window* s_window;
    private static SDL_GLContextState* s_context;
    private static FrameLimiter? s_limiter;
    private static volatile bool s_ended;
    private static bool s_hidden, s_remembers;
    private static string? s_picture, s_pictureFault;

    /// <summary>Stays to the end of the program: a terminal that closes tells it more than once, perhaps while the game is still saving.</summary>
    private static PosixSignalRegistration? s_terminalClosed;

    /// <summary>Name and driver of the graphics card; empty without a window.</summary>
    public static string GraphicsCard { get; private set; } = "";

    /// <summary>False only where we know for sure that no window could be seen.</summary>
    public static bool HasDisplay { get; } = !OperatingSystem.IsLinux() || new[] { "DISPLAY", "WAYLAND_DISPLAY", "SDL_VIDEO_DRIVER" }
        .Any(static name => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(name)));

    /// <summary>Opens the window. Throws <see cref="HostException"/> with one plain sentence when the machine cannot.</summary>
    /// <param name="hidden">For tests and pictures: needs no display, and makes no sound.</param>
    /// <param name="remembers">The window comes back as the player left it; the size is for the first start.</param>
    public static void Open(string title, int width = 1280, int height = 720, bool hidden = false, bool remembers = false)
    {
        s_hidden = hidden;
        s_remembers = remembers && !hidden;
        s_ended = false;
        SetHints(hidden);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO | SDL_InitFlags.SDL_INIT_GAMEPAD))
        {
            throw Fail("No display can be used: start the game from a desktop");
        }
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
        SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (hidden)
        {
            flags |= SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        }
        else
        {
            (width, height) = FitToDisplay(width, height, s_remembers ? WindowMemory.Size : null);
        }
        if (s_remembers)
        {
            App.FullScreen |= WindowMemory.WasFullScreen;
        }
        s_window = SDL_CreateWindow(title, Math.Max(width, 1), Math.Max(height, 1), flags);
        if (s_window is null)
        {
            throw Fail("No window with OpenGL can be opened");
        }
        s_context = SDL_GL_CreateContext(s_window);
        if (s_context is null)
        {
            throw Fail("This machine's graphics driver lacks OpenGL 3.3");
        }
        SDL_SetWindowMinimumSize(s_window, LeastWidth, LeastHeight);
        if (s_remembers && WindowMemory.WasMaximised)
        {
            SDL_MaximizeWindow(s_window); // not before: on Wayland the least size gives a maximised window its old size back
        }
        Gpu.Start(static name => SDL_GL_GetProcAddress(name));
        GraphicsCard = $"{Gpu.Gl!.GetStringS(StringName.Renderer)}, {Gpu.Gl.GetStringS(StringName.Version)}";
        Log.Info($"Window by {SDL_GetCurrentVideoDriver()}, {GraphicsCard}");
        SDL_AddEventWatch(&WhileResized, 0);
        KeyNames.TakeLayout();
        SoundDevice.Allow(hidden);
        ApplyWishes();
        Measure();
    }

    /// <summary>Runs frames until <see cref="End"/> or until the window is closed. Throws <see cref="HostException"/> when the picture cannot be written.</summary>
    /// <param name="seconds">Ends by itself after so many.</param>
    /// <param name="picture">A PNG file for what is shown at the end.</param>
    public static void Run(double seconds = double.PositiveInfinity, string? picture = null)
    {
        using PosixSignalRegistration terminated = EndOn(PosixSignal.SIGTERM), interrupted = EndOn(PosixSignal.SIGINT);
        s_terminalClosed ??= EndOn(PosixSignal.SIGHUP);
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency; // a long pause would be seen and heard
        FitTitleBar();
        long start = Stopwatch.GetTimestamp();
        while (!s_ended)
        {
            if (Stopwatch.GetElapsedTime(start).TotalSeconds >= seconds)
            {
                s_picture = picture;
                End();
            }
            FrameInTime();
        }
        App.TellQuit();
        if (s_pictureFault is { } fault)
        {
            s_pictureFault = null;
            throw new HostException(fault);
        }
    }

    /// <summary>Waits until the next frame is due and runs it; for loops of one's own.</summary>
    /// <returns>False when the window was closed or the program is to end.</returns>
    public static bool FrameInTime()
    {
        s_limiter ??= new FrameLimiter();
        Frame(s_limiter.Wait());
        return !s_ended;
    }

    /// <summary>One frame; tests call it with any time.</summary>
    public static void Frame(double seconds)
    {
        TakeEvents();
        Show(seconds);
    }

    /// <summary>Ends <see cref="Run"/> after the current frame.</summary>
    public static void End() => s_ended = true;

    /// <summary>What this frame has drawn so far, four bytes a pixel, bottom row first. A window that is shown must be read before the frame ends.</summary>
    public static byte[] ReadScreen()
    {
        byte[] pixels = new byte[Screen.Width * Screen.Height * 4];
        fixed (byte* p = pixels)
        {
            Gpu.Gl!.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
            Gpu.Gl.ReadPixels(0, 0, (uint)Screen.Width, (uint)Screen.Height, PixelFormat.Rgba, PixelType.UnsignedByte, p);
        }
        return pixels;
    }

    public static void Close()
    {
        if (s_window is null)
        {
            return;
        }
        StoredSettings.Flush();
        SoundDevice.Close();
        WindowInput.Forget();
        SDL_RemoveEventWatch(&WhileResized, 0);
        if (s_hidden && Gpu.Gl is { } gl) // a window that is seen closes only when the program ends
        {
            Texture.TakeBack(gl);
        }
        Gpu.Stop();
        SDL_GL_DestroyContext(s_context);
        SDL_DestroyWindow(s_window);
        s_window = null;
        s_context = null;
        s_limiter = null;
        SDL_Quit();
    }

    /// <summary>Nobody watches: tests and pictures.</summary>
    internal static bool IsHidden => s_hidden;

    private static void Show(double seconds)
    {
        Measure();
        if (s_picture is not null)
        {
            SceneRenderer.Samples = 4; // people look at it: smooth edges, whoever draws them
        }
        if (!s_hidden)
        {
            FrameLoop.Draws = App.HasFocus || s_picture is not null || FrameTime.Count % UnwatchedShare == 0;
        }
        FrameLoop.Run(seconds);
        if (s_remembers)
        {
            WindowMemory.Follow(s_window);
        }
        if (FrameTime.Count == 1)
        {
            Log.Info($"First frame after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds:0} ms with {Environment.WorkingSet >> 20} MB");
        }
        if (s_picture is { } file)
        {
            s_picture = null;
            SceneRenderer.Samples = 0;
            try
            {
                PngFile.Write(file, Screen.Width, Screen.Height, ReadScreen());
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                s_pictureFault = $"The picture cannot be written: {e.Message}";
            }
        }
        if (s_hidden)
        {
            Gpu.Gl?.Flush(); // without a swap the picture stays readable
        }
        else if (FrameLoop.Draws)
        {
            SDL_GL_SwapWindow(s_window);
        }
    }

    private static void SetHints(bool hidden)
    {
        SDL_SetAppMetadata(App.Name, App.Version, App.FolderName);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8); // a touch is no second mouse
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8); // text fields show what is being composed
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8); // Run has its own; what only runs frames, as the scenes do, ends at once
        SDL_unsetenv_unsafe("LIBGL_ALWAYS_INDIRECT"); // many set it for old programs; it allows no OpenGL 3.3, and ends in an error of X
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("SDL_VIDEO_DRIVER") is null)
        {
            if (hidden)
            {
                SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
            }
            else if (string.IsNullOrEmpty(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR")))
            {
                SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11"u8); // without that folder Wayland only logs an error
            }
        }
    }

    /// <summary>As large as the player's other windows seem on a fine screen, or as it was left, and never larger than the desktop.</summary>
    private static (int, int) FitToDisplay(int width, int height, (int Width, int Height)? left)
    {
        SDL_DisplayID display = SDL_GetPrimaryDisplay();
        float scale = Math.Max(SDL_GetDisplayContentScale(display), 1);
        SDL_Rect room;
        bool isKnown = SDL_GetDisplayUsableBounds(display, &room) && room.w > 0 && room.h > 0;
        if (left is { } size)
        {
            return isKnown ? (Math.Min(size.Width, room.w), Math.Min(size.Height, room.h)) : size;
        }
        if (isKnown)
        {
            scale = Math.Min(scale, Math.Min(room.w / (float)width, room.h / (float)height));
        }
        return ((int)(width * scale), (int)(height * scale));
    }

    /// <summary>By now the system has put a title bar above the window. It must lie on the desktop too.</summary>
    private static void FitTitleBar()
    {
        SDL_PumpEvents();
        int bar, width, height;
        SDL_Rect room;
        if (s_remembers && (SDL_GetWindowFlags(s_window) & (SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_FULLSCREEN)) == 0
            && SDL_GetWindowBordersSize(s_window, &bar, null, null, null) && SDL_GetWindowSize(s_window, &width, &height)
            && SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(s_window), &room) && bar + height > room.h && room.h > bar)
        {
            width = width * (room.h - bar) / height;
            SDL_SetWindowSize(s_window, width, room.h - bar);
            SDL_SetWindowPosition(s_window, room.x + (room.w - width) / 2, room.y + bar);
        }
    }

    private static HostException Fail(string what)
    {
        string reason = (SDL_GetError() ?? "").TrimEnd('.');
        SDL_Quit();
        s_window = null;
        return new(reason.Length == 0 ? $"{what}." : $"{what}: {reason}.");
    }

    /// <summary>The first signal ends the loop, so that settings are written as on every other end. A second one ends the process at once.</summary>
    private static PosixSignalRegistration EndOn(PosixSignal signal) => PosixSignalRegistration.Create(signal, static context =>
    {
        context.Cancel = !s_ended || context.Signal == PosixSignal.SIGHUP;
        End();
    });

    private static void Measure()
    {
        int width, height;
        if (SDL_GetWindowSizeInPixels(s_window, &width, &height))
        {
            Screen.SetSize(width, height);
        }
    }
}
