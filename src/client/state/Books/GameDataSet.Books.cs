/*
 * Keeps the adventure books as a tree of fixed slots, filled by two server messages, and looks up
 * their texts in tables loaded from the zone's data. The book message builds a new tree with its
 * chapters in place and empty page slots; the page message then fills or changes those slots. The
 * order matters: a page whose book or chapter is not held yet is dropped, and a new book list
 * discards the pages held before. Readers get null, or an empty list, for whatever has not
 * arrived.
 */
namespace yxMobile;

/// <summary>The adventure books. A unique id holds book, chapter and page as decimal digits: BBBCCPP00.</summary>
public sealed partial class GameDataSet
{
    /// <summary>An id has two digits for the chapter and two for the page, so no more slots can be filled.</summary>
    private const int MostBookSlots = 100;

    /// <summary>Null without any.</summary>
    public BookDataSet[]? m_bookList;

    // Texts of the pages, from the zone's data.
    private readonly Dictionary<int, string> m_bookStringPageStoryMap = [], m_bookStringPageHintMap = [], m_bookStringPageNameMap = [];

    private IEnumerable<BookDataSet.ChapterDataSet> AllChapters => (m_bookList ?? []).SelectMany(ChaptersOf);

    /// <summary>
    /// For 12030400 the three splits give book 12, chapter 3 (1203 % 100) and page 4 (120304 %
    /// 100).
    /// </summary>
    public static int splitBookIdFromUniqId(int uid) => uid / 1000000 % 1000;

    public static int splitBookChapterIdFromUniqId(int uid) => uid / 10000 % 100;

    public static int splitBookPageIdFromUniqId(int uid) => uid / 100 % 100;

    /// <summary>
    /// Takes a position in the list counted from 0, not a book id; a position out of range gives
    /// null, as in the two getters below.
    /// </summary>
    public BookDataSet? getBookDataSet(int bookIdx) => m_bookList?.ElementAtOrDefault(bookIdx);

    public BookDataSet.ChapterDataSet? getBookChapterDataSet(int bookIdx, int chapterIdx) =>
        getBookDataSet(bookIdx)?.m_chapters?.ElementAtOrDefault(chapterIdx);

    public BookDataSet.PageDataSet? getBookPageDataSet(int bookIdx, int chapterIdx, int pageIdx) =>
        getBookChapterDataSet(bookIdx, chapterIdx)?.m_pages?.ElementAtOrDefault(pageIdx);

    /// <returns>The unique ids of the pages whose reward waits.</returns>
    public List<int> GetCompleteBookIdList() => [.. AllChapters
        .SelectMany(static chapter => chapter.m_pages ?? [])
        .Where(static page => page is { m_completed: true, m_accepted: false })
        .Select(static page => page!.m_uniq_id)];

    /// <summary>Whether <see cref="GetCompleteBookIdList"/> has any. Every frame asks, so it allocates nothing.</summary>
    public bool HasCompleteBook() => m_bookList is { } books && Array.Exists(books, static book => book?.m_chapters is { } chapters
        && Array.Exists(chapters, static chapter => chapter?.m_pages is { } pages
            && Array.Exists(pages, static page => page is { m_completed: true, m_accepted: false })));

    /// <summary>The books and their chapters; the pages follow in a message of their own.</summary>
    public int renewBookListFromByte(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        int count = body.readInt32();
        // The chapter count is in the message only when there are books, so it is read only then.
        // If either list cannot be read, the books held so far stay; the returned count does not
        // tell the two outcomes apart.
        if (body.ReadList(count, ReadBook) is not { } books || body.ReadList(count > 0 ? body.readInt32() : 0, ReadChapter) is not { } chapters)
        {
            return count;
        }
        m_bookList = books.Length > 0 ? books : null;
        // The new list must be in place before this loop, because setBookChapterDataSet searches
        // m_bookList.
        foreach (BookDataSet.ChapterDataSet chapter in chapters)
        {
            setBookChapterDataSet(splitBookIdFromUniqId(chapter.m_uniq_id), chapter);
        }
        return count;
    }

    /// <summary>All pages, or changes of some.</summary>
    public int renewBookPageListFromByte2(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        bool update = body.readInt32() != 0;
        int count = body.readInt32();
        // One unreadable page rejects the whole message, and this is checked before anything is
        // cleared, so the old pages survive it.
        if (body.ReadList(count, ReadPage) is not { } pages || pages.Contains(null))
        {
            return count;
        }
        // A full list empties the slots but keeps the arrays, whose lengths came with the book
        // message. A change leaves them alone, since its pages are found by their ids.
        foreach (BookDataSet.ChapterDataSet chapter in update ? [] : AllChapters)
        {
            Array.Clear(chapter.m_pages ?? []);
        }
        foreach (BookDataSet.PageDataSet page in pages.OfType<BookDataSet.PageDataSet>())
        {
            int uid = page.m_uniq_id;
            setBookPageDataSet(splitBookIdFromUniqId(uid), splitBookChapterIdFromUniqId(uid), splitBookPageIdFromUniqId(uid), page, update);
        }
        return count;
    }

    public void setBookChapterDataSet(int book_id, BookDataSet.ChapterDataSet chapter)
    {
        foreach (BookDataSet book in m_bookList ?? [])
        {
            // Chapter ids count from 1 and slots from 0, so chapter 3 goes to slot 2. Without
            // slots the length is null, the comparison is false and the chapter is dropped.
            if (book.m_book_id == book_id && chapter.m_chapter_id >= 1 && chapter.m_chapter_id <= book.m_chapters?.Length)
            {
                book.m_chapters[chapter.m_chapter_id - 1] = chapter;
            }
        }
    }

    /// <summary>New pages fill their chapter in the order of arrival.</summary>
    public void setBookPageDataSet(int book_id, int chapter_id, int page_id, BookDataSet.PageDataSet page, bool update)
    {
        foreach (BookDataSet.ChapterDataSet chapter in (m_bookList ?? []).Where(book => book.m_book_id == book_id).SelectMany(ChaptersOf))
        {
            // The page number only has to fit the number of slots; it does not choose one. In a
            // chapter of three slots page 4 is dropped, while page 3 goes to slot 0 if it arrives
            // first.
            if (chapter.m_chapter_id != chapter_id || page_id < 1 || chapter.m_pages is not { } slots || slots.Length < page_id)
            {
                continue;
            }
            // A change looks for the page with the same unique id and is ignored if none is held;
            // a new page takes the first empty slot, so an id sent twice in a full list fills two.
            int slot = Array.FindIndex(slots, held => update ? held?.m_uniq_id == page.m_uniq_id : held is null);
            if (slot >= 0)
            {
                (slots[slot] ??= page).update(page);
                return;
            }
        }
    }

    /// <summary>Takes the texts from a section of the zone's data. The first text for an id holds.</summary>
    public bool renewBookString(byte[] data, int dataSize, int ofs)
    {
        m_bookStringPageStoryMap.Clear();
        m_bookStringPageHintMap.Clear();
        m_bookStringPageNameMap.Clear();
        var section = new BinaryAdapter(data, ofs, dataSize);
        section.skipInt32();
        while (section.leftSize() > 0)
        {
            // All three values are read before the kind is looked at, so an entry of unknown kind
            // is skipped whole and the next one starts at the right place.
            int flagId = section.readInt32();
            int kind = section.readInt8();
            string text = section.readString16S();
            BookTexts(kind)?.TryAdd(flagId, text);
        }
        return true;
    }

    /// <param name="type">0 the story, 1 the hint, 2 the name.</param>
    public string getBookString(int type, int flag_id) => BookTexts(type)?.GetValueOrDefault(flag_id) ?? Texts.BOOK_NO_TEXT;

    private Dictionary<int, string>? BookTexts(int kind) =>
        kind switch { 0 => m_bookStringPageStoryMap, 1 => m_bookStringPageHintMap, 2 => m_bookStringPageNameMap, _ => null };

    /// <summary>
    /// OfType leaves out the slots that are still null, so callers need no check of their own.
    /// </summary>
    private static IEnumerable<BookDataSet.ChapterDataSet> ChaptersOf(BookDataSet book) => book.m_chapters?.OfType<BookDataSet.ChapterDataSet>() ?? [];

    /// <summary>
    /// The count comes from the message; the cap bounds the allocation, so 500 gives 100 slots.
    /// Zero or less gives null, not an empty array.
    /// </summary>
    private static T?[]? EmptySlots<T>(int count) where T : class => count > 0 ? new T?[Math.Min(count, MostBookSlots)] : null;

    /// <summary>
    /// Initializers run in the order written, which is the order of the fields in the message;
    /// moving a line here or in the readers below would misread all that follows.
    /// </summary>
    private static BookDataSet ReadBook(BinaryAdapter body) => new()
    {
        m_book_id = body.readInt32(),
        m_name = body.readStringS(),
        m_chapters = EmptySlots<BookDataSet.ChapterDataSet>(body.readInt32()),
    };

    private static BookDataSet.ChapterDataSet ReadChapter(BinaryAdapter body)
    {
        int uid = body.readInt32();
        return new()
        {
            m_uniq_id = uid,
            m_chapter_id = splitBookChapterIdFromUniqId(uid),
            m_name = body.readStringS(),
            m_pages = EmptySlots<BookDataSet.PageDataSet>(body.readInt32()),
        };
    }

    /// <returns>Null when the message ends inside its proofs.</returns>
    private static BookDataSet.PageDataSet? ReadPage(BinaryAdapter body)
    {
        var page = new BookDataSet.PageDataSet
        {
            m_uniq_id = body.readInt32(),
            m_completed = body.readInt8() != 0,
            m_accepted = body.readInt8() != 0,
            m_flags = body.readInt16LE(),
            m_name = body.readStringS(),
            m_story = body.readStringS(),
            m_hint = body.readStringS(),
            m_levelType = body.readInt8(),
            m_levelMin = body.readInt8(),
            m_levelMax = body.readInt8(),
            m_dispNo = body.readInt16(),
            m_iconId = body.readInt32(),
            m_classFilter = body.readInt32(),
            m_flagNum = body.readInt32(),
        };
        (int Icon, int Size)[]? proofs = body.ReadList(page.m_flagNum, ReadProof);
        // Without proofs both arrays stay null, and the page is still valid.
        if (proofs?.Length > 0)
        {
            page.m_iconIds = Array.ConvertAll(proofs, static proof => proof.Icon);
            page.m_dispSizes = Array.ConvertAll(proofs, static proof => proof.Size);
        }
        return proofs is null ? null : page;
    }

    private static (int Icon, int Size) ReadProof(BinaryAdapter body)
    {
        int icon = body.readInt16LE();
        int size = body.readInt8();
        // The skipped byte belongs to the entry; without this step the next proof would start one
        // byte early.
        body.skipInt8();
        return (icon, size);
    }
}
