/*
 * Keeps the list of picture sets between openings of the window and passes server messages on to
 * the view. The list is stored when it arrives and given to a view when Open creates one, while
 * pictures and reward answers go straight to the current view and are dropped when there is none.
 * The window for a picture just found is held apart from the layer and can be open without it.
 */
namespace yxMobile;

/// <summary>Sets of pictures that the player gathers. A picture that was just found has a window of its own, which needs no open layer.</summary>
public sealed partial class CCollectionWindow() : WindowLayer<CollectionWindowControl>(GameDataSet.CTRLMODE_COLLECTION_WINDOW, "CollectionWindow")
{
    private IReadOnlyList<CollectionDataSet> m_randomCollectionDataList = [];
    private CollectionItemWindow? m_collectionItemWindow;

    public void initialize()
    {
    }

    public bool isOpenItemWindow() => m_collectionItemWindow.Live();

    /// <summary>Shows a picture that was just found. While one is shown, there is no other.</summary>
    public void openItemWindow(int collectionId, string title, string message, string LinkTwitterId)
    {
        if (isOpenItemWindow())
        {
            return;
        }
        // The last argument does nothing, because the reference is cleared through
        // setCloseCallback below.
        m_collectionItemWindow = CollectionItemWindow.Create(null, collectionId, DrawUtility.ConvertFormattedText(title),
            DrawUtility.ConvertFormattedText(message), LinkTwitterId, static () => { });
        m_collectionItemWindow?.setCloseCallback(() => m_collectionItemWindow = null);
    }

    public void closeItemWindow()
    {
        // Destroying the window from here does not run its Close, so its callback stays silent and
        // the field has to be cleared by hand.
        ZQUITools.DestroyGameObject(m_collectionItemWindow);
        m_collectionItemWindow = null;
    }

    /// <summary>
    /// When ReadList gives null, the previous list stays. A view gets the list in Open, so a new
    /// one shows at the next opening.
    /// </summary>
    public void recvRandomCollectionDataListNotify(BinaryAdapter body) =>
        m_randomCollectionDataList = body.ReadList(body.readInt32(), ReadCollection) ?? m_randomCollectionDataList;

    public void recvRandomCollectionItemDataListNotify(BinaryAdapter body)
    {
        if (body.ReadList(body.readInt32(), ReadItem) is { } items)
        {
            View?.SetRandomCollectionItemDataList(items, items.Count(static item => item.isOwn));
        }
    }

    public void recvRandomCollectionCompleteRewardResult(BinaryAdapter body)
    {
        const int received = 1;
        View?.SetCollectionCompleteRewardResult(body.readInt8() == received);
    }

    protected override CollectionWindowControl? Open(int param)
    {
        if (CollectionWindowControl.CreateWindow() is not { } view)
        {
            return null;
        }
        view.Init(m_randomCollectionDataList);
        view.SetBackButtonCallback(Back);
        view.SetCloseButtonCallback(closeLayer);
        return view;
    }

    /// <summary>
    /// Initialisers run in the order written, which must match the order of the fields in the
    /// message.
    /// </summary>
    private static CollectionDataSet ReadCollection(BinaryAdapter body) => new()
    {
        collectionId = body.readInt32(),
        collectionName = body.readStringS(),
        completeRewardList = body.ReadList(body.readInt8(), static reward => new KeyValuePair<string, int>(reward.readString8S(), reward.readInt8())) ?? [],
        isCanReceiveCompleteReward = body.readInt8() == 1,
    };

    /// <summary>
    /// For a picture that is not owned, just the flag byte is read; the next entry follows directly
    /// after it.
    /// </summary>
    private static CollectionItemDataSet ReadItem(BinaryAdapter body) => body.readInt8() != 1 ? new() : new()
    {
        isOwn = true,
        itemId = body.readInt32(),
        itemTitle = body.readStringS(),
        itemMessage = body.readStringS(),
        itemLinkTwitterId = body.readStringS(),
    };
}
