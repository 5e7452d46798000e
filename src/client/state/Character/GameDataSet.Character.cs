namespace yxMobile;

/// <summary>The player's character: who it is, where it stands, what it does.</summary>
public sealed partial class GameDataSet
{
    public enum MotionFromType
    {
        FROM_NORMAL, FROM_AUTO_ATTACK, FROM_SKILL, FROM_EMOTE
    }

    /// <summary>Of the account.</summary>
    public int m_myPlayerId;
    public int m_myCharacterId;
    public int m_mySelectedCharacterLevel;
    public int m_myClass;
    public string m_myTitle = "";

    /// <summary>The highest level of a character.</summary>
    public static int CharacterLevelDefineMax { get; set; } = 30;

    /// <summary>It has been in the world since it was chosen.</summary>
    public bool m_characterStarted;

    /// <summary>The player's own values, and those of the character in the status window.</summary>
    public PlayerDataSet m_myStatus = new(), m_StatusShow = new();

    /// <summary>What others find when they search for the player.</summary>
    public SearchCharResult m_MySearchInfo = new();

    public Vector3D m_myPos = new(10, 0, 10);

    /// <summary>Which way the character looks.</summary>
    public Transform m_myWorld = new();
    public Matrix m_myFocus = new();

    public int m_moveMode, m_autoRunMode;
    public float m_myJumpRate = 1, m_myGravityRate = 1;

    /// <summary>Milliseconds of the client's clock.</summary>
    public long m_doubleJumpExpiry;

    /// <summary>Counts the jumps, so that the server can order what it hears.</summary>
    public int m_myJumpCounter;
    public bool m_isSitting;
    public int m_myMotionNumImpl;

    /// <summary>An attack has to be shown in this frame.</summary>
    public bool m_myAttackMotionGo;
    public int m_assaultPrevMoveMode = -1, m_assaultTargetGroupId = -1, m_assaultTargetId = -1;
    public int m_lastGestureGroupId = -1, m_lastGestureId = -1;
    public CharacterEmoteDataSet m_characterEmoteDataSet = new();

    /// <summary>Gestures for pictures.</summary>
    public readonly List<EmoteData> m_screenshotEmoteData = [];

    /// <summary>The player may use the menu of the game's makers.</summary>
    public bool isEnableGMMenu => isMyPermissionDev || isMyPermissionBotKiller;

    public bool isEnableGMDev => isMyPermissionDev;

    public bool isMyPermissionDev => myPermission.Contains('D');

    public bool isMyPermissionBotKiller => myPermission.Contains('B');

    /// <summary>A letter for each right that the player has as one of the game's makers. Only the server gives them.</summary>
    public string myPermission { get; private set; } = "";

    public void setMyPermission(string permission) => myPermission = permission;

    public int m_myGMStatusFlags;

    /// <summary>Stars that the makers force on a draw; -1 for none.</summary>
    public int m_debugItemGacha_Star = -1;

    /// <summary>How the makers take pictures; 5 and 6 hide the interface.</summary>
    public int m_GmSSMode;

    public bool isGMMovieMode() => NotBuilt.Yet<bool>();

    public void setSitting(bool sitting) => m_isSitting = sitting;

    public void setMyMotionNum(int num, MotionFromType motionFromType) => NotBuilt.Yet();

    public void changeMyAction(int motionNo, bool repeat, float speed, bool force) => NotBuilt.Yet();
}
