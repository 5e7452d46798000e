namespace yxMobile;

/// <summary>What a play has brought.</summary>
public sealed class GachaGetItemList : Behaviour
{
    public Node? m_owner;

    public required ScrollColumn Column { get; init; }

    public Flow Rows => Column.Content;

    public static GachaGetItemList Create(Flow flow, Node? owner)
    {
        ScrollColumn column = flow.ScrollColumn("GetItemList", Sizes.RowGap);
        return column.Node.Add(new GachaGetItemList { Column = column, m_owner = owner });
    }

    public void Clear() => Rows.Clear();
}
