/*
 * Shows the player's own items as rows and tracks which are chosen for sale. The owner calls
 * addItem with each id, then addItem without arguments, which hands the entries to the list;
 * BuildRow makes a row and Fill writes an entry into it. Clicks store the touched index and go on
 * to the window. The choice itself changes through setCheckBoxFlag, which updates the entry, the
 * selection and the display. Rows are drawn from the entries, so a change must reach the entry
 * before a refresh.
 */
namespace yxMobile;

/// <summary>A list of the own items by their ids. It keeps the changed locks, what is chosen for sale, and the row touched last.</summary>
public sealed class VrItemListControl
{
    private const int RowPitch = 80;

    private readonly ItemWindowControl m_itemWindowControl;
    private readonly ItemList<ListData> _list;
    /// <summary>
    /// An entry in the selection can be an older object than the one listed for the same item,
    /// because reset drops the list but not the selection. The two are therefore matched by
    /// m_itemId, not by reference.
    /// </summary>
    private readonly List<ListData> m_listData = [], m_selListData = [];

    public VrItemListControl(Flow flow, ItemWindowControl window)
    {
        m_itemWindowControl = window;
        // The gap is taken off the height, so that a row and its gap together take up RowPitch.
        _list = flow.List<ListData>("Items", BuildRow, RowPitch - Sizes.RowGap);
        _list.Picked += entry =>
        {
            lastItemIndex = _list.Chosen;
            m_itemWindowControl.OnClickList(entry.m_itemId);
        };
    }

    /// <summary>What is chosen for sale, in the order of the last changes. It survives <see cref="reset"/>.</summary>
    public IReadOnlyList<ListData> selListData => m_selListData;

    public int listLength => m_listData.Count;

    public int lastItemIndex { get; private set; }

    public void reset()
    {
        m_listData.Clear();
        _list.Show([]);
        // After a refill the focus therefore resumes at the first row.
        lastItemIndex = 0;
    }

    /// <summary>
    /// Listed entries keep their own m_checkBoxNum until updateCheckBox or a refill copies the
    /// counts again.
    /// </summary>
    public void resetSelListData() => m_selListData.Clear();

    public void release()
    {
        reset();
        resetSelListData();
    }

    /// <summary>It shows when <see cref="addItem()"/> ends the filling.</summary>
    [Spare]
    public void addItem(long itemId, bool checkBoxFlag) => m_listData.Add(new()
    {
        m_itemId = itemId,
        m_checkBoxFlag = checkBoxFlag,
        m_checkBoxNum = checkBoxFlag ? getSelCheckBoxNum(itemId) : 0,
        isLock = Game.findItemDataSet(itemId) is { } item && item.isCategoryEquip() && item.IsItemLock(),
    });

    [Spare]
    public void addItem()
    {
        // The list gets a copy, but with the same entry objects, so a later change to a count or
        // lock is seen through both.
        _list.Show([.. m_listData]);
        if (m_listData.Count > 0 && !m_itemWindowControl.isOpenMessageDialog)
        {
            ResumeFocusKeyNavigation();
        }
    }

    /// <returns>The equipment whose lock the player has changed.</returns>
    [Spare]
    public List<long> getLockList() => [.. m_listData
        .Where(static entry => Game.findItemDataSet(entry.m_itemId) is { } item && item.isCategoryEquip() && item.IsItemLock() != entry.isLock)
        .Select(static entry => entry.m_itemId)];

    /// <summary>
    /// Gives -1 when the item is not listed; getItemId would throw on that index.
    /// </summary>
    public int getListIndex(long itemId) => m_listData.FindIndex(entry => entry.m_itemId == itemId);

    public long getItemId(int index) => m_listData[index].m_itemId;

    /// <summary>
    /// The count is 0 for an item that is not in the selection, and addItem and updateCheckBox copy
    /// it into the listed entries.
    /// </summary>
    [Spare]
    public int getSelCheckBoxNum(long itemId) => m_selListData.Find(entry => entry.m_itemId == itemId)?.m_checkBoxNum ?? 0;

    [Spare]
    public bool getSellCheckBoxFlag(long itemId) => getSelCheckBoxNum(itemId) != 0;

    public void setCheckBoxFlag(long itemId, bool flag, int num)
    {
        if (m_listData.Find(entry => entry.m_itemId == itemId) is { } changed)
        {
            ItemDataSet? item = Game.findItemDataSet(itemId);
            changed.m_checkBoxNum = flag ? num : 0;
            // The log takes an int, so only the low 32 bits of the id are kept: 4294967301 is
            // logged as 5.
            Game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.SELL_CHECK_BOX_OP, item?.nItemSrcId ?? 0, changed.m_checkBoxNum,
                unchecked((int)itemId), item?.getName() ?? "");
            // Removing before adding keeps one entry per item and moves it to the end. A count of
            // 0 leaves it out.
            m_selListData.RemoveAll(entry => entry.m_itemId == itemId);
            if (changed.m_checkBoxNum > 0)
            {
                m_selListData.Add(changed);
            }
        }

        ShowSelection();
    }

    /// <summary>Drops from the selection what the player no longer has.</summary>
    [Spare]
    public void updateCheckBox()
    {
        // This must come before the counts are copied: an entry dropped here then reads as 0 in
        // the list and its check box clears.
        m_selListData.RemoveAll(static entry => entry.m_checkBoxNum < 1 || Game.findItemDataSet(entry.m_itemId) is null);
        m_listData.ForEach(entry => entry.m_checkBoxNum = getSelCheckBoxNum(entry.m_itemId));
        ShowSelection();
    }

    [Spare]
    public void updateRegist() => _list.Refresh();

    /// <summary>Nothing happens when no row shows that place.</summary>
    public void SetFocusKeyNavigation(int index)
    {
        // Rows are looked up among the nodes below the list, and matched by the place they show
        // now.
        List<VrItemList> rows = [];
        _list.Node.CollectBelow(rows);
        rows.Find(row => row.Index == index)?.m_keyNavigation.SetFocus();
    }

    public void ResumeFocusKeyNavigation() => SetFocusKeyNavigation(lastItemIndex);

    /// <summary>
    /// Runs through the action that BuildRow returns, with the row's own VrItemList and the entry
    /// it is to show.
    /// </summary>
    private static void Fill(VrItemList row, ListData entry)
    {
        row.m_itemId = entry.m_itemId;
        row.isLock = entry.isLock;
        row.isCheckBox = entry.m_checkBoxNum != 0;
        row.checkBoxNum = entry.m_checkBoxNum;
        if (entry.m_itemId == VrItemList.NoItem)
        {
            Log.Error("OnUpdateItem()::itemId未設定");
        }

        ItemDataSet? item = VrItemList.Find(entry.m_itemId);
        bool isThumbnail = Options.isThumbnail();
        row.setIcon(DrawItemUtility.getItemIconNo(Game, item, forceUseBaseItemSrcId: false, isThumbnail),
            item is null ? "" : DrawItemUtility.getRareSpriteName(item.nRareId),
            isTrade: item?.isPresentable() == true && !HealEntries.Is(entry.m_itemId), isThumbnail);
        // Without item data the row keeps its place, with a blank name and the default parts, and
        // the item's fields are not read.
        if (item is null)
        {
            row.SetTexts("");
            row.ShowParts();
            return;
        }

        bool sells = entry.m_checkBoxFlag, isWorn = item.getEquipPoint() != 0;
        bool hasGarment = item.nStackCnt > 0 && !item.isStackable() && item.isCategoryEquip() && item.isDressUpFlagTarget();
        // The cast widens before multiplying, so 50,000 times 50,000 gives 2,500,000,000 instead
        // of overflowing an int. The price appears only in rows for selling.
        row.SetTexts(item.getName(),
            count: item.nStackCnt > 0 ? $"{(long)item.nStackCnt * item.nItemNum}{Texts.MES_INDEX_COMMON_COUNT_SUFFIX}" : "",
            most: sells ? $"{item.nSellPrice:#,0} {Tone.Good.Mark(Texts.MES_INDEX_YXMOBILE_03065)} " : "",
            dressUp: hasGarment ? Tone.Title.Mark(item.stDressUpItemName) : "");
        row.ShowParts(badge: !sells && ItemUse.IsUsable(item), lockSwitch: !sells && item.isCategoryEquip(), checkBox: sells,
            worn: isWorn, wornByOther: !isWorn && item.isOtherClassEquiped());
        // Only a result of exactly two numbers matches; null or another length clears the mark
        // left on the row.
        if (ShortcutManager2.getInstance().getShortcutItem(item.nItemSrcId) is [int palette, int slot])
        {
            row.setShortcutRegist(palette, slot);
        }
        else
        {
            row.resetShortcutRegist();
        }
    }

    /// <summary>
    /// The handlers are attached once per row, and the returned action fills that same row. The
    /// index is stored before the window is told, so the window's handler already sees the touched
    /// row.
    /// </summary>
    private Action<ListData> BuildRow(Flow cell)
    {
        VrItemList row = cell.Node.Add(new VrItemList(cell));
        row.clickLockEvent = clickLockEvent;
        row.clickRegistEvent = (itemId, badge) =>
        {
            lastItemIndex = row.Index;
            m_itemWindowControl.OnClickRegist(itemId, badge);
        };
        row.clickCheckBoxEvent = (index, itemId, check) =>
        {
            lastItemIndex = index;
            m_itemWindowControl.OnClickCheckBox(index, itemId, check);
        };
        return entry => Fill(row, entry);
    }

    private void clickLockEvent(int index, long itemId, bool isLock)
    {
        // Index and id must both fit the current list, otherwise the click is only logged. This
        // stops a click from changing the entry of another item.
        if (m_listData.ElementAtOrDefault(index) is not { } entry)
        {
            Log.Error($"VrItemListControl.clickLockEvent::length={m_listData.Count}::index={index}");
        }
        else if (entry.m_itemId != itemId)
        {
            Log.Error($"VrItemListControl.clickLockEvent::itemId={entry.m_itemId}::itemId={itemId}");
        }
        else
        {
            (entry.isLock, lastItemIndex) = (isLock, index);
            // The entry now differs from the item's own lock state, which is how getLockList finds
            // it.
            m_itemWindowControl.OnClickLock(itemId, isLock);
        }
    }

    private void ShowSelection()
    {
        _list.Refresh();
        m_itemWindowControl.ShowSelection();
    }

    /// <summary>One place of the list.</summary>
    public sealed class ListData
    {
        public long m_itemId;

        /// <summary>The row has a check box, for selling.</summary>
        public bool m_checkBoxFlag;
        /// <summary>
        /// How many are chosen for sale; 0 means the box is not checked.
        /// </summary>
        public int m_checkBoxNum;

        /// <summary>As the row shows it; the item keeps the server's state.</summary>
        public bool isLock;
    }
}
