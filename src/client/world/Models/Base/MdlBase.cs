namespace zq3d;

/// <summary>The game's half of a drawn model. It loads step by step, and a <see cref="LinkModel"/> shows it. Main thread.</summary>
/// <remarks>Its owner calls <see cref="loadProceed"/> until it is created, then <see cref="draw"/> in each frame in which it is to be seen.</remarks>
public partial class MdlBase : Drawable, IResourceManagerObserver, IResourceManagerLoadHashObserver
{
    public const int MODELID_ITEM_START = 20000;
    public const int MODEL_ID_HI_RESO_OFFSET = 100000, TEXTURE_ID_HI_RESO_OFFSET = 100000;
    public const int MODELID_REFINE_ITEM_OFFSET = 500000, MODELID_REFINE_HI_ITEM_OFFSET = 600000;
    public const int MODEL_ID_UGC_MIN = 700000000, MODEL_ID_UGC_MAX = 799999999;
    public const int TEXTURE_ID_UGC_MIN = 700000000, TEXTURE_ID_UGC_MAX = 799999999;
    public const int HEADFLAG_SHOW = 0, HEADFLAG_HIDE = 1, HEADFLAG_MODELINFO = -1;

    private const float LeastShadowScale = 0.0001f;

    /// <summary>Resources that models have asked for and not yet got. Owners start no more loads while it is high.</summary>
    private static int ms_currentLoadingRequestNum;

    private static int ms_currentFrameSetTextureNum;

    /// <summary>Milliseconds spent on making engine objects and textures.</summary>
    private static long ms_constructTime;

    /// <summary>For new models.</summary>
    private static TextureFilter ms_textureFilterMode = TextureFilter.Bilinear;

    public bool m_visible, m_hide;

    public string m_label = "";

    /// <summary>The name under which it holds things in the pools.</summary>
    protected readonly string REF_NAME;

    protected IBN? m_mtxt;
    protected Node? m_figure;
    protected bool m_async;

    /// <summary>Skips one drawing.</summary>
    protected bool m_drawWait;

    /// <summary>May begin with a folder.</summary>
    private string m_modelName = "";

    private int m_modelId, m_headFlag, m_attachId;

    /// <summary>Empty unless a player made the model.</summary>
    private string m_ugcResourceName = "";

    /// <summary>The body that wears it.</summary>
    private object? m_parentCharacter;

    private bool m_delayMode, m_drawn, m_isParentAttached;
    private float m_shadowScale = 1;

    public MdlBase() : this("MdlBase") => ResetBase();

    /// <summary>A derived class runs its own <see cref="init"/>.</summary>
    protected MdlBase(string refName) => REF_NAME = refName;

    public static TextureFilter staticTextureFilterMode
    {
        get => ms_textureFilterMode;
        set => ms_textureFilterMode = value;
    }

    public static int getCurrentLoadingRequestNum() => ms_currentLoadingRequestNum;

    /// <summary>The resource id of a model's package.</summary>
    public static string getModelFilename(int modelId, string? ugcResourceName) =>
        string.IsNullOrEmpty(ugcResourceName) ? $"MI{Utilzq3d.fixedNum(modelId, 5)}0" : "UGC" + ugcResourceName;

    /// <summary>The resource id of a texture's package.</summary>
    public static string getTextureFilename(int textureId, string? ugcResourceName) =>
        string.IsNullOrEmpty(ugcResourceName) ? "TX" + Utilzq3d.fixedNum(textureId, 6) : "UGC" + ugcResourceName;

    [Spare]
    public virtual void finalize() => cleanup();

    public virtual void init() => ResetBase();

    /// <summary>Destroys the model and leaves the object as new.</summary>
    [Spare]
    public virtual void cleanup()
    {
        destroy();
        getTransform().setIdentity();
        init();
    }

    /// <summary>Gives back all that it holds. The load task stays what it was.</summary>
    public virtual void destroy()
    {
        setVisibleEngine(false);
        CancelRequests();
        ReleaseTextures();
        ReleaseConfiguration();
        Scene.Destroy(m_figure);
        m_figure = null;
        ReleasePackages();
        unregistLinkModel();
    }

    public int getModelId() => m_modelId;

    public int getModelHeadFlag() => m_headFlag;

    public string getUgcResourceName() => m_ugcResourceName;

    public bool isDrawn() => m_drawn;

    public bool isParentAttached() => m_isParentAttached;

    public void setParentAttached(bool attached) => m_isParentAttached = attached;

    public bool isValidShadowScale() => m_shadowScale > LeastShadowScale;

    public bool isDrawWait() => m_drawWait;

    public void cancelDrawWait() => m_drawWait = false;

    /// <summary>A model can be shown in the frame in which it is ready, so there is no wait to begin.</summary>
    public void resetDrawWait()
    {
    }

    private void ResetBase()
    {
        m_figure = null;
        m_mtxt = null;
        DropSlots();
        m_parentCharacter = null;
        m_loadedResourceIdSet = null;
        m_enableStompSmoke = m_enableShaderGlow = true;
        m_async = m_downloaded = false;
        m_delayMode = m_visible = true;
        m_hide = m_drawn = m_isParentAttached = false;
        m_retryTime = 0;
        m_task = TASK_NONE;
        m_textureFilterMode = ms_textureFilterMode;
    }
}
