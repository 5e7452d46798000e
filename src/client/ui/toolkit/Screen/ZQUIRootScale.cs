namespace yxMobile;

/// <summary>On the root of an interface: its height in units, so that the width of the reference size always fits.</summary>
public sealed class ZQUIRootScale : ScreenScale
{
    public int portraitManualWidth = 480, portraitManualHeight = 800, landscapeManualWidth = 800, landscapeManualHeight = 480;

    [Spare]
    public void CalcScale()
    {
        if (m_zqResoSettings is { } settings && Node.Get<UiRoot>() is { } root
            && Math.Min(Math.Min(portraitManualWidth, portraitManualHeight), Math.Min(landscapeManualWidth, landscapeManualHeight)) > 0)
        {
            (int width, int height) = settings.IsPortrait ? (portraitManualWidth, portraitManualHeight) : (landscapeManualWidth, landscapeManualHeight);
            root.ReferenceHeight = HeightFor(width, height, settings.NowScreenWidth, settings.NowScreenHeight);
        }
    }

    /// <returns>The height of the root, more than usual on narrow screens.</returns>
    internal static int HeightFor(int width, int height, int screenWidth, int screenHeight)
    {
        float narrow = (float)((long)width * screenHeight) / Math.Max(1, (long)height * screenWidth);
        return narrow > 1 ? (int)(narrow * height) : height;
    }

    protected override void Work()
    {
        CalcScale();
        Enabled = false;
    }
}
