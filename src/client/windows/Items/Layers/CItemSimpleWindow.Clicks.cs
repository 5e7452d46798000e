/*
 * Answers the clicks that the view reports to its listener, which openLayer sets to this object. A
 * click on a list entry remembers the item and either opens its detail or leaves the mode as it
 * is; a later yes reaches OnUseItemResult, which uses the remembered item. Using and equipping end
 * in closeLayer, which also sends the changed locks and releases the view. Ids are looked up again
 * at each use, since an item may be gone by then.
 */
namespace yxMobile;

/// <summary>What a view of the bag can report.</summary>
public sealed partial class CItemSimpleWindow : CItemSimpleWindow.ItemSimpleClickListener
{
    /// <summary>
    /// INVALID_ITEM_ID while nothing is chosen; OnUseItemResult then does nothing.
    /// </summary>
    private long m_selectItemId = CItemWindow.INVALID_ITEM_ID;

    /// <summary>A listener that has nothing to do for a report leaves it out.</summary>
    public interface ItemSimpleClickListener
    {
        void OnClickBack();

        void OnClickClose();

        void OnClickList(long itemNo) { }

        void OnClickRegist(long itemId, Node? parent) { }

        void OnClickItemUse(long itemId, bool isOpenDialog);

        void OnClickEquip(long itemId);

        void OnClickComp(long itemId) { }

        void OnClickCompRelease(long itemId) { }

        void OnClickRegistFinished(int switchNo, int no, int registId);

        void OnSellFinished(DialogWindow.Status status) { }

        void OnClickLock(long itemId, bool check);

        void OnClickGmDel(long itemId, string name);

        void OnFlickNextPage(int index) { }

        void notFoundItemError() { }
    }

    public void OnClickBack()
    {
        // Only the detail has something to go back to; from the other modes, back closes the bag.
        if (m_mode != Mode.Detail)
        {
            closeLayer();
            return;
        }

        // Outside selling, locks changed in the detail are sent before the list returns.
        if (m_selCategory != ITEM_CATEGORY_SELL)
        {
            sendLockStatus();
        }

        setModeList();
    }

    public void OnClickClose() => closeLayer();

    public void OnClickList(long itemNo)
    {
        // Cleared first, so a click that finds no item does not leave the previous one to be used
        // by a late yes.
        m_selectItemId = CItemWindow.INVALID_ITEM_ID;
        // The invalid id stands for no item and leads to the list of everything.
        if (itemNo == CItemWindow.INVALID_ITEM_ID)
        {
            sendLockStatus();
            setModeList(ITEM_CATEGORY_ALL);
            return;
        }

        // A heal entry has no item of its own and is replaced by the potion that it stands for
        // now. Without such a potion, or with an unknown id, the click has no effect.
        if ((HealEntries.Is(itemNo) ? HealEntries.Resolve(Game, itemNo) : Game.findItemDataSet(itemNo)) is not { } item)
        {
            return;
        }

        // Takes the id of the item found, not itemNo: for a heal entry that is the real potion,
        // which OnClickItemUse can look up.
        m_selectItemId = item.lItemId;
        // The detail opens for selling, for a level not yet reached, and for items that are not
        // used directly, such as kits. For a usable item the mode stays and only the choice is
        // remembered.
        if (m_selCategory == ITEM_CATEGORY_SELL || !item.checkUseLimitLevel(Game.m_myStatus.GetLevel()) || !ItemUse.IsUsable(item))
        {
            setModeInfo(item);
        }
    }

    /// <param name="status">0 is yes.</param>
    [Spare]
    public void OnUseItemResult(DialogWindow.Status status)
    {
        if (status == 0 && m_selectItemId != CItemWindow.INVALID_ITEM_ID)
        {
            OnClickItemUse(m_selectItemId, isOpenDialog: false);
        }
    }

    public void OnClickItemUse(long itemId, bool isOpenDialog)
    {
        if (Game.findItemDataSet(itemId) is { } item && Game.checkUseItemLimit(item))
        {
            // Begin calls closeLayer only when the use was sent or a target is to be chosen; after
            // an objection the bag stays open.
            ItemUse.Begin(Game, item, closeLayer);
        }
    }

    public void OnClickEquip(long itemId)
    {
        // An unknown id leaves the bag open here, whereas OnClickCompRelease closes it in any
        // case.
        if (Game.findItemDataSet(itemId) is not null)
        {
            OnClickCompRelease(itemId);
        }
    }

    public void OnClickComp(long itemId) => OnClickEquip(itemId);

    public void OnClickCompRelease(long itemId)
    {
        closeLayer();
        if (Game.findItemDataSet(itemId) is not null)
        {
            // Makes the next opening skip arming the help on locks. Category and filter are
            // already stored by setModeList.
            m_returnWork.m_flag = true;
        }
    }

    public void OnClickRegistFinished(int switchNo, int no, int registId) => Game.m_MainUI.m_shortcutManager2.setShortcutItem(switchNo, no, registId);

    public void OnSellFinished(DialogWindow.Status status)
    {
        // After these two results the bag closes; after the others it takes up the same category
        // and filter again.
        if (status is DialogWindow.Status.Timeout or DialogWindow.Status.Abnormal)
        {
            closeLayer();
        }
        else
        {
            makeReturnWorkList();
        }
    }

    public void OnClickLock(long itemId, bool check)
    {
        // The help comes at the first locking only, not at unlocking. RestoreFromReturnWork arms
        // it again.
        if (m_lockHelpFlag && check)
        {
            m_lockHelpFlag = false;
            itemWindow?.lockHelpDialog();
        }
    }

    public void OnClickGmDel(long itemId, string name) => itemWindow?.OnClickGmDel(itemId, name);
}
