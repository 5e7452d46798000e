namespace yxMobile;

/// <summary>Keys do not go on from a node whose navigation was switched off.</summary>
[Spare]
public class ZQUIClearControllerNavi : Behaviour
{
    public ZQUIKeyNavigation? m_keyNavigation;

    protected override void Started() => m_keyNavigation ??= Node.Get<ZQUIKeyNavigation>();

    protected override void Frame()
    {
        if (m_keyNavigation is { Enabled: false } off && off.Live() && EventCamera.NavTarget == off.Node && EventCamera.Hovered != off.Node)
        {
            EventCamera.NavTarget = null;
        }
    }
}
