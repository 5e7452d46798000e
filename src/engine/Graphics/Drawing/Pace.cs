namespace Engine;

/// <summary>How much drawing spends on beauty. It begins with what fits the machine and spends less, step by step, while frames come late.</summary>
public static class Pace
{
    private const int ManyProcessors = 8, MostSlowFrames = 40;
    private const float SlowFrame = 0.048f;
    private const float SwiftShare = 0.6f, SwiftFar = 0.5f;

    /// <summary>What was too slow is tried again on a screen that has less than this share of the pixels.</summary>
    private const float ClearlyFewer = 0.75f;

    /// <summary>Pixels of the screen on which each <see cref="Care"/> was too slow; 0 where it never was.</summary>
    private static readonly int[] s_tooMany = new int[(int)Care.Swift];

    private static int s_slowFrames, s_pixels;

    public static Care Care { get; set; }

    /// <summary>Of the screen's width and height: so large the world is drawn. The interface is always as fine as the screen.</summary>
    internal static float WorldShare => Care == Care.Swift ? SwiftShare : 1;

    /// <summary>Simpler forms stand in from this share of their usual distance on.</summary>
    internal static float FarShare => Care == Care.Swift ? SwiftFar : 1;

    /// <summary>For a new window. Without a graphics card only a strong processor starts with everything; what nobody watches is drawn plainly.</summary>
    internal static void Begin()
    {
        Care = SoftwareGl.IsUsed && (Host.IsHidden || Environment.ProcessorCount < ManyProcessors) ? Care.Plain : Care.Fine;
        s_slowFrames = s_pixels = 0;
        Array.Clear(s_tooMany);
    }

    /// <summary>
    /// Once a frame. A few long frames are no sign: something was loaded. While the screen keeps its size it never goes back up, for then the
    /// picture would flicker between two looks.
    /// </summary>
    internal static void Watch()
    {
        if (Host.IsHidden || App.IsPaused)
        {
            return;
        }
        if (s_pixels != Screen.Width * Screen.Height)
        {
            s_pixels = Screen.Width * Screen.Height;
            s_slowFrames = 0; // each new size costs time by itself, so a window that is being dragged is not judged
            Fit();
        }
        if (Care == Care.Swift)
        {
            return;
        }
        s_slowFrames = Math.Max(0, s_slowFrames + (FrameTime.RealDelta > SlowFrame ? 1 : -1));
        if (s_slowFrames == MostSlowFrames)
        {
            s_slowFrames = 0;
            s_tooMany[(int)Care] = s_pixels;
            Care++;
            Log.Info(Care == Care.Plain
                ? "Frames come late: edges and shadows become plain, and glow is left out."
                : "Frames still come late: the world is drawn with fewer pixels.");
        }
    }

    /// <summary>A window may be easy for a machine that full screen was too much for, and the other way round.</summary>
    private static void Fit()
    {
        while (Care > Care.Fine && s_pixels < s_tooMany[(int)Care - 1] * ClearlyFewer)
        {
            Care--;
        }
        while (Care < Care.Swift && s_tooMany[(int)Care] > 0 && s_pixels >= s_tooMany[(int)Care])
        {
            Care++;
        }
    }
}
