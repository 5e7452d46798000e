/*
 * Keeps two grids of icons that are made once per CreateEmoteIcons and then refilled in place. The
 * favourites are filled at once and again after a slot changes. The history icons get their emotes
 * later, when the frame's LateFrame calls SetHistoryEmoteIcons.
 */
namespace yxMobile;

/// <summary>The page of the favourite slots, above the emotes that were used last.</summary>
public sealed class EmoteHistoryWindow : EmoteIconWindow
{
    public const int Columns = 5;

    private readonly Flow m_favoriteGrid, m_historyGrid;
    private readonly List<EmoteIcon> m_favoriteEmoteIcons = [], m_historyEmoteIcons = [];

    internal EmoteHistoryWindow(Flow page, LeftLogEmoteFlame2 frame) : base(LeftLogEmoteFlame2.EmoteTabType.History, frame)
    {
        Flow column = page.ScrollColumn("Scroll", Sizes.Hair).Content.Padded(Sizes.Hair, 0);
        column.Text("FavoriteTitle", Texts.MES_INDEX_EMOTE_FAVORITE_WINDOW_TITLE, TextStyle.Small, Tone.Title);
        m_favoriteGrid = column.Grid(Columns, "Favorites");
        column.Text("HistoryTitle", Texts.CHAT_EMOTES_RECENT, TextStyle.Small, Tone.Title);
        m_historyGrid = column.Grid(Columns, "History");
    }

    public override void CreateEmoteIcons(CharacterEmoteDataSet emotes)
    {
        // There is one icon per favourite slot, while the history gets as many icons as can be
        // saved, so that later fills need no new ones.
        Make(m_favoriteGrid, m_favoriteEmoteIcons, emotes.GetFavoriteList().Count);
        Make(m_historyGrid, m_historyEmoteIcons, CharacterEmoteDataSet.MAX_SAVE_EMOTE_HISTORY);
        SetFavoriteEmoteIcons(emotes.GetFavoriteEmoteDataList());
    }

    public void SetFavoriteEmoteIcons(List<EmoteData> emoteDatas) => Fill(m_favoriteEmoteIcons, emoteDatas);

    public void SetHistoryEmoteIcons(List<EmoteData> emoteDatas) => Fill(m_historyEmoteIcons, emoteDatas);

    private void Make(Flow grid, List<EmoteIcon> icons, int count)
    {
        // The grid and the list are emptied together; icons[i] below relies on the list starting
        // at zero.
        grid.Clear();
        icons.Clear();
        for (int i = 0; i < count; i++)
        {
            icons.Add(MakeIcon(grid.Row($"Icon{i}")));
            icons[i].Node.Add<ZQUIVrDragScrollView>();
        }
    }

    private void Fill(List<EmoteIcon> icons, List<EmoteData> emotes)
    {
        for (int i = 0; i < icons.Count; i++)
        {
            // With 5 icons and 3 emotes, icons 0 to 2 are bound and 3 and 4 are hidden. Emotes
            // beyond the number of icons are left out.
            icons[i].SetShown(i < emotes.Count);
            if (i < emotes.Count)
            {
                Bind(icons[i], emotes[i]);
            }
        }
    }
}
