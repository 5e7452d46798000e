using static yxMobile.ItemSorts;

namespace yxMobile;

/// <summary>The sort bar of the information broker and of the ore pool.</summary>
public sealed class InfoBrokerSort(Flow bar) : EquipSort(bar, offersOtherJobs: false)
{
    protected override ISortListOperator[] Criteria { get; } = [RaritySort, WeaponDmgSort, ArmorDefenseSort, ReleaseSort, NameSort];
}
