/*
 * Builds the messages that strengthen equipment and clothes, link sets of clothes to a class, and
 * repair items. Requests that share a layout go through the private Reinforce, Refine and Link,
 * which take the message id as their first argument; the others write their fields in place. The
 * order and width of the writes are the message layout, so a field cannot be moved or resized here
 * alone. The changes to a class's set and to a set's name call ExpectDressUpAnswer before they
 * send.
 */
namespace yxMobile;

/// <summary>Makes equipment and clothes better, links clothes, and repairs them.</summary>
public sealed partial class SendMessage
{
    /// <param name="materialItems">What is used up.</param>
    public void clientReinforceCommandRequest(int command, long itemId, long cost, int totalMaterialExp, long[] materialItems) =>
        Reinforce(CL_REINFORCE_COMMAND_REQUEST, command, itemId, cost, totalMaterialExp, materialItems);

    public void clientDressUpReinforceCommandRequest(int command, long itemId, long cost, int totalMaterialExp, long[] materialItems) =>
        Reinforce(CL_DRESSUP_REINFORCE_COMMAND_REQUEST, command, itemId, cost, totalMaterialExp, materialItems);

    /// <summary>
    /// Unlike the reinforce requests, this has no command and no total experience; each material is
    /// an id with a number.
    /// </summary>
    public void clientReinforceRefineCommandRequest(long itemId, long cost, reinforceMaterialItem[] materialItems) =>
        Refine(CL_REINFORCE_REFINE_COMMAND_REQUEST, itemId, cost, materialItems);

    public void clientDressUpRefineCommandRequest(long itemId, long cost, reinforceMaterialItem[] materialItems) =>
        Refine(CL_DRESSUP_REFINE_COMMAND_REQUEST, itemId, cost, materialItems);

    /// <param name="materialItemNums">How many of each.</param>
    public void clientLimitBreakCommandRequest(int command, long itemId, long cost, int[] materialItems, int[] materialItemNums)
    {
        // The count goes out as a Byte and comes from materialItems alone, so materialItemNums
        // must be at least as long; a shorter one throws in the loop, before Send.
        GameRequest request = Begin(CL_LIMIT_BREAK_COMMAND_REQUEST).Int32(command).Int64(itemId).Int64(cost).Byte(materialItems.Length);
        for (int i = 0; i < materialItems.Length; i++)
        {
            // Id and number alternate: materials 7 and 9 with numbers 2 and 1 go out as 7, 2, 9,
            // 1.
            request.Int32(materialItems[i]).Byte(materialItemNums[i]);
        }
        request.Send();
    }

    public void clientReinforceExpTableRequest(int rareId) => Begin(CL_REINFORCE_EXP_TABLE_REQUEST).Int32(rareId).Send();

    public void clientReinforceSkillInfoRequest() => Begin(CL_REINFORCE_SKILL_INFO_REQUEST).Send();

    public void clientDressUpReinfroceExpTableRequest(int dressUpRank) => Begin(CL_DRESSUP_REINFORCE_EXP_TABLE_REQUEST).Int32(dressUpRank).Send();

    public void clientDressUpRefineExpTableRequest(int dressUpRank) => Begin(CL_DRESSUP_REFINE_EXP_TABLE_REQUEST).Int32(dressUpRank).Send();

    // Sets of clothes that go with a class

    [Spare]
    public void clientDressUpLinkCommandRequest(int linkSetId, GameDataSet.LinkSetItem linkSetItem) =>
        Link(CL_DRESSUP_LINK_COMMAND_REQUEST, linkSetId, linkSetItem, false);

    /// <summary>Also tells what of the clothes shows.</summary>
    public void clientDressUpLinkCommandRequest2(int linkSetId, GameDataSet.LinkSetItem linkSetItem) =>
        Link(CL_DRESSUP_LINK_COMMAND_REQUEST2, linkSetId, linkSetItem, true);

    /// <summary>Asks to change the set of clothes that a class wears.</summary>
    public void clientJobLinkSetCheangeRequest(int classId, int linkSetId)
    {
        // Runs before the message goes out, so that the game has been told by the time an answer
        // can arrive.
        ExpectDressUpAnswer();
        Begin(CL_JOB_LINK_SET_CHANGE_REQUEST).Byte(classId).Byte(linkSetId).Send();
    }

    /// <summary>Asks to change the name of a set of clothes.</summary>
    public void clientDressUpLinkSetNameCheangeResult(int linkSetId, string name)
    {
        ExpectDressUpAnswer();
        // This sends the request, although the method's name ends in Result.
        Begin(CL_DRESSUP_LINK_SET_NAME_CHANGE_REQUEST).Byte(linkSetId).Text(name).Send();
    }

    // Repair

    public void clientRepairItemRequest2(int npcId, RepairItemDataSet[] list)
    {
        // Entries without items are dropped first, so that the count written next matches the
        // groups that follow: sizes 2, 0 and 1 give a count of 2 and two groups.
        RepairItemDataSet[] entries = Array.FindAll(list, static entry => entry.m_repairItemDataSetSize > 0);
        GameRequest request = Begin(CL_REPAIR_ITEM_COMMAND_REQUEST2).Int16(entries.Length);
        foreach (RepairItemDataSet entry in entries)
        {
            request.Int16(entry.m_repairItemDataSetSize).Int64(entry.m_repairKitItemId).Int32(entry.m_repairKitItemSrcId).Int16(entry.m_repairKitCnt);
            // The size tells how many pairs follow, so it must not exceed the length of either of
            // the entry's two lists.
            for (int i = 0; i < entry.m_repairItemDataSetSize; i++)
            {
                request.Int64(entry.m_itemDataSetList[i].lItemId).Int32(entry.m_dressUpItemSrcIdList[i]);
            }
        }
        // The npc comes last in the message, though it is the first parameter.
        request.Int32(npcId).Send();
    }

    public void clientRepairItemLeftKitRequest() => Begin(CL_REPAIR_ITEM_LEFT_KIT_REQUEST).Send();

    public void clientRepairItemBuyKitRequest(int itemSrcId, int count) =>
        Begin(CL_REPAIR_ITEM_BUY_KIT_REQUEST).Int32(itemSrcId).Int32(count).Send();

    /// <summary>
    /// The number of materials stands directly before their ids. The array must not be null, as its
    /// length is read; an empty one gives a count of 0.
    /// </summary>
    private void Reinforce(int id, int command, long itemId, long cost, int totalMaterialExp, long[] materialItems) =>
        Begin(id).Int32(command).Int64(itemId).Int64(cost).Int32(totalMaterialExp).Byte(materialItems.Length).Int64s(materialItems).Send();

    /// <summary>
    /// Here the count is an Int32, not the Byte that Reinforce and the limit break write, so the
    /// loops cannot simply be merged.
    /// </summary>
    private void Refine(int id, long itemId, long cost, reinforceMaterialItem[] materialItems)
    {
        GameRequest request = Begin(id).Int64(itemId).Int64(cost).Int32(materialItems.Length);
        foreach (reinforceMaterialItem material in materialItems)
        {
            request.Int64(material.itemId).Int32(material.itemNum);
        }
        request.Send();
    }

    /// <summary>
    /// The flag must agree with the id: only the second link request carries the extra byte, and
    /// that byte shifts all that comes after it.
    /// </summary>
    private void Link(int id, int linkSetId, GameDataSet.LinkSetItem item, bool tellsShown)
    {
        GameRequest request = Begin(id).Byte(linkSetId).Byte(item.m_equipIndex).Int64(item.m_mainItemId).Int64(item.m_appearanceItemId);
        if (tellsShown)
        {
            request.Byte((int)item.m_appearanceOffMode);
        }
        // AsSpan looks straight into the list's own storage without a copy, so nothing may add to
        // or remove from the list until Int64s has read it.
        request.Int32(0).Byte(item.m_subItemList.Count).Int64s(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(item.m_subItemList)).Send();
    }

    private void ExpectDressUpAnswer()
    {
        Game.StartDressupApi();
    }

    /// <summary>So many of a material.</summary>
    public readonly record struct reinforceMaterialItem(long itemId, int itemNum);
}
