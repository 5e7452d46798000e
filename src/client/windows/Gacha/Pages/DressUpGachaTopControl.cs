/*
 * Builds the first page of the window and decides which of its views is seen. The three views
 * share one pile, and m_viewModeList holds the order in which the player turns through them.
 * Arrows and swipes become an index into that list, which ends in ChangeViewMode(ViewMode, bool),
 * the one place that sets m_viewMode; ShowPage then brings the title, views, arrows and dots into
 * line with it. SetupViewModeList must run before any turning works, since the list starts empty.
 * Entered marks the page as fresh, and the next Frame starts the previews.
 */
using static yxMobile.DressUpGachaTopControl.ViewMode;

namespace yxMobile;

/// <summary>The first page: the banner, the line-up and the characters in prizes stand side by side, and the player turns between them.</summary>
public sealed partial class DressUpGachaTopControl : DressUpGachaBaseControl
{
    private const int ViewWidth = 560, ViewHeight = 476, TryOnWidth = 180, CollectionColumns = 4;

    private readonly Node m_mainBanner;
    private readonly Flow _views;
    private readonly Button m_btnChangeViewLeft, m_btnChangeViewRight, m_collectionButton, _detailButton;
    private readonly GachaPageDotControl m_pageDot;

    /// <summary>
    /// Empty until SetupViewModeList runs; LastPage is then -1 and FindViewModeIndex gives -1 for
    /// all modes.
    /// </summary>
    private ViewMode[] m_viewModeList = [];
    /// <summary>
    /// Set by Entered and cleared by the next Frame, so the two previews start over once per visit
    /// to the page.
    /// </summary>
    private bool m_update1st = true;

    private DressUpGachaTopControl(Flow page, DressUpGachaControl window) : base(window)
    {
        Flow left = page.Column("Views").Grow();
        _views = left.Pile("Pages").High(ViewHeight);
        Banner = GachaBannerControl.Create(_views, "MainBanner", ViewWidth, ViewHeight - Sizes.Group, window.OnEnableGachaBannerControl).Aligned(Pivot.Centre);
        m_mainBanner = Banner.Node;
        m_lineupView = GachaPrizeListViewControl.Create(_views, window, TryOnWidth, ViewHeight - Sizes.SmallButton - 3 * Sizes.Base);
        m_charaView = CreateCharaView();
        // The preview gets just the method's name as text, so the CheckFocus methods have no
        // direct call here. They must stay on this class and keep their CheckFocusResult
        // parameter.
        AskForFocus(m_lineupView.Preview.Control, nameof(CheckFocus_LineupView));
        AskForFocus(m_charaView.Preview.Control, nameof(CheckFocus_CharaView));
        // One view covers the pile at a time, so the banner, the line-up and the characters need a
        // PageSwipe apiece. The first action, run by a drag towards positive X, goes back one
        // page.
        foreach (Widget view in (Widget[])[Banner.m_uiTexture, m_lineupView.Node.Get<Widget>()!, m_charaView.Node.Get<Widget>()!])
        {
            view.Touch();
            view.Node.Add(new PageSwipe(() => TurnBySwipe(-1), () => TurnBySwipe(1)));
        }
        Flow turning = left.Row("Turning", Sizes.BetweenButtons);
        m_btnChangeViewLeft = Arrow(turning, "Left", "glyph_arrow-left", OnViewChangeLeft);
        turning.Space();
        PrizesButton = turning.Button("PrizeList", Texts.GACHA_PRIZES, height: Sizes.SmallButton);
        PrizesButton.OnClick.Add(window.OnOpenPrizeList);
        m_pageDot = GachaPageDotControl.Create(turning);
        _detailButton = turning.Button("Details", Texts.GACHA_DETAILS, height: Sizes.SmallButton);
        _detailButton.OnClick.Add(window.OnSiteDetail);
        turning.Space();
        m_btnChangeViewRight = Arrow(turning, "Right", "glyph_arrow-right", OnViewChangeRight);
        // Parts must exist before the next lines, which put the collection button and grid into
        // its Side column.
        Parts = new(page, window);
        m_collectionButton = Parts.Side.Button("Collection", Texts.GACHA_COLLECTION_SHOW, height: Sizes.SmallButton);
        m_collectionButton.OnClick.Add(OnClickCollection);
        m_collectionControl = GachaCollectionControl.Create(Parts.Side, CollectionColumns);
    }

    /// <summary>
    /// These values are not page positions: MainBanner is 0 here but stands at index 1 in
    /// m_viewModeList. Go through FindViewModeIndex instead of casting.
    /// </summary>
    public enum ViewMode
    {
        MainBanner, LineupView, CharaView
    }

    public ItemGachaManager.GachaType m_gachaType { get; private set; }

    /// <summary>Leads to a page from which nobody can play.</summary>
    public Button PrizesButton { get; }

    public ViewMode m_viewMode { get; private set; }

    public GachaBannerControl Banner { get; }

    public GachaPrizeListViewControl m_lineupView { get; }

    public GachaChara3DView m_charaView { get; }

    private int LastPage => m_viewModeList.Length - 1;

    public static DressUpGachaTopControl Create(Flow pages, DressUpGachaControl window)
    {
        Flow page = pages.Row("Top", Sizes.Group).Grow();
        return page.Node.Add(new DressUpGachaTopControl(page, window));
    }

    /// <param name="enableCharaPreview">There are characters to show.</param>
    public void SetupViewModeList(ViewMode viewMode, bool enableCharaPreview)
    {
        // The banner stands in the middle, with the line-up to its left. Without characters the
        // list has two pages, and ChangeViewMode relies on that length to refuse CharaView.
        m_viewModeList = enableCharaPreview ? [LineupView, MainBanner, CharaView] : [LineupView, MainBanner];
        m_pageDot.Init(m_viewModeList.Length);
        // Forced, because m_viewMode may already equal the wanted mode, and the models must still
        // be set up for the new list.
        ChangeViewMode(viewMode, force: true);
    }

    public void ChangeViewMode(ViewMode viewMode) => ChangeViewMode(viewMode, force: false);

    public void ChangeViewMode(ViewMode viewMode, bool force)
    {
        // With a two-page list a wish for CharaView becomes MainBanner. This comes before the
        // comparison, so asking for CharaView while on the banner counts as no change.
        viewMode = viewMode == CharaView && m_viewModeList.Length < 3 ? MainBanner : viewMode;
        bool changes = force || viewMode != m_viewMode;
        m_viewMode = viewMode;
        if (changes)
        {
            if (viewMode == CharaView)
            {
                m_charaView.Init();
            }
            SetupViewModel(createModel: false);
        }
        // Runs even when the mode stays the same, so any call closes the collection grid and
        // redraws the page state.
        ShowCollectionGrid(false);
        ShowPage();
        if (changes && viewMode == LineupView)
        {
            m_lineupView.Init(); // once it is there
        }
    }

    /// <summary>
    /// Indices outside the list are ignored, so turning stops at both ends and does not wrap: from
    /// page 0, a step left asks for -1 and nothing happens.
    /// </summary>
    public void ChangeViewMode(int index)
    {
        if (m_viewModeList.Length == 0)
        {
            m_btnChangeViewLeft.SetShown(false);
            m_btnChangeViewRight.SetShown(false);
        }
        else if (index >= 0 && index <= LastPage)
        {
            ChangeViewMode(m_viewModeList[index]);
        }
    }

    public void OnViewChangeLeft() => ChangeViewMode(FindViewModeIndex(m_viewMode) - 1);

    public void OnViewChangeRight()
    {
        // An unknown mode has index -1, and -1 + 1 would wrongly open page 0. The left turn needs
        // no such test, as -2 is out of range anyway.
        if (FindViewModeIndex(m_viewMode) is >= 0 and var index)
        {
            ChangeViewMode(index + 1);
        }
    }

    /// <returns>-1 when it is not among the pages.</returns>
    public int FindViewModeIndex(ViewMode viewMode) => Array.IndexOf(m_viewModeList, viewMode);

    public void SetGachaType(ItemGachaManager.GachaType type)
    {
        // ShowPage reads this for the title of the line-up but is not called from here, so set the
        // type before turning to a page.
        m_gachaType = type;
        m_lineupView.SetGachaType(type);
        // A missing data set makes the comparison false, which hides the button just as an empty
        // address does.
        _detailButton.SetShown(Gachas.getItemGachaDataSet(type)?.m_siteDetailPageUrl.Length > 0);
        m_collectionButton.SetShown(type != ItemGachaManager.GachaType.LOTTERY); // its prizes are not collected
    }

    public void OnClickCollection() => ShowCollectionGrid(!m_collectionControl!.Node.Active);

    public void SyncPrizeListCheckedFromControl(KeyValuePair<int, int> pair)
    {
        // On the other views the change is dropped here and not kept for later.
        if (m_viewMode == LineupView)
        {
            m_lineupView.SyncPrizeListCheckedFromControl(pair);
        }
    }

    public void OnReleaseAllEquipFromControl()
    {
        if (m_viewMode == LineupView)
        {
            m_lineupView.ClearLineupListCheckedElementAll();
        }
    }

    /// <summary>
    /// The answer goes into the object passed in. Testing the mode as well keeps the preview of a
    /// hidden view from claiming the focus.
    /// </summary>
    public void CheckFocus_LineupView(CheckFocusResult result) => result.result = m_viewMode == LineupView && CheckFocus();

    public void CheckFocus_CharaView(CheckFocusResult result) => result.result = m_viewMode == CharaView && CheckFocus();

    protected override void Entered()
    {
        m_update1st = true;
        DetachModels();
        m_duCtrl.OnEnableDressUpGachaTopControl(this);
        RunTutorial();
        ShowCollectionGrid(false);
    }

    protected override void Frame()
    {
        if (m_update1st)
        {
            m_update1st = false;
            m_lineupView.Init();
            m_charaView.Init();
        }
        SetupModelsOnce();
    }

    protected override void TurnedOff()
    {
        m_collectionControl!.ClearCollectionList();
        m_duCtrl.TitleBar.SetupTitleBGLabel(); // the next page has no title of its own
        Gachas.hideViewModelAll();
        EndBalloon();
    }

    /// <summary>It keeps its room while it is hidden.</summary>
    private static Button Arrow(Flow row, string name, string icon, Action click)
    {
        Button arrow = row.Row($"{name}Room").Wide(Sizes.TouchLeast).High(Sizes.TouchLeast).IconButton(name, icon);
        arrow.OnClick.Add(click);
        return arrow;
    }

    private void AskForFocus(CharaViewControl preview, string question)
    {
        preview.SetFocusCheckFrame(this);
        preview.focusCheckMethodName = question;
    }

    private void TurnBySwipe(int by)
    {
        if (!IsGuided)
        {
            ChangeViewMode(FindViewModeIndex(m_viewMode) + by);
        }
    }

    private void ShowPage()
    {
        switch (m_viewMode)
        {
            case LineupView:
                m_duCtrl.TitleBar.SetLabel(m_gachaType == ItemGachaManager.GachaType.SPECIAL ? Texts.GACHA_PRIZES_SPECIAL : Texts.GACHA_PRIZES);
                break;
            case CharaView:
                m_duCtrl.TitleBar.SetLabel(Texts.GACHA_PRIZES_WORN);
                break;
            default:
                m_duCtrl.TitleBar.SetupTitleBGLabel();
                break;
        }
        m_mainBanner.Active = m_viewMode == MainBanner;
        m_lineupView.SetShown(m_viewMode == LineupView);
        m_charaView.SetShown(m_viewMode == CharaView);
        int index = FindViewModeIndex(m_viewMode);
        // Noted before the arrows change, because an arrow that gets hidden can no longer keep the
        // key focus. Turning left from index 1 to 0 hides the left arrow, so the focus moves to
        // the right one.
        Node? pressed = EventCamera.NavTarget is { } keys && (keys == m_btnChangeViewLeft.Node || keys == m_btnChangeViewRight.Node) ? keys : null;
        m_btnChangeViewLeft.SetShown(index > 0);
        m_btnChangeViewRight.SetShown(index < LastPage);
        if (pressed is { Active: false })
        {
            ZQUIKeyNavigation.SetFocus(index > 0 ? m_btnChangeViewLeft : m_btnChangeViewRight); // the way back
        }
        m_btnChangeViewLeft.IsEnabled = m_btnChangeViewRight.IsEnabled = !IsGuided;
        // An index of -1 leaves all dots unlit.
        m_pageDot.SetLighting(index);
    }

    private void ShowCollectionGrid(bool shown)
    {
        m_collectionControl!.Cells.SetShown(shown);
        m_collectionButton.SetText(shown ? Texts.GACHA_COLLECTION_HIDE : Texts.GACHA_COLLECTION_SHOW);
    }
}
