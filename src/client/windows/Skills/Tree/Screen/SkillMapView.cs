namespace yxMobile;

/// <summary>Moves the skill tree under the hand, always and everywhere; the wheel zooms.</summary>
public sealed class SkillMapView : ScrollView, ITouched
{
    private const int Reach = 900;

    public SkillMapView() => (Moves, KeepInside) = (Axes.Both, false);

    public override bool ShouldMove => IsOn;

    /// <summary>Gets 0.1 for each notch.</summary>
    public required Action<float> Wheeled { get; init; }

    void ITouched.OnScroll(float delta) => Wheeled(delta);

    /// <summary>The tree never leaves the screen, and the window on it is as large as that.</summary>
    protected override void LateFrame()
    {
        base.LateFrame();
        Vector2 screen = UiRoot.ScreenSize;
        if (Panel.BaseClip != new Vector4(0, 0, screen.X, screen.Y))
        {
            Panel.BaseClip = new(0, 0, screen.X, screen.Y);
        }
        Vector3 place = Node.LocalPosition, within = Vector3.Clamp(place, new(-Reach, -Reach, 0), new(Reach, Reach, 0));
        if (within != place)
        {
            StopSpring();
            Move(within - place);
        }
    }
}
