using static yxMobile.GachaGetStarControl;

namespace yxMobile;

/// <summary>The page between a play and its prizes: it shows the stars that the play has brought.</summary>
public sealed class DressUpGachaPlayResultProductionControl : DressUpGachaBaseControl
{
    private GachaFrameMasks _masks = null!;
    private Node? m_star;
    private bool m_started;

    /// <summary>Goes on to the prizes; runs once.</summary>
    private Action? m_onFinshed;

    public StarType m_starType { get; private set; } = StarType.SILVER_STAR1;

    /// <inheritdoc cref="DressUpGachaPlayRequestControl.Create"/>
    public static DressUpGachaPlayResultProductionControl Create(Flow pages, Node? owner, params GachaBGFrameControl?[] frames)
    {
        Flow page = pages.Column("PlayResultProduction").Grow();
        return page.Node.Add(new DressUpGachaPlayResultProductionControl
        {
            m_owner = owner,
            m_duCtrl = owner?.Get<DressUpGachaControl>(),
            _masks = new(frames),
        });
    }

    /// <param name="methodName">The script's operation that is called when the player has seen the stars.</param>
    public void Init(int silverStarNum, int goldStarNum, Component? script, string methodName)
    {
        m_onFinshed = script.Live() ? () => script.Tell(methodName) : null;
        m_starType = goldStarNum >= 1 ? StarType.GOLDEN_STAR : (StarType)Math.Clamp(silverStarNum, (int)StarType.NONE, (int)StarType.SILVER_STAR3);
        DestroyStar();
        if (m_starType != StarType.NONE)
        {
            m_star = ZQUITools.OpenPrefab(null, Template.Find(GachaGetStarControl.Path), relayDepth: false);
            m_star?.Get<GachaGetStarControl>()!.Init(m_starType, this, nameof(OnStarEnd));
        }
    }

    public void OnStarEnd()
    {
        Action? next = m_onFinshed;
        m_onFinshed = null;
        next?.Invoke();
    }

    protected override void TurnedOn()
    {
        _masks.Set(dark: true);
        if (m_started)
        {
            m_owner?.Tell("OnEnableDressUpGachaPlayResultProductionControl", this);
        }
    }

    protected override void Started()
    {
        m_owner?.Tell("OnEnableDressUpGachaPlayResultProductionControl", this);
        m_started = true;
    }

    protected override void Frame()
    {
        if (m_starType == StarType.NONE)
        {
            OnStarEnd();
        }
    }

    protected override void TurnedOff() => _masks.Set(dark: false);

    protected override void Destroyed() => DestroyStar();

    private void DestroyStar()
    {
        if (m_star.Live())
        {
            Scene.Destroy(m_star);
        }
        m_star = null;
    }
}
