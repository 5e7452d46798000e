using System.Numerics;
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A player's own character. It stands in its zone while its player is there. Features keep their own state on it.</summary>
[NotKept]
public sealed class Character(int id, string name, int job) : Being(Players, id, name)
{
    public const int HighestLevel = 60;

    private const int ExpForLevel = 100, FirstMp = 53;

    /// <summary>Seconds after the last blow.</summary>
    private const float HealsAfter = 6;

    /// <summary>Units to the right of a place where others may stand.</summary>
    private static readonly int[] s_aside = [0, 50, -50, 100, -100];

    private float _calm, _untold;

    /// <summary>Null while it is not in the world.</summary>
    public Player? Player { get; set; }

    /// <summary>Whose values a player has: a made-up one those of a new character of its class and level.</summary>
    public static Character Like(Being player)
    {
        if (player is Character own)
        {
            return own;
        }
        var like = new Character(player.Id, "", (player as Traveller)?.Class ?? 0) { Level = player.Level };
        like.Mp = like.MostMp = like.Strength.MostMp;
        return like;
    }

    /// <summary>0 fighter, 1 wizard, 2 cleric, 4 thief.</summary>
    [Kept]
    public int Class { get; set; } = job;

    /// <summary>The characters of its account. <see cref="Roster.Add"/> sets it.</summary>
    [Kept]
    public Roster Roster { get; set; } = new();

    public override string AccountId => Roster.AccountId;

    [Kept]
    public Belongings Belongings => field ??= new(this);

    public Bag Bag => Belongings.Bag;

    public override Words Title => State<WornTitle>().Text;

    public override IEnumerable<Worn> Wears => State<Wardrobe>().Shown(this);

    public override int Attack => Strength.Attack;
    public override int Defence => Strength.Defence;
    public int Magic => Strength.Magic;

    /// <summary>From its attributes, its equipment and its passive skills, as they are now.</summary>
    public Strength Strength => new(this);

    [Kept]
    public int MostMp { get; set; } = FirstMp;
    [Kept]
    public int Mp { get; set; } = FirstMp;

    /// <summary>Since the last level.</summary>
    [Kept]
    public int Exp { get; private set; }

    public int ExpLeft => Level * ExpForLevel - Exp;

    /// <summary>Seconds in the world.</summary>
    [Kept]
    public double Played { get; private set; }

    /// <summary>Rises when the world moves the character. What the client tells of the time before does not count.</summary>
    public int Jumps { get; private set; }

    /// <summary>The gate by which it came into its zone, or 0.</summary>
    public int CameBy { get; private set; }

    [Kept]
    public bool IsGameMaster { get; set; }

    /// <summary>It fights its target.</summary>
    public bool Fights { get; set; }

    /// <summary>The client must hear of the status.</summary>
    public bool IsChanged { get; set; }

    public override void Step(float seconds)
    {
        (Played, _calm, _untold) = (Played + seconds, _calm + seconds, _untold + seconds);
        if (Fights && !IsDead && Target is Monster { IsDead: false } beast && this.Hit(beast))
        {
            _calm = 0;
        }
        if (_untold < 1)
        {
            return;
        }
        _untold = 0;
        if (!IsDead && Hp < MostHp && _calm > HealsAfter)
        {
            Heal(MostHp / 20);
        }
        if (!IsDead && Mp < MostMp && _calm > HealsAfter)
        {
            Mp = Math.Min(MostMp, Mp + MostMp / 20);
            IsChanged = true;
        }
        if (IsChanged)
        {
            IsChanged = false;
            StatusImage.Send(this);
        }
    }

    public override void Hurt(Being by, int damage)
    {
        base.Hurt(by, damage);
        (_calm, IsChanged) = (0, true);
    }

    public override void Heal(int hp)
    {
        base.Heal(hp);
        IsChanged = true;
    }

    public void Learn(int exp)
    {
        Exp += exp;
        IsChanged = true;
        while (ExpLeft <= 0 && Level < HighestLevel)
        {
            int over = -ExpLeft;
            SetLevel(Level + 1);
            Exp = over;
        }
        Exp = Math.Min(Exp, Level * ExpForLevel);
    }

    /// <summary>It begins the level without experience and, if it lives, in full health.</summary>
    public void SetLevel(int level)
    {
        if (level > Level)
        {
            Zone.Tell(SV_LEVELUP_PL_NOTIFY, to => to.Number("character", Id).Number("level", level));
            Effect.Of("level up").ShowOn(this, waits: true);
        }
        Level = level;
        Exp = 0;
        Strengthen();
        Mp = MostMp;
        Heal(MostHp);
        Zone.World.Raise(feature => feature.LevelChanged(this));
    }

    /// <summary>Call when its attributes have changed.</summary>
    public void Strengthen()
    {
        (MostHp, MostMp) = (Strength.MostHp, Strength.MostMp);
        (Hp, Mp) = (Math.Min(Hp, MostHp), Math.Min(Mp, MostMp));
        IsChanged = true;
    }

    /// <summary>It goes on in another class, at the level and with the experience that it has there.</summary>
    internal void TakeUp(int job, int level, int exp)
    {
        (Class, Level, Exp) = (job, level, exp);
        Strengthen();
        StatusImage.Send(this); // first: the client takes only the shortcuts of its own class
        Zone.World.Raise(feature => feature.LevelChanged(this));
    }

    /// <summary>Many come to the same place, but not inside one another.</summary>
    internal void StepAside()
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(Angle));
        Vector3 middle = Position, side = new(cos, 0, -sin);
        Vector3 free = s_aside.Select(units => middle + side * units).FirstOrDefault(IsFree, middle);
        At(new(free, Angle));

        bool IsFree(Vector3 place) => Zone.Ground.IsClear(middle, place) && !Zone.Characters.Any(other => other != this && Touch(other.Position, place));
    }

    /// <summary>Moves it within its zone.</summary>
    public void JumpTo(Place place)
    {
        At(place);
        StepAside();
        Jumps = (Jumps + 1) & sbyte.MaxValue;
        Player!.Send(SV_CHARACTERJUMP_NOTIFY_WITH_JC, to => to
            .Number("x", (int)Position.X)
            .Number("y", (int)Position.Y)
            .Number("z", (int)Position.Z)
            .Number("angle", Angle)
            .Byte("jumps", Jumps)
            .Flag("forget the target", true));
    }

    /// <summary>It leaves its zone at once. Its client then logs in to the other one, and finds it at the place.</summary>
    /// <param name="gate">The area warp by which it goes, or 0.</param>
    public void TravelTo(Zone zone, Place place, int gate = 0)
    {
        Player player = Player!;
        player.Leave(travels: true);
        Zone = zone;
        CameBy = gate;
        At(place);
        player.Send(SV_ZONE_CHANGE_REQUEST, to => to
            .Number("area warp", gate)
            .Number("game server", ServerList.Only)
            .Flag("an ad follows", State<MapAds>().AreWanted));
    }
}
