namespace orv3DEngine;

/// <summary>How far the parts have loaded, and loading them again after a failure.</summary>
public sealed partial class ORVPlayerCharacter
{
    /// <summary>Reloads after the first one.</summary>
    public const int RELOAD_RETRY_MAX = 3;

    /// <summary>Milliseconds.</summary>
    public const int RELOAD_RETRY_INTERVAL_TIME = 30000;

    public int m_reloadRetryCount;
    public long m_lastReloadRetryTime;

    /// <summary>The hair has loaded and sits on the head.</summary>
    public bool isHairModelCreated() =>
        m_character is { } body && ModelIn(ATTACH_ID_HAIR) is { } hair && hair.isModelCreated() && !body.isLoadedAfterAttach(ATTACH_ID_HAIR)
        && hair.findLinkModel() is { engineObject: not null, isRoot: false };

    public bool isHairTextureCreated() => m_character is not null && HasTextures(ATTACH_ID_HAIR);

    public bool isFaceTextureCreated() => m_character?.isTextureAppliedAt(FaceTexture) ?? false;

    public bool isModelCreated() => m_character is { } body && body.isModelCreated() && (!isHumanModel() || isHairModelCreated());

    public bool isModelCreatedAll() => isModelCreated() && m_character!.isModelCreatedAll();

    public bool isModelDrawReadyCreated()
    {
        if (!isHumanModel() || !m_fullCreateViewMode)
        {
            return isModelCreated();
        }
        return IsHeadReady() && (m_attachs[ATTACH_ID_FACE] is null || HasTextures(ATTACH_ID_FACE)) && (!HeadHidesHair() || HasTextures(ATTACH_ID_HEAD));
    }

    public bool isModelAndTextureCreated() => !isHumanModel() ? isModelCreatedAll() : m_fullCreateViewMode ? isModelDrawReadyCreated() : IsHeadReady();

    public bool hasUnsettingTexture() => m_character is not null && m_hasUnsettingTexture;

    public bool isError() => m_character is { } body && (body.isError() || body.isAttachModelError() || m_hairAttachModel?.m_obj?.isError() == true);

    /// <summary>Loads the body and all that it wears again, a few times at most and with pauses between.</summary>
    public void reload()
    {
        long now = JavaSystem.currentTimeMillisStatic();
        if (m_character is not { } body || m_reloadRetryCount > RELOAD_RETRY_MAX
            || (m_lastReloadRetryTime != 0 && now - m_lastReloadRetryTime < RELOAD_RETRY_INTERVAL_TIME))
        {
            return;
        }
        m_lastReloadRetryTime = now;
        m_reloadRetryCount++;
        m_setCharacterName ??= findLinkModel()?.characterName;

        // A body that failed has never got its items: they are still queued.
        var items = new AttachItem[ATTACH_ID_MAX];
        for (int slot = 0; slot < items.Length; slot++)
        {
            items[slot] = new();
            items[slot].copyFrom(Worn(slot) ?? items[slot]);
        }
        detachAll(destroy: true);
        foreach (HairAttachInfo hair in m_hairCache.m_cache)
        {
            body.detach(hair.m_attachMdl);
        }
        m_hairCache.destroyAll();
        m_modelLoadNotifyProcessCount = 0;
        body.addObserver(this);
        body.reload(body);
        setFace(m_faceNo);
        setHair(m_modelHairNo, m_texHairNo);
        Array.ForEach(items, Apply);
    }

    /// <summary>As <see cref="reload"/>, with the count of attempts begun anew, and only after a failure.</summary>
    [Spare]
    public void reloadErrorModel()
    {
        m_reloadRetryCount = 0;
        if (isError())
        {
            reload();
        }
    }

    private MdlBase? ModelIn(int slot) => m_attachs[slot]?.m_obj;

    private bool HasTextures(int slot) => ModelIn(slot)?.isTextureAppliedAll() ?? false;

    private bool IsHeadReady() => isModelCreated() && !m_hasUnsettingTexture && isHairTextureCreated() && isFaceTextureCreated();
}
