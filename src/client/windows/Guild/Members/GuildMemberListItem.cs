namespace yxMobile;

/// <summary>A member's row: also what they have paid into the fund, and when they were last here.</summary>
public sealed class GuildMemberListItem : PlayerAccountListItem
{
    private readonly Label m_fundLabel, m_lastLoginLabel;

    public GuildMemberListItem(Flow row) : base(row, isTile: true)
    {
        m_lastLoginLabel = Remarks.Text("LastLogin", style: TextStyle.Small, tone: Tone.Second);
        Flow fund = row.Row("Fund", Sizes.Hair);
        fund.Icon("Currency", size: Sizes.TinyCoin).Node.Add<CurrencyIcon>().currencyType = UIUtility.CurrencyType.MKORB_GUILD;
        m_fundLabel = fund.Text("Amount", style: TextStyle.Small);
    }

    public string FundLabel
    {
        set => m_fundLabel.Text = value;
    }

    public string LastLogin
    {
        set => m_lastLoginLabel.Text = value;
    }

    public void ActiveLastLogin(bool active) => m_lastLoginLabel.SetShown(active);
}
