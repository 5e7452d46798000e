/*
 * Routes messages about the player's items to the game data and to the windows that show them.
 * ListenToItems registers the handlers: those under Pass get raw bytes with a length, the others a
 * reader that they must empty in the order of the message. TakeItemResult forwards the results of
 * equip commands, and TakeBoostItems rebuilds the list of boost items.
 */
namespace yxMobile;

/// <summary>The player's items.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToItems(RecvMessage rm)
    {
        Pass(rm, SV_ITEM_DURABILITY_NORTIFY, static (game, bytes, length) => game.recvItemDurabilityFromByte(bytes, length));
        Pass(rm, SV_ITEM_FORGE_EXP_PROGRESS_NORTIFY, static (game, bytes, length) => game.recvItemForgeExpProgressFromByte(bytes, length));
        Pass(rm, SV_AUTO_EQUIP_INFO_NORTIFY, static (game, bytes, length) => game.recvAutoEquipInfoFromByte(bytes, length));
        Pass(rm, SV_ITEM_AUTO_EQUIP_COMMAND_RESULT, static (game, bytes, length) => game.recvItemAutoEquipCommandResultFromByte(bytes, length));
        Pass(rm, SV_ITEM_AUTO_EQUIP_SAVE_RESULT, static (game, bytes, length) => game.recvItemAutoEquipSaveResultFromByte(bytes, length));
        addProtocolFuncMap(rm, SV_USE_ITEM_RESULT, static (game, _) => game.recvUseItemResultFromByte());
        addProtocolFuncMap(rm, SV_ITEM_USED_AT_ONCE_RESULT, static (game, _) => game.recvUseItemResultFromByte());
        addProtocolFuncMap(rm, SV_BULK_ITEM_COMMAND_RESULT, static (game, body) =>
        {
            int result = body.readInt32();
            // The balance is stored even while the window is closed; the result goes nowhere then.
            // Both values follow the result in the body, so the order of the reads matters.
            game.m_myStatus.m_miniKorb = new(body.readInt64(), body.readInt64());
            if (game.m_itemSimpleWindow.isOpenLayer())
            {
                game.m_itemSimpleWindow.recvBulkItemCommandResult(result);
            }
        });
        addProtocolFuncMap(rm, SV_ITEM_COMMAND_RESULT, TakeItemResult);
        addProtocolFuncMap(rm, SV_BOOSTITEM_USED_AT_ONCE_LIST_RESULT, TakeBoostItems);
        addProtocolFuncMap(rm, SV_ITEM_SKILL_INFO_NOTIFY, static (game, body) => game.recvItemSkillInfoNotify(body));
    }

    /// <summary>Windows that show what the character wears hear when it changes.</summary>
    private static void TakeItemResult(GameDataSet game, BinaryAdapter body)
    {
        int result = body.readInt32();
        int command = body.readInt32();
        // Results of other commands end here, after both numbers have been read.
        if (command is not (SendMessage.ITEM_COMMAND_ID_EQUIP or SendMessage.ITEM_COMMAND_ID_EQUIP_FOR_CLASS))
        {
            return;
        }
        game.m_itemSimpleWindow.recvItemCommandResult(command, result);
        // The simple window hears of each equip result, these two just while they are open.
        if (game.m_EquipWindow.isOpenLayer())
        {
            game.m_EquipWindow.recvItemCommandResult(command, result);
        }
        if (game.m_DressUpEquipWindow.isOpenLayer())
        {
            game.m_DressUpEquipWindow.recvItemCommandResult(command, result);
        }
    }

    private static void TakeBoostItems(GameDataSet game, BinaryAdapter body)
    {
        // One entry takes 4 * 4 + 2 + 3 * 5 = 33 bytes, so a list of 3 needs 99. The size must
        // change together with the reads below.
        const int effects = 5, entrySize = 4 * sizeof(int) + 2 + 3 * effects;
        int count = body.readInt16();
        // The check comes before the clearing, so a list that is cut leaves the old items in
        // place.
        if (count * entrySize > body.leftSize())
        {
            body.ReportDamage($"The list of {count} boost items is cut.");
            return;
        }
        game.m_boostItemInfo.clear();
        for (int i = 0; i < count; i++)
        {
            // Arguments are evaluated in the order written here, which is therefore the order of
            // the fields in the message.
            var item = new BoostItemDataSet(
                itemId: body.readInt32(),
                skillId: body.readInt32(),
                buffLine: body.readInt32(),
                coverSkillGroupId: body.readInt32(),
                priority: body.readInt8(),
                coverCount: body.readInt8(),
                effectType: new int[effects],
                effectParams: new int[effects],
                effectParams2: new int[effects]);
            // The effects come interleaved: type, first parameter and second parameter of one
            // effect, then those of the next.
            for (int k = 0; k < effects; k++)
            {
                item.effectType[k] = body.readInt8();
                item.effectParams[k] = body.readInt8();
                item.effectParams2[k] = body.readInt8();
            }
            game.m_boostItemInfo.add(item);
        }
    }
}
