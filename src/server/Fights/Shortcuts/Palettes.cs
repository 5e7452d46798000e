using static Wire.ProtocolIds;

namespace Server;

/// <summary>A character's shortcuts, for each class that it has played.</summary>
public sealed class Palettes
{
    public const int Pages = 4, Slots = 8;
    public const int Empty = 0, ItemSlot = 1, SkillSlot = 2, EmoteSlot = 3;

    /// <summary>In place of an item: the client chooses the potion.</summary>
    private const int HpPotion = 1, MpPotion = 2;

    private readonly Dictionary<int, (int Type, int Id)[]> _ofClass = [];

    /// <summary>Skills that have been given a slot once. What the player takes off stays off.</summary>
    private readonly HashSet<(int Class, Skill Skill)> _placed = [];

    /// <returns>All slots, page after page. At first they hold the two potions.</returns>
    public (int Type, int Id)[] Of(int job)
    {
        if (!_ofClass.TryGetValue(job, out (int Type, int Id)[]? slots))
        {
            _ofClass[job] = slots = new (int, int)[Pages * Slots];
            slots[Slots - 2] = (ItemSlot, HpPotion);
            slots[Slots - 1] = (ItemSlot, MpPotion);
        }
        return slots;
    }

    /// <summary>Gives each new skill the first free slot, attacks first. Slot 0, whose key lies apart, is left for the burst.</summary>
    /// <returns>The new skills.</returns>
    public Skill[] PlaceNewSkills(Character me)
    {
        (int Type, int Id)[] slots = Of(me.Class);
        Skill[] learned = [.. Skill.KnownTo(me).Where(skill => skill.Kind != SkillKind.Escape && _placed.Add((me.Class, skill)))];
        foreach (Skill skill in learned.OrderBy(static skill => !skill.IsHostile))
        {
            if (Array.FindIndex(slots, skill.Kind == SkillKind.Burst ? 0 : 1, static slot => slot.Type == Empty) is >= 0 and var free)
            {
                slots[free] = (SkillSlot, skill.Id);
            }
        }
        return learned;
    }

    /// <summary>Skills that are new now get no slot from the server.</summary>
    public void LeaveToPlayer(Character me)
    {
        foreach (Skill skill in Skill.KnownTo(me))
        {
            _placed.Add((me.Class, skill));
        }
    }

    public void Tell(Character me) => me.Player?.Send(SV_SHORTCUT_V2_LIST_NOTIFY, to => to
        .Byte("unused", 0)
        .Byte("classes", 1)
        .Byte("class", me.Class)
        .Short("slots", Pages * Slots)
        .Each("slots", Of(me.Class).Index(), static (list, slot) => list
            .Byte("page", slot.Index / Slots)
            .Byte("slot", slot.Index % Slots)
            .Byte("type", slot.Item.Type)
            .Number("id", slot.Item.Id)
            .Text8("unused", "")
            .Long("unused", 0)));
}
