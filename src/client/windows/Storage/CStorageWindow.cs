using static yxMobile.SyncItemManager;

namespace yxMobile;

/// <summary>The logic of the storages: it fetches what lies in one, opens the view, and moves items between it and the bag.</summary>
/// <remarks>After each move the whole storage is fetched anew.</remarks>
public sealed partial class CStorageWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_STORAGE_WINDOW, "StorageWindow"), IRecvMessageObserver,
    ISyncItemManagerObserver
{
    // What openLayer takes
    public const int STORAGE_TYPE_NORMAL = 0, STORAGE_TYPE_SHARE = 1, STORAGE_TYPE_FOR_DRESSUP = 2, STORAGE_TYPE_POSTAL = 3, STORAGE_TYPE_GACHA = 4;

    /// <summary>A list is awaited; the player chooses; a move is awaited.</summary>
    public const int DISP_MODE_WAIT = 0, DISP_MODE_TOP_MENU = 1, DISP_MODE_ITEM_LIST = 2, DISP_MODE_COMMUNICATE = 3;

    public const int STORAGE_MODE_OUT = 0, STORAGE_MODE_IN = 1, STORAGE_MODE_NONE = 2, STORAGE_MODE_MAX = 3;

    private int m_npcId;

    private bool m_bOpenFlag;
    private DialogConnectingWindow? m_dlgConnecting;
    private DialogWindow? m_dlgError;

    /// <summary>Null while it is closed, and while the first list is awaited.</summary>
    public PaidStorageWindowController? StorageWindow
    {
        get => field.Live() ? field : null;
        private set;
    }

    public int m_nStorageType { get; private set; }

    public int m_nDispMode { get; private set; }

    /// <summary>Of the list that arrived last.</summary>
    public ItemListType m_storageItemListType { get; private set; }

    public ItemDataSet[] m_storageItemList { get; private set; } = [];

    public int StorageMax { get; private set; }

    public int StorageUsed { get; private set; }

    // What the post allows
    public bool canImport { get; private set; } = true;

    public bool canExport { get; private set; } = true;

    /// <summary>What is sent can only be paid with Korb that the player has bought.</summary>
    public bool useMiniKorbPaid { get; private set; }

    public bool requireEkyc { get; private set; }

    public int userRank { get; private set; }

    /// <summary>From this rank on no identity check is needed.</summary>
    public int minUserRankNoEkyc { get; private set; }

    private bool IsPostal => m_nStorageType == STORAGE_TYPE_POSTAL;

    public void setStorageParameter(int npcId) => m_npcId = npcId;

    /// <summary>The character leaves the world, or comes into it.</summary>
    public void cleanup()
    {
        Dispose();
        ForgetReload();
    }

    public override bool isOpenLayer() => m_bOpenFlag;

    /// <param name="param">The type of the storage.</param>
    public override bool openLayer(int param)
    {
        if (!m_bOpenFlag)
        {
            m_nStorageType = param;
            m_open1stReq = canImport = canExport = m_bOpenFlag = true;
            m_reloadFlag = false;
            changeDispMode(DISP_MODE_WAIT);
        }

        return m_bOpenFlag;
    }

    public override void closeLayer() => Dispose();

    public override void exitLayer() => Dispose();

    public override bool keyEventProceed(MultiKeyInput mkeyInput)
    {
        StorageWindow?.keyEventProceed(mkeyInput);
        return m_bOpenFlag;
    }

    public override bool proceed(float oneFrameSpeed)
    {
        if (m_bOpenFlag)
        {
            CheckTimeout();
        }

        return m_bOpenFlag;
    }

    private void Dispose()
    {
        if (m_bOpenFlag)
        {
            m_bOpenFlag = false;
            Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_NPC_TALK);
            Game.m_thumbnailImage.delete();
        }

        EndRequest();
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

    private void changeDispMode(int newMode)
    {
        if (newMode == DISP_MODE_TOP_MENU)
        {
            StorageWindow = ZQUITools.OpenPrefab(null, Template.Find(PaidStorageWindowController.Path), addDepth: Sizes.WindowDepth)
                ?.Get<PaidStorageWindowController>();
            StorageWindow?.OpenTopMenu(m_nStorageType);
        }
        else if (newMode == DISP_MODE_WAIT)
        {
            RequestList();
        }

        m_nDispMode = newMode;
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
}
