namespace yxMobile;

/// <summary>Places on the virtual screen.</summary>
public static partial class LayoutObject
{
    /// <returns>Where a box of that width begins when it stands in the middle.</returns>
    /// <param name="scaled">The width follows the screen.</param>
    public static float getCenterPositionX(int w, bool scaled, int ofs = 0) => (ofs + m_VirtualScreenWidth - (scaled ? getAdjustPositionX(w) : w)) * 0.5f;

    /// <summary>In the middle of what nothing covers, from the top.</summary>
    public static float getCenterPositionY(int h, bool scaled)
    {
        RectF safe = SafeAreaManager.GetSafeArea();
        float centre = m_VirtualScreenHeight / (float)Screen.Height * (safe.Height * 0.5f + Screen.Height - safe.Height - safe.Y);
        return centre - (scaled ? getAdjustPositionY(h) : h) * 0.5f;
    }

    [Spare]
    public static float getCenterPositionLeft(int w) => m_VirtualScreenWidth - getAdjustPositionX(w);

    [Spare]
    public static float getCenterPositionUp(int h) => getAdjustPositionY(h);

    public static float getAdjustPositionX(float x) => m_ScreenScaleMin * x / AdjustScaleX;

    public static float getAdjustPositionY(float y) => m_ScreenScaleMin * y / AdjustScaleY;

    /// <summary>From pixels above the lower edge to virtual units below the upper one.</summary>
    [Spare]
    public static void ConvertDeviceTo2DPosition(ref Vector2 pos) => pos = new(pos.X / AdjustScaleX, m_VirtualScreenHeight - pos.Y / AdjustScaleY);
}
