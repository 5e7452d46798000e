/*
 * Writes the parts of box messages that several requests share, as extensions that can be chained
 * on the writer. Summary and TellDetail both include Period, so a change to the order or size of
 * its fields alters both messages.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>What several messages tell about a box.</summary>
internal static class BoxFields
{
    private const int Done = (int)BoxResult.Done;

    public static MessageWriter Currency(this MessageWriter to, PrizeBox box) => to.Byte("currency", box.Kind.PaysKorb ? 2 : 1);

    /// <summary>
    /// Times are Unix seconds. Prizes stay available for as many days after the end as the kind's
    /// Days: with 30, until 30 days after the box closes.
    /// </summary>
    public static MessageWriter Period(this MessageWriter to, PrizeBox box) => to
        .Long("start", box.Opened.ToUnixTimeSeconds())
        .Long("end", box.Ends.ToUnixTimeSeconds())
        .Long("prizes can be taken until", box.Ends.AddDays(box.Kind.Days).ToUnixTimeSeconds());

    public static MessageWriter Summary(this MessageWriter to, PrizeBox box) => to
        .TextZ("box", box.Kind.Id)
        .TextZ("name", box.Kind.Name)
        .Flag("something is left", box.Left > 0)
        .Period(box);

    /// <summary>
    /// Counts pieces, not entries: stacks of 3 and 2 give 5.
    /// </summary>
    public static int Prizes(this PrizeBox box) => box.Waiting.Sum(static item => item.Count);

    /// <summary>
    /// An empty draw id tells that no draw is unconfirmed. The number of prices goes before the
    /// entries themselves.
    /// </summary>
    public static void TellDetail(this PrizeBox box, Player player) => player.Send(SV_BOXGACHA_DETAIL_NOTIFY, to => to
        .Number("result", Done)
        .TextZ("box", box.Kind.Id)
        .TextZ("name", box.Kind.Name)
        .TextZ("notes", box.Kind.Notes)
        .Flag("notes are read", box.NotesRead)
        .TextZ("notes of the storage", box.Kind.StorageNotes)
        .Flag("notes of the storage are read", box.StorageNotesRead)
        .Number("draws left", box.Left)
        .Number("prizes that wait", box.Prizes())
        .Number("draws made", box.Draws.Count)
        .TextZ("unfinished draw", box.Unconfirmed?.Id ?? "")
        .Period(box)
        .Byte("prices", box.Kind.Prices.Length)
        .Each("prices", box.Kind.Prices, static (to, price) => to.Byte("draws", price.Draws).Number("price", price.Price))
        .Currency(box)
        .Flag("prizes can be exchanged", box.Kind.Trades));
}
