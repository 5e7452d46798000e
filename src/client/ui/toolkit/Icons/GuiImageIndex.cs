namespace yxMobile;

/// <summary>The numbers of all icons. The tables behind <see cref="GuiImage"/> say which picture each has.</summary>
public static class GuiImageIndex
{
    /// <summary>Each kind has a range. Members stand here as soon as code names them; tables and servers send bare numbers.</summary>
    public enum IMAGE_NO
    {
        MENU_ICON_START = 20000,
        ITEM_ICON_START = 20000,
        MENU_ICON_EQUIP = 20006,
        MENU_ICON_POTION = 20023,
        MENU_ICON_NORMALITEM = 20024,
        MENU_ICON_SMARTITEM = 20025,
        MENU_ICON_USEFULITEM = 20026,
        MENU_ICON_BOOST = 20069,
        MENU_ICON_MEAL = 20087,

        SKILL_ICON_START = 210000,

        /// <summary>The best potion for HP.</summary>
        SKILL_ICON_68 = 210068,

        /// <summary>The best potion for MP.</summary>
        SKILL_ICON_70 = 210070,
        SKILL_ICON_381 = 210381,
        SKILL_ICON_MAX = 210394,

        BODY_ICON_START = 220000,
        BODY_ICON_RIGHT_ARM = 220000,
        BODY_ICON_LEFT_ARM,
        BODY_ICON_WAIST,
        BODY_ICON_LEG,
        BODY_ICON_HEAD,
        BODY_ICON_BACK,
        BODY_ICON_SHOULDER,
        BODY_ICON_RING,
        BODY_ICON_MAX,

        ADV_ICON_START = 230000,
        ADV_ICON_MAX = 230016,

        JOB_ICON_START = 240000,
        JOB_ICON_FIGHTER = 240000,
        JOB_ICON_WIZARD,
        JOB_ICON_CLERIC,
        JOB_ICON_ENCHANTER,
        JOB_ICON_SHEAF,
        JOB_ICON_GUARDIAN,
        JOB_ICON_ASSASIN,
        JOB_ICON_BISHOP,
        JOB_ICON_WARLOCK,
        JOB_ICON_MAGICNIGHT,
        JOB_ICON_MONK,
        JOB_ICON_DRAGBUSTER,
        JOB_ICON_DRAGLANCER,
        JOB_ICON_DRAGSAVER,
        JOB_ICON_SAMURAI,
        JOB_ICON_NINJA,
        JOB_ICON_MAX,

        BOOK_ICON_START = 250000,
        BOOK_ICON_MAX = 250040,
        BUFF_ICON_START = 260000,
        BUFF_ICON_GUARD1 = 260000,
        BUFF_ICON_MAX = 260394,

        /// <summary>"And more", at the end of a row that is too long.</summary>
        BUFF_ICON_MORE = 260395,
        ICON_OTHER_START = 270000,
        ICON_OTHER_MAX = 270014,

        ITEM_ICON_IMAGE_START = 280000,
        ITEM_ICON_WEAPON_SWORD = 280000,
        ITEM_ICON_WEAPON_DAGGER = 280002,
        ITEM_ICON_WEAPON_MACE,
        ITEM_ICON_WEAPON_STAFF,
        ITEM_ICON_WEAPON_HALBERD,
        ITEM_ICON_WEAPON_LANCE,
        ITEM_ICON_SHIELD_SMALL,
        ITEM_ICON_WEAPON_CLAW = 280009,
        ITEM_ICON_WEAPON_WAND,
        ITEM_ICON_WEAPON_BIBLE,
        ITEM_ICON_WEAPON_RAPIER,
        ITEM_ICON_WEAPON_GLOVES,
        ITEM_ICON_WEAPON_MAGIC_GUN,
        ITEM_ICON_ARMOR_HEAD,
        ITEM_ICON_ARMOR_BODY,
        ITEM_ICON_ARMOR_LEG,
        ITEM_ICON_ARMOR_SHOULDER,
        ITEM_ICON_ARMOR_BACK,
        ITEM_ICON_ARMOR_ARTIFACT,

        ITEM_RARE_MARK_START = 380000,
        ITEM_RARE_MARK_MAX = 380011,
        FOOTER_BADGE_START = 390000,
        FOOTER_BADGE_MAX = 390016,
        ITEM_ICON_MAX = 390017,

        NOSUBSTANCE_START = 430000,
        IMAGE_NONE = 430000,

        /// <summary>The item's own picture instead of an icon.</summary>
        IMAGE_USE_THUMBNAIL = 430001,
        NOSUBSTANCE_MAX = 430002,
    }
}
