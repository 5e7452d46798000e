/*
 * Keeps which category, filter and mode the bag shows, and counts the items that belong there.
 * setModeList is the central step: it stores category and filter in m_returnWork and derives the
 * mode, and the footer, the filter and the return to the bag go through it. On opening,
 * RestoreFromReturnWork takes the stored place up again, or all items if that category has run
 * empty. Counts and IsIn decide for an item whether it belongs to a category, with stricter rules
 * for selling.
 */
namespace yxMobile;

/// <summary>The category that the bag returns to. A code has an item category in its high byte, and a use flag or 255 in its low byte.</summary>
public sealed partial class CItemSimpleWindow
{
    public const int ITEM_CATEGORY_NORMAL = 0x000, ITEM_CATEGORY_EQUIP = 0x100, ITEM_CATEGORY_DRESSUP = 0x1FF, ITEM_CATEGORY_POTION = 0x200,
        ITEM_CATEGORY_USEFUL = 0x2FF, ITEM_CATEGORY_DELIVERYBOX = 0x3FF, ITEM_CATEGORY_SELL = 0xE00, ITEM_CATEGORY_ALL = 0xF00;

    public const int ITEM_CATEGORY_INVALID = -2, ITEM_CATEGORY_MASK = 0xFF, ITEM_FILTER_ALL = 0xFFFF;

    /// <summary>In place of a category: the player asks for the choice of filters.</summary>
    private const int FilterChoice = -1;

    /// <summary>
    /// Outlives the closing of the bag; resetReturnWork points it at all items.
    /// </summary>
    private readonly ReturnWork m_returnWork = new();

    public enum Mode
    {
        Top, Category, List, Detail
    }

    public Mode m_mode { get; private set; }

    public int m_selCategory { get; private set; } = ITEM_CATEGORY_EQUIP;

    public void resetReturnWork()
    {
        m_returnWork.m_filter = ITEM_FILTER_ALL;
        m_returnWork.m_category = ITEM_CATEGORY_ALL;
        m_returnWork.m_flag = false;
    }

    /// <param name="filter">An equip point; among what can be sold also a category.</param>
    public int getItemNum(int category, int filter = ITEM_FILTER_ALL) =>
        (Game.m_itemList ?? []).Sum(item => item is not null && Counts(item, category, filter) ? item.nItemNum : 0);

    /// <summary>
    /// Leaves category and filter alone, so it leads back from the detail of an item to where the
    /// player was.
    /// </summary>
    public void setModeList() => m_mode = ModeOf(m_selCategory);

    public void setModeList(int category, int filter = ITEM_FILTER_ALL)
    {
        m_selCategory = m_returnWork.m_category = category;
        m_mode = ModeOf(category);
        m_returnWork.m_filter = filter;
    }

    [Spare]
    public void makeList(int category, int filter) => setModeList(category, filter);

    [Spare]
    public void makeCategoryList(bool equipFlag, int filter = ITEM_FILTER_ALL)
    {
        setModeList(m_selCategory, filter);
        // Must come after setModeList, which would choose Top for a category such as
        // ITEM_CATEGORY_POTION.
        m_mode = Mode.Category;
    }

    public void setModeInfo(ItemDataSet item) => m_mode = Mode.Detail;

    [Spare]
    public void OnClickFooter(int categoryId)
    {
        if (categoryId == FilterChoice || categoryId == m_selCategory)
        {
            return;
        }

        // Changed locks are sent while the old list still stands, before the category changes.
        sendLockStatus();
        // Codes from 0x101 to 0x1FF all become ITEM_CATEGORY_DRESSUP; 0x100 itself remains
        // equipment.
        setModeList(categoryId is > ITEM_CATEGORY_EQUIP and <= ITEM_CATEGORY_DRESSUP ? ITEM_CATEGORY_DRESSUP : categoryId);
    }

    [Spare]
    public void OnClickFilter(int filterId)
    {
        if (filterId != m_returnWork.m_filter)
        {
            m_returnWork.m_filter = filterId;
            sendLockStatus();
            makeReturnWorkList();
        }
    }

    [Spare]
    public void reloadItemDialogResult(DialogWindow.Status status) => makeReturnWorkList();

    /// <summary>
    /// Equipment, dress-up and selling get the Category mode; other codes get Top.
    /// </summary>
    private static Mode ModeOf(int category) => category is ITEM_CATEGORY_EQUIP or ITEM_CATEGORY_DRESSUP or ITEM_CATEGORY_SELL ? Mode.Category : Mode.Top;

    private static bool Counts(ItemDataSet item, int category, int filter)
    {
        // A filter is the number of a bit: 3 tests the value 8. ITEM_FILTER_ALL has to be caught
        // first, since C# takes a shift count modulo 32 and 0xFFFF would test bit 31.
        bool fits = filter == ITEM_FILTER_ALL || (item.nSrcEquipPointBit & (1 << filter)) != 0;
        if (category != ITEM_CATEGORY_SELL)
        {
            return fits && IsIn(item, category);
        }

        bool isFree = item.getEquipPoint() == 0 && !item.isOtherClassEquiped() && !item.isDressUpFlagTarget()
            && !item.IsItemLock() && item.nDrAppearanceEquipped == 0;
        // In selling, the filter can be a category, and 0 then means ITEM_CATEGORY_NORMAL, whereas
        // elsewhere it is equip point 0. Numbers that are not among the listed categories are read
        // as equip points and admit only equipment.
        return isFree && filter switch
        {
            ITEM_FILTER_ALL => true,
            ITEM_CATEGORY_NORMAL or ITEM_CATEGORY_DRESSUP or ITEM_CATEGORY_POTION or ITEM_CATEGORY_USEFUL => IsIn(item, filter),
            _ => fits && IsIn(item, ITEM_CATEGORY_EQUIP),
        };
    }

    /// <summary>
    /// The high byte must match: 0x100 and 0x1FF both give 1. For equipment the dress-up state then
    /// separates the two; for other items searchItemCategory decides by the whole code.
    /// </summary>
    private static bool IsIn(ItemDataSet item, int category) => category == ITEM_CATEGORY_ALL || (item.nCategory == category >> 8
        && (item.isCategoryEquip() ? item.isDressUpFlagComp() == GameDataSet.IS_DRESS_UP_CATEGORY(category) : Game.searchItemCategory(category, item)));

    private void RestoreFromReturnWork()
    {
        // Counted without the filter, so a category that still has items is kept even if its
        // filter now matches none.
        if (m_returnWork.m_category != ITEM_CATEGORY_ALL && getItemNum(m_returnWork.m_category) == 0)
        {
            resetReturnWork();
        }

        // Arms the help on locks again, except when the bag was left to hand an item over. A reset
        // just above has cleared that flag, so the help is then armed too.
        m_lockHelpFlag |= !m_returnWork.m_flag;
        makeReturnWorkList();
    }

    private void makeReturnWorkList() => setModeList(m_returnWork.m_category, m_returnWork.m_filter);

    /// <summary>Where the bag stands when it is opened again.</summary>
    public sealed class ReturnWork
    {
        /// <summary>It was left to hand an item over to another window.</summary>
        public bool m_flag;
        public int m_category, m_filter;
    }
}
