namespace gameMainParts;

/// <summary>Carries particles from one character to another, straight or in an arc, and stays until they have died away.</summary>
public sealed class EffectBullet : Behaviour
{
    /// <summary>Shares of the way: where an arc's two handles stand, and from where on the bullet looks along it.</summary>
    private const float FirstHandle = 0.2f, SecondHandle = 0.8f, TurnsFrom = 0.1f;

    public Particles? m_ps;
    public EffectBulletLineTrail? m_lineTrail;
    public Type m_type;
    public float m_moveSec = 0.5f;

    /// <summary>For inspection: time stands still.</summary>
    public bool m_stepPlay;

    private BulletEnd m_start, m_goal;
    private Colour m_startColor = Tones.Effects.Glow;
    private Vector3 m_bezierP2, m_bezierP3, m_bezierP4;
    private float m_nowSec;
    private bool m_destroyStart;

    public enum Type
    {
        LINE, CURVE
    }

    public Vector3 NowStartPosition { get; private set; }

    public Vector3 NowPosition { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float NowTime { get; private set; }

    public void SetStartObj(BulletEnd start)
    {
        m_start = start;
        Node.Position = NowPosition = NowStartPosition = start.Point;
    }

    public void SetGoalObj(BulletEnd goal) => m_goal = goal;

    public void SetParticleScale(float scale)
    {
        m_ps?.StartSize *= scale;
        m_ps?.StartSpeed *= scale;
    }

    /// <summary>The colour in which particles begin.</summary>
    public void SetParicleColor(Colour color) => m_startColor = color;

    public void DisableLineTrail()
    {
        Scene.DestroyNow(m_lineTrail?.Node);
        m_lineTrail = null;
    }

    public bool IsReferenceCharacter(int groupId, int id) => (m_start.GroupId, m_start.Id) == (groupId, id) || (m_goal.GroupId, m_goal.Id) == (groupId, id);

    /// <returns>Seconds until it may be destroyed; -1 when its end has begun already.</returns>
    public float DestroyStart()
    {
        if (m_destroyStart)
        {
            return -1;
        }
        float seconds = m_lineTrail.Live() ? m_lineTrail.StartDestroyAlpha() : 0;
        m_destroyStart = seconds != 0;
        return seconds;
    }

    /// <summary>A point of this frame's arc.</summary>
    internal Vector3 CurveAt(float share) => BezierLine.GetPosition(share, NowStartPosition, m_bezierP2, m_bezierP3, m_bezierP4);

    protected override void Started() => m_ps?.StartColour = m_startColor;

    protected override void Frame()
    {
        if (m_ps?.Alive() == false && DestroyStart() is >= 0 and var seconds)
        {
            Scene.Destroy(Node, seconds);
            if (seconds == 0)
            {
                return;
            }
        }
        m_nowSec = Math.Min(m_nowSec + (m_stepPlay ? 0 : FrameTime.Delta), m_moveSec);
        NowTime = m_nowSec / m_moveSec;
        NowStartPosition = m_start.Point;
        m_bezierP4 = m_goal.Point;
        Vector3 way = m_bezierP4 - NowStartPosition, lift = new(0, m_start.Height, 0);
        m_bezierP2 = NowStartPosition + FirstHandle * way + lift;
        m_bezierP3 = NowStartPosition + SecondHandle * way + lift;
        Node.Position = NowPosition = m_type == Type.CURVE ? CurveAt(NowTime) : NowStartPosition + way * NowTime;
        if (m_type == Type.CURVE && NowTime > TurnsFrom)
        {
            Node.Rotation = BezierLine.GetRotation(NowTime, NowStartPosition, m_bezierP2, m_bezierP3, m_bezierP4);
        }
        else if (way.Length() > 0.00001f)
        {
            Node.LookAt(NowPosition + way);
        }
        else
        {
            Node.Rotation = Quaternion.Identity;
        }
    }
}
