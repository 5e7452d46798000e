/*
 * Gives the character selection its entry points: the cycle from cleanUp and start through proceed
 * to exit, the answers of the server, and the check and result of text input. Each method hands
 * straight over to NotBuilt without reading its arguments; the generic form is used where a value
 * must come back. The one state held here is searchInfoStatus.
 */
namespace mainMode;

/// <summary>The player chooses a character.</summary>
public sealed partial class ModeCharaSel2 : IMainMode, IInputTextObserver
{
    /// <summary>
    /// Starts as None, the enum's zero value, and can be set from outside the class.
    /// </summary>
    public SearchInfoStatus searchInfoStatus { get; set; }

    // Answers of the server
    public void recvCharacterCreateResult(byte[] data, int length) => NotBuilt.Yet();

    public void recvCharacterDeleteResult(byte[] data, int length) => NotBuilt.Yet();

    public void recvCharacterSelectResult(byte[] data, int length) => NotBuilt.Yet();

    public void recvCharacterChangeNameResult(byte[] data, int length) => NotBuilt.Yet();

    public void recvCharacterSlotMaxResult(int result, int slotMax, int addSlotNum) => NotBuilt.Yet();

    public void cleanUp() => NotBuilt.Yet();

    public void start() => NotBuilt.Yet();

    public void proceed() => NotBuilt.Yet();

    public void resumeEventProceed() => NotBuilt.Yet();

    public void keyEventProceed() => NotBuilt.Yet();

    public void draw() => NotBuilt.Yet();

    public void exitDraw(GameDataSet.GAMEMODE nextGameMode) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void rotateSetting() => NotBuilt.Yet();

    public bool checkInputText(ImeParam imeParam) => NotBuilt.Yet<bool>();

    public void resultInputText(bool result, int id, int param, string text) => NotBuilt.Yet();

    /// <summary>The next one to choose a character logs in anew.</summary>
    public static void SetNeedLogin() => NotBuilt.Yet();
}
