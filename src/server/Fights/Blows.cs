using static Wire.ProtocolIds;

namespace Server;

/// <summary>The plain attack of players and beasts.</summary>
public static class Blows
{
    /// <summary>How far a blow goes, from skin to skin.</summary>
    public const int Reach = 120;

    private const float SecondsBetween = 1.5f;
    private const int BlowMotion = 4, NoSkill = -1;

    /// <summary>Kinds of damage.</summary>
    private const int Plain = 0, Critical = 1, Miss = 2;

    /// <summary>One blow, when the other is near enough and the attacker is ready.</summary>
    /// <returns>False when there was none.</returns>
    public static bool Hit(this Being by, Being target)
    {
        if (by.Rest > 0 || by.Distance(target) > by.Radius + target.Radius + Reach)
        {
            return false;
        }
        Zone zone = by.Zone;
        by.Rest = SecondsBetween;
        by.Turn(target.Position);
        int kind = zone.Random.Next(20) switch { 0 => Miss, 1 => Critical, _ => Plain };
        int damage = kind == Miss ? 0 : Math.Max(1, by.Attack * zone.Random.Next(70, 131) / 100 - target.Defence / 2) * (kind == Critical ? 2 : 1);
        bool lived = !target.IsDead;
        target.Hurt(by, damage);
        zone.Tell(SV_CHARACTERMOTION_NOTIFY, to => to
            .Byte("group", by.Group)
            .Number("character", by.Id)
            .Number("motion", BlowMotion)
            .Short("angle", by.Angle));
        ShowDamage(by, target, damage, kind);
        if (lived && target.IsDead)
        {
            zone.World.Raise(feature => feature.Killed(by, target));
        }
        return true;
    }

    private static void ShowDamage(Being by, Being target, int damage, int kind)
    {
        (target as Character)?.Player!.Send(SV_DAMAGE_EFFECTS_NOTIFY2, to => to
            .Number("damage", damage)
            .Byte("kind", kind)
            .Number("attacker group", by.Group)
            .Number("attacker", by.Id)
            .Byte("element", 0)
            .Number("skill", NoSkill));
        foreach (Character witness in by.Zone.Characters.Where(c => c != target))
        {
            witness.Player!.Send(SV_ATTACK_DAMAGE_NOTIFY2, to => to
                .Number("target group", target.Group)
                .Number("target", target.Id)
                .Number("damage", damage)
                .Byte("kind", kind)
                .Byte("element", 0)
                .Number("skill", NoSkill)
                .Number("attacker group", by.Group)
                .Number("attacker", by.Id));
        }
    }
}
