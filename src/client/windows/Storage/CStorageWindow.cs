using static yxMobile.SyncItemManager;

namespace yxMobile;

/// <summary>The logic of the storages: it fetches what lies in one, opens the view, and moves items between it and the bag.</summary>
/// <remarks>After each move the whole storage is fetched anew.</remarks>
public sealed partial class CStorageWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_STORAGE_WINDOW, "StorageWindow"), IRecvMessageObserver,
    ISyncItemManagerObserver
{
    // What openLayer takes
    public const int STORAGE_TYPE_NORMAL = 0, STORAGE_TYPE_SHARE = 1, STORAGE_TYPE_FOR_DRESSUP = 2, STORAGE_TYPE_POSTAL = 3, STORAGE_TYPE_GACHA = 4;

    public const int STORAGE_MODE_OUT = 0, STORAGE_MODE_IN = 1, STORAGE_MODE_NONE = 2, STORAGE_MODE_MAX = 3;

    private int m_npcId;
    private Step _step;
    private PostalRules _postal = new();
    private DialogConnectingWindow? m_dlgConnecting;
    private DialogWindow? m_dlgError;

    /// <summary>
    /// What the logic waits for. The view has steps of its own for what the player does meanwhile.
    /// <code>
    /// Closed                                              to Loading
    /// Loading     the first list                          to Choosing, with the view; to Failed
    /// Failed      the player, who reads why               to Closed
    /// Choosing    the player                              to Moving, to Reloading
    /// Moving      the end of a move                       to Choosing, where the view tells the result
    /// Reloading   the storage as it is after the move     to Choosing
    /// </code>
    /// Closed can follow each of them.
    /// </summary>
    private enum Step
    {
        Closed, Loading, Failed, Choosing, Moving, Reloading
    }

    /// <summary>Null while it is closed, and while the first list is awaited.</summary>
    public PaidStorageWindowController? StorageWindow
    {
        get => field.Live() ? field : null;
        private set;
    }

    public int m_nStorageType { get; private set; }

    /// <summary>Of the list that arrived last.</summary>
    public ItemListType m_storageItemListType { get; private set; }

    public ItemDataSet[] m_storageItemList { get; private set; } = [];

    public int StorageMax { get; private set; }

    public int StorageUsed { get; private set; }

    public bool canImport => _postal.CanImport;

    public bool canExport => _postal.CanExport;

    /// <inheritdoc cref="PostalRules.PaidOnly"/>
    public bool useMiniKorbPaid => _postal.PaidOnly;

    public bool requireEkyc => _postal.NeedsIdentity;

    /// <inheritdoc cref="PostalRules.FreeRank"/>
    public int minUserRankNoEkyc => _postal.FreeRank;

    private bool IsPostal => m_nStorageType == STORAGE_TYPE_POSTAL;

    public void setStorageParameter(int npcId) => m_npcId = npcId;

    /// <summary>The character leaves the world, or comes into it.</summary>
    public void cleanup()
    {
        Dispose();
        ForgetReload();
    }

    public override bool isOpenLayer() => _step != Step.Closed;

    /// <param name="param">The type of the storage.</param>
    public override bool openLayer(int param)
    {
        if (_step == Step.Closed)
        {
            (m_nStorageType, _postal, _step) = (param, new(), Step.Loading);
            ShowConnecting();
            RequestList(isFirst: true);
        }

        return true;
    }

    public override void closeLayer() => Dispose();

    public override void exitLayer() => Dispose();

    public override bool keyEventProceed(MultiKeyInput mkeyInput)
    {
        StorageWindow?.keyEventProceed(mkeyInput);
        return isOpenLayer();
    }

    public override bool proceed(float oneFrameSpeed) => isOpenLayer();

    private void Dispose()
    {
        if (_step != Step.Closed)
        {
            _step = Step.Closed;
            Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_NPC_TALK);
            Game.m_thumbnailImage.delete();
        }

        _answer.End();
        StorageWindow?.Close();
        StorageWindow = null;
        CloseDialogs();
        m_npcId = 0;
    }

    private void CloseDialogs()
    {
        ZQUITools.DestroyGameObject(m_dlgConnecting);
        ZQUITools.DestroyGameObject(m_dlgError);
        (m_dlgConnecting, m_dlgError) = (null, null);
    }

    private void ShowStorage()
    {
        StorageWindow = ZQUITools.OpenPrefab(null, Template.Find(PaidStorageWindowController.Path), addDepth: Sizes.WindowDepth)
            ?.Get<PaidStorageWindowController>();
        StorageWindow?.OpenTopMenu(m_nStorageType);
    }

    private void ShowConnecting()
    {
        m_dlgConnecting = ZQUITools.OpenPrefab(null, Template.Find(DialogConnectingWindow.Path),
            addDepth: Sizes.WindowDepth)?.Get<DialogConnectingWindow>();
        m_dlgConnecting?.open(Texts.ITEM_CONNECTING);
    }

    private void ShowError()
    {
        m_dlgError = ZQUITools.OpenPrefab(null, Template.Find(DialogWindow.Path), addDepth: Sizes.WindowDepth)?.Get<DialogWindow>();
        m_dlgError?.open(_ => Dispose(), Texts.MES_INDEX_SP_02715, Texts.STORAGE_CLOSE, isLoading: false);
    }

    /// <summary>What the post allows.</summary>
    /// <param name="PaidOnly">What is sent can only be paid with Korb that the player has bought.</param>
    /// <param name="FreeRank">From this rank on no identity check is needed.</param>
    private sealed record PostalRules(bool CanImport = true, bool CanExport = true, bool PaidOnly = false, bool NeedsIdentity = false, int FreeRank = 0);
}
