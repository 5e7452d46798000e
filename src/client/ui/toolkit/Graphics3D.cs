namespace yxMobile;

/// <summary>The drawing context of the world.</summary>
public sealed partial class Graphics3D : Graphics;
