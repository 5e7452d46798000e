/*
 * Routes messages about reinforcing, refining, repairing and dressing up to the windows or game
 * methods that read them. ListenToEquipment and ListenToClothes do the registering, mostly with
 * small lambdas that hand the unread body on. A few messages are taken apart here instead: the
 * bonus and experience tables go to whichever window is open, and the link set names and class
 * sets are written into the game's state. State lives in the game data set that each handler is
 * given, so the static handlers hold none of their own.
 */
namespace yxMobile;

/// <summary>Tables and results for the windows that make things better, and for clothes.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToEquipment(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_REINFORCE_SETTING_NOTIFY, static (game, body) => game.m_reinforceWindow.recvReinforceSettingNotify(body));
        addProtocolFuncMap(rm, SV_REINFORCE_SETTING_NOTIFY2, static (game, body) => game.m_reinforceWindow.recvReinforceSettingNotify2(body));
        addProtocolFuncMap(rm, SV_REINFORCE_COMMAND_RESULT, static (game, body) => game.m_reinforceWindow.recvReinforceCommandResult(body));
        addProtocolFuncMap(rm, SV_LIMIT_BREAK_SETTING_NOTIFY, static (game, body) => game.m_reinforceWindow.recvLimitBreakSettingNotify(body));
        addProtocolFuncMap(rm, SV_LIMIT_BREAK_COMMAND_RESULT, static (game, body) => game.m_reinforceWindow.recvLimitBreakCommandResult(body));
        addProtocolFuncMap(rm, SV_RARE_TABLE_NOTIFY, static (game, body) => game.m_reinforceWindow.recvRareTableNotify(body));
        addProtocolFuncMap(rm, SV_REINFORCE_EXT_PARAM_RESULT, static (game, body) => game.m_reinforceWindow.recvReinforceExtraParamNotify(body));
        addProtocolFuncMap(rm, SV_REINFORCE_SKILL_INFO_NOTIFY, static (game, body) => game.recvReinforceSkillInfoNotify(body));
        addProtocolFuncMap(rm, SV_REINFORCE_RANDOM_PARAM_INFO_NOTIFY, static (game, body) => game.m_reinforceWindow.recvReinforceRandomParamInfoNotify(body));
        addProtocolFuncMap(rm, SV_REINFORCE_BONUS_TABLE_NOTIFY2, static (game, body) => game.m_reinforceWindow.recvEffectRate(body));
        addProtocolFuncMap(rm, SV_REINFORCE_REFINE_SETTING_NOTIFY, static (game, body) => game.m_refineWindow.recvReinforceRefineSettingNotify(body));
        addProtocolFuncMap(rm, SV_REINFORCE_REFINE_COMMAND_RESULT, static (game, body) => game.m_refineWindow.recvReinforceRefineResult(body));
        // One message serves two windows, so the open one decides who parses it. The reinforce
        // window is asked first, and with both closed the table is dropped unread.
        addProtocolFuncMap(rm, SV_REINFORCE_EXP_TABLE_NOTIFY, static (game, body) =>
        {
            if (game.m_reinforceWindow.isOpenLayer())
            {
                game.m_reinforceWindow.recvReinforceExpTableNotify(body);
            }
            else if (game.m_refineWindow.isOpenLayer())
            {
                game.m_refineWindow.recvReinforceExpTableNotify(body);
            }
        });
        // Three windows can want this table, which is why it has a method of its own; its sibling
        // ending in NOTIFY2 goes straight to the reinforce window.
        addProtocolFuncMap(rm, SV_REINFORCE_BONUS_TABLE_NOTIFY, TakeBonusTable);
        // Handlers registered through Pass get the bytes and their length in place of the adapter,
        // so the receiving method does its own parsing.
        Pass(rm, SV_REPAIR_ITEM_COMMAND_RESULT, static (game, bytes, length) => game.recvRepairItemCommandResult(bytes, length));
        Pass(rm, SV_REPAIR_ITEM_COSTRATE_NOTIFY, static (game, bytes, length) => game.recvRepairItemCostRatePointFromByte(bytes, length));
        addProtocolFuncMap(rm, SV_REPAIR_ITEM_COST_NOTIFY, static (game, body) => game.recvRepairItemCostData(body));
        addProtocolFuncMap(rm, SV_REPAIR_ITEM_LEFT_KIT_NOTIFY, static (game, body) => game.recvRepairItemLeftKit(body));
        addProtocolFuncMap(rm, SV_REPAIR_ITEM_BUY_KIT_RESULT, static (game, body) => game.m_repairWindow.recvRepairItemBuyKitResult(body));
    }

    /// <summary>For the first of them that is open.</summary>
    private static void TakeBonusTable(GameDataSet game, BinaryAdapter body)
    {
        // The order of the tests settles who gets the table when several windows are open: with
        // reinforce and refine both open, refine gets nothing. Keep it an else chain, since the
        // windows would otherwise read one after another from the same body. With none open the
        // body stays unread.
        if (game.m_reinforceWindow.isOpenLayer())
        {
            game.m_reinforceWindow.recvReinforceBonusTableNotify(body);
        }
        else if (game.m_dressUpReinforceWindow.isOpenLayer())
        {
            game.m_dressUpReinforceWindow.recvReinforceBonusTableNotify(body);
        }
        else if (game.m_refineWindow.isOpenLayer())
        {
            game.m_refineWindow.recvReinforceBonusTableNotify(body);
        }
    }

    private void ListenToClothes(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_DRESSUP_REINFORCE_SETTING_NOTIFY, static (game, body) => game.m_dressUpReinforceWindow.recvReinforceSettingNotify(body));
        addProtocolFuncMap(rm, SV_DRESSUP_REINFORCE_SETTING_NOTIFY2, static (game, body) => game.m_dressUpReinforceWindow.recvReinforceSettingNotify2(body));
        addProtocolFuncMap(rm, SV_DRESSUP_REINFORCE_COMMAND_RESULT, static (game, body) => game.m_dressUpReinforceWindow.recvReinforceCommandResult(body));
        addProtocolFuncMap(rm, SV_DRESSUP_REINFORCE_EXP_TABLE_NOTIFY, static (game, body) => game.m_dressUpReinforceWindow.recvReinforceExpTableNotify(body));
        addProtocolFuncMap(rm, SV_DRESSUP_REINFORCE_RANDOM_PARAM_INFO_NOTIFY,
            static (game, body) => game.m_dressUpReinforceWindow.recvDressUpReinforceRandomParamInfoNotify(body));
        addProtocolFuncMap(rm, SV_DRESSUP_REINFORCE_BONUS_TABLE_NOTIFY2, static (game, body) => game.m_dressUpReinforceWindow.recvEffectRate(body));
        addProtocolFuncMap(rm, SV_DRESSUP_REFINE_SETTING_NOTIFY, static (game, body) => game.m_dressUpRefineWindow.recvRefineSettingNotify(body));
        addProtocolFuncMap(rm, SV_DRESSUP_REFINE_EXP_TABLE_NOTIFY, static (game, body) => game.m_dressUpRefineWindow.recvRefineExpTableNotify(body));
        addProtocolFuncMap(rm, SV_DRESSUP_REFINE_COMMAND_RESULT, static (game, body) => game.m_dressUpRefineWindow.recvReinforceRefineResult(body));
        // The result code is read inside the test, so a reply that arrives after the window has
        // closed is ignored whole.
        addProtocolFuncMap(rm, SV_DRESSUP_LINK_COMMAND_RESULT, static (game, body) =>
        {
            if (game.m_DressUpEquipWindow.isOpenLayer())
            {
                game.m_DressUpEquipWindow.recvDressUpLinkCommandResult(body.readInt32());
            }
        });
        addProtocolFuncMap(rm, SV_DRESSUP_LINK_SET_NAME_NOTIFY, TakeSetNames);
        addProtocolFuncMap(rm, SV_JOB_SELECT_LINK_SET_NOTIFY, TakeSetsOfClasses);
        // A change of a class's set and a change of a set's name end alike, with one result code,
        // so both replies share EndSetChange.
        addProtocolFuncMap(rm, SV_JOB_LINK_SET_CHANGE_RESULT, EndSetChange);
        addProtocolFuncMap(rm, SV_DRESSUP_LINK_SET_NAME_CHANGE_RESULT, EndSetChange);
        addProtocolFuncMap(rm, SV_DRESSUP_LINK_STATUS_NOTIFY, static (game, body) => game.recvLinkSetItemList(body));
        Pass(rm, SV_DRESSUP_FILTER_DATA_NOTIFY, static (game, bytes, length) => game.recvDressupFilterListFromByte(bytes, length));
    }

    /// <summary>
    /// Hands the first number of the body to EndDressupApi as the result, whether it means success
    /// or failure; nothing is judged here.
    /// </summary>
    private static void EndSetChange(GameDataSet game, BinaryAdapter body)
    {
        game.EndDressupApi(result: body.readInt32());
    }

    /// <summary>
    /// Stores the names of the link sets by slot. The list is read in full before the first name is
    /// stored, so a list that can't be read changes neither the names nor the result.
    /// </summary>
    private static void TakeSetNames(GameDataSet game, BinaryAdapter body)
    {
        // One byte stands before the count and isn't used, but it must be stepped over or it would
        // be taken for the number of entries.
        body.skipInt8();
        // The count is an argument and so is read before ReadList begins on the entries. Within an
        // entry the slot comes before the name, as the tuple is built from left to right.
        if (body.ReadList(body.readInt8(), static entry => (Slot: entry.readInt8(), Name: entry.readStringS())) is not { } names)
        {
            return;
        }
        // Names are written over slot by slot: a slot that isn't in the message keeps its old
        // name, and if one comes twice the later name stays.
        foreach ((int slot, string name) in names)
        {
            game.m_dressupSlotNameList[slot] = name;
        }
        // Reached for an empty list too, so a reply without names still reports 1; only a null
        // list leaves the result unset.
        game.setDressupApiResult(1);
    }

    /// <summary>Which clothes go with each class.</summary>
    private static void TakeSetsOfClasses(GameDataSet game, BinaryAdapter body)
    {
        const int rightHand = 1;
        // The test is made once, before the first pass. If the status reports no set ids, the
        // count isn't read and the loop is skipped; a count of 0 skips it as well. A count of 3
        // makes three passes of two bytes each.
        for (int left = game.m_myStatus.IsNullOrEmptyJobLinkSetId ? 0 : body.readInt8(); left > 0; left--)
        {
            // Both bytes are read in the call itself, the first argument first, so their order
            // here is their order in the body.
            game.m_myStatus.SetJobLinkSetId(body.readInt8(), body.readInt8());
        }
        // Done after the loop and even when it made no pass, so the cached index is looked up
        // again with the sets already in place.
        game.m_itemListIndexCache_RightHand = game.findItemEquipIndexFromSlot(rightHand);
    }
}
