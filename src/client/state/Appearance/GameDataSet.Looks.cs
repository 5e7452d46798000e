namespace yxMobile;

/// <summary>The looks of the player's character, and of what it has turned into. Lengths are the game's own units.</summary>
public sealed partial class GameDataSet
{
    public const int SHOWCHARACTER_MODE_ALL = 0, SHOWCHARACTER_MODE_MONSTER_AND_NPC = 1, SHOWCHARACTER_MODE_PARTY = 2, SHOWCHARACTER_MODE_LIST_NUM = 3;

    /// <summary>Every character's size is multiplied with it.</summary>
    public static float ms_characterScale = 1;

    /// <summary>One of the SEX_TYPE constants.</summary>
    public int m_mySex { get; private set; }
    public int m_myFace { get; private set; }
    public int m_myHairType { get; private set; }
    public int m_myHairColor { get; private set; }
    public Colour m_mySkinBaseColor { get; private set; }
    public Colour m_mySkinShadowColor { get; private set; }

    /// <summary>The model must be made anew.</summary>
    public bool m_myChangedModel { get; private set; }

    /// <summary>The character has the shape of something else.</summary>
    public bool m_myTransformModelFlag { get; private set; }
    public int m_myTransformModelCounter { get; private set; }

    /// <summary>The shape that the character has now.</summary>
    public OwnShape m_myModel { get; private set; } = new();
    public AttachData[] m_myModelAttach { get; private set; } = [];
    public Vector3D m_myModelSize { get; private set; } = new();
    public Vector3D m_myModelCenter { get; private set; } = new();
    public bool m_myCharaShadowOnly { get; private set; }

    public int m_myModelId => m_myModel.Id;
    public int m_myModelScale => m_myModel.Scale;
    public int m_myNameHeight => m_myModel.NameHeight;
    public int m_myHitEffectHeight => m_myModel.HitEffectHeight;
    public int m_myModelRadiusXZ => m_myModel.Radius;
    public int m_myModelBattleHitRadiusXZ => m_myModel.BattleHitRadius;
    public int m_myModelAddBattleRadiusXZ => m_myModel.AddedBattleRadius;

    public static TextureFilter textureFilterMode_Standard() => TextureFilter.Point;

    /// <summary>For pictures of high quality.</summary>
    public static TextureFilter textureFilterMode_HiQuarity() => TextureFilter.Trilinear;

    public void setMyLooks(int sex, int face, int hairType, int hairColor) =>
        (m_mySex, m_myFace, m_myHairType, m_myHairColor) = (sex, face, hairType, hairColor);

    public void setMySkin(Colour baseColor, Colour shadowColor) => (m_mySkinBaseColor, m_mySkinShadowColor) = (baseColor, shadowColor);

    /// <summary>The shape changes without a new model: see <see cref="TransformMyModel"/>.</summary>
    public void setMyModel(in OwnShape shape) => m_myModel = shape;

    /// <returns>The parts that the shape wears, to be filled anew.</returns>
    public AttachData[] ResizeMyModelAttach(int count) =>
        m_myModelAttach = m_myModelAttach.Length == count ? m_myModelAttach : new AttachData[count];

    /// <summary>The next frame makes the model of <see cref="m_myModel"/> when the character has changed or has changed back.</summary>
    /// <param name="counter">Of the changes of shape since the login.</param>
    public void TransformMyModel(bool transformed, int counter)
    {
        m_myChangedModel |= transformed != m_myTransformModelFlag || counter != m_myTransformModelCounter;
        (m_myTransformModelFlag, m_myTransformModelCounter) = (transformed, counter);
    }

    /// <summary>The same for a character that arrives in a zone, where its model is made anew: as itself unless it is transformed.</summary>
    public void ArriveTransformed(bool transformed, int counter)
    {
        m_myChangedModel |= transformed;
        m_myTransformModelFlag |= transformed;
        m_myTransformModelCounter = counter;
    }

    public void setMyCharaShadowOnly(bool only)
    {
        m_myCharaShadowOnly = only;
        m_myCharacter?.setShadowOnly(only);
    }

    public bool isShowCharacter(int groupId, int characterId) => true;

    public void changeMyCharacterTextureFilterMode(TextureFilter filterMode) => m_myCharacter?.setTextureFilterMode(filterMode);

    /// <summary>For all models: those that are there and those that are loaded later.</summary>
    public void changeTextureFilter(TextureFilter filterMode)
    {
        MdlBase.staticTextureFilterMode = filterMode;
        changeMyCharacterTextureFilterMode(filterMode);
        Objects.changeTextureFilterMode(filterMode);
        CharacterSelect.changeTextureFilterMode(filterMode);
    }

    public void clearBackupSelectEquipIndex_PlayerStatusWindow() => m_PlayerStatusWindow.clearBackupSelectEquipIndex();

    private void ResetModel()
    {
        m_myCharacter?.destroy(false);
        m_myCharacter = null;
        m_targetCircle = null;
        m_targetCircleTexNo = 0;
        m_myChangedModel = false;
        m_myTransformModelFlag = false;
        m_myTransformModelCounter = 0;
        m_myModel = new();
        m_myModelSize = new();
        m_myModelCenter = new();
        m_myCharaShadowOnly = false;
    }
}
