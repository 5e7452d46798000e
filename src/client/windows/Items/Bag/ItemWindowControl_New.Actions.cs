/*
 * Handles using, wearing, locking, registering and deleting items from the bag. Using and wearing
 * look the item up in the shown list and send a command; for wearing, a dialog stays up until
 * recvItemCommandResult fills in the answer, and its end brings in the new records. Locks are set
 * on the local records at once and gathered in m_itemLockList, so KeepLocks must carry them over
 * whenever the game's records are read again. Shortcuts and the delete button's click are passed
 * to the listener.
 */
using static yxMobile.CItemWindow.ItemCommandResult;

namespace yxMobile;

/// <summary>What the player can do with an item, and the server's answers.</summary>
public sealed partial class ItemWindowControl_New
{
    /// <summary>The items whose lock differs from what it was when the window opened.</summary>
    private readonly List<ItemDataSet> m_itemLockList = [];
    /// <summary>
    /// Tells OpenItemUseFailedDialog which potion is missing. FindItemDataSet sets it as a side
    /// effect, so the lookup has to come before the dialog.
    /// </summary>
    private ItemUseFailedResult m_itemUseResult;

    public enum ItemUseFailedResult
    {
        HP_ITEM_NOT_FOUND, MP_ITEM_NOT_FOUND
    }

    /// <summary>
    /// Hands out a copy of the list, so the caller can go through it while locks still change here.
    /// </summary>
    public List<ItemDataSet> getLockList() => [.. m_itemLockList];

    public void OnClickItemUse(long itemId, bool isOpenDialog)
    {
        if (itemId == CItemWindow.INVALID_ITEM_ID || Game.isMyDead())
        {
            return;
        }

        if (FindItemDataSet(itemId) is not { } item)
        {
            OpenItemUseFailedDialog();
        }
        else if (isOpenDialog)
        {
            // The item is looked up before the question, so the yes sends the record that the
            // question names. For an automatic entry that is the potion found for it.
            Ask(Texts.ITEM_USE_QUESTION.Replace("<ITEM_NAME>", item.getName()), () => SendItemUseCommand(item));
        }
        else
        {
            SendItemUseCommand(item);
        }
    }

    /// <returns>For an automatic entry, the potion that it stands for.</returns>
    public ItemDataSet? FindItemDataSet(long itemId)
    {
        ItemDataSet? item = Listed(itemId);
        if (item is null || !HealEntries.Is(item.nItemSrcId))
        {
            return item;
        }

        // Noted before the potion is looked for: if Resolve finds none, the null result makes
        // OnClickItemUse open the dialog with the matching text.
        m_itemUseResult = item.nItemSrcId == HealEntries.Hp ? ItemUseFailedResult.HP_ITEM_NOT_FOUND : ItemUseFailedResult.MP_ITEM_NOT_FOUND;
        return HealEntries.Resolve(Game, item.nItemSrcId);
    }

    public void OpenItemUseFailedDialog()
    {
        Dialog_confirm dialog = ZQUITools.OpenPrefab(m_popupRoot, Template.Find(Dialog_confirm.Path),
            addDepth: Sizes.WindowDepth)!.Get<Dialog_confirm>()!;
        FocusSet(false);
        dialog.SetMessageText(m_itemUseResult == ItemUseFailedResult.HP_ITEM_NOT_FOUND ? Texts.ITEM_NO_HP_POTIONS : Texts.ITEM_NO_MP_POTIONS);
        dialog.SetButtonText(0, Texts.MES_INDEX_COMMON_CONFIRM_STR);
        dialog.SetButtonAction(0, () => Dismiss(dialog));
        dialog.SetCancelAction(() => Dismiss(dialog));
        dialog.SetFocus(0);
    }

    public void SendItemUseCommand(ItemDataSet item)
    {
        // A yes can still arrive from a dialog after the window was released; it then sends
        // nothing. OnClickClose goes along as a callback for ItemUse to run.
        if (!_isReleased)
        {
            ItemUse.Begin(Game, item, OnClickClose);
        }
    }

    public void OnClickEquip(long itemId)
    {
        if (itemId == CItemWindow.INVALID_ITEM_ID || Game.isMyDead() || Listed(itemId) is not { } item)
        {
            return;
        }

        // Worn items are taken off, others are put on: the button has one click for both.
        bool remove = item.getSrcEquipPoint() == item.nEquipPoint;
        m_actionFooter.updateEquipLabel = remove;
        SendEquipCommond(itemId, remove);
    }

    /// <summary>Sends the command to wear an item, or to take it off.</summary>
    public void SendEquipCommond(long itemId, bool remove)
    {
        // Looked up again by id, since the answer is announced with the name of selectedItem. The
        // command carries slot 0 for taking off and the item's own slot for wearing. If sending
        // fails, no dialog opens.
        selectedItem = Listed(itemId);
        if (selectedItem is not { } item
            || !Game.SendItemUse(SendMessage.ITEM_COMMAND_ID_EQUIP_FOR_CLASS, itemId, remove ? 0 : item.GetAttachIdToSlotId(),
            Game.m_myStatus.GetClassID()))
        {
            return;
        }

        m_equipInfoDialog.SetText(Texts.ITEM_CONNECTING);
        Open(m_equipInfoDialog, () =>
        {
            // Must run before the list is refilled: the new records come without the locks set in
            // this window.
            KeepLocks();
            for (int i = 0; i < m_itemDataList.Count; i++) // the answer has replaced the records of what changed
            {
                // Replaced in place, so the order on screen stays. An item the game no longer
                // knows keeps its old record.
                m_itemDataList[i] = Game.findItemDataSet(m_itemDataList[i].lItemId) ?? m_itemDataList[i];
            }

            // The earlier reference may be to a record that has just been replaced, so the
            // selection is found anew before the pane is drawn.
            selectedItem = Listed(itemId);
            InfoUpdate(selectedItem);
            m_Grid.Refresh();
        });
    }

    public void recvItemCommandResult(int itemCommand, CItemWindow.ItemCommandResult result)
    {
        // The error range shares one text, with the code added in brackets. A result that no arm
        // names gives an empty text.
        string text = result switch
        {
            >= RESULT_ERROR_EQUIP_DEAD and <= RESULT_ERROR => $"{Texts.MES_INDEX_SP_30504} ({result})",
            RESULT_OK or RESULT_OK_EQUIP => Texts.MES_INDEX_SP_00728,
            RESULT_OK_UNEQUIP => Texts.MES_INDEX_SP_00727,
            RESULT_ERROR_CASTING => Texts.MES_INDEX_EQUIP_FAILED_CASTING,
            _ => "",
        };
        if (result is >= RESULT_OK and <= RESULT_OK_UNEQUIP)
        {
            Sounds.PlaySE(PlaySE_ID.EquipChange);
        }

        m_equipInfoDialog.SetText(text.Replace("<EQUIP_TITLE>", "").Replace("<ITEM_NAME>", Tone.Title.Mark($"{selectedItem?.getName()}")));
        // The dialog has shown the connecting text since SendEquipCommond; setting Send after the
        // final text tells it that the answer has come.
        m_equipInfoDialog.Send = true;
    }

    /// <summary>The server hears of it when the window closes.</summary>
    public void OnClickLock(long itemId, bool check)
    {
        // The listener hears of the click even if the window is released or the item isn't listed;
        // the record and the lock list change only after the check below.
        listener?.OnClickLock(itemId, check);
        if (_isReleased || Listed(itemId) is not { } item)
        {
            return;
        }

        item.SetLockState(check);
        if (item == selectedItem)
        {
            m_actionFooter.lockState = check;
        }

        // The list holds differences, so a second change cancels the first: locking an unlocked
        // item adds it, and unlocking it again removes it, leaving nothing to report. The
        // comparison is by id because the record may have been replaced in between.
        if (m_itemLockList.RemoveAll(changed => changed.lItemId == itemId) == 0)
        {
            m_itemLockList.Add(item);
        }

        m_Grid.Refresh();
    }

    /// <summary>
    /// Index and id must name the same item. If the list has changed since the row was drawn, the
    /// mismatch is logged and no other item gets locked by mistake.
    /// </summary>
    [Spare]
    public void clickLockEvent(int itemIndex, long itemId, bool isLock)
    {
        if (m_itemDataList.ElementAtOrDefault(itemIndex) is not { } item)
        {
            Log.Error($"VrItemListControl.clickLockEvent::length={m_itemDataList.Count}::index={itemIndex}");
        }
        else if (item.lItemId != itemId)
        {
            Log.Error($"VrItemListControl.clickLockEvent::itemId={item.lItemId}::itemId={itemId}");
        }
        else
        {
            OnClickLock(itemId, isLock);
        }
    }

    public void lockHelpDialog() => Open(m_lockInfoDialog);

    public void OnClickRegist(long itemId, Node? parent)
    {
        // Shortcuts are registered by kind, not by single item. An automatic entry's id already is
        // its kind; for others the kind comes from the game's record, and -1 means that there is
        // none.
        int kind = HealEntries.Is(itemId) ? (int)itemId : Game.findItemDataSet(itemId)?.nItemSrcId ?? -1;
        if (kind == -1)
        {
            return;
        }

        m_shortcutDialog.Init(kind);
        m_shortcutDialog.yesButton.OnClick.Add(this, once: true, handler: () => // a second click would empty the slot again
        {
            // The page and slot are read at the click, not when the dialog opens, so they are the
            // player's last choice. Registering comes before InfoUpdate, which would otherwise
            // draw the old assignment.
            OnClickRegistFinished(m_shortcutDialog.activePage, m_shortcutDialog.selectedIndex, m_shortcutDialog.itemSrcId);
            if (selectedItem is not null)
            {
                m_itemInfoAddon.InfoUpdate(selectedItem);
            }

            m_shortcutDialog.Close();
        });
        Open(m_shortcutDialog);
    }

    public void OnClickRegistFinished(int switchNo, int no, int registId) => listener?.OnClickRegistFinished(switchNo, no, registId);

    public void OnClickAdditional(ItemDataSet? item)
    {
        if (item is null || ZQUITools.OpenPrefab(m_popupRoot, Template.Find(ReinforceAdditionalParamListWindow.Path), once: true,
            addDepth: Sizes.WindowDepth)
            ?.Get<ReinforceAdditionalParamListWindow>() is not { } list)
        {
            return;
        }

        // Keys are switched off only once the list is really open. Done earlier, a failed opening
        // would leave them off, as the callback that restores them would never be set.
        FocusSet(false);
        list.Init(item);
        list.SetResultEndCallback(() => FocusSet(true));
    }

    /// <summary>The equipment pane owns the dialog.</summary>
    [Spare]
    public void OnClickPotential()
    {
        if (selectedItem is not null)
        {
            m_equipInfo.OnClickPotential();
        }
    }

    [Spare]
    public void OnClosePotential() => m_equipInfo.OnClosePotential();

    /// <summary>
    /// Passes the wish to the listener without asking the player; the question is put by the
    /// overload that takes an id and a name.
    /// </summary>
    public void OnClickGmDel(ItemDataSet? item)
    {
        if (item is not null)
        {
            listener?.OnClickGmDel(item.lItemId, item.getName());
        }
    }

    public void OnClickGmDel(long itemId, string name)
    {
        // An id of 0 means no item, so there is no question.
        if (itemId != 0)
        {
            Ask($"{Texts.BAG_DELETE_QUESTION}@n@n「{name}」", () => Delete(itemId)).Window!.Warn("glyph_trash-can");
        }
    }

    /// <summary>
    /// The count and the money are read again when the dialog ends, since a purchase there changes
    /// both.
    /// </summary>
    public void OnClickItemCntUpOpen() => Open(m_possessionLimitUpDialog, () =>
    {
        ItemCntUpdate();
        MoneyUpdate();
    });

    /// <summary>
    /// This and the next three methods pass the server's answers to the dialog, which keeps the
    /// state of the purchase.
    /// </summary>
    public void RecvItemBoxSlotDataResult(bool result, int currentNum, int maxNum, long miniKxPrice, long miniKorbPrice, int addNum) =>
        m_possessionLimitUpDialog.SlotDataResult(result, currentNum, maxNum, miniKxPrice, miniKorbPrice, addNum);

    public void recvBuyItemBoxSlotResult_OK() => m_possessionLimitUpDialog.recvBuyItemBoxSlotResult_OK();

    public void recvBuyItemBoxSlotResult_NotEnoughMoney() => m_possessionLimitUpDialog.recvBuyItemBoxSlotResult_NotEnoughMoney();

    public void RecvOtherError() => m_possessionLimitUpDialog.RecvOtherError();

    /// <summary>Call before newer records are shown: the server does not know yet what has been locked here.</summary>
    private void KeepLocks()
    {
        // Walked by index because entries are replaced on the way, which a foreach over the list
        // wouldn't allow. Each fresh record takes the lock state of the old one and then its
        // place, so getLockList gives current records. Items the game no longer finds keep their
        // old entry.
        for (int i = 0; i < m_itemLockList.Count; i++)
        {
            if (Game.findItemDataSet(m_itemLockList[i].lItemId) is { } item)
            {
                item.SetLockState(m_itemLockList[i].IsItemLock());
                m_itemLockList[i] = item;
            }
        }
    }

    private void Delete(long itemId)
    {
        GmItemAction.Send(GmItemAction.Delete, itemId: itemId);
        // The window closes without waiting for an answer, and the question, which stays up after
        // a yes, goes with it.
        OnClickClose();
    }
}
