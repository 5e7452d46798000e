namespace yxMobile;

/// <summary>Quests, books, tutorials and what happens around the player.</summary>
public sealed partial class GameDataSet
{
    public readonly Dictionary<long, object> m_missionActiveVariableData = [];

    /// <summary>Null until the server tells it.</summary>
    public RoadMapData? m_roadMapData;
    public readonly CTreasureInfo m_treasureInfo = new();
    public int m_TreasureBoxSeqNo = 1;
    public QuestPrizeResult? m_questPrizeResult;
    public TutorialStatusData m_characterTutorialStatusData = new();
    public readonly DisplayedDressupNaviIds m_displayedDressupNaviIds = new();
    public object[]? m_bookList;
    public object? m_questProgressInfo;
    public string m_trackingQuestTitle = "";
    public int m_updateCollectCount_Monster;
    public int m_myMapLeftBookMonsterNum = -1, m_myMapBookMonsterNum = -1, m_myMapLeftCollectMonsterNum = -1, m_myMapCollectMonsterNum = -1;

    /// <summary>The player has seen what to do in this zone.</summary>
    public bool m_shownQuestNaviUI;
    public long m_openAdventureNoteQuestDetailsRequestStartTime;
    public bool m_myTutorialCleared;
    public bool m_tutorialAutoRunFlag, m_tutorialSkillFlag, m_tutorialAchievementFlag;

    public long m_bossExp, m_bossExpMax = 1;

    /// <summary>Seconds.</summary>
    public float m_bossAppearanceTimeLeft, m_defensiveWarTimeLeft01, m_defensiveWarTimeLeft02, m_saleShopTimer;
    public string m_saleShopURL = "";

    // The mighty enemy that comes, who calls for help against it, and whether the fight is the player's own
    public string m_bossAppearanceDialogMessage = "", m_bossAppearanceAppearanceMessage = "", m_bossAppearanceBossName = "";
    public int m_reqCoopCharaId;
    public bool m_bossBattleOwnerFlag;

    /// <summary>Of an event for all.</summary>
    public string m_defensiveWarMessage = "", m_defensiveWarDialogMessage = "";

    /// <summary>What a finished chapter gave: prizes with their number.</summary>
    public sealed record QuestPrizeResult(int m_result, int m_chapterId, string m_msg)
    {
        public readonly Dictionary<string, int> m_prizeList = [];
    }

    private void ForgetTutorial() => m_tutorialAutoRunFlag = m_tutorialSkillFlag = m_tutorialAchievementFlag = false;

    public void ClearNaviPathPosList() => NotBuilt.Yet();

    public bool renewBookString(byte[] data, int dataSize, int ofs) => true;
}
