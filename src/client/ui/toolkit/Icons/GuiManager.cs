using Image = wrap.Image;

namespace yxMobile;

/// <summary>The settings of the interface that its scene holds, and where it finds what differs from language to language.</summary>
public sealed partial class GuiManager : Behaviour
{
    private static GuiManager? ms_instance;

    /// <summary>In the order of <see cref="AtlasIndex"/>.</summary>
    public Atlas?[] m_atlasList = [];

    public LocaleUIAtlasData[] m_localeAtlasList = [];

    private readonly Dictionary<int, Image> m_atlasImageMap = [];

    /// <summary>Traditional Chinese too reads the Japanese pictures.</summary>
    public static bool isUseLocaleMaster => BootOption.getAppliLanguage() != "en";

    public static GuiManager? guiManagerInstance() => ms_instance ??= ZQUITools.FindComponent<GuiManager>("Display Camera");

    /// <returns>The folder of the built-in tables and texts in the present language.</returns>
    public static string getLocalDataPath()
    {
        string language = LocalizeAssetResources.IsEmptyLanguage() ? BootOption.GetSystemLanguage() : LocalizeAssetResources.GetLanguage();
        return "res/locale/" + language switch { "en" => "slave", "zh-tw" => "zh-tw", _ => "master" };
    }

    [Spare]
    public static void ChangeUILocale() => guiManagerInstance()?.ChangeLocale(isUseLocaleMaster);

    /// <returns>Null for an unknown picture.</returns>
    [Spare]
    public static AtlasSprite? GetUISpriteData(int atlasIndex, string spriteName) => AtlasAt(atlasIndex)?.Shown.Find(spriteName);

    /// <summary>The whole picture of an atlas.</summary>
    [Spare]
    public static Image? GetUIAtlasImage(int atlasIndex)
    {
        if (AtlasAt(atlasIndex)?.Shown.Texture is not { } texture)
        {
            return null;
        }
        Dictionary<int, Image> images = guiManagerInstance()!.m_atlasImageMap;
        return images.TryGetValue(atlasIndex, out Image? image) ? image : images[atlasIndex] = new(texture, false);
    }

    [Spare]
    public void ChangeLocale(bool master)
    {
        foreach (LocaleUIAtlasData atlas in m_localeAtlasList)
        {
            atlas.ChangeLocale(master);
        }
    }

    public ClipPlayer? GetAnimation() => Node.Get<ClipPlayer>();

    protected override void Destroyed()
    {
        if (ms_instance == this)
        {
            ms_instance = null;
        }
    }

    private static Atlas? AtlasAt(int index) =>
        guiManagerInstance() is { } manager && (uint)index < (uint)manager.m_atlasList.Length ? manager.m_atlasList[index] : null;

    public enum AtlasIndex
    {
        UI01Atlas, UISwitchArt, UISub03Atlas
    }

    /// <summary>An atlas that stands for one of two.</summary>
    public sealed class LocaleUIAtlasData
    {
        public Atlas? m_targetAtlas;

        /// <summary>For Japanese, for all others.</summary>
        public Atlas?[] m_localeList = new Atlas?[2];

        [Spare]
        public Atlas? GetLocaleAtlas(int index) =>
            index >= 0 && index < m_localeList.Length ? m_localeList[index] : throw new ArgumentOutOfRangeException(nameof(index));

        [Spare]
        public void ChangeLocale(bool master)
        {
            if (m_targetAtlas.Live() && GetLocaleAtlas(master ? 0 : 1) is { } atlas)
            {
                m_targetAtlas.Replacement = atlas;
            }
        }
    }
}
