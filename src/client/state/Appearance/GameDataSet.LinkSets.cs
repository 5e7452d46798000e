namespace yxMobile;

/// <summary>Link sets: for each class, which dress-up items are worn and which slots show nothing.</summary>
public sealed partial class GameDataSet
{
    /// <summary>What does not show in a slot.</summary>
    public enum AppearanceOffMode
    {
        NONE, ALL_OFF, DR_OFF
    }

    public enum LinkSetItemType
    {
        None, Main, Appearance
    }

    /// <summary>Ids of the items that stand for a slot that is switched off.</summary>
    public const long ITEM_ID_APPEARANCE_OFF = -1, ITEM_ID_DRESSUP_OFF = -2;
    public const bool DRESSUP_OFF_ITEM_RELEASED = true;

    /// <summary>The entries of all sets, in the server's order.</summary>
    public List<LinkSetItem> linkSetItemList { get; private set; } = [];

    private int MyLinkSetId => m_myStatus.GetLinkSetId();

    public void recvLinkSetItemList(BinaryAdapter body)
    {
        if (body.ReadList(body.readInt32(), ReadLinkSetItem) is { } entries && !entries.Contains(null))
        {
            linkSetItemList = [.. entries.OfType<LinkSetItem>()];
        }
    }

    public LinkSetItem? getLinkSetItem(int linkSetId, int point)
    {
        foreach (LinkSetItem entry in linkSetItemList)
        {
            if (entry.m_linkSetId == linkSetId && entry.m_equipIndex == point)
            {
                return entry;
            }
        }
        return null;
    }

    public AppearanceOffMode getAppearanceOffMode(int linkSetId, int point) =>
        getLinkSetItem(linkSetId, point)?.m_appearanceOffMode ?? AppearanceOffMode.NONE;

    public LinkSetItemType getLinkSetItemType(ItemDataSet item, int linkSetId) =>
        EntriesOf(linkSetId).FirstOrDefault(e => e.m_appearanceItemId == item.lItemId || e.m_mainItemId == item.lItemId) switch
        {
            null => LinkSetItemType.None,
            var entry => entry.m_appearanceItemId == item.lItemId ? LinkSetItemType.Appearance : LinkSetItemType.Main,
        };

    /// <summary>The set shows this item.</summary>
    public bool shouldAttachItem(ItemDataSet item, int linkSetId) => EntriesOf(linkSetId).Any(entry => entry.ShownItemId == item.lItemId);

    /// <summary>The player has chosen the look of a single slot, which wins over a whole outfit.</summary>
    public bool hasNonSetupAppearanceItems(int linkSetId) => EntriesOf(linkSetId).Any(static entry =>
        entry.m_equipIndex != ITEM_EQUIP_SLOT_SETUP && (entry.m_appearanceItemId != 0 || entry.m_appearanceOffMode != AppearanceOffMode.NONE));

    public static ItemDataSet getAppearanceOffItem(int point) => MakeOffItem(ITEM_ID_APPEARANCE_OFF, Texts.STATUS_HIDE_PART, point);

    public static ItemDataSet getDressupOffItem(int point) => MakeOffItem(ITEM_ID_DRESSUP_OFF, Texts.STATUS_NO_DRESS_UP, point);

    /// <returns>What the set has chosen as the look of a slot; null for nothing.</returns>
    public ItemDataSet? getAppearanceLinkSetItem(int linkSetId, int point) => !OwnAndLinkedItems.Any() ? null : EntriesOf(linkSetId)
        .Where(entry => entry.m_equipIndex == point)
        .Select(entry => OffItemOf(entry) ?? OwnAndLinkedItems.FirstOrDefault(item => item.lItemId == entry.m_appearanceItemId))
        .FirstOrDefault(static item => item is not null);

    private IEnumerable<LinkSetItem> EntriesOf(int linkSetId) => linkSetItemList.Where(entry => entry.m_linkSetId == linkSetId);

    private static ItemDataSet? OffItemOf(LinkSetItem entry) => entry.m_appearanceOffMode switch
    {
        AppearanceOffMode.ALL_OFF => getAppearanceOffItem(entry.m_equipIndex),
        AppearanceOffMode.DR_OFF => getDressupOffItem(entry.m_equipIndex),
        _ => null,
    };

    private static ItemDataSet MakeOffItem(long id, string name, int point) => new()
    {
        stName = name,
        stDressUpItemName = name,
        lItemId = id,
        nItemSrcId = 1,
        nDressUpFlag = 1,
        nSrcEquipPointBit = 1 << point,
        nEquipLimitSexBit = SEX_BIT_ALL,
        nEquipLimitClassBit = CLASS_BIT_ALL,
        nEquipLimitLevel = 1,
        nDrAppearanceEquipped = 1,
    };

    /// <returns>Null when the message ends inside its list.</returns>
    private static LinkSetItem? ReadLinkSetItem(BinaryAdapter body)
    {
        var entry = new LinkSetItem
        {
            m_linkSetId = body.readInt8(),
            m_equipIndex = body.readInt8(),
            m_mainItemId = body.readInt64(),
            m_appearanceItemId = body.readInt64(),
            m_appearanceOffMode = (AppearanceOffMode)body.readInt8(),
        };
        long[]? subItems = body.ReadList(body.readInt32(), static b => b.readInt64());
        entry.m_subItemList.AddRange(subItems ?? []);
        return subItems is null ? null : entry;
    }

    /// <summary>What a set puts into one slot.</summary>
    public sealed class LinkSetItem
    {
        public int m_linkSetId;

        /// <summary>Slot 1 to 10.</summary>
        public int m_equipIndex;

        // 0 for none.
        public long m_mainItemId, m_appearanceItemId;
        public AppearanceOffMode m_appearanceOffMode;
        public readonly List<long> m_subItemList = [];

        public long ShownItemId => m_appearanceItemId != 0 ? m_appearanceItemId : m_mainItemId;
    }
}
