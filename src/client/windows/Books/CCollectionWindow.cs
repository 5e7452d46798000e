/*
 * Exclusive layer for the collection control mode, with entry points for an item window and for
 * server messages about random collections. They keep no state here: their arguments are not read,
 * and control goes straight to NotBuilt.Yet.
 */
namespace yxMobile;

/// <summary>What the player has collected.</summary>
public sealed partial class CCollectionWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_COLLECTION_WINDOW, "CollectionWindow")
{
    public void initialize() => NotBuilt.Yet();

    public bool isOpenItemWindow() => NotBuilt.Yet<bool>();

    public void openItemWindow(int collectionId, string title, string message, string linkId) => NotBuilt.Yet();

    public void closeItemWindow() => NotBuilt.Yet();

    public void recvRandomCollectionCompleteRewardResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvRandomCollectionDataListNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvRandomCollectionItemDataListNotify(BinaryAdapter body) => NotBuilt.Yet();
}
