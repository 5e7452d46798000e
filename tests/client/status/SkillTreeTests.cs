/*
 * Checks how skill tree messages are read and how a plan for spending skill points is drawn up.
 * The reading tests build a message by hand, run it through the parser and look at the result,
 * where null stands for a refused message. The planning tests skip the wire: Know and Tree put
 * learned skills and a tree straight into _game, then Plan asks SkillSphereController for its
 * choice. The controller is handed no game, so it works on shared state, which Dispose resets.
 */
using Scenes.Chat;
using Wire;
using util;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>Trees as the server sends them, and what can be learned on them.</summary>
public sealed class SkillTreeTests : IDisposable
{
    private readonly GameDataSet _game = ChatSample.NewGame();

    public SkillTreeTests()
    {
        // Know and Tree file their data under class 0, so the player has to be of that class.
        _game.m_myClass = 0;
        // The plan test relies on this 5: its level 2 skill asks for rank 6, one more than the
        // player has.
        _game.m_myStatus.m_nSkillLevel = 5;
    }

    public void Dispose() => Scenes.SharedState.Reset();

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(2, 7, 0)]
    [InlineData(3, 7, 9)]
    public void NewerServersTellMoreOfASkill(int version, int mpRate, int buffType)
    {
        // The levels go out as 2, 1 and are expected back as 1, 2, so the reader sorts them. Skill
        // 10 comes first in the plan list, hence priority 1.
        SkillTreeDataSet.GroupInfo group = Read(version, [10], (10, [2, 1]))!.getClassSkillTreeData(0)!.getGroupInfo(10)!;
        Assert.Equal([1, 2], group.m_skillList.Select(static skill => skill.m_level));
        Assert.Equal((mpRate, buffType, 1), (group.m_skillList[0].m_needMpRate, group.m_skillList[0].m_buffType, group.m_skillList[0].m_getPriority));
    }

    [Fact]
    public void ATreeWithAFaultIsNotTaken()
    {
        // Refused in turn: a level 0, a gap from level 1 to 3, and a group id that comes twice. A
        // plan that names the unknown skill 99 is still accepted.
        Assert.Null(Read(3, [], (10, [0])));
        Assert.Null(Read(3, [], (10, [1, 3])));
        Assert.Null(Read(3, [], (10, [1]), (10, [1])));
        Assert.NotNull(Read(3, [99], (10, [1])));
        byte[] whole = Bytes(3, [10], (10, [1, 2]));
        // Cuts the message at each length from 0 up to one byte short; a partial read must give
        // null, not a half-filled tree.
        for (int cut = 0; cut < whole.Length; cut++)
        {
            Assert.Null(SkillTreeDataSet.recvSkillTreeDataNotify(new BinaryAdapter(whole, 0, cut)));
        }
    }

    [Fact]
    public void AStatusKeepsNoEmptySuccessions()
    {
        var body = new ByteWriter();
        // The tail holds a count of 3 and the ids 5, 0 and 7. The 0 is the empty succession that
        // must not become a key.
        body.I64(0).U8(1).U8(0).I32(9).I32(4).U16(0).U8(5).U8(1).U16(0).I32(0).Text16("x").U16(1).I32(10).U8(2).I32(12).I32(0).U16(1).I32(33).U8(2).U8(3).I32(5).I32(0).I32(7);
        byte[] bytes = body.Written.ToArray();
        SkillTreeStatus.ClassSkillTreeStatus status = SkillTreeStatus.recvSkillTreeInfoNotify(new BinaryAdapter(bytes, 0, bytes.Length))!.getClassTreeStatus(0)!;
        Assert.Equal((4, 2, true, 1), (status.m_leftPoint, status.getSkillStatus(10)!.m_level, status.m_isSkillTreeMode, status.m_questIdMap[33]));
        Assert.Equal([5, 7], status.m_successionSkillIdMap.Keys);
        Assert.Null(SkillTreeStatus.recvSkillTreeInfoNotify(new BinaryAdapter(bytes, 0, bytes.Length - 1)));
    }

    [Fact]
    public void ThePlanSpendsWhatThereIsInTheOrderOfItsList()
    {
        // Costs 6, 5 and 4 with 10 points: the second is too dear after the first.
        Know(learned: []);
        Tree([1, 2, 3], Skill(1, 6), Skill(2, 5), Skill(3, 4));
        // The number is what the plan spends, not what is left: 6 + 4 = 10.
        Assert.Equal((10, "1 3"), Plan());

        // A child that is listed before its parent waits for the next pass; the condition alone does not hold yet.
        Tree([12, 11, 11], Skill(11, 1), Skill(12, 1, needs: 11));
        // Skill 11 stands twice in the list but is taken and paid for once, so the total is 2.
        Assert.Equal((2, "11 12"), Plan());
        // Still false after planning, so the plan did not mark skill 11 as learned.
        Assert.False(SkillSphereController.CheckCondition(12));

        // Level 3 never comes without level 2, which the rank forbids.
        Know(learned: [(1, 1)]);
        Tree([1, 102, 103], Skill(1, 1), Skill(102, 1, level: 2, rank: 6, baseId: 1), Skill(103, 1, level: 3, baseId: 1));
        // Skill 103 has no rank demand of its own; it fails because 102 is missing below it.
        Assert.Equal((0, ""), Plan());
    }

    /// <summary>
    /// A baseId of 0 makes the skill its own base, which suits a skill with one level. Higher
    /// levels must name the base, or Tree puts them in a group of their own.
    /// </summary>
    private static SkillTreeDataSet.SkillInfo Skill(int id, int cost, int level = 1, int rank = 0, int baseId = 0, params int[] needs) =>
        new() { m_skillId = id, m_baseSkillId = baseId == 0 ? id : baseId, m_level = level, m_needPoint = cost, m_needSkillRank = rank, m_needSkillIdList = needs };

    private static SkillTreeDataSet? Read(int version, int[] plan, params (int Id, int[] Levels)[] groups)
    {
        byte[] bytes = Bytes(version, plan, groups);
        return SkillTreeDataSet.recvSkillTreeDataNotify(new BinaryAdapter(bytes, 0, bytes.Length));
    }

    /// <summary>
    /// Writes the fields in the order the parser reads them, so a field added or moved here must
    /// match it. Level n of a group gets the id of the group plus (n - 1) * 100: level 2 of group
    /// 10 is skill 110.
    /// </summary>
    private static byte[] Bytes(int version, int[] plan, params (int Id, int[] Levels)[] groups)
    {
        var body = new ByteWriter();
        body.I32(version).U8(1).U8(0).U16(groups.Length);
        foreach ((int id, int[] levels) in groups)
        {
            body.I32(id).I32(0).U16(1).U16(0).U8(0).U8(0).U8(levels.Length);
            foreach (int level in levels)
            {
                body.I32(id + (level - 1) * 100).Text8("skill").U8(0).U8(2).U8(2).I32(0).Text16("about").I32(0).U16(1).U8(2).U16(3).U16(0).I32(4).U8(1)
                    .I32(0).I32(0).U16(9).U16(0).U8(0).U8(0).U8(0).U8(level).U16(1).U8(0).U16(0).U16(0);
                // Later versions append to the skill record: version 3 carries the field of
                // version 2 as well as its own. The 7 and 9 are what the theory rows expect.
                if (version >= 2)
                {
                    body.U16(7).U16(0);
                }
                if (version >= 3)
                {
                    body.U8(9);
                }
            }
        }
        body.U16(plan.Length);
        Array.ForEach(plan, skill => body.I32(skill));
        return body.Written.ToArray();
    }

    /// <summary>
    /// Starts from a fresh status, so skills from an earlier call are forgotten.
    /// </summary>
    private void Know(params (int Id, int Level)[] learned)
    {
        var status = new SkillTreeStatus.ClassSkillTreeStatus();
        Array.ForEach(learned, skill => status.m_skillStatusMap[skill.Id] = new(skill.Id, skill.Level, skill.Id, 0));
        _game.setSkillTreeStatus(new());
        _game.m_skillTreeStatus!.m_classTreeStatusMap[0] = status;
    }

    /// <summary>
    /// Replaces the whole tree. A skill is reachable through its group and through its id, and both
    /// lead to the same object. The highest level is the number of skills in the group, so levels
    /// must be passed in ascending order without gaps.
    /// </summary>
    private void Tree(int[] plan, params SkillTreeDataSet.SkillInfo[] skills)
    {
        var tree = new SkillTreeDataSet.ClassSkillTreeDataSet();
        foreach (IGrouping<int, SkillTreeDataSet.SkillInfo> group in skills.GroupBy(static skill => skill.m_baseSkillId))
        {
            tree.m_groupInfoMap[group.Key] = new() { m_baseSkillId = group.Key, m_maxLevel = group.Count(), m_skillList = [.. group] };
            Array.ForEach([.. group], skill => tree.m_skillInfoMap[skill.m_skillId] = skill);
        }
        tree.m_getPriorityList.AddRange(plan);
        _game.setSkillTreeData(new());
        _game.m_skillTreeData!.m_classSkillTreeMap[0] = tree;
    }

    private (int Points, string Skills) Plan()
    {
        List<SkillTreeDataSet.SkillInfo> plan = [];
        int points = SkillSphereController.Recommend(plan, unspent: 10);
        return (points, string.Join(' ', plan.Select(static skill => skill.m_skillId)));
    }
}
