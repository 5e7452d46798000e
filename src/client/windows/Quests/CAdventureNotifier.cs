namespace yxMobile;

/// <summary>Tells of quests and books with short effects.</summary>
public sealed partial class CAdventureNotifier
{
    /// <summary>The next aim of a quest, over the whole screen.</summary>
    public const int QUEST_TARGET = 13;

    public void initialize() => NotBuilt.Yet();

    /// <summary>The time on the way to a zone does not count.</summary>
    public void adjustNotifyPeriod() => NotBuilt.Yet();

    public void resetEffects() => NotBuilt.Yet();

    public void proceed() => NotBuilt.Yet();

    public void draw(Graphics g, int dcFlags) => NotBuilt.Yet();

    /// <param name="kind">One of the kinds of notices, as <see cref="QUEST_TARGET"/>.</param>
    public bool containsEffect(int kind) => NotBuilt.Yet<bool>();

    public bool isPlayingCutInEffect() => NotBuilt.Yet<bool>();

    public bool isPlayingInEventProcEffect() => NotBuilt.Yet<bool>();

    public bool isDispBookIcon() => NotBuilt.Yet<bool>();

    public void forceRemoveAutoPartyNotify() => NotBuilt.Yet();

    public void notifyAutoPartyOpen() => NotBuilt.Yet();

    /// <summary>Later, when the player stands in the zone.</summary>
    public void reserveNotifyAutoPartyOpen() => NotBuilt.Yet();

    public void forceRemoveBossAppearanceNotify() => NotBuilt.Yet();

    public void notifyBossAppearanceOpen() => NotBuilt.Yet();

    public void notifyDispDegree() => NotBuilt.Yet();

    public bool isPromptAutoPartyOpen() => NotBuilt.Yet<bool>();

    public void notifyBookGet(string? effectText) => NotBuilt.Yet();

    public void notifyRegistItem(string? effectText) => NotBuilt.Yet();

    public void notifyRegistMonster(string? effectText) => NotBuilt.Yet();

    public void notifyCompleteMonster(string? effectText) => NotBuilt.Yet();

    public void notifyQuestTargetSet(string? effectText) => NotBuilt.Yet();

    public void notifyQuestClearSet() => NotBuilt.Yet();

    public void notifyQuestDetails() => NotBuilt.Yet();

    public void notifyBookComplete() => NotBuilt.Yet();

    public enum EFFECT_TYPE
    {
        NONE = -1, BOOK_COMPLETE, BOOK_GET, BOOK_OPEN, ADVENTURENOTE_OPEN, FORGE_OPEN, CHARGE_OPEN, AUTOPARTY_OPEN, AUTOPARTY_TIMER,
        BOSS_APPEARANCE_OPEN, BOSS_REQ_COOP_OPEN, REGIST_MONSTER, COMPLETE_MONSTER, REGIST_ITEM, QUEST_TARGET, QUEST_CLEAR, QUEST_DETAILS,
        BOSS_APPEARANCE_ANIME, MAX
    }
}
