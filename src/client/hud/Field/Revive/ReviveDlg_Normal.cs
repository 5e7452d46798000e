namespace yxMobile;

/// <summary>Asks whether to get up again.</summary>
public sealed partial class ReviveDlg_Normal : ReviveDlg_Base
{
    public static ReviveDlg_Normal? CreateWindow() => NotBuilt.Yet<ReviveDlg_Normal?>();
}
