namespace yxMobile;

/// <summary>Sex, face and equipment of the character.</summary>
public sealed partial class PlayerDataSet
{
    /// <summary>0 a man, 1 a woman.</summary>
    public int m_nSex;
    public int m_nFace, m_nHairType, m_nHairColor;
    public Colour m_skinBaseColor, m_skinShadowColor;
    public int m_modelId;

    /// <summary>Percent.</summary>
    public int m_modelScale = 100;

    // By equip point. Copies of a record share these: replace them whole, never change them in place.
    public ItemDataSet?[]? itemEquip, itemBaseEquip, itemDressupEquip, m_appearanceItemEquip;
    public Dictionary<int, AppearanceOffAttachData>? m_appearanceOffAttachMap;

    public readonly AdditionalDressUpInfo m_additionalDressUpInfo = new();
    private EquipSetupDispInfo? m_equipSetupDispInfo;

    public EquipSetupDispInfo? equipSetupDispInfo => m_equipSetupDispInfo;

    public void SetModel(int modelId, int modelScale, int faceType, int hairType, int hairColor, Colour skinBaseColor, Colour skinShadowColor)
    {
        m_modelId = modelId;
        m_modelScale = modelScale;
        m_nFace = faceType;
        m_nHairType = hairType;
        m_nHairColor = hairColor;
        m_skinBaseColor = skinBaseColor;
        m_skinShadowColor = skinShadowColor;
    }

    public int GetSexBit() => m_nSex == 0 ? 1 : 2;

    [Spare]
    public string GetSex() => m_nSex == 0 ? Texts.SEX_MALE : Texts.SEX_FEMALE;

    public int GetSexIndex() => m_nSex;

    public int GetFace() => m_nFace;

    public int GetHairType() => m_nHairType;

    public int GetHairColor() => m_nHairColor;

    public int GetModelId() => m_modelId;

    public int GetModelScale() => m_modelScale;

    public Colour GetSkinBaseColor() => m_skinBaseColor;

    public Colour GetSkinShadowColor() => m_skinShadowColor;

    /// <param name="slotNo">An equip point or its dress-up slot.</param>
    /// <returns>0 when the slot's look is not switched off.</returns>
    public int getAppearanceOffAttachMode(int slotNo) =>
        m_appearanceOffAttachMap?.GetValueOrDefault(slotNo >= ItemDataSet.DressUpSlotOffset ? slotNo - ItemDataSet.DressUpSlotOffset
            : slotNo)?.appearanceOffMode ?? 0;

    public int GetAdditionalDressUpInfoListSize() => m_additionalDressUpInfo.getListSize();

    public AdditionalDressUpInfo.Data? GetAdditionalDressUpInfoDataFromIndex(int index) => m_additionalDressUpInfo.getDataFromIndex(index);

    [Spare]
    public AdditionalDressUpInfo.Data[] GetAdditionalDressUpInfoDataArray() => m_additionalDressUpInfo.ToArray();

    public bool isAdditionalDressUpInfoLongRangeAttack() => m_additionalDressUpInfo.isLongRangeAttack();

    public bool isAdditionalDressUpInfoUnexpectedTwistAttack() => m_additionalDressUpInfo.isUnexpectedTwistAttack();

    /// <summary>An equip point whose look is switched off.</summary>
    public sealed class AppearanceOffAttachData(int mode)
    {
        public readonly int m_appearanceOffModeS = mode;

        public int appearanceOffMode => m_appearanceOffModeS;
    }
}
