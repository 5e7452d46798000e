namespace orv3DEngine;

/// <summary>The two calls of every frame.</summary>
public sealed partial class ORVPlayerCharacter
{
    /// <summary>
    /// While false, the next draw that gets past the loading checks applies m_enableStone once
    /// more.
    /// </summary>
    public bool m_isFirstDrawn;

    private readonly FigureStandIn _standIn = new();

    /// <summary>False when its owner has a silhouette of its own for the time of loading, or wants none.</summary>
    public bool ShowsStandIn { get; set; } = true;

    /// <summary>Moves the motions on, and the loading of all parts.</summary>
    /// <param name="oneFrameLate">The frame's length in seconds.</param>
    /// <param name="timeLimit">Milliseconds after <paramref name="startTime"/> at which loading stops for this frame.</param>
    public void proceed(float oneFrameLate, int timeLimit, long startTime, bool loadModel)
    {
        if (m_character is not { } body)
        {
            return;
        }
        proceedHairAttach();
        ProceedDeath();
        // A pause stops only the clock: the calls below still run with time 0, so loading goes on.
        // At speed 1, a fifteenth of a second gives 65536.
        int animTime = m_isPause ? 0 : calcAnimTime(oneFrameLate);
        // Read before the body advances, because each item is set to this time and then moved by
        // the same animTime; read afterwards, it would put the items one step ahead of the body.
        int bodyTime = body.getInTime();
        body.proceed(animTime, m_motionSpeed, timeLimit, startTime, loadModel, ATTACH_ID_HAIR, m_asyncNoWait, false, ATTACH_ID_NONE);
        bool allLoaded = true;
        bool anyLoose = false;
        for (int slot = 0; slot < ATTACH_ID_CHEST; slot++)
        {
            if (ModelIn(slot) is not Model item)
            {
                continue;
            }

            // Most items have loaded long ago and have no motions of their own.
            if (!item.isModelCreated() || (isHumanModel() && item.isValid()))
            {
                item.setTime(bodyTime);
                ProceedItem(item, slot, animTime, timeLimit, startTime, loadModel);
                // A failed item counts as finished, or it would keep the others off their bones
                // for good in full-create mode. Items of a body that is not human never hold
                // anything back.
                allLoaded &= !isHumanModel() || item.isModelCreatedAll() || item.isError();
            }
            // Stands outside the condition above, so that a created item that was not advanced is
            // still noticed when it hangs on no bone.
            anyLoose |= !item.isParentAttached();
        }
        // In full-create mode the items wait for one another and are hung together; otherwise each
        // is hung as it comes.
        if (anyLoose && (allLoaded || !m_fullCreateViewMode))
        {
            PutItemsOnBones();
        }
        // The name is offered again in each frame until the body accepts it.
        if (m_setCharacterName is not null && body.setCharacterName(m_setCharacterName))
        {
            m_setCharacterName = null;
        }
    }

    /// <summary>A character that is not drawn in a frame is hidden.</summary>
    public void draw()
    {
        if (m_character is not { } body)
        {
            _standIn.Draw(_standIn.Place, failed: true);
            return;
        }
        // The order matters: PrepareHuman hides hair and retries clothes, so it runs only once the
        // body's model exists.
        if (!body.isModelCreated() || (isHumanModel() && !PrepareHuman(body)))
        {
            if (ShowsStandIn && body.isVisible() && !m_shadowOnly)
            {
                // A failed body gets its silhouette at once, one still loading only after the
                // patience of FigureStandIn has run out.
                _standIn.Draw(body.getTransform(), failed: body.isError());
            }
            return;
        }
        if (!m_isFirstDrawn)
        {
            m_isFirstDrawn = true;
            SetEnableStone(m_enableStone);
        }
        // Removes the silhouette before the body is drawn, so the two do not overlap, and resets
        // the waiting time for a later load.
        _standIn.Hide();
        body.draw();
    }

    /// <returns>Whether enough has loaded to show the character.</returns>
    private bool PrepareHuman(Model body)
    {
        // Better bald than invisible: parts that have failed are not waited for.
        bool ready = m_fullCreateViewMode ? isModelDrawReadyCreated() : isHairModelCreated() && isHairTextureCreated();
        // Only hair that exists and has not failed can hold the character back. Even that is not
        // waited for when its model is created, the head slot is empty and HeadHidesHair says that
        // no hair will show.
        if (!ready && ModelIn(ATTACH_ID_HAIR)?.isError() == false && !(isHairModelCreated() && ModelIn(ATTACH_ID_HEAD) is null && HeadHidesHair()))
        {
            return false;
        }
        // The hair goes only after the hat has really been drawn; hiding it when the hat has
        // merely loaded could leave the head bare for some frames.
        if (ModelIn(ATTACH_ID_HEAD) is { } hat && ModelIn(ATTACH_ID_HAIR)?.isVisible() == true && HeadHidesHair()
            && hat.isModelCreated() && hat.isVisible() && !hat.isDrawWait() && hat.isDrawn())
        {
            ShowHair(false);
        }
        TuckHairIn();
        RetryClothes(body);
        setAttachOffset();
        return true;
    }

    /// <summary>
    /// Falling turns into lying when its motion ends, or at once if the body lacks that motion.
    /// MOTION_DOWN becomes MOTION_DEAD and starts m_deadTimer in the same call, for
    /// checkNoCharaDelete to measure from; MOTION_FAKE_DOWN becomes MOTION_FAKE_DEAD and leaves the
    /// timer at 0.
    /// </summary>
    private void ProceedDeath()
    {
        if (m_currentActionNo is MOTION_DOWN or MOTION_FAKE_DOWN && isActionEnd())
        {
            Once(m_currentActionNo == MOTION_DOWN ? MOTION_DEAD : MOTION_FAKE_DEAD);
        }
        if (m_currentActionNo != MOTION_DEAD)
        {
            m_deadTimer = 0;
        }
        else if (m_deadTimer == 0)
        {
            m_deadTimer = JavaSystem.currentTimeMillisStatic();
        }
    }

    private void ProceedItem(Model item, int slot, int animTime, int timeLimit, long startTime, bool loadModel) =>
        item.proceed(animTime, m_motionSpeed, timeLimit, startTime, loadModel,
            atHairId: slot == ATTACH_ID_HAIR ? slot : ATTACH_ID_NONE, m_asyncNoWait, attachParts: true, slot);

    private void PutItemsOnBones()
    {
        bool any = false;
        bool hatHidesHair = false;
        for (int slot = 0; slot < ATTACH_ID_CHEST; slot++)
        {
            if (ModelIn(slot) is not Model item || !item.isModelCreated() || item.isParentAttached() || item.getParent() is not null)
            {
                continue;
            }
            MessageParam message = EngineLink.createMessageParam(LinkModel.MID.SetParent);
            message[LinkModel.PN.BoneName] = m_hashAttachData[slot].getBoneName();
            message[LinkModel.PN.AttachId] = slot;
            item.sendMessageToLinkModel(message);
            item.setParentAttached(true);
            any = true;
            // Covers a hat hung in this same pass; under one that hangs already, PrepareHuman
            // hides the hair.
            hatHidesHair |= slot == ATTACH_ID_HEAD && HeadHidesHair();
            if (slot == ATTACH_ID_HAIR && hatHidesHair)
            {
                ShowHair(false);
            }
            if (m_fullCreateViewMode)
            {
                item.cancelDrawWait();
            }
        }
        if (any)
        {
            // Once after the loop, however many items were hung.
            findLinkModel()?.Refresh();
        }
    }
}
