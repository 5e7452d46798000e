namespace yxMobile;

/// <summary>The one way to an asset by its path.</summary>
public static partial class ZQResources
{
    private const string TableExtension = ".csv";

    /// <param name="pathname">Without extension; only tables may have theirs.</param>
    /// <param name="isUsedLocalizeAssets">Asks the language packs first.</param>
    public static T? Load<T>(string pathname, bool isUsedLocalizeAssets = false) where T : class
    {
        if (typeof(T) == typeof(Template))
        {
            return Template.Find(pathname) as T; // windows are built in code
        }
        if (pathname.EndsWith(TableExtension, StringComparison.Ordinal))
        {
            pathname = pathname[..^TableExtension.Length];
        }
        return (isUsedLocalizeAssets ? LocalizeAssetResources.LoadByResourcesPath<T>(pathname) : null) ?? BuiltIn.Load<T>(pathname);
    }
}
