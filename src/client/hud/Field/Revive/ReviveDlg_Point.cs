namespace yxMobile;

/// <summary>Offers to get up on the spot for points.</summary>
public sealed partial class ReviveDlg_Point : ReviveDlg_Base
{
    public static ReviveDlg_Point? CreateWindow() => NotBuilt.Yet<ReviveDlg_Point?>();
}
