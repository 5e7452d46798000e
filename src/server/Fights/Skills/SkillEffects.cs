using static Wire.ProtocolIds;

namespace Server;

/// <summary>What a skill does when its cast is over, and what the clients see of it.</summary>
public static class SkillEffects
{
    /// <summary>Percent of the magic that the status shows; a new wizard's is much lower than a fighter's attack.</summary>
    private const int MagicPower = 250;

    private const int FullSize = 100, OnTarget = 3, Fired = 7, BurstBanner = 4096, ByHelp = 1;

    /// <summary>Seconds in which no plain blow cuts the skill's motion short.</summary>
    private const float FollowThrough = 1;

    public static void Work(this Skill skill, Being user, Being target)
    {
        user.Rest = Math.Max(user.Rest, FollowThrough);
        user.Show(skill.Motion);
        ShowFlight(skill, user, target);
        if (skill.Kind == SkillKind.Burst)
        {
            (user as Character)?.Player!.Send(SV_COMMON_EFFECTS_NOTIFY2, to => to.Number("effect", BurstBanner).Number("skill", skill.Id));
        }
        Being[] reached = skill.Radius == 0
            ? [target]
            : [.. user.Zone.All.Where(one => !one.IsDead && user.IsFoeOf(one) && one.Distance(target) <= skill.Radius + one.Radius)];
        foreach (Being one in reached)
        {
            WorkOn(skill, user, one);
        }
        if (user is Character me)
        {
            JoinFight(me, reached);
            StatusImage.Send(me);
        }
    }

    /// <summary>Gives HP back. A player sees the number over their own character.</summary>
    public static void Mend(this Being target, int hp)
    {
        target.Heal(hp);
        (target as Character)?.Player?.Send(SV_HEALING_EFFECTS_NOTIFY, to => to.Number("amount", hp).Byte("kind", ByHelp));
    }

    private static void WorkOn(Skill skill, Being user, Being target)
    {
        int strength = (skill.IsMagic && user is Character me ? me.Magic * MagicPower / 100 : user.Attack) * skill.Power / 100;
        ShowEffect(skill, user, target);
        if (skill.Seconds > 0 && !Resists(target, skill))
        {
            target.State<Buffs>().Add(target, skill, user);
        }
        if (skill.Kind == SkillKind.Heal)
        {
            Heal(user, target, Blows.HpOf(strength) * (100 + ((user as Character)?.Strength.Healing ?? 0)) / 100);
        }
        else if (skill.IsHostile && skill.Power > 0)
        {
            user.Strike(target, strength, skill);
        }
        else if (skill.IsHostile)
        {
            target.Hurt(user, damage: 0);
        }
    }

    private static bool Resists(Being target, Skill skill) =>
        skill.IsHostile && target is Character patient && target.Zone.Random.Next(100) < patient.Strength.Resistance;

    /// <summary>Monsters that fight the patient begin to hate the healer too.</summary>
    private static void Heal(Being healer, Being patient, int hp)
    {
        patient.Mend(hp);
        foreach (Monster beast in healer.Zone.All.OfType<Monster>().Where(beast => beast.Hate.Has(patient)))
        {
            beast.Hate.Add(healer, hp / 2);
        }
        if (patient != healer)
        {
            Words name = patient.Name;
            (healer as Character)?.Player!.Inform(new($"{name.Ja}のHPが {hp} 回復した。", $"{name.En} regains {hp} HP.", $"{name.Tw}恢復了{hp}點HP。"));
        }
        if (patient is Traveller)
        {
            Speech.Say(patient, new(ChatKind.Near, new("ありがとう！", "Thank you!", "謝謝你！")));
        }
    }

    /// <summary>Who strikes a beast with a skill goes on with plain blows, also when the client has marked another one during the cast.</summary>
    private static void JoinFight(Character me, Being[] reached)
    {
        Monster? beast = reached.OfType<Monster>().Where(static one => !one.IsDead).MinBy(one => one == me.Target ? -1 : me.Distance(one));
        if (!me.Fights && beast is not null)
        {
            Engagement.Begin(me, beast);
        }
    }

    /// <summary>The bullet, and the skill's name in a balloon. Whoever sets off a burst reads its name on a banner instead.</summary>
    private static void ShowFlight(Skill skill, Being user, Being target)
    {
        foreach (Character witness in user.Zone.Characters)
        {
            witness.Player?.Send(SV_FIRE_EFFECTS_NOTIFY2, to => to
                .Short("kind of effect", Fired)
                .Short("kind of balloon", skill.IsHostile ? 2 : 1)
                .Number("bullet", skill.Bullet)
                .Short("size", FullSize)
                .Number("sound", 0)
                .Number("bullet flags", 0)
                .Number("user group", user.Group)
                .Number("user", user.Id)
                .Number("target group", target.Group)
                .Number("target", target.Id)
                .Bytes("places", new byte[6 * sizeof(short)])
                .Text8("reserved", "")
                .Text8("target name", target == user ? "" : target.Name)
                .Text8("skill name", skill.Name)
                .Flag("balloon", skill.Kind != SkillKind.Burst || witness != user)
                .Flag("listed", false)
                .Short("icon that flashes on the target's gauge", skill.BuffIcon));
        }
    }

    private static void ShowEffect(Skill skill, Being user, Being target) => user.Zone.Tell(SV_COMMON_EFFECTS_NOTIFY, to => to
        .Number("effect", skill.Effect)
        .Number("size", FullSize)
        .Number("target group", target.Group)
        .Number("target", target.Id)
        .Number("kind of effect", OnTarget)
        .Number("user group", user.Group)
        .Number("user", user.Id)
        .Flag("waits", false)
        .Number("sound", skill.Sound > 0 ? skill.Sound : Effect.All.FirstOrDefault(effect => effect.Id == skill.Effect)?.Sound ?? 0));
}
