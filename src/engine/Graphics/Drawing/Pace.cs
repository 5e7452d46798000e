namespace Engine;

/// <summary>How much drawing spends on beauty. It begins with what fits the machine and spends less, step by step, while frames come late.</summary>
public static class Pace
{
    private const int ManyProcessors = 8, MostSlowFrames = 40;
    private const float SlowFrame = 0.048f;
    private const float SwiftShare = 0.6f, SwiftFar = 0.5f;

    private static int s_slowFrames;

    public static Care Care { get; set; }

    /// <summary>Of the screen's width and height: so large the world is drawn. The interface is always as fine as the screen.</summary>
    internal static float WorldShare => Care == Care.Swift ? SwiftShare : 1;

    /// <summary>Simpler forms stand in from this share of their usual distance on.</summary>
    internal static float FarShare => Care == Care.Swift ? SwiftFar : 1;

    /// <summary>For a new window. Without a graphics card only a strong processor starts with everything; what nobody watches is drawn plainly.</summary>
    internal static void Begin()
    {
        Care = SoftwareGl.IsUsed && (Host.IsHidden || Environment.ProcessorCount < ManyProcessors) ? Care.Plain : Care.Fine;
        s_slowFrames = 0;
    }

    /// <summary>
    /// Once a frame. A few long frames are no sign: something was loaded. It never goes back up, for then the picture would flicker between
    /// two looks.
    /// </summary>
    internal static void Watch()
    {
        if (Care == Care.Swift || Host.IsHidden || App.IsPaused)
        {
            return;
        }
        s_slowFrames = Math.Max(0, s_slowFrames + (FrameTime.RealDelta > SlowFrame ? 1 : -1));
        if (s_slowFrames == MostSlowFrames)
        {
            s_slowFrames = 0;
            Care++;
            Log.Info(Care == Care.Plain
                ? "Frames come late: edges and shadows become plain, and glow is left out."
                : "Frames still come late: the world is drawn with fewer pixels.");
        }
    }
}
