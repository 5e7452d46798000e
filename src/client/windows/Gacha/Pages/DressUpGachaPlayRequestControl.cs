namespace yxMobile;

/// <summary>The page while a play is on its way to the server and back.</summary>
public sealed class DressUpGachaPlayRequestControl : DressUpGachaBaseControl
{
    private GachaFrameMasks _masks = null!;
    private GachaMagicCircleControl? m_magicCircle;
    private bool m_started;

    /// <param name="frames">The grounds of the window, which get dark.</param>
    public static DressUpGachaPlayRequestControl Create(Flow pages, Node? owner, params GachaBGFrameControl?[] frames)
    {
        Flow page = pages.Column("PlayRequest").Grow();
        return page.Node.Add(new DressUpGachaPlayRequestControl { m_owner = owner, m_duCtrl = owner?.Get<DressUpGachaControl>(), _masks = new(frames) });
    }

    /// <summary>In place of the one before.</summary>
    public void CreateMagicCircle(GachaMagicCircleControl.MagicCircleType type)
    {
        DestroyMagicCircle();
        m_magicCircle = ZQUITools.OpenPrefab(null, Template.Find(GachaMagicCircleControl.Path), relayDepth: false)?.Get<GachaMagicCircleControl>();
        m_magicCircle?.Init(type);
    }

    public void DestroyMagicCircle()
    {
        if (m_magicCircle.Live())
        {
            Scene.Destroy(m_magicCircle.Node);
        }
        m_magicCircle = null;
    }

    protected override void TurnedOn()
    {
        _masks.Set(dark: true);
        if (m_started)
        {
            m_owner?.Tell("OnEnablePlayRequestControl", this);
        }
    }

    protected override void Started()
    {
        m_owner?.Tell("OnEnablePlayRequestControl", this);
        m_started = true;
    }

    protected override void TurnedOff()
    {
        DestroyMagicCircle();
        _masks.Set(dark: false);
    }
}
