using System.Numerics;

namespace Server;

/// <summary>In a party a made-up player follows whoever leads it, and fights what the others fight. It never falls.</summary>
public sealed partial class Traveller
{
    private const int Strolls = 100, Runs = 150;

    /// <summary>Units: how far its place moves before it sets out for it, how near the leader it fights unasked, and how far it may fall behind.</summary>
    private const float Lags = 35, Guards = 300, Lost = 900;

    /// <summary>
    /// Degrees from the leader's side of a foe, and from where the leader looks: there the leader's player sees his character and what is before it.
    /// The best come first. Each is a body's width from the next.
    /// </summary>
    private static readonly int[] s_atFoe = [95, 265, 180, 140, 220, 50, 310], s_atLeader = [115, 245, 70, 290, 180, 25, 335];

    /// <summary>Units. Where walls leave little room, some stand behind the others or nearer.</summary>
    private static readonly int[] s_rows = [0, 45, -25];

    private (Zone Zone, Place Place)? _home;
    private float _sinceBlow;

    public override int Attack => 150 + 20 * Level;

    public override void Hurt(Being by, int damage)
    {
        base.Hurt(by, damage);
        Hp = Math.Max(Hp, 1);
        _sinceBlow = 0;
    }

    internal void Join(Party party)
    {
        _home ??= (Zone, new(way[^1], Angle));
        Speed = Runs;
        KeepUpWith(party.Leader);
        if (party.Leader is Character leader && leader.Zone != Zone)
        {
            Follow(leader); // it was found by a search, or in a listing
        }
    }

    /// <summary>It gets the strength for what the leader wants to do.</summary>
    internal void KeepUpWith(Being leader)
    {
        Level = Math.Max(Level, leader.Level);
        Hp = MostHp = Math.Max(MostHp, leader.MostHp);
    }

    /// <summary>Comes to the leader, from another zone too.</summary>
    internal void Follow(Being leader)
    {
        if (Zone != leader.Zone)
        {
            Zone.Remove(this);
            leader.Zone.Add(this);
        }
        At(new(PlaceBeside(leader), Angle));
    }

    internal void GoHome()
    {
        (Speed, Target) = (Strolls, null);
        if (_home is { } home && home.Zone != Zone)
        {
            Zone.Remove(this);
            home.Zone.Add(this);
            At(home.Place);
        }
    }

    private void Accompany(Party party, float seconds)
    {
        _sinceBlow += seconds;
        if (_sinceBlow > 1 && Hp < MostHp)
        {
            _sinceBlow = 0;
            Heal(MostHp / 20);
        }
        Being leader = party.Leader;
        Target = FoeOf(party);
        if (Target is { } foe)
        {
            if (Keep(PlaceAt(foe, party), seconds))
            {
                this.Hit(foe);
            }
        }
        else if (leader == this || leader.Zone != Zone)
        {
            Goal = Position;
        }
        else if (Distance(leader) > Lost)
        {
            Follow(leader);
        }
        else
        {
            Keep(PlaceBeside(leader), seconds);
        }
    }

    /// <summary>It stays for small steps of the others. Once it has set out, it goes all the way.</summary>
    /// <returns>True when it stands there.</returns>
    private bool Keep(Vector3 place, float seconds) => Goal == Position && Vector3.Distance(place, Position) < Lags || Walk(place, seconds);

    /// <returns>What a player of the party fights, or what is after any of its members near the leader.</returns>
    private Monster? FoeOf(Party party) =>
        party.Players.Where(player => player.Zone == Zone && player.Distance(this) < Lost).Select(static player => player.Fights ? player.Target : null)
            .OfType<Monster>().FirstOrDefault(static beast => !beast.IsDead)
        ?? Zone.All.OfType<Monster>().FirstOrDefault(beast => !beast.IsDead && beast.Target is { } target && party.Members.Contains(target)
            && party.Leader.Zone == Zone && party.Leader.Distance(beast) < Guards);

    /// <summary>The side from which the leader fights stays free; where a made-up player leads, that of a player.</summary>
    private Vector3 PlaceAt(Being foe, Party party)
    {
        Being? first = party.Leader != this && party.Leader.Zone == Zone ? party.Leader : party.Players.FirstOrDefault(player => player.Zone == Zone);
        Vector3 way = (first ?? this).Position - foe.Position;
        return first is null ? PlaceBefore(foe) : PlaceAround(foe, MathF.Atan2(way.X, way.Z), s_atFoe);
    }

    private Vector3 PlaceBeside(Being leader) => PlaceAround(leader, float.DegreesToRadians(leader.Angle), s_atLeader);

    /// <summary>Of the best places that are free, as many as there are companions, the nearest for which no other heads; else the next best.</summary>
    /// <param name="yaw">Radians. The degrees count from there.</param>
    private Vector3 PlaceAround(Being middle, float yaw, int[] degrees)
    {
        Traveller[] company = [.. Party.Of(this)!.Members.OfType<Traveller>()];
        Vector3? nearest = null;
        int free = 0;
        foreach (Vector3 place in s_rows.SelectMany(row => degrees.Select(angle =>
            middle.Position + Toward(yaw + float.DegreesToRadians(angle)) * (StrikesFrom(middle) + row))))
        {
            if (!Zone.Ground.IsClear(middle.Position, place) || Zone.All.Any(other => other is not (Traveller or Monster) && Touch(other.Position, place)))
            {
                continue;
            }
            if (WhoHeadsFor(place) is null && (nearest is not { } best || Vector3.Distance(place, Position) < Vector3.Distance(best, Position)))
            {
                nearest = place;
            }
            if (++free >= Math.Max(company.Length, 2) && nearest is { } found)
            {
                return found;
            }
        }
        Being front = middle;
        for (int i = 0; nearest is null && i < company.Length; i++) // in a narrow corner they queue
        {
            front = WhoHeadsFor(PlaceBefore(front)) ?? front;
        }
        return nearest ?? PlaceBefore(front);

        Traveller? WhoHeadsFor(Vector3 place) => Array.Find(company, other => other != this && other.Zone == Zone && Touch(other.Goal, place));
    }

    private static Vector3 Toward(float yaw)
    {
        (float sin, float cos) = MathF.SinCos(yaw);
        return new(sin, 0, cos);
    }
}
