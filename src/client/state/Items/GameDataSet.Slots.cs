/*
 * Numbers the ten places where equipment is worn and lists them in window order, with one table
 * for each mix of the ring, face and setup slots. Each number is also a bit position in
 * ItemDataSet's equip point masks, so it cannot be changed alone.
 */
namespace yxMobile;

/// <summary>Where items are worn.</summary>
public sealed partial class GameDataSet
{
    public const int ITEM_EQUIP_SLOT_RHAND = 1, ITEM_EQUIP_SLOT_LHAND = 2, ITEM_EQUIP_SLOT_HEAD = 3, ITEM_EQUIP_SLOT_BODY = 4, ITEM_EQUIP_SLOT_LEG = 5,
        ITEM_EQUIP_SLOT_BACK = 6, ITEM_EQUIP_SLOT_SHOULDER = 7, ITEM_EQUIP_SLOT_RING = 8, ITEM_EQUIP_SLOT_FACE = 9, ITEM_EQUIP_SLOT_SETUP = 10;

    // In the order of the windows.
    public readonly int[] ITEM_EQUIP_SLOT_TBL = [1, 2, 4, 5, 3, 6, 7, 8];
    /// <summary>
    /// Slot 10 in front moves the others up one index: the ring is at 8, not 7.
    /// </summary>
    public readonly int[] ITEM_EQUIP_SLOT_TBL_FOR_SETUP = [10, 1, 2, 4, 5, 3, 6, 7, 8];
    public readonly int[] ITEM_EQUIP_DRESSUP_SLOT_TBL = [1, 2, 4, 5, 3, 6, 7];
    public readonly int[] ITEM_EQUIP_DRESSUP_SLOT_TBL_FOR_SETUP = [10, 1, 2, 4, 5, 3, 6, 7];
    public readonly int[] ITEM_EQUIP_DRESSUP_SLOT_TBL_FOR_FACE = [1, 2, 4, 5, 3, 6, 7, 9];
    public readonly int[] ITEM_EQUIP_DRESSUP_SLOT_TBL_FOR_FACE_SETUP = [10, 1, 2, 4, 5, 3, 6, 7, 9];
}
