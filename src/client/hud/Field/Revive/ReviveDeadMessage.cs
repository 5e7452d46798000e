namespace yxMobile;

/// <summary>Tells that the player has fallen.</summary>
public sealed partial class ReviveDeadMessage : ReviveDlg_Base
{
    public static ReviveDeadMessage? CreateWindow() => NotBuilt.Yet<ReviveDeadMessage?>();

    /// <summary>Since the last question.</summary>
    public bool isOnTouched => NotBuilt.Yet<bool>();

    public void SeRevivetMeasseage(string text) => NotBuilt.Yet();
}
