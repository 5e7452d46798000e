/*
 * Lays out a row with banner, name, expiry, badge and stars, and hands itself to the window when
 * it is clicked. Create only builds the row; Init, SetGachaStar and SetBadgeType fill it
 * independently of each other. The public m_gachaId and m_type must be set before SetBadgeType,
 * which copies them into the badge.
 */
namespace yxMobile;

/// <summary>Another gacha that the player can go to: a row of the list, or a recommendation.</summary>
public sealed class GachaInfoElement : GachaElement
{
    private const int BannerWidth = 168, BannerHeight = 74;

    private readonly Label m_gachaNameLabel, m_gachaExpireLabel, m_starNumText;
    private readonly Flow m_gachaStar;
    private readonly Sprite m_btnGetBonusUp;

    private GachaInfoElement(Flow row, DressUpGachaControl window)
    {
        Banner = GachaBannerControl.Create(row, "ListBanner", BannerWidth, BannerHeight);
        Flow texts = row.Column("Texts", Sizes.Hair).Grow();
        m_gachaNameLabel = texts.Text("Name");
        m_gachaExpireLabel = texts.Text("Expire", style: TextStyle.Small, tone: Tone.Second);
        m_badgeControl = GachaBadgeControl.Create(row);
        m_gachaStar = row.Row("Stars", Sizes.Small);
        m_btnGetBonusUp = m_gachaStar.Glyph("Bonus", "glyph_gift", Tone.Good);
        m_starNumText = m_gachaStar.Text("Count");
        ListenTo(row, () => window.OnGachaInfoBannerClick(this));
    }

    public GachaBannerControl Banner { get; }

    public GachaBadgeControl m_badgeControl { get; }

    public ItemGachaManager.GachaType m_type = ItemGachaManager.GachaType.NONE;
    public string m_gachaId = "";
    public bool m_byRandomBanner;

    public static GachaInfoElement Create(Flow flow, string name, DressUpGachaControl window)
    {
        Flow row = flow.Row(name).On(Ground.Row).Padded(Sizes.Small, Sizes.Small).Grow();
        return row.Node.Add(new GachaInfoElement(row, window));
    }

    public void Init(string gachaName, string gachaExpire, bool byRandomBanner)
    {
        (m_gachaNameLabel.Text, m_gachaExpireLabel.Text, m_byRandomBanner) = (gachaName, gachaExpire, byRandomBanner);
        // An empty expiry text hides its label.
        m_gachaExpireLabel.SetShown(gachaExpire.Length > 0);
    }

    /// <summary>
    /// The gift and the count lie inside the star row, so with showStar false neither is seen,
    /// whatever bonusGet says.
    /// </summary>
    public void SetGachaStar(bool showStar, int sliverNum, bool bonusGet)
    {
        m_gachaStar.SetShown(showStar);
        m_btnGetBonusUp.SetShown(bonusGet);
        m_starNumText.Text = GachaSilverStarControl.WithCount(Texts.GACHA_STARS, sliverNum);
    }

    /// <summary>
    /// The badge gets the id and type as they are at this call; after changing either, call this
    /// again.
    /// </summary>
    public void SetBadgeType(bool badge, bool premiumGacha, bool enableFreePlayFlag, int[]? gachaTicketIdList)
    {
        (m_badgeControl.m_gachaId, m_badgeControl.m_itemGachaType) = (m_gachaId, m_type);
        m_badgeControl.SetGachaTicketIdList(gachaTicketIdList);
        // The first match wins: without badge it is OTHER, and a free play goes before premium.
        // With all three flags true the result is ITEM_GACHA_WITH_FREE_ONE.
        m_badgeControl.m_gachaType = !badge ? GachaBadgeControl.GachaType.OTHER
            : enableFreePlayFlag ? GachaBadgeControl.GachaType.ITEM_GACHA_WITH_FREE_ONE
            : premiumGacha ? GachaBadgeControl.GachaType.ITEM_GACHA_PREMIUM_WO_FREE_ONE
            : GachaBadgeControl.GachaType.ITEM_GACHA_NORMAL_WO_FREE_ONE;
    }
}
