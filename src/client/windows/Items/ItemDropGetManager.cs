/*
 * Hands each call to NotBuilt.Yet without passing on message, rank or effect. isPlaying returns
 * the bool that comes back, empty its opposite; no state is held here.
 */
namespace yxMobile;

/// <summary>The queue of notices about items that the player got.</summary>
public sealed partial class ItemDropGetManager
{
    public void Init() => NotBuilt.Yet();

    public void Add(string message, ItemDataSet.RareNameId rareNameId, bool withTreasureBox, int extraEffect) => NotBuilt.Yet();

    public bool isPlaying => NotBuilt.Yet<bool>();

    public bool empty() => !NotBuilt.Yet<bool>();

    public void proceed() => NotBuilt.Yet();

    public void draw() => NotBuilt.Yet();

    public void disable() => NotBuilt.Yet();

    public void clear() => NotBuilt.Yet();
}
