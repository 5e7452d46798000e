namespace yxMobile;

/// <summary>Holds the resources that every zone needs.</summary>
public sealed partial class CommonResourceManager
{
    private static CommonResourceManager? s_instance;

    public static CommonResourceManager getInstance() => s_instance ??= new();

    /// <param name="from">A label for the log.</param>
    public void releaseCommonResources(string from) => NotBuilt.Yet();
}
