/*
 * Describes skills to the client, either those that a character knows or those that equipment can
 * give. Both lists share WriteCommon and then add their own last fields. A character's list has
 * MP, cast time and cool-down worked into the description, while the equipment list sends the
 * plain one.
 */
using System.Globalization;
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Tells a client which skills its character has.</summary>
public static class SkillList
{
    private const int OnPlayers = 1, OnMonsters = 2, OnOneself = 3;
    private const int AsksForTarget = 0, TakesTarget = 2;
    private const int Heals = 1, Damages = 2, ChangesStatus = 3;
    private const int CastingSound = 100029, NoRange = -1;

    public static void Send(Character me) => me.Player?.Send(SV_SKILLLIST_NOTIFY4, to => to
        .List("skills", [.. Skill.KnownTo(me)], static (MessageWriter list, Skill skill) => list.Block("skill", block => Write(block, skill))));

    /// <summary>The skills of all equipment, whoever wears it.</summary>
    public static void SendOfItems(Player player) => player.Send(SV_REINFORCE_SKILL_INFO_NOTIFY, static to => to
        .List("skills", [.. ItemPower.All.Select(static power => power.Skill).OfType<Skill>()], static (list, skill) =>
            list.Block("skill", block => WriteCommon(block, skill, skill.About).Number("attribute", AttributeOf(skill)))));

    /// <summary>
    /// Range is asked first, so a hostile skill that works around its user counts as one on
    /// oneself.
    /// </summary>
    internal static int TargetOf(Skill skill) => skill.Range == 0 ? OnOneself : skill.IsHostile ? OnMonsters : OnPlayers;

    /// <summary>
    /// Only a helping skill with a range asks for a target; hostile ones and those on oneself take
    /// what is there.
    /// </summary>
    internal static int ChoiceOf(Skill skill) => skill is { IsHostile: false, Range: > 0 } ? AsksForTarget : TakesTarget;

    /// <summary>
    /// Blow and Burst come out as damage, and so does any kind not named here.
    /// </summary>
    internal static int EffectOf(Skill skill) => skill.Kind switch
    {
        SkillKind.Heal => Heals,
        SkillKind.Buff or SkillKind.Curse => ChangesStatus,
        _ => Damages,
    };

    private static void Write(MessageWriter to, Skill skill) => WriteCommon(to, skill, WithCosts(skill))
        .Flag("broken", false)
        .Number("attribute", AttributeOf(skill));

    /// <summary>The client's list shows the description alone, so what the player must know of a skill stands in it.</summary>
    private static Words WithCosts(Skill skill)
    {
        // Stays empty when MP, cast time and cool time are all 0. The early return then keeps
        // english[0] from reading an empty text.
        List<Words> costs = [];
        Add(skill.Mp, new("MP{0}", "MP {0}", "MP{0}"));
        Add(skill.CastTime / 1000f, new("詠唱{0}秒", "cast {0} s", "詠唱{0}秒"));
        Add(skill.CoolTime / 1000f, new("再使用まで{0}秒", "wait {0} s", "冷卻{0}秒"));
        if (costs.Count == 0)
        {
            return skill.About;
        }

        // With no MP, a cast of 1500 ms and a cool time of 8000 ms this is "cast 1.5 s, wait 8 s",
        // and the capital below makes it "Cast 1.5 s, wait 8 s."
        string english = string.Join(", ", costs.Select(static cost => cost.En));
        return new(
            $"{skill.About.Ja}{string.Join('、', costs.Select(static cost => cost.Ja))}。",
            $"{skill.About.En} {char.ToUpperInvariant(english[0])}{english[1..]}.",
            $"{skill.About.Tw}{string.Join('，', costs.Select(static cost => cost.Tw))}。");

        void Add(float value, Words cost)
        {
            if (value > 0)
            {
                // The invariant culture keeps the decimal point, whatever the server's locale.
                costs.Add(cost.Naming(value.ToString(CultureInfo.InvariantCulture)));
            }
        }
    }

    private static int AttributeOf(Skill skill) => skill.IsMagic ? 2 : 1;

    /// <summary>
    /// Returns the writer so that each caller can go on with its own fields. The line equals the
    /// skill's id because Casting starts the cool-down under that id; if they differed, the client
    /// would block the wrong line. A range of 0 goes out as -1.
    /// </summary>
    private static MessageWriter WriteCommon(MessageWriter to, Skill skill, Words about) => to
        .Number("id", skill.Id)
        .TextZ("name", skill.Name)
        .Flag("burst", skill.Kind == SkillKind.Burst)
        .Byte("target", TargetOf(skill))
        .Byte("choice of target", ChoiceOf(skill))
        .Number("line", skill.Id)
        .TextZ("about", about)
        .Number("shortcut group", 0)
        .Short("level", skill.Level)
        .Byte("effect", EffectOf(skill))
        .Short("mp", skill.Mp)
        .Short("hp", 0)
        .Number("icon", skill.Icon)
        .Byte("stance", skill.Stance)
        .Number("cast time", skill.CastTime)
        .Number("cool-down", skill.CoolTime)
        .Short("range", skill.Range == 0 ? NoRange : skill.Range)
        .Short("radius", skill.Radius)
        .Flag("attacks while casting", false)
        .Flag("special", false)
        .Short("kind in lists", skill.Kind switch { SkillKind.Heal => 1, SkillKind.Buff => 4, SkillKind.Curse => 5, _ => skill.IsMagic ? 3 : 2 })
        .Number("charge", skill.Kind == SkillKind.Burst ? Charge.Stock : 0)
        .Number("cast sound", CastingSound);
}
