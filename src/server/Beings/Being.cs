using System.Numerics;

namespace Server;

/// <summary>Whoever stands in a zone.</summary>
/// <param name="group">One of the constants below.</param>
[NotKept]
public abstract class Being(int group, int id, Words name) : Stateful
{
    public const int Players = 1;
    public const int Monsters = 16;
    public const int People = 64;

    public int Group => group;
    public int Id => id;
    [Kept]
    public Words Name { get; set; } = name;

    /// <summary>Over its name; empty for none.</summary>
    public virtual Words Title => "";

    /// <summary>Where it is; of a character also while its player is away. <see cref="Zone.Add"/> sets it.</summary>
    [Kept]
    public Zone Zone { get; set; } = null!;

    /// <summary>A short text that tells people of the same name apart.</summary>
    public string NameId => Id.ToString("X4", null);

    /// <summary>Of the portal account behind a player. Made-up players have one too; others have none.</summary>
    public virtual string AccountId => "";

    /// <summary>What other players see of the account: the name of who plays, as accounts have only numbers.</summary>
    public string ViewId => AccountId.Length > 0 ? "@" + Name.En : "";

    /// <summary>Of a person.</summary>
    [Kept]
    public Look Look { get; init; } = Look.Plain;

    public virtual int Model => Look.Body;

    /// <summary>Clothes and what the hands hold.</summary>
    public virtual IEnumerable<Worn> Wears => Look.Clothes;

    /// <summary>Of the ground that it takes up.</summary>
    public int Radius { get; init; } = 19;

    public int Height { get; init; } = 48;

    [Kept]
    public int Level { get; set; } = 1;
    [Kept]
    public int MostHp { get; set; } = 1000;
    [Kept]
    public int Hp { get; set; } = 1000;

    /// <summary>In the units of the status, as is <see cref="Defence"/>. <see cref="Blows"/> makes damage of both.</summary>
    public virtual int Attack { get; init; } = 150;

    public virtual int Defence { get; init; }

    public bool IsDead => Hp <= 0;

    [Kept]
    public Vector3 Position { get; set; }

    /// <summary>Degrees, 0 to 359.</summary>
    [Kept]
    public int Angle { get; set; }

    /// <summary>Where it walks; its own place when it stands.</summary>
    public Vector3 Goal { get; set; }

    /// <summary>Units a second.</summary>
    public int Speed { get; set; } = 100;

    /// <summary>Whom it fights.</summary>
    public Being? Target { get; set; }

    public SpokenLine? LastLine { get; set; }

    /// <summary>Seconds until it may hit again.</summary>
    public float Rest { get; set; }

    /// <summary>A tenth of a second goes by.</summary>
    public virtual void Step(float seconds)
    {
    }

    public virtual void Hurt(Being by, int damage) => Hp = Math.Max(0, Hp - damage);

    /// <summary>It does nothing for the dead.</summary>
    public virtual void Heal(int hp) => Hp = IsDead ? 0 : Math.Min(MostHp, Hp + hp);

    public float Distance(Being other) => Vector2.Distance(new(Position.X, Position.Z), new(other.Position.X, other.Position.Z));

    /// <summary>Puts it there. It stands still.</summary>
    public Being At(Place place)
    {
        (Position, Goal, Angle) = (place.Position, place.Position, ((int)place.Angle % 360 + 360) % 360);
        return this;
    }

    public void Turn(Vector3 towards)
    {
        Vector3 way = towards - Position;
        if (way.X != 0 || way.Z != 0)
        {
            Angle = ((int)float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)) + 360) % 360;
        }
    }

    /// <returns>Whether two like this one would stand inside one another at these places.</returns>
    protected bool Touch(Vector3 one, Vector3 other) => Vector2.Distance(new(one.X, one.Z), new(other.X, other.Z)) < 2 * Radius;

    /// <summary>How far from the middle of its target it stands to strike.</summary>
    protected float StrikesFrom(Being target) => Radius + target.Radius + Blows.Reach / 3;

    /// <summary>On this side of the target, which may lean against something.</summary>
    protected Vector3 PlaceBefore(Being target)
    {
        Vector3 way = (Position - target.Position) with { Y = 0 };
        float apart = StrikesFrom(target);
        return way.Length() <= apart ? Position : target.Position + Vector3.Normalize(way) * apart;
    }

    /// <returns>True when it has arrived.</returns>
    protected bool Walk(Vector3 to, float seconds)
    {
        Goal = to;
        Vector3 way = (to - Position) with { Y = 0 };
        float units = Speed * seconds;
        if (way.Length() <= units)
        {
            Position = to;
            return true;
        }
        Turn(to);
        Position += Vector3.Normalize(way) * units;
        return false;
    }
}
