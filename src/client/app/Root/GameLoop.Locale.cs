/*
 * Sets the font and atlases for the current language in two passes. ChangeLocaleResource loads the
 * built-in ones first, then lets the language pack replace those it has. Start calls it on both of
 * its paths, before m_started lets frames through.
 */
namespace yxMobile;

/// <summary>Fonts and pictures that follow the language.</summary>
public sealed partial class GameLoop
{
    public static Font? FontRef => Font.Default;

    /// <summary>Most pictures of the interface.</summary>
    public static Atlas? AtlasUI01 => Atlas.Default;

    public static Atlas? AtlasUISub03 { get; private set; }

    public static Atlas? AtlasUISwitchArt { get; private set; }

    public static Atlas? AtlasUIEmote { get; private set; }

    public static Font? GetDefaultFont() => Fonts.Bold;

    /// <summary>Those of the language packs come before the built-in ones.</summary>
    public static void ChangeLocaleResource()
    {
        // The built-in path ends in one of three suffixes; a setting of "ko" loads
        // UISub03Atlas_en.
        string language = BootOption.m_appliLanguage is "ja" or "zh-tw" ? BootOption.m_appliLanguage : "en";
        Skin.Wear(language);
        AtlasUISub03 = BuiltIn.Load<Atlas>($"UI/UISub03Atlas_{language}");
        AtlasUISwitchArt = BuiltIn.Load<Atlas>("UI/UISwitchArt");
        AtlasUIEmote = BuiltIn.Load<Atlas>("UI/UIEmoteAtlas");
        if (LocalizeAssetResources.IsEmptyLanguage())
        {
            // Without a pack language the built-in set stands.
            return;
        }
        // From here on the pack's own language names the files.
        language = LocalizeAssetResources.GetLanguage();
        // A null from the pack keeps the value already set, so a pack may hold only some of these.
        Font.Default = LocalizeAssetResources.LoadByFileName<Font>($"UIFont_{language}") ?? Font.Default;
        Atlas.Default = LocalizeAssetResources.LoadByFileName<Atlas>($"UI01Atlas_{language}") ?? Atlas.Default;
        AtlasUISub03 = LocalizeAssetResources.LoadByFileName<Atlas>($"UISub03Atlas_{language}") ?? AtlasUISub03;
        AtlasUISwitchArt = LocalizeAssetResources.LoadByFileName<Atlas>("UISwitchArt") ?? AtlasUISwitchArt;
        AtlasUIEmote = LocalizeAssetResources.LoadByFileName<Atlas>("UIEmoteAtlas") ?? AtlasUIEmote;
    }
}
