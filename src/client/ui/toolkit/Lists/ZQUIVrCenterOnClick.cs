namespace yxMobile;

/// <summary>A click brings the node to the middle of the view.</summary>
public class ZQUIVrCenterOnClick : CentreOnClick;
