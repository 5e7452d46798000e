namespace yxMobile;

/// <summary>Finds the way to a quest.</summary>
public sealed partial class AStar
{
    public void initialize(AStarMapInterface? map, int limit) => NotBuilt.Yet();
}
