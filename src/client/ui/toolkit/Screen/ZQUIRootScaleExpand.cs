namespace yxMobile;

/// <summary>On the root of an interface: as <see cref="ZQUIRootScale"/>, for one reference size and at all times.</summary>
public sealed class ZQUIRootScaleExpand : Behaviour
{
    public int manualWidth = 1280, manualHeight = 720;

    private UiRoot? m_uiRoot;

    private UiRoot? Root => m_uiRoot.Live() ? m_uiRoot : m_uiRoot = Node.Get<UiRoot>();

    protected override void Frame()
    {
        if (manualWidth > 0 && manualHeight > 0 && Root is { } root)
        {
            root.ReferenceHeight = ZQUIRootScale.HeightFor(manualWidth, manualHeight, Screen.Width, Screen.Height);
        }
    }
}
