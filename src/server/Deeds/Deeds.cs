using System.Globalization;

namespace Server;

/// <summary>Counts what players do, and tells all features of it: see <see cref="IFeature.Did"/>.</summary>
public sealed class Deeds : IFeature
{
    public const string AnyMonster = "any";

    public static void Count(Character me, DeedKind kind, string key, int times = 1)
    {
        Dictionary<(DeedKind, string), int> counts = me.State<DeedLog>().Counts;
        counts[(kind, key)] = counts.GetValueOrDefault((kind, key)) + times;
        if (kind == DeedKind.Find)
        {
            DayRecord.Of(me).Items += times;
        }
        if (me.Player is not null)
        {
            me.Zone.World.Raise(feature => feature.Did(me));
        }
    }

    public static void Count(Character me, DeedKind kind, int id, int times = 1) => Count(me, kind, id.ToString(CultureInfo.InvariantCulture), times);

    public void Entered(Character character)
    {
        LevelChanged(character);
        Count(character, DeedKind.Visit, character.Zone.Key);
    }

    public void Killed(Being by, Being victim)
    {
        if (by is Character me && victim is Monster beast)
        {
            DayRecord.Of(me).Kills++;
            me.State<DeedLog>().Counts[(DeedKind.Hunt, AnyMonster)] = me.State<DeedLog>().Counts.GetValueOrDefault((DeedKind.Hunt, AnyMonster)) + 1;
            Count(me, DeedKind.Hunt, beast.Kind.Key);
        }
    }

    public void Talked(Character character, Villager villager) => Count(character, DeedKind.Talk, villager.Key);

    public void LevelChanged(Character character)
    {
        int highest = character.State<DeedLog>().Counts.GetValueOrDefault((DeedKind.Level, ""));
        if (character.Level > highest)
        {
            Count(character, DeedKind.Level, "", character.Level - highest);
        }
    }
}
