/*
 * Checks the monster book without drawing it: the filtered and sorted page list, the splitting and
 * marking up of page texts, and the arrow keys on the icon grid. Only the list needs the bench,
 * whose book window reads the books set on Game; the rest calls functions that take all they need
 * as arguments.
 */
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class BookTests : IDisposable
{
    private readonly GameBench _bench = new();

    public void Dispose() => _bench.Dispose();

    [Fact]
    public void The_list_holds_the_pages_of_a_class_in_order_and_counts_all()
    {
        // The gaps are deliberate: a book without chapters, a missing chapter and a missing page
        // must all be passed over.
        _bench.Game.m_bookList =
        [
            new() { m_name = "Empty" },
            new()
            {
                m_chapters = [null, new() { m_pages = [Page(1, level: 5, number: 1, classes: 3), null, Page(2, level: 2, number: 3, classes: 2, completed: true)] },
                    new() { m_pages = [Page(3, level: 9, number: 2, classes: 1), Page(4, level: 1, number: 4, classes: 0, completed: true)] }],
            },
        ];
        CBookWindow2 book = _bench.Game.m_BookWindow;
        // Levels 2, 5 and 9 in rising order. Page 4 has no class bit and is not listed, yet the
        // counts below include it: 4 pages, 2 of them completed.
        Assert.Equal([2, 1, 3], Listed(BookSort.BookSortType.Lv, isLow: true));
        Assert.Equal((4, 2), (book.BookAllCount, book.CompleteNum));
        book.SelectedJobBit = 2;
        // Bit 2 is in the masks 3 and 2 but not in 1, so page 3 drops out; numbers 3 and 1 in
        // falling order give pages 2 and 1.
        Assert.Equal([2, 1], Listed(BookSort.BookSortType.No, isLow: false));
        Assert.True(book.searchPageCompleteEvent(3));
        Assert.Equal(default, CBookWindow2.BookIndexData.Of(7));

        IEnumerable<int> Listed(BookSort.BookSortType type, bool isLow)
        {
            book.setBookList(type, isLow);
            return book.m_bookIndexData.Select(static entry => entry.getPageDataSet()!.m_uniq_id);
        }
    }

    /// <summary>
    /// The hint ends before the line with the heading, and without a heading all of the text is
    /// hint. If a page mark comes before the heading, the cut is made there instead, and later page
    /// marks are removed from the reward; a mark that only follows the heading stays.
    /// </summary>
    [Theory]
    [InlineData("Look here.\nReward Detail@n5 Korb", "Look here.", "Reward Detail@n5 Korb")]
    [InlineData("Reward Detail", "", "Reward Detail")]
    [InlineData("One@pTwo", "One@pTwo", "")]
    [InlineData("One@pTwo\nReward Detail\n@pThree\n\n", "One", "Two\nReward DetailThree")]
    [InlineData("One\nReward Detail@pTwo\n", "One", "Reward Detail@pTwo")]
    public void A_hint_is_parted_from_its_reward(string text, string hint, string reward) =>
        Assert.Equal((hint, reward), BookPageTexts.Split(text, "Reward Detail"));

    /// <summary>
    /// Breaks at either end go, and a mark next to a real line break makes one break, not two. A
    /// colour needs six digits; with fewer, only the mark itself is removed.
    /// </summary>
    [Theory]
    [InlineData("@nA@n\nB@pC\n", "A\nB\nC")]
    [InlineData("@cff0000red", "[ff0000]red")]
    [InlineData("short @cff", "short ff")]
    public void Marks_of_a_page_become_those_of_the_interface(string text, string markup) => Assert.Equal(markup, BookPageTexts.ToMarkup(text));

    /// <summary>
    /// Four icons to a row. With 10 the last row holds 8 and 9, so up from 1 wraps to 9, but up
    /// from 3 finds no icon below 7 and lands there. Left and right stay within the row: from 9
    /// both lead to 8.
    /// </summary>
    [Theory]
    [InlineData(10, 1, 9, 5, 0, 2)]
    [InlineData(10, 3, 7, 7, 2, 0)]
    [InlineData(10, 9, 5, 1, 8, 8)]
    [InlineData(10, 8, 4, 0, 9, 9)]
    [InlineData(20, 0, 16, 4, 3, 1)]
    [InlineData(1, 0, 0, 0, 0, 0)]
    public void Arrows_go_round_the_icons(int count, int from, int up, int down, int left, int right) => Assert.Equal((up, down, left, right),
        (BookIconGrid.Up(from, count), BookIconGrid.Down(from, count), BookIconGrid.Left(from, count), BookIconGrid.Right(from, count)));

    private static BookDataSet.PageDataSet Page(int id, int level, int number, int classes, bool completed = false) =>
        new() { m_uniq_id = id, m_levelMin = level, m_dispNo = number, m_classFilter = classes, m_completed = completed };
}
