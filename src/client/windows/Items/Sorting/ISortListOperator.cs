namespace yxMobile;

/// <summary>One criterion by which a list of items can be sorted.</summary>
public interface ISortListOperator
{
    string Label { get; }

    /// <summary>Ties go to the newer kind of item, then keep their order.</summary>
    /// <param name="isLow">Reverses the whole list, ties too.</param>
    List<ItemDataSet> Sort(IEnumerable<ItemDataSet> items, bool isLow);
}
