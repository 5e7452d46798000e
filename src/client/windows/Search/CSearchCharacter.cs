namespace yxMobile;

/// <summary>Searches for players.</summary>
public sealed partial class CSearchCharacter() : ExclusiveLayer(GameDataSet.CTRLMODE_PLSEARCH, "PlayerSearchWindow"), IInputTextObserver
{
    public void cleanup() => NotBuilt.Yet();

    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();

    public bool checkInputText(ImeParam imeParam) => NotBuilt.Yet<bool>();

    public void resultInputText(bool result, int id, int param, string text) => NotBuilt.Yet();
}
