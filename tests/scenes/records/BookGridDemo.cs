/*
 * Fills the icon view of the book with made-up pages, without a server, and drives it by keys and
 * direct calls. The first step builds and sorts the list, and the later ones move the focus,
 * change the order and filter by class. The expected numbers in the checks follow from the
 * formulas that fill the pages, so both must change together.
 */
using yxMobile;

namespace Scenes.Records;

/// <summary>The book as icons, moved by keys.</summary>
public sealed class BookGridDemo : Demo
{
    /// <summary>
    /// The indexes run from 0 to 21, and both checks of numbers depend on this count.
    /// </summary>
    private const int Pages = 22;

    private static BookListWindowController View => Scene.Find("Icons")!.GetAbove<BookListWindowController>()!;

    public override void Build()
    {
        Step("icons", static () =>
        {
            BookListWindowController view = Sample.Show(BookListWindowController.Path).Get<BookListWindowController>()!;
            for (int i = 0; i < Pages; i++)
            {
                // Levels are scattered so that sorting has work to do: i = 3 gives 1 + 21 % 20 =
                // 2. Pages 7 and 15 are complete, but only 7 is accepted.
                view.SetPageData(new()
                {
                    m_uniq_id = 1010100 + i * 100,
                    m_dispNo = i + 1,
                    m_levelMin = 1 + i * 7 % 20,
                    m_classFilter = i % 3 == 0 ? 1 : 0xFFFF,
                    m_flagNum = 3,
                    m_flags = i % 8,
                    m_completed = i % 8 == 7,
                    m_accepted = i == 7,
                });
            }
            view.UpdateProgressState();
            view.SortBookIcon();
        });
        Step("up to the last row", static () => Press(KeyCode.Up));
        Check("it is seen", static () => View.focusIndex == 20);
        Step("by number", static () => View.OnClickedIndexSortButton());
        Step("a row further", static () => View.IconListSlideDown(playAnim: true));
        Step("classes", static () => View.OnClickedFilterButton());
        Step("wizards", static () =>
        {
            Press(KeyCode.Down);
            Press(KeyCode.Down);
            Press(KeyCode.Return);
        });
        // Every third page from 0 to 21 is open to class bit 1 alone. Those 8 are hidden and 14
        // stay.
        Check("others are left out", static () => View.bookListNum == Pages - 8);
        Step("classes again, and back", static () =>
        {
            BookListWindowController view = View;
            view.OnClickedFilterButton();
            view.OnClickedBackButton();
        });
        // Back must close the filter only, leaving the list open with its grid active.
        Check("only the classes went", static () => !View.m_closeFlag && Scene.Find("ClassFilter") is null && Scene.Find("Grid") is { ActiveInScene: true });
    }

    /// <summary>
    /// Two frames pass after each key, so that presses in a row are handled one by one.
    /// </summary>
    private static void Press(KeyCode key)
    {
        RawInput.InjectPress(key);
        Host.Frame(1 / 30.0);
        Host.Frame(1 / 30.0);
    }
}
