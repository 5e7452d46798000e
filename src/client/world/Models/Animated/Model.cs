namespace zq3d;

/// <summary>A model with motions, which can carry other models. Its owner calls <see cref="proceed"/> and <see cref="draw"/> in each frame.</summary>
public sealed partial class Model : MdlBase
{
    private IModelLoadObserver? m_mlo;
    private string m_baseName = "";
    private bool m_debug;

    public Model() : base("Model") => init();

    /// <summary>At once, from a template that is loaded. Such a model has no motions.</summary>
    public static Model create(object? character, string name, int modelId, int headFlag, bool enableStompSmoke, bool enableShaderGlow,
        Colour skinBaseColor, Colour skinShadowColor, string? label, string? ugcResourceName) =>
        createEx(character, name, modelId, headFlag, saveCache: false, enableStompSmoke, enableShaderGlow, skinBaseColor, skinShadowColor,
            label, ugcResourceName);

    public static Model createEx(object? character, string name, int modelId, int headFlag, bool saveCache, bool enableStompSmoke,
        bool enableShaderGlow, Colour skinBaseColor, Colour skinShadowColor, string? label, string? ugcResourceName)
    {
        var model = new Model();
        model.createFromFileEx(character, name, modelId, headFlag, saveCache, enableStompSmoke, enableShaderGlow, skinBaseColor, skinShadowColor,
            label, ugcResourceName, attachId: 0);
        return model;
    }

    /// <returns>Null when the first step ran and failed.</returns>
    public static Model? createAsync(object? character, string name, int modelId, int headFlag, bool forceFirst, bool delayMode,
        bool enableStompSmoke, bool enableShaderGlow, Colour skinBaseColor, Colour skinShadowColor, string? label, string? ugcResourceName,
        int attachId) =>
        createAsyncEx(character, name, modelId, headFlag, forceFirst, saveCache: false, delayMode, enableStompSmoke, enableShaderGlow,
            skinBaseColor, skinShadowColor, label, ugcResourceName, attachId);

    /// <returns>Null when the first step ran and failed.</returns>
    public static Model? createAsyncEx(object? character, string name, int modelId, int headFlag, bool forceFirst, bool saveCache, bool delayMode,
        bool enableStompSmoke, bool enableShaderGlow, Colour skinBaseColor, Colour skinShadowColor, string? label, string? ugcResourceName,
        int attachId)
    {
        var model = new Model();
        if (model.createFromFileAsyncEx(character, name, modelId, headFlag, forceFirst, saveCache, delayMode, enableStompSmoke, enableShaderGlow,
            skinBaseColor, skinShadowColor, label, ugcResourceName, attachId))
        {
            return model;
        }
        model.destroy(); // the registry would keep it for ever
        return null;
    }

    public override void init()
    {
        base.init();
        m_bRepeat = true;
        m_motionSpeed = 1;
        m_inTime = m_actTableNo = m_actTableTime = m_mtraLoadedCnt = 0;
        m_actTableForce = m_isFireAct = false;
        m_curAct = -1;
        m_modelLoadTask = TASK_NONE;
        m_newEffectInfo = null;
    }

    public override void destroy()
    {
        DestroyAttachments();
        m_figAnimation = null;
        m_animNumMapper = null;
        m_newEffectInfo = null;
        base.destroy();
        ReleaseMotions();
        Replace(ref m_motionRes, null);
        m_debug = false;
    }

    /// <param name="obs">Takes the place of the one before; null for none.</param>
    public void addObserver(IModelLoadObserver? obs) => m_mlo = obs;

    public void setDebug(bool debug) => m_debug = debug;

    public Node? getEngineObject() => m_figure.Live() ? m_figure : null;

    /// <summary>That of the engine object.</summary>
    public string? getName() => getEngineObject()?.Name;

    /// <returns>Null also when the engine object only lies in a folder of the scene.</returns>
    public Node? getParent() => getEngineObject()?.Parent is { Tag: not EngineUtil.Tag.categoryRoot } parent ? parent : null;

    public void updatePose()
    {
        if (isModelCreated())
        {
            findLinkModel()?.updatePose(getTransform(), m_debug);
        }
    }

    /// <param name="rgb">0xAARRGGBB.</param>
    [Spare]
    public void setAmbientColor(int rgb)
    {
        if (isModelCreated())
        {
            MessageParam command = EngineLink.createMessageParam(LinkModel.MID.SetAmbientColor);
            command[LinkModel.PN.AmbientColor] = Util.ToHexString(rgb);
            sendMessageToLinkModel(command);
        }
    }

    /// <returns>False while the model is not finished.</returns>
    public bool setCharacterName(string? name)
    {
        if (!isModelCreated())
        {
            return false;
        }
        if (findLinkModel() is { engineObject: not null } link)
        {
            link.setCharacterName(name);
            return true;
        }
        MessageParam command = EngineLink.createMessageParam(LinkModel.MID.CharacterName);
        command[LinkModel.PN.CharacterName] = name;
        sendMessageToLinkModel(command);
        return true;
    }
}
