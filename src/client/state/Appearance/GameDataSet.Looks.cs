namespace yxMobile;

/// <summary>The looks of the player's character, and of what it has turned into. Lengths are the game's own units.</summary>
public sealed partial class GameDataSet
{
    public const int SHOWCHARACTER_MODE_ALL = 0, SHOWCHARACTER_MODE_MONSTER_AND_NPC = 1, SHOWCHARACTER_MODE_PARTY = 2, SHOWCHARACTER_MODE_LIST_NUM = 3;

    private const int UsualScale = 100, UsualNameHeight = 48, UsualHitEffectHeight = 28, UsualRadius = 19;

    /// <summary>Every character's size is multiplied with it.</summary>
    public static float ms_characterScale = 1;

    /// <summary>One of the SEX_TYPE constants.</summary>
    public int m_mySex;
    public int m_myFace, m_myHairType, m_myHairColor;
    public Colour m_mySkinBaseColor, m_mySkinShadowColor;

    /// <summary>The model must be made anew.</summary>
    public bool m_myChangedModel;

    /// <summary>The character has the shape of something else.</summary>
    public bool m_myTransformModelFlag;
    public int m_myTransformModelCounter;
    public int m_myModelId, m_myModelFaceNo, m_myModelHairType, m_myModelHairColor;
    public Colour m_myModelSkinBaseColor, m_myModelSkinShadowColor;
    public AttachData[] m_myModelAttach = [];

    /// <summary>Percent.</summary>
    public int m_myModelScale = UsualScale;
    public int m_myNameHeight = UsualNameHeight, m_myHitEffectHeight = UsualHitEffectHeight;
    public int m_myModelRadiusXZ = UsualRadius, m_myModelEffectRadiusXZ = UsualRadius;
    public int m_myModelBattleHitRadiusXZ = UsualRadius;
    public int m_myModelAddBattleRadiusXZ;
    public Vector3D m_myModelSize { get; private set; } = new();
    public Vector3D m_myModelCenter { get; private set; } = new();
    public bool m_myCharaShadowOnly;

    /// <summary>How high the camera aims and stands.</summary>
    public int m_myCamAtOfsY, m_myCamLookOfsY;

    /// <summary>Up to a hundred others are drawn.</summary>
    public bool m_useCharaNumSmartPhoneMax = true;

    public static TextureFilter textureFilterMode_Standard() => TextureFilter.Point;

    /// <summary>For pictures of high quality.</summary>
    public static TextureFilter textureFilterMode_HiQuarity() => TextureFilter.Trilinear;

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
        m_myModelId = 0;
        m_myModelScale = UsualScale;
        m_myNameHeight = UsualNameHeight;
        m_myHitEffectHeight = UsualHitEffectHeight;
        m_myModelRadiusXZ = m_myModelEffectRadiusXZ = m_myModelBattleHitRadiusXZ = UsualRadius;
        m_myModelAddBattleRadiusXZ = 0;
        m_myModelSize = new();
        m_myModelCenter = new();
        m_myCharaShadowOnly = false;
    }
}
