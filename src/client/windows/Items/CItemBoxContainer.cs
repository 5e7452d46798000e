namespace yxMobile;

/// <summary>Brings the items of the bag into the game state.</summary>
public sealed partial class CItemBoxContainer
{
    public void cleanup() => NotBuilt.Yet();
}
