/*
 * Opens the sign-in template under the UI root when the mode starts, holds its node and its
 * control, and takes both down on exit. The constructor, cleanUp and restart run initialize, which
 * resets the background and the keys but leaves an open screen alone.
 */
namespace mainMode;

/// <summary>Shows the sign-in screen over the title landscape. The screen does the work and changes to the next mode by itself.</summary>
public sealed class ModeConnectAccountMirel : IMainMode, IModeConnectAccount
{
    private const string ScreenTemplate = "AccountAuthMirel";

    private readonly MultiKeyInput m_multiKeyInput = new();
    private Node? m_accountAuthObj;
    private AccountAuthControlMirel? m_accountAuthControl;

    public ModeConnectAccountMirel() => initialize();

    public void initialize()
    {
        StartBackground.cleanUp();
        StartBackground.showConnectInfo(false);
        m_multiKeyInput.cleanup();
    }

    public void cleanUp() => initialize();

    public void restart() => initialize();

    public void start()
    {
        // A second start while the screen is live does nothing, so one screen at most is held.
        // Without a UI root or a template the fields stay unset, and a later start can try again.
        if (m_accountAuthObj.Live() || ZQUITools.FindUIRoot(true) is not { } root || ZQResources.Load<Template>(ScreenTemplate) is not { } template)
        {
            return;
        }
        m_accountAuthObj = template.Open(root);
        m_accountAuthControl = m_accountAuthObj.Get<AccountAuthControlMirel>();
        m_accountAuthControl?.initialize(false);
    }

    public void draw() => StartBackground.draw(nameof(ModeConnectAccountMirel));

    public void exit()
    {
        // The control is released while its node still exists; clearing both fields lets the next
        // start open a new screen.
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
