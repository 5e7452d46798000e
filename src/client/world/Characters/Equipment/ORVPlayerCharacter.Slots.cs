/*
 * Moves items into and out of the slots of one character. setAttachItemFromAI queues a request in
 * m_attachItemList while the body is not loaded; after that it puts a texture on the body or
 * attaches a model, and then records the item. For each slot m_attachs has the attached model and
 * m_attachedItems the description of what was asked for, and detachItem clears both together with
 * any request. Hair takes its own path, since the hair cache owns its models and they must outlive
 * their time in the slot.
 */
namespace orv3DEngine;

/// <summary>Putting items into slots and taking them out. Slots 0 to 7 hold models on bones, 8 to 10 textures of the body.</summary>
public sealed partial class ORVPlayerCharacter
{
    public const int ATTACH_ID_NONE = -1;
    public const int ATTACH_ID_HND_R = 0;
    public const int ATTACH_ID_HND_L = 1;
    public const int ATTACH_ID_ARM_R = 2;
    public const int ATTACH_ID_ARM_L = 3;
    public const int ATTACH_ID_HEAD = 4;
    public const int ATTACH_ID_HAIR = 5;
    public const int ATTACH_ID_BACK = 6;
    public const int ATTACH_ID_SHOULDER = 7;
    public const int ATTACH_ID_CHEST = 8;
    public const int ATTACH_ID_LEG = 9;
    public const int ATTACH_ID_FACE = 10;
    public const int ATTACH_ID_MAX = 11;
    public const int EP_HEAD = 5;

    public const int HEADFLAG_SHOW = MdlBase.HEADFLAG_SHOW;
    public const int HEADFLAG_HIDE = MdlBase.HEADFLAG_HIDE;
    public const int HEADFLAG_MODELINFO = MdlBase.HEADFLAG_MODELINFO;

    private const int FirstItemStepMilliseconds = 40;

    /// <summary>Requests that wait for the body, at most one a slot.</summary>
    public readonly List<AttachItem> m_attachItemList = [];
    /// <summary>
    /// Null where no model is attached. The hair entry can be filled while its counterpart in
    /// m_attachedItems is empty, namely when the default hair stands in after a failed request.
    /// </summary>
    public readonly AttachMdl?[] m_attachs = new AttachMdl?[ATTACH_ID_MAX];
    /// <summary>
    /// Entries are never replaced, only overwritten. One is in use when its m_attachId equals its
    /// own index; an empty one has -1.
    /// </summary>
    public readonly AttachItem[] m_attachedItems = [.. Enumerable.Range(0, ATTACH_ID_MAX).Select(static _ => new AttachItem())];

    public static bool isEquipTexture(int attachId) => attachId is ATTACH_ID_CHEST or ATTACH_ID_LEG;

    public void setAttachItem(int attachId, int modelId, int headFlag, int texId, int weaponType, int equipType, string? label,
        string? ugcResourceName) =>
        setAttachItemFromAI(attachId, modelId, headFlag, texId, weaponType, equipType, label, ugcResourceName);

    /// <param name="modelId">-1 empties the slot.</param>
    public void setAttachItemFromAI(
        int attachId, int modelId, int headFlag, int texId, int weaponType, int equipType, string? label, string? ugcResourceName)
    {
        // Without a character the request is dropped, not queued.
        if (!IsSlot(attachId) || m_character is not { } body)
        {
            return;
        }
        // Removals wait as well: a request with model -1 overwrites the earlier one for the slot,
        // so that item is not put on later.
        if (!body.isModelCreated_LNP())
        {
            setAttachItemFromAILater(attachId, modelId, headFlag, texId, weaponType, equipType, label, ugcResourceName);
            return;
        }
        if (modelId == -1)
        {
            detachItem(attachId, destroy: false);
            return;
        }
        if (attachId >= ATTACH_ID_CHEST)
        {
            PutTexture(body, attachId, texId, ugcResourceName);
        }
        else
        {
            // The old item goes before the new one is tried, so a model that cannot be started
            // leaves the slot's record empty.
            detachItem(attachId, destroy: false);
            bool attached = attachId == ATTACH_ID_HAIR
                ? PutHair(body, modelId, headFlag, texId, ugcResourceName)
                : PutModel(body, attachId, modelId, headFlag, texId, ugcResourceName);
            if (!attached)
            {
                return;
            }
        }
        // This has to follow detachItem, which empties the same record.
        m_attachedItems[attachId].Set(attachId, modelId, headFlag, texId, weaponType, equipType, ugcResourceName);
        m_attachedItems[attachId].m_label = label ?? "";
        // Texture slots have not been through detachItem on this path, so a request for them could
        // still be in the list.
        ForgetRequest(attachId);
    }

    /// <summary>Queues the request until the body has loaded.</summary>
    public void setAttachItemFromAILater(
        int attachId, int modelId, int headFlag, int texId, int weaponType, int equipType, string? label, string? ugcResourceName)
    {
        // A second request for a slot changes the first, so the latest wins. An entry emptied by
        // ForgetRequest has slot -1 and is not found, so a new one is added at the end.
        if (Request(attachId) is not { } request)
        {
            m_attachItemList.Add(request = new());
        }
        request.Set(attachId, modelId, headFlag, texId, weaponType, equipType, ugcResourceName);
    }

    /// <param name="destroy">The whole character is being taken down: nothing is shown or textured again.</param>
    public void detachItem(int attachId, bool destroy)
    {
        if (!IsSlot(attachId) || m_character is not { } body)
        {
            return;
        }
        ForgetRequest(attachId);
        if (attachId >= ATTACH_ID_CHEST)
        {
            TakeOffTexture(attachId, destroy);
        }
        else if (m_attachs[attachId] is { } attached)
        {
            m_attachs[attachId] = null;
            // The hair cache owns this model and may hand it out again, so it is neither detached
            // nor destroyed. It stays on the head until other hair takes its place, and is only
            // hidden when the character is taken down.
            if (attachId == ATTACH_ID_HAIR)
            {
                StopWaitingForHair(hide: destroy);
            }
            else
            {
                body.detach(attached);
                attached.destroy();
            }
        }
        // A helmet may have hidden the hair. It is shown outright because the head's record is
        // emptied only below, and HeadHidesHair would still see the helmet.
        if (attachId == ATTACH_ID_HEAD && !destroy)
        {
            ShowHair(true);
        }
        // The record keeps its m_equipType; all else but the label goes back to the values of an
        // empty slot.
        m_attachedItems[attachId].Empty();
    }

    public void detachAll(bool destroy)
    {
        // Here the entries really leave the list, whereas ForgetRequest only blanks them.
        m_attachItemList.Clear();
        for (int slot = 0; slot < ATTACH_ID_MAX; slot++)
        {
            detachItem(slot, destroy);
        }
    }

    private static bool IsSlot(int attachId) => attachId is >= 0 and < ATTACH_ID_MAX;

    private void Apply(AttachItem item) => setAttachItemFromAI(
        item.m_attachId, item.m_modelId, item.m_headFlag, item.m_texId, item.m_weaponType, item.m_equipType, item.m_label, item.m_ugcResourceName);

    /// <summary>
    /// Gives the live entry, so a change to it changes the queue. Callers check the slot first,
    /// because -1 would match an emptied entry.
    /// </summary>
    private AttachItem? Request(int attachId)
    {
        foreach (AttachItem request in m_attachItemList)
        {
            if (request.m_attachId == attachId)
            {
                return request;
            }
        }
        return null;
    }

    /// <summary>The entry stays in the list: the load notifications count their way through it.</summary>
    private void ForgetRequest(int attachId) => Request(attachId)?.Empty();

    /// <summary>
    /// Returns false when no model could be attached. On success AttachNew has already filled
    /// m_attachs, which PutHair reads to store the hair in its cache.
    /// </summary>
    private bool PutModel(Model body, int slot, int modelId, int headFlag, int texId, string? ugcResourceName)
    {
        if (AttachNew(body, slot, modelId, headFlag, ugcResourceName)?.m_obj is not Model model)
        {
            return false;
        }
        // Texture numbers count from 1 here and from 0 in the model: 3 becomes 2, while 0 or -1
        // leaves the model's texture as it is.
        if (texId > 0)
        {
            if (slot == ATTACH_ID_HAIR && m_saveCache)
            {
                model.setSaveTextureCache(0, 0, texId - 1, null);
            }
            model.setTexture(0, slot, texId - 1, ugcResourceName);
            model.textureApply();
        }
        if (isHumanModel())
        {
            // The item is given the character's current action at once, so one attached in the
            // middle of a movement joins in.
            model.setMotion(ItemMotions(slot));
            model.setAnimate(getAction(), isFireMotionId(getAction()), true);
            ProceedItem(model, slot, animTime: 0, FirstItemStepMilliseconds, JavaSystem.currentTimeMillisStatic(), loadModel: true);
        }
        return true;
    }

    /// <summary>Starts to load a model and gives it to the body.</summary>
    /// <returns>Null when it has no name, cannot be loaded, or the body lacks the bone.</returns>
    private AttachMdl? AttachNew(Model body, int slot, int modelId, int headFlag, string? ugcResourceName)
    {
        if (getItemModelName(modelId, null, ugcResourceName) is not { } name)
        {
            return null;
        }
        bool isHair = slot == ATTACH_ID_HAIR;
        Model model = new();
        model.setShadowOnly(m_shadowOnly);
        bool started = m_async
            ? model.createFromFileAsyncEx(body, name, modelId, headFlag, false, isHair && m_saveCache, isDelayMode(), true, true,
                Colour.Clear, Colour.Clear, m_label, ugcResourceName, slot)
            : model.createFromFileEx(body, name, modelId, headFlag, isHair && m_saveCache, true, true,
                Colour.Clear, Colour.Clear, m_label, ugcResourceName, slot);
        if (!started)
        {
            // Nothing else holds the model yet, so it has to be destroyed here.
            model.destroy();
            return null;
        }

        // The old hair stays on the head until the new one is ready, and then it goes back to the hair cache.
        AttachData point = m_hashAttachData[slot];
        // A null result is stored too, so a body that lacks the bone leaves the slot empty.
        return m_attachs[slot] = body.attach(slot, body.getBoneIdFromName(point.getBoneName()), model, point.getMatrix(), isHair, !isHair, ugcResourceName);
    }
}
