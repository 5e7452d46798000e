/*
 * Moves a treasure box exchange through its states as the answers arrive. TakeBox stores the box
 * and goes from STAT_WAIT_INFO to STAT_OBTAIN_INFO, TakeForged stores the outcome and goes from
 * STAT_WAIT_RESULT to STAT_RESULT, and TakeBoxResult turns either wait into STAT_ERROR. They share
 * game.m_treasureInfo, and Awaits compares its status and the current sequence number with an
 * answer before a box or a forge result is accepted. The count of pay items has an update status
 * of its own.
 */
namespace yxMobile;

/// <summary>Treasure boxes. Answers to an exchange that is over are dropped.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToTreasure(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_TREASURE_BOX_INFO_NOTIFY, TakeBox);
        addProtocolFuncMap(rm, SV_TREASURE_BOX_COMMAND_RESULT, TakeBoxResult);
        addProtocolFuncMap(rm, SV_TREASURE_BOX_FORGE_RESULT_NOTIFY, TakeForged);
        addProtocolFuncMap(rm, SV_TREASURE_BOX_HAVE_PAY_ITEM_NUM_NOTIFY, static (game, body) =>
        {
            body.skipInt32();
            // Arguments are evaluated from left to right, so the int, the string and the last int
            // are read in the order of the body. What update returns decides between success and
            // error.
            bool mine = game.m_treasureInfo.m_data.update(body.readInt32(), body.readString8S(), body.readInt32());
            game.m_treasureInfo.setUpdateStatus(mine ? CTreasureInfo.STAT_UPDATE_SUCCESS : CTreasureInfo.STAT_UPDATE_ERROR);
        });
    }

    /// <summary>
    /// Fills a new object first and asks only at the end whether it is awaited, so a late answer
    /// leaves the box already held untouched.
    /// </summary>
    private static void TakeBox(GameDataSet game, BinaryAdapter body)
    {
        var box = new CTreasureInfoData();
        // The lines follow the order of the body. Each read moves on, so a line moved or left out
        // would shift every field behind it.
        box.type = body.readInt8();
        box.seqNo = body.readInt32();
        box.treasureId = body.readString8S();
        box.boxName = body.readString8S();
        box.treasureItemName = body.readString8S();
        box.treasureItemCount = body.readInt8();
        box.rare = body.readInt16();
        box.openMessage = body.readString16S();
        // Flags are true for 1 only: 0, 2 or -1 give false.
        box.enablePayItem = body.readInt8() == 1;
        box.payItemSrcId = body.readInt32();
        box.payItemName = body.readString16S();
        box.havePayItemNum = body.readInt32();
        box.characterId = body.readInt32();
        box.closeBtnOnly = body.readInt8() == 1;
        box.closeBtnOnlyMessage = body.readString16S();
        // These fields are read for the forge type only. For other types the item fields follow
        // the close message directly, and reading more here would eat them.
        if (box.type == CTreasureInfo.TREASURE_BOX_TYPE_FORGE)
        {
            box.equipPoint = body.readInt16();
            box.brokenItem = body.readInt8() == 1;
            box.forgeItemIdHI = body.readInt32();
            box.forgeItemIdLO = body.readInt32();
            box.forgeItemSrcId = body.readInt32();
            box.forgeItemName = body.readString16S();
            box.maxLv = body.readInt16();
            box.nowLv = body.readInt16();
            box.expPct = body.readInt16();
            box.dressUpItem = body.leftSize() >= 1 && body.readInt8() == 1;
        }
        box.itemSrcId = body.readInt32();
        box.itemName = body.readString16S();
        box.haveItemMax = body.readInt32();
        box.haveItemNum = body.readInt32();
        box.enableItem = body.readInt8() == 1;
        box.totalMiniKorb = new(body.readInt64(), body.readInt64());
        box.useKorb = body.readInt64();
        if (Awaits(game, box.seqNo, CTreasureInfo.STAT_WAIT_INFO))
        {
            game.m_treasureInfo.Answer.End(); // the box may open much later: its guidance waits for its turn
            // The data goes in before the status, so whoever acts on STAT_OBTAIN_INFO finds the
            // new box.
            game.m_treasureInfo.m_data = box;
            game.m_treasureInfo.setStatus(CTreasureInfo.STAT_OBTAIN_INFO);
        }
    }

    /// <summary>
    /// Both must hold. While number 7 is awaited, an answer with 6 is refused; a second answer with
    /// 7 is refused too, once the first has moved the status on.
    /// </summary>
    private static bool Awaits(GameDataSet game, int number, int status) => number == game.m_TreasureBoxSeqNo && game.m_treasureInfo.m_status == status;

    /// <summary>
    /// The command result is kept in any state. The status changes only during a wait, so a result
    /// that comes after STAT_OBTAIN_INFO or STAT_RESULT leaves it alone.
    /// </summary>
    private static void TakeBoxResult(GameDataSet game, BinaryAdapter body)
    {
        CTreasureInfo exchange = game.m_treasureInfo;
        exchange.m_cmdResult = new(body.readInt32(), body.readInt32(), body.readString8S(), body.readInt32(), body.readString16S());
        if (exchange.m_status is CTreasureInfo.STAT_WAIT_RESULT or CTreasureInfo.STAT_WAIT_INFO)
        {
            exchange.Answer.End();
            exchange.setStatus(CTreasureInfo.STAT_ERROR);
        }
    }

    private void TakeForged(GameDataSet game, BinaryAdapter body)
    {
        var forged = new CTreasureBoxForgeResult();
        forged.treasureId = body.readString8S();
        forged.seqNo = body.readInt32();
        forged.result = body.readInt32();
        forged.superCount = body.readInt32();
        forged.normalCount = body.readInt32();
        forged.failedCount = body.readInt32();
        forged.usedPayItemNum = body.readInt32();
        forged.prevLv = body.readInt16();
        forged.newLv = body.readInt16();
        forged.maxLv = body.readInt16();
        forged.prevExpPct = body.readInt16();
        forged.newExpPct = body.readInt16();
        forged.statusName1 = body.readString8S();
        forged.prevStatusPct1 = body.readInt16();
        forged.newStatusPct1 = body.readInt16();
        forged.equipPoint = body.readInt16();
        forged.forgeItemIdHI = body.readInt32();
        forged.forgeItemIdLO = body.readInt32();
        forged.forgeItemSrcId = body.readInt32();
        forged.forgeItemName = body.readString16S();
        // The number comes second in the body, but the check waits until all is read and nothing
        // has been stored yet.
        if (!Awaits(game, forged.seqNo, CTreasureInfo.STAT_WAIT_RESULT))
        {
            return;
        }
        game.m_treasureInfo.m_forgeResult = forged;
        game.m_treasureInfo.setStatus(CTreasureInfo.STAT_RESULT);
        // Finds the box by the character id that TakeBox stored. When that object is gone, nothing
        // is marked; otherwise the flag is added and its other state bits stay.
        if (Objects.getObject(GameDataSet.OBJECT_GROUP_NPC, game.m_treasureInfo.m_data.characterId) is { } box)
        {
            box.m_stateFlags |= DrawObjectManagerObject.STATE_FLAG_NO_TARGET;
        }
    }
}
