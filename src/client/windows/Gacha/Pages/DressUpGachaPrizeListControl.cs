/*
 * Lays out the whole line-up and the Parts in one row. Whenever the page is entered, it reports to
 * the window first and then initialises the list.
 */
namespace yxMobile;

/// <summary>The page with the whole line-up.</summary>
public sealed class DressUpGachaPrizeListControl : DressUpGachaBaseControl
{
    private DressUpGachaPrizeListControl(Flow page, DressUpGachaControl window) : base(window)
    {
        PrizeList = GachaPopupPrizeList.Create(page.Column("LineUp").Grow(), window);
        Parts = new(page, window);
    }

    public GachaPopupPrizeList PrizeList { get; }

    public static DressUpGachaPrizeListControl Create(Flow pages, DressUpGachaControl window)
    {
        Flow page = pages.Row("PrizeList", Sizes.Group).Grow();
        return page.Node.Add(new DressUpGachaPrizeListControl(page, window));
    }

    protected override void Entered()
    {
        // Hands the window this page, and with it PrizeList, before the list's own Init runs.
        m_duCtrl.OnEnableDressUpGachaPrizeListControl(this);
        PrizeList.Init();
    }
}
