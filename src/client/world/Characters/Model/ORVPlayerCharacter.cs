namespace orv3DEngine;

/// <summary>The drawn form of a player, an NPC, a monster, a prop or an effect: one body and what is attached to it.</summary>
/// <remarks>
/// Call <see cref="create"/>, set the loading options, call setModel, then set face, hair and equipment at once: what comes before
/// the body has loaded is queued. Call <see cref="proceed"/> and <see cref="draw"/> once a frame. Main thread.
/// </remarks>
public sealed partial class ORVPlayerCharacter : IModelLoadObserver
{
    public const int MODEL_HAIR_MAN_BASE = 800;
    public const int MODEL_HAIR_WOMAN_BASE = 900;
    public const int MODEL_MAN = 50000;
    public const int MODEL_WOMAN = 50001;
    public const int MODEL_MAN_REFINE = 150000;
    public const int MODEL_WOMAN_REFINE = 150001;
    public const int MODEL_TARGET_CIRCLE = 60000;
    public const int MODEL_SHADOW = 60001;
    public const int MODEL_MARIA_0 = 8100;
    public const int MODEL_MARIA_1 = 8101;
    public const int MODEL_MARIA_2 = 8102;
    public const int MODEL_ENGERA = 9003;
    public const int MODEL_KAIN = 9019;

    private const string FallbackBody = "m1000";

    public string m_label = "";

    /// <summary>The body; null before setModel and after <see cref="destroy"/>.</summary>
    public Model? m_character;
    public int m_modelNo;
    public bool m_async;
    public bool m_asyncNoWait;

    /// <summary>A human is shown only when all parts and textures are ready.</summary>
    private bool m_fullCreateViewMode = true;
    public bool m_saveCache;
    public int m_modelLoadNotifyProcessCount;
    public bool m_keepCreateAnimTime;
    public bool m_isMyChara;

    /// <summary>Describes the appearance, for <see cref="ModelCache"/>.</summary>
    public string? m_keyString;
    public string? m_ugcResourceName;
    public Vector3D? m_hintSize;

    public ORVPlayerCharacter() => makeItemModelHash();

    public bool create()
    {
        destroy(fromCreate: true);
        m_deadTimer = 0;
        m_modelLoadNotifyProcessCount = 0;
        return true;
    }

    /// <summary>The numbers of model, face, hair and textures stay.</summary>
    public void destroy(bool fromCreate)
    {
        setVisibleEngine(false);
        DestroyBody();
        m_hintSize = null;
        m_keyString = null;
        m_setCharacterName = null;
        m_reloadRetryCount = 0;
        m_lastReloadRetryTime = 0;
        m_textureFilterMode = MdlBase.staticTextureFilterMode;
        m_isInitPos &= fromCreate;
    }

    [Spare]
    public void finalize() => destroy(fromCreate: false);

    public bool setModel(int modelNo, Vector3D? hintSize, string? label, string? ugcResourceName) =>
        setModel(modelNo, hintSize, label, startAlpha: 0, goalAlpha: 1, ugcResourceName);

    /// <returns>False when not even the fallback body could be made.</returns>
    public bool setModel(int modelNo, Vector3D? hintSize, string? label, float startAlpha, float goalAlpha, string? ugcResourceName)
    {
        m_label = label ?? "";
        DestroyBody();
        m_character = CreateBody(getItemModelName(modelNo, null, ugcResourceName), modelNo, ugcResourceName)
            ?? CreateBody(FallbackBody, modelNo, ugcResourceName);
        _standIn.Expect(StandInFor(modelNo));
        if (m_character is not { } body)
        {
            return false;
        }
        if (m_isInitPos)
        {
            body.setInitPos(m_initPos, m_initRot, m_initScale);
        }
        body.setTextureFilterMode(m_textureFilterMode);
        body.cancelDrawWait();
        if (m_async)
        {
            body.addObserver(this);
        }
        m_ugcResourceName = ugcResourceName;
        m_modelNo = modelNo;
        m_currentAnimNo = MOTION_IDLE;
        m_currentAnimRepaet = true;
        m_currentAnimTime = 0;
        m_currentActionNo = MOTION_IDLE;
        m_currentActionRepaet = true;
        m_lastCastActionNo = 0;
        body.setAnimate(MOTION_IDLE, false, true);
        setHair(0, 0);
        renewModelHintSize(hintSize);
        findLinkModel()?.setAlphaTween(startAlpha);
        return true;
    }

    public string getModelName() => getItemModelName(m_modelNo, null, m_ugcResourceName) ?? "unknown";

    public int getModelNo() => m_modelNo;

    public bool isHumanModel() => m_modelNo is MODEL_MAN or MODEL_WOMAN;

    public bool isCreated() => m_character is not null;

    public void renewModelHintSize(Vector3D? hintSize) => (m_hintSize ??= new()).m_value = hintSize?.m_value ?? Vector3.Zero;

    public void setAsync(bool async) => m_async = async;

    public void setAsyncNoWait(bool asyncNoWait) => m_asyncNoWait = asyncNoWait;

    public bool isDelayMode() => !m_asyncNoWait;

    public void setKeepCreateAnimTime(bool val) => m_keepCreateAnimTime = val;

    public void setMyChara() => m_isMyChara = true;

    public void setKeyString(string? keyString) => m_keyString = keyString;

    public string? getKeyString() => m_keyString;

    public LinkModel? findLinkModel() => m_character?.findLinkModel();

    /// <returns>Whether there is a body.</returns>
    public bool sendMessageToCharacterLinkModel(MessageParam param)
    {
        m_character?.sendMessageToLinkModel(param);
        return m_character is not null;
    }

    public void modelLoadNotifyProcess_First()
    {
        m_modelLoadNotifyProcessCount = 0;
        if (findLinkModel() is { } link)
        {
            link.showShadow = isShowShadow() == SHOWSHADOW.SHOW;
        }
    }

    /// <summary>One step of dressing a body that has just loaded: the face, then each queued item.</summary>
    /// <returns>False when all is done.</returns>
    public bool modelLoadNotifyProcess()
    {
        if (m_character is not { } body)
        {
            return false;
        }
        int step = m_modelLoadNotifyProcessCount++;
        if (step == 0)
        {
            setFace(m_faceNo);
            return true;
        }
        if (step <= m_attachItemList.Count)
        {
            Apply(m_attachItemList[step - 1]);
            return true;
        }
        m_attachItemList.Clear();
        Play(body, m_currentAnimNo, m_currentAnimRepaet, isFireMotionId(m_currentActionNo), force: true);
        calcTransform();
        body.setTime((m_keepCreateAnimTime ? body.getTotalTime() : 0) + m_currentAnimTime);
        body.addObserver(null);
        return false;
    }

    private Model? CreateBody(string? name, int modelNo, string? ugcResourceName) =>
        name is null ? null
        : m_async ? Model.createAsync(null, name, modelNo, HEADFLAG_SHOW, true, isDelayMode(), m_enableStompSmoke, m_enableShaderGlow,
            m_skinBaseColor, m_skinShadowColor, m_label, ugcResourceName, 0)
        : Model.create(null, name, modelNo, HEADFLAG_SHOW, m_enableStompSmoke, m_enableShaderGlow,
            m_skinBaseColor, m_skinShadowColor, m_label, ugcResourceName);

    /// <summary>Items and cached hair hang on the body's bones, so they end with it.</summary>
    private void DestroyBody()
    {
        detachAll(destroy: true);
        m_character?.destroy();
        m_character = null;
        m_hairCache.destroyAll();
        _standIn.Expect(null);
        m_showShadow = SHOWSHADOW.UNSET;
        m_lodLevel = -1;
    }

    private static string? StandInFor(int modelNo) => modelNo switch
    {
        MODEL_MAN or MODEL_WOMAN => "Silhouette/SilhouetteCharacterPC",
        MODEL_TARGET_CIRCLE or MODEL_SHADOW or (>= EffectBase and < MdlBase.MODELID_ITEM_START) => null,
        _ => "Silhouette/SilhouetteCharacterMonster",
    };
}
