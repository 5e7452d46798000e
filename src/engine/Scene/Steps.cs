namespace Engine;

/// <summary>Calls the steps of all behaviours that are on. Only types that really have a step are listed for it.</summary>
internal static class Steps
{
    private static readonly StepList s_started = new(StepKinds.Started), s_frame = new(StepKinds.Frame),
        s_late = new(StepKinds.LateFrame), s_fixed = new(StepKinds.FixedFrame);

    public static void Add(Behaviour b)
    {
        if (!b.HasStarted)
        {
            s_started.Add(b);
        }
        s_frame.Add(b);
        s_late.Add(b);
        s_fixed.Add(b);
    }

    /// <summary>Until no new ones come: what a start opens starts too.</summary>
    public static void Start()
    {
        for (int round = 0; round < 100 && s_started.Run(); round++)
        {
        }
    }

    public static void Frame() => s_frame.Run();

    public static void Late() => s_late.Run();

    public static void Fixed() => s_fixed.Run();
}
