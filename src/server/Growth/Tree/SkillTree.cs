namespace Server;

/// <summary>What a character has learned on the skill trees of its classes.</summary>
public sealed class SkillTree
{
    public const int PointsForLevel = 2;

    /// <summary>By class and skill.</summary>
    private readonly Dictionary<(int Class, int Skill), int> _levels = [];

    /// <summary>Points, by class.</summary>
    private readonly Dictionary<int, int> _spent = [];

    /// <summary>All that the class has earned so far.</summary>
    public static int TotalOf(Character me, int job) => Math.Max(me.State<Jobs>().LevelOf(me, job) - 1, 0) * PointsForLevel;

    public int LeftOf(Character me, int job) => Math.Max(TotalOf(me, job) - _spent.GetValueOrDefault(job), 0);

    /// <returns>0 when it is not known. What the class knows by its level has at least level 1.</returns>
    public int LevelOf(Character me, int job, int skill) => Math.Max(_levels.GetValueOrDefault((job, skill)), KnowsByLevel(me, job, skill) ? 1 : 0);

    /// <summary>The skills that can be used, each at its level.</summary>
    public IEnumerable<Skill> SkillsOf(Character me, int job)
    {
        TreeNode[] nodes = [.. TreeNode.Of(job)];
        Skill[] byLevel = [.. Skill.ByLevel(job, me.State<Jobs>().LevelOf(me, job))];
        foreach (Skill skill in byLevel)
        {
            yield return Array.Find(nodes, node => node.Id == skill.Id)?.Skills[LevelOf(me, job, skill.Id) - 1] ?? skill;
        }
        foreach (TreeNode node in nodes.Where(node => node.Skills.Length > 0 && !byLevel.Any(skill => skill.Id == node.Id)))
        {
            if (LevelOf(me, job, node.Id) is > 0 and var level)
            {
                yield return node.Skills[level - 1];
            }
        }
    }

    /// <summary>Learns one level of a skill, or tells why not.</summary>
    public TreeResult Learn(Character me, int skillId, int level)
    {
        int job = me.Class, rank = me.Level;
        if (TreeNode.Of(job).FirstOrDefault(node => level > 0 && level <= node.Levels && node.SkillAt(level) == skillId) is not { } node)
        {
            return TreeResult.UnknownSkill;
        }
        if (level != LevelOf(me, job, node.Id) + 1)
        {
            return TreeResult.WrongLevel;
        }
        if (rank < node.Ranks[level - 1])
        {
            return TreeResult.LowRank;
        }
        if (node.Needs.Any(needed => LevelOf(me, job, needed) == 0) || (node.Parent != 0 && LevelOf(me, job, node.Parent) == 0))
        {
            return TreeResult.NeedsSkill;
        }
        if (node.Costs[level - 1] > LeftOf(me, job))
        {
            return TreeResult.TooFewPoints;
        }
        _levels[(job, node.Id)] = level;
        _spent[job] = _spent.GetValueOrDefault(job) + node.Costs[level - 1];
        return TreeResult.Done;
    }

    private static bool KnowsByLevel(Character me, int job, int skill) =>
        Skill.All.Any(one => one.Id == skill) && Skill.ByLevel(job, me.State<Jobs>().LevelOf(me, job)).Any(one => one.Id == skill);
}
