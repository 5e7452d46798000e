namespace yxMobile;

/// <summary>The panel of the large map that offers a warp.</summary>
public sealed partial class MiniMapWarpControl : Behaviour
{
    protected override void Started() => NotBuilt.Yet();
}
