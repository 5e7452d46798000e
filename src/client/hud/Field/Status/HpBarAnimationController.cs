namespace yxMobile;

/// <summary>The trail on an HP bar: the part that was just lost or gained stays for a moment and then shrinks.</summary>
public sealed class HpBarAnimationController(Gauge m_hpProgressBar, Sprite m_hpAnimProgressBar, Colour lost) : FieldView
{
    /// <summary>Seconds.</summary>
    private const float m_animDelayTime = 0.45f, m_animTime = 0.2f;

    private int m_hpMax = -1, m_currentHp;
    private bool m_isAnimOn;
    private float m_animTimer;

    /// <summary>In shares of the bar: where the trail holds on, and how far it reaches from there. A gain reaches to the left.</summary>
    private float _from, _reach;

    /// <summary>How much of the trail is left, 1 to 0.</summary>
    private float _value;

    public enum eHpBarAnimKind
    {
        MY_HP, TARGET_HP, SUB_TARGET_HP, PARTY_HP
    }

    public eHpBarAnimKind m_hpBarAnimKind { get; set; }

    public static HpBarAnimationController On(Gauge bar, eHpBarAnimKind kind, Colour lost)
    {
        Sprite trail = bar.Node.Add("Trail").Sprite(((Sprite)bar.Lost).SpriteName, bar.Fill.Depth + 1).At(0, 0, bar.Fill.Width, bar.Fill.Height);
        trail.Pivot = Pivot.Left;
        trail.Node.Active = false;
        return bar.Node.Add(new HpBarAnimationController(bar, trail, lost) { m_hpBarAnimKind = kind });
    }

    /// <summary>The bar stands for somebody else now: the jump in its value is no wound.</summary>
    public void Forget() => (m_hpMax, m_isAnimOn, m_animTimer, m_hpAnimProgressBar.Node.Active) = (-1, false, 0, false);

    protected override void TurnedOn() => Forget();

    protected override void Refresh(GameDataSet game)
    {
        (int hp, int max) = m_hpBarAnimKind switch
        {
            eHpBarAnimKind.MY_HP => (game.getMyHp(), game.getMyMaxHp()),
            eHpBarAnimKind.TARGET_HP => (game.m_nowTargetNowHP, game.m_nowTargetMaxHP),
            eHpBarAnimKind.SUB_TARGET_HP => (game.m_subTargetNowHP, game.m_subTargetMaxHP),
            _ => (m_currentHp, m_hpMax),
        };
        if (max == m_hpMax && hp != m_currentHp)
        {
            _from = FieldControls.Share(hp, max);
            _reach = FieldControls.Share(m_currentHp, max) - _from;
            (_value, m_isAnimOn) = (1, true);
            m_hpAnimProgressBar.Colour = hp < m_currentHp ? lost : Tones.PaperLight;
        }
        (m_currentHp, m_hpMax) = (hp, max);
        if (m_isAnimOn)
        {
            Advance();
        }
    }

    private void Advance()
    {
        m_animTimer += FrameTime.Delta;
        if (m_animTimer > m_animDelayTime)
        {
            _value -= FrameTime.Delta / m_animTime;
        }
        if (_value <= 0)
        {
            (m_isAnimOn, m_animTimer) = (false, 0);
        }
        float reach = _reach * _value * m_hpProgressBar.Length;
        float left = m_hpProgressBar.Fill.Node.LocalPosition.X + _from * m_hpProgressBar.Length + Math.Min(reach, 0);
        m_hpAnimProgressBar.Node.Active = m_isAnimOn && Math.Abs(reach) >= 1;
        m_hpAnimProgressBar.At(left, 0, (int)Math.Abs(reach), m_hpAnimProgressBar.Height);
    }
}
