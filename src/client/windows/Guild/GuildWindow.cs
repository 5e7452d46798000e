namespace yxMobile;

/// <summary>The open window of guilds, with a part for each of its tabs.</summary>
public sealed partial class GuildWindow : Behaviour
{
    public GuildCreateWindow? m_guildCreateWindow;
    public GuildInfoWindow? m_guildInfoWindow;
    public GuildMemberListWindow? m_guildMemberListWindow;
    public GuildFundPaymentWindow? m_guildFundPaymentWindow;
    public GuildFundItemListWindow? m_guildFundItemListWindow;
}
