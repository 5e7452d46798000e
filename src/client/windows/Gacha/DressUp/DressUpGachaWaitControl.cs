namespace yxMobile;

/// <summary>A page while a request is on its way to the server and back: the window is dark, and a circle of stars turns.</summary>
/// <param name="frame">The ground of the window, which gets dark.</param>
public abstract class DressUpGachaWaitControl(DressUpGachaControl window, GachaBGFrameControl frame) : DressUpGachaBaseControl(window)
{
    private readonly GachaFrameMasks _masks = new(frame);
    private GachaMagicCircleControl? m_magicCircle;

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
        base.TurnedOn();
    }

    protected override void TurnedOff()
    {
        DestroyMagicCircle();
        _masks.Set(dark: false);
    }
}
