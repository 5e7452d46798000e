/*
 * Writes the account's balances into a row above the pages, and the exchange rates into the page
 * it is given. The constructor builds both parts with their amounts still empty. UpdateMoneyInfo
 * fills only the balances, and the window calls it when they change. UpdateContents fills the
 * balances and the rates, and needs data that is not null.
 */
using System.Globalization;
using static yxMobile.CBankWindow;

namespace yxMobile;

/// <summary>The money of the account, and on a page of its own what changing money costs.</summary>
public sealed class BankWindowInfoPanel
{
    /// <summary>
    /// A commission counts in parts of this: 10000 is the whole, and 250 is 2.5 percent.
    /// </summary>
    private const int FeeParts = 10000;

    private readonly Flow m_pointInfoRoot, _rates;
    private readonly Label m_miniKxPointLabel, m_miniKorbPointPaidLabel, m_miniKorbPointFreeLabel;
    private readonly Label m_importKorbToMiniKorbLabel, m_exportKorbFromMiniKorbLabel, m_kxToMiniKxLabel;

    public BankWindowInfoPanel(Flow balances, Flow page)
    {
        // Must be set before the calls of AddBalance, which put their cards into it.
        m_pointInfoRoot = balances.Row("Balances", Sizes.Wide);
        m_miniKxPointLabel = AddBalance(Texts.BANK_KX, UIUtility.CurrencyType.MKX_POINT_PAID);
        m_miniKorbPointFreeLabel = AddBalance(Texts.BANK_FREE_KORB, UIUtility.CurrencyType.MKORB_POINT_FREE);
        m_miniKorbPointPaidLabel = AddBalance(Texts.BANK_PAID_KORB, UIUtility.CurrencyType.MKORB_POINT_PAID);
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
        // Without data the amount is null, and Write turns that into an empty text.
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
        // Reckoned as a double to keep the fraction: a rate of 100 at 250 parts gives 2.5, where
        // whole numbers would give 2. At most three decimals are written, with a point in any
        // language.
        string fee = ((double)commission * rate / FeeParts).ToString("#,0.###", CultureInfo.InvariantCulture);
        // A rate of 100, an amount of 97 and a commission of 300 give "100 (97 + ... 3)", with the
        // word for the fee before the 3. The amount is taken from the data, not worked out from
        // the fee. Without a commission only the rate is left.
        return Write(rate) + (commission > 0 ? $" ({Write(amount)} + {Texts.BANK_FEE} {fee})" : "");
    }

    /// <summary>
    /// Unknown stays empty and is not written as 0, which would look like an empty account.
    /// </summary>
    private static string Write(long? amount) => amount is { } number ? UIUtility.GetNumberInsertCommma(number) : "";

    private Label AddBalance(string name, UIUtility.CurrencyType currency)
    {
        // The currency names the node, so the cards in the row can be told apart.
        Flow card = m_pointInfoRoot.Row($"{currency}", Sizes.Small).On(Ground.Well).Padded(Sizes.Base, 0).High(Sizes.SmallButton).Grow();
        card.Icon("Currency", size: Sizes.LargeCoin).Node.Add(new CurrencyIcon { currencyType = currency });
        card.Text("Name", name, TextStyle.Small, Tone.Second).Grow();
        return card.Text("Amount");
    }
}
