using System.Text;

namespace yxMobile;

/// <summary>The landscape behind the start screens, and the window that says that the player has to wait. Main thread.</summary>
public sealed class GameStartBackgroundDraw
{
    internal const float DotTime = 0.3f;

    private static readonly string[] ms_loadingAddTbl = ["", ".", "..", "...", "...."];

    private readonly StringBuilder m_stringBuilder = new(16);
    private Node? m_backgroundObj;
    private bool m_showConnectInfo;
    private Node? _window;
    private DialogConnectingWindow? m_dialogWaitWindow;
    private float m_loadingDotTime;
    private int m_loadingDotCount, m_lastLoadingDotCount;

    public void cleanUp()
    {
        m_showConnectInfo = false;
        loadBgImage();
    }

    public void loadBgImage() =>
        m_backgroundObj = ZQUITools.FindUIRoot(false) is { } root
            ? ZQUITools.OpenPrefab(root, ZQResources.Load<Template>(LoadingBackground.Path), once: true, relayDepth: true, addDepth: 1) : null;

    public void dispose()
    {
        if (m_backgroundObj.Live())
        {
            m_backgroundObj.Active = false; // at once: the next landscape may come in this frame
        }
        Scene.Destroy(m_backgroundObj);
        m_backgroundObj = null;
        DestroyDialogWaitWindow();
    }

    public void showConnectInfo(bool show)
    {
        bool before = m_showConnectInfo;
        m_showConnectInfo = show;
        if (!show)
        {
            DestroyDialogWaitWindow();
        }
        else if (!before && LoadDialogWaitWindow())
        {
            m_dialogWaitWindow!.messageOverflowMethod = Overflow.FreeSize;
            m_dialogWaitWindow.open(FormatTextCodeToUICode.ConvertToUICode(Texts.LOADING + ms_loadingAddTbl[^1]));
            m_dialogWaitWindow.messageOverflowMethod = Overflow.FreeHeight; // the dots must not move the text
        }
    }

    /// <param name="from">The caller's name; of no effect.</param>
    public void draw(string from)
    {
        if (m_showConnectInfo)
        {
            UpdateLoadingMessage();
        }
    }

    public void DestroyDialogWaitWindow()
    {
        Scene.Destroy(_window);
        (_window, m_dialogWaitWindow) = (null, null);
    }

    public bool LoadDialogWaitWindow()
    {
        if (!_window.Live())
        {
            _window = ZQUITools.OpenPrefab(ZQUITools.FindUIRoot(true), ZQResources.Load<Template>(DialogConnectingWindow.Path), once: true, relayDepth: false);
            m_dialogWaitWindow = _window?.Get<DialogConnectingWindow>();
        }
        return m_dialogWaitWindow.Live();
    }

    public void UpdateLoadingMessage()
    {
        if (m_dialogWaitWindow is not { IsOpen: true } window)
        {
            return;
        }
        m_loadingDotTime += FrameTime.Delta;
        while (m_loadingDotTime >= DotTime)
        {
            m_loadingDotTime -= DotTime;
            m_loadingDotCount++;
        }
        m_loadingDotCount %= ms_loadingAddTbl.Length;
        if (m_loadingDotCount != m_lastLoadingDotCount)
        {
            m_lastLoadingDotCount = m_loadingDotCount;
            window.setMessage(m_stringBuilder.Clear().Append(Texts.LOADING).Append(ms_loadingAddTbl[m_loadingDotCount]).ToString());
        }
    }
}
