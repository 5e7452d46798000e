/*
 * Shows the banners of other gachas and narrows them with three price tabs. A chosen tab leads to
 * Filter, which stores the mode, empties the banner list and calls the window with this page
 * again, just as entering the page does. GetPriceFilter turns the stored mode into a price.
 */
namespace yxMobile;

/// <summary>The page with the other gachas, by price.</summary>
public sealed class DressUpGachaOtherGachaListControl : DressUpGachaBaseControl
{
    private readonly TabBar _tabs;

    private DressUpGachaOtherGachaListControl(Flow page, DressUpGachaControl window) : base(window)
    {
        _tabs = page.Tabs("Prices", [Texts.GACHA_ALL, Texts.GACHA_PREMIUM, Texts.GACHA_NORMAL]); // as the modes
        // The index of the tab is cast to the mode: tab 1 becomes PREMIUM, and so a price of 300.
        _tabs.OnChange.Add(() => Filter((FilterMode)_tabs.Chosen));
        m_infoBannerList = GachaInfoBannerList.Create(page);
    }

    public enum FilterMode
    {
        ALL, PREMIUM, NORMAL
    }

    public GachaInfoBannerList m_infoBannerList { get; }

    public GachaInfoBannerList GetGachaInfoBannerList => m_infoBannerList;

    public FilterMode m_filterMode { get; private set; } = FilterMode.PREMIUM;

    public static DressUpGachaOtherGachaListControl Create(Flow pages, DressUpGachaControl window)
    {
        Flow page = pages.Column("OtherGachaList").Grow();
        return page.Node.Add(new DressUpGachaOtherGachaListControl(page, window));
    }

    [Spare]
    public void OnShowListAll() => Filter(FilterMode.ALL);

    [Spare]
    public void OnShowListPremimum() => Filter(FilterMode.PREMIUM);

    [Spare]
    public void OnShowListNormal() => Filter(FilterMode.NORMAL);

    /// <returns>Only gachas of exactly that price; 0 for all.</returns>
    public int GetPriceFilter() => m_filterMode switch { FilterMode.NORMAL => 100, FilterMode.PREMIUM => 300, _ => 0 };

    public void SetTabFocus() => _tabs.Chosen = (int)m_filterMode;

    protected override void Entered()
    {
        m_duCtrl.OnEnableDressUpGachaOtherGachaListControl(this);
        SetTabFocus();
    }

    /// <summary>
    /// Only the banners go; m_filterMode stays, so the page comes back with the same tab.
    /// </summary>
    protected override void TurnedOff() => m_infoBannerList.ClearBannerList();

    private void Filter(FilterMode mode)
    {
        // Also ends the round trip if setting the tab in SetTabFocus raises OnChange: m_filterMode
        // already holds the new mode by then.
        if (m_filterMode == mode)
        {
            return;
        }
        m_filterMode = mode;
        SetTabFocus();
        m_infoBannerList.ClearBannerList();
        m_duCtrl.OnEnableDressUpGachaOtherGachaListControl(this);
    }
}
