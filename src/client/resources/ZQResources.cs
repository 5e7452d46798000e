namespace yxMobile;

/// <summary>The one way to an asset by its path.</summary>
public static partial class ZQResources
{
    /// <param name="isUsedLocalizeAssets">Asks the language packs first.</param>
    public static T? Load<T>(string pathname, bool isUsedLocalizeAssets = false) where T : class =>
        (isUsedLocalizeAssets ? LocalizeAssetResources.LoadByResourcesPath<T>(pathname) : null) ?? BuiltIn.Load<T>(pathname);
}
