/*
 * Runs the buying of slots as a layer: it opens the ExtendSlotWindowController, sends its requests
 * and watches for answers that take too long. StartGetInfo asks for the price and must come before
 * StartBuySlot, which relies on the list type and the offer left by that first step. Each request
 * is followed by BeginWait, whose late callback shows a time-out. Closing can start here or in the
 * window, as each side calls the other.
 */
using static yxMobile.ExtendSlotWindowController;
using static yxMobile.StorageItemList;

namespace yxMobile;

/// <summary>More slots for money, in the bag or in a storage. It also has the answers that the item window waits for.</summary>
public sealed partial class CBuySharedStorageSlotWindow()
    : ExclusiveLayer(GameDataSet.CTRLMODE_BUYSHAREDSTORAGESLOTWINDOW, "CBuySharedStorageSlotWindow")
{
    private readonly AnswerWait _answer = new();
    private int m_npcId;

    private bool m_openLayerFlag;
    private SyncItemManager.ItemListType m_itemListType;
    private SlotOffer _offer;

    /// <summary>Null while it is closed.</summary>
    public ExtendSlotWindowController? m_extendController
    {
        get => field.Live() ? field : null;
        private set;
    }

    private bool IsPostal => m_itemListType == SyncItemManager.ItemListType.ITEM_LIST_POSTALSTORAGEBOX;

    /// <summary>
    /// closeLayer sets the id back to 0, so it has to be given again after each closing, before a
    /// storage request goes out. Bag requests do without it.
    /// </summary>
    public void setBuySharedStorageSlotParameter(int npcId) => m_npcId = npcId;

    public override bool isOpenLayer() => m_openLayerFlag;

    /// <param name="param">2 for the postal storage, else bag and storage.</param>
    /// <returns>False while it is open.</returns>
    public override bool openLayer(int param)
    {
        if (m_openLayerFlag)
        {
            return false;
        }

        // Drops the offer of the last opening, so that its price and slot count cannot reach a new
        // purchase.
        _offer = default;
        m_extendController = ZQUITools.OpenPrefab(null, Template.Find(ExtendSlotWindowController.Path), addDepth: Sizes.WindowDepth)
            ?.Get<ExtendSlotWindowController>();
        m_extendController?.OpenTopMenu(param);
        // Stays false when the template gives no window; the layer then counts as closed and can
        // be opened again.
        m_openLayerFlag = m_extendController is not null;
        return m_openLayerFlag;
    }

    public override void closeLayer()
    {
        // A wait left running could report its time-out to a window opened later.
        _answer.End();
        (m_npcId, m_openLayerFlag) = (0, false);
        // The window's Close calls closeLayer once more. That inner call finds the window no
        // longer open, so the round ends there.
        m_extendController?.Close();
        m_extendController = null;
    }

    public override void exitLayer() => closeLayer();

    public override bool keyEventProceed(MultiKeyInput mkeyInput)
    {
        m_extendController?.keyEventProceed(mkeyInput);
        return m_openLayerFlag;
    }

    /// <summary>Asks for the price.</summary>
    public void StartGetInfo(StorageOperationType type, SyncItemManager.ItemListType itemListType)
    {
        // Kept for StartBuySlot, which is given only the storage type and picks the postal request
        // through IsPostal.
        m_itemListType = itemListType;
        if (type == StorageOperationType.ItemBox)
        {
            Requests.clientBuyItemBoxSlotDataRequest();
        }
        else if (IsPostal)
        {
            Requests.clientBuyPostalStorageSlotDataRequest(m_npcId);
        }
        else
        {
            Requests.clientBuySharedStorageSlotDataRequest(m_npcId);
        }

        BeginWait();
    }

    /// <summary>Buys what the price was asked for.</summary>
    public void StartBuySlot(StorageOperationType type)
    {
        // An offer has its price in one currency: a KorbPrice of 500 pays in Korb, 0 pays in Kx.
        bool inKorb = _offer.KorbPrice > 0;
        if (type == StorageOperationType.ItemBox)
        {
            Requests.clientBuyItemBoxSlotCommandRequest(_offer.Added, inKorb);
        }
        else if (IsPostal)
        {
            Requests.clientBuyPostalStorageSlotCommandRequest(m_npcId, _offer.Added, inKorb);
        }
        else
        {
            Requests.clientBuySharedStorageSlotCommandRequest(m_npcId, _offer.Added, inKorb);
        }

        BeginWait();
    }

    private void BeginWait() => _answer.Begin(late: () => m_extendController?.ShowResult(Result.TimeOut));
}
