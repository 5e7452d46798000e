namespace yxMobile;

/// <summary>Finds the way around walls.</summary>
public sealed partial class AStarMapWall
{
    public void initialize(AStarMapInterface? map, int limit) => NotBuilt.Yet();
}
