using System.Numerics;

namespace Server;

/// <summary>A beast that minds its own business until somebody hits it.</summary>
public sealed class Monster : Being
{
    private const float Territory = 250, GivesUp = 700;

    /// <summary>Seconds. A boss stays away long enough for the tale of its end to be told.</summary>
    private const float LiesFor = 6, AwayFor = 12, BossAwayFor = 180;

    /// <summary>Seconds of plain fighting before each skill.</summary>
    private const float BetweenSkills = 3;

    /// <summary>Seconds for which a boss stays before a player who stands in its way.</summary>
    private const float Hesitates = 4;

    /// <summary>Seconds for which a boss fights over its target, and then makes room. A client lets nobody go from its player's first blow for five seconds.</summary>
    private const float Covers = 6, GivesWay = 3;

    private readonly float _awayFor;
    private float _wait = 1, _fought, _covered;

    /// <summary>Where it wanders. On the way there may be corners.</summary>
    private Vector3 _heads;

    public Monster(int id, MonsterKind kind, Place home) : base(Monsters, id, kind.Name)
    {
        Kind = kind;
        Home = home.Position;
        Level = kind.Level;
        Hp = MostHp = kind.Hp;
        Attack = kind.Attack;
        Defence = kind.Defence;
        Radius = kind.Radius;
        Height = kind.Height;
        Speed = kind.Speed;
        At(home);
        _heads = Home;
        _awayFor = kind.IsBoss ? BossAwayFor : AwayFor;
    }

    public MonsterKind Kind { get; }

    public override int Model => Kind.Model;

    public Vector3 Home { get; }

    public Hate Hate { get; } = new();

    /// <summary>Dead for so long that nobody sees it any more.</summary>
    public bool IsAway => IsDead && _wait < _awayFor;

    public override void Step(float seconds)
    {
        _wait -= seconds;
        if (IsDead)
        {
            if (_wait <= 0)
            {
                (Hp, Position, Goal, Target, _heads) = (MostHp, Home, Home, null, Home);
            }
        }
        else if (Hate.Worst(Zone) is { } target && Vector3.Distance(Home, Position) < GivesUp)
        {
            Target = target;
            Fight(target, seconds);
        }
        else if (Target is not null)
        {
            (Target, Hp, _wait) = (null, MostHp, 3);
            _heads = Home;
            Hate.Clear();
            State<Casting>().Break(this);
        }
        else if (Kind.IsBoss && _heads != Position && Zone.All.Any(WalksOver))
        {
            Stay(Hesitates);
        }
        else if (Go(_heads, seconds) && _wait <= 0)
        {
            Vector3 next = Home + new Vector3(Zone.Random.Next(-(int)Territory, (int)Territory), 0, Zone.Random.Next(-(int)Territory, (int)Territory));
            if (Zone.Ground.IsClear(Position, next))
            {
                (_heads, _wait) = (next, Zone.Random.Next(4, 12));
            }
        }
    }

    /// <summary>Nothing stands between it and the place from which it strikes its target.</summary>
    public bool HasClearWay => Target is null || Zone.Ground.IsClear(Position, PlaceBefore(Target));

    /// <summary>It is so large that it hides whoever stands beneath it, so it goes to where it would have stopped before its target.</summary>
    public bool MakesRoom => _covered > Covers;

    /// <summary>It does not wander for a time.</summary>
    public void Stay(float seconds) => (Goal, _heads, _wait) = (Position, Position, seconds);

    public override void Hurt(Being by, int damage)
    {
        base.Hurt(by, damage);
        Target ??= by;
        Hate.Add(by, damage);
        if (IsDead)
        {
            (_wait, Goal) = (LiesFor + _awayFor, Position);
            _fought = 0;
            Hate.Clear();
        }
    }

    private void Fight(Being target, float seconds)
    {
        Casting cast = State<Casting>();
        if (cast.Skill is not null)
        {
            return;
        }
        _fought += seconds;
        _covered = Kind.IsBoss && (MakesRoom || Distance(target) < Radius) && _covered < Covers + GivesWay ? _covered + seconds : 0;
        if (_fought >= BetweenSkills && Skill.KnownTo(this).Any(skill => IsWorthIt(skill, target) && cast.Begin(this, skill, target)))
        {
            (_fought, Goal) = (0, Position);
        }
        else if (Distance(target) > Radius + target.Radius + Blows.Reach / 2)
        {
            Go(HasClearWay ? PlaceBefore(target) : target.Position, seconds); // that place can lie within what it walks around
        }
        else
        {
            Goal = Position;
            if (MakesRoom)
            {
                StepOff(target, seconds);
            }
            Turn(target.Position);
            this.Hit(target);
        }
    }

    private void StepOff(Being target, float seconds)
    {
        Vector3 apart = (Position - target.Position) with { Y = 0 };
        Vector3 place = target.Position + Vector3.Normalize(apart == default ? Vector3.UnitZ : apart) * StrikesFrom(target);
        if (Zone.Ground.IsClear(Position, place))
        {
            Walk(place, seconds);
        }
    }

    /// <summary>Who stands in its way home does not count: there is no other place to go to. It only does not stop on top of anybody there.</summary>
    private bool WalksOver(Being one) =>
        one.Group == Players && Distance(one) < StrikesFrom(one) && Vector3.Dot(_heads - Position, one.Position - Position) > 0
        && (_heads != Home || Touch(Home, one.Position));

    /// <summary>Walks around what is in the way.</summary>
    /// <returns>True when it is there, or as near as it can get.</returns>
    private bool Go(Vector3 to, float seconds)
    {
        Vector3 next = Zone.Ground.Toward(Position, to);
        return Walk(next, seconds) && Zone.Ground.Toward(next, to) == next;
    }

    private bool IsWorthIt(Skill skill, Being target) => !skill.IsHostile || Distance(target) <= Radius + Math.Max(skill.Range, skill.Radius);
}
