/*
 * Carries a newer record over to a character that already has a model. updateStageObject first
 * settles whether the model must be rebuilt or just resized, then takes place, identity,
 * equipment, hit points, state, chat and looks in turn, and at last places the model and updates
 * its info. Several steps compare the character's old values with the record, so they must run
 * before the step that overwrites those values. The record is only read.
 */
namespace yxMobile;

/// <summary>Brings a character in line with a newer record.</summary>
public sealed partial class DrawObjectManager
{
    // Attach points whose change needs a new model
    private const int HeadPoint = 4, FacePartPoint = 10;

    /// <summary>
    /// Records without a character are passed over here; createStageObject is what makes one.
    /// </summary>
    public void updateStageObjects(List<RenewObject> renewObjects)
    {
        foreach (RenewObject record in renewObjects)
        {
            updateStageObject(record);
        }
    }

    /// <returns>False when the record has no character yet.</returns>
    public bool updateStageObject(RenewObject? renewObj)
    {
        if (renewObj is null || getChara(renewObj.m_groupId, renewObj.m_Id) is not { m_sprite: { } model } dobj)
        {
            return false;
        }
        // Must come first: it compares the counter and the looks that the steps below replace.
        bool rebuild = NeedsNewModel(dobj, model, renewObj);
        if (rebuild)
        {
            Rebuild(model, renewObj);
        }
        else
        {
            // Compares the old measures with the new, so it has to run before TakeState copies
            // them.
            Resize(dobj, model, renewObj);
            dobj.m_isLinkDead = renewObj.m_isLinkDead;
        }
        dobj.m_rebuildModel = false;
        dobj.m_transformModelCounter = renewObj.m_transformModelCounter;

        // An Asd timer holds the character back only while it hates nobody or hates the player;
        // one that hates somebody else still follows the server.
        if (FollowsServer(dobj))
        {
            TakePlace(dobj, renewObj);
        }
        dobj.CopyIdentityFrom(renewObj);
        // A rebuilt model wears nothing yet, so it is dressed even when the list of parts is
        // unchanged.
        bool dressesAnew = rebuild || !WearsTheSame(dobj, renewObj);
        if (dressesAnew)
        {
            changeEquip(dobj, makeEquip(renewObj.m_attach, renewObj.m_groupId));
        }
        TakeHitPoints(dobj, renewObj.m_hp);
        if (rebuild && renewObj.m_hp < 1)
        {
            Play(dobj, ActionDead, repeat: true); // a new model stands
        }

        // Read before TakeState replaces the flags. Whoever flew and no longer does loses
        // m_isGround; in the other cases it keeps its value.
        bool flew = dobj.isGMStatusFly();
        TakeState(dobj, renewObj);
        dobj.m_isGround &= !flew || dobj.isGMStatusFly();
        TakeChatLog(dobj, renewObj);
        // TakeLooks stands first because it also changes the model: after a true dressesAnew, the
        // || would skip it.
        if (TakeLooks(model, renewObj) || dressesAnew)
        {
            model.setKeyString(LooksOf(renewObj, dobj.m_attach)); // the caches hand it out for what it looks like now
        }
        if ((dobj.isStateFlag_NoTarget() || dobj.isStateFlag_NoTouch()) && IsSelected(dobj))
        {
            m_selectObject?.cleanUp();
        }

        setCharaPosAndRotate(dobj);
        model.SetEnableStone(dobj.LooksLikeStone);
        updateNotify(dobj);
        CheckHateLine(dobj);
        if (InfoOf(dobj) is { } info)
        {
            // Resize sets m_b1st when measures change, which asks for InitParam in place of the
            // usual update.
            if (info.m_b1st)
            {
                info.InitParam(dobj);
            }
            else
            {
                info.UpdateParam(dobj);
            }
        }
        return true;
    }

    /// <summary>People whose models are not complete get new ones with the next image.</summary>
    [Spare]
    public void renewAllCharacters()
    {
        foreach (DrawObjectManagerObject dobj in m_charaList.m_list)
        {
            // Only marks the character; NeedsNewModel reads the mark at the next record, and
            // updateStageObject then clears it.
            dobj.m_rebuildModel |= dobj.m_sprite!.isHumanModel() && !dobj.m_sprite.isModelCreatedAll();
        }
        // Emptied too, so that no model made earlier comes back out of this cache.
        m_modelCachePC.destroy();
    }

    private static bool HasSkinOf(ORVPlayerCharacter model, RenewObject record) =>
        Vector4.DistanceSquared(model.getSkinBaseColor().ToVector(), record.m_skinBaseColor.ToVector()) < MdlBase.SameColour &&
        Vector4.DistanceSquared(model.getSkinShadowColor().ToVector(), record.m_skinShadowColor.ToVector()) < MdlBase.SameColour;

    private bool NeedsNewModel(DrawObjectManagerObject dobj, ORVPlayerCharacter model, RenewObject record)
    {
        // These four differences call for a new model of whatever kind; skin, head and face part
        // are compared only on human models.
        if (dobj.m_rebuildModel || dobj.m_transformModelCounter != record.m_transformModelCounter ||
            model.getModelNo() != record.ModelNo || model.getFace() != record.m_faceNo)
        {
            return true;
        }
        if (!model.isHumanModel())
        {
            return false;
        }

        // What the options hide is never put on, so it must not count as missing.
        bool shown = ShowsEquip(record.m_groupId, HeadPoint);
        // A hidden part is compared as 0: with the option off, a player's head part 7 in the
        // record counts as 0, and a bare model is not rebuilt for it at each image.
        return !HasSkinOf(model, record)
            || model.checkRenewAttachHead(shown ? record.getAttachModelId(HeadPoint) : 0, shown ? record.getAttachModelHeadFlag(HeadPoint) : 0)
            || model.getAttachTexId(FacePartPoint) != (shown ? record.getAttachTexId(FacePartPoint) : 0);
    }

    private void Rebuild(ORVPlayerCharacter model, RenewObject record)
    {
        // The same ORVPlayerCharacter is emptied and loaded again, so the character's m_sprite
        // stays valid. Link data and name have to be given anew afterwards.
        model.destroy(false);
        createOtherCharacter(model, record);
        DescribeToLink(model, record);
        model.setCharacterName(record.m_name);
        model.m_isFirstDrawn = false;
    }

    private static void Resize(DrawObjectManagerObject dobj, ORVPlayerCharacter model, RenewObject record)
    {
        if (dobj.m_modelRadiusXZ == record.m_modelRadiusXZ && dobj.m_modelAddBattleRadiusXZ == record.m_modelAddBattleRadiusXZ &&
            dobj.m_modelScale == record.m_modelScale && dobj.m_modelSize == record.m_modelSize && dobj.m_modelCenter == record.m_modelCenter)
        {
            return;
        }
        model.setScale(record.m_modelScale);
        model.renewModelHintSize(record.m_modelSize);
        if (model.findLinkModel() is { } link)
        {
            MeasureLink(link, record);
        }
        InfoOf(dobj)?.m_b1st = true;
    }

    /// <summary>False while the client holds the character: it talks to the player, or turns to the player's attack.</summary>
    private bool FollowsServer(DrawObjectManagerObject dobj) =>
        !dobj.isLocalControl() && !dobj.isTalkingControl(Game.m_myPos) && (!dobj.isAsdTimer() || (dobj.m_hateId != 0 && !HatesMe(dobj)));

    /// <summary>The character walks to where the server has it. Only when the server has put it somewhere else, it is there at once.</summary>
    private static void TakePlace(DrawObjectManagerObject dobj, RenewObject record)
    {
        Vector3 place = record.m_newPos.m_value;
        bool ownHeight = record.HasFlag(DrawObjectManagerObject.STATE_FLAG_ENABLE_GROUND_Y);
        // The height shown before any change serves as the fallback where no ground is found.
        float shownY = dobj.m_nowPos.getY();
        if (dobj.m_jumpCounter != record.m_jumpCounter)
        {
            // A changed jump counter means that the server has moved the character, so the shown
            // place changes without a walk.
            dobj.m_nowPos.m_value = place with { Y = ownHeight ? place.Y : GroundFor(record, place) ?? shownY };
        }
        // Ground is sought from the shown height, not the record's. If there is none and the
        // character was shown at 12, it stays at 12 even when the record says 0.
        dobj.m_svrNowPos.m_value = place with { Y = ownHeight ? place.Y : GroundFor(record, place with { Y = dobj.m_nowPos.getY() }) ?? shownY };
        dobj.m_svrRotate = record.m_moveRotateType;
        dobj.m_isMoveTgtPosFromCl = record.m_isMoveTgtPosFromCl;
        // With a goal that comes from the client, goal and rotation stay as they are, and only the
        // server's place and turn are noted.
        if (!record.m_isMoveTgtPosFromCl)
        {
            dobj.m_GoalPos.copyFrom(dobj.m_svrNowPos);
            dobj.m_goalRotate = dobj.m_svrRotate;
            dobj.m_moveGoalPos.copyFrom(record.m_moveGoalPos);
        }
    }

    /// <param name="hp">Below 0 it dies before the player's eyes; with 0 a motion message has told of that, or will.</param>
    private static void TakeHitPoints(DrawObjectManagerObject dobj, int hp)
    {
        // Both answers need the old state, so they are taken before a motion starts and before
        // m_hp is replaced.
        bool revived = dobj.m_hp <= 0 && hp >= 1;
        bool lies = dobj.getMotion() is ActionDead or ActionDying;
        if (revived)
        {
            // A revived character stands up at its goal at once and does not walk there from where
            // it died.
            dobj.m_nowPos.copyFrom(dobj.m_GoalPos);
        }
        if (!revived && hp >= 0 && dobj.isFeignDeath())
        {
            // The fall plays once; while it or the lying motion shows, further records do not
            // restart it.
            if (dobj.getMotion() is not (ActionFeignDeath or ActionFallFeigning))
            {
                Play(dobj, ActionFallFeigning, repeat: false);
            }
        }
        else if (revived || (hp >= 1 && lies) || (hp < 0 && !lies))
        {
            // From 50 to -1 while standing plays the dying motion once; from 0 to 30 stands up, as
            // does a living one that still lies. A fall to exactly 0 starts nothing here.
            Play(dobj, hp < 0 ? ActionDying : ActionStand, repeat: hp >= 0);
            dobj.setSyncRotate(dobj.m_goalRotate);
            dobj.m_localDamaged = false;
        }
        if (hp < 1)
        {
            ReportDeath(dobj);
        }
        // After damage that the client has already shown, the lower value wins for one record: 40
        // shown against 55 received stays 40. The flag is then cleared, so the next record counts
        // in full.
        dobj.m_hp = dobj.m_localDamaged && hp >= 1 ? Math.Min(dobj.m_hp, hp) : hp;
        dobj.m_localDamaged = false;
    }

    /// <summary>What every record replaces without more ado.</summary>
    private static void TakeState(DrawObjectManagerObject dobj, RenewObject record)
    {
        if (dobj.m_modelSize != record.m_modelSize || dobj.m_modelCenter != record.m_modelCenter)
        {
            dobj.updateDispBBox();
        }
        dobj.CopyMeasuresFrom(record);
        dobj.updateModelHitRadius();
        dobj.CopyStateFrom(record);
        dobj.m_hpMax = record.m_hpMax;
        // Both rates come in percent: 150 becomes 1.5.
        dobj.m_jumpRate = record.m_jumpRate / 100f;
        dobj.m_gravityRate = record.m_gravityRate / 100f;
        dobj.m_smallEmotionIcon = record.m_smallEmotion;
        dobj.m_monsterLockState = record.m_lockMode;
        dobj.m_GMStatusFlags = record.m_clientGMStatusFlags;
        // The character keeps an array of its own, since the record goes back to its pool, and a
        // new one is made only when the number of buffs changes.
        if (dobj.m_buffList.Length != record.m_buffList.Length)
        {
            dobj.m_buffList = new DrawObjBuffData[record.m_buffList.Length];
        }
        record.m_buffList.CopyTo(dobj.m_buffList, 0);
    }

    /// <returns>True when skin or hair changed.</returns>
    private static bool TakeLooks(ORVPlayerCharacter model, RenewObject record)
    {
        // New skin on a human model already leads to a rebuild in NeedsNewModel, so changing it in
        // place matters for other models; new hair is no ground for a rebuild there.
        bool hasNewSkin = !HasSkinOf(model, record), hasNewHair = model.getHairModel() != record.m_hairNo || model.getHairTex() != record.m_hairColorNo;
        if (hasNewSkin)
        {
            model.setSkinColor(record.m_skinBaseColor, record.m_skinShadowColor, false);
        }
        if (hasNewHair)
        {
            model.setHair(record.m_hairNo, record.m_hairColorNo);
        }
        return hasNewSkin || hasNewHair;
    }

    /// <summary>The line from a monster goes when that dies or turns to somebody else.</summary>
    private void CheckHateLine(DrawObjectManagerObject dobj)
    {
        (int group, int id) = (dobj.m_characterGroupId, dobj.m_characterId);
        // The target is asked for only once contains has found a line of this monster. A living
        // one with an unchanged target keeps its line.
        if (dobj.isMonster() && Game.m_linkLine is { } lines && lines.contains(group, id) &&
            (dobj.m_hp < 1 || lines.getTargetCharacterId(group, id) != dobj.m_targetCharacterId))
        {
            lines.remove(group, id);
        }
    }
}
