namespace yxMobile;

/// <summary>Brings the nearest child to the middle of the view.</summary>
[Spare]
public class ZQUIVrCenterOnChild : CentreSnap;
