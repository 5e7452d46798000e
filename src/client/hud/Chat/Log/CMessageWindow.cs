namespace yxMobile;

/// <summary>The log of chat and system lines: one tab for each message type, and in it one child for each partner, guild or channel.</summary>
public sealed partial class CMessageWindow : IModeGameMainObserver, IBattleEffectObserver, IInputTextObserver
{
    public const int MESSAGETYPE_UNKNOWN = 0, MESSAGETYPE_SYSTEM = 1, MESSAGETYPE_PUBLIC = 2, MESSAGETYPE_PARTY = 3, MESSAGETYPE_BATTLE = 4;
    public const int MESSAGETYPE_NEAR = 5, MESSAGETYPE_TELL = 6, MESSAGETYPE_GUILD = 7, MESSAGETYPE_CHANNEL = 8, MESSAGETYPE_ALL = 99;

    public const int MESSAGECAT_CHAT = 0, MESSAGECAT_CHAT_ERROR = 1, MESSAGECAT_CHAT_TELL_FROM = 2;
    public const int MESSAGECAT_BATTLE = 1000, MESSAGECAT_BATTLE_ERROR = 1001, MESSAGECAT_BATTLE_PHYSIC_DAMAGE = 1002, MESSAGECAT_BATTLE_LOCK = 1003;
    public const int MESSAGECAT_SYSTEM = 2000, MESSAGECAT_SYSTEM_ERROR = 2001, MESSAGECAT_SYSTEM_PARTY = 3000, MESSAGECAT_SYSTEM_BOOK = 4000;
    public const int MESSAGECAT_SYSTEM_TUTORIAL = 5000, MESSAGECAT_SYSTEM_EXP = 6000, MESSAGECAT_SYSTEM_ITEM = 7000;

    /// <summary>Where a line shows: in its own tab and the tab of all lines, in its own tab only (two ways), or nowhere.</summary>
    public const int TARGETDISP_ALL = 0, TARGETDISP_OTHER = 1, TARGETDISP_BACKLOG = 2, TARGETDISP_NONE = 3;

    public const int LOGCACHE_DEFAULT = 200;

    private const string LOGCACHE_PLAYFAB_NAME = "5brpSm9S";

    private static int ms_LOGCACHE = LOGCACHE_DEFAULT;

    private readonly List<IMessageWindowObserver> m_obsList = [];

    /// <summary>Lines that a child keeps. Only a developer can raise it.</summary>
    public static int LOGCACHE
    {
        get => ms_LOGCACHE;
        set => ms_LOGCACHE = IsDeveloper ? Math.Max(value, LOGCACHE_DEFAULT) : LOGCACHE_DEFAULT;
    }

    private static bool IsDeveloper => Game.isEnableGMDev;

    public static void LoadLOGCACHE() => LOGCACHE = IsDeveloper ? StoredSettings.GetInt(LOGCACHE_PLAYFAB_NAME, LOGCACHE_DEFAULT) : LOGCACHE_DEFAULT;

    public static void SaveLOGCACHE()
    {
        if (IsDeveloper)
        {
            StoredSettings.SetInt(LOGCACHE_PLAYFAB_NAME, LOGCACHE);
            StoredSettings.Save();
        }
    }

    public void addObserver(IMessageWindowObserver observer)
    {
        if (!m_obsList.Contains(observer))
        {
            m_obsList.Add(observer);
        }
    }

    public void cleanup()
    {
        clearInputRequest();
    }

    public void exit() { }

    public void proceed(float flameTime)
    {
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    public void draw(Graphics g, int drawType, int dcFlags)
    {
    }

    public void changeBattleMode(bool battle)
    {
    }

    public void startDamageMeEffect(int attackGroupId, int attackCharaId)
    {
    }

    public void startDamageTgtEffect()
    {
    }
}
