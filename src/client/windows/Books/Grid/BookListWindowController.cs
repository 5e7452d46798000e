/*
 * Lays pages out as icons in a clipped view of 4 by 4 cells. The owner feeds pages one by one;
 * each becomes an icon in the full list and in the shown list, which sorting and filtering rebuild
 * from the full one. Positions, arrow links, focus and selection are all indexes into the shown
 * list, so a rebuild must renew them together. A click selects an icon and raises
 * selectedIconEvent, after which the owner can ask for the page's indexes.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The book as a grid of icons. Its owner feeds it with pages, hands it the keys, and hears of the page that is chosen.</summary>
public sealed partial class BookListWindowController : BookView
{
    public const string Path = "Book/BookListWindow";

    private const int Cells = BookIconGrid.Columns * BookIconGrid.Rows, ButtonWidth = 150;

    private readonly Node _icons;
    private readonly Flow _body;
    private readonly Vector2 m_bookIconFirstPos;
    private readonly Flow _indexSort, _levelSort;
    private readonly Sprite _slideUp, _slideDown;

    /// <summary>All icons; and those of the chosen class, in their order.</summary>
    private readonly List<BookIconController> m_bookIconListAll = [], m_currentBookIconList = [];

    private BookClassFilterWindow? m_classFilterWindow;

    private BookListWindowController(Node root) : base(root.Window(Texts.MES_INDEX_MAIN_MENU_ICON_BOOK, WindowSize.Medium, "sign_book"))
    {
        _body = Window.Body.Row("Grid", Sizes.Group).Grow();
        int width = BookIconGrid.Columns * BookIconController.Width, height = BookIconGrid.Rows * BookIconController.Height;
        Node room = _body.Put(_body.Node.Add("Room").Widget().At(0, 0, width, height)).Node;
        _icons = DepthStep.Layer(room, "Icons", 1);
        Panel view = _icons.Get<Panel>()!;
        (view.Clips, view.BaseClip) = (true, new(0, 0, width, height));
        // Centre of the top left cell, measured from the middle of the room. The room is 632 by
        // 448, so this is (158 - 632) / 2 = -237 and (448 - 112) / 2 = 168.
        m_bookIconFirstPos = new((BookIconController.Width - width) / 2f, (height - BookIconController.Height) / 2f);

        Flow side = _body.Column("Side");
        _levelSort = SortButton(side, "Level", Texts.BOOK_SORT_LEVEL, DisplayKeyCode.PAD_R1, OnClickedLevelSortButton);
        _indexSort = SortButton(side, "Index", Texts.BOOK_SORT_NUMBER, DisplayKeyCode.PAD_L1, OnClickedIndexSortButton);
        // Colours both sort buttons, so it has to wait until both fields are set.
        ShowSort();
        Button filter = side.Button("Filter", Texts.BOOK_CLASSES, icon: "glyph_filter-variant", height: Sizes.SmallButton).Wide(ButtonWidth);
        filter.OnClick.Add(OnClickedFilterButton);
        filter.Node.Add(new DisplayKeyToOnClick { m_displayKeyCode = DisplayKeyCode.PAD_NORTH, m_focusCheck = this });
        _slideUp = SlideButton(side, "SlideUp", "glyph_chevron-up", () => IconListSlideUp(playAnim: true));
        _slideDown = SlideButton(side, "SlideDown", "glyph_chevron-down", () => IconListSlideDown(playAnim: true));
    }

    public enum eBookIconSortType
    {
        INDEX, LEVEL
    }

    /// <summary>Pages that were fed in, and those of them that are complete.</summary>
    public int m_bookMaxNum { get; private set; }

    public int completeNum { get; private set; }

    /// <summary>Bits of the classes whose pages are shown.</summary>
    public int classFilter { get; set; } = GameDataSet.CLASS_BIT_ALL;

    public eBookIconSortType m_currentSortType { get; private set; } = eBookIconSortType.LEVEL;

    public Action? selectedIconEvent { get; set; }

    /// <summary>Among the shown icons. The keys go there too.</summary>
    public int selectedIconIndex
    {
        get;
        set
        {
            field = value;
            SetFocus(value);
        }
    }

    /// <summary>
    /// Where the keys are, which moves with the arrows; selectedIconIndex changes only when a page
    /// is chosen.
    /// </summary>
    public int focusIndex { get; private set; }

    /// <summary>Icons that are shown.</summary>
    public int bookListNum => m_currentBookIconList.Count;

    /// <summary>
    /// Appends without sorting or filtering, so the owner has to call SortBookIcon afterwards for
    /// an ordered grid.
    /// </summary>
    [Spare]
    public void SetPageData(BookDataSet.PageDataSet page)
    {
        completeNum += page.m_completed ? 1 : 0;
        BookIconController icon = BookIconController.Create(_icons, this);
        icon.Init(page);
        icon.ChangeLabel(m_currentSortType);
        // The count before the increment is the cell: the first page gets 0, the sixth gets 5, in
        // column 1 of row 1.
        SetIconPosition(icon, m_bookMaxNum++);
        m_bookIconListAll.Add(icon);
        m_currentBookIconList.Add(icon);
        // All links are renewed, since one more icon changes where the last row wraps to.
        LinkIcons();
        if (m_bookMaxNum == 1)
        {
            SetFocus(0);
        }
    }

    [Spare]
    public void UpdateProgressState() => ShowProgress(completeNum, m_bookMaxNum);

    /// <summary>By the present criterion, from the top.</summary>
    public void SortBookIcon()
    {
        // The rebuild lays icons out as if the grid were at its top.
        m_currentLeftTopIconIndex = 0;
        SortBookIcon(m_currentSortType);
    }

    public void SortBookIcon(eBookIconSortType type)
    {
        // OrderBy is stable, so pages with equal values keep the order in which they were fed in.
        BookIconController[] sorted =
            [.. m_bookIconListAll.OrderBy(icon => type == eBookIconSortType.LEVEL ? icon.pageData.m_levelMin : icon.pageData.m_dispNo)];
        m_currentBookIconList.Clear();
        foreach (BookIconController icon in sorted)
        {
            // One shared bit is enough: a page with mask 5 shows under filter 4, but not under
            // filter 2.
            icon.Node.Active = (icon.pageData.m_classFilter & classFilter) != 0;
            if (icon.Node.Active)
            {
                // bookListNum is the next free cell, because the icon joins the list only
                // afterwards.
                SetIconPosition(icon, bookListNum);
                m_currentBookIconList.Add(icon);
                icon.ChangeLabel(type);
                icon.PlayIconAnimChangeSort();
            }
        }
        // Must be 0 before focus moves, as OnFocusIcon works out its slide from this index.
        m_currentLeftTopIconIndex = 0;
        LinkIcons();
        SetFocus(0);
    }

    [Spare]
    public void OnClickedPageIcon(BookIconController icon)
    {
        int index = m_currentBookIconList.IndexOf(icon);
        // An icon outside the shown list gives -1 and is ignored.
        if (index >= 0)
        {
            // Set before the event, so that a listener calling GetSelectedPageNum gets this page.
            selectedIconIndex = index;
            SelectedPage();
        }
    }

    public void SelectedPage() => selectedIconEvent?.Invoke();

    /// <summary>All 0 when the selected page is in no book.</summary>
    [Spare]
    public void GetSelectedPageNum(out int book, out int chapter, out int page) => (book, chapter, page) =
        m_currentBookIconList.ElementAtOrDefault(selectedIconIndex) is { } icon ? CBookWindow2.BookIndexData.Of(icon.pageData.m_uniq_id) : default;

    /// <summary>Shows or hides all but the frame.</summary>
    public void ActiveWindow(bool active) => _body.SetShown(active);

    public override void OnClickedBackButton()
    {
        // While the filter is up, back closes only the filter. The field keeps its reference after
        // that, so Live decides and not a null check.
        if (m_classFilterWindow.Live())
        {
            m_classFilterWindow.OnClickedBackButton();
        }
        else
        {
            base.OnClickedBackButton();
        }
    }

    public void OnClickedIndexSortButton() => ChangeSort(eBookIconSortType.INDEX);

    public void OnClickedLevelSortButton() => ChangeSort(eBookIconSortType.LEVEL);

    public void OnClickedFilterButton()
    {
        // Created in the window's body beside _body, so hiding _body leaves the filter visible.
        m_classFilterWindow = BookClassFilterWindow.Create(Window.Body, this);
        ActiveWindow(false);
    }

    /// <summary>The filter has closed the whole window.</summary>
    internal void CloseFromFilter() => m_closeFlag = true;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new BookListWindowController(root)));

    protected override void Frame()
    {
        // Slide does not clamp, so hiding the arrows at the ends keeps it in range. With 22 icons
        // and the first visible at 4, 20 < 22 shows the lower arrow; at 8, 24 < 22 fails and hides
        // it.
        _slideUp.Node.Active = m_currentLeftTopIconIndex > 0;
        _slideDown.Node.Active = m_currentLeftTopIconIndex + Cells < bookListNum;
    }

    private Flow SortButton(Flow side, string name, string text, DisplayKeyCode key, Action click)
    {
        Flow button = side.Row(name).On(Ground.Row).Wide(ButtonWidth).High(Sizes.SmallButton);
        button.Text("Label", text);
        button.Clickable().OnClick.Add(click);
        button.Node.Add(new DisplayKeyToOnClick { m_displayKeyCode = key, m_focusCheck = this });
        return button;
    }

    /// <summary>For hands alone: keys bring their icon into sight by themselves.</summary>
    private static Sprite SlideButton(Flow side, string name, string glyph, Action click)
    {
        Flow place = side.Row($"{name}Place").Wide(ButtonWidth).High(Sizes.TouchLeast).Holding(Pivot.Centre);
        Sprite button = place.Glyph(name, glyph, size: Sizes.SmallButton).Touch();
        button.Node.Add(new Listener { OnClick = click });
        return button;
    }

    private void ChangeSort(eBookIconSortType type)
    {
        // Pressing the active criterion again does nothing, so the grid keeps its place.
        if (m_currentSortType != type)
        {
            // Stored first, because ShowSort and SortBookIcon both read it.
            m_currentSortType = type;
            ShowSort();
            SortBookIcon();
        }
    }

    private void ShowSort()
    {
        _indexSort.Ground = m_currentSortType == eBookIconSortType.INDEX ? Ground.Chosen : Ground.Row;
        _levelSort.Ground = m_currentSortType == eBookIconSortType.LEVEL ? Ground.Chosen : Ground.Row;
    }

    private void SetFocus(int index)
    {
        focusIndex = index;
        // With an empty list or an index out of range no icon takes the keys, though focusIndex is
        // still set.
        m_currentBookIconList.ElementAtOrDefault(index)?.focus = true;
    }
}
