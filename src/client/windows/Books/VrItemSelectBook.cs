/*
 * Fills a row of the page list from a book entry and reports clicks on it. Create builds the icons
 * and labels and adds the behaviour to the row's node; Init then ties the row to an entry by
 * storing the callback and the page, looking up book and chapter, and setting texts and marks.
 * OnClick hands the row itself to the callback, so the receiver can read pageData and Index from
 * it.
 */
namespace yxMobile;

/// <summary>A row of the list of pages in the adventure book. A click chooses its page.</summary>
public sealed class VrItemSelectBook : Behaviour, ITouched
{
    private const int MarkSize = 24, PageNameText = 2;

    private readonly Sprite _normalIcon, _completedIcon, _receivedMark, _notReceivedMark;
    private readonly Label _bookName, _pageName, _level;
    private Action<VrItemSelectBook>? _clicked;

    private VrItemSelectBook(Flow row)
    {
        _normalIcon = row.Glyph("Normal", "glyph_book-open-variant", Tone.Second);
        _completedIcon = row.Glyph("Completed", "glyph_check", Tone.Good);
        Flow names = row.Column("NameBox", Sizes.Hair).Grow();
        _pageName = names.Text("PageName");
        _bookName = names.Text("BookName", style: TextStyle.Small, tone: Tone.Second);
        _level = row.Text("Level", tone: Tone.Second);
        _receivedMark = row.Glyph("Received", "glyph_treasure-chest", Tone.Disabled, MarkSize);
        _notReceivedMark = row.Glyph("NotReceived", "glyph_gift", Tone.Title, MarkSize);
    }

    public BookDataSet.PageDataSet? pageData { get; private set; }

    /// <summary>Of the entry that it shows.</summary>
    public int Index => Node.Parent!.Get<ZQUIVrItem>()!.ItemIndex;

    public static VrItemSelectBook Create(Flow row) => row.Node.Add(new VrItemSelectBook(row));

    /// <param name="clicked">Gets this row.</param>
    public void Init(CBookWindow2.BookIndexData entry, Action<VrItemSelectBook> clicked)
    {
        (_clicked, pageData) = (clicked, entry.getPageDataSet());
        // The callback and pageData are already set here, so a row without a page or chapter still
        // answers clicks but gets no new texts or marks.
        if (pageData is not { } page || Game.getBookChapterDataSet(entry.m_selBook, entry.m_selChapter) is not { } chapter)
        {
            return;
        }

        _bookName.Text = $"～{Game.getBookDataSet(entry.m_selBook)!.m_name} {chapter.m_name}～";
        _pageName.Text = Game.getBookString(PageNameText, page.m_uniq_id);
        _level.Text = $"{page.m_levelMin}";
        _normalIcon.SetShown(!page.m_completed);
        _completedIcon.SetShown(page.m_completed);
        _receivedMark.SetShown(page.m_accepted);
        // A page completed but not accepted shows the check and the gift; once accepted, the chest
        // replaces the gift.
        _notReceivedMark.SetShown(page is { m_completed: true, m_accepted: false });
    }

    /// <summary>The names fill the row, so a click on them is one on it.</summary>
    public void OnClick() => _clicked?.Invoke(this);
}
