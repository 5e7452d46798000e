namespace yxMobile;

/// <summary>The ground as cells that can be walked on or not.</summary>
public interface AStarMapInterface;
