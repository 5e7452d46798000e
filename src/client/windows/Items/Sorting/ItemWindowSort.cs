using static yxMobile.ItemSorts;

namespace yxMobile;

/// <summary>The sort bar of the bag, which always shows the pieces of all classes.</summary>
public sealed class ItemWindowSort(Flow bar) : EquipSort(bar, offersOtherJobs: false)
{
    protected override ISortListOperator[] Criteria { get; } =
        [RaritySort, WeaponDmgSort, ArmorDefenseSort, BothReinforceLevelSort, AcquiredSort, ReleaseSort, NameSort];
}
