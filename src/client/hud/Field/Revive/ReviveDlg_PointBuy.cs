namespace yxMobile;

/// <summary>Offers to buy points.</summary>
public sealed partial class ReviveDlg_PointBuy : ReviveDlg_Base
{
    public static ReviveDlg_PointBuy? CreateWindow() => NotBuilt.Yet<ReviveDlg_PointBuy?>();
}
