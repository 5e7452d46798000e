using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>Where the item is worn, how it looks there, and the sets of clothes that it belongs to.</summary>
public sealed partial class ItemDataSet
{
    /// <summary>The dress-up slot of an equip point lies this far above it.</summary>
    internal const int DressUpSlotOffset = 100;
    private const int AllEquipPoints = 0x7FE;
    private const int RingTableIndex = 7;

    private static readonly GuiImageIndex.IMAGE_NO[] imgNoBodyList =
    [
        GuiImageIndex.IMAGE_NO.BODY_ICON_RIGHT_ARM,
        GuiImageIndex.IMAGE_NO.BODY_ICON_LEFT_ARM,
        GuiImageIndex.IMAGE_NO.BODY_ICON_HEAD,
        GuiImageIndex.IMAGE_NO.BODY_ICON_WAIST,
        GuiImageIndex.IMAGE_NO.BODY_ICON_LEG,
        GuiImageIndex.IMAGE_NO.BODY_ICON_BACK,
        GuiImageIndex.IMAGE_NO.BODY_ICON_SHOULDER,
        GuiImageIndex.IMAGE_NO.BODY_ICON_RING,
    ];

    /// <summary>By attach id, the index in the table of slots; -1 for none.</summary>
    private static readonly int[] s_tableIndexOfAttachId = [0, 1, 0, 1, 4, -1, 5, 6, 2, 3, -1];

    /// <summary>Where it is worn; 0 when it is not.</summary>
    public int nEquipPoint;

    /// <summary>Bit p is set for each equip point p that it fits.</summary>
    public int nSrcEquipPointBit;
    public int nEquipedClassBit;
    public bool bOtherClassEquiped;

    public int nAttachId = -1;
    public int nEquipDispModelId, nEquipDispModelHeadFlag, nEquipDispTextureId;
    public int nEquipDispModelIdMale, nEquipDispModelHeadFlagMale, nEquipDispModelIdFemale, nEquipDispModelHeadFlagFemale;
    public int nWeaponType = -1, nEquipType = -1;

    /// <summary>The weapon type before it took another look; below 0 for none.</summary>
    public int nBaseWeaponType = -1;
    public EquipSetupDispInfo? m_equipSetupDispInfo;
    public Colour nUgcSkinBaseColor, nUgcSkinShadowColor;

    public int nDressUpFlag, nDressUpItemSrcId, nDressUpRarity;
    public string stDressUpItemName = "";

    /// <summary>Not 0 when it is worn for its look alone.</summary>
    public int nDrAppearanceEquipped;

    /// <summary>The sets in which this garment is the main piece, or a sub piece.</summary>
    public int[]? nDressUpLinkMainList, nDressUpLinkSubList;

    /// <summary>Of a model that a user made; else empty.</summary>
    public string stUgcResourceName { get; set; } = "";

    /// <returns>The one equip point in the mask; 0 when there are several or none.</returns>
    public static int convertEquipPoint(int equipPointBit)
    {
        uint points = (uint)(equipPointBit & AllEquipPoints);
        return BitOperations.IsPow2(points) ? BitOperations.Log2(points) : 0;
    }

    public int convEquipPoint(int equipPointBit) => convertEquipPoint(equipPointBit);

    public int convEquipPointBit(int equipPoint) => equipPoint is >= 1 and <= ITEM_EQUIP_SLOT_SETUP ? 1 << equipPoint : 0;

    public int getSrcEquipPoint() => convertEquipPoint(nSrcEquipPointBit);

    /// <returns>A mask for each equip point that it fits, rising.</returns>
    public List<int> getEquipPointBitList() => [.. Enumerable.Range(1, ITEM_EQUIP_SLOT_SETUP).Where(Fits).Select(convEquipPointBit)];

    /// <returns>The image of the body part; 0 when the item has no single one, or its equip point has no image.</returns>
    [Spare]
    public int GetPartIconImageID() => (int)imgNoBodyList.ElementAtOrDefault(getSrcEquipPoint() - 1);

    public int getEquipPoint() => isDressUpFlagComp() && getMainLinkEquipPoint() is var point and not 0 ? point : nEquipPoint;

    public int getMainLinkEquipPoint() => getMainLinkEquipPoint(Game.m_myStatus.GetLinkSetId());

    /// <returns>Its dress-up slot when it is the main piece there in that set; else 0.</returns>
    public int getMainLinkEquipPoint(int linkSetId) =>
        isDressUpFlagComp() && findMainLinkSetId(linkSetId) ? getSrcEquipPoint() + DressUpSlotOffset : 0;

    /// <returns>The slot in which its model shows; -1 for none.</returns>
    public int GetAttachIdToSlotId()
    {
        int index = isRing() ? RingTableIndex : (uint)nAttachId < s_tableIndexOfAttachId.Length ? s_tableIndexOfAttachId[nAttachId] : -1;
        return index < 0 ? -1 : Game.getItemEquipSlotTable(false, false, false)[index];
    }

    public bool isEquipDispModelIdFromSexType(int sexType) => getEquipDispModelIdFromSexType(sexType) != 0;

    public int getEquipDispModelIdFromSexType(int sexType) => sexType == 1 ? nEquipDispModelIdFemale : nEquipDispModelIdMale;

    public int getEquipDispModelHeadFlagFromSexType(int sexType) => sexType == 1 ? nEquipDispModelHeadFlagFemale : nEquipDispModelHeadFlagMale;

    public string getUgcResourceName() => stUgcResourceName;

    /// <summary>Some class wears it, or it belongs to a set of clothes, be it only for its look. It must not be used up.</summary>
    public bool IsInUse => nEquipedClassBit != 0 || nDrAppearanceEquipped != 0 || nDressUpLinkMainList is { Length: > 0 } || nDressUpLinkSubList is { Length: > 0 };

    public bool findMainLinkSetId(int linkSetId) => nDressUpLinkMainList.AsSpan().Contains(linkSetId);

    public bool findSubLinkSetId(int linkSetId) => nDressUpLinkSubList.AsSpan().Contains(linkSetId);

    public bool isMainLinkOtherClassEquiped() =>
        isDressUpFlagComp() && nDressUpLinkMainList is { Length: > 0 } && !findMainLinkSetId(Game.m_myStatus.GetLinkSetId());

    /// <summary>Only other classes have equipped it.</summary>
    public bool isOtherClassEquiped() => isDressUpFlagComp() ? isMainLinkOtherClassEquiped() : bOtherClassEquiped;

    /// <summary>The class has equipped it.</summary>
    public bool isEquipedClass(int classBit)
    {
        if (!isDressUpFlagComp())
        {
            return (classBit & nEquipedClassBit) != 0;
        }
        int classId = (classBit & GameDataSet.CLASS_BIT_ALL) == 0 ? -1 : BitOperations.TrailingZeroCount(classBit);
        return getMainLinkEquipPoint(Game.m_myStatus.GetLinkSetId(classId)) != 0;
    }
}
