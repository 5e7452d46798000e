namespace yxMobile;

/// <summary>The player's guilds at the portal, which the guild chat offers.</summary>
public sealed class CGuildList
{
    private readonly List<CGuildData> m_list = [];
    private int m_listSize;

    /// <summary>Empties it and sets the limit.</summary>
    public void setup(int listSize)
    {
        m_listSize = listSize;
        m_list.Clear();
    }

    public void cleanup() => setup(0);

    /// <returns>False when it is full.</returns>
    public bool addList(CGuildData guild)
    {
        bool hasRoom = m_list.Count < m_listSize;
        if (hasRoom)
        {
            m_list.Add(guild);
        }
        return hasRoom;
    }

    public int getListSize() => m_list.Count;

    public int getListMax() => m_listSize;

    public CGuildData? getDataFromIndex(int index) => m_list.ElementAtOrDefault(index);

    public CGuildData? findDataFromGuildId(string? guildId) => getDataFromIndex(findDataIndexFromGuildId(guildId));

    public int findDataIndexFromGuildId(string? guildId) => m_list.FindIndex(guild => guild.m_guildId == guildId);

    public sealed class CGuildData
    {
        public string m_guildId = "", m_guildName = "", m_guildInfo = "";
        public int m_memberNum, m_onlineNum;
        public bool m_isMaster, m_isInvitationAuth, m_isOfficial, m_enableGuildChat, m_enableGuildPage;

        /// <summary>More values, as the query of an address.</summary>
        public string m_extParam = "";
    }
}
