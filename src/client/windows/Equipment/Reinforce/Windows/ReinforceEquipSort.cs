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
        GameDataSet game = Game;
        return game.m_reinforceWindow.isOpenLayer() ? game.m_reinforceWindow.getReinforceSettingExp(baseItem, material)
            : game.m_dressUpReinforceWindow.isOpenLayer() ? game.m_dressUpReinforceWindow.getReinforceSettingExp(baseItem, material)
            : game.m_refineWindow.isOpenLayer() ? game.m_refineWindow.getReinforceSettingExp(baseItem, material)
            : game.m_dressUpRefineWindow.getReinforceSettingExp(baseItem, material);
    }
}
