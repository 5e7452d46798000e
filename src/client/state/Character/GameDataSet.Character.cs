namespace yxMobile;

/// <summary>The player's character: who it is and where it stands.</summary>
public sealed partial class GameDataSet
{
    public int m_myCharacterId;
    public int m_mySelectedCharacterLevel { get; private set; }
    public int m_myClass;
    public string m_myTitle { get; private set; } = "";

    /// <summary>The highest level of a character.</summary>
    public static int CharacterLevelDefineMax { get; set; } = 30;

    /// <summary>The player's own values, and those of the character in the status window.</summary>
    public PlayerDataSet m_myStatus { get; private set; } = new();
    public PlayerDataSet m_StatusShow { get; private set; } = new();

    /// <summary>What others find when they search for the player.</summary>
    public SearchCharResult m_MySearchInfo { get; private set; } = new();

    public Vector3D m_myPos = new(10, 0, 10);

    /// <summary>Which way the character looks.</summary>
    public Transform m_myWorld { get; } = new();
    public Matrix m_myFocus { get; } = new();

    private bool m_isJobChange;

    /// <summary>The player has chosen it.</summary>
    public void SelectCharacter(int characterId, int level) => (m_myCharacterId, m_mySelectedCharacterLevel) = (characterId, level);

    public void setMyTitle(string title) => m_myTitle = title;

    public int getMyHp() => m_myStatus.m_nHP;

    public int getMyMaxHp() => m_myStatus.GetMaxHP();

    public int getMyMana() => m_myStatus.m_nMana;

    public int getMyMaxMana() => m_myStatus.GetMaxMana();

    public bool isJobChange() => m_isJobChange;

    public void setJobChange(bool jobChange) => m_isJobChange = jobChange;

    /// <summary>Which way it looks, in whole degrees.</summary>
    public float getRotate() => ORVPlayerCharacter.calcRotate(m_myWorld);

    /// <summary>Puts the character somewhere, in the game's own space.</summary>
    /// <param name="angle">Degrees.</param>
    public void putMyCharacter(Vector3D place, float angle)
    {
        m_myPos.set(place);
        TurnMyCharacter(angle);
    }

    private void TurnMyCharacter(float angle)
    {
        m_myWorld.setIdentity();
        m_myWorld.rotate(Vector3D.yAxis, angle);
    }
}
