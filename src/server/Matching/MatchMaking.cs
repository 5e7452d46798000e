namespace Server;

/// <summary>Brings together who waits for the same challenge. After a while made-up players fill the places that are left.</summary>
public sealed class MatchMaking : IFeature
{
    /// <summary>Seconds until nobody else is waited for.</summary>
    private const double Patience = 12;

    private readonly List<Entry> _waiting = [];

    public void Join(Character me, Challenge challenge)
    {
        Withdraw(me);
        _waiting.Add(new(me, challenge, me.Zone.World.Time));
    }

    /// <returns>False for one who does not wait.</returns>
    public bool Withdraw(Character me) => _waiting.RemoveAll(entry => entry.Who == me) > 0;

    public void Leaving(Character character) => Withdraw(character);

    public void Killed(Being by, Being victim)
    {
        if (victim is Monster { Kind.IsBoss: true } && by is Character hero)
        {
            hero.State<Victories>().Zones.Add(victim.Zone.Key);
        }
    }

    public void Step(LocalWorld world, float seconds)
    {
        foreach (IGrouping<Challenge, Entry> group in _waiting.GroupBy(static entry => entry.Challenge).ToArray())
        {
            Entry[] players = [.. group.Take(Party.Most)];
            if (players.Length == Party.Most || players[0].Since + Patience <= world.Time)
            {
                SetOut([.. players.Select(static entry => entry.Who)], group.Key);
            }
        }
    }

    private void SetOut(Character[] players, Challenge challenge)
    {
        Character leader = players[0];
        foreach (Being other in players.Skip(1).Concat(PartyAction.CompanyFor(leader)))
        {
            Party.Join(leader, other);
        }
        Zone zone = leader.Zone.World.Zones.First(zone => zone.Key == challenge.Zone);
        foreach (Character player in players)
        {
            Withdraw(player);
            player.TravelTo(zone, zone.Start);
        }
    }

    private sealed record Entry(Character Who, Challenge Challenge, double Since);

    /// <summary>Where a character has beaten the boss.</summary>
    public sealed class Victories
    {
        public HashSet<string> Zones { get; } = [];
    }
}
