using static gameMainParts.AttackKeepAndEffect;
using static gameMainParts.CNumberEffect;

namespace gameMainParts;

/// <summary>How a hit looks, by the two kinds that the server sends with it.</summary>
/// <param name="Type">One of the DAMAGETYPE constants.</param>
/// <param name="Type2">A NUMBER_EFFECT_TYPE2 constant, perhaps with the guard bit.</param>
public readonly record struct Blow(int Type, int Type2)
{
    public int Kind2 => Type2 & NUMBER_EFFECT_TYPE2_MASK;

    public bool IsMiss => Type == DAMAGETYPE_MISS;

    public bool IsCounter => Type is DAMAGETYPE_COUNTERATTACK or DAMAGETYPE_COUNTERATTACK_CRITICAL;

    public bool IsCritical => Type is DAMAGETYPE_CRITICAL or DAMAGETYPE_MAGIC_CRITICAL or DAMAGETYPE_SKILL_CRITICAL;

    public bool IsSkill => Type is DAMAGETYPE_SKILL or DAMAGETYPE_MAGIC;

    /// <summary>The word for a guard shows beside the number.</summary>
    public bool HasGuardBit => (Type2 & NUMBER_EFFECT_TYPE2_GUARD_BIT) != 0 && !IsMiss && !IsCounter;

    /// <summary>The word for a guard shows in place of the number.</summary>
    public bool IsGuarded => Kind2 == NUMBER_EFFECT_TYPE2_GUARD && !IsMiss && !IsCounter && !IsSkill;

    public int NumberKind => Type switch
    {
        DAMAGETYPE_MISS => NUMBER_EFFECT_TYPE_MISS,
        _ when IsCounter && Kind2 == NUMBER_EFFECT_TYPE2_COUNTERATTACK => NUMBER_EFFECT_TYPE_COUNTERATTACK,
        _ when IsGuarded => NUMBER_EFFECT_TYPE_GUARD,
        DAMAGETYPE_SKILL or DAMAGETYPE_MAGIC => NUMBER_EFFECT_TYPE_SKILL,
        DAMAGETYPE_CRITICAL => NUMBER_EFFECT_TYPE_CRIT,
        DAMAGETYPE_MAGIC_CRITICAL => NUMBER_EFFECT_TYPE_MAGIC_CRIT,
        DAMAGETYPE_SKILL_CRITICAL => NUMBER_EFFECT_TYPE_SKILL_CRIT,
        _ => NUMBER_EFFECT_TYPE_NORMAL,
    };

    public NumberEffect.FontColor Colour => Kind2 switch
    {
        _ when IsMiss || IsCounter => NumberEffect.FontColor.WHITE,
        NUMBER_EFFECT_TYPE2_WEAK => NumberEffect.FontColor.RED,
        NUMBER_EFFECT_TYPE2_REGIST => NumberEffect.FontColor.BLUE,
        _ => NumberEffect.FontColor.WHITE,
    };
}
