namespace yxMobile;

/// <summary>
/// Buys packs of points for real money. A purchase that was paid is shown to the portal first, and confirmed to the shop only when the portal
/// has given the points. There is one for the whole program. Main thread; only the shop may call from others.
/// </summary>
public sealed partial class InAppPurchaseManager : Behaviour, IPurchaseListener
{
    private static InAppPurchaseManager? s_instance;

    private readonly List<string> m_deferredList = [];
    private InitializeState initializeState;
    private Action? m_initializeSuccess;
    private Action<InitializeFailureCode>? m_initializeFailed;
    private IPurchaseController? m_storeController;

    public enum InitializeState
    {
        NotInitialization, Initializing, Success, Failed
    }

    /// <summary>The first three are the shop's own.</summary>
    public enum InitializeFailureCode
    {
        PurchasingUnavailable, NoProductsAvailable, AppNotKnown, NotReachable, DuplicateError, UnknownError
    }

    public static InAppPurchaseManager Instance => s_instance.Live()
        ? s_instance
        : Scene.Find(nameof(InAppPurchaseManager))?.Get<InAppPurchaseManager>() ?? new Node(nameof(InAppPurchaseManager)).Add<InAppPurchaseManager>();

    private static MainThreadDispatcher<TbxMainThreadDispatcher> Dispatcher => TbxMainThreadDispatcher.Instance;

    public void Initialize() => initializeState = InitializeState.NotInitialization;

    public bool IsInitialized() => initializeState == InitializeState.Success && m_storeController is not null;

    public static bool hasNetworkConnection() => NetState.isReachable;

    /// <returns>False when it does not start; the failure was told already.</returns>
    public bool InitInAppPurchase(string[] productList, Action? onSuccess, Action<InitializeFailureCode>? onFailed)
    {
        if (onSuccess is null || onFailed is null)
        {
            Log.Error("[ERR]InitInAppPurchase NotCallback");
            return false;
        }
        if (initializeState == InitializeState.Initializing)
        {
            Log.Warning("[WAR]InitInAppPurchase Initializing初期化中に初期化呼ばれた");
            onFailed(InitializeFailureCode.DuplicateError);
            return false;
        }
        if (!hasNetworkConnection())
        {
            Log.Warning("[WAR]InitInAppPurchase NotNetworkConnection");
            onFailed(InitializeFailureCode.NotReachable);
            return false;
        }
        (m_initializeSuccess, m_initializeFailed) = (onSuccess, onFailed);
        m_deferredList.Clear();
        initializeState = InitializeState.Initializing;
        _ = Dispatcher; // before another thread asks for it
        if (PurchaseStore.Service is { } service)
        {
            service.Initialize(productList, this);
        }
        else
        {
            OnInitializeFailed((int)InitializeFailureCode.PurchasingUnavailable, "not available");
        }
        return true;
    }

    /// <returns>Null for one that the shop does not know, and while there is no connection to it.</returns>
    public Product? GetProduct(string productId)
    {
        Product? product = GetProducts()?.FirstOrDefault(product => product.Id == productId);
        if (product is null && IsInitialized())
        {
            Log.Warning("InAppPurchaseManager.GetProduct: not found productId=" + productId);
        }
        return product;
    }

    /// <returns>Null while there is no connection to the shop.</returns>
    public Product[]? GetProducts() => IsInitialized() ? [.. m_storeController!.Products] : null;

    /// <summary>Somebody has to approve of its purchase.</summary>
    public bool isDeferred(string productId) => m_deferredList.Contains(productId);

    /// <summary>Points are used up, so there is never anything to restore.</summary>
    [Spare]
    public static void RestorePurchases(Action onSuccess, Action onFailed) => onSuccess();

    public void OnInitialized(IPurchaseController controller, IPurchaseExtensions extensions) => Dispatcher.EnqueueAuto(() =>
    {
        m_storeController = controller;
        extensions.SetDeferredPurchaseListener(OnPlayStoreDeferred);
        EndInitialization(InitializeState.Success)?.Invoke();
    });

    public void OnInitializeFailed(int reason, string message) => Dispatcher.EnqueueAuto(() =>
    {
        Log.Warning($"The shop cannot be opened: {reason} {message}");
        Action<InitializeFailureCode>? failed = m_initializeFailed;
        EndInitialization(InitializeState.Failed);
        bool isKnown = reason is >= 0 and <= (int)InitializeFailureCode.AppNotKnown;
        failed?.Invoke(isKnown ? (InitializeFailureCode)reason : InitializeFailureCode.UnknownError);
    });

    protected override void Created()
    {
        if (s_instance.Live())
        {
            Scene.Destroy(Node); // there is one already
            return;
        }
        s_instance = this;
        Scene.Keep(Node);
        Initialize();
    }

    protected override void Destroyed() => s_instance = s_instance == this ? null : s_instance;

    /// <returns>Who waits for a success.</returns>
    private Action? EndInitialization(InitializeState state)
    {
        Action? succeeded = m_initializeSuccess;
        (initializeState, m_initializeSuccess, m_initializeFailed) = (state, null, null);
        return succeeded;
    }
}
