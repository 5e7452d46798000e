namespace yxMobile;

/// <summary>How the item window sorts items into shelves.</summary>
public sealed partial class ItemCategory
{
    public enum eCategoryType
    {
        NONE = -1, USE, DRESS_UP, EQUIP, ETC, ALL, USE_ALL, POTION, USEFUL, EQUIP_ALL, R_HAND, L_HAND, BODY, LEG, HEAD, BACK, SHOULDER, RING, TYPE_NUM
    }
}
