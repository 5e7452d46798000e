using System.Numerics;

namespace Server;

/// <summary>Fills the place around the character with made-up players, each with looks of their own.</summary>
public sealed class CrowdCommand : IChatCommand, IFeature
{
    private const int Most = 1000;
    private const int FirstId = 900000;

    /// <summary>Units: how close they stand, and how far each walks.</summary>
    private const float Spacing = 38, Stroll = 120;

    /// <summary>Units around the middle of a zone's pond in which nobody would stand about.</summary>
    private const float Pond = 190;

    /// <summary>Radians from one to the next, as the seeds of a sunflower stand.</summary>
    private const float GoldenAngle = 2.39996f;
    private const int Faces = 27, Hairs = 23, HairColours = 24, Cuts = 12;

    public string Usage => "!crowd N";

    public Words Help => new("自分だけに見える人だかりを N 人にする", "puts a crowd of N players around you; only you see it", "在周圍放上N位只有你看得到的玩家");

    /// <summary>Replaces the crowd of the same player. The others keep sight of those who live there: a client shows only the nearest.</summary>
    public static void Gather(Character me, int count)
    {
        Disperse(me);
        (Zone zone, Vector3 centre) = (me.Zone, me.Position);
        Being[] others = [.. ChatRequest.People(zone.World)];
        int first = FirstId;
        while (Array.Exists(others, other => other.Id >= first && other.Id < first + Most)) // players choose people by their ids
        {
            first += Most;
        }
        for (int i = 0, seed = 0; i < count; seed++)
        {
            Vector3 home = centre + Direction(seed * GoldenAngle) * Spacing * MathF.Sqrt(seed + 4), goal = home + Direction(i) * Stroll;
            if (IsWet(zone, home) || IsWet(zone, goal))
            {
                continue;
            }
            var look = new Look(i % 2, i % Faces, i % Hairs, i * 7 % HairColours) { Clothes = [Worn.Top(i % Cuts), Worn.Trousers(i * 5 % Cuts)] };
            zone.Add(new Traveller(first + i, $"Guest {i + 1}", [goal, home], lines: []) { Look = look, ShownTo = me }.At(new(home, i * 50)));
            i++;
        }
    }

    public bool Run(Character me, string argument)
    {
        if (!int.TryParse(argument, out int count) || count is < 0 or > Most)
        {
            return false;
        }
        Gather(me, count);
        return true;
    }

    /// <summary>Nobody else sees the crowd.</summary>
    public void Leaving(Character character) => Disperse(character);

    /// <summary>Whoever has joined a party stays with it.</summary>
    private static void Disperse(Character me)
    {
        IEnumerable<Traveller> crowd = ChatRequest.People(me.Zone.World).OfType<Traveller>().Where(one => one.ShownTo == me && Party.Of(one) is null);
        foreach (Traveller member in crowd.ToArray())
        {
            member.Zone.Remove(member);
        }
    }

    private static bool IsWet(Zone zone, Vector3 place) =>
        zone.Places.TryGetValue("water", out Place pond) && Vector3.Distance(pond.Position, place with { Y = 0 }) < Pond;

    private static Vector3 Direction(float radians) => new(MathF.Sin(radians), 0, MathF.Cos(radians));
}
