using static Wire.ProtocolIds;

namespace Server;

/// <summary>The skills that a class has taken over from the character's other classes.</summary>
public sealed class Succession
{
    public const int Slots = 2, Empty = 0;

    private readonly Dictionary<int, int[]> _ofClass = [];

    public static void Tell(Character me) => me.Player?.Send(SV_SUCCESSION_SKILLLIST_NOTIFY, to => to
        .Byte("slots", Slots)
        .Each("slots", me.State<Succession>().SlotsOf(me.Class), static (entry, skill) => entry.Number("skill", skill)));

    /// <summary>All that the character has learned in other classes and may take over, by the skill's first level.</summary>
    public static IEnumerable<TreeNode> OffersTo(Character me) => TreeNode.All.Where(node => node.Class != me.Class
        && (node.Passes || node.Passive?.Kept == Passive.WhenChosen) && me.State<SkillTree>().LevelOf(me, node.Class, node.Id) > 0
        && !Skill.ByLevel(me.Class, Character.HighestLevel).Any(skill => skill.Id == node.Id));

    /// <summary>Each holds the first level of a skill, or 0.</summary>
    public int[] SlotsOf(int job) => _ofClass.TryGetValue(job, out int[]? slots) ? slots : _ofClass[job] = new int[Slots];

    public bool Has(Character me, int skill) => Array.IndexOf(SlotsOf(me.Class), skill) >= 0;

    /// <summary>At the levels that they have in their own classes.</summary>
    public IEnumerable<Skill> SkillsOf(Character me) => SlotsOf(me.Class).Any(static skill => skill != Empty)
        ? OffersTo(me).Where(node => node.Passive is null && Has(me, node.Id))
            .Select(node => node.Skills[me.State<SkillTree>().LevelOf(me, node.Class, node.Id) - 1])
        : [];
}
