namespace yxMobile;

/// <summary>Makes everything that the game consists of.</summary>
public sealed partial class GameMain
{
    private const int RECVBUFF_SIZE_MAX_TCP = 10485760;
    private const int SENDBUFF_SIZE = 20480;
    private const int TMPRESPONSE_SIZE_MAX = 10485760;

    private static bool m_firstInit = true;

    /// <summary>Loads the options, once in the program's life: a restart keeps them.</summary>
    public static void firstInitialize()
    {
        if (!m_firstInit)
        {
            return;
        }
        m_firstInit = false;
        GameOptionDataSet options = new();
        InstanceManager.getInstance().setInstance(options, INSTANCEID.GAMEOPTIONDATASET);
        options.load();
        options.save(true);
    }

    /// <summary>Makes and connects all objects, and enters the first mode.</summary>
    public void initialize() => NotBuilt.Yet();
}
