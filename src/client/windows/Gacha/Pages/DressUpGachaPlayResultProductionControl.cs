/*
 * Shows a star between a play and its prizes, then runs the action given to Init. Init picks the
 * star from the counts and opens its prefab, which calls OnStarEnd when it is done. Without a
 * star, Frame makes that call instead. The frame of the window is dark while the page is on.
 */
using static yxMobile.GachaGetStarControl;

namespace yxMobile;

/// <summary>The page between a play and its prizes: it shows the stars that the play has brought.</summary>
public sealed class DressUpGachaPlayResultProductionControl(DressUpGachaControl window, GachaBGFrameControl frame) : DressUpGachaBaseControl(window)
{
    private readonly GachaFrameMasks _masks = new(frame);
    private Node? m_star;

    /// <summary>Goes on to the prizes; runs once.</summary>
    private Action? m_onFinshed;

    public StarType m_starType { get; private set; } = StarType.SILVER_STAR1;

    /// <inheritdoc cref="DressUpGachaPlayRequestControl.Create"/>
    public static DressUpGachaPlayResultProductionControl Create(Flow pages, DressUpGachaControl window, GachaBGFrameControl frame) =>
        pages.Column("PlayResultProduction").Grow().Node.Add(new DressUpGachaPlayResultProductionControl(window, frame));

    /// <param name="finished">Runs when the player has seen the stars.</param>
    public void Init(int silverStarNum, int goldStarNum, Action finished)
    {
        m_onFinshed = finished;
        // One gold star outranks any silver: 3 silver and 1 gold give GOLDEN_STAR. Without gold
        // the silver count itself is cast to the type, and a count above the range gives
        // SILVER_STAR3.
        m_starType = goldStarNum >= 1 ? StarType.GOLDEN_STAR : (StarType)Math.Clamp(silverStarNum, (int)StarType.NONE, (int)StarType.SILVER_STAR3);
        // A star from an earlier Init has to go first, or its node would be lost when m_star is
        // overwritten.
        DestroyStar();
        if (m_starType != StarType.NONE)
        {
            m_star = ZQUITools.OpenPrefab(null, Template.Find(GachaGetStarControl.Path), relayDepth: false);
            m_star?.Get<GachaGetStarControl>()!.Init(m_starType, OnStarEnd);
        }
    }

    public void OnStarEnd()
    {
        Action? next = m_onFinshed;
        // Emptied before the call, so a repeated OnStarEnd does nothing and an Init made from
        // within the action keeps its new one.
        m_onFinshed = null;
        next?.Invoke();
    }

    protected override void Entered() => m_duCtrl.OnEnableDressUpGachaPlayResultProductionControl(this);

    protected override void TurnedOn()
    {
        _masks.Set(dark: true);
        base.TurnedOn();
    }

    protected override void Frame()
    {
        // No star will report its end here. This runs in every frame, but after the first one the
        // action is gone.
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
