namespace mainMode;

public sealed partial class ModeCharaSel2
{
    /// <summary>Who shall play, and where the server sends the player.</summary>
    public sealed class CharaSelectData
    {
        public const int NEED_NAME_CHANGE = -3, NOT_FOUND_CHARACTER = -4, NOT_FOUND_ACCOUNT = -5, NEED_NAME_CHANGE2 = -6;

        public int m_selectCharacterId;
        public int m_resultCode = -1;
        public string m_message = "";

        /// <summary>0 for nobody.</summary>
        public int m_selectedCharacterId;
        public int m_gsId = -1, m_areaWarpId, m_zoneId = -1;
        public string m_zoneName = "";
        public bool m_isChallengeMap;

        /// <summary>The picture of the way there.</summary>
        public int m_zoneImageId;

        /// <summary>Of the server's list of characters.</summary>
        public string m_hash = "";
        public int m_level;
    }
}
