/*
 * Holds the arrow over a character's name while it bobs and spins by the frame time; without a
 * target it hides until setVisible(true) is called.
 */
namespace yxMobile;

/// <summary>The arrow that bobs and spins above the tracked character.</summary>
public sealed class TrackingArrowControllerWithTarget(TrackingArrow arrow) : TrackingArrowControllerBase(arrow)
{
    private const float ARROW_OFFSET = 56.25f, Lift = 20, BobHeight = 40, BobSpeed = 2.5f, DegreesPerSecond = 100, Scale = 1.25f;

    /// <summary>The phase of the bob, -1 to 1.</summary>
    private float m_animAccel = -1;
    private float m_rotationAngle;

    public void update(DrawObjectManagerObject? target)
    {
        if (target is null)
        {
            m_visible = false;
            return;
        }
        m_animAccel += FrameTime.Delta * BobSpeed;
        // The jump from 1 back to -1 barely shows, because the cosine is the same at both. The bob
        // runs between about 21.6 and 40, once in 0.8 seconds.
        m_animAccel = m_animAccel > 1 ? -1 : m_animAccel;
        m_rotationAngle = (m_rotationAngle + FrameTime.Delta * DegreesPerSecond) % 360;

        // The model scale is a percentage, hence the division by 100.
        float height = target.m_nameHeight * target.getModelScale() / 100f + ARROW_OFFSET;
        m_trackingArrow.position = target.m_nowPos.m_value + new Vector3(0, Lift + height + BobHeight * MathF.Cos(m_animAccel), 0);
        m_trackingArrow.rotation = new(90, m_rotationAngle, 0);
        m_trackingArrow.scale = new(Scale);
    }
}
