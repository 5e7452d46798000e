namespace yxMobile;

/// <summary>How the player's character is drawn. Lengths are the game's own units, in the ground plane.</summary>
public sealed partial class GameDataSet
{
    private const int UsualScale = 100;
    private const int UsualNameHeight = 48;
    private const int UsualHitEffectHeight = 28;
    private const int UsualRadius = 19;

    /// <summary>Null outside the world.</summary>
    public ORVPlayerCharacter? m_myCharacter;

    /// <summary>The ring below the target.</summary>
    public ORVPlayerCharacter? m_targetCircle;
    public int m_targetCircleTexNo;

    /// <summary>The model must be made anew.</summary>
    public bool m_myChangedModel;

    /// <summary>The character has the shape of something else.</summary>
    public bool m_myTransformModelFlag;
    public int m_myTransformModelCounter;
    public int m_myModelId, m_myModelFaceNo;

    /// <summary>Hundredths.</summary>
    public int m_myModelScale = UsualScale;
    public int m_myNameHeight = UsualNameHeight, m_myHitEffectHeight = UsualHitEffectHeight;
    public int m_myModelRadiusXZ = UsualRadius, m_myModelEffectRadiusXZ = UsualRadius, m_myModelHitRadiusXZ = UsualRadius, m_myModelBattleHitRadiusXZ = UsualRadius;
    public int m_myModelAddBattleRadiusXZ;
    public Vector3D m_myModelSize = new(), m_myModelCenter = new();
    public bool m_myCharaShadowOnly;

    /// <summary>Every character's size is multiplied with it.</summary>
    public static float ms_characterScale = 1;

    /// <summary>Up to a hundred others are drawn.</summary>
    public bool m_useCharaNumSmartPhoneMax = true;

    /// <summary>Bits of the classes that items name in their limits.</summary>
    public static int ms_dispEquipLimitClassBitMask = 31;

    public static int DispEquipLimitClassBitMask => ms_dispEquipLimitClassBitMask;

    public void createMyCharacter() => NotBuilt.Yet();

    public void createMyCharacterByMyModelData() => NotBuilt.Yet();

    public void createMyCharacterByModelId(int modelId, int faceNo) => NotBuilt.Yet();

    /// <summary>Which items show as wearable depends on the class.</summary>
    public void UpdateDispEquipLimitClassBitMask() => NotBuilt.Yet();

    private void ResetModel()
    {
        m_myCharacter?.destroy(false);
        (m_myCharacter, m_targetCircle, m_targetCircleTexNo) = (null, null, 0);
        (m_myChangedModel, m_myTransformModelFlag, m_myTransformModelCounter) = (false, false, 0);
        (m_myModelId, m_myModelScale, m_myNameHeight, m_myHitEffectHeight) = (0, UsualScale, UsualNameHeight, UsualHitEffectHeight);
        m_myModelRadiusXZ = m_myModelEffectRadiusXZ = m_myModelHitRadiusXZ = m_myModelBattleHitRadiusXZ = UsualRadius;
        m_myModelAddBattleRadiusXZ = 0;
        (m_myModelSize, m_myModelCenter, m_myCharaShadowOnly) = (new(), new(), false);
    }
}
