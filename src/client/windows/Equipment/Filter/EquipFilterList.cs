namespace yxMobile;

/// <summary>The values of an item by which its lists can be filtered. The server adds kinds of effects, with ids of their own.</summary>
public static class EquipFilterList
{
    private static readonly (BodyStatus Status, int Name, Func<ItemDataSet, int> Value)[] s_entries =
    [
        (BodyStatus.EquipMaxHP, 19, static item => item.nEquipMaxHp),
        (BodyStatus.EquipMaxMP, 20, static item => item.nEquipMaxMp),
        (BodyStatus.WeaponDamage, 3330, static item => item.GetEquipWeaponDmg()),
        (BodyStatus.WeaponMagicAtk, 3332, static item => item.nEquipMagicAtk),
        (BodyStatus.ArmorDefence, 3331, static item => item.GetEquipArmorDef()),
        (BodyStatus.EquipSTR, 3152, static item => item.GetEquipSTR()),
        (BodyStatus.EquipVIT, 3153, static item => item.GetEquipVIT()),
        (BodyStatus.EquipINT, 3154, static item => item.GetEquipINT()),
        (BodyStatus.EquipMND, 3155, static item => item.GetEquipMND()),
        (BodyStatus.EquipDEX, 3156, static item => item.GetEquipDEX()),
        (BodyStatus.EquipAGI, 3157, static item => item.GetEquipAGI()),
        (BodyStatus.Guard, 3335, static item => item.nEquipGuard),
        (BodyStatus.WeaponDelay, 3333, static item => item.getEquipWeaponDelay()),
    ];

    public enum BodyStatus
    {
        EquipMaxHP = 1, EquipMaxMP, WeaponDamage, WeaponMagicAtk, ArmorDefence, EquipSTR, EquipVIT, EquipINT, EquipMND, EquipDEX, EquipAGI, Guard, WeaponDelay
    }

    /// <summary>Each id with the number of its name, in the order of the choice.</summary>
    public static IEnumerable<KeyValuePair<int, int>> FilterList => s_entries.Select(static entry => KeyValuePair.Create((int)entry.Status, entry.Name));

    public static int ListLength() => s_entries.Length;

    /// <returns>0 for an id that is none of these.</returns>
    public static int GetEquipBodyStatus(int key, ItemDataSet data) => key >= 1 && key <= s_entries.Length ? s_entries[key - 1].Value(data) : 0;

    /// <summary>What a list offers: the server's entries first, then these. An id stands there once.</summary>
    public static Dictionary<int, string> Offer()
    {
        Dictionary<int, string> offered = new(Game.m_equipDressupFilterList);
        foreach ((int id, int name) in FilterList)
        {
            offered.TryAdd(id, Util.getGameMessage(name));
        }

        return offered;
    }
}
