namespace Engine;

/// <summary>One frame from input to drawing. The host calls it with the real time; tests call it with any time and without a window.</summary>
public static class FrameLoop
{
    private static readonly List<Action>[] s_work = [.. Enum.GetValues<FrameStage>().Select(static _ => new List<Action>())];

    /// <summary>False leaves out the drawing alone: the host and scenes do it for frames that nobody will look at. Whoever reads the screen sets it before.</summary>
    public static bool Draws { get; set; } = true;

    /// <summary>Adds a subsystem's work to a stage, once at start-up.</summary>
    public static void On(FrameStage stage, Action work) => s_work[(int)stage].Add(work);

    public static void Remove(FrameStage stage, Action work) => s_work[(int)stage].Remove(work);

    public static void Run(double realSeconds)
    {
        int fixedFrames = FrameTime.Advance(realSeconds);
        MainThread.RunPosted();
        Do(FrameStage.Input);
        Do(FrameStage.Events);
        Steps.Start();
        for (int i = 0; i < fixedFrames; i++)
        {
            Steps.Fixed();
            Routines.Continue(Wait.Kind.FixedFrame);
        }
        Steps.Frame();
        Routines.Continue();
        Do(FrameStage.Clips);
        Steps.Start();
        Steps.Late();
        Do(FrameStage.Layout);
        Do(FrameStage.Effects);
        Do(FrameStage.Sound);
        if (Draws && !App.IsPaused)
        {
            Do(FrameStage.Draw);
        }
        Routines.Continue(Wait.Kind.EndOfFrame);
        Scene.EndFrame();
        Do(FrameStage.End);
    }

    private static void Do(FrameStage stage)
    {
        List<Action> all = s_work[(int)stage];
        for (int i = 0; i < all.Count; i++) // a subsystem may join while the stage runs
        {
            try
            {
                all[i]();
            }
            catch (Exception e)
            {
                Log.Exception($"Frame stage {stage}", e);
            }
        }
    }
}
