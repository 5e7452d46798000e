namespace yxMobile;

/// <summary>Ready-made lines.</summary>
public sealed partial class CFixedChatListWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_FIXEDCHAT_WINDOW2, "FixedChatWindow"), IInputTextObserver
{
    public void initialize() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    /// <param name="replaceMsg">Stands in the line for its open place; empty for a line without one.</param>
    public string getFixedChatMsg(int msgId, string replaceMsg) => NotBuilt.Yet<string>();

    public void resetList() => NotBuilt.Yet();

    public bool checkInputText(ImeParam imeParam) => NotBuilt.Yet<bool>();

    public void resultInputText(bool result, int id, int param, string text) => NotBuilt.Yet();
}
