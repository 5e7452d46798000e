namespace yxMobile;

/// <summary>The points could not be used.</summary>
public sealed partial class ReviveDlg_PointErr : ReviveDlg_Base
{
    public static ReviveDlg_PointErr? CreateWindow() => NotBuilt.Yet<ReviveDlg_PointErr?>();
}
