/*
 * Shows emotes on pages that scroll sideways, with a hidden panel of favourite slots above them.
 * Init rebuilds the pages and the slots from the character's emotes and returns to the remembered
 * page. A click on an emote plays it, or in edit mode picks it: StartEditMode keeps its id in m_id
 * and opens the slots, and a click on a slot writes that id there and sends the favourites. Arrows
 * and controller focus change the page through PageSet, and centring by the scroll view ends in
 * OnCenter as well, so title and page index stay together.
 */
using static yxMobile.EmoteGroup;

namespace yxMobile;

/// <summary>The older emote frame, which a developer's switch brings back: pages of twelve names, the favourites first.</summary>
public sealed class LeftLogEmoteFlame : EmoteFlame
{
    /// <summary>
    /// Four rows hold a full page: LIST_MAX is 12 and there are 3 columns.
    /// </summary>
    private const int PageWidth = Width - 2 * Inside, PageHeight = 4 * (Sizes.SmallButton + Sizes.Small);

    private readonly Label m_title, m_modeChangeButton2, m_emotefavtip;
    private readonly ScrollView m_ScrollView;
    private readonly CentreSnap m_Grid;
    private readonly Flow m_editfavoriteobj, m_favoriteGrid;
    private readonly List<EmoteGroup> m_emoteGroupList = [];
    private BtnEmoteSelect? m_selectItem, m_editmode_selectitem;
    private bool m_isEditMode;

    /// <summary>The emote that was picked for a slot.</summary>
    private int m_id;

    private LeftLogEmoteFlame(Slide slide, MainScreen_LeftLogChat panel) : base(slide, panel)
    {
        Flow column = slide.Column(Width);
        m_editfavoriteobj = column.Column("EditFavorites", Sizes.Small).On(Ground.Ink).Padded(Inside, Sizes.Base);
        Flow editHead = m_editfavoriteobj.Row("Head").Padded(Sizes.Small, 0);
        editHead.Text("Title", Texts.MES_INDEX_EMOTE_FAVORITE_WINDOW_TITLE, tone: Tone.Title).Grow();
        LeftLogChatFlame.SmallButton(editHead, "CloseEdit", "glyph_close").OnClick.Add(Close_Editmode);
        m_emotefavtip = m_editfavoriteobj.Row("TipRow").Padded(Sizes.Small, 0).Paragraph("Tip", style: TextStyle.Small);
        m_favoriteGrid = m_editfavoriteobj.Column("Slots").Holding(Pivot.Top);

        Flow window = column.Column("Plate", Sizes.Small).On(Ground.Ink).Padded(Inside, Sizes.Base);
        Flow head = window.Row("Head", Sizes.Hair).Padded(Sizes.Hair, 0);
        LeftLogChatFlame.SmallButton(head, "PageLeft", "glyph_chevron-left").OnClick.Add(() => PageMove(-1));
        m_title = head.Text("Title", tone: Tone.Title).Grow().Aligned(Pivot.Centre);
        LeftLogChatFlame.SmallButton(head, "PageRight", "glyph_chevron-right").OnClick.Add(() => PageMove(1));
        m_modeChangeButton2 = head.Text("Editing", Texts.CHAT_EMOTES_EDITING, TextStyle.Small, Tone.Good);
        LeftLogChatFlame.SmallButton(head, "Edit", "glyph_star").OnClick.Add(OnChange);

        Widget area = window.Put(window.Node.Add("Pages").Widget().At(0, 0, PageWidth, PageHeight).Touch());
        Widgets.Panel clip = area.Node.Add("Scroll").Panel(1).At(0, 0, PageWidth, PageHeight);
        clip.Clips = true;
        clip.Node.Add(new DepthStep { By = 1 });
        m_ScrollView = clip.Node.Add(new ScrollView { Moves = Axes.Horizontal });
        area.Node.Add(new DragForward { ScrollView = m_ScrollView });
        m_Grid = clip.Node.Add("Grid").Add(new CentreSnap { OnCentre = OnCenter });
        // No pages exist yet, so this only hides the editing label and the slot panel; both must
        // have been built above.
        SetEditMode(false);
    }

    /// <summary>
    /// The index lives in Game.m_MessageUI and not in the frame, so Init can return to the same
    /// page after a rebuild. It may then exceed the new number of pages, which PageSet clamps.
    /// </summary>
    private static int PageIndex
    {
        get => Game.m_MessageUI.EmotePageIndex;
        set => Game.m_MessageUI.EmotePageIndex = value;
    }

    /// <param name="corner">The lower left corner of the chat panel.</param>
    public static LeftLogEmoteFlame Create(Node corner, MainScreen_LeftLogChat panel)
    {
        Slide slide = Slide.Create(corner, "EmotePages", above: 1);
        return slide.Node.Add(new LeftLogEmoteFlame(slide, panel));
    }

    /// <summary>The favourites, then all emotes. After a full page there is always another.</summary>
    public static List<EmoteGroupData> MakePages(CharacterEmoteDataSet emotes)
    {
        const int Most = EmoteGroupData.LIST_MAX;
        List<EmoteData> all = [.. emotes.GetCharacterEmoteDataList().Values];
        // Integer division plus one gives the number of list pages: 0 emotes make one empty page,
        // 25 make three (12, 12 and 1), and 24 also make three, the last one empty. With the
        // favourites in front there are at least two pages, so PageSet has something to clamp to
        // after Init.
        return
        [
            new(Texts.MES_INDEX_EMOTE_FAVORITE_WINDOW_TITLE, emotes.GetFavoriteEmoteDataList()),
            .. Enumerable.Range(0, all.Count / Most + 1)
                .Select(n => new EmoteGroupData($"{Texts.MES_INDEX_SCREENSHOT_EMOTE} {n + 1}", [.. all.Skip(n * Most).Take(Most)])),
        ];
    }

    public override void Close()
    {
        SetEditMode(false);
        base.Close();
    }

    public override void FocusSet(bool set)
    {
        if (set)
        {
            // Init destroys the old buttons, so the remembered one counts only while it is live.
            // Otherwise the focus goes to a button of the current page.
            ZQUIKeyNavigation.SetFocus(m_selectItem.Live() ? m_selectItem : m_emoteGroupList.ElementAtOrDefault(PageIndex)?.Node.GetBelow<BtnEmoteSelect>());
        }
    }

    /// <summary>Turns the editing of the favourites on or off.</summary>
    public void OnChange() => SetEditMode(!m_isEditMode);

    /// <summary>
    /// Needs the pages from Init, because Math.Clamp throws when the upper bound is -1. An index
    /// past either end stops at the first or last page, so PageMove(-1) on page 0 stays there.
    /// </summary>
    public void PageSet(int index)
    {
        Node page = m_emoteGroupList[Math.Clamp(index, 0, m_emoteGroupList.Count - 1)].Node.Parent!;
        m_Grid.CentreOn(page);
        // Called directly, so that the title and PageIndex are right as soon as PageSet returns;
        // the next PageMove counts from that index.
        OnCenter(page);
    }

    public void PageMove(int move) => PageSet(PageIndex + move);

    protected override void Init()
    {
        // Each EmoteGroup sits on the grid inside its page column, so the parent has to be
        // destroyed to remove the whole page.
        m_emoteGroupList.ForEach(static page => Scene.DestroyNow(page.Node.Parent));
        m_emoteGroupList.Clear();
        List<EmoteGroupData> pages = MakePages(m_characterEmoteDataSet);
        foreach ((int n, EmoteGroupData data) in pages.Index())
        {
            Flow page = Flow.ColumnOn(m_Grid.Node, $"ListItem_{n}").Wide(PageWidth).High(PageHeight).Padded(Sizes.Hair, Sizes.Hair);
            page.Host = m_editfavoriteobj;
            // Pages lie side by side: page 0 at the left edge, page 2 two page widths to the
            // right.
            page.Node.LocalPosition = new(n * PageWidth, 0, 0);
            m_emoteGroupList.Add(EmoteGroup.Create(page.Grid(Columns), n, data, (button, _) =>
            {
                // Buttons cover much of the page, so each one passes drags on to the scroll view.
                button.Node.Add(new DragForward { ScrollView = m_ScrollView });
                button.SetAction = emote => OnClickButtonEmoteSelect(button, emote);
                button.MovePageAction = () => PageSet(n);
                button.FoucusAction = focused => m_selectItem = focused;
            }));
            page.Arrange();
        }
        m_favoriteGrid.Clear();
        // This group stays out of m_emoteGroupList, so it is neither a page to scroll to nor
        // marked in edit mode. The button's position in pages[0] becomes the index into
        // GetFavoriteList, so both lists must keep the same order.
        EmoteGroup.Create(m_favoriteGrid.Grid(Columns, "ListItem"), 0, pages[0], (button, slot) => button.SetAction = _ => OnClickButtonSelect(slot));
        PageSet(PageIndex);
    }

    private void OnCenter(Node target)
    {
        // The target must be a page column, with its EmoteGroup somewhere below it.
        EmoteGroup page = target.GetBelow<EmoteGroup>(true)!;
        (m_title.Text, PageIndex) = (page.Data.m_Title, page.PageIndex);
    }

    private void SetEditMode(bool on)
    {
        m_isEditMode = on;
        m_modeChangeButton2.SetShown(on);
        // A null list clears the mark on every button, which is how leaving edit mode removes the
        // stars.
        m_emoteGroupList.ForEach(page => page.SetChildrenEmoteID(on ? m_characterEmoteDataSet.GetFavoriteList() : null));
        Pick(null);
    }

    private void Pick(BtnEmoteSelect? button)
    {
        // The old button is unmarked before the new one is marked, so picking the same button
        // twice leaves it marked. It may have been destroyed by Init in the meantime, hence the
        // test.
        if (m_editmode_selectitem.Live())
        {
            m_editmode_selectitem.SetHasSelected(false);
        }
        m_editmode_selectitem = button;
        button?.SetHasSelected(true);
        m_editfavoriteobj.SetShown(button is not null);
    }

    private void OnClickButtonEmoteSelect(BtnEmoteSelect button, EmoteData data)
    {
        if (m_isEditMode)
        {
            StartEditMode(button, data);
        }
        else
        {
            Game.StartEmote(data.EmoteId);
        }
    }

    private void StartEditMode(BtnEmoteSelect button, EmoteData data)
    {
        // Pick opens the slot panel, and only then is the focus sent into it.
        Pick(button);
        m_id = data.EmoteId;
        m_emotefavtip.Text = Texts.MES_INDEX_EMOTE_REGIST_WINDOW_MESSAGE.Replace("<EMOTE_NAME>", data.Name);
        ZQUIKeyNavigation.SetFocusFindChild(m_favoriteGrid.Node);
    }

    /// <summary>Here one emote may sit in several slots.</summary>
    private void OnClickButtonSelect(int obj_index)
    {
        // Writes without looking for the emote elsewhere: with slots 5, 7, 9 and m_id 7, a click
        // on slot 0 gives 7, 7, 9. LeftLogEmoteFlame2.PutIntoSlot would swap instead.
        // SendFavorites comes after the write so that it sees the new list.
        m_characterEmoteDataSet.GetFavoriteList()[obj_index] = m_id;
        m_characterEmoteDataSet.SendFavorites();
        Game.EmoteDataDisplayUpdate();
        Close_Editmode();
    }

    /// <summary>
    /// Hands over to the panel's emote click; the edit mode itself is ended by Close or OnChange.
    /// </summary>
    private void Close_Editmode() => Panel.OnClick_Emote();
}
