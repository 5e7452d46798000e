/*
 * Lets the player tick rows to move and look at one row in the details dialog. ToggleSelection
 * sets an amount at once or asks for it in a NumSelectWindow; both ways end in UpdateItemSelect,
 * which stores it and brings owner, rows and details up to date. The dialog is made once and
 * reused, with m_currentShowDetailItem and lastItemIndex telling which row it shows. The owner is
 * told of the changes of state, and rows open only in its SelectItem state.
 */
namespace yxMobile;

/// <summary>Choosing items to move, and the details of one.</summary>
public sealed partial class StorageItemList
{
    /// <summary>Null until it is first wanted.</summary>
    public StorageItemDetail? detailWidget { get; private set; }

    /// <summary>Ticks an item, after a question when there are several of it; or takes the tick away.</summary>
    public void ToggleSelection(ItemDataSet item, bool isFreeCount)
    {
        if (GetItemListData(item) is not { } entry)
        {
            return;
        }

        // Takes the whole amount away without a question: 5 chosen pieces become 0.
        if (entry.m_checkBoxNum != 0)
        {
            ControlSounds.Play(CSEManager.JoyConSE.Cancel);
            UpdateItemSelect(entry, 0);
            return;
        }

        ControlSounds.Play(CSEManager.JoyConSE.Select);
        // With 0 neither branch below applies, and the row stays without a tick.
        int most = GetSelectableNum(item, isFreeCount);
        if (most == 1)
        {
            UpdateItemSelect(entry, 1);
        }
        else if (most > 1)
        {
            AskNumber(most, entry);
        }
    }

    /// <summary>Refreshes the rows: their check boxes close when no more can be chosen.</summary>
    public void UpdateSelectedItem() => _list.Refresh();

    /// <summary>Opens the details of a row.</summary>
    public void OnClickItem(int index)
    {
        if (m_owner.CurrentStorageState == PaidStorageWindowController.StorageState.SelectItem && index >= 0 && index < m_listData.Count)
        {
            lastItemIndex = index;
            OpenItemDetailWidget();
        }
    }

    public void OpenItemDetailWidget()
    {
        m_owner.ChangeCurrentStorage(Type);
        if (GetItemDataSetFromItemId(m_listData[lastItemIndex].m_itemId) is not { } item)
        {
            return;
        }

        m_currentShowDetailItem = item;
        detailWidget ??= StorageItemDetail.Create(m_owner.PopupRoot, m_owner);
        detailWidget.ItemStepped = ChangeDetailItem;
        detailWidget.Dismissed = CloseDetailWidget;
        detailWidget.Init(item, bResetDetail: true, isFreeCount: Type == StorageOperationType.GachaStorage);
        detailWidget.Fade(fadeIn: true);
        LoadMissingDetails();
        m_owner.FinishOpenItemDetailDialog();
    }

    public void CloseDetailWidget()
    {
        ControlSounds.Play(CSEManager.JoyConSE.Cancel);
        detailWidget?.FadeOut();
        // From now on an arrow pressed during the fade finds no row in ChangeDetailItem and does
        // nothing.
        m_currentShowDetailItem = null;
        m_owner.ChangeState(PaidStorageWindowController.StorageState.SelectItem);
        ResumeFocusKeyNavigation();
    }

    /// <summary>Shows the details of the next item or the one before, round the ends.</summary>
    public void ChangeDetailItem(bool isNext)
    {
        int index = m_listData.FindIndex(entry => entry.m_itemId == m_currentShowDetailItem?.lItemId);
        if (index < 0)
        {
            return;
        }

        // Going back adds Count - 1 instead of taking 1 away, so the remainder cannot be negative.
        // Of 5 rows, 0 goes back to (0 + 4) % 5 = 4, and 4 goes on to 5 % 5 = 0.
        index = (index + (isNext ? 1 : m_listData.Count - 1)) % m_listData.Count;
        if (GetItemDataSetFromItemId(m_listData[index].m_itemId) is { } item)
        {
            (m_currentShowDetailItem, lastItemIndex) = (item, index);
            detailWidget?.Init(item, bResetDetail: false, isFreeCount: Type == StorageOperationType.GachaStorage);
        }
    }

    private void AskNumber(int most, ListData entry)
    {
        NumSelectWindow window = Popups.Open<NumSelectWindow>(m_owner.PopupRoot, NumSelectWindow.Path, Sizes.WindowDepth);
        window.init(owner: null, most, min: 1, number =>
        {
            Scene.Destroy(window.Node);
            // The number can be asked from the list or from the open details, so the state returns
            // to the one that is in front.
            m_owner.ChangeState(detailWidget is { IsOn: true }
                ? PaidStorageWindowController.StorageState.Detail
                : PaidStorageWindowController.StorageState.SelectItem);
            // A negative number leaves the amount as it was.
            UpdateItemSelect(entry, number < 0 ? entry.m_checkBoxNum : number);
        });
        m_owner.ChangeState(PaidStorageWindowController.StorageState.SelectNum);
    }

    private void UpdateItemSelect(ListData entry, int number)
    {
        // Stored before the others are told, so that they work with the new amount.
        entry.m_checkBoxNum = number;
        m_owner.UpdateInformation();
        UpdateSelectedItem();
        detailWidget?.SelectionChanged();
    }

    private void LoadMissingDetails()
    {
        // One request covers the rows on show that lack details; rows with the id 0 are left out.
        long[] missing = [.. m_itemList.Where(static row => row.IsShown).Select(static row => row.itemDataSet).Where(static item => !item.bDetailInfo && item.lItemId != 0)
            .Select(static item => item.lItemId)];
        if (missing.Length > 0)
        {
            Game.m_syncItemManager.loadItemDetail(SyncListType, missing, missing.Length);
        }
    }
}
