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

    public static bool HasInstance => ins_GameMain is not null;

    public static GameMain getInstance()
    {
        if (ins_GameMain is null)
        {
            (ins_GameMain, m_First) = (new(), true);
        }
        return ins_GameMain;
    }

    public static void clearInstance()
    {
        ins_GameMain = null;
        AnswerWait.DropAll();
    }

    /// <summary>Nothing is initialised yet.</summary>
    public static bool IsFirst() => m_First;

    public static void ClearFirst() => m_First = false;

    public void rotateSetting()
    {
        Game.rotateSetting();
        m_appFooter.rotateSetting();
    }
}
