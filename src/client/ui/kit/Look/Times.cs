namespace Kit;

/// <summary>Durations in seconds, and the curves that go with them. Quick in, quicker out; nothing blocks input.</summary>
public static class Times
{
    public const float Press = 0.06f, Release = 0.16f, FocusMove = 0.09f, FocusBreath = 1.2f, WindowOpen = 0.18f, WindowClose = 0.12f,
    Dimmer = 0.15f, Page = 0.14f,
        Gauge = 0.25f, GaugeLost = 0.5f, GaugeLostDelay = 0.35f, Toast = 0.2f, ToastStay = 2.6f, WorldNumber = 0.9f, Reward = 0.45f, BetweenSteps = 0.06f;

    public const float WindowFromScale = 0.96f, WindowRise = 12, PageSlide = 16, FocusGrow = 3, WorldNumberRise = 56;

    public static readonly Bezier Linear = new(0, 0, 1, 1), EaseOut = new(0.2f, 0.8f, 0.3f, 1), EaseIn = new(0.6f, 0, 0.9f, 0.5f),
        Sine = new(0.37f, 0, 0.63f, 1), Overshoot = new(0.3f, 1.5f, 0.5f, 1);

    /// <summary>False for a player who wants windows and pages to be there at once.</summary>
    public static bool Moves => Services.Find<GameOptionDataSet>(INSTANCEID.GAMEOPTIONDATASET)?.isAnimation() != false;
}
