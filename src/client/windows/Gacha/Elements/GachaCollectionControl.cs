namespace yxMobile;

/// <summary>All prizes that can be collected, as a grid.</summary>
public sealed class GachaCollectionControl : Behaviour
{
    public required Flow Cells { get; init; }

    public static GachaCollectionControl Create(Flow flow, int columns)
    {
        Flow cells = flow.Grid(columns, "Collection");
        return cells.Node.Add(new GachaCollectionControl { Cells = cells });
    }

    public void ClearCollectionList() => Cells.Clear();
}
