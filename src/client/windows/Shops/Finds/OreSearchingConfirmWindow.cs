/*
 * Asks the player to confirm a search by setting its cost beside the money he has. The constructor
 * builds two alike lines, and OpenWindow must then fill them from the pool's details, since they
 * hold only their captions until that time. GetMyFunds is also what the search window asks before
 * it enables its buy button.
 */
using System.Runtime.CompilerServices;
using static yxMobile.UIUtility;

namespace yxMobile;

/// <summary>The last question before a search: what it costs, and what the player has.</summary>
public sealed class OreSearchingConfirmWindow : ShopQuestion
{
    public const string Path = "OreSearching/OreSearchingConfirmWindow";

    private readonly (CurrencyIcon Icon, Label Amount, Label Unit) _cost, _funds;

    private OreSearchingConfirmWindow(Node root) : base(root, "glyph_anvil")
    {
        _cost = AddAmount("Cost", Texts.BAG_COST);
        _funds = AddAmount("Funds", Texts.BAG_OWNED);
    }

    /// <returns>Null for money with which nobody can pay here.</returns>
    public static long? GetMyFunds(CurrencyType type)
    {
        PlayerDataSet me = Game.m_myStatus;
        // Null differs from zero: zero is a purse that is empty, null a currency without a purse
        // in this list.
        return type switch
        {
            CurrencyType.MKORB_TOTAL => me.m_miniKorb.total,
            CurrencyType.MKORB_PAID => me.m_miniKorb.m_paid,
            CurrencyType.MKORB_FREE => me.m_miniKorb.m_free,
            CurrencyType.MKORB_POINT_TOTAL => me.miniKorbPoint.total,
            CurrencyType.MKORB_POINT_PAID => me.miniKorbPoint.m_paid,
            CurrencyType.MKORB_POINT_FREE => me.miniKorbPoint.m_free,
            CurrencyType.MKX_POINT_PAID => me.m_miniKxPoint.m_paid,
            _ => null,
        };
    }

    public void OpenWindow(ItemPoolInfoDetailData detail)
    {
        m_message.Text = Texts.ORE_BUY_QUESTION;
        Show(_cost, detail.m_currenyType, detail.m_cost);
        // A currency without a purse is shown as 0 here.
        Show(_funds, detail.m_currenyType, GetMyFunds(detail.m_currenyType) ?? 0);
    }

    /// <summary>
    /// Runs when the module loads, so the path is known before a window is asked for by it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new OreSearchingConfirmWindow(root)));

    private static void Show((CurrencyIcon Icon, Label Amount, Label Unit) line, CurrencyType type, long amount)
    {
        line.Icon.currencyType = type;
        line.Amount.Text = GetNumberInsertCommma(amount);
        // The suffix is a message number. Without currency info, or with a suffix of 0, the unit
        // stays blank.
        line.Unit.Text = GetCurrencyInfo(type) is { suffix: > 0 } info ? Util.getGameMessage(info.suffix) : "";
    }

    private (CurrencyIcon Icon, Label Amount, Label Unit) AddAmount(string name, string caption)
    {
        Flow line = Window.Body.Row(name, Sizes.Small);
        line.Text("Caption", caption, tone: Tone.Second).Grow();
        return (line.Icon("Currency", size: Sizes.Coin).Node.Add<CurrencyIcon>(), line.Text("Amount", style: TextStyle.Button),
            line.Text("Unit", tone: Tone.Second));
    }
}
