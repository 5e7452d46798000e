namespace yxMobile;

/// <summary>Makes a new character.</summary>
public sealed partial class CCharaMakeWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_CHARA_MAKE_WINDOW, "CharaMakeWindow"), IInputTextObserver
{
    public bool checkInputText(ImeParam imeParam) => NotBuilt.Yet<bool>();

    public void resultInputText(bool result, int id, int param, string text) => NotBuilt.Yet();
}
