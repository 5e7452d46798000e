namespace Server;

/// <summary>What somebody wants from a party: the settings of a recruitment.</summary>
public sealed record RecruitTerms(RecruitKind Kind, int Target, int LeastLevel, int MostLevel, int Conditions)
{
    public Words Name { get; init; } = "";
    public Words Comment { get; init; } = "";
    public string Password { get; init; } = "";

    public Quest? Quest => Kind == RecruitKind.Quest ? Quest.All.FirstOrDefault(quest => quest.Id == Target) : null;

    public Tower? Tower => Kind == RecruitKind.Tower ? Tower.All.FirstOrDefault(tower => tower.Id == Target) : null;

    /// <summary>Kind, the three targets, levels and conditions, as all requests have them.</summary>
    public static RecruitTerms Read(ref MessageFields fields)
    {
        var kind = (RecruitKind)fields.Number("kind", 0, (int)RecruitKind.Tower);
        int quest = fields.Number("quest", 0), zone = fields.Number("zone", 0), tower = fields.Number("tower", 0);
        int target = kind switch { RecruitKind.Quest => quest, RecruitKind.Zone => zone, _ => tower };
        return new(kind, target, fields.Number("lowest level", 0, sbyte.MaxValue), fields.Number("highest level", 0, sbyte.MaxValue), fields.Number("conditions", 0));
    }

    /// <summary>The same with the texts that the player wrote.</summary>
    public static RecruitTerms ReadWithTexts(ref MessageFields fields)
    {
        RecruitTerms terms = Read(ref fields);
        string name = fields.Line("name", longest: 20), comment = fields.Line("comment", longest: 32);
        return terms with { Name = name, Comment = comment, Password = fields.Text("password", longest: 20) };
    }

    /// <returns>Where the party is going; null when there is no such goal.</returns>
    public Zone? GoalIn(LocalWorld world) => Kind switch
    {
        RecruitKind.Zone => world.Zones.FirstOrDefault(zone => zone.Id == Target),
        RecruitKind.Tower => world.Zones.FirstOrDefault(zone => zone.Key == Tower?.Zone),
        _ when Quest is { } quest => world.Zones.FirstOrDefault(zone => zone.All.OfType<Monster>().Any(beast => quest.Aims.Exists(aim => aim.Monster == beast.Kind)))
            ?? world.Meadow,
        _ => null,
    };
}
