namespace yxMobile;

/// <summary>Where items are worn. An array of slots has eleven entries, of which the first stays empty.</summary>
public sealed partial class GameDataSet
{
    public const int ITEM_EQUIP_SLOT_NONE = 0, ITEM_EQUIP_SLOT_START = 1, ITEM_EQUIP_SLOT_RIGHTHAND = 1, ITEM_EQUIP_SLOT_LEFTHAND = 2;
    public const int ITEM_EQUIP_SLOT_HEAD = 3, ITEM_EQUIP_SLOT_BODY = 4, ITEM_EQUIP_SLOT_LEG = 5, ITEM_EQUIP_SLOT_BACK = 6;
    public const int ITEM_EQUIP_SLOT_SHOULDER = 7, ITEM_EQUIP_SLOT_RING = 8, ITEM_EQUIP_SLOT_FACE = 9;

    /// <summary>A whole outfit.</summary>
    public const int ITEM_EQUIP_SLOT_SETUP = 10;
    public const int ITEM_EQUIP_SLOT_MAX = 11;

    // Dress-up items are worn over the others, in the same slots plus the offset.
    public const int ITEM_EQUIP_SLOT_DR_OFFSET = 100, ITEM_EQUIP_SLOT_DR_NONE = 0, ITEM_EQUIP_SLOT_DR_START = 101;
    public const int ITEM_EQUIP_SLOT_DR_R_HAND = 101, ITEM_EQUIP_SLOT_DR_L_HAND = 102, ITEM_EQUIP_SLOT_DR_HEAD = 103, ITEM_EQUIP_SLOT_DR_CHEST = 104;
    public const int ITEM_EQUIP_SLOT_DR_LEGS = 105, ITEM_EQUIP_SLOT_DR_BACK = 106, ITEM_EQUIP_SLOT_DR_SHOULDER = 107, ITEM_EQUIP_SLOT_DR_RING = 108;
    public const int ITEM_EQUIP_SLOT_DR_FACE = 109, ITEM_EQUIP_SLOT_DR_SETUP = 110, ITEM_EQUIP_SLOT_DR_MAX = 111;

    private static readonly int[] s_slotOfAttachId = [1, 2, 1, 2, 3, 0, 6, 7, 4, 5];

    // In the order of the windows.
    private readonly int[] ITEM_EQUIP_SLOT_TBL = [1, 2, 4, 5, 3, 6, 7, 8];
    private readonly int[] ITEM_EQUIP_SLOT_TBL_FOR_SETUP = [10, 1, 2, 4, 5, 3, 6, 7, 8];
    private readonly int[] ITEM_EQUIP_DRESSUP_SLOT_TBL = [1, 2, 4, 5, 3, 6, 7];
    private readonly int[] ITEM_EQUIP_DRESSUP_SLOT_TBL_FOR_SETUP = [10, 1, 2, 4, 5, 3, 6, 7];
    private readonly int[] ITEM_EQUIP_DRESSUP_SLOT_TBL_FOR_FACE = [1, 2, 4, 5, 3, 6, 7, 9];
    private readonly int[] ITEM_EQUIP_DRESSUP_SLOT_TBL_FOR_FACE_SETUP = [10, 1, 2, 4, 5, 3, 6, 7, 9];

    /// <summary>The dress-up lists show the face.</summary>
    private bool m_faceSlotDisp;

    /// <summary>Names of the filters of the dress-up lists.</summary>
    public Dictionary<int, string> m_equipDressupFilterList { get; private set; } = [];

    public static int getEquipSlotNoFromAttachId(int attachId) => s_slotOfAttachId.ElementAtOrDefault(attachId);

    public bool getFaceSlotDisp() => m_faceSlotDisp;

    public void setFaceSlotDisp(bool show) => m_faceSlotDisp = show;

    public int[] getItemEquipSlotTable(bool isDressup, bool dispSetup, bool dispSetupAppearanceOff)
    {
        bool setup = dispSetup || dispSetupAppearanceOff;
        if (!isDressup)
        {
            return setup ? ITEM_EQUIP_SLOT_TBL_FOR_SETUP : ITEM_EQUIP_SLOT_TBL;
        }
        if (m_faceSlotDisp)
        {
            return setup ? ITEM_EQUIP_DRESSUP_SLOT_TBL_FOR_FACE_SETUP : ITEM_EQUIP_DRESSUP_SLOT_TBL_FOR_FACE;
        }
        return setup ? ITEM_EQUIP_DRESSUP_SLOT_TBL_FOR_SETUP : ITEM_EQUIP_DRESSUP_SLOT_TBL;
    }

    public void recvDressupFilterListFromByte(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        if (body.ReadList(body.readInt32(), static b => (Key: b.readInt32(), Name: b.readStringS())) is { } filters)
        {
            m_equipDressupFilterList = filters.DistinctBy(static f => f.Key).ToDictionary();
        }
    }

    /// <summary>The slot of an equip point, whether it is a dress-up one or not.</summary>
    private static int SlotOf(int point) => point > ITEM_EQUIP_SLOT_DR_OFFSET ? point - ITEM_EQUIP_SLOT_DR_OFFSET : point;

    /// <summary>The one slot that an item fits; 0 when it fits several or none.</summary>
    private static int SlotFitting(ItemDataSet item) => ItemDataSet.convertEquipPoint(item.nSrcEquipPointBit);
}
