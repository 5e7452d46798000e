/*
 * Writes the button's texts, colour and notes for a play mode. Show is the single entry: it stores
 * the mode, builds the texts from the gacha's data and passes them to Write, with ShowBulk,
 * ShowTicket and ShowLottery for the longer cases. The gacha or its user data may be null, so each
 * case has fallback values. Show also leaves state for other methods: it clears m_reload, and for
 * the lottery it records the play count that CheckPlayMode compares.
 */
using static yxMobile.ItemGachaDataSet;
using static yxMobile.ItemGachaManager;

namespace yxMobile;

/// <summary>What the button says about each way to play. Many plays at once are gold; gacha points are the quieter way.</summary>
public sealed partial class GachaPlayButton
{
    // While nothing is known of the gacha
    private const long UsualPrice = 300, UsualBulkPrice = 3000;

    /// <summary>
    /// Clearing m_reload keeps Frame from writing the same texts again until the mode is set to
    /// another value or the gacha points are updated.
    /// </summary>
    private void Show(PlayMode playMode)
    {
        (m_playMode, m_reload) = (playMode, false);
        ItemGachaDataSet? gacha = Gacha;
        // With no gacha the price is 300, so the button still shows an amount.
        long price = gacha?.m_price ?? UsualPrice;
        string unit = Game.getAccountPointUnitName();
        switch (playMode)
        {
            case PlayMode.NONE:
                Write(ButtonKind.Yes, Texts.GACHA_OFFER_NONE);
                break;
            case PlayMode.BULK or PlayMode.POINT_BULK:
                ShowBulk(gacha, canPay: playMode == PlayMode.BULK, unit);
                break;
            case PlayMode.FREE:
                ShowTicket(gacha);
                break;
            case PlayMode.FIRST_FREE:
                // The play itself is free; the price given here is the one that applies later, and
                // the last note tells of a ticket that ends.
                Write(ButtonKind.Yes, Texts.GACHA_OFFER_FIRST_FREE, Until(Texts.GACHA_FREE_UNTIL, gacha?.getFreePlayExpireDateText()),
                    Say(Texts.GACHA_PRICE_LATER, ("PRICE", $"{price:#,0}"), ("UNIT", unit)), TicketNote(gacha?.m_userData));
                break;
            case PlayMode.SECOND_HALF or PlayMode.POINT_SECOND_HALF:
                string half = playMode == PlayMode.SECOND_HALF ? Texts.GACHA_PRICE_HALF : Texts.GACHA_PRICE_HALF_SHORT;
                // The half is a whole-number division, so 300 gives 150 and 301 also gives 150.
                Write(ButtonKind.Yes, Texts.GACHA_OFFER_ONE, Until(Texts.GACHA_HALF_UNTIL, gacha?.getSecondHalfExpireDateText()),
                    Say(half, ("PRICE", $"{price:#,0}"), ("PRICE_HALF", $"{price / 2:#,0}"), ("UNIT", unit)), Texts.GACHA_HALF_NOTE);
                break;
            case PlayMode.LOTTERY:
                ShowLottery(gacha);
                break;
            case PlayMode.GACHA_POINT or PlayMode.POINT_GACHA_POINT:
                Write(ButtonKind.Plain, Texts.GACHA_OFFER_POINTS,
                    Say(Texts.GACHA_PRICE_POINTS, ("PRICE", $"{gacha?.getGachaPointPrice() ?? 0:#,0}"), ("UNIT", Texts.GACHA_POINTS)),
                    playMode == PlayMode.POINT_GACHA_POINT ? Texts.GACHA_POINTS_NOTE : "");
                break;
            // Takes ONE and POINT_ONE, and also a value outside the enum, which SetPlayMode could
            // bring in by its cast from int.
            default:
                Write(ButtonKind.Yes, Texts.GACHA_OFFER_ONE,
                    Say(playMode == PlayMode.POINT_ONE ? Texts.GACHA_PRICE_ONE_SHORT : Texts.GACHA_PRICE_ONE, ("PRICE", $"{price:#,0}"), ("UNIT", unit)));
                break;
        }
        // These modes leave no choice between one play and many, so the switch is hidden; the paid
        // modes show it.
        m_switchButton?.Active = playMode is not (PlayMode.NONE or PlayMode.FREE or PlayMode.FIRST_FREE or PlayMode.LOTTERY);
    }

    private void ShowBulk(ItemGachaDataSet? gacha, bool canPay, string unit)
    {
        // An unknown gacha counts as not ten, and then the offer names a count of 1 at the usual
        // bulk price.
        bool isTen = gacha?.isBulk10Mode() == true;
        string price = (isTen, canPay) switch
        {
            (true, true) => Texts.GACHA_PRICE_TEN,
            (true, false) => Texts.GACHA_PRICE_TEN_SHORT,
            (false, true) => Texts.GACHA_PRICE_BULK,
            _ => Texts.GACHA_PRICE_BULK_SHORT,
        };
        Write(ButtonKind.Reward, isTen ? Texts.GACHA_OFFER_TEN : Say(Texts.GACHA_OFFER_BULK, ("COUNT", $"{gacha?.getBulkCount() ?? 1}")),
            Say(price, ("PRICE", $"{gacha?.getBulkPrice() ?? UsualBulkPrice:#,0}"), ("UNIT", unit)));
    }

    private void ShowTicket(ItemGachaDataSet? gacha)
    {
        UserData? user = gacha?.m_userData;
        bool isGeneral = user?.isGeneralFreeTicket() == true;
        // General tickets have their own count; otherwise the grand total is shown. isGeneral is
        // true only with a user, so the user! here and below cannot meet null.
        int tickets = (isGeneral ? user!.getGeneralFreeTicketCount() : user?.m_grandTotal) ?? 0;
        // Only general tickets need this warning: the expiry above the count is theirs, while a
        // ticket of another type may run out earlier.
        bool endsSooner = isGeneral && user!.getFastExpireTicketType() is not (TicketType.NONE or TicketType.GENERAL);
        string count = !isGeneral ? Texts.GACHA_TICKETS
            : m_type == GachaType.SPECIAL ? Texts.GACHA_GENERAL_TICKETS_SPECIAL
            : Texts.GACHA_GENERAL_TICKETS;
        Write(ButtonKind.Yes, Texts.GACHA_OFFER_TICKET, Until(Texts.GACHA_TICKET_UNTIL, gacha?.getFreeTicketFastExpireDateText(isGeneral)),
            Say(count, ("FREE_TICKET_COUNT", $"{tickets}")),
            endsSooner ? Say(Texts.GACHA_TICKET_ENDS, ("EXPIRE", user!.getFastExpireTicketDate())) : "");
    }

    private void ShowLottery(ItemGachaDataSet? gacha)
    {
        bool isRare = gacha?.isRareLottery() == true;
        string ticket = isRare ? Texts.GACHA_RARE_TICKET : Texts.GACHA_TICKET;
        // CheckPlayMode compares this with the current count. Without storing it here, the lottery
        // would be written again at each check once the count had changed.
        m_lastLotteryPlayCount = gacha?.getLotteryPlayCount() ?? 0;
        Write(ButtonKind.Yes,
            Say(Texts.GACHA_OFFER_LOTTERY, ("NAME", isRare ? Texts.GACHA_RARE_LOTTERY : Texts.GACHA_LOTTERY), ("COUNT", $"{m_lastLotteryPlayCount}")),
            Say(Texts.GACHA_LOTTERY_TICKETS, ("NAME", ticket),
                ("COUNT_MAX", $"{gacha?.getLotteryPlayCountMax() ?? 0}")));
    }

    /// <summary>The first play is free, but a ticket may end sooner.</summary>
    private string TicketNote(UserData? user)
    {
        // A missing user gives NONE, and NONE returns an empty note below, so user! is reached
        // only when there is a user.
        TicketType first = user?.getFastExpireTicketType() ?? TicketType.NONE;
        string text = first != TicketType.GENERAL ? Texts.GACHA_TICKET_ENDS
            : m_type == GachaType.SPECIAL ? Texts.GACHA_GENERAL_TICKET_ENDS_SPECIAL
            : Texts.GACHA_GENERAL_TICKET_ENDS;
        return first == TicketType.NONE ? "" : Say(text, ("EXPIRE", user!.getFastExpireTicketDate()));
    }

    /// <returns>Empty for an end that is so far away that it has no text.</returns>
    private static string Until(string message, string? end) => string.IsNullOrEmpty(end) ? "" : Say(message, ("EXPIRE", end));

    private static string Say(string message, params ReadOnlySpan<(string Name, string Value)> values) => DressUpGachaControl.Say(message, values);

    /// <summary>
    /// Each call sets all the texts, and what is left out becomes empty and hides its label. So no
    /// note of the former mode stays behind.
    /// </summary>
    private void Write(ButtonKind kind, string what, string price = "", string note = "", string end = "")
    {
        // The skin must sit on the button's own node, or this throws.
        m_uiButton.Node.Get<ButtonSkin>()!.Kind = kind;
        m_uiButton.SetText(what);
        m_uiButton.SetDetail(price);
        (m_label3.Text, m_label4.Text) = (note, end);
        m_label3.SetShown(note.Length > 0);
        m_label4.SetShown(end.Length > 0);
    }
}
