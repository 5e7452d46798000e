namespace Server;

/// <summary>A row of "tree.csv": one skill on the tree of a class, with all its levels.</summary>
public sealed class TreeNode
{
    private TreeNode(Row row)
    {
        (Class, Id, Parent) = (row.Number("class"), row.Number("skill"), row.Number("parent"));
        (Layer, Index) = (row.Number("layer"), row.Number("index"));
        (Costs, Ranks, Needs, Passes) = (row.Numbers("cost"), row.Numbers("rank"), row.Numbers("needs"), row.Flag("passes"));
        Passive = Passive.All.FirstOrDefault(skill => skill.Id == Id);
        Skill? skill = Skill.All.FirstOrDefault(skill => skill.Id == Id);
        if ((Passive is null && skill is null) || Ranks.Length != Costs.Length || (Passive is not null && Costs.Length > 1))
        {
            throw row.Bad("skill", "is unknown, or has not as many ranks as costs, or is passive and grows");
        }
        Skills = skill is null ? [] : [.. Costs.Select((_, i) => skill.Grown(i + 1))];
    }

    public static IReadOnlyList<TreeNode> All { get; } = Table.Read("tree", static row => new TreeNode(row));

    public int Class { get; }

    /// <summary>Of the skill's first level.</summary>
    public int Id { get; }

    /// <summary>0 for the middle of the tree.</summary>
    public int Parent { get; }

    public int Layer { get; }
    public int Index { get; }

    // By level
    public int[] Costs { get; }
    public int[] Ranks { get; }

    /// <summary>Skills that must be known before it.</summary>
    public int[] Needs { get; }

    /// <summary>Other classes can carry it over.</summary>
    public bool Passes { get; }

    /// <summary>Null for a skill that is used.</summary>
    public Passive? Passive { get; }

    /// <summary>By level; empty for a passive skill.</summary>
    public Skill[] Skills { get; }

    public int Levels => Costs.Length;

    public static IEnumerable<TreeNode> Of(int job) => All.Where(node => node.Class == job);

    /// <param name="level">From 1.</param>
    public int SkillAt(int level) => Skills.Length > 0 ? Skills[level - 1].Id : Id;
}
