/*
 * Builds, sizes and dresses the player's model, which is kept in m_myCharacter, and dresses models
 * that callers pass in. The methods that build the played model share one order: ReplaceMyModel
 * destroys the old model and stores the new one, shape and parts are set, then FinishMyModel sizes
 * it and takes its first step. Sizes come from m_myModel, so setMyModel has to run before them.
 * The character as itself wears what MyAttachList gathers, a transformed one the parts in
 * m_myModelAttach. Later changes of equipment go through renewMyCharacter.
 */
namespace yxMobile;

/// <summary>Makes the model of the player's character and dresses models.</summary>
public sealed partial class GameDataSet
{
    private const string MyModelLabel = "myChara", MyCharacterName = "マイキャラ";

    // A new model's first step is so long that every fade is over, and may load for a second.
    private const float FirstStepSeconds = 65536;
    private const int FirstStepTimeLimit = 1000;

    /// <summary>Null outside the world.</summary>
    public ORVPlayerCharacter? m_myCharacter { get; private set; }

    public static void createHumanModel(ORVPlayerCharacter pCharacter, int modelNo, Vector3D? hintSize, string label, float startAlpha, float goalAlpha) =>
        pCharacter.setModel(modelNo, hintSize, label, startAlpha, goalAlpha, "");

    /// <summary>The player leaves the world.</summary>
    public void ReleaseMyCharacter()
    {
        m_myCharacter?.destroy(false);
        m_targetCircle?.destroy(false);
        (m_myCharacter, m_targetCircle) = (null, null);
    }

    /// <summary>The character as itself, with what it wears.</summary>
    public void createMyCharacter()
    {
        ORVPlayerCharacter model = ReplaceMyModel(MyCharacterName);
        ShapeAsMyself(model);
        m_myTransformModelFlag = false; // first, or a character that turns back would stay undressed
        renewMyCharacter(force: true);
        FinishMyModel(model);
        m_myChangedModel = false;
    }

    /// <summary>The character as a model that is not human.</summary>
    public void createMyCharacterByModelId(int modelId, int faceNo)
    {
        // The model comes from the argument, but its size comes from m_myModel and its parts from
        // m_myModelAttach, so all three must already describe the same shape.
        ORVPlayerCharacter model = ReplaceMyModel(MyCharacterName + "(debug)");
        model.setModel(modelId, null, MyModelLabel, 1, 1, "");
        model.setFace(faceNo);
        AttachMyModelParts(model);
        FinishMyModel(model);
    }

    /// <summary>The character as another human.</summary>
    public void createMyCharacterByMyModelData()
    {
        // m_myTransformModelFlag stays as it is. While it is set, renewMyCharacter returns early
        // and the player's own equipment does not replace the parts attached here.
        ORVPlayerCharacter model = ReplaceMyModel(MyCharacterName);
        model.setSkinColor(m_myModel.SkinBaseColor, m_myModel.SkinShadowColor, false);
        ShapeHuman(model, m_myModel.Id, m_myModel.FaceNo, m_myModel.HairType, m_myModel.HairColor);
        AttachMyModelParts(model);
        FinishMyModel(model);
    }

    /// <summary>A copy of the character for a window or a cut scene. The caller destroys it.</summary>
    public ORVPlayerCharacter createMyCharacter2()
    {
        // The copy is not stored in m_myCharacter, so renewMyCharacter and ReleaseMyCharacter do
        // not reach it. It shows the player's own body and equipment even while the played
        // character is transformed.
        var model = new ORVPlayerCharacter { m_async = true, m_asyncNoWait = true };
        model.create();
        ShapeAsMyself(model);
        model.setDebug(true);
        setMyCharacterItems(model);
        SizeMyModel();
        TakeFirstStep(model);
        return model;
    }

    /// <summary>Call when the equipment has changed.</summary>
    /// <param name="force">Takes everything off first; otherwise only changed parts are loaded.</param>
    public void renewMyCharacter(bool force)
    {
        // Skipping a transformed character loses nothing, because createMyCharacter gathers the
        // equipment again when it turns back.
        if (m_myCharacter is not { } model || m_myTransformModelFlag)
        {
            return;
        }
        if (force)
        {
            setMyCharacterItems(model);
        }
        else
        {
            model.changeEquipAll(MyAttachList());
        }
        OwnCharacters.RefreshPlayed();
        OwnCharacters.updateCharaSelDataFromMainGame(!force);
    }

    public void setMyCharacterItems(ORVPlayerCharacter? charaModel)
    {
        if (charaModel is not null)
        {
            DressAnew(charaModel, MyAttachList());
        }
    }

    /// <summary>Dresses a model like the character in the status window.</summary>
    [Spare]
    public void setStatusShowCharacterItems(ORVPlayerCharacter? charaModel)
    {
        if (charaModel is not null)
        {
            ORVPlayerCharacter.EquipInfo info = ORVPlayerCharacter.createEquipInfo();
            makeAttachEquipInfo(info, m_StatusShow.itemEquip, m_StatusShow, checkDisableAttachId: true, useEquipBit: false, checkCategory: false);
            DressAnew(charaModel, info);
        }
    }

    [Spare]
    public static void setCharacterItems(ORVPlayerCharacter? charaModel, ORVPlayerCharacter.EquipInfo? info)
    {
        // A null info compares as false here, so null undresses the model just as an empty list
        // does.
        if (info?.m_itemInfoCount > 0)
        {
            charaModel?.changeEquipAll(info);
        }
        else
        {
            charaModel?.detachEquipAll();
        }
    }

    /// <summary>
    /// Gathers into a new info on each call, with the linked dress-up items ahead of the worn ones
    /// from the bag.
    /// </summary>
    internal ORVPlayerCharacter.EquipInfo MyAttachList()
    {
        ORVPlayerCharacter.EquipInfo info = ORVPlayerCharacter.createEquipInfo();
        makeAttachEquipInfo(info, mergeDressUpLinkItemDataSet(m_itemList), m_myStatus, checkDisableAttachId: false, useEquipBit: false, checkCategory: true);
        return info;
    }

    private static void DressAnew(ORVPlayerCharacter model, ORVPlayerCharacter.EquipInfo info)
    {
        model.detachEquipAll();
        // Only the first m_itemInfoCount entries count as filled; the table may be longer, and
        // what follows them must not be attached.
        foreach (ORVPlayerCharacter.EquipItemInfo part in info.m_itemInfoTable.AsSpan(0, info.m_itemInfoCount))
        {
            model.setAttachItem(part.m_attachId, part.m_modelId, part.m_headFlag, part.m_texId, part.m_weaponType, part.m_equipType,
                part.m_label, part.m_ugcResourceName);
        }
    }

    /// <summary>
    /// Takes nothing off first, so it relies on a newly made model. Each entry must be refilled
    /// beforehand: ResizeMyModelAttach keeps the old array when the count is the same, and a stale
    /// entry would bring back a part of the previous shape.
    /// </summary>
    private void AttachMyModelParts(ORVPlayerCharacter model)
    {
        foreach (AttachData part in m_myModelAttach)
        {
            model.setAttachItem(part.m_attachId, part.m_modelId, part.m_headFlag, part.m_texId, part.m_weaponType, part.m_equipType,
                "MyChara", part.m_ugcResourceName);
        }
    }

    private ORVPlayerCharacter ReplaceMyModel(string name)
    {
        m_myChangedModel = false; // first: a model that cannot be made is not tried again in every frame
        m_myCharacter?.destroy(false);
        // Stored in the field at once, because renewMyCharacter and SizeMyModel find the model
        // there and not through a parameter.
        ORVPlayerCharacter model = m_myCharacter = new() { m_async = true, m_asyncNoWait = true, m_saveCache = true };
        model.setMyChara();
        model.create();
        model.setDebug(true);
        model.setCharacterName(name);
        return model;
    }

    private void ShapeAsMyself(ORVPlayerCharacter model)
    {
        model.setSkinColor(m_mySkinBaseColor, m_mySkinShadowColor, false);
        ShapeHuman(model, ORVPlayerCharacter.MODEL_MAN + getSexModelAddIndex(m_mySex), m_myFace, m_myHairType, m_myHairColor);
    }

    private static void ShapeHuman(ORVPlayerCharacter model, int modelId, int face, int hairType, int hairColor)
    {
        // Start and goal alpha are equal, so the model does not fade in.
        createHumanModel(model, modelId, null, MyModelLabel, startAlpha: 1, goalAlpha: 1);
        model.setFace(face);
        model.setHair(hairType, hairColor);
        model.setBaseTexture(1, 1);
    }

    private void FinishMyModel(ORVPlayerCharacter model)
    {
        SizeMyModel();
        TakeFirstStep(model);
        // setMyCharaShadowOnly reaches only the model that exists when it is called, so the stored
        // choice is applied again to each new one.
        if (m_myCharaShadowOnly)
        {
            model.setShadowOnly(true);
        }
    }

    private void SizeMyModel()
    {
        // Without a played character or a link model there is nothing to size, and the call ends
        // silently.
        if (m_myCharacter?.findLinkModel() is not { } link)
        {
            return;
        }
        link.setRadiusXZ(m_myModelRadiusXZ);
        // The scale is a percentage: 150 gives 1.5. The float divisor matters, since whole-number
        // division would turn 150 into 1.
        link.setScale(m_myModelScale / 100f);
        link.setNameHeight(m_myNameHeight);
        link.setID(m_myCharacterId, OBJECT_GROUP_PC);
    }

    private static void TakeFirstStep(ORVPlayerCharacter model) =>
        model.proceed(FirstStepSeconds, FirstStepTimeLimit, JavaSystem.currentTimeMillisStatic(), true);
}
