/*
 * Shows one movement of the bank's history as a row of date, kind, currency and amount. The row is
 * built once and starts hidden. SetData fills and shows it; ResetData only hides it, so the old
 * texts remain until the next SetData.
 */
using static yxMobile.CBankWindow;

namespace yxMobile;

/// <summary>A line of the history: when, what, and how much.</summary>
public sealed class BankHistoryListItem
{
    private const int DateWidth = 230;

    private readonly Flow _row;
    private readonly Label m_dateLabel, m_operationLabel, m_amountLabel;
    private readonly CurrencyIcon m_currency;

    public BankHistoryListItem(Flow column)
    {
        _row = column.Row("Movement").On(Ground.Row).High(Sizes.ShortRow);
        m_dateLabel = _row.Text("Date", tone: Tone.Second).Wide(DateWidth);
        m_operationLabel = _row.Text("Operation").Grow();
        m_currency = _row.Icon("Currency", size: Sizes.SmallCoin).Node.Add<CurrencyIcon>();
        m_amountLabel = _row.Text("Amount", style: TextStyle.Strong with { Weight = 900 });
        ResetData();
    }

    public void SetData(HistoryData data)
    {
        m_dateLabel.Text = $"{data.m_dateTime:yyyy/MM/dd H:mm:ss}";
        // A type without a case leaves this text empty, but the row still appears with its date
        // and amount.
        m_operationLabel.Text = data.m_cashOpType switch
        {
            CashOpType.CASH_OUT => Texts.BANK_WITHDRAWAL,
            CashOpType.CASH_IN => Texts.MES_INDEX_BANK_WINDOW_TITLE_CASH_IN,
            CashOpType.OP_CASH_IN => Texts.BANK_FROM_TEAM,
            CashOpType.OP_GACHA_CASH_IN => Texts.BANK_FROM_GACHA,
            CashOpType.OP_REWARD_AD_CASH_IN => Texts.BANK_FROM_AD,
            _ => "",
        };
        // The tests run from the top, and only MiniKorb reaches the split by points. Free 50 and
        // paid 0 give the free icon, 0 and 50 the paid one, 30 and 20 the total one, as do 0 and
        // 0.
        m_currency.currencyType = data.m_moneyType == MoneyType.MiniKx ? UIUtility.CurrencyType.MKX_POINT_PAID
            : data.m_moneyType != MoneyType.MiniKorb ? UIUtility.CurrencyType.NONE
            : data is { m_freePoint: > 0, m_paidPoint: 0 } ? UIUtility.CurrencyType.MKORB_POINT_FREE
            : data is { m_freePoint: 0, m_paidPoint: > 0 } ? UIUtility.CurrencyType.MKORB_POINT_PAID
            : UIUtility.CurrencyType.MKORB_POINT_TOTAL;
        m_amountLabel.Text = UIUtility.GetNumberInsertCommma(MoneyMath.Sum(data.m_freePoint, data.m_paidPoint));
        _row.SetShown(true);
    }

    public void ResetData() => _row.SetShown(false);
}
