/*
 * Writes the gacha records that several answers have in common, as extensions on MessageWriter
 * that can be chained. GachaInfo describes an offer for everybody, GachaUser the standing of one
 * account with it, and ListEntry mixes both in short form. The fields carry no names that a reader
 * could sort them by here, so order and width are the contract: counts go out just before their
 * lists and unused fields hold their places. Prizes have two layouts, WritePrize for those on
 * offer and WonPrize for those won.
 */
using System.Globalization;
using System.Text.Json;

namespace Server;

/// <summary>The records about gachas that several messages share.</summary>
internal static class GachaFields
{
    public const string PictureFolder = "draws/";

    private const int InfoVersion = 4, UserVersion = 2, ListVersion = 3, PrizeVersion = 1;
    /// <summary>
    /// ListEntry and GachaUser both write TicketId, which ties the ticket that a gacha takes to the
    /// number the player has.
    /// </summary>
    private const int NormalPrize = 1, BonusPrize = 5, GeneralTicket = 6, TicketId = 1;

    /// <summary>
    /// The order matters, since the value itself is sent: First is 0, SecondHalf 1 and None 2.
    /// </summary>
    private enum FreePlay
    {
        First, SecondHalf, None
    }

    public static string PictureOf(GachaKind kind) => PictureFolder + kind.Picture;

    /// <summary>
    /// Whole seconds since 1970 in UTC; fractions are dropped.
    /// </summary>
    public static int Seconds(DateTimeOffset time) => (int)time.ToUnixTimeSeconds();

    /// <param name="hasSession">Only answers about the list lack it.</param>
    public static MessageWriter GachaHead(this MessageWriter to, GachaType type, GachaResult result, bool hasSession = true, string? transaction = null)
    {
        to.Number("request", 0).Byte("type", (int)type).Number("result", (int)result);
        // Left out entirely, not sent empty, when the answer has no session field. The same goes
        // for a null transaction below, so callers must pick the shape that their message has.
        if (hasSession)
        {
            to.Text8("session", "");
        }
        if (transaction is not null)
        {
            to.Text8("transaction", transaction);
        }
        return to.Text16("message", "");
    }

    /// <summary>
    /// The record is marked to be kept for ten minutes from now. A gacha has one bulk offer or
    /// none: with Bulk above 0 the list holds the gacha itself, otherwise count and list are both
    /// empty. The odds are text made by Odds, which adds up chances per rarity: two three-star
    /// prizes at 0.015 each become "★3:3", in percent, rarest first and without prizes of chance 0.
    /// </summary>
    public static MessageWriter GachaInfo(this MessageWriter to, GachaKind kind, Gachas all)
    {
        GachaPrize[] prizes = kind.Prizes;
        return to
            .Short("version", InfoVersion)
            .Number("keep until", Seconds(DateTimeOffset.UtcNow.AddMinutes(10)))
            .Text8("gacha", kind.Id)
            .Number("open from", Seconds(all.Start))
            .Number("open until", Seconds(all.EndOf(kind)))
            .Long("price", kind.Price)
            .Text8("name", kind.Name)
            .Text16("odds", Odds(kind, to.Language))
            .Text16("unused", "")
            .Pictures(kind)
            .Text16("gift", kind.Gift)
            .Flag("first play is free", kind.HasFirstFree)
            .Number("from", Seconds(all.Start))
            .Number("until", Seconds(all.EndOf(kind)))
            .Short("prizes", prizes.Length)
            .Each("prizes", prizes.Index(), static (each, prize) => WritePrize(each, prize.Item, prize.Index))
            .Byte("bulk offers", kind.Bulk > 0 ? 1 : 0)
            .Each("bulk offers", kind.Bulk > 0 ? [kind] : Array.Empty<GachaKind>(), static (each, offer) => each
                .Number("plays", offer.Bulk)
                .Long("discount", offer.Discount)
                .Text8("unused", "")
                .Text8("unused", "")
                .Number("unused", 0)
                .Text8("unused", ""))
            .Byte("outfits", kind.Outfits.Length)
            .Each("outfits", kind.Outfits, (each, outfit) => each
                .Short("version", 1)
                .Text("looks", outfit.Looks)
                .Text16("picture", PictureOf(kind))
                .Text16("title", outfit.Title)
                .Text("unused", ""))
            .Number("has items", 1)
            .ItemsApart(prizes.Select(static prize => prize.Kind))
            .Flag("stars", kind.HasStars)
            .Flag("second play costs half", kind.HasSecondHalf)
            .Number("from", Seconds(all.Start))
            .Number("until", Seconds(all.EndOf(kind)))
            .Number("price in gacha points", kind.PointPrice);
    }

    public static MessageWriter GachaUser(this MessageWriter to, GachaKind kind, GachaAccount account, Gachas all)
    {
        GachaProgress progress = account.Of(kind);
        // A lottery's free plays are its own and appear only under "free plays". For other gachas
        // the same number is sent there and again as general tickets.
        int tickets = kind.IsLottery ? 0 : account.FreePlays(kind);
        // With no plays yet and a free first one, First; after exactly one play and a cheaper
        // second, SecondHalf; anything else is None. A gacha that has only the cheaper second play
        // therefore shows None until it has been played once.
        FreePlay next = progress.Plays == 0 && kind.HasFirstFree ? FreePlay.First : progress.Plays == 1 && kind.HasSecondHalf ? FreePlay.SecondHalf : FreePlay.None;
        return to
            .Short("version", UserVersion)
            .Number("keep until", Seconds(DateTimeOffset.UtcNow.AddMinutes(10)))
            .Text8("gacha", kind.Id)
            .Short("bonus prizes to take", progress.BonusesLeft)
            .Byte("next play", (int)next)
            .Number("free play until", Seconds(all.EndOf(kind)))
            .Short("collected", progress.Won.Count)
            .Each("collected", progress.Won, static (each, id) => each.Text8("prize", id))
            .Short("golden stars", 0)
            .Short("silver stars", progress.SilverStars)
            .Number("free plays", account.FreePlays(kind))
            .Short("kinds of tickets", tickets > 0 ? 1 : 0)
            .Each("tickets", tickets > 0 ? [tickets] : Array.Empty<int>(), (each, count) => each
                .Byte("kind", GeneralTicket)
                .Text8("end", "")
                .Number("count", count)
                .Number("ticket", TicketId)
                .Text8("unused", ""));
    }

    /// <summary>
    /// The ticket listed here says what the gacha accepts, so it is there even when the player has
    /// none; GachaUser lists tickets only while some are left. Reading the account's progress
    /// creates an empty one for a gacha not played before.
    /// </summary>
    public static void ListEntry(MessageWriter to, GachaKind kind, Gachas all, GachaAccount account) => to
        .Short("version", ListVersion)
        .Byte("type", (int)kind.Type)
        .Text8("gacha", kind.Id)
        .Number("open from", Seconds(all.Start))
        .Number("open until", Seconds(all.EndOf(kind)))
        .Long("price", kind.Price)
        .Text8("name", kind.Name)
        .Text16("about", "")
        .Text16("unused", "")
        .Pictures(kind)
        .Reserve()
        .Short("general tickets", kind.IsLottery ? 0 : 1)
        .Each("general tickets", kind.IsLottery ? Array.Empty<int>() : [TicketId], static (each, id) => each.Number("ticket", id).Text8("unused", ""))
        .Flag("gives a bonus", kind.HasStars)
        .Number("silver stars", account.Of(kind).SilverStars)
        .Number("bonus prizes to take", account.Of(kind).BonusesLeft)
        .Number("price in gacha points", kind.PointPrice);

    /// <summary>
    /// Differs from WritePrize in its fields and their order: the item number comes before the
    /// name, and there is a mark for new prizes but no place, type or stars. The two cannot stand
    /// in for each other.
    /// </summary>
    public static void WonPrize(MessageWriter to, GachaPrize prize, bool isNew) => to
        .Short("version", PrizeVersion)
        .Text8("prize", prize.Id)
        .Number("item", prize.Kind.Id)
        .Text8("name", prize.Kind.Name)
        .Text16("about", prize.Kind.About)
        .Short("count", prize.Count)
        .Flag("new", isNew)
        .Text16("unused", "")
        .Reserve();

    /// <summary>
    /// The place is the index in the gacha's Prizes, counted from 0, so the order of that array
    /// reaches the client.
    /// </summary>
    private static void WritePrize(MessageWriter to, GachaPrize prize, int place) => to
        .Short("version", PrizeVersion)
        .Text8("prize", prize.Id)
        .Text8("name", prize.Kind.Name)
        .Number("item", prize.Kind.Id)
        .Text16("about", prize.Kind.About)
        .Short("count", prize.Count)
        .Short("place", place)
        .Byte("type", prize.IsBonus ? BonusPrize : NormalPrize)
        .Number("stars", prize.Stars)
        .Text16("unused", "")
        .Number("turns into", 0)
        .Reserve();

    /// <summary>
    /// Wraps Bag.WriteApart, called here as a plain statement, so that GachaInfo can go on with its
    /// chain.
    /// </summary>
    private static MessageWriter ItemsApart(this MessageWriter to, IEnumerable<ItemKind> kinds)
    {
        Bag.WriteApart(to, kinds);
        return to;
    }

    /// <summary>
    /// One picture fills all three sizes, and the empty texts between them keep the later fields in
    /// position.
    /// </summary>
    private static MessageWriter Pictures(this MessageWriter to, GachaKind kind) => to
        .Text16("large picture", PictureOf(kind))
        .Text16("unused", "")
        .Text16("small picture", PictureOf(kind))
        .Text16("unused", "")
        .Text16("picture for large screens", PictureOf(kind))
        .Text16("page", GachaPage.AddressOf(kind));

    /// <summary>
    /// Sixteen zero bytes, four ints of four bytes each, and then an empty text. Three records end
    /// in or contain this block, so a change here moves fields in all of them.
    /// </summary>
    private static MessageWriter Reserve(this MessageWriter to) => to.Bytes("unused", new byte[4 * sizeof(int)]).Text("unused", "");

    /// <summary>As the client's window of chances reads it: for each rarity, the sum of the very chances that <see cref="GachaKind.Draw"/> draws by.</summary>
    private static string Odds(GachaKind kind, string language) => JsonSerializer.Serialize(new
    {
        probability = string.Join(',', kind.Odds.Where(static one => one.Chance > 0).GroupBy(static one => one.Prize.Stars).OrderByDescending(static stars => stars.Key)
            .Select(static stars => string.Create(CultureInfo.InvariantCulture, $"★{stars.Key}:{stars.Sum(static one => one.Chance) * 100:0.##}"))),
        detail = new Words("同じ★の賞品は、数が多いほど出にくくなります。", "Prizes of one rarity share its chance.", "同星等的獎品平分其機率。").In(language),
    });
}
