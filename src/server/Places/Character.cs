namespace Server;

/// <summary>A player's own character. It stands in the meadow while its player is there.</summary>
public sealed class Character(int id, string name, int job) : Being(Players, id, name)
{
    private const int ExpForLevel = 100;

    /// <summary>Seconds after the last blow.</summary>
    private const float HealsAfter = 6;

    private float _calm, _untold;

    /// <summary>Null while it is not in the world.</summary>
    public Player? Player { get; set; }

    /// <summary>0 fighter, 1 wizard, 2 cleric, 4 thief.</summary>
    public int Class => job;

    public Bag Bag { get; } = new(job);

    public override IEnumerable<Worn> Wears => Bag.OnBody.Select(static i => i.Wear!);

    public override int Attack => 4 + 2 * Level + Bag.OnBody.Sum(static i => i.Attack);
    public override int Defence => Level + Bag.OnBody.Sum(static i => i.Defence);
    public int Mp { get; } = 50;

    /// <summary>Since the last level.</summary>
    public int Exp { get; private set; }

    public int ExpLeft => Level * ExpForLevel - Exp;

    /// <summary>Seconds in the world.</summary>
    public float Played { get; private set; }

    /// <summary>Rises when the world moves the character. What the client tells of the time before does not count.</summary>
    public int Jumps { get; set; }

    /// <summary>It fights its target.</summary>
    public bool Fights { get; set; }

    /// <summary>The client must hear of the status.</summary>
    public bool IsChanged { get; set; }

    public override void Step(Meadow meadow, float seconds)
    {
        (Played, _calm, _untold) = (Played + seconds, _calm + seconds, _untold + seconds);
        if (Fights && !IsDead && Target is { IsDead: false } target && meadow.Hit(this, target))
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
        if (IsChanged)
        {
            IsChanged = false;
            meadow.Status.Send(this);
        }
    }

    public override void Hurt(Being by, int damage)
    {
        base.Hurt(by, damage);
        (_calm, IsChanged) = (0, true);
    }

    public void Heal(int hp)
    {
        Hp = IsDead ? 0 : Math.Min(MostHp, Hp + hp);
        IsChanged = true;
    }

    /// <returns>True when that makes a new level.</returns>
    public bool Learn(int exp)
    {
        Exp += exp;
        IsChanged = true;
        if (ExpLeft > 0)
        {
            return false;
        }
        Exp = -ExpLeft;
        Level++;
        MostHp += 10;
        Hp = MostHp;
        return true;
    }
}
