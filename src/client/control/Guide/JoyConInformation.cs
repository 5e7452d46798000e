namespace yxMobile;

/// <summary>Tells which button does what.</summary>
public sealed partial class JoyConInformation : Behaviour
{
    public void SetJoyConInformation(JoyConInformationDataSet set, bool show) => NotBuilt.Yet();

    public void Hide(string groupId) => NotBuilt.Yet();
}
