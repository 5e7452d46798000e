namespace Engine;

/// <summary>Calls the steps of all behaviours that are on. Only types that really have a step are listed for it.</summary>
internal static class Steps
{
    private static readonly StepList s_started = new(StepKinds.Started), s_frame = new(StepKinds.Frame),
        s_late = new(StepKinds.LateFrame), s_fixed = new(StepKinds.FixedFrame),
        s_willDraw = new(StepKinds.CameraWillDraw), s_drew = new(StepKinds.CameraDrew);

    public static void Add(Behaviour b)
    {
        if (!b.HasStarted)
        {
            s_started.Add(b);
        }
        s_frame.Add(b);
        s_late.Add(b);
        s_fixed.Add(b);
        s_willDraw.Add(b);
        s_drew.Add(b);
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

    /// <summary>Tells the behaviours beside each renderer that the camera is about to draw.</summary>
    public static void CameraWillDraw(Camera camera, long pass)
    {
        List<Behaviour> items = s_willDraw.Current();
        for (int i = 0; i < items.Count; i++)
        {
            Behaviour b = items[i];
            if (b.IsOn && b.Node.Get<Renderer>() is { } renderer && renderer.SeenInPass == pass)
            {
                try
                {
                    b.CameraWillDraw(camera);
                }
                catch (Exception e)
                {
                    Log.Exception($"{b}.{nameof(CameraWillDraw)}", e);
                }
            }
        }
    }

    public static void CameraDrew(Camera camera)
    {
        List<Behaviour> items = s_drew.Current();
        for (int i = 0; i < items.Count; i++)
        {
            Behaviour b = items[i];
            if (b.IsOn && b.Node == camera.Node)
            {
                Guard.Run(b, nameof(CameraDrew), static x => x.CameraDrew());
            }
        }
    }
}
