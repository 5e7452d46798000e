namespace yxMobile;

/// <summary>Arrows towards the aims of a quest.</summary>
public sealed partial class TrackingArrowManager
{
    public void init() => NotBuilt.Yet();

    public void update() => NotBuilt.Yet();

    public void draw() => NotBuilt.Yet();

    public void destroy() => NotBuilt.Yet();
}
