/*
 * Tells the client about books, chapters and pages, and which proofs a character has. Entering
 * sends the complete lists; after that, Did compares the proofs of each page with the bits in
 * BookLog.Told and sends only the pages that differ. BookCommand also uses IsComplete and
 * SendPages when a reward is taken.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Sends the adventure books, and what changes in them.</summary>
public sealed class Books : IFeature
{
    private const int ProofFound = 0x1001, PageComplete = 0x1002;

    /// <summary>The client has a picture for each kind of proof.</summary>
    private static readonly Dictionary<DeedKind, int> s_icons = new()
    {
        [DeedKind.Hunt] = 1101,
        [DeedKind.Find] = 2101,
        [DeedKind.Quest] = 3101,
        [DeedKind.Level] = 4101,
        [DeedKind.Chest] = 5101,
        [DeedKind.Talk] = 6101,
        [DeedKind.Visit] = 7101,
    };

    /// <summary>
    /// Every proof has one bit, so three proofs are complete at (1 &lt;&lt; 3) - 1 = 7. A page
    /// without proofs gives 0 on both sides and counts as complete.
    /// </summary>
    public static bool IsComplete(Character me, BookPage page) => page.DoneBy(me) == (1 << page.Proofs.Length) - 1;

    /// <param name="isUpdate">False replaces all pages that the client has.</param>
    public static void SendPages(Character me, IReadOnlyCollection<BookPage> pages, bool isUpdate)
    {
        BookLog log = me.State<BookLog>();
        me.Player!.Send(SV_BOOKPAGELIST_NOTIFY2, to => to
            .Flag32("update", isUpdate)
            .List("pages", pages, (entry, page) => entry
                .Number("page", page.Id)
                .Flag("complete", IsComplete(me, page))
                .Flag("accepted", log.Accepted.Contains(page))
                .Short("proofs done", LittleEndian(page.DoneBy(me)))
                .Text("title", page.Title)
                .Text("story", "") // the zone's data have the long texts
                .Text("hint", "")
                .Flag("party", page.IsForParties)
                .Byte("lowest level", page.Levels[0])
                .Byte("highest level", page.Levels[^1])
                .Short("number", BookPage.All.Index().First(one => one.Item == page).Index + 1)
                .Number("icon", page.Icon)
                .Number("classes", page.Classes)
                .List("proofs", page.Proofs, static (part, proof) => part.Short("icon", LittleEndian(s_icons[proof.Kind])).Byte("size", 1).Byte("unused", 0))));
    }

    public void Entered(Character character)
    {
        // Chapter ids are BBBCC0000, so dividing by 1000000 leaves the book: 101020000 gives 101.
        character.Player!.Send(SV_BOOKLIST_NOTIFY, static to => to
            .List("books", Book.All, static (entry, book) => entry
                .Number("book", book.Id)
                .Text("name", book.Name)
                .Number("chapters", Book.Chapters.Count(chapter => chapter.Id / 1000000 == book.Id)))
            .List("chapters", Book.Chapters, static (entry, chapter) => entry
                .Number("chapter", chapter.Id)
                .Text("name", chapter.Name)
                .Number("pages", chapter.Pages.Count())));
        SendPages(character, BookPage.All, isUpdate: false);
    }

    public void Did(Character character)
    {
        Dictionary<BookPage, int> told = character.State<BookLog>().Told;
        // A page that is missing from Told counts as 0, so one without any finished proof isn't
        // sent.
        BookPage[] changed = [.. BookPage.All.Where(page => page.DoneBy(character) != told.GetValueOrDefault(page))];
        if (changed.Length == 0)
        {
            return;
        }
        SendPages(character, changed, isUpdate: true);
        foreach (BookPage page in changed)
        {
            // Noted even when no notice follows, or the same page would be sent again at the next
            // deed.
            told[page] = page.DoneBy(character);
            if (Guidance.OpensBook(character))
            {
                character.Player!.Send(SV_NOTICE_EVENT_NOTIFY, to => to
                    .Number("event", IsComplete(character, page) ? PageComplete : ProofFound)
                    .Long("page", page.Id)
                    .Text16("values", ""));
            }
        }
    }

    /// <summary>
    /// Swaps the two low bytes: proof bits 0x0005 become 0x0500, and icon 1101 (0x044D) becomes
    /// 0x4D04. Higher bits are lost, so only the first 16 proofs of a page can be shown.
    /// </summary>
    private static int LittleEndian(int value) => (value & 0xFF) << 8 | value >> 8 & 0xFF;
}
