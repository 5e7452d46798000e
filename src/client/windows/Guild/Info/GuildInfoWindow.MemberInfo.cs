namespace yxMobile;

public sealed partial class GuildInfoWindow
{
    /// <summary>One member of the guild. Who was online once keeps the character's data.</summary>
    public sealed class MemberInfo
    {
        /// <summary>Tells members apart.</summary>
        public string platformAccountId { get; init; } = "";

        public string accountName { get; init; } = "";

        /// <summary>Seconds since 1970; 0 for never.</summary>
        public long latestLoginTime { get; init; }

        public PlayerDataSet.GuildMemberType memberType { get; init; }

        /// <summary>All that the member has paid into the fund.</summary>
        public long totalFundPoint { get; init; }

        /// <summary>The character that the member last played.</summary>
        public string lastLoginCharecterName { get; init; } = "";

        public bool isOnline { get; set; }

        /// <summary>Not on the player's channel.</summary>
        public bool otherChannel { get; private set; }

        public string platformViewId { get; set; } = "";

        public int characterId { get; private set; }

        public string characterName { get; private set; } = "";

        public string characterNameId { get; private set; } = "";

        public void setChannel(bool otherChannel) => this.otherChannel = otherChannel;

        public void setOnline(OnlineInfo online)
        {
            isOnline = true;
            (platformViewId, characterId) = (online.platformViewId, online.characterId);
            (characterName, characterNameId) = (online.characterName, online.characterNameId);
            setChannel(online.otherChannel);
        }
    }

    /// <summary>The character with which a member is in the world.</summary>
    public sealed record OnlineInfo(string platformViewId, int characterId, string characterName, string characterNameId, int channelId, bool otherChannel);
}
