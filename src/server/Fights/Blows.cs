using static Wire.ProtocolIds;

namespace Server;

/// <summary>The plain attack of players and beasts, and the damage of every blow.</summary>
public static class Blows
{
    /// <summary>How far a blow goes, from skin to skin.</summary>
    public const int Reach = 120;

    /// <summary>Added for a player's first blow at a beast, which walks about and is seen where it was a second ago.</summary>
    private const int Leeway = 100;

    private const float SecondsBetween = 1.5f;
    private const int UsualSound = -1, NoSound = -2, FromBlow = 1, FromSkill = 2, FromEmote = 3;

    // Percent of all blows, between two of one level who have given no points to their attributes
    private const int Misses = 6, LeastMisses = 1, MostMisses = 40, Criticals = 10, BreaksCast = 20;

    /// <summary>So many points of attack take one HP; so many points of defence save one.</summary>
    private const int AttackForHp = 3, DefenceForHp = 14;

    private static readonly int[] s_swings = [4, 23, 31];
    private const int Flinch = 13;

    public static bool IsFoeOf(this Being one, Being other) => (one, other) is (Character, Monster) or (Monster, Character);

    /// <summary>One blow, when the other is near enough and the attacker is ready.</summary>
    /// <returns>False when there was none.</returns>
    public static bool Hit(this Being by, Being target)
    {
        int reach = by.Radius + target.Radius + Reach + (by is Character && target.Target is null ? Leeway : 0);
        if (by.Rest > 0 || by.State<Casting>().Skill is not null || by.Distance(target) > reach)
        {
            return false;
        }
        by.Rest = SecondsBetween;
        by.Turn(target.Position);
        int motion = s_swings[by is Character ? by.Zone.Random.Next(s_swings.Length) : 0];
        by.Zone.Tell(SV_CHARACTERMOTION_NOTIFY, to => WriteMotion(to, by, motion, FromBlow));
        by.Strike(target, by.Attack, skill: null);
        if (by is Monster beast && target is Character victim)
        {
            victim.State<Engagement>().TakeBlow(victim, beast);
        }
        return true;
    }

    /// <summary>Rolls the damage, takes it off and shows it.</summary>
    /// <param name="strength">In points of attack.</param>
    /// <param name="skill">Null for a plain blow, which alone can miss.</param>
    public static void Strike(this Being by, Being target, int strength, Skill? skill)
    {
        Random dice = by.Zone.Random;
        int roll = dice.Next(100);
        Strength? own = (by as Character)?.Strength, others = (target as Character)?.Strength;
        int plain = AttributePoints.BaseOf(by), evades = (others?.Avoidance ?? AttributePoints.BaseOf(target)) - (own?.Accuracy ?? plain);
        bool misses = skill is null && roll < Math.Clamp(Misses + evades / 2, LeastMisses, MostMisses);
        bool critical = roll >= 100 - (own?.Criticals ?? Criticals + Strength.ResistedCriticals(plain)) + (others?.CriticalResistance ?? 0);
        int force = HpOf(by.State<Buffs>().Attack(strength)) * dice.Next(80, 121) / 100;
        int damage = misses ? 0 : Math.Max(1, force - target.State<Buffs>().Defence(target.Defence) / DefenceForHp) * (critical ? 2 : 1);
        bool lived = !target.IsDead;
        if (!misses)
        {
            WearAndTear.AfterBlow(by, target);
        }
        target.Hurt(by, damage);
        ShowDamage(by, target, damage, misses ? DamageKind.Miss : KindOf(skill, critical), silent: false);
        if (!misses && skill?.Kind != SkillKind.Burst && by is Character me)
        {
            me.State<Charge>().Add(me, Charge.ForBlow);
        }
        if (damage > 0 && !target.IsDead)
        {
            (target as Character)?.Player!.Send(SV_CHARACTERMOTION_NOTIFY, to => WriteMotion(to, target, Flinch, FromBlow)); // the others see it by the damage
        }
        if (!misses && target is Character patient && (skill is not null || critical || dice.Next(100) < BreaksCast))
        {
            Interrupt(patient);
        }
        if (lived && target.IsDead)
        {
            Being winner = Parties.Credited(by);
            by.Zone.World.Raise(feature => feature.Killed(winner, target));
        }
    }

    /// <summary>What such a strength takes from somebody without defence, or gives back to a patient.</summary>
    public static int HpOf(int strength) => strength / AttackForHp;

    /// <summary>Plays a motion of a skill.</summary>
    /// <param name="exceptToItself">Its own client has begun it already.</param>
    public static void Show(this Being being, int motion, bool exceptToItself = false) => TellMotion(being, motion, FromSkill, exceptToItself);

    /// <summary>Plays a motion that the being's own client has begun.</summary>
    public static void ShowGesture(this Being being, int motion) => TellMotion(being, motion, FromEmote, exceptToItself: true);

    internal static void ShowDamage(Being by, Being target, int damage, DamageKind kind, bool silent)
    {
        const int plainColour = 0, redColour = 1;
        (target as Character)?.Player!.Send(SV_DAMAGE_EFFECTS_NOTIFY2, to => to
            .Number("damage", damage)
            .Byte("kind", (int)kind)
            .Number("attacker group", by.Group)
            .Number("attacker", by.Id)
            .Byte("colour", redColour)
            .Number("sound", silent ? NoSound : UsualSound));
        foreach (Character witness in target.Zone.Characters.Where(c => c != target))
        {
            witness.Player!.Send(SV_ATTACK_DAMAGE_NOTIFY2, to => to
                .Number("target group", target.Group)
                .Number("target", target.Id)
                .Number("damage", damage)
                .Byte("kind", (int)kind)
                .Byte("colour", plainColour)
                .Number("sound", silent ? NoSound : UsualSound)
                .Number("attacker group", by.Group)
                .Number("attacker", by.Id));
        }
    }

    private static DamageKind KindOf(Skill? skill, bool critical) => skill switch
    {
        null => critical ? DamageKind.Critical : DamageKind.Plain,
        { IsMagic: true } => critical ? DamageKind.MagicCritical : DamageKind.Magic,
        _ => critical ? DamageKind.SkillCritical : DamageKind.Skill,
    };

    /// <summary>Nothing stops a burst.</summary>
    private static void Interrupt(Character me)
    {
        if (me.State<Casting>() is { Skill.Kind: not SkillKind.Burst } cast)
        {
            cast.Break(me);
            me.Player!.Inform(new("攻撃を受けて、詠唱が止まった！", "A hit stopped your cast!", "遭到攻擊，詠唱中斷了！"));
        }
    }

    private static void TellMotion(Being being, int motion, int source, bool exceptToItself)
    {
        foreach (Character witness in being.Zone.Characters.Where(one => !exceptToItself || one != being))
        {
            witness.Player!.Send(SV_CHARACTERMOTION_NOTIFY, to => WriteMotion(to, being, motion, source));
        }
    }

    private static void WriteMotion(MessageWriter to, Being being, int motion, int source) => to
        .Byte("group", being.Group)
        .Number("character", being.Id)
        .Number("motion", motion)
        .Short("angle", being.Angle)
        .Flag("create", false)
        .Number("cast sound", 0)
        .Number("effect", 0)
        .Number("size of the effect", 0)
        .Number("sound", 0)
        .Number("source", source);
}
