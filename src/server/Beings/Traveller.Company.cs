using System.Numerics;

namespace Server;

/// <summary>In a party a made-up player follows whoever leads it, and fights what the others fight. It never falls.</summary>
public sealed partial class Traveller
{
    private const int Strolls = 100, Runs = 150;

    /// <summary>Units: how close it keeps, and how far it may fall behind.</summary>
    private const float Keeps = 70, Lost = 900;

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
            if (Distance(foe) > Radius + foe.Radius + Blows.Reach / 2f)
            {
                Walk(foe.Position, seconds);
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
        else if (leader.Zone == Zone && Vector3.Distance(PlaceBeside(leader), Position) > Keeps)
        {
            Walk(PlaceBeside(leader), seconds);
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

    /// <summary>Each has a side of its own.</summary>
    private Vector3 PlaceBeside(Being leader)
    {
        (float sin, float cos) = MathF.SinCos(Id * 2.4f);
        return leader.Position + new Vector3(sin, 0, cos) * Keeps;
    }
}
