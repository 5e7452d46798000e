namespace gameMainParts;

/// <summary>How much of the map shows.</summary>
public enum MiniMapType
{
    None = -1, MiniMap = 0, BigMap = 1, Max = 2
}
