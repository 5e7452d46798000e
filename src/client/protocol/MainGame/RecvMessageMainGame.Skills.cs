/*
 * Routes the messages on skills, effects, job changes and the skill tree to the game data and its
 * windows. registerRecvMessage calls ListenToSkills and ListenToGrowth, which only fill the
 * handler map; the lambdas run later, when recvMessage finds the id of an incoming message.
 * ListenToSkills mainly uses Pass, which hands over the buffer and the count of bytes left.
 * ListenToGrowth hands over the BinaryAdapter itself or the fields read from it.
 */
namespace yxMobile;

/// <summary>The player's skills, classes and effects.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToSkills(RecvMessage rm)
    {
        Pass(rm, SV_SKILLLIST_NOTIFY3, static (game, bytes, length) => game.renewSkillList3FromByte(bytes, length));
        Pass(rm, SV_SKILLLIST_NOTIFY4, static (game, bytes, length) => game.renewSkillList4FromByte(bytes, length));
        Pass(rm, SV_SKILLSTATUS_NOTIFY2, static (game, bytes, length) => game.renewSkillStatusFromByte2(bytes, length));
        Pass(rm, SV_SUCCESSION_SKILLLIST_RESULT3, static (game, bytes, length) => game.renewSuccessionSkillListFromByte3(bytes, length));
        Pass(rm, SV_SUCCESSION_SKILLLIST_NOTIFY, static (game, bytes, length) => game.renewSuccessionSkillListNotifyFromByte(bytes, length));
        Pass(rm, SV_PASSIVE_SKILL_LIST_NOTIFY, static (game, bytes, length) => game.renewPassiveSkillListFromByte(bytes, length));
        // The check for burst skills runs when the message arrives, not at registration, so the
        // parser follows the state of the game at that moment.
        Pass(rm, SV_ELEMENTALCHARGE_NOTIFY, static (game, bytes, length) =>
        {
            if (game.isEnableBurstSkill())
            {
                game.renewElementalChargeFromByte2(bytes, length);
            }
            else
            {
                game.renewElementalChargeFromByte(bytes, length);
            }
        });
        Pass(rm, SV_CLASS_DEFAULT_SKILL_LIST_NOTIFY, static (game, bytes, length) => game.renewClassDefaultSkillListFromByte(bytes, length));
        Pass(rm, SV_SKILL_GROUP_NOTIFY, static (game, bytes, length) => game.recvSkillGroupFromByte(bytes, length));
        Pass(rm, SV_BUFF_DETAILS_COMMAND_RESULT, static (game, bytes, length) => game.renewBuffDetailsCommandResultFromByte(bytes, length));
        Pass(rm, SV_BUFF_DETAILS_COMMAND_RESULT_BUFFLIST3, static (game, bytes, length) => game.renewBuffDetailsCommandResultBuffListFromByte3(bytes, length));
        Pass(rm, SV_AUTO_SKILL_RESULT, static (game, bytes, length) => game.recvAutoSkillResultFromByte(bytes, length));
        Pass(rm, SV_JOB_CHANGE_COMMAND_RESULT, static (game, bytes, length) => game.m_jobChangeWindow.recvJobChangeCommandResult(bytes, length));
        Pass(rm, SV_JOB_SKILL_LIST_RESULT, static (game, bytes, length) => game.m_jobChangeWindow.recvSkillList(bytes, length));
        Pass(rm, SV_JOB_CHANGE_LIST_RESULT3, static (game, bytes, length) => game.m_jobChangeWindow.recvJobList3(bytes, length));
        Pass(rm, SV_JOB_CHANGE_LIST_RESULT4, static (game, bytes, length) => game.m_jobChangeWindow.recvJobList4(bytes, length));
        // The body is not read: the message is only a signal that sets the reload flag of the job
        // window.
        addProtocolFuncMap(rm, SV_JOB_LIST_CHANGE_NOTIFY, static (game, _) => game.m_jobChangeWindow.setReload(true));
    }

    /// <summary>The tree of skills, and points for values.</summary>
    private void ListenToGrowth(RecvMessage rm)
    {
        // When the parser returns null, the tree already held is set again, so such a message does
        // not wipe it.
        addProtocolFuncMap(rm, SV_SKILL_TREE_DATA_NOTIFY,
            static (game, body) => game.setSkillTreeData(SkillTreeDataSet.recvSkillTreeDataNotify(body) ?? game.m_skillTreeData));
        addProtocolFuncMap(rm, SV_SKILL_TREE_INFO_NOTIFY,
            static (game, body) => game.setSkillTreeStatus(SkillTreeStatus.recvSkillTreeInfoNotify(body) ?? game.m_skillTreeStatus));
        addProtocolFuncMap(rm, SV_SKILL_TREE_COMMAND_RESULT, static (game, body) =>
        {
            (int result, int command) = ReadResult(body);
            // Stands behind the head that ReadResult takes, so it has to be read after that call,
            // whatever the command is.
            int skillId = body.readInt32();
            // For these three commands the id is stored before setSkillTreeResult runs, so it is
            // in place once the result is known.
            if ((SendMessage.SkillTreeCommandId)command is SendMessage.SkillTreeCommandId.UNLOCK or SendMessage.SkillTreeCommandId.UPGRADE or SendMessage.SkillTreeCommandId.BULK_UNLOCK)
            {
                game.setSkillTreeLastUnlock(skillId);
            }
            // Turns 0 into 1 and passes other codes on as they are: 0 gives 1, -3 stays -3.
            game.setSkillTreeResult(result == 0 ? 1 : result);
        });
        addProtocolFuncMap(rm, SV_STAT_ALLOCATION_COMMAND_RESULT, static (game, body) =>
        {
            (int result, int command) = ReadResult(body);
            // A cast to an enum does not check the number, so a code without a name arrives as it
            // is and throws nothing.
            game.m_statAllocateExclusiveLayer.ResultStatAllocationCommand(
                (PlayerDataSet.StatAllocationResult)result, (SendMessage.StatAllocationCommandId)command);
        });
        addProtocolFuncMap(rm, SV_CHARACTER_STATUS_ID_MAP_NOTIFY, static (_, body) => PlayerDataSet.recvCharacterStatusIdMapNotify(body));
    }

    /// <summary>
    /// Takes the head that the skill tree and stat allocation results share: 8 bytes are skipped,
    /// then two ints are read. The parts of a tuple are evaluated from left to right, so the result
    /// comes first and the command second. The body is left at byte 16, where the skill tree result
    /// holds its skill id.
    /// </summary>
    private static (int Result, int Command) ReadResult(BinaryAdapter body)
    {
        body.skipInt64();
        return (body.readInt32(), body.readInt32());
    }
}
