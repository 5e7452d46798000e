using System.Numerics;

namespace Server;

/// <summary>In a party a made-up player follows whoever leads it, and fights what the others fight. It never falls.</summary>
public sealed partial class Traveller
{
    private const int Strolls = 100, Runs = 150;

    /// <summary>Units: how close it keeps, and how far it may fall behind.</summary>
    private const float Keeps = 70, Lost = 900;

    /// <summary>Degrees for the first, second and third companion: from the leader's side of a foe, and from where the leader looks.</summary>
    private static readonly int[] s_atFoe = [95, -95, 180], s_behind = [115, -115, 150];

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
        At(new(PlaceBehind(leader), Angle));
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
            Vector3 place = PlaceAt(foe, leader);
            if (Distance(foe) > Radius + foe.Radius + Blows.Reach / 2f || Vector3.Distance(place, Position) > Keeps / 2)
            {
                Walk(place, seconds);
            }
            else
            {
                Goal = Position;
                this.Hit(foe);
            }
        }
        else if (leader.Zone == Zone && Distance(leader) > Lost)
        {
            Follow(leader);
        }
        else if (leader != this && leader.Zone == Zone && Vector3.Distance(PlaceBehind(leader), Position) > Keeps)
        {
            Walk(PlaceBehind(leader), seconds);
        }
        else
        {
            Goal = Position;
        }
    }

    /// <returns>What a player of the party fights, or what is after any of its members.</returns>
    private Monster? FoeOf(Party party) =>
        party.Players.Where(player => player.Zone == Zone && player.Distance(this) < Lost).Select(static player => player.Fights ? player.Target : null)
            .OfType<Monster>().FirstOrDefault(static beast => !beast.IsDead)
        ?? Zone.All.OfType<Monster>().FirstOrDefault(beast => !beast.IsDead && beast.Target is { } target && party.Members.Contains(target) && Distance(beast) < Lost);

    /// <summary>On a side of its own, so that the leader's player sees his character and the foe.</summary>
    private Vector3 PlaceAt(Being foe, Being leader)
    {
        Vector3 way = leader.Position - foe.Position, place = foe.Position + Toward(MathF.Atan2(way.X, way.Z), s_atFoe) * StrikesFrom(foe);
        return leader.Zone == Zone && Zone.Ground.IsClear(foe.Position, place) ? place : PlaceBefore(foe);
    }

    /// <summary>Out of the way of what the leader looks at.</summary>
    private Vector3 PlaceBehind(Being leader) => leader.Position + Toward(float.DegreesToRadians(leader.Angle), s_behind) * Keeps;

    /// <param name="yaw">Radians.</param>
    private Vector3 Toward(float yaw, int[] degrees)
    {
        int rank = Party.Of(this)!.Members.OfType<Traveller>().TakeWhile(one => one != this).Count();
        (float sin, float cos) = MathF.SinCos(yaw + float.DegreesToRadians(degrees[rank]));
        return new(sin, 0, cos);
    }
}
