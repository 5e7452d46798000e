namespace Server;

/// <summary>Where the arrow of the tracked quest points.</summary>
/// <param name="Result">0 on this map, 201 in another zone.</param>
public readonly record struct Tracking(int Result, Being? Target, Place Place)
{
    private const int OtherZone = 201;

    /// <returns>The next place of the quest: who gives it, what is still to be done, then who takes the report.</returns>
    public static Tracking Of(Character me, Quest quest)
    {
        if (!me.State<QuestLog>().Taken.ContainsKey(quest))
        {
            return To(me, being => being is Villager villager && villager.Key == quest.Giver);
        }
        int open = quest.Aims.FindIndex(aim => Quests.Count(me, quest, quest.Aims.IndexOf(aim)) < aim.Count);
        if (open < 0)
        {
            return To(me, being => being is Villager villager && villager.Key == quest.Reporter);
        }
        Aim next = quest.Aims[open];
        return next.Kind switch
        {
            AimKind.Hunt => To(me, being => being is Monster monster && monster.Kind == next.Monster),
            AimKind.Bring => To(me, being => being is Monster monster && Drops.Leaves(monster.Kind, next.Item!)),
            AimKind.Talk => To(me, being => being is Villager villager && villager.Key == next.Key),
            _ => Towards(me, me.Zone.World.Zones.First(zone => zone.Key == next.Key)),
        };
    }

    private static Tracking To(Character me, Func<Being, bool> wanted)
    {
        if (me.Zone.All.Where(wanted).OrderBy(static being => being.IsDead).ThenBy(me.Distance).FirstOrDefault() is { } near)
        {
            return near is Monster { IsDead: true } beast ? new(0, null, new(beast.Home, 0)) : new(0, near, new(near.Position, 0)); // it comes back there
        }
        return me.Zone.World.Zones.FirstOrDefault(zone => zone != me.Zone && zone.All.Any(wanted)) is { } zone ? Towards(me, zone) : default;
    }

    /// <summary>By the gate that leads there, or to the zone in the middle.</summary>
    private static Tracking Towards(Character me, Zone goal)
    {
        Gate[] gates = [.. Gate.All.Where(gate => gate.From == me.Zone.Key && gate.Sign is null)];
        return (gates.FirstOrDefault(gate => gate.To == goal.Key) ?? gates.FirstOrDefault()) is { } way
            ? new(OtherZone, null, way.In(me.Zone))
            : new(OtherZone, null, default);
    }
}
