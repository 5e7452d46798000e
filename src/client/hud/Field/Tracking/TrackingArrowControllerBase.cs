namespace yxMobile;

/// <summary>Places an arrow, and draws it while it is visible.</summary>
public abstract class TrackingArrowControllerBase(TrackingArrow trackingArrow)
{
    /// <summary>How far a guide arrow lies above the character's feet.</summary>
    protected const float AboveFeet = 3.125f;

    protected readonly TrackingArrow m_trackingArrow = trackingArrow;
    protected bool m_visible = true;

    /// <summary>The direction of a vector along the ground; zero when it has none.</summary>
    public static Vector3 Heading(Vector3 vector) => vector is { X: 0, Z: 0 } ? Vector3.Zero : Vector3.Normalize(vector with { Y = 0 });

    public void setVisible(bool visible) => m_visible = visible;

    public bool isVisible() => m_visible;

    public void draw()
    {
        if (m_visible)
        {
            m_trackingArrow.draw();
        }
    }

    /// <summary>The engine's turn about the up axis that looks along a heading of the game.</summary>
    protected static Vector3 Facing(Vector3 heading) => new(0, (float.RadiansToDegrees(MathF.Atan2(heading.Z, heading.X)) + 270) % 360, 0);
}
