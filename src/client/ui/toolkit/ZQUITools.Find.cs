namespace yxMobile;

public static partial class ZQUITools
{
    public static ZQResolutionSettings? FindResolutionSettings() => Scene.Find("ZQResolutionSettings")?.Get<ZQResolutionSettings>();
}
