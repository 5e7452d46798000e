namespace yxMobile;

/// <summary>The column at the right of most pages: the gacha's name, the player's points and stars, and the ways to play.</summary>
public sealed class GachaPageParts
{
    private const int Width = 360;

    public GachaPageParts(Flow row, DressUpGachaControl window)
    {
        Flow outer = row.Column("Side", Sizes.Small).Wide(Width);
        m_scrollWidget = outer.ScrollColumn("Page", Sizes.Small);
        m_pageDownArrow = outer.IconButton("PageDown", "glyph_chevron-down", size: Sizes.SmallButton).Aligned(Pivot.Centre);
        m_pageScrollTweenControl = GachaPageScrollTweenControl.Create(m_pageDownArrow, m_scrollWidget);
        m_gachaTitleLabel = Side.Text("GachaTitle", style: TextStyle.Title, tone: Tone.Title);
        m_expireLabel = Side.Text("Expire", style: TextStyle.Small, tone: Tone.Second);
        m_giftTextLabel = Side.Paragraph("Gift", style: TextStyle.Small);
        Points = Side.Row("Points", Sizes.Small);
        Points.Icon("Coin", "ICO_MONEY_MINIKX", Sizes.SmallCoin); // as in the menu, where they have no name
        m_pointLabel = Points.Text("Point").Grow();
        m_pointGetButton = Points.IconButton("GetPoints", "glyph_plus", ButtonKind.Reward, Sizes.SmallButton);
        m_pointGetButton.OnClick.Add(window.OnPointGet);
        m_gachaPoint = Side.Row("GachaPoint", Sizes.Small);
        m_gachaPointLabel = m_gachaPoint.Text("Value");
        m_gachaPoint.Text("Unit", Texts.GACHA_POINTS, TextStyle.Small, Tone.Second);
        Side.Row("RingRoom").High(1); // the focus ring of the button below keeps off the texts

        m_playButton = GachaPlayButton.Create(Side, "Play", window);
        m_playOneButton = GachaPlayButton.Create(Side, "PlayOne", window, isFixed: true);
        m_playBulkButton = GachaPlayButton.Create(Side, "PlayBulk", window, ItemGachaManager.PlayMode.BULK, isFixed: true);
        m_playGachaPointButton = GachaPlayButton.Create(Side, "PlayGachaPoint", window, ItemGachaManager.PlayMode.GACHA_POINT, isFixed: true);
        m_playLotteryButton = GachaPlayButton.Create(Side, "PlayLottery", window, ItemGachaManager.PlayMode.LOTTERY);
        foreach (GachaPlayButton play in (ReadOnlySpan<GachaPlayButton>)[m_playButton, m_playOneButton, m_playBulkButton, m_playGachaPointButton, m_playLotteryButton])
        {
            play.IsShown = false; // a page that can be played from shows its own
        }

        m_silverStarControl = GachaSilverStarControl.Create(Side);
        m_silverStarControl.getBonusButton.OnClick.Add(window.OnBonusSelectButton);
        m_probabilityButton = Side.Button("Probability", Texts.GACHA_ODDS, height: Sizes.SmallButton);
        m_probabilityButton.OnClick.Add(window.OnViewProbability);
        m_pageDownArrow.Node.Get<ZQUIKeyNavigation>()!.onUp = m_probabilityButton.Node; // keys reach what the arrow would show
        m_probabilityButton.Node.Get<ZQUIKeyNavigation>()!.onRight = m_pageDownArrow.Node; // what is collected may lie between them
        m_collectionLabel = Side.Text("CollectionCount", style: TextStyle.Small);
    }

    /// <summary>For what a page has besides.</summary>
    public Flow Side => m_scrollWidget.Content;

    public ScrollColumn m_scrollWidget { get; }

    public GachaPageScrollTweenControl m_pageScrollTweenControl { get; }

    public Label m_gachaTitleLabel { get; }

    public Label m_expireLabel { get; }

    public Label m_giftTextLabel { get; }

    /// <summary>The player's points, and the button that leads to more.</summary>
    public Flow Points { get; }

    public Label m_pointLabel { get; }

    public Button m_pointGetButton { get; }

    public Flow m_gachaPoint { get; }

    public Label m_gachaPointLabel { get; }

    /// <summary>The only way to play, unless there is a pair for one and for many.</summary>
    public GachaPlayButton m_playButton { get; }

    public GachaPlayButton m_playOneButton { get; }

    public GachaPlayButton m_playBulkButton { get; }

    public GachaPlayButton m_playGachaPointButton { get; }

    public GachaPlayButton m_playLotteryButton { get; }

    public GachaSilverStarControl m_silverStarControl { get; }

    /// <summary>Explains the chances.</summary>
    public Button m_probabilityButton { get; }

    public Button m_pageDownArrow { get; }

    public Label m_collectionLabel { get; }
}
