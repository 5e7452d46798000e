namespace yxMobile;

public static partial class SafeAreaManager
{
    /// <returns>The part of the screen that nothing covers, in pixels from the lower left corner.</returns>
    public static RectF GetSafeArea() => Screen.SafeArea;
}
