namespace Server;

/// <summary>The buffs and curses on one being. They end with their time, or with its life.</summary>
public sealed class Buffs
{
    private readonly List<Buff> _all = [];

    public IReadOnlyList<Buff> All => _all;

    /// <summary>The same skill begins anew.</summary>
    public void Add(Being owner, Skill skill, Being by)
    {
        _all.RemoveAll(buff => buff.Skill == skill);
        _all.Add(new(skill, by));
        (owner as Character)?.IsChanged = true;
    }

    public int Attack(int plain) => Changed(plain, _all.Sum(static buff => buff.Skill.AttackPercent));

    public int Defence(int plain) => Changed(plain, _all.Sum(static buff => buff.Skill.DefencePercent));

    internal void Step(Being owner, float seconds)
    {
        if (_all.Count > 0) // nearly nobody has one, and asking below costs memory in each step
        {
            Run(owner, seconds);
        }
    }

    private void Run(Being owner, float seconds)
    {
        foreach (Buff buff in _all)
        {
            int before = (int)buff.Left;
            buff.Left -= seconds;
            if ((int)buff.Left != before && !owner.IsDead)
            {
                Tick(owner, buff);
                (owner as Character)?.IsChanged |= buff.EndsSoon;
            }
        }
        if (_all.RemoveAll(buff => buff.Left <= 0 || owner.IsDead) > 0)
        {
            (owner as Character)?.IsChanged = true;
        }
    }

    private static int Changed(int plain, int percent) => Math.Max(plain * (100 + percent) / 100, 0);

    /// <summary>Poison never takes the last point.</summary>
    private static void Tick(Being owner, Buff buff)
    {
        int hp = buff.Skill.HpEachSecond;
        if (hp > 0 && owner.Hp < owner.MostHp)
        {
            owner.Mend(hp);
        }
        else if (hp < 0 && Math.Min(-hp, owner.Hp - 1) is > 0 and var damage)
        {
            owner.Hurt(buff.By, damage);
            Blows.ShowDamage(buff.By, owner, damage, DamageKind.Magic, silent: true);
        }
    }
}
