using static yxMobile.ItemSorts;

namespace yxMobile;

/// <summary>The sort bar of the repair list, which also knows how worn a piece is.</summary>
public sealed class RepairEquipSort(Flow bar) : EquipSort(bar, offersOtherJobs: false)
{
    public void Init(int sortIndex, bool ascending, bool dressUp)
    {
        if (dressUp)
        {
            Init(sortIndex, ascending, baseItemData: null);
        }
        else
        {
            Init(dispOther: true, sortIndex, ascending, baseItemData: null);
        }
    }

    protected override IReadOnlyList<ISortListOperator> CriteriaFor(bool isDressUp, ItemDataSet? baseItemData) =>
        [.. base.CriteriaFor(isDressUp, baseItemData), ConditionSort];
}
