namespace yxMobile;

/// <summary>
/// The core of the running game: takes what the player and the server say, and runs the current mode, once a frame. A restart makes a new
/// one. Main thread.
/// </summary>
public sealed partial class GameMain : ISetting
{
    private static GameMain? ins_GameMain;
    private static bool m_First = true;

    /// <summary>All objects are there; key events wait for the frame from now on.</summary>
    public bool m_initializedFlag;

    private readonly MultiKeyInput m_multiKeyInput = new();
    private readonly RecvMessage m_recvMessage = new();
    private readonly PacketAnswerManager m_packetAnswerManager = new();

    // From the registry; null before the objects were made.
    private GameDataSet? m_iGDS;
    private IRMQ? m_iRmq;
    private SendMessage? m_sendMessage;
    private OneSecMessageKeeper? m_osmk;
    private ResourceManager? m_rm;
    private MusicManager? m_mm;
    private ItemGachaManager? m_itemGachaMan;
    private CVibration? m_VB;

    public static bool HasInstance => ins_GameMain is not null;

    public static GameMain getInstance()
    {
        if (ins_GameMain is null)
        {
            (ins_GameMain, m_First) = (new(), true);
        }
        return ins_GameMain;
    }

    public static void clearInstance() => ins_GameMain = null;

    /// <summary>Nothing is initialised yet.</summary>
    public static bool IsFirst() => m_First;

    public static void ClearFirst() => m_First = false;

    public void rotateSetting()
    {
        m_iGDS?.rotateSetting();
        m_appFooter.rotateSetting();
    }

    /// <summary>Looks the shared objects up in the registry.</summary>
    public void fetchReferences()
    {
        InstanceManager im = InstanceManager.getInstance();
        m_iGDS = im.getInstance<GameDataSet>(INSTANCEID.GAMEDATASET);
        m_iRmq = im.getInstance<IRMQ>(INSTANCEID.RMQ);
        m_sendMessage = im.getInstance<SendMessage>(INSTANCEID.SENDMESSAGE);
        m_osmk = im.getInstance<OneSecMessageKeeper>(INSTANCEID.ONESECMESSAGEKEEPER);
        m_rm = im.getInstance<ResourceManager>(INSTANCEID.RESOURCE_MANAGER);
        m_mm = im.getInstance<MusicManager>(INSTANCEID.MUSIC_MANAGER);
        m_itemGachaMan = im.getInstance<ItemGachaManager>(INSTANCEID.ITEMGACHA_MANAGER);
        m_VB = im.getInstance<CVibration>(INSTANCEID.VIBRATION_CTR);
    }
}
