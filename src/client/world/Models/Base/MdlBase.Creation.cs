namespace zq3d;

/// <summary>The two ways to begin: at once from a template that is loaded, or through the chain of load tasks.</summary>
public partial class MdlBase
{
    /// <summary>Milliseconds of the system clock; 0 before the first attempt.</summary>
    private long m_retryTime;

    private int m_retryCnt;

    [Spare]
    public bool createFromFile(object? character, string name, int modelId, int headFlag, bool enableStompSmoke, bool enableShaderGlow,
        Colour skinBaseColor, Colour skinShadowColor, string? label, string? ugcResourceName, int attachId) =>
        createFromFileEx(character, name, modelId, headFlag, saveCache: false, enableStompSmoke, enableShaderGlow,
            skinBaseColor, skinShadowColor, label, ugcResourceName, attachId);

    /// <summary>Copies the template of that name at once. Such a model has no configuration and no texture slots.</summary>
    /// <param name="character">The body that wears it, or null.</param>
    public virtual bool createFromFileEx(object? character, string name, int modelId, int headFlag, bool saveCache, bool enableStompSmoke,
        bool enableShaderGlow, Colour skinBaseColor, Colour skinShadowColor, string? label, string? ugcResourceName, int attachId)
    {
        if (m_task == TASK_FINISHED)
        {
            return true;
        }
        Describe(character, name, modelId, headFlag, label, ugcResourceName, attachId);
        SetLook(enableStompSmoke, enableShaderGlow, skinBaseColor, skinShadowColor);
        m_loadedTexCnt = m_retryCnt = 0;
        m_async = false;
        registLinkModel(character);
        MessageParam command = CreateCommand(name);
        command[LinkModel.PN.AttachId] = attachId;
        if (SendCreate(command))
        {
            m_task = TASK_FINISHED;
        }
        return true;
    }

    [Spare]
    public bool createFromFileAsync(object? character, string name, int modelId, int headFlag, bool forceFirst, bool delayMode,
        bool enableStompSmoke, bool enableShaderGlow, Colour skinBaseColor, Colour skinShadowColor, string? label, string? ugcResourceName,
        int attachId) =>
        createFromFileAsyncEx(character, name, modelId, headFlag, forceFirst, saveCache: false, delayMode, enableStompSmoke, enableShaderGlow,
            skinBaseColor, skinShadowColor, label, ugcResourceName, attachId);

    /// <param name="character">The body that wears it, or null.</param>
    /// <param name="forceFirst">Runs the first step now.</param>
    /// <param name="delayMode">Its downloads may wait while others are served.</param>
    /// <returns>False when the first step ran and failed.</returns>
    public virtual bool createFromFileAsyncEx(object? character, string name, int modelId, int headFlag, bool forceFirst, bool saveCache,
        bool delayMode, bool enableStompSmoke, bool enableShaderGlow, Colour skinBaseColor, Colour skinShadowColor, string? label,
        string? ugcResourceName, int attachId)
    {
        Describe(character, name, modelId, headFlag, label, ugcResourceName, attachId);
        SetLook(enableStompSmoke, enableShaderGlow, skinBaseColor, skinShadowColor);
        m_delayMode = delayMode;
        BeginChain();
        registLinkModel(character);
        return !forceFirst || TaskFirst();
    }

    /// <summary>Begins again after an error. Call it as often as you like: it keeps its own distance between attempts.</summary>
    /// <param name="character">The body that wears it, or the model itself when it is the body.</param>
    public virtual void reload(object? character)
    {
        if (m_task != TASK_ERROR || !m_async || !Resources.checkLeftQueue())
        {
            return;
        }
        if (m_retryTime != 0 && !RetryWait.IsOver(m_retryTime, m_retryCnt))
        {
            return;
        }
        m_retryTime = JavaSystem.currentTimeMillisStatic();

        SetTextureData[] wanted = WantedTextures();
        bool wasLinked = findLinkModel() is not null, wasVisible = m_visible;
        destroy();
        m_visible = wasVisible; // nobody drives the load of a hidden part
        if (wasLinked)
        {
            registLinkModel(character == this ? m_parentCharacter : character);
        }
        BeginChain();
        m_isParentAttached = false;
        TaskFirst();
        foreach (SetTextureData request in wanted)
        {
            setTexture(request.m_id, request.m_attachId, request.m_texId, request.m_ugcResourceName);
        }
        textureApply();
    }

    private void Describe(object? character, string name, int modelId, int headFlag, string? label, string? ugcResourceName,
        int attachId)
    {
        m_parentCharacter = character;
        m_modelName = name;
        m_modelId = modelId;
        m_headFlag = headFlag;
        m_label = label ?? "";
        m_ugcResourceName = ugcResourceName ?? "";
        m_attachId = attachId;
    }

    private void BeginChain()
    {
        m_loadedTexCnt = m_retryCnt = 0;
        m_downloaded = false;
        m_async = true;
        m_loadedResourceIdSet = null;
        m_task = TASK_LOAD_1ST;
    }
}
