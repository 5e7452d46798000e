/*
 * Keeps the guild and player-fight side in fields that the status image overwrites, and has the
 * chat log filter again when the guild becomes another one.
 */
namespace yxMobile;

/// <summary>The guild and the side in a fight between players.</summary>
public sealed partial class PlayerDataSet
{
    public enum GuildMemberType
    {
        NONE, MASTER, SUBMASTER, NORMAL
    }

    public string m_guildId = "", m_guildName = "", m_guildIconUrl = "";
    public int m_guildMemberType, m_guildMemberNum, m_guildMemberMax;
    public GameDataSet.PvpPlayerType m_pvpPlayerType;
    public int m_pvpTeamId;

    public string guildId => m_guildId;

    public string guildName => m_guildName;

    public string guildIconUrl => m_guildIconUrl;

    public int guildMemberNum => m_guildMemberNum;

    public int guildMemberMax => m_guildMemberMax;

    public int pvpTeamId => m_pvpTeamId;

    public GameDataSet.PvpPlayerType pvpPlayerType => m_pvpPlayerType;

    public GuildMemberType GetGuildMemberType() => (GuildMemberType)m_guildMemberType;

    /// <summary>The character is in a guild.</summary>
    public bool isGuildInfo() => m_guildId.Length > 0 && m_guildName.Length > 0;

    /// <summary>
    /// Compares the bare counts, so 0 of 0 also gives true; the answer has meaning only while
    /// isGuildInfo holds.
    /// </summary>
    public bool isGuildMemberMax() => m_guildMemberNum >= m_guildMemberMax;

    public void setGuildInfo(string guildId, string guildName, string guildIconUrl, int guildMemberType, int guildMemberNum, int guildMemberMax)
    {
        // Must be worked out before the fields below are overwritten, or old and new would compare
        // equal.
        bool otherGuild = guildId != m_guildId || guildName != m_guildName;
        m_guildId = guildId;
        m_guildName = guildName;
        m_guildIconUrl = guildIconUrl;
        m_guildMemberType = guildMemberType;
        m_guildMemberNum = guildMemberNum;
        m_guildMemberMax = guildMemberMax;
        // A new icon, member type or count alone leaves the chat filter as it is, and without a
        // main screen there is nothing to mark.
        if (otherGuild && MainScreen.Instance?.CenterMessage is { } chatLog)
        {
            chatLog.isFilterUpdate = true;
        }
    }
}
