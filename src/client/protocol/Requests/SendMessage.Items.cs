/*
 * Sends what the player does with items: lists, single and bulk commands, boosts, exchange and
 * automatic equipment. Commands that need the character's hands first ask CanHandle, which
 * explains a refusal in the message window; the delivery requests use it too. After a use has been
 * sent, Game.noticeUseItem is told. Lists go out as a count followed by the elements, so the two
 * must agree.
 */
namespace yxMobile;

/// <summary>The player's items.</summary>
public sealed partial class SendMessage
{
    /// <summary>
    /// These numbers go into the messages as they stand, so changing one changes what is asked for.
    /// The delivery commands share them.
    /// </summary>
    public const int ITEM_COMMAND_ID_EQUIP = 0, ITEM_COMMAND_ID_DROP = 1, ITEM_COMMAND_ID_DEBUG = 2, ITEM_COMMAND_ID_USE = 3,
    ITEM_COMMAND_ID_USE_AUTO_SKILL = 4,
        ITEM_COMMAND_ID_RECEIVED = 5, ITEM_COMMAND_ID_AUTO_SELECT = 6, ITEM_COMMAND_ID_SELL = 7, ITEM_COMMAND_ID_USE_RESULT = 8,
        ITEM_COMMAND_ID_EQUIP_FOR_CLASS = 9,
        ITEM_COMMAND_ID_CLEAR_NEW_BADGE = 10;

    /// <summary>For many items at once.</summary>
    public const int BULK_ITEM_COMMAND_ID_CHANGE_LOCK_STATE = 0, BULK_ITEM_COMMAND_ID_SELL = 1;

    public void clientItemListRequest() => Begin(CL_ITEMLIST_REQUEST).Send();

    /// <param name="itemCommand">One of the ITEM_COMMAND_ID constants.</param>
    /// <returns>False also when the character cannot use its hands now.</returns>
    public bool clientItemCommandNotify(int itemCommand, long lItemId, int param1, int param2, int reqNo)
    {
        // Equipping and reporting the result of a use skip the check of the hands. The order
        // matters: a refused command shows its text and never reaches Begin.
        if (itemCommand is not (ITEM_COMMAND_ID_EQUIP or ITEM_COMMAND_ID_USE_RESULT) && !CanHandle(Texts.MES_INDEX_SP_03805) ||
            !Begin(CL_ITEM_COMMAND_NOTIFY).Int32(itemCommand).Int64(lItemId).Int32(param1).Int32(param2).Time(currentClientTime)
                .Int32(reqNo).Int32(FrameCount).Send())
        {
            return false;
        }
        // Reached only when Send succeeded, so a use that was not sent is not noted.
        if (itemCommand == ITEM_COMMAND_ID_USE)
        {
            // The cast keeps the low 32 bits of the time, so 4294967301 becomes 5, and the value
            // may be negative.
            Game.noticeUseItem(unchecked((int)currentClientTime));
        }
        return true;
    }

    /// <summary>Several that work together.</summary>
    [Spare]
    public bool clientBoostItemUsedAtOnceNotify(int param1, int param2, long[] itemList)
    {
        // There is no exempt command here, so the hands are checked each time, before anything is
        // built.
        if (!CanHandle(Texts.MES_INDEX_SP_03805)
            || !Begin(CL_ITEM_USED_AT_ONCE_REQUEST).Int32(param1).Int32(param2).Byte(itemList.Length).Int64s(itemList).Send())
        {
            return false;
        }
        // Passes 0 where a single use passes the client time.
        Game.noticeUseItem(0);
        return true;
    }

    [Spare]
    public void clientBoostItemUsedAtOnceListRequest() => Begin(CL_BOOSTITEM_USED_AT_ONCE_LIST_REQUEST).Send();

    [Spare]
    public void clientItemExchangeNotify(long lItemId) => Begin(CL_ITEM_EXCHANGE_NOTIFY).Int64(lItemId).Send();

    /// <summary>
    /// Whether fusing is free is read from the game at the moment of sending and not taken from the
    /// caller.
    /// </summary>
    [Spare]
    public void clientItemDressUpCommandNotify(int itemDressUpCommand, long lItemId1, long lItemId2) =>
        Begin(CL_ITEM_DRESS_UP_COMMAND_NOTIFY).Int32(itemDressUpCommand).Int64(lItemId1).Int64(lItemId2).Int32(Game.isFuseFree()).Send();

    /// <param name="command">One of the BULK_ITEM_COMMAND_ID constants.</param>
    /// <param name="stack">How many of each.</param>
    public void clientBulkItemCommandNotify(int command, long[] itemIdList, int[] stack)
    {
        // Ids and stacks are matched by index and the count comes from the ids, so stack must be
        // at least as long.
        GameRequest request = Begin(CL_BULK_ITEM_COMMAND_NOTIFY).Int32(command).Int16(itemIdList.Length);
        for (int i = 0; i < itemIdList.Length; i++)
        {
            request.Int64(itemIdList[i]).Int16(stack[i]);
        }
        request.Send();
    }

    public void clientItemAutoEquipCommandRequest(int command, long lItemId1, long lItemId2, int param1, int param2) =>
        Begin(CL_ITEM_AUTO_EQUIP_COMMAND_REQUEST).Int32(command).Int64(lItemId1).Int64(lItemId2).Int32(param1).Int32(param2).Send();

    [Spare]
    public void clientItemAutoEquipSaveRequest(long[]? lItemIdList)
    {
        // Null sends nothing at all, while an empty array does send a message, with a count of 0.
        if (lItemIdList is not null)
        {
            Begin(CL_ITEM_AUTO_EQUIP_SAVE_REQUEST).Int32(lItemIdList.Length).Int64s(lItemIdList).Send();
        }
    }

    [Spare]
    public bool clientItemSkillInfoRequest(int[] skillIdList) => Begin(CL_ITEM_SKILL_INFO_REQUEST).Int16(skillIdList.Length).Int32s(skillIdList).Send();

    /// <summary>Tells in a red line why nothing happens.</summary>
    private bool CanHandle(string refusal)
    {
        // The text appears only on refusal, so call this just when the action is really wanted,
        // not as a silent test.
        if (Game.m_myStatus.isActable())
        {
            return true;
        }
        Game.addSystemMessageToMessageWindow(refusal, 255, 0, 0);
        return false;
    }
}
