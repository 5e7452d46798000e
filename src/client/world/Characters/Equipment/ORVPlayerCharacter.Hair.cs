namespace orv3DEngine;

/// <summary>The hair of humans, and the default hair that is worn while the right one is late.</summary>
public sealed partial class ORVPlayerCharacter
{
    /// <summary>Milliseconds.</summary>
    public const int HAIR_ATTACH_TIMEOUT_PERIOD = 30000;

    private const int DefaultHair = -1;

    /// <summary>Of the part of a hair's model that stands up or out.</summary>
    private const string HairTop = "hair_top";

    public readonly HairCache m_hairCache = new();
    public int m_modelHairNo;
    public int m_texHairNo;

    /// <summary>The hair that is being built; null when none is.</summary>
    public AttachMdl? m_hairAttachModel;

    /// <summary>When it was asked for; 0 once the default hair has taken its place.</summary>
    public long m_hairAttachTimer;

    /// <param name="modelNo">Counted from 0.</param>
    /// <param name="texNo">The colour, counted from 1.</param>
    public void setHair(int modelNo, int texNo)
    {
        if (!isHumanModel() || m_character is null)
        {
            return;
        }
        m_modelHairNo = modelNo;
        m_texHairNo = texNo;
        m_hasUnsettingTexture = true;
        setAttachItemFromAI(ATTACH_ID_HAIR, getHairModelId(modelNo), HEADFLAG_SHOW, texNo, weaponType: -1, equipType: -1, "setHair", null);
    }

    public int getHairModel() => m_modelHairNo;

    public int getHairTex() => m_texHairNo;

    public int getHairModelId(int index) => index + (m_modelNo == MODEL_WOMAN ? MODEL_HAIR_WOMAN_BASE : MODEL_HAIR_MAN_BASE);

    public void proceedHairAttach()
    {
        if (m_hairAttachModel is not { m_obj: { } hair } awaited || m_character is not { } body)
        {
            return;
        }
        if (hair.isModelCreated())
        {
            if (m_hairAttachTimer == 0)
            {
                WearCached(body, awaited);
            }
            StopWaitingForHair(hide: false);
        }
        else if (m_hairAttachTimer == 0 && hair.isError())
        {
            hair.reload(body); // after a while; the default hair is on the head
        }
        else if (m_hairAttachTimer == 0)
        {
            // No longer in a slot, so nothing else moves it on.
            ProceedItem((Model)hair, ATTACH_ID_HAIR, animTime: 0, timeLimit: 0, startTime: 0, loadModel: true);
        }
        else if (hair.isError() || JavaSystem.currentTimeMillisStatic() - m_hairAttachTimer > HAIR_ATTACH_TIMEOUT_PERIOD)
        {
            setDefaultHairUntilAttachedHairCreated();
            m_hairAttachTimer = 0;
        }
    }

    public void setDefaultHairUntilAttachedHairCreated()
    {
        if (!isHumanModel() || m_character is not { } body)
        {
            return;
        }
        if (m_hairCache.getCache(DefaultHair, DefaultHair) is { } cached)
        {
            WearCached(body, cached.m_attachMdl);
        }
        else if (AttachNew(body, ATTACH_ID_HAIR, getHairModelId(0), HEADFLAG_SHOW, null) is { } hair)
        {
            m_hairCache.addCache(new(DefaultHair, DefaultHair, hair));
        }
    }

    /// <summary>The shown hair with its top, so that the top is looked for only once.</summary>
    private (Node? Hair, Node? Top) _tucked;

    private bool PutHair(Model body, int modelId, int headFlag, int texId, string? ugcResourceName)
    {
        // From here on the hair's own model tells whether its texture is there.
        m_hasUnsettingTexture = false;
        if (m_hairCache.getCache(modelId, texId) is { } cached)
        {
            WearCached(body, cached.m_attachMdl);
        }
        else if (PutModel(body, ATTACH_ID_HAIR, modelId, headFlag, texId, ugcResourceName))
        {
            m_hairCache.addCache(new(modelId, texId, m_attachs[ATTACH_ID_HAIR]!));
        }
        else
        {
            setDefaultHairUntilAttachedHairCreated();
            return false;
        }
        m_hairAttachModel = m_attachs[ATTACH_ID_HAIR];
        m_hairAttachTimer = JavaSystem.currentTimeMillisStatic();
        return true;
    }

    private void WearCached(Model body, AttachMdl hair)
    {
        m_attachs[ATTACH_ID_HAIR] = hair;
        body.CancelWaiting(ATTACH_ID_HAIR); // when this hair is still on the head, nothing else would take the waiting one's place
        body.attach(hair, loadedAfterAttach: true);

        // It may have been put away under a helmet.
        hair.setVisible(!HeadHidesHair());
    }

    /// <summary>Under anything on the head there is no room for buns, spikes and the like.</summary>
    private void TuckHairIn()
    {
        if (ModelIn(ATTACH_ID_HAIR) is Model hair && hair.getEngineObject() is { } node)
        {
            bool isCovered = ModelIn(ATTACH_ID_HEAD) is Model hat && hat.isModelCreated();
            if (node != _tucked.Hair)
            {
                _tucked = (node, node.FindBelow(HairTop));
            }
            _tucked.Top?.Active = !isCovered;
        }
    }

    private void StopWaitingForHair(bool hide)
    {
        if (hide)
        {
            m_hairAttachModel?.setVisibleEngine(false);
        }
        m_hairAttachModel = null;
        m_hairAttachTimer = 0;
    }

    private void ShowHair(bool show)
    {
        m_attachs[ATTACH_ID_HAIR]?.setVisible(show);
        m_attachs[ATTACH_ID_HAIR]?.setVisibleEngine(show);
    }
}
