/*
 * Builds one line that can be filled and emptied again and again without making new labels. It
 * starts hidden; SetData writes the values and shows it, and ResetData only hides it, so the old
 * texts stay until the next SetData.
 */
namespace yxMobile;

/// <summary>A line of the fund's history: when, what, who, and how much.</summary>
public sealed class GuildFundHistoryListItem
{
    private const int DateWidth = 200, NameWidth = 170;

    private readonly Flow _row;
    private readonly Label m_dateLabel, m_operationLabel, m_miniKorbLabel;
    private readonly NameLabel m_fromLabel;
    private readonly CurrencyIcon m_currencyIcon;

    public GuildFundHistoryListItem(Flow column)
    {
        _row = column.Row("Movement").On(Ground.Row).High(Sizes.ShortRow);
        m_dateLabel = _row.Text("Date", tone: Tone.Second).Wide(DateWidth);
        m_operationLabel = _row.Text("Operation").Grow();
        m_fromLabel = new(_row.Text("From", tone: Tone.Second).Wide(NameWidth));
        m_currencyIcon = _row.Icon("Currency", size: Sizes.SmallCoin).Node.Add<CurrencyIcon>();
        m_miniKorbLabel = _row.Text("Amount", style: TextStyle.Strong with { Weight = 900 });
        ResetData();
    }

    public void SetData(GuildFundPaymentWindow.FundHistoryData entry)
    {
        m_dateLabel.Text = $"{entry.m_date:yyyy/MM/dd HH:mm}";
        // The entry must bring its operation, which gives the text, the currency and the colour. A
        // null one throws here, before the row is shown.
        m_operationLabel.Text = entry.m_operation!.m_oprationLabel;
        m_fromLabel.Text = entry.m_accountName;
        m_currencyIcon.currencyType = entry.m_operation.m_currencyType;
        m_miniKorbLabel.Text = UIUtility.GetNumberInsertCommma(entry.m_miniKorb);
        // Set on each call, since a reused line still has the colour of its last entry.
        m_miniKorbLabel.Toned(entry.m_operation.m_color);
        _row.SetShown(true);
    }

    public void ResetData() => _row.SetShown(false);
}
