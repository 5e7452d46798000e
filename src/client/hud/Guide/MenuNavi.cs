namespace drawLib;

/// <summary>Guides the player through the game.</summary>
public sealed partial class MenuNavi
{
    public Mode m_mode;

    public bool enable => NotBuilt.Yet<bool>();

    public void proceed() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void draw() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput keys) => NotBuilt.Yet();

    public bool containsAction(Mode mode) => NotBuilt.Yet<bool>();

    public void registerRudIzuOperation(RudIzuNaviControl.DispMode dispMode, string message) => NotBuilt.Yet();

    public void registerStoreReview(string appealText) => NotBuilt.Yet();

    public void registerBattleStart() => NotBuilt.Yet();

    public void registerDefensiveWar() => NotBuilt.Yet();

    public void registerResultDraw() => NotBuilt.Yet();

    public void registerResultLose() => NotBuilt.Yet();

    public void registerQuestCompleteNavi(int openMode, int questId, bool chapterFinish) => NotBuilt.Yet();

    /// <param name="battleResult">1, or a special kind of victory.</param>
    public void registerResultWin(int battleResult, long miniKorbFree, int exp, List<string> item_names, bool animFlag) => NotBuilt.Yet();

    public void registerSingleImageNavi(int[] naviIds) => NotBuilt.Yet();

    public void registerViewCollectionItem(int collectionId, string title, string message, string linkId) => NotBuilt.Yet();

    public void setNavigation(int id) => NotBuilt.Yet();

    /// <returns>1 when A is above B, -1 when below, else 0.</returns>
    public static int compareMenuLevel(int levelA, int subLevelA, int levelB, int subLevelB) => (levelA, subLevelA).CompareTo((levelB, subLevelB));

    /// <returns>That of the first guidance in the queue; 0 when there is none.</returns>
    public int getRunOrder() => NotBuilt.Yet<int>();

    /// <summary>Lower runs earlier.</summary>
    public static class RunOrder
    {
        public const int Always = 2, Earlier = 5, Normal = 10, Later = 20, MoreLater = 30;
    }

    public void registerAutoRunButtonNavi() => NotBuilt.Yet();

    /// <param name="delay">Seconds.</param>
    public void registerQuestNavi(float delay, bool skip_icon_anim, int from) => NotBuilt.Yet();

    public void registerGachaNavi(float delay, bool skip_icon_anim) => NotBuilt.Yet();

    public void registerNewSkill(int skillId) => NotBuilt.Yet();

    public void registerGachaJewelGet() => NotBuilt.Yet();

    /// <summary>Shows the opening of a treasure box.</summary>
    public void registerResultDisciplineStart(int characterId) => NotBuilt.Yet();

    public void registerBookSeelNavi(string message) => NotBuilt.Yet();

    public void registerBookMysteryNavi(string message) => NotBuilt.Yet();

    public void registerItemGuideNavi(string message) => NotBuilt.Yet();

    public void registerPartyNavi(string message) => NotBuilt.Yet();

    public void registerSkillRankNavi(string message) => NotBuilt.Yet();

    public void registerMonsterGuideNavi(string message) => NotBuilt.Yet();

    public void registerPepEffectNavi(string message) => NotBuilt.Yet();

    public void registerFriendsPowerNavi(string message) => NotBuilt.Yet();

    /// <summary>The slide of the controls that is on show explains the shortcut menu.</summary>
    public bool IsSlideShowingShortcutMenu => NotBuilt.Yet<bool>();
}
