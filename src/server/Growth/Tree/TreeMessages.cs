/*
 * Writes two messages about the skill trees, each with one block per class. SendTrees describes
 * the trees from the TreeNode table, the same for every character; SendStatus tells what one
 * character has learned, from its SkillTree, Succession and Jobs state. Both hand a writer method
 * to Each, which runs it per entry, so fields go out in the order in which the calls are chained.
 * A character without a player gets nothing.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Tells clients what the skill trees look like, and how far their characters are.</summary>
public static class TreeMessages
{
    private const int Version = 3;

    public static void SendTrees(Character me) => me.Player?.Send(SV_SKILL_TREE_DATA_NOTIFY, static to => to
        .Number("version", Version)
        .Byte("classes", CharacterClass.All.Count)
        .Each("classes", CharacterClass.All, WriteTree));

    public static void SendStatus(Character me) => me.Player?.Send(SV_SKILL_TREE_INFO_NOTIFY, to => to
        .Long("unused", 0)
        .Byte("classes", CharacterClass.All.Count)
        .Each("classes", CharacterClass.All, (entry, job) => WriteStatus(entry, me, job.Id)));

    private static void WriteTree(MessageWriter to, CharacterClass job)
    {
        // Collected once, so that the count and the entries below come from the same array. The
        // plan then sorts each level of each node by rank, then by level; ties keep the table's
        // order. Ranks 1 and 5 on node A and 1 and 3 on node B give A1, B1, B2, A2.
        TreeNode[] nodes = [.. TreeNode.Of(job.Id)];

        // What comes first can be learned first, and of that new skills.
        int[] plan = [.. nodes.SelectMany(static node => node.Ranks.Select((rank, i) => (Rank: rank, Level: i + 1, Skill: node.SkillAt(i + 1))))
            .OrderBy(static one => one.Rank).ThenBy(static one => one.Level).Select(static one => one.Skill)];
        to.Byte("class", job.Id)
            .Short("skills", nodes.Length)
            .Each("skills", nodes, WriteNode)
            .Short("plan", plan.Length)
            .Each("plan", plan, static (entry, skill) => entry.Number("skill", skill));
    }

    private static void WriteNode(MessageWriter to, TreeNode node) => to
        .Number("skill", node.Id)
        .Number("parent", node.Parent)
        .Short("layer", node.Layer)
        .Short("index", node.Index)
        .Flag("passes", node.Passes)
        .Byte("passive", node.Passive?.Kept ?? 0)
        .Byte("levels", node.Levels)
        .Each("levels", Enumerable.Range(1, node.Levels), (entry, level) =>
        {
            // A passive node can have no Skills to index, so null stands here and makes WriteUse
            // fall back on Passive. TreeNode refuses a row that is neither kind, which is what the
            // ! after Passive relies on.
            Skill? skill = node.Passive is null ? node.Skills[level - 1] : null;
            entry.Number("id", node.SkillAt(level))
                .Text8("name", skill?.Name ?? node.Passive!.Name);
            WriteUse(entry, node, skill);
            WriteConditions(entry, node, level);
        });

    /// <param name="skill">Null for a passive one.</param>
    private static void WriteUse(MessageWriter to, TreeNode node, Skill? skill) => to
        .Flag("burst", skill?.Kind == SkillKind.Burst)
        .Byte("target", skill is null ? 0 : SkillList.TargetOf(skill))
        .Byte("choice of target", skill is null ? 0 : SkillList.ChoiceOf(skill))
        .Number("line", skill?.Id ?? 0)
        .Text16("about", skill?.About ?? node.Passive!.About)
        .Number("shortcut group", 0)
        .Short("level", skill?.Level ?? 0)
        .Byte("effect", skill is null ? 0 : SkillList.EffectOf(skill))
        .Short("mp", skill?.Mp ?? 0)
        .Short("hp", 0)
        .Number("icon", skill?.Icon ?? node.Passive!.Icon)
        .Byte("stance", skill?.Stance ?? 0)
        .Number("cast time", skill?.CastTime ?? 0)
        .Number("cool-down", skill?.CoolTime ?? 0)
        .Short("range", skill?.Range ?? 0)
        .Short("radius", skill?.Radius ?? 0)
        .Flag("attacks while casting", false);

    /// <summary>
    /// Levels count from 1 and the arrays from 0, so level 3 reads Costs[2] and Ranks[2]. TreeNode
    /// makes sure that both arrays are equally long. Needs belongs to the node, so each level
    /// repeats it.
    /// </summary>
    private static void WriteConditions(MessageWriter to, TreeNode node, int level) => to
        .Flag("passes", node.Passes)
        .Byte("passive", node.Passive?.Kept ?? 0)
        .Byte("level", level)
        .Short("points", node.Costs[level - 1])
        .Byte("rank", node.Ranks[level - 1])
        .Short("needed skills", node.Needs.Length)
        .Each("needed skills", node.Needs, static (entry, skill) => entry.Number("skill", skill))
        .Short("needed quests", 0)
        .Short("mp rate", 0)
        .Short("hp rate", 0)
        .Byte("kind of buff", 0);

    private static void WriteStatus(MessageWriter to, Character me, int job)
    {
        // Nodes at level 0 must drop out here: further down, SkillAt(0) would read Skills[-1] for
        // a skill that is used.
        SkillTree tree = me.State<SkillTree>();
        (TreeNode Node, int Level)[] known = [.. TreeNode.Of(job).Select(node => (node, tree.LevelOf(me, job, node.Id))).Where(static one => one.Item2 > 0)];
        // Its length is sent twice, as the number of slots and as the number of entries.
        int[] carried = me.State<Succession>().SlotsOf(job);
        to.Byte("class", job)
            .Number("all points", SkillTree.TotalOf(me, job))
            .Number("points left", tree.LeftOf(me, job))
            .Short("unused", 0)
            .Byte("rank", me.State<Jobs>().LevelOf(me, job))
            .Flag("has a tree", true)
            .Short("unused", 0)
            .Number("unused", 0)
            .Text16("unused", "")
            .Short("skills", known.Length)
            .Each("skills", known, static (entry, one) => entry
                .Number("skill", one.Node.Id)
                .Byte("level", one.Level)
                .Number("skill of the level", one.Node.SkillAt(one.Level))
                .Number("classes that carry it over", 0))
            .Short("quests", 0)
            .Byte("slots for carried skills", carried.Length)
            .Byte("carried skills", carried.Length)
            .Each("carried skills", carried, static (entry, skill) => entry.Number("skill", skill));
    }
}
