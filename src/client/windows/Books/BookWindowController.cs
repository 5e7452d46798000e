using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The pages of the adventure books as a list, and beside it the chosen page.</summary>
public sealed partial class BookWindowController : BookView
{
    public const string Path = "Book/New/BookWindow";

    private const int VR_ITEM_HEIGHT = 88, ListWidth = 500, MarkSize = 12;

    private readonly ItemList<CBookWindow2.BookIndexData> _list;
    private readonly BookInformation m_bookInfo;
    private readonly BookSort m_sort;
    private readonly BookFilterDialog m_classFilterWindow;

    /// <summary>Shown while the list holds the pages of one class only.</summary>
    private readonly Flow m_filterOn;

    private int m_selectedItemIndex;

    private BookWindowController(Node root) : base(root.Window(Texts.MES_INDEX_MAIN_MENU_ICON_BOOK, WindowSize.Large, "sign_book"))
    {
        (Flow left, Flow detail) = Window.Body.ListAndDetail(listWidth: ListWidth);
        Flow bar = left.Row("Bar", Sizes.Small);
        m_sort = new(bar, this);
        m_filterOn = m_sort.Filter.Pinned(Pivot.TopRight);
        m_filterOn.Glyph("FilterOn", "dot", Tone.Bad, MarkSize);
        _list = left.List<CBookWindow2.BookIndexData>("Pages", MakeRow, VR_ITEM_HEIGHT - Sizes.RowGap);
        _list.EmptyText = Texts.BOOK_NO_PAGES;
        m_bookInfo = detail.Node.Add(new BookInformation(detail, this));
        m_classFilterWindow = ItemWindow_Dialog.Create(DepthStep.Layer(root, "Popups", 1), static node => new BookFilterDialog(node));
    }

    /// <summary>Another page was selected.</summary>
    public Action? m_selectedItemEvent { get; set; }

    private static CBookWindow2 m_owner => Game.m_BookWindow;

    /// <summary>Fills the list in the order that the player has left it in.</summary>
    public void Init()
    {
        m_sort.Init();
        _list.GiveKeys(0);
    }

    public void UpdateSort(BookSort.BookSortType type, bool isLow)
    {
        m_owner.setBookList(type, isLow);
        ResetContents();
    }

    /// <summary>Shows the pages that the logic has picked. Without any the page beside them stays.</summary>
    public void ResetContents()
    {
        IReadOnlyList<CBookWindow2.BookIndexData> pages = m_owner.m_bookIndexData;
        m_filterOn.Node.Active = m_owner.SelectedJobBit != GameDataSet.CLASS_BIT_ALL;
        _list.Show(pages, chosen: 0);
        m_selectedItemIndex = 0;
        if (pages.Count > 0)
        {
            m_selectedItemEvent?.Invoke();
            m_bookInfo.UpdateTab();
        }
    }

    public void UpdateProgressState() => ShowProgress(m_owner.CompleteNum, m_owner.BookAllCount);

    public void UpdateInformation()
    {
        if (m_selectedItemIndex < _list.Items.Count)
        {
            m_bookInfo.SetInformation(_list.Items[m_selectedItemIndex]);
        }
    }

    /// <summary>All 0 when nothing is selected.</summary>
    public void GetSelectedPageNum(out int book, out int chapter, out int page)
    {
        CBookWindow2.BookIndexData entry = _list.Items.ElementAtOrDefault(m_selectedItemIndex);
        (book, chapter, page) = entry.getPageDataSet() is null ? (0, 0, 0) : (entry.m_selBook, entry.m_selChapter, entry.m_selPage);
    }

    public void OnClickedPageItem(VrItemSelectBook row)
    {
        m_selectedItemIndex = row.Index;
        m_selectedItemEvent?.Invoke();
    }

    /// <returns>False while another part of the window has the keys. The way back is a button's own matter.</returns>
    public bool KeyEventProceed(MultiKeyInput keys)
    {
        _ = keys;
        return !m_closeFlag && !m_classFilterWindow.IsOpen && !IsOpenConfirmWindow;
    }

    public override bool CheckFocus() => IsOn && !m_classFilterWindow.IsOpen && !IsOpenConfirmWindow;

    public void OnClickedFilterButton()
    {
        if (!m_classFilterWindow.IsOpen)
        {
            m_classFilterWindow.Open();
            Run(m_classFilterWindow.open(() => UpdateSort(m_sort.SortType, m_sort.IsLow)));
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new BookWindowController(root)));

    private Action<CBookWindow2.BookIndexData> MakeRow(Flow row)
    {
        VrItemSelectBook page = VrItemSelectBook.Create(row);
        return entry => page.Init(entry, OnClickedPageItem);
    }
}
