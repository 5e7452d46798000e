namespace yxMobile;

public static partial class ZQUITools
{
    private const string RootName = "UI Root", RootInWorldName = "UI Root 3D";

    /// <param name="safearea">The part that nothing covers: windows belong there.</param>
    public static Node? FindUIRoot(bool safearea) => Scene.Find(safearea ? $"{RootName}/SafeArea" : RootName);

    /// <summary>The root of what stands in the world: names, balloons, marks.</summary>
    public static Node? FindUIRoot3D() => Scene.Find(RootInWorldName);

    public static Camera? FindUI3DCamera() => FindComponent<Camera>(MainCameraUtil.Ui3dCameraName);

    [Spare]
    public static EventCamera? FindUIRootCamera() => FindComponent<EventCamera>($"{RootName}/Camera");

    public static ZQResolutionSettings? FindResolutionSettings() => FindComponent<ZQResolutionSettings>(nameof(ZQResolutionSettings));

    public static T? FindComponent<T>(string name) where T : class => Scene.Find(name)?.Get<T>();

    /// <summary>The first one below, depth first, inactive ones too, but none that goes at the end of the frame.</summary>
    /// <param name="gmobj">Null for the root of the interface.</param>
    /// <param name="name">With a slash it is the whole path from there.</param>
    public static Node? FindChild(Node? gmobj, string name)
    {
        Node? start = gmobj.Live() ? gmobj : FindUIRoot(false);
        return start is null || name.Contains('/') ? start?.Child(name) : FindStaying(start, name);
    }

    private static Node? FindStaying(Node above, string name)
    {
        foreach (Node child in above.Children)
        {
            if (!child.IsDoomed && (child.Name == name ? child : FindStaying(child, name)) is { } found)
            {
                return found;
            }
        }
        return null;
    }
}
