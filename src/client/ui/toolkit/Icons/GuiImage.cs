namespace yxMobile;

/// <summary>From the number of an icon to the sprite that shows it.</summary>
public static class GuiImage
{
    private static readonly IconSpriteNameMap m_itemIconSpriteNameMap = new("ItemIcon/ItemIconIndex", "ITEM_ICON_WEAPON_SWORD");
    private static readonly IconSpriteNameMap m_languageIconSpriteNameMap = new("LanguageIcon/UILanguageIconIndex", "MENU_NAME_JOB");

    public static string getItemIconSpriteName(int iconNo) => m_itemIconSpriteNameMap.getIconSpriteName(iconNo);

    /// <summary>Icons that hold words.</summary>
    [Spare]
    public static string getLanguageIconSpriteName(int iconNo) => m_languageIconSpriteNameMap.getIconSpriteName(iconNo);
}
