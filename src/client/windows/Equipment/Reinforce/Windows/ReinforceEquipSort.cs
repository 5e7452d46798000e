namespace yxMobile;

/// <summary>The sort bar of the lists at the forge: materials can also be sorted by what they give to the chosen item.</summary>
public sealed class ReinforceEquipSort(Flow bar) : EquipSort(bar)
{
    protected override IReadOnlyList<ISortListOperator> CriteriaFor(bool isDressUp, ItemDataSet? baseItemData)
    {
        IReadOnlyList<ISortListOperator> criteria = base.CriteriaFor(isDressUp, baseItemData);
        return baseItemData is null ? criteria : [.. criteria, ItemSorts.ReinforceExpSort(item => ExpOf(baseItemData, item))];
    }

    /// <summary>By the rules of the open window.</summary>
    private static int ExpOf(ItemDataSet baseItem, ItemDataSet material)
    {
        return Game.m_reinforceWindow.isOpenLayer() ? Game.m_reinforceWindow.getReinforceSettingExp(baseItem, material)
            : Game.m_dressUpReinforceWindow.isOpenLayer() ? Game.m_dressUpReinforceWindow.getReinforceSettingExp(baseItem, material)
            : Game.m_refineWindow.isOpenLayer() ? Game.m_refineWindow.getReinforceSettingExp(baseItem, material)
            : Game.m_dressUpRefineWindow.getReinforceSettingExp(baseItem, material);
    }
}
