namespace yxMobile;

/// <summary>A page while a request is on its way to the server and back: the window is dark, and a circle of stars turns.</summary>
/// <param name="notice">Tells the owner that the page is shown.</param>
public abstract class DressUpGachaWaitControl(string notice) : DressUpGachaBaseControl
{
    private GachaFrameMasks _masks = new();
    private GachaMagicCircleControl? m_magicCircle;
    private bool m_started;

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

    /// <param name="frames">The grounds of the window, which get dark.</param>
    protected static T Create<T>(T control, string name, Flow pages, Node? owner, GachaBGFrameControl?[] frames) where T : DressUpGachaWaitControl
    {
        (control.m_owner, control.m_duCtrl, control._masks) = (owner, owner?.Get<DressUpGachaControl>(), new(frames));
        return pages.Column(name).Grow().Node.Add(control);
    }

    protected override void TurnedOn()
    {
        _masks.Set(dark: true);
        if (m_started)
        {
            m_owner?.Tell(notice, this);
        }
    }

    protected override void Started()
    {
        m_owner?.Tell(notice, this);
        m_started = true;
    }

    protected override void TurnedOff()
    {
        DestroyMagicCircle();
        _masks.Set(dark: false);
    }
}
