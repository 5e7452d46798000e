namespace yxMobile;

/// <summary>The log of chat and messages.</summary>
public sealed partial class CMessageWindow : IModeGameMainObserver, IBattleEffectObserver, IInputTextObserver
{
    public void initialize() => NotBuilt.Yet();

    /// <param name="msgType">One of the MESSAGETYPE constants of the game state.</param>
    /// <param name="category">One of the MESSAGECAT constants.</param>
    /// <param name="r">Colours from 0 to 255; a is not used.</param>
    public void addMessage(int msgType, int category, int targetDispMode, string text, int r, int g, int b, int a) => NotBuilt.Yet();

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
}
