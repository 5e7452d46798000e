namespace yxMobile;

/// <summary>Asks for the value of an action.</summary>
public sealed partial class CActionParamInput : IInputTextObserver
{
    public void cleanup() => NotBuilt.Yet();

    public bool checkInputText(ImeParam imeParam) => NotBuilt.Yet<bool>();

    public void resultInputText(bool result, int id, int param, string text) => NotBuilt.Yet();
}
