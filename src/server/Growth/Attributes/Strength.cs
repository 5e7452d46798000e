namespace Server;

/// <summary>
/// What a character's attributes, equipment and passive skills come to, in the numbers that its status shows. The client foresees changes by
/// the same formulas, so it gets their rates too, and the order of the operations and their rounding must stay.
/// </summary>
/// <remarks>Attributes are whole here; the status shows ten for each point.</remarks>
public sealed class Strength(Character me)
{
    public const int Tenths = 10;

    // The rates of the formulas
    public const int HpOfLevel = 10, HpRate = 100, MpRate = 9, DefenceRate = 20, AvoidRate = 100, CriticalRate = 200, StrengthRate = 1;

    private const int Percent = 100;

    /// <summary>What the extra values of items are called, by attribute.</summary>
    private static readonly string[] s_forgedKeys = ["STR", "VIT", "INT", "MND", "AGI", "DEX"];

    private readonly IReadOnlyList<int> _spent = me.State<AttributePoints>().SpentBy(me);
    private readonly Item[] _worn = [.. me.Bag.InUse, .. me.State<Wardrobe>().Counting(me).Where(static item => !item.IsBroken)];
    private readonly int _base = AttributePoints.BaseOf(me);

    private enum Attribute
    {
        Strength, Vitality, Intelligence, Mind, Agility, Dexterity
    }

    /// <summary>What the hands hold. Attributes make it stronger; extra values and what is worn elsewhere only add their own.</summary>
    public int WeaponAttack => _worn.Where(IsHeld).Sum(static item => item.LevelledAttack);

    public int WeaponMagic => _worn.Where(IsHeld).Sum(static item => item.Magic);

    public int MostHp => (int)((Of(Attribute.Vitality) * HpOfLevel + HpOfLevel) * (float)HpRate * 0.1f);

    public int MostMp => (int)((float)((Of(Attribute.Mind) + Of(Attribute.Intelligence)) * 3 + 5) * MpRate * 0.1f);

    public int Attack
    {
        get
        {
            int strength = Of(Attribute.Strength), weapon = WeaponAttack;
            int body = (int)((double)(weapon / Tenths) * strength / StrengthRate / 10 + (strength + 15));
            return _worn.Sum(static item => item.Attack) + body * Tenths + Passive.Of(me).Sum(static skill => skill.Attack);
        }
    }

    public int Defence
    {
        get
        {
            float body = Of(Attribute.Vitality) * 0.5f + Of(Attribute.Agility);
            int own = (int)(body / (body * 0.1f + 4) * 10 + me.Level * DefenceRate * 0.1f);
            return own * Tenths + _worn.Sum(static item => item.Defence) + Passive.Of(me).Sum(static skill => skill.Defence);
        }
    }

    public int Magic => _worn.Sum(static item => item.Magic) + WeaponMagic / 50 + Of(Attribute.Intelligence) * Tenths + Passive.Of(me).Sum(static skill => skill.Magic);

    public int Healing => Of(Attribute.Mind) * 3 / 5;

    /// <summary>Percent of all poison and other curses that do not take hold.</summary>
    public int Resistance => Of(Attribute.Mind) / 5;

    /// <summary>Percent of all blows that would have been critical.</summary>
    public int CriticalResistance => ResistedCriticals(Of(Attribute.Strength));

    public int Avoidance => Of(Attribute.Agility) * AvoidRate / Percent;

    public int Accuracy => Of(Attribute.Dexterity);

    /// <summary>Percent of all blows and spells.</summary>
    public int Criticals => CriticalRate * ((Of(Attribute.Dexterity) - 20) / 2 + 10) / Percent;

    internal static int ResistedCriticals(int strength) => strength / 3;

    /// <summary>One attribute, by its number, as the status has it.</summary>
    public int InTenths(int attribute) =>
        Tenths * (_base + _spent[attribute]) + _worn.Sum(item => item.Extra(s_forgedKeys[attribute]));

    private static bool IsHeld(Item item) => item.Kind is { IsGarment: false, Wear.Slot: (int)EquipSlot.RightHand or (int)EquipSlot.LeftHand };

    private int Of(Attribute attribute) => InTenths((int)attribute) / Tenths;
}
