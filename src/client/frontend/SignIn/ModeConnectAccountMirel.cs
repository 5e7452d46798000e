namespace mainMode;

/// <summary>Shows the sign-in screen over the title landscape. The screen does the work and changes to the next mode by itself.</summary>
public sealed class ModeConnectAccountMirel : IMainMode, IModeConnectAccount
{
    private const string ScreenTemplate = "AccountAuthMirel";

    private readonly MultiKeyInput m_multiKeyInput = new();
    private GameStartBackgroundDraw? m_gsbd;
    private GameDataSet? m_iGDS;
    private CSEManager? m_seman;
    private Node? m_accountAuthObj;
    private AccountAuthControlMirel? m_accountAuthControl;

    public ModeConnectAccountMirel() => initialize();

    public void initialize()
    {
        InstanceManager im = InstanceManager.getInstance();
        m_iGDS ??= Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET);
        m_gsbd ??= im.getInstance<GameStartBackgroundDraw>(INSTANCEID.GAMESTART_BACKGROUND_DRAW);
        m_seman ??= im.getInstance<CSEManager>(INSTANCEID.SE_MANAGER);
        m_gsbd?.cleanUp();
        m_gsbd?.showConnectInfo(false);
        m_multiKeyInput.cleanup();
    }

    public void cleanUp() => initialize();

    public void restart() => initialize();

    public void start()
    {
        if (m_accountAuthObj.Live() || ZQUITools.FindUIRoot(true) is not { } root || ZQResources.Load<Template>(ScreenTemplate) is not { } template)
        {
            return;
        }
        m_accountAuthObj = template.Open(root);
        m_accountAuthControl = m_accountAuthObj.Get<AccountAuthControlMirel>();
        m_accountAuthControl?.initialize(false);
    }

    public void draw() => m_gsbd?.draw(nameof(ModeConnectAccountMirel));

    public void exit()
    {
        m_accountAuthControl?.release();
        m_accountAuthControl = null;
        Scene.Destroy(m_accountAuthObj);
        m_accountAuthObj = null;
    }

    public void proceed()
    {
    }

    public void keyEventProceed()
    {
    }

    public void resumeEventProceed()
    {
    }

    public void exitDraw(GameDataSet.GAMEMODE nextGameMode)
    {
    }

    public void rotateSetting()
    {
    }
}
