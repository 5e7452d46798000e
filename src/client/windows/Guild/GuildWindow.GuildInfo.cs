namespace yxMobile;

public sealed partial class GuildWindow
{
    /// <summary>A guild, as far as the client knows it.</summary>
    public sealed class GuildInfo
    {
        public string guildId { get; set; } = "";

        public string guildName { get; set; } = "";

        /// <summary>Empty while the guild has no picture.</summary>
        public string guildIconUrl { get; set; } = "";

        public int memberNum { get; set; }

        public int memberMax { get; set; }

        public int subMasterNum { get; set; }

        public int subMasterMax { get; set; }

        /// <summary>What lies in the fund.</summary>
        public long guildMiniKorb { get; set; }

        /// <summary>With real line breaks.</summary>
        public string guildComment { get; set; } = "";

        public string masterName { get; set; } = "";

        /// <summary>Takes what the own character knows of its guild.</summary>
        public void setMyGuild()
        {
            PlayerDataSet me = Game.m_myStatus;
            bool isMember = me.isGuildInfo();
            guildId = isMember ? me.guildId : "";
            guildName = isMember ? me.guildName : "";
            guildIconUrl = isMember ? me.guildIconUrl : "";
            memberNum = isMember ? me.guildMemberNum : 0;
            memberMax = isMember ? me.guildMemberMax : 0;
            if (!isMember)
            {
                (subMasterNum, subMasterMax, guildMiniKorb) = (0, 0, 0);
            }
        }
    }
}
