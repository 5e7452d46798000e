using System.Globalization;
using static yxMobile.CBankWindow;

namespace yxMobile;

/// <summary>What the player carries and what lies in the bank, and below it what changing money costs.</summary>
public sealed class BankWindowInfoPanel
{
    private const int FeeParts = 10000;

    private readonly Flow m_pointInfoRoot, _rates;
    private readonly Label _purse, m_miniKxPointLabel, m_miniKorbPointPaidLabel, m_miniKorbPointFreeLabel;
    private readonly Label m_importKorbToMiniKorbLabel, m_exportKorbFromMiniKorbLabel, m_kxToMiniKxLabel;

    public BankWindowInfoPanel(Flow balances, Flow page)
    {
        m_pointInfoRoot = balances.Column("Balances", Sizes.Small);
        Flow carried = m_pointInfoRoot.Row("Carried", Sizes.Wide), banked = m_pointInfoRoot.Row("Banked", Sizes.Wide);
        _purse = AddBalance(carried, Texts.BANK_PURSE, UIUtility.CurrencyType.MKORB_TOTAL);
        m_miniKxPointLabel = AddBalance(carried, Texts.BANK_KX, UIUtility.CurrencyType.MKX_POINT_PAID);
        m_miniKorbPointFreeLabel = AddBalance(banked, Texts.BANK_FREE_KORB, UIUtility.CurrencyType.MKORB_POINT_FREE);
        m_miniKorbPointPaidLabel = AddBalance(banked, Texts.BANK_PAID_KORB, UIUtility.CurrencyType.MKORB_POINT_PAID);
        page.Paragraph("About", Texts.BANK_ABOUT, tone: Tone.Second);
        page.Paragraph("AboutKx", Texts.BANK_ABOUT_KX, tone: Tone.Second);
        _rates = page.Column("Rates", Sizes.Wide).On(Ground.Well);
        _rates.Text("Title", Texts.BANK_RATES, TextStyle.Button, Tone.Title);
        m_importKorbToMiniKorbLabel = _rates.Value("Import", Texts.BANK_IMPORT);
        m_exportKorbFromMiniKorbLabel = _rates.Value("Export", Texts.BANK_EXPORT);
        m_kxToMiniKxLabel = _rates.Value("Kx", Texts.BANK_KX_IMPORT);
    }

    /// <summary>The balances; the rates belong to a page of their own.</summary>
    public void SetShown(bool shown) => m_pointInfoRoot.SetShown(shown);

    /// <param name="data">Null while the bank has not answered.</param>
    public void UpdateMoneyInfo(BankInfoDataSet? data)
    {
        _purse.Text = Write(data?.m_miniKorb.total);
        m_miniKxPointLabel.Text = Write(data?.m_miniKxPoint.total);
        m_miniKorbPointPaidLabel.Text = Write(data?.m_miniKorbPoint.m_paid);
        m_miniKorbPointFreeLabel.Text = Write(data?.m_miniKorbPoint.m_free);
    }

    public void UpdateContents(BankInfoDataSet data)
    {
        UpdateMoneyInfo(data);
        m_importKorbToMiniKorbLabel.Text = Rate(data.m_korbToMiniKorb, data.m_importKorbToMiniKorb, data.m_importKorbCommission);
        m_exportKorbFromMiniKorbLabel.Text = Rate(data.m_korbToMiniKorb, data.m_exportKorbFromMiniKorb, data.m_exportKorbCommission);
        m_kxToMiniKxLabel.Text = Rate(data.m_kxToMiniKx, data.m_importKxToMiniKx, data.m_importKxCommission);
    }

    /// <summary>A rate, and in brackets what of it reaches the player and what is the fee.</summary>
    internal static string Rate(long rate, long amount, int commission)
    {
        string fee = ((double)commission * rate / FeeParts).ToString("#,0.###", CultureInfo.InvariantCulture);
        return Write(rate) + (commission > 0 ? $" ({Write(amount)} + {Texts.BANK_FEE} {fee})" : "");
    }

    private static string Write(long? amount) => amount is { } number ? UIUtility.GetNumberInsertCommma(number) : "";

    private static Label AddBalance(Flow row, string name, UIUtility.CurrencyType currency)
    {
        Flow card = row.Row($"{currency}", Sizes.Small).On(Ground.Well).Padded(Sizes.Base, 0).High(Sizes.SmallButton).Grow();
        card.Icon("Currency", size: Sizes.LargeCoin).Node.Add(new CurrencyIcon { currencyType = currency });
        card.Text("Name", name, TextStyle.Small, Tone.Second).Grow();
        return card.Text("Amount");
    }
}
