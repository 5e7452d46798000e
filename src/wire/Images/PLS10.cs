namespace Wire;

/// <summary>The oldest status image. It knows no models made by users, so its equipment and additional parts are shorter.</summary>
/// <remarks>
/// Up to the equipment it is as <see cref="PLS12"/>. From the buffs to the move speed, its last value, all positions are lower by the same
/// amount.
/// </remarks>
public static class PLS10
{
    public const int PLS_TBUF_POS_ADD_ATTACH_ITEM = 7151;
    public const int PLS_TBUF_POS_BUFFDETAIL = 8563;
    public const int PLS_TBUF_POS_MAGIC_TAIL = 32072;
    public const int PLS_TBUF_POS_SIZE = 32076;

    public const int PLS_TBUF_OFS_ADD_ATTACH_ITEM_UN_SIZE = 43;
    public const int PLS_TBUF_OFS_ADD_ATTACH_ITEM_UN_EQUIP_DISP_TEX_ID = 5;
    public const int PLS_TBUF_OFS_ADD_ATTACH_ITEM_UN_WEAPON_TYPE = 9;
}
