namespace yxMobile;

/// <summary>Builds what most pages of the gacha have in common: a column with the gacha's name, the player's stars and points, and the ways to play.</summary>
internal static class GachaPageParts
{
    private const int Width = 388;

    /// <param name="plays">The player can play from this page.</param>
    public static Flow Build(DressUpGachaBaseControl page, Flow row, bool plays = true)
    {
        Flow outer = row.Column("Side", Sizes.Small).Wide(Width);
        ScrollColumn column = outer.ScrollColumn("Page", Sizes.Small);
        Flow side = column.Content;
        page.m_scrollWidget = column;
        page.m_pageDownArrow = outer.IconButton("PageDown", "glyph_chevron-down", size: Sizes.SmallButton).Aligned(Pivot.Centre);
        page.m_pageScrollTweenControl = GachaPageScrollTweenControl.Create(page.m_pageDownArrow, column);
        page.m_gachaTitleLabel = side.Text("GachaTitle", style: TextStyle.Title, tone: Tone.Title);
        page.m_expireLabel = side.Text("Expire", style: TextStyle.Small, tone: Tone.Second);
        page.m_giftTextLabel = side.Paragraph("Gift", style: TextStyle.Small);

        Flow points = side.Row("Points", Sizes.Small);
        page.m_pointLabel = points.Text("Point").Grow();
        page.m_pointGetButton = points.IconButton("GetPoints", "glyph_plus", ButtonKind.Reward, Sizes.SmallButton);
        Flow gachaPoints = side.Row("GachaPoint", Sizes.Small);
        page.m_gachaPoint = gachaPoints.Node;
        gachaPoints.Text("Caption", Texts.GACHA_POINTS, TextStyle.Small, Tone.Second);
        page.m_gachaPointLabel = gachaPoints.Text("Value");

        if (plays)
        {
            page.m_playButton = Play(GachaPlayButton.Create(side, "Play", page.m_owner));
            page.m_playOneButton = Play(GachaPlayButton.Create(side, "PlayOne", page.m_owner, isFixed: true));
            page.m_playBulkButton = Play(GachaPlayButton.Create(side, "PlayBulk", page.m_owner, ItemGachaManager.PlayMode.BULK, isFixed: true));
            page.m_playGachaPointButton = Play(GachaPlayButton.Create(side, "PlayGachaPoint", page.m_owner, ItemGachaManager.PlayMode.GACHA_POINT, isFixed: true));
            page.m_playLotteryButton = Play(GachaPlayButton.Create(side, "PlayLottery", page.m_owner, ItemGachaManager.PlayMode.LOTTERY));
        }

        page.m_silverStarControl = GachaSilverStarControl.Create(side);
        page.m_silverStarControl.getBonusButton.OnClick.Add(() => page.m_owner?.Tell("OnBonusSelectButton", page.m_silverStarControl.getBonusButton.Node));
        page.m_probabilityButton = side.Button("Probability", Texts.GACHA_ODDS, height: Sizes.SmallButton);
        page.m_probabilityButton.OnClick.Add(() => page.m_owner?.Tell("OnViewProbability"));
        page.m_pageDownArrow.Node.Get<ZQUIKeyNavigation>()!.onUp = page.m_probabilityButton.Node; // keys reach what the arrow would show
        page.m_collectionLabel = side.Text("CollectionCount", style: TextStyle.Small);
        return side;

        Node Play(GachaPlayButton button)
        {
            button.Button.OnClick.Add(() => page.m_owner?.Tell("OnPlayButton", button.Node));
            return button.Node;
        }
    }
}
