namespace yxMobile;

/// <summary>A question whose yes needs a tick.</summary>
public sealed partial class ReviveConfirmDlgController : Behaviour
{
    public const string Path = "prefabs/orvLUMO/Revive/ReviveConfirmDlg";

    public void Init(string checkBoxText) => NotBuilt.Yet();
}
