using static yxMobile.ItemGachaDataSet;
using static yxMobile.ItemGachaManager;

namespace yxMobile;

/// <summary>What the button says about each way to play.</summary>
public sealed partial class GachaPlayButton
{
    private const int GachaPointUnit = 2638, LotteryName = 2554, RareLotteryName = 2555, LotteryItem = 2599, RareLotteryItem = 2600;

    // While nothing is known of the gacha
    private const long UsualPrice = 300, UsualBulkPrice = 3000;

    private void Show(PlayMode playMode)
    {
        (m_playMode, m_reload) = (playMode, false);
        ItemGachaDataSet? gacha = Gacha;
        UserData? user = gacha?.m_userData;
        bool isBulk10 = gacha?.isBulk10Mode() == true, isRare = gacha?.isRareLottery() == true;
        bool isGeneral = playMode == PlayMode.FREE && user?.isGeneralFreeTicket() == true;
        long price = gacha?.m_price ?? UsualPrice, bulkPrice = gacha?.getBulkPrice() ?? UsualBulkPrice;
        string unit = Game.getAccountPointUnitName();
        switch (playMode)
        {
            case PlayMode.NONE:
                Write(m_modeOneColor, Say(2524));
                break;
            case PlayMode.BULK or PlayMode.POINT_BULK:
                int priceText = (isBulk10, playMode == PlayMode.BULK) switch { (true, true) => 2532, (true, false) => 2533, (_, true) => 2529, _ => 2530 };
                Write(isBulk10 ? m_modeBulk10Color : m_modeBulkColor, isBulk10 ? Say(2531) : Say(2528, ("COUNT", $"{gacha?.getBulkCount() ?? 1}")),
                    Say(priceText, ("PRICE", $"{bulkPrice:#,0}"), ("UNIT", unit)));
                break;
            case PlayMode.FREE:
                int tickets = (isGeneral ? user!.getGeneralFreeTicketCount() : user?.m_grandTotal) ?? 0;
                bool endsSooner = isGeneral && user!.getFastExpireTicketType() is not (TicketType.NONE or TicketType.GENERAL);
                Write(isGeneral ? m_modeFirstFreeColor : m_modeFreeColor, Say(2534),
                    Say(2535, ("EXPIRE", gacha?.getFreeTicketFastExpireDateText(isGeneral) ?? "")),
                    Say(!isGeneral ? 2536 : m_type == GachaType.SPECIAL ? 2539 : 2538, ("FREE_TICKET_COUNT", $"{tickets}")),
                    endsSooner ? Say(2540, ("EXPIRE", user!.getFastExpireTicketDate())) : "");
                break;
            case PlayMode.FIRST_FREE:
                Write(m_modeFirstFreeColor, Say(2543), Say(2544, ("EXPIRE", gacha?.getFreePlayExpireDateText() ?? "")),
                    Say(2545, ("PRICE", $"{price:#,0}"), ("UNIT", unit)), TicketNote(user));
                break;
            case PlayMode.SECOND_HALF or PlayMode.POINT_SECOND_HALF:
                Write(m_modeOneColor, Say(2525), Say(2546, ("EXPIRE", gacha?.getSecondHalfExpireDateText() ?? "")),
                    Say(playMode == PlayMode.SECOND_HALF ? 2547 : 2549, ("PRICE", $"{price:#,0}"), ("PRICE_HALF", $"{price / 2:#,0}"), ("UNIT", unit)), Say(2548));
                break;
            case PlayMode.LOTTERY:
                m_lastLotteryPlayCount = gacha?.getLotteryPlayCount() ?? 0;
                Write(m_modeLotteryColor, Say(2550, ("NAME", Say(isRare ? RareLotteryName : LotteryName)), ("COUNT", $"{m_lastLotteryPlayCount}")),
                    Say(2556, ("NAME", Say(isRare ? RareLotteryItem : LotteryItem)), ("COUNT_MAX", $"{gacha?.getLotteryPlayCountMax() ?? 0}")));
                break;
            case PlayMode.GACHA_POINT or PlayMode.POINT_GACHA_POINT:
                Write(m_modeGachaPointColor, Say(2551), Say(2552, ("PRICE", $"{gacha?.getGachaPointPrice() ?? 0:#,0}"), ("UNIT", Say(GachaPointUnit))),
                    playMode == PlayMode.POINT_GACHA_POINT ? Say(2553) : "");
                break;
            default:
                Write(m_modeOneColor, Say(2525), Say(playMode == PlayMode.POINT_ONE ? 2527 : 2526, ("PRICE", $"{price:#,0}"), ("UNIT", unit)));
                break;
        }
        m_switchButton?.Active = playMode is not (PlayMode.NONE or PlayMode.FREE or PlayMode.FIRST_FREE or PlayMode.LOTTERY);
    }

    /// <summary>The first play is free, but a ticket may end sooner.</summary>
    private string TicketNote(UserData? user)
    {
        TicketType first = user?.getFastExpireTicketType() ?? TicketType.NONE;
        int text = first != TicketType.GENERAL ? 2540 : m_type == GachaType.SPECIAL ? 2542 : 2541;
        return first == TicketType.NONE ? "" : Say(text, ("EXPIRE", user!.getFastExpireTicketDate()));
    }

    private static string Say(int message, params ReadOnlySpan<(string Name, string Value)> values)
    {
        string text = Util.getGameMessage(message);
        foreach ((string name, string value) in values)
        {
            text = text.Replace($"<{name}>", value);
        }
        return text;
    }

    private void Write(ButtonColor colours, string what, string price = "", string note = "", string end = "")
    {
        (m_uiButton.NormalColour, m_uiButton.HoverColour) = (colours.normal, colours.hover);
        (m_uiButton.PressedColour, m_uiButton.DisabledColour) = (colours.pressed, colours.disabled);
        m_uiButton.Refresh();
        (m_label1.Text, m_label2.Text, m_label3.Text, m_label4.Text) = (what, price, note, end);
        int lines = end.Length > 0 ? 4 : note.Length > 0 ? 3 : price.Length > 0 ? 2 : 1;
        float top = (lines - 1) * LineStep / 2f + Sizes.ButtonLip;
        m_label1.Node.LocalPosition = new(0, top + (lines is 2 or 3 ? NameRise : 0), 0);
        m_label2.Node.LocalPosition = new(0, top - LineStep, 0);
        m_label3.Node.LocalPosition = new(0, top - 2 * LineStep, 0);
        m_label4.Node.LocalPosition = new(0, top - 3 * LineStep, 0);
    }
}
