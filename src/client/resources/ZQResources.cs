namespace yxMobile;

/// <summary>The one way to an asset by its path: language packs first, then packages that were registered here, then what is built in. Main thread.</summary>
public static partial class ZQResources
{
    private const string TableExtension = ".csv";

    private static GameLoop? m_gameLoop;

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
        return (isUsedLocalizeAssets ? LocalizeAssetResources.LoadByResourcesPath<T>(pathname) : null) ?? LoadRegistered<T>(pathname)
            ?? BuiltIn.Load<T>(pathname);
    }

    /// <returns>The root component of the running game; null before it stands.</returns>
    public static GameLoop? GetGameLoop()
    {
        if (!m_gameLoop.Live())
        {
            m_gameLoop = Scene.Find(GameLoop.ObjectName)?.Get<GameLoop>();
        }
        return m_gameLoop;
    }

    /// <summary>Gives a thing the font and the pictures of the player's language.</summary>
    public static void ReplaceFontAndAtlas(object? thing)
    {
        RefreshFont(thing);
        RefreshUIAtlas(thing);
    }

    public static void RefreshFont(object? thing)
    {
        foreach (Label label in Below<Label>(thing))
        {
            if (label.Font.Live())
            {
                label.Font = GameLoop.FontRef;
            }
        }
    }

    public static void RefreshUIAtlas(object? thing)
    {
        foreach (Sprite sprite in Below<Sprite>(thing))
        {
            string name = sprite.Atlas.Live() ? sprite.Atlas.Name : "";
            if (name.StartsWith("UI01", StringComparison.Ordinal))
            {
                sprite.Atlas = GameLoop.AtlasUI01;
            }
            else if (name.StartsWith("UISub03", StringComparison.Ordinal))
            {
                sprite.Atlas = GameLoop.AtlasUISub03;
            }
        }
    }

    /// <summary>Nothing while the game does not run or no language is chosen.</summary>
    private static List<T> Below<T>(object? thing) where T : class
    {
        List<T> found = [];
        if (thing is Node node && GetGameLoop() is not null && !LocalizeAssetResources.IsEmptyLanguage())
        {
            node.CollectBelow(found, inactiveToo: true);
        }
        return found;
    }
}
