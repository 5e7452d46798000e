namespace yxMobile;

/// <summary>Sizes of the older interface for the screen as it stands.</summary>
public static partial class ResolutionSetting
{
    private const float ROTATE_SCALE_BASE_DEF = 0.85f;
    private const float ROTATE_SCALE_BASE_SMALL = 0.78f;
    private const float ROTATE_SCALE_BASE_MINI = 0.66f;

    public static float ROTATE_SCALE_DEF = 1, ROTATE_SCALE_SMALL = 1, ROTATE_SCALE_MINI = 1;

    /// <summary>What the menu takes at the side or at the bottom.</summary>
    public static int MENU_SPACE_W = 65, MENU_SPACE_H = 65;

    public static void RotateScaleSet()
    {
        float scale = (LayoutObject.m_VirtualScreenWidth == 1280 ? LayoutObject.AdjustScaleY : LayoutObject.AdjustScaleX) / LayoutObject.AdjustBaseScale;
        ROTATE_SCALE_DEF = scale * ROTATE_SCALE_BASE_DEF;
        ROTATE_SCALE_SMALL = scale * ROTATE_SCALE_BASE_SMALL;
        ROTATE_SCALE_MINI = scale * ROTATE_SCALE_BASE_MINI;
    }

    /// <returns>The largest scale with which the length fits the screen's height, or the smallest there is.</returns>
    [Spare]
    public static float autoScaleGet(int length)
    {
        return Fits(ROTATE_SCALE_DEF) ? ROTATE_SCALE_DEF : Fits(ROTATE_SCALE_SMALL) ? ROTATE_SCALE_SMALL : ROTATE_SCALE_MINI;

        bool Fits(float scale) => (int)(scale * length) <= LayoutObject.m_VirtualScreenHeight;
    }

    /// <summary>The screen is laid out higher than wide.</summary>
    public static bool RotateScreenNormal() => LayoutObject.m_VirtualScreenWidth == 480;

    [Spare]
    public static int menuSpaceW() => RotateScreenNormal() ? 0 : MENU_SPACE_W;

    [Spare]
    public static int menuSpaceH() => RotateScreenNormal() ? MENU_SPACE_H : 0;
}
