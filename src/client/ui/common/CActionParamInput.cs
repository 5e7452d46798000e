namespace yxMobile;

/// <summary>Asks for the value of an action.</summary>
public sealed partial class CActionParamInput
{
    public void cleanup() => NotBuilt.Yet();
}
