/*
 * Decides how long the gachas of a world are open and tells the client which free or cheaper plays
 * wait. The times rest on the moment this object was made: Start is reckoned from it, EndOf from
 * Start, and IsOpen from EndOf. A character who enters with a player is sent points and badges,
 * and GachaPlayRequest sends the badges again after a play.
 */
using System.Diagnostics;
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The gachas of a world, and the marks on the menu that tell of free plays.</summary>
public sealed class Gachas : IFeature
{
    private const int DressUp = 1 << 4, Special = 1 << 5, Lottery = 1 << 6, RareLottery = 1 << 7, TicketId = 1, AnyGacha = 1;

    /// <summary>Tickets do not end.</summary>
    private const int Never = int.MaxValue;

    /// <summary>
    /// From a clock that only runs forward, so setting the system time does not change the elapsed
    /// span. Three hours after this, at 12:00, Start is 8:00.
    /// </summary>
    private readonly long _begun = Stopwatch.GetTimestamp();

    public int ClientFlags => DressUp | Special | Lottery | RareLottery;

    /// <summary>An hour before the world's start, by the clock as it stands now: it may have been set since.</summary>
    public DateTimeOffset Start => DateTimeOffset.UtcNow.AddHours(-1) - Stopwatch.GetElapsedTime(_begun);

    /// <summary>
    /// Counted from Start and so from an hour before the making: 7 days end 6 days and 23 hours
    /// after it.
    /// </summary>
    public DateTimeOffset EndOf(GachaKind kind) => Start.AddDays(kind.Days);

    /// <summary>
    /// Both sides move with the system time, so setting that clock neither opens nor closes a
    /// gacha. With 0 days it is not open at all.
    /// </summary>
    public bool IsOpen(GachaKind kind) => DateTimeOffset.UtcNow < EndOf(kind);

    public void Entered(Character character)
    {
        if (character.Player is { } player)
        {
            player.Roster.State<GachaAccount>().TellPoints(player);
            TellBadges(player);
        }
    }

    public void TellBadges(Player player)
    {
        GachaAccount account = GachaAccount.Of(player);
        GachaKind[] open = [.. GachaKind.All.Where(kind => kind.Id != GachaKind.Tutorial && IsOpen(kind))];
        // These two lists follow the rules by which GachaTrade accepts the offers: no counted play
        // yet for the free one, exactly one for the half price. From the second play on a gacha is
        // in neither.
        GachaKind[] firstFree = [.. open.Where(kind => kind.HasFirstFree && account.Of(kind).Plays == 0)];
        GachaKind[] secondHalf = [.. open.Where(kind => kind.HasSecondHalf && account.Of(kind).Plays == 1)];
        int tickets = account.Tickets;
        player.Send(SV_ITEM_GACHA_BADGE_INFO_NOTIFY, to => to
            .Text8("gacha with a free play", firstFree.FirstOrDefault()?.Id ?? "")
            .Number("until", firstFree.Length > 0 ? GachaFields.Seconds(EndOf(firstFree[0])) : 0)
            .Number("tickets", tickets)
            .Number("lottery plays", account.FreePlays(GachaKind.Lottery))
            .Number("rare lottery plays", account.FreePlays(GachaKind.RareLottery))
            .Number("until", Never)
            .Number("premium tickets", 0)
            .Number("until", 0)
            .Number("special tickets", 0)
            .Number("until", 0)
            .Short("general tickets", tickets > 0 ? 1 : 0)
            .Each("general tickets", tickets > 0 ? [tickets] : Array.Empty<int>(), (each, count) => each
                .Number("ticket", TicketId)
                .Byte("for", AnyGacha)
                .Number("count", count)
                .Number("until", Never))
            .Short("second plays for half", secondHalf.Length)
            .Each("second plays for half", secondHalf, Offer)
            .Short("first plays for nothing", firstFree.Length)
            .Each("first plays for nothing", firstFree, Offer)
            .Number("least gacha points", open.Where(static kind => kind.PointPrice > 0).Select(static kind => kind.PointPrice).DefaultIfEmpty().Min()));
    }

    /// <summary>
    /// Writes one entry for either list of offers. The flag marks the kind that a request with an
    /// empty id would find, the first of its type in the table.
    /// </summary>
    private void Offer(MessageWriter to, GachaKind kind) => to
        .Text8("gacha", kind.Id)
        .Byte("type", (int)kind.Type)
        .Number("until", GachaFields.Seconds(EndOf(kind)))
        .Flag("newest", kind == GachaKind.Find(kind.Type, ""));
}
