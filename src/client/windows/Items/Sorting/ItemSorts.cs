/*
 * Holds the shared criteria that the sort bars pick from. Each wraps a message number for its
 * label and a function that gives the first ordering; Criterion.Sort adds the tie-break and the
 * direction. The objects keep no state between sorts, so several bars can use the same one.
 */
namespace yxMobile;

/// <summary>The criteria of the sort bars. Numbers sort from high to low, names in the order of the alphabet.</summary>
public static class ItemSorts
{
    /// <summary>
    /// Initialisers run from top to bottom, so RaritySort must stay above DrRaritySort, which
    /// reuses its object. A negative durability ranks as 100, and reinforcement levels 3 and 7 rank
    /// as 7 in BothReinforceLevelSort.
    /// </summary>
    public static readonly ISortListOperator RaritySort = Number(3003, static item => (long)item.rareNameId),
        WeaponDmgSort = Number(3004, static item => item.GetEquipWeaponDmg()),
        ArmorDefenseSort = Number(3005, static item => item.GetEquipArmorDef()),
        WeaponDelaySort = Number(3011, static item => item.getEquipWeaponDelay()),
        ReinforceLevelSort = Number(3006, static item => item.nReinforceLv),
        BothReinforceLevelSort = Number(3006, static item => Math.Max(item.nReinforceLv, item.nDressUpReinforceLv)),
        ConditionSort = Number(939, static item => item.calcDurability(child: false) is var left and >= 0 ? left : 100),
        AcquiredSort = Number(3007, static item => item.lItemId),
        ReleaseSort = Number(3008, static item => item.nItemSrcId),
        NameSort = new Criterion(3009, static items => items.OrderBy(NameWithoutTag, StringComparer.CurrentCulture)),
        DrRaritySort = RaritySort,
        DrReinforceLevelSort = Number(3006, static item => item.nDressUpReinforceLv),
        FriendOnlineSort = new Criterion(3017, static items => items.Order(Comparer<ItemDataSet>.Create(static (_, _) => 0))), // for players, not for items
        DrNameSort = new Criterion(3009, static items => items.OrderBy(static item => item.getNameWithDU(), StringComparer.CurrentCulture));

    /// <param name="exp">What an item gives as a material.</param>
    public static ISortListOperator ReinforceExpSort(Func<ItemDataSet, long> exp) => Number(3010, exp);

    private static Criterion Number(int message, Func<ItemDataSet, long> key) => new(message, items => items.OrderByDescending(key));

    private static string NameWithoutTag(ItemDataSet item)
    {
        string name = item.getName();
        // Without a bracket IndexOf gives -1, so the slice starts at 0 and keeps the whole name;
        // "[A]Sword" is sorted as "Sword".
        return name[(name.IndexOf(']') + 1)..];
    }

    private sealed class Criterion(int message, Func<IEnumerable<ItemDataSet>, IOrderedEnumerable<ItemDataSet>> order) : ISortListOperator
    {
        public string Label => Util.getGameMessage(message);

        public List<ItemDataSet> Sort(IEnumerable<ItemDataSet> items, bool isLow)
        {
            // With equal keys, kinds 5 and 9 come out as 9, 5, and as 5, 9 after the reversal.
            List<ItemDataSet> sorted = [.. order(items).ThenByDescending(static item => item.nItemSrcId)];
            if (isLow)
            {
                sorted.Reverse();
            }

            return sorted;
        }
    }
}
