/*
 * Turns a record into a visible character: createStageObject takes a free object of the group,
 * copies the record's values, gives it a model and starts the fitting motion. GiveModel prefers a
 * cached model and falls back on createOtherCharacter, which loads one. The key from LooksOf ties
 * this to the caches, since it tells whether a cached model already looks as the record wants.
 * createOtherCharacter and DescribeToLink also serve to rebuild the model of a character that is
 * already there.
 */
using System.Text;

namespace yxMobile;

/// <summary>Makes a character from its record.</summary>
public sealed partial class DrawObjectManager
{
    /// <summary>
    /// TakeHitPoints counts 2 and 3 both as lying dead, and 26 and 27 both as feigning.
    /// </summary>
    private const int ActionStand = 0, ActionDead = 2, ActionDying = 3, ActionFeignDeath = 26, ActionFallFeigning = 27;

    /// <summary>A record of a group that the game does not know makes nobody.</summary>
    /// <returns>False only without a record.</returns>
    public bool createStageObject(RenewObject? renewObj)
    {
        if (renewObj is null)
        {
            return false;
        }
        // A character that is already there is left as it is, and no free object is asked for.
        // That case returns true as well, so true does not prove that somebody was made.
        if (getObject(renewObj.m_groupId, renewObj.m_Id) is not null || getFreeObject(renewObj.m_groupId) is not { } dobj)
        {
            return true;
        }
        dobj.m_characterGroupId = renewObj.m_groupId;
        dobj.m_characterId = renewObj.m_Id;
        // The order matters: ShowChatLog reads the chat fields and name that TakeFirstValues
        // copies, and the motion below needs the model from GiveModel.
        TakeFirstValues(dobj, renewObj);
        ShowChatLog(dobj);
        GiveModel(dobj, renewObj);

        // Death goes before feigning: with 0 hit points the character lies dead even if it also
        // feigns.
        Play(dobj, dobj.m_hp < 1 ? ActionDead : dobj.isFeignDeath() ? ActionFeignDeath : ActionStand, repeat: true);
        if (dobj.m_hp < 1)
        {
            ReportDeath(dobj);
        }
        InfoOf(dobj)?.UpdateParam(dobj);
        dobj.PlaceModel();
        dobj.TurnModel();
        dobj.updateWobbleOffset();
        if (dobj.LooksLikeStone)
        {
            dobj.m_sprite!.SetEnableStone(true);
        }
        createNotify(dobj);
        return true;
    }

    /// <summary>Begins to load a new model, which fades in.</summary>
    public void createOtherCharacter(ORVPlayerCharacter chara, RenewObject renewObj)
    {
        chara.m_async = true;
        chara.create();
        if (renewObj.HasFlag(DrawObjectManagerObject.STATE_FLAG_NO_ROTATE))
        {
            chara.setEnableStompSmoke(false);
        }
        // Monsters keep their glow even when they cannot be targeted.
        if (renewObj.HasFlag(DrawObjectManagerObject.STATE_FLAG_NO_TARGET) && renewObj.m_groupId != GameDataSet.OBJECT_GROUP_MONSTER)
        {
            chara.setEnableShaderGlow(false);
        }
        chara.setSkinColor(renewObj.m_skinBaseColor, renewObj.m_skinShadowColor, false);
        // Alpha runs from 0 to 1. GiveModel sets a cached model to 0 as well, so both kinds start
        // unseen.
        chara.setModel(renewObj.ModelNo, new Vector3D(renewObj.m_modelSize), renewObj.m_name, startAlpha: 0, goalAlpha: 1, ugcResourceName: "");
        setParamOtherCharacter(chara, renewObj);
    }

    public void setParamOtherCharacter(ORVPlayerCharacter chara, RenewObject renewObj)
    {
        // Hair, skin and base texture are set for player models only; other models take just the
        // face number and the scale.
        if (renewObj.isPlayerModel())
        {
            chara.setBaseTexture(1, 1);
            chara.setFace(renewObj.m_faceNo);
            chara.setHair(renewObj.m_hairNo, renewObj.m_hairColorNo);
            chara.setSkinColor(renewObj.m_skinBaseColor, renewObj.m_skinShadowColor, false);
        }
        else
        {
            chara.setFace(renewObj.m_faceNo);
        }
        chara.setScale(renewObj.m_modelScale);
    }

    /// <summary>Puts the model at its place. Those that do not turn by themselves are also turned.</summary>
    public void setCharaPosAndRotate(DrawObjectManagerObject drawObj)
    {
        drawObj.PlaceModel();
        if (drawObj.isStateFlag_NoRotate() || drawObj.m_hp < 1 || drawObj.isNPC())
        {
            drawObj.TurnModel();
        }
    }

    private static void TakeFirstValues(DrawObjectManagerObject dobj, RenewObject record)
    {
        Vector3 place = record.m_newPos.m_value;
        // The height of the ground replaces that of the record. Where GroundFor finds none, or the
        // record's own height counts, Y stays as it came.
        place.Y = GroundFor(record, place) ?? place.Y;
        // Shown place, server place and goal start out equal, so a new character has no way to
        // walk from where its object was last used.
        dobj.m_nowPos.m_value = dobj.m_svrNowPos.m_value = dobj.m_GoalPos.m_value = place;
        dobj.m_moveGoalPos.copyFrom(record.m_moveGoalPos);
        dobj.m_isMoveTgtPosFromCl = record.m_isMoveTgtPosFromCl;
        dobj.m_nowRotate = dobj.m_goalRotate = dobj.m_svrRotate = record.m_moveRotateType;

        dobj.m_hp = record.m_hp;
        // Left true, this would make TakeHitPoints hold the next record's hit points down to the
        // present ones.
        dobj.m_localDamaged = false;
        dobj.m_isLinkDead = record.m_isLinkDead;
        dobj.m_transformModelCounter = record.m_transformModelCounter;
        dobj.CopyIdentityFrom(record);
        dobj.CopyChatLogFrom(record);
        TakeState(dobj, record);
    }

    /// <summary>Takes a model with the same looks out of the cache, or makes one.</summary>
    private void GiveModel(DrawObjectManagerObject dobj, RenewObject record)
    {
        AttachData[]? equip = makeEquip(record.m_attach, record.m_groupId);
        string key = LooksOf(record, equip ?? []);
        // The cache can return a model with the right number but other looks, so a hit alone does
        // not mean that it is dressed as wanted.
        ORVPlayerCharacter? cached = CacheOf(record.m_groupId).get(record.ModelNo, key);
        dobj.attachSprite(cached, clearTexturePattern: true);
        ORVPlayerCharacter model = dobj.m_sprite!;
        // Only an equal key spares the undressing and dressing below. Without a cached model this
        // is false, because null equals no key.
        bool dressed = cached?.getKeyString() == key;
        if (cached is null)
        {
            createOtherCharacter(model, record);
        }
        else
        {
            if (!dressed)
            {
                // The model is kept, but all its parts come off before the record's looks go on,
                // or old parts missing from the record would stay.
                model.m_async = true;
                model.renewModelHintSize(record.m_modelSize);
                model.detachEquipAll();
                setParamOtherCharacter(model, record);
            }
            model.setModelAlpha(0);
            InfoOf(dobj)?.InitParam(dobj);
        }

        DescribeToLink(model, record);
        // Particles are attached anew at the scale of this record, which is in percent: 150 gives
        // 1.5.
        if (dobj.getTransform() is not null && model.findLinkModel() is { } link)
        {
            link.detachParticle();
            link.attachParticle(record.m_modelScale / 100f);
        }
        // The list is stored in either case, as WearsTheSame compares later records with it; a
        // dressed model is just not dressed twice.
        setEquip(dobj, equip, setAttachItem: !dressed);
        model.setScale(record.m_modelScale);
        // Delete files the model in the cache under this key, so it must match what the model
        // wears now.
        model.setKeyString(key);
        model.setCharacterName(record.m_name);
    }

    /// <summary>The key of a model in the caches.</summary>
    private static string LooksOf(RenewObject record, AttachData[] equip)
    {
        // The parts come in after the options have filtered them, so hidden ones do not split the
        // cache. Their order counts: the same two parts swapped give another key.
        var key = new StringBuilder($"g_{record.m_groupId}_mdl_{record.ModelNo}_{record.m_faceNo}_{record.m_hairNo}_{record.m_hairColorNo}"
            + $"_{record.m_skinBaseColor}_{record.m_skinShadowColor}");
        foreach (AttachData part in equip)
        {
            // Clothes differ by their textures alone.
            key.Append($"_a_{part.m_attachId}_m_{part.m_modelId}_x_{part.m_texId}_h_{part.m_headFlag}_t_{part.m_weaponType}_{part.m_ugcResourceName}");
        }
        return key.ToString();
    }

    private static void DescribeToLink(ORVPlayerCharacter model, RenewObject record)
    {
        // Without a link model nothing is passed on, so Rebuild calls this again after it has
        // loaded a model.
        if (model.findLinkModel() is not { } link)
        {
            return;
        }
        MeasureLink(link, record);
        link.setID(record.m_Id, record.m_groupId);
        link.showShadow = model.isShowShadow() == ORVPlayerCharacter.SHOWSHADOW.SHOW;
        link.setTextureFilderMode(MdlBase.staticTextureFilterMode);
    }

    private static void MeasureLink(LinkModel link, RenewObject record)
    {
        link.setRadiusXZ(record.m_modelRadiusXZ);
        // The link model takes a factor where ORVPlayerCharacter.setScale takes the record's
        // percentage: 80 becomes 0.8.
        link.setScale(record.m_modelScale / 100f);
        link.setNameHeight(record.m_nameHeight);
    }

    /// <returns>Null without ground, and when the record's own height counts.</returns>
    private static float? GroundFor(RenewObject record, Vector3 place) => record.HasFlag(DrawObjectManagerObject.STATE_FLAG_ENABLE_GROUND_Y)
        ? null
        : GroundAt(place, record.HasFlag(DrawObjectManagerObject.STATE_FLAG_NO_HIT_GROUND));

    private static DrawObjectInfo? InfoOf(DrawObjectManagerObject dobj) => dobj.getTransform()?.Get<DrawObjectInfo>();

    /// <summary>
    /// Needs a model. The speed goes back to 1 so that a rate set for an earlier motion does not
    /// carry over.
    /// </summary>
    private static void Play(DrawObjectManagerObject dobj, int action, bool repeat)
    {
        dobj.m_sprite!.changeAction(action, repeat, false);
        dobj.m_sprite.setMotionSpeed(1);
    }

    /// <summary>A dead monster leaves the small map.</summary>
    private static void ReportDeath(DrawObjectManagerObject dobj)
    {
        if (dobj.isMonster())
        {
            CharacterPlaces.deadChara(dobj.m_characterGroupId, dobj.m_characterId);
        }
    }
}
