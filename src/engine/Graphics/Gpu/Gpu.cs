using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The OpenGL context of the main thread, and the queue of what is to be freed on it.</summary>
public static class Gpu
{
    private static readonly ConcurrentQueue<Action<GL>> s_toFree = [];

    /// <summary>Null while there is no window; then nothing is uploaded or drawn and everything else works.</summary>
    public static GL? Gl { get; private set; }

    /// <summary>Counts the contexts. What was made in another one is gone.</summary>
    public static int Generation { get; private set; }

    /// <summary>Takes over the current context.</summary>
    public static void Start(Func<string, nint> addressOf)
    {
        Gl = GL.GetApi(addressOf);
        Generation++;
        SoftwareGl.Look(Gl);
        Pace.Begin();
        FrameLoop.On(FrameStage.Draw, SceneRenderer.DrawFrame);
        FrameLoop.On(FrameStage.End, FreeQueued);
    }

    public static void Stop()
    {
        FreeQueued();
        FrameLoop.Remove(FrameStage.Draw, SceneRenderer.DrawFrame);
        FrameLoop.Remove(FrameStage.End, FreeQueued);
        Gl?.Dispose();
        Gl = null;
        Generation++;
    }

    /// <summary>
    /// Frees something at the end of the frame, or never when there is no context that could own it. Any thread: the garbage collector
    /// calls it too.
    /// </summary>
    public static void Free(Action<GL> free)
    {
        if (Gl is not null)
        {
            s_toFree.Enqueue(free);
        }
    }

    private static void FreeQueued()
    {
        while (Gl is { } gl && s_toFree.TryDequeue(out Action<GL>? free))
        {
            free(gl);
        }
    }
}
