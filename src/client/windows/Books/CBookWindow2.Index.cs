using static util.Util;

namespace yxMobile;

/// <summary>The pages that the view shows: those of one class, in the player's order.</summary>
public sealed partial class CBookWindow2
{
    /// <summary>Bits of the classes whose pages are shown. It stays from one opening to the next, like the order.</summary>
    public int SelectedJobBit { get; set; } = GameDataSet.CLASS_BIT_ALL;

    public BookSort.BookSortType SelectedSortType { get; set; } = BookSort.BookSortType.Lv;

    public bool SelectedSortIsLow { get; set; } = true;

    public IReadOnlyList<BookIndexData> m_bookIndexData { get; private set; } = [];

    /// <summary>Pages of all books, whatever is shown.</summary>
    public int BookAllCount { get; private set; }

    /// <summary>Those of them that are complete.</summary>
    public int CompleteNum { get; private set; }

    /// <param name="isLow">The lowest first.</param>
    public void setBookList(BookSort.BookSortType sortType, bool isLow)
    {
        BookIndexData[] all = [.. AllPages()];
        BookAllCount = all.Length;
        CompleteNum = all.Count(static entry => entry.getPageDataSet()!.m_completed);
        QSData[] sorted = Array.ConvertAll(all, entry =>
        {
            BookDataSet.PageDataSet page = entry.getPageDataSet()!;
            return new QSData(sortType == BookSort.BookSortType.Lv ? page.m_levelMin : page.m_dispNo, entry);
        });
        quickSort(sorted, isLow);
        m_bookIndexData = [.. sorted.Select(static data => (BookIndexData)data.m_param!)
            .Where(entry => (entry.getPageDataSet()!.m_classFilter & SelectedJobBit) != 0)];
    }

    private static IEnumerable<BookIndexData> AllPages() =>
        from book in (Game.m_bookList ?? []).Index()
        from chapter in (book.Item.m_chapters ?? []).Index()
        from page in (chapter.Item?.m_pages ?? []).Index()
        where page.Item is not null
        select new BookIndexData(book.Index, chapter.Index, page.Index);
}
