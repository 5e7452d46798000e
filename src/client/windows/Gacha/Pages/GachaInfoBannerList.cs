/*
 * Wraps a scrolling column and hands out its content as Rows for callers to fill; ClearBannerList
 * empties those rows but keeps the column.
 */
namespace yxMobile;

/// <summary>The rows of the other gachas.</summary>
public sealed class GachaInfoBannerList : Behaviour
{
    public required ScrollColumn Column { get; init; }

    public Flow Rows => Column.Content;

    public static GachaInfoBannerList Create(Flow flow)
    {
        ScrollColumn column = flow.ScrollColumn("InfoBannerList", Sizes.RowGap);
        return column.Node.Add(new GachaInfoBannerList { Column = column });
    }

    public void ClearBannerList() => Rows.Clear();
}
