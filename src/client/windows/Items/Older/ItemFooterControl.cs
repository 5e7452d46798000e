/*
 * Keeps seven category tabs and, as the last element of the same array, the filter button. Tabs
 * are filled with setIcon; dispCursor then marks the current category and rebuilds the list that
 * OnClickLeft and OnClickRight walk along. A step clicks the neighbouring tab, so it reaches the
 * same callback as a press, and the cursor moves only when dispCursor is called again.
 */
namespace yxMobile;

/// <summary>The tabs of the categories, and behind them the button that opens the filters.</summary>
public sealed class ItemFooterControl
{
    private const int TabCount = 7;

    private readonly ItemFooterIcon[] _tabs;
    private readonly Label m_filterTitleLabel;
    /// <summary>
    /// The categories within reach of a step, in the order of the tabs. It is a snapshot: counts
    /// set later matter only after the next dispCursor.
    /// </summary>
    private readonly List<int> m_categoryIdList = [];
    private int m_currentCategoryId = ItemFooterIcon.Filter;

    public ItemFooterControl(Flow row)
    {
        _tabs = [.. Enumerable.Range(0, TabCount).Select(index => new ItemFooterIcon(row, $"Category{index}")), new(row, "Filter", isFilter: true)];
        m_filterTitleLabel = row.Text("FilterTitle", tone: Tone.Second);
    }

    private ItemFooterIcon FilterButton => _tabs[^1];

    /// <summary>These categories can be narrowed down.</summary>
    public static bool HasFilters(int categoryId) =>
        categoryId is CItemSimpleWindow.ITEM_CATEGORY_EQUIP or CItemSimpleWindow.ITEM_CATEGORY_DRESSUP or CItemSimpleWindow.ITEM_CATEGORY_SELL;

    /// <param name="batchNum">-1 keeps the count.</param>
    [Spare]
    public void setIcon(int index, int id, string label, int batchNum, Action<int> callbackFunc)
    {
        ItemFooterIcon tab = _tabs[index];
        (tab.categoryId, tab.Label, tab.ClickCallbackFunc, tab.IsShown) = (id, label, callbackFunc, true);
        // Setting the count also clears the tab's mark, so -1 leaves both as they are.
        if (batchNum != -1)
        {
            tab.batchNum = batchNum;
        }
    }

    [Spare]
    public void setFilterLabel(string title, string name) => (FilterButton.Label, m_filterTitleLabel.Text) = (name, title);

    [Spare]
    public void dispCursor(int categoryId)
    {
        m_categoryIdList.Clear();
        m_categoryIdList.AddRange(_tabs.Where(static tab => tab is { IsShown: true, batchNum: > 0 }).Select(static tab => tab.categoryId));
        Array.ForEach(_tabs, tab => tab.ShowState(categoryId));
        m_currentCategoryId = categoryId;
    }

    [Spare]
    public void OnClickLeft() => Step(m_categoryIdList.LastIndexOf(m_currentCategoryId), -1);

    [Spare]
    public void OnClickRight() => Step(m_categoryIdList.IndexOf(m_currentCategoryId), 1);

    /// <returns>Null when no tab of that category shows.</returns>
    [Spare]
    public ItemFooterIcon? FindFooterIcon(int categoryId) => Array.Find(_tabs, tab => tab.IsShown && tab.categoryId == categoryId);

    /// <summary>Hidden tabs count too.</summary>
    public bool HasIcon(int id) => Array.Exists(_tabs, tab => tab.categoryId == id);

    [Spare]
    private void Step(int from, int by)
    {
        // The ends don't join, and a category outside the list gives -1 and stops here. With the
        // ids 2, 5 and 7 and 7 current, a step to the right would reach 3, which equals the count,
        // so nothing happens.
        if (from >= 0 && from + by >= 0 && from + by < m_categoryIdList.Count)
        {
            FindFooterIcon(m_categoryIdList[from + by])?.OnClickIcon();
        }
    }
}
