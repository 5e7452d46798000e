namespace yxMobile;

/// <summary>What the note keeps of each quest.</summary>
public sealed partial class CAdventureNoteWindow
{
    public const int TYPE_QUEST = 0, TYPE_BOOK = 1;

    /// <summary>Not accepted, accepted, its aim reached, done.</summary>
    public const int QUEST_STATE_NONE = 0, QUEST_STATE_ACTIVE = 1, QUEST_STATE_SATISFY = 2, QUEST_STATE_COMPLETE = 3;
    public const int RECOMMEND_FLAG_NONE = 0, RECOMMEND_FLAG_PARTY = 1;
    public const int QUEST_FLAG_NO_TRACKING = 8, QUEST_FLAG_NO_CANCEL_QUEST = 64, QUEST_FLAG_NO_CANCEL_TRACKING = 128, QUEST_FLAG_NO_RECRUIT = 256,
        QUEST_FLAG_NO_WARP = 512;

    /// <summary>What the list shows in a row.</summary>
    public interface IDataSet
    {
        int getListType();

        string getTitle();

        /// <returns>Above 0 when this one stands behind the other.</returns>
        int compare(IDataSet source);

        /// <summary>Accepted, whatever came of it.</summary>
        bool isActive();

        /// <summary>The aim is reached, and the quest can be reported.</summary>
        bool isActiveSatisfy();

        /// <summary>A party is recommended.</summary>
        bool isParty();

        int getQuestId();

        /// <returns>Bits of <see cref="QuestCommonState"/>.</returns>
        int getQuestStateFlags();

        bool isActiveComplete();

        /// <summary>Done at least once, and can be done again.</summary>
        bool isActiveCompleteRepeat();

        void setActiveCompleteRepeat(bool flag);

        /// <summary>The reward of a book is taken.</summary>
        bool isActiveAccepted();

        int getRecommendLevelMin();

        /// <returns>The quest that comes first; empty for none.</returns>
        string getConditionQuestTitle();

        /// <summary>The player may begin it.</summary>
        bool isStartCondition();

        bool isNoRecruit();

        bool isNoWarp();
    }

    public sealed class QuestPageDataSet(int questId, string title, int state, int recommendFlags, int recommendLevelMin,
        string conditionQuestTitle, string detail, int questStateFlags, bool startCondition, int questFlags) : IDataSet
    {
        /// <summary>The text of the details. The server replaces it when the player asks for them.</summary>
        public string m_text = detail;

        /// <summary>One of the QUEST_STATE constants.</summary>
        public int m_state = state;

        private bool m_completeRepeatFlag;

        public string getDetailFormatText() => m_text;

        public void QuestDetailConvertFormattedText(string text) => m_text = text;

        public void setState(int value) => m_state = value;

        public void setActiveSatisfy() => m_state = QUEST_STATE_SATISFY;

        public int getListType() => TYPE_QUEST;

        public string getTitle() => title;

        /// <summary>Quests keep the server's order.</summary>
        public int compare(IDataSet source) => -1;

        public bool isActive() => m_state is QUEST_STATE_ACTIVE or QUEST_STATE_SATISFY or QUEST_STATE_COMPLETE;

        public bool isActiveSatisfy() => m_state == QUEST_STATE_SATISFY;

        public bool isParty() => recommendFlags == RECOMMEND_FLAG_PARTY;

        public int getQuestId() => questId;

        public int getQuestStateFlags() => questStateFlags;

        public bool isActiveComplete() => m_state == QUEST_STATE_COMPLETE;

        public bool isActiveCompleteRepeat() => m_completeRepeatFlag;

        public void setActiveCompleteRepeat(bool flag) => m_completeRepeatFlag = flag;

        public bool isActiveAccepted() => false;

        public int getRecommendLevelMin() => recommendLevelMin;

        public string getConditionQuestTitle() => conditionQuestTitle;

        public bool isStartCondition() => startCondition;

        public bool isNoRecruit() => (questFlags & QUEST_FLAG_NO_RECRUIT) != 0;

        public bool isNoWarp() => (questFlags & QUEST_FLAG_NO_WARP) != 0;
    }
}
