/*
 * Sends requests about skills, classes and stat points. The commands for the skill tree and for
 * the stats are checked first, and false comes back without a request when a value is out of
 * range. Otherwise the result is that of Send. Skill tree commands also set the result kept in
 * Game to 0 before they send, so an old answer is not taken for the new one.
 */
namespace yxMobile;

/// <summary>Skills, classes, and the points that the player gives to values. What cannot be right is not sent.</summary>
public sealed partial class SendMessage
{
    /// <summary>A level has 7 bits.</summary>
    private const int MostLevel = 127;

    /// <summary>
    /// The numbers go into the request, from UNLOCK as 1 to BULK_UNLOCK as 5. A new member in the
    /// middle would shift those after it.
    /// </summary>
    public enum SkillTreeCommandId
    {
        UNLOCK = 1, UPGRADE, RESET, CHANGE_MODE, BULK_UNLOCK
    }

    /// <summary>
    /// Sent as numbers too, ADD_POINT as 1 up to BULK_ADD_POINT as 4.
    /// </summary>
    public enum StatAllocationCommandId
    {
        ADD_POINT = 1, RESET, CHANGE_MODE, BULK_ADD_POINT
    }

    public void clientSuccessionSkillListRequest() => Begin(CL_SUCCESSION_SKILLLIST_REQUEST3).Send();

    /// <summary>
    /// The count stands before the skills, and npcId, the first parameter, is written last. The
    /// array must not be null.
    /// </summary>
    public void clientSuccessionSkillCommandNotify(int npcId, int skillCommand, int param1, int[] skills) =>
        Begin(CL_SUCCESSION_SKILL_COMMAND_NOTIFY).Int32(skillCommand).Int32(param1).Int32(skills.Length).Int32s(skills).Int32(npcId).Send();

    public void clientJobChangeListRequest() => Begin(CL_JOB_CHANGE_LIST_REQUEST4).Send();

    public void clientJobChangeCommandNotify(int npcId, int classId) => Begin(CL_JOB_CHANGE_COMMAND_NOTIFY).Int32(classId).Int32(npcId).Send();

    public void clientJobSkillListRequest(int classId) => Begin(CL_JOB_SKILL_LIST_REQUEST).Int32(classId).Send();

    public bool clientPassiveSkillListRequest() => Begin(CL_PASSIVE_SKILL_LIST_REQUEST).Send();

    public void clientBuffDetailsCommandNotify3(int buffDetailsCommand, int param1, int param2) =>
        Begin(CL_BUFF_DETAILS_COMMAND_NOTIFY3).Int32(buffDetailsCommand).Int32(param1).Int32(param2).Send();

    public bool clientSkillTreeInfoRequest(int reqNo) => Begin(CL_SKILL_TREE_INFO_REQUEST).Int32(reqNo).Send();

    /// <summary>
    /// Unlocking is sent as level 1, in the same layout as an upgrade.
    /// </summary>
    [Spare]
    public bool clientSkillTreeCommandRequest_Unlock(int reqNo, int classId, int skillId) => SkillTree(reqNo, SkillTreeCommandId.UNLOCK, classId, skillId, 1);

    [Spare]
    public bool clientSkillTreeCommandRequest_Upgrade(int reqNo, int classId, int skillId, int lv)
    {
        // Comes before the check, so the old result is gone even if the level is refused.
        // SkillTree does it again, which changes nothing.
        ForgetSkillTreeResult();
        return IsSkillLevel(skillId, lv) && SkillTree(reqNo, SkillTreeCommandId.UPGRADE, classId, skillId, lv);
    }

    public bool clientSkillTreeCommandRequest_BulkUnlock(int reqNo, int classId, SkillTreeUnlockSkillData[]? datas)
    {
        ForgetSkillTreeResult();
        // One bad entry refuses the whole list: with levels 3 and 128 nothing is sent, not even
        // the 3.
        if (datas is not { Length: > 0 } || !Array.TrueForAll(datas, static skill => IsSkillLevel(skill.m_skillId, skill.m_level)))
        {
            return false;
        }
        // The first five numbers line up with those of a single command: the count takes the place
        // of the skill id, and 1 that of the level.
        GameRequest request = Begin(CL_SKILL_TREE_COMMAND_REQUEST).Int32(reqNo).Int32((int)SkillTreeCommandId.BULK_UNLOCK).Int32(classId)
            .Int32(datas.Length).Int32(1);
        foreach (SkillTreeUnlockSkillData skill in datas)
        {
            // The level is a Byte here, but an Int32 in the single command.
            request.Int32(skill.m_skillId).Byte(skill.m_level);
        }
        return request.Send();
    }

    [Spare]
    public bool clientStatAllocationCommandRequest_AddPoint(int reqNo, PlayerDataSet.StatusId statusId, int addPoint, int totalPoint) =>
        addPoint >= 1 && totalPoint >= 1 &&
        Begin(CL_STAT_ALLOCATION_COMMAND_REQUEST).Int32(reqNo).Int32((int)StatAllocationCommandId.ADD_POINT).Int32((int)statusId)
            .Int32(addPoint).Int32(totalPoint).Send();

    public bool clientStatAllocationCommandRequest_BulkAddPoint(int reqNo, StatAllocationData[]? datas)
    {
        // Each stat must lie from STR to DEX, which relies on the order of StatusId, and may occur
        // once. Two entries for STR leave one distinct stat against a length of 2, so the list is
        // refused.
        if (datas is not { Length: > 0 }
            || !Array.TrueForAll(datas,
            static value => value.m_statusId is >= PlayerDataSet.StatusId.STR and <= PlayerDataSet.StatusId.DEX && value.m_addPoint >= 1
            && value.m_totalPoint >= 1) ||
            datas.DistinctBy(static value => value.m_statusId).Count() != datas.Length)
        {
            return false;
        }
        // Again five numbers as in the single command: the count stands for the stat, then 1 and 0
        // for the two point values.
        GameRequest request = Begin(CL_STAT_ALLOCATION_COMMAND_REQUEST).Int32(reqNo).Int32((int)StatAllocationCommandId.BULK_ADD_POINT)
            .Int32(datas.Length).Int32(1).Int32(0);
        foreach (StatAllocationData value in datas)
        {
            request.Int32((int)value.m_statusId).Int32(value.m_addPoint).Int32(value.m_totalPoint);
        }
        return request.Send();
    }

    /// <summary>
    /// Levels 1 to 127 pass; 0 and 128 do not.
    /// </summary>
    private static bool IsSkillLevel(int skillId, int level) => skillId >= 1 && level is >= 1 and <= MostLevel;

    private bool SkillTree(int reqNo, SkillTreeCommandId command, int classId, int skillId, int level)
    {
        // Must come before the sending; afterwards it could wipe an answer that has already come
        // in.
        ForgetSkillTreeResult();
        return Begin(CL_SKILL_TREE_COMMAND_REQUEST).Int32(reqNo).Int32((int)command).Int32(classId).Int32(skillId).Int32(level).Send();
    }

    /// <summary>The window waits for the new one.</summary>
    private void ForgetSkillTreeResult()
    {
        Game.setSkillTreeResult(0);
    }

    public readonly record struct SkillTreeUnlockSkillData(int m_skillId, int m_level);

    /// <param name="m_totalPoint">What the value has then.</param>
    public readonly record struct StatAllocationData(PlayerDataSet.StatusId m_statusId, int m_addPoint, int m_totalPoint);
}
