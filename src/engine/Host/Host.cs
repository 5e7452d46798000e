using System.Diagnostics;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The window and the loop around <see cref="FrameLoop"/>. Everything here belongs to the first thread.</summary>
public static unsafe class Host
{
    private static SDL_Window* s_window;
    private static SDL_GLContextState* s_context;
    private static bool s_ended;

    /// <summary>Opens the window. Throws <see cref="HostException"/> with one plain sentence when the machine cannot.</summary>
    public static void Open(string title, int width = 1280, int height = 720, bool hidden = false)
    {
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO | SDL_InitFlags.SDL_INIT_GAMEPAD))
        {
            throw new HostException($"No display can be used: {SDL_GetError()}.");
        }
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
        SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        s_window = SDL_CreateWindow(title, width, height, hidden ? flags | SDL_WindowFlags.SDL_WINDOW_HIDDEN : flags);
        if (s_window is null)
        {
            throw new HostException($"No window can be opened: {SDL_GetError()}.");
        }
        s_context = SDL_GL_CreateContext(s_window);
        if (s_context is null)
        {
            throw new HostException($"OpenGL 3.3 is missing on this machine: {SDL_GetError()}.");
        }
        Gpu.Start(static name => SDL_GL_GetProcAddress(name));
        Measure();
    }

    /// <summary>Runs frames until <see cref="End"/> or until the window is closed.</summary>
    public static void Run()
    {
        long last = Stopwatch.GetTimestamp();
        while (!s_ended)
        {
            long now = Stopwatch.GetTimestamp();
            Frame(Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;
            if (FrameTime.TargetRate > 0)
            {
                double left = 1.0 / FrameTime.TargetRate - Stopwatch.GetElapsedTime(now).TotalSeconds;
                if (left > 0)
                {
                    SDL_DelayPrecise((ulong)(left * 1e9));
                }
            }
        }
    }

    public static void Frame(double seconds)
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            if (e.Type == SDL_EventType.SDL_EVENT_QUIT)
            {
                End();
            }
        }
        Measure();
        FrameLoop.Run(seconds);
        SDL_GL_SwapWindow(s_window);
    }

    public static void End() => s_ended = true;

    /// <summary>What the window shows, four bytes a pixel, bottom row first.</summary>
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
        Gpu.Stop();
        SDL_GL_DestroyContext(s_context);
        SDL_DestroyWindow(s_window);
        SDL_Quit();
    }

    private static void Measure()
    {
        int width, height;
        if (SDL_GetWindowSizeInPixels(s_window, &width, &height))
        {
            Screen.SetSize(width, height);
        }
    }
}
