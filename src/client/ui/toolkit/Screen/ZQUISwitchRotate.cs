namespace yxMobile;

/// <summary>Shows one of two forms of the same thing: for a wide screen or a high one.</summary>
public sealed class ZQUISwitchRotate : Behaviour
{
    public Node? m_showLandscape;
    public Node? m_showPortrait;

    private ZQResolutionSettings? m_zqResoSetting;

    protected override void Created()
    {
        m_zqResoSetting = ZQUITools.FindResolutionSettings();
        if (Node.Get<ZQAddDepth>() is not null)
        {
            ZQUITools.SetObjActive(m_showLandscape, true); // both get their depth on the first frame
            ZQUITools.SetObjActive(m_showPortrait, true);
        }
    }

    protected override void Started() => Frame();

    protected override void Frame()
    {
        bool portrait = m_zqResoSetting.Live() && m_zqResoSetting.IsPortrait;
        ZQUITools.SetObjActive(m_showLandscape, !portrait);
        ZQUITools.SetObjActive(m_showPortrait, portrait);
    }
}
