namespace yxMobile;

public static partial class ZQUITools
{
    private const string RootName = "UI Root";

    /// <param name="safearea">The part that nothing covers: windows belong there.</param>
    public static Node? FindUIRoot(bool safearea) => Scene.Find(safearea ? $"{RootName}/SafeArea" : RootName);

    public static ZQResolutionSettings? FindResolutionSettings() => Scene.Find("ZQResolutionSettings")?.Get<ZQResolutionSettings>();
}
