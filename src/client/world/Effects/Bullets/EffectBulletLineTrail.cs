/*
 * Redraws a bullet's line each frame from the start, path and position that EffectBullet worked
 * out in its own Frame; LateFrame comes after that, so the line does not lag behind. When the
 * bullet ends, it calls StartDestroyAlpha, and the line fades over the seconds returned.
 * Destroying the node is left to the caller.
 */
namespace gameMainParts;

/// <summary>The line from where a bullet began to where it is.</summary>
public sealed class EffectBulletLineTrail : Behaviour
{
    public EffectBullet? m_effectBullet;

    /// <summary>Pieces of a whole arc.</summary>
    public int m_step = 10;
    public Colour m_startColor = Colour.White, m_endColor = Colour.White;

    /// <summary>Seconds of its fading.</summary>
    public float m_destroyTime = 2;

    private LineStrip? m_lineRenderer;
    private float m_nowDestoryTime;
    private bool m_startDestroyAlpha;

    /// <returns>Seconds until it has faded.</returns>
    public float StartDestroyAlpha()
    {
        // With a time of 0 the flag stays off, so LateFrame skips its division by that time.
        m_startDestroyAlpha = m_destroyTime > 0;
        return m_destroyTime;
    }

    protected override void Started()
    {
        m_lineRenderer = Node.Get<LineStrip>();
        Node.Active = m_lineRenderer is not null && m_effectBullet is not null;
    }

    protected override void LateFrame()
    {
        if (m_effectBullet is not { } bullet || m_lineRenderer is not { } line)
        {
            return;
        }
        line.Points.Clear();
        line.Points.Add(bullet.NowStartPosition);
        // On an arc at time 0.55 with 10 steps this gives 4, so the loop adds the points at 0.1,
        // 0.2 and 0.3 before the bullet's own position. A straight line gives 1 and skips the
        // loop: two points are enough.
        int pieces = bullet.m_type == EffectBullet.Type.CURVE ? (int)(bullet.NowTime * m_step) - 1 : 1;
        for (int i = 1; i < pieces; i++)
        {
            line.Points.Add(bullet.CurveAt(i / (float)m_step));
        }
        line.Points.Add(bullet.NowPosition);

        m_nowDestoryTime += m_startDestroyAlpha ? FrameTime.RealDelta : 0;
        float left = m_startDestroyAlpha ? Math.Clamp(1 - m_nowDestoryTime / m_destroyTime, 0, 1) : 1;
        line.StartColour = m_startColor.WithAlpha(m_startColor.A * left);
        line.EndColour = m_endColor.WithAlpha(m_endColor.A * left);
        line.Changed();
    }
}
