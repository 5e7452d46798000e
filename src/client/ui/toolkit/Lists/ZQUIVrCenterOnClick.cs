namespace yxMobile;

/// <summary>A click brings the node to the middle of the view.</summary>
[Spare]
public class ZQUIVrCenterOnClick : CentreOnClick;
