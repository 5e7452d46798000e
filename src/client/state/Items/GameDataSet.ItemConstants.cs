namespace yxMobile;

/// <summary>The codes and bits that items carry.</summary>
public sealed partial class GameDataSet
{
    public const int ITEM_CATEGORY_NORMAL = 0;
    public const int ITEM_CATEGORY_EQUIP = 1;
    public const int ITEM_CATEGORY_USE = 2;
    public const int ITEM_CATEGORY_CARD = 4;

    // ItemDataSet.nFlag
    public const int ITEM_FLAG_NOSELL = 1;
    public const int ITEM_FLAG_NOTRADE = 1 << 1;
    public const int ITEM_FLAG_POINT = 1 << 2;
    public const int ITEM_FLAG_LE_LEVEL_LIMIT = 1 << 7;
    public const int ITEM_FLAG_USE_ITEM_ICON = 1 << 8;
    public const int ITEM_FLAG_LOAD_ICON = 1 << 9;
    public const int ITEM_FLAG_CASH = 1 << 10;
    public const int ITEM_FLAG_NOSTORAGE = 1 << 11;
    public const int ITEM_FLAG_NFT_EXPORT = 1 << 13;
    public const int ITEM_FLAG_INDESTRUCTIBLE = 1 << 16;
    public const int ITEM_FLAG_NO_MATERIAL = 1 << 18;
    public const int ITEM_FLAG_KORB_ORE = 1 << 21;

    // ItemDataSet.nInstanceFlag
    public const int ITEM_INSTANCE_FLAG_NFT = 1;
    public const int ITEM_INSTANCE_FLAG_RENTAL = 2;

    // ItemDataSet.nUseFlagBit
    public const int ITEM_USE_FLAG_BIT_DU_COMP_KIT = 1;
    public const int ITEM_USE_FLAG_BIT_DU_SEP_KIT = 1 << 1;
    public const int ITEM_USE_FLAG_BIT_REPAIR_ITEM_KIT = 1 << 2;
    public const int ITEM_USE_FLAG_BIT_REPAIR_DU_ITEM_KIT = 1 << 3;
    public const int ITEM_USE_FLAG_BIT_FORGE_KIT = 1 << 4;
    public const int ITEM_USE_FLAG_BIT_EFFECT_TYPE_NONE = 1 << 16;
    public const int ITEM_USE_FLAG_BIT_EFFECT_TYPE_HEAL_HP = 1 << 17;
    public const int ITEM_USE_FLAG_BIT_EFFECT_TYPE_HEAL_MP = 1 << 18;

    // The equipment flags of the item stream
    public const int ITEM_EQUIP_FLAG_BIT_OTHER_EQUIP = 1;
    public const int ITEM_EQUIP_FLAG_BIT_UNIQUE_CHANGED = 2;
    public const int ITEM_EQUIP_FLAG_BIT_DISP_BRAND_NEW = 8;
    public const int ITEM_EQUIP_FLAG_BIT_DISP_UNIQUE_CHANGED = 16;

    public const int ITEM_EQUIP_STATUS_NONE = 0;
    public const int ITEM_EQUIP_STATUS_ABLE = 1;
    public const int ITEM_EQUIP_STATUS_UNABLE = 2;

    // Durabilities that are no amount: not set, of an item from before wear, and unlimited. 0 is broken.
    public const int ITEM_DURABILITY_INVALID = -3;
    public const int ITEM_DURABILITY_LEGACY = -2;
    public const int ITEM_DURABILITY_INFINITY = -1;

    // What wears an item
    public const int ITEM_DURABILITY_DEC_FLAG_DAMAGED = 1;
    public const int ITEM_DURABILITY_DEC_FLAG_ATTACK = 2;
    public const int ITEM_DURABILITY_DEC_FLAG_SKILL = 4;
    public const int ITEM_DURABILITY_DEC_FLAG_DEAD = 8;

    public const int FORGE_EXP_PROGRESS_INVALID = -1;

    /// <summary>The coin of the medal trade.</summary>
    public const int TRADE_MEDAL_ITEM_SRCID = 2801;

    // Source ids of the shortcut entries that find their item by themselves
    public const int ITEM_ID_HP_AUTO_SELECT = 1;
    public const int ITEM_ID_MP_AUTO_SELECT = 2;
    public const int ITEM_ID_BOOST = 3;

    // What an item window asks the player to choose
    public const int ITEM_SELECT_MODE_NONE = 0;
    public const int ITEM_SELECT_MODE_DU_AUTO = 1;
    public const int ITEM_SELECT_MODE_DU_COMP = 2;
    public const int ITEM_SELECT_MODE_DU_SEP = 3;
    public const int ITEM_SELECT_MODE_REPAIR_KIT = 4;
    public const int ITEM_SELECT_MODE_REPAIR_DU_KIT = 5;
}
