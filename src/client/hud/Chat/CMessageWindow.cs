namespace yxMobile;

/// <summary>The log of chat and messages.</summary>
public sealed partial class CMessageWindow : IModeGameMainObserver, IBattleEffectObserver, IInputTextObserver
{
    public void initialize() => NotBuilt.Yet();

    /// <returns>True when it was logged and nothing had to go for it.</returns>
    public bool addMessage(ChatLine line) => NotBuilt.Yet<bool>();

    /// <param name="id">One of the MESSAGETYPE constants of the game state.</param>
    /// <returns>Which of its talks the tab shows; null for none.</returns>
    public string? getTabChildKeyFromChannel(int id, int subId) => NotBuilt.Yet<string?>();

    public void changeTellCharacterCurrentId(int characterId) => NotBuilt.Yet();

    public void changeGuildCurrentId(string guildId) => NotBuilt.Yet();

    /// <summary>How many lines the player wants to keep.</summary>
    public static void LoadLOGCACHE() => NotBuilt.Yet();

    public void openWindow() => NotBuilt.Yet();

    public void addObserver(IMessageWindowObserver observer) => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();

    public bool checkInputText(ImeParam imeParam) => NotBuilt.Yet<bool>();

    public void resultInputText(bool result, int id, int param, string text) => NotBuilt.Yet();

    public void changeBattleMode(bool battle) => NotBuilt.Yet();

    public void startDamageMeEffect(int attackGroupId, int attackCharaId) => NotBuilt.Yet();

    public void startDamageTgtEffect() => NotBuilt.Yet();

    /// <summary>The log holds that line already.</summary>
    public bool existsMessage(int msgType, int tellCharacterId, string guildId, int logId, DateTime timestamp, int characterId) => NotBuilt.Yet<bool>();

    public int getCurrentChatChannelId() => NotBuilt.Yet<int>();

    public void startFreeChat() => NotBuilt.Yet();

    public int getCurrentTabId() => NotBuilt.Yet<int>();

    public void setCurrentTabFromChannel(int msgType) => NotBuilt.Yet();
}
