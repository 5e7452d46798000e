/*
 * Gives the base layer its control mode and the name FixedChatWindow, and forwards each input and
 * list call to NotBuilt.Yet, keeping no state itself.
 */
namespace yxMobile;

/// <summary>Ready-made lines.</summary>
public sealed partial class CFixedChatListWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_FIXEDCHAT_WINDOW2, "FixedChatWindow"), IInputTextObserver
{
    public void initialize() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void resetList() => NotBuilt.Yet();

    public bool checkInputText(ImeParam imeParam) => NotBuilt.Yet<bool>();

    public void resultInputText(bool result, int id, int param, string text) => NotBuilt.Yet();
}
