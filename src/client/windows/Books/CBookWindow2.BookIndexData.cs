namespace yxMobile;

public sealed partial class CBookWindow2
{
    /// <summary>Where a page stands: indexes into the books, the book's chapters and the chapter's pages.</summary>
    public readonly record struct BookIndexData(int m_selBook, int m_selChapter, int m_selPage)
    {
        /// <returns>All 0 when no book has the page.</returns>
        public static BookIndexData Of(int uniqId) => AllPages().FirstOrDefault(entry => entry.getPageDataSet()!.m_uniq_id == uniqId);

        /// <returns>Null when there is no such page.</returns>
        public BookDataSet.PageDataSet? getPageDataSet() =>
            Game.getBookPageDataSet(m_selBook, m_selChapter, m_selPage);
    }
}
