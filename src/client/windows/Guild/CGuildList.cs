namespace yxMobile;

/// <summary>The player's guilds at the portal, which the guild chat offers.</summary>
public sealed class CGuildList : LimitedList<CGuildList.CGuildData>
{
    [Spare]
    public CGuildData? findDataFromGuildId(string? guildId) => getDataFromIndex(findDataIndexFromGuildId(guildId));

    [Spare]
    public int findDataIndexFromGuildId(string? guildId) => Entries.FindIndex(guild => guild.m_guildId == guildId);

    public sealed class CGuildData
    {
        public string m_guildId = "", m_guildName = "", m_guildInfo = "";
        public int m_memberNum, m_onlineNum;
        public bool m_isMaster, m_isInvitationAuth, m_isOfficial, m_enableGuildChat, m_enableGuildPage;

        /// <summary>More values, as the query of an address.</summary>
        public string m_extParam = "";
    }
}
