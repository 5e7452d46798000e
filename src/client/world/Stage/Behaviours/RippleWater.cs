namespace yxMobile;

/// <summary>Rings on the water around a character: many while it moves, a few while it stands.</summary>
public sealed class RippleWater : Behaviour
{
    /// <summary>Rings a second, and the seconds that each lives.</summary>
    public const float EMISSIONRATE_NORMAL = 0.7f, LIFETIME_NORMAL = 6, EMISSIONRATE_MOVING = 8, LIFETIME_MOVING = 2;

    /// <summary>The surface is looked for from so far above the node, so far down.</summary>
    private const float RayHeight = 80, RayLength = 100;

    private Particles? m_ps;
    private bool m_isMove, m_isMoveOld;
    private Vector3 m_oldPos;

    public void Init()
    {
        m_ps = Node.Get<Particles>();
        m_oldPos = Node.Position;
        m_isMove = false;
        m_isMoveOld = true;
    }

    public void SetRippleSize(float size)
    {
        if (m_ps is null)
        {
            Init();
        }
        m_ps?.StartSize = size;
    }

    public void SetMode(bool isMove)
    {
        if (m_ps is null)
        {
            return;
        }
        if (isMove)
        {
            if (!Casts.Ray(Node.Position + new Vector3(0, RayHeight, 0), -Vector3.UnitY, out Hit water, RayLength, 1 << MapLayers.Water))
            {
                m_ps.Rate = 0;
                return;
            }
            Node.Position = water.Point;
        }
        m_isMove = isMove;
        if (m_isMove != m_isMoveOld || m_isMove && m_ps.Rate == 0)
        {
            m_ps.Rate = m_isMove ? EMISSIONRATE_MOVING : EMISSIONRATE_NORMAL;
            m_ps.Lifetime = m_isMove ? LIFETIME_MOVING : LIFETIME_NORMAL;
        }
        m_isMoveOld = m_isMove;
    }

    protected override void Started() => Init();

    protected override void Frame()
    {
        SetMode(Vector3.DistanceSquared(Node.Position, m_oldPos) >= Vector3D.SamePlace);
        m_oldPos = Node.Position;
    }
}
