namespace yxMobile;

/// <summary>Waits for the points.</summary>
public sealed partial class ReviveDlg_PointRecv : ReviveDlg_Base
{
    public static ReviveDlg_PointRecv? CreateWindow() => NotBuilt.Yet<ReviveDlg_PointRecv?>();
}
