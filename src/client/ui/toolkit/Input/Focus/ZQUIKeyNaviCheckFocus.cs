namespace yxMobile;

/// <summary>A view that has the focus while keys or the mouse are on its node.</summary>
public class ZQUIKeyNaviCheckFocus : BaseFrameBehaviour
{
    public ZQUIKeyNavigation? m_keyNavigation;

    public override bool CheckFocus() => m_keyNavigation.Live() && EventCamera.Hovered == m_keyNavigation.Node;

    protected override void Started() => m_keyNavigation ??= Node.Get<ZQUIKeyNavigation>();
}
