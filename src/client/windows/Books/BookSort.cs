namespace yxMobile;

/// <summary>The bar over the pages of the book: by what they are sorted, in which direction, and the button of the class filter.</summary>
public sealed class BookSort : ISortState
{
    private static readonly BookSortType[] s_types = [BookSortType.Lv, BookSortType.No];

    private readonly BookWindowController _window;
    private readonly ZQUIPopupList _type;
    private readonly Button _order;

    internal BookSort(Flow bar, BookWindowController window)
    {
        _window = window;
        _type = bar.DropDown("SortType", [Texts.BOOK_SORT_LEVEL, Texts.BOOK_SORT_NUMBER], Texts.BOOK_SORT_LEVEL,
            "glyph_sort-reverse-variant", Sizes.SmallButton);
        _order = bar.Button("Order", Texts.MES_INDEX_EQUIP_SORT_HIGH, height: Sizes.SmallButton);
        Filter = bar.IconButton("Filter", "glyph_filter-variant", size: Sizes.SmallButton);
        _type.OnChange.Add(() => Apply(s_types[Math.Max(_type.SelectedIndex, 0)], IsLow));
        _order.OnClick.Add(() => Apply(SortType, !IsLow));
        Filter.OnClick.Add(window.OnClickedFilterButton);
    }

    public enum BookSortType
    {
        /// <summary>By the number of the page.</summary>
        No,

        /// <summary>By its least level.</summary>
        Lv
    }

    public BookSortType SortType { get; private set; }

    /// <summary>The lowest first.</summary>
    public bool IsLow { get; private set; }

    internal Button Filter { get; }

    private static CBookWindow2 Layer => Game.m_BookWindow;

    /// <summary>Sorts as the player has left it.</summary>
    public void Init()
    {
        LoadStateSort();
        Apply(SortType, IsLow);
    }

    public void SaveStateSort() => (Layer.SelectedSortType, Layer.SelectedSortIsLow) = (SortType, IsLow);

    public void LoadStateSort() => (SortType, IsLow) = (Layer.SelectedSortType, Layer.SelectedSortIsLow);

    private void Apply(BookSortType type, bool isLow)
    {
        (SortType, IsLow) = (type, isLow);
        SaveStateSort();
        _type.Set(type == BookSortType.Lv ? Texts.BOOK_SORT_LEVEL : Texts.BOOK_SORT_NUMBER, notify: false);
        _order.SetText(isLow ? Texts.MES_INDEX_EQUIP_SORT_LOW : Texts.MES_INDEX_EQUIP_SORT_HIGH);
        _window.UpdateSort(type, isLow);
    }
}
