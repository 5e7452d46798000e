namespace gameMainParts;

/// <summary>Lines between the enemies and their targets.</summary>
public sealed partial class CHateLine
{
    public void proceed() => NotBuilt.Yet();

    public void deleteObject() => NotBuilt.Yet();
}
