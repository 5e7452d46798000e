/*
 * Carries a being through one cast at a time. Begin checks the request, then finishes an instant
 * skill at once or announces a slow one, which Step counts down until it ends in Finish or Break.
 * A non-null Skill marks a running cast, and both endings clear it before they tell anyone. MP,
 * charge and cool-down are touched only in Finish.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A being's cast, from the request to the end. The skill is paid for when it works, so a broken cast costs nothing.</summary>
[NotKept]
public sealed class Casting
{
    /// <summary>Added to a skill's range: a client's place is up to a second old here.</summary>
    private const int Leeway = 200;
    private const int CastMotion = 14, MagicMotion = 40, HelpMotion = 41, BurstMotion = 79, BrokenMotion = 17, StandsStill = 1;
    private const int RedCircle = 2, BlueCircle = 3;

    /// <summary>
    /// Outlives the cast: Finish and Break still read it after they have cleared Skill.
    /// </summary>
    private Being? _target;
    /// <summary>
    /// Seconds, while skills count milliseconds: a cast time of 1500 starts it at 1.5.
    /// </summary>
    private float _left;

    /// <summary>Tells one cast of this being from the next.</summary>
    private int _number;

    /// <summary>Null between casts.</summary>
    public Skill? Skill { get; private set; }

    /// <summary>Tells the client that a cast which it has begun does not happen.</summary>
    public static void Refuse(Character me, int skillId)
    {
        // Begun casts count from 1, so 0 is not the number of a running one.
        me.Player!.Send(SV_CANCEL_USE_SKILL_NOTIFY, to => WriteCast(to, me, skillId, number: 0));
        me.Show(BrokenMotion);
        EndWait(me);
    }

    /// <returns>False when the user cannot use it now, or not on that target.</returns>
    public bool Begin(Being user, Skill skill, Being? target)
    {
        // A skill without range ignores the target that was asked for, so null is fine there. For
        // others Reaches turns null down, which makes the target certain below.
        target = skill.Range == 0 ? user : target;
        // Nothing has changed yet when this fails, so a second request leaves the running cast as
        // it was.
        if (Skill is not null || user.IsDead || user.State<CoolDowns>().Has(skill.Id) || !CanPay(user, skill) || !Reaches(user, skill, target))
        {
            return false;
        }
        (Skill, _target, _left) = (skill, target, skill.CastTime / 1000f);
        // Must come before Finish and Announce, which both send the number.
        _number++;
        user.Turn(target!.Position);
        if (skill.CastTime == 0)
        {
            Finish(user, skill);
        }
        else
        {
            Announce(user, skill);
        }
        return true;
    }

    /// <summary>Nothing happens between casts.</summary>
    public void Break(Being user)
    {
        if (Skill is not { } skill)
        {
            return;
        }
        Skill = null;
        user.Zone.Tell(SV_CANCEL_USE_SKILL_NOTIFY, to => WriteCast(to, user, skill.Id, _number));
        // The circle was announced under this target and user, so the same pair takes it away.
        if (skill.Radius > 0)
        {
            user.Zone.Tell(SV_CANCEL_SKILLRANGE_EFFECT_NOTIFY, to => WriteCircleKey(to.Byte("group", _target!.Group).Number("centre", _target.Id), user));
        }
        if (!user.IsDead)
        {
            user.Show(BrokenMotion);
        }
        EndWait(user);
    }

    internal void Step(Being user, float seconds)
    {
        if (Skill is not { } skill)
        {
            return;
        }
        _left -= seconds;
        // Checked before the time, so a target that dies or gets away in the last step still
        // breaks the cast.
        if (user.IsDead || !Reaches(user, skill, _target))
        {
            Break(user);
        }
        else if (_left <= 0)
        {
            Finish(user, skill);
        }
    }

    /// <summary>
    /// Only characters pay. A burst needs a whole stock of charge: 9999 is too little, 10000 will
    /// do.
    /// </summary>
    private static bool CanPay(Being user, Skill skill) =>
        user is not Character me || (me.Mp >= skill.Mp && (skill.Kind != SkillKind.Burst || me.State<Charge>().Amount >= Charge.Stock));

    /// <summary>
    /// Hostile skills need a living foe in the zone, others a living being of the user's own group.
    /// Both radii count: range 500 with radii 30 and 50 reaches 500 + 30 + 50 + 200 = 780.
    /// </summary>
    private static bool Reaches(Being user, Skill skill, Being? target) => skill.Range == 0
        || (target is { IsDead: false } && user.Zone.Has(target) && (skill.IsHostile ? user.IsFoeOf(target) : target.Group == user.Group)
            && user.Distance(target) <= skill.Range + user.Radius + target.Radius + Leeway);

    /// <summary>The action button offers nothing new until it hears that its skill is over.</summary>
    private static void EndWait(Being user) => (user as Character)?.Player?.Send(SV_AUTO_SKILL_RESULT, static to => to.Number("unused", 0));

    private static MessageWriter WriteCast(MessageWriter to, Being user, int skillId, int number) => to
        .Byte("group", user.Group)
        .Number("user", user.Id)
        .Number("skill", skillId)
        .Number("cast", number);

    /// <summary>
    /// Ends a message in which the caller has already written the target's group and id.
    /// </summary>
    private static void WriteCircleKey(MessageWriter to, Being user) => to.Number("user", user.Id).Number("important", user is Monster ? 1 : 0);

    private void Announce(Being user, Skill skill)
    {
        (user as Character)?.Player!.Send(SV_START_CASTING_SKILL_NOTIFY, to => WriteCast(to, user, skill.Id, _number));
        foreach (Character witness in user.Zone.Characters.Where(one => one != user))
        {
            witness.Player!.Send(SV_USEDSKILLINFO_NOTIFY, to => to
                .Byte("group", user.Group)
                .Number("user", user.Id)
                .Number("cast time", skill.CastTime)
                .Text8("name", skill.Name)
                .Short("radius", skill.Radius)
                .Short("x", (int)user.Position.X)
                .Short("z", (int)user.Position.Z)
                .Number("skill", skill.Id)
                .Number("cast", _number)
                .Number("flags", StandsStill));
        }
        // Burst is asked before IsHostile because a burst is hostile too and would otherwise get a
        // common attack motion.
        int motion = user is Monster ? CastMotion : skill.Kind == SkillKind.Burst ? BurstMotion : !skill.IsHostile
            ? HelpMotion
            : skill.IsMagic ? MagicMotion : CastMotion;
        user.Show(motion, exceptToItself: true);
        if (skill.Radius > 0)
        {
            user.Zone.Tell(SV_SKILLRANGE_EFFECT_NOTIFY, to => WriteCircleKey(to
                .Byte("group", _target!.Group)
                .Number("centre", _target.Id)
                .Number("radius", skill.Radius)
                .Number("cast time", skill.CastTime)
                .Byte("colour", user is Monster ? RedCircle : BlueCircle)
                .Byte("kind of buff", 0), user));
        }
    }

    private void Finish(Being user, Skill skill)
    {
        // Cleared before the skill works, so a Break that comes meanwhile does nothing to a cast
        // already paid for.
        Skill = null;
        if (user is Character me)
        {
            // MP was checked only in Begin and may have dropped since, hence the floor of 0.
            me.Mp = Math.Max(me.Mp - skill.Mp, 0);
            // Other skills add 0, which changes nothing but still sends the charge to the client.
            me.State<Charge>().Add(me, skill.Kind == SkillKind.Burst ? -Charge.Stock : 0);
        }
        user.Zone.Tell(SV_EXEC_SKILL_CAST_FINISH_NOTIFY, to => to
            .Number("group", user.Group)
            .Number("user", user.Id)
            .Number("skill", skill.Id)
            .Number("cast", _number));
        // A cool time of 0 also lists the line; the next step of CoolDowns removes it and tells
        // the client.
        user.State<CoolDowns>().Start(user, skill.Id, skill.CoolTime);
        skill.Work(user, _target!);
        EndWait(user);
    }
}
