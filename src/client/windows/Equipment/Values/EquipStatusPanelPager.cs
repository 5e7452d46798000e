/*
 * Builds a row of two arrows with a page label between them; the arrows call the base class's
 * Previous and Next, and Show rewrites the label and hides the whole row for a single page.
 */
namespace yxMobile;

/// <summary>Turns the pages of a part of the status panel.</summary>
public sealed class EquipStatusPanelPager : ContentPagerBase
{
    private readonly Flow _row;
    private readonly Label _page;

    private EquipStatusPanelPager(Flow row)
    {
        _row = row;
        row.IconButton("PagePrevious", "glyph_chevron-left", size: Sizes.SmallButton).OnClick.Add(Previous);
        _page = row.Text("Page", style: TextStyle.Small);
        row.IconButton("PageNext", "glyph_chevron-right", size: Sizes.SmallButton).OnClick.Add(Next);
    }

    public static EquipStatusPanelPager On(Flow parent)
    {
        Flow row = parent.Row("Pages", Sizes.Small).Aligned(Pivot.Centre);
        return row.Node.Add(new EquipStatusPanelPager(row));
    }

    /// <summary>One page needs no arrows.</summary>
    public void Show(int page, int pages)
    {
        // Pages are counted from 0 inside, so page 0 of 3 reads "1 / 3".
        _page.Text = $"{page + 1} / {pages}";
        _row.SetShown(pages > 1);
    }
}
