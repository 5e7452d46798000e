namespace yxMobile;

public sealed partial class CharacterListManager
{
    /// <summary>The list. The order of the fields is that of the stored list.</summary>
    public sealed class CharaSelData
    {
        /// <summary>Whose list it is.</summary>
        public string m_gameUid = "";

        /// <summary>Null when the server told none.</summary>
        public CharaSelOne[]? m_charaSelList;
        public int m_slotMax;

        /// <summary>More places that can be bought.</summary>
        public int m_addSlotNum;

        /// <summary>0 when the server gave the list.</summary>
        public int m_resultCode = -1;
        public string m_message = "";
        public int m_lastPlayerCharacterId;
        public bool m_isChallengeMap, m_lastPlayChallengeMapMode;

        /// <summary>Changes with the list on the server.</summary>
        public string m_hash = "";
        public bool m_showEventBanner;
        public string m_eventBannerImageUrl = "", m_eventBannerJumpUrl = "";
        public GameDataSet.AdUrlType m_adUrlType = GameDataSet.AdUrlType.OneTimeToken;

        public CharaSelOne? findCharaSelOne(int characterId) => m_charaSelList is null ? null : Array.Find(m_charaSelList, c => c.m_characterId == characterId);

        [Spare]
        public CharaSelData clone()
        {
            var copy = (CharaSelData)MemberwiseClone();
            copy.m_charaSelList = m_charaSelList is null ? null : Array.ConvertAll(m_charaSelList, static c => c.clone());
            return copy;
        }
    }
}
