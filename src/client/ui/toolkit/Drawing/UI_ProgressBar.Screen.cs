/*
 * Opens, feeds and closes the loading screen behind a progress bar. loadPrefab builds the view
 * under the interface root, the setters keep what it should show, and draw hands the visibility of
 * the bar to the view. The methods share m_loadingControl and ask whether it is live before they
 * use it, so calls without a screen do nothing to it.
 */
namespace yxMobile;

public sealed partial class UI_ProgressBar
{
    private string? m_downlabel, m_debugLabel;
    private LoadingControl? m_loadingControl;

    public void start() => loadPrefab();

    /// <returns>False when there is no interface.</returns>
    public bool loadPrefab()
    {
        // A repeated start keeps the open screen and does not lay a second one over it.
        if (IsLoadedPrefab())
        {
            return true;
        }
        Template? template = ZQResources.Load<Template>(m_useLoading2 ? LoadingControl.Path2 : LoadingControl.Path, true);
        m_loadingControl = ZQUITools.FindUIRoot(false) is { } root ? template?.Open(root).Get<LoadingControl>() : null;
        // exit leaves the label alone, so a new screen takes over the last text. An empty one is
        // not sent.
        if (m_loadingControl is not null && !string.IsNullOrEmpty(m_downlabel))
        {
            m_loadingControl.setInfoText(m_downlabel);
        }
        return m_loadingControl is not null;
    }

    public void exit()
    {
        Scene.Destroy(m_loadingControl?.Node);
        m_loadingControl = null;
    }

    public bool IsLoadedPrefab() => m_loadingControl.Live();

    public LoadingControl? getLoadingControl() => m_loadingControl;

    public void showProgressBar(bool show) => m_bProgShowFlag = show;

    public bool IsShowProgressBar() => m_bProgShowFlag;

    /// <summary>Below the bar. Only while the screen is open.</summary>
    public void setDownLabel(string? text)
    {
        // A text that comes while no screen is open is dropped, not kept for the next one.
        if (IsLoadedPrefab())
        {
            m_downlabel = text;
            // Null is remembered but not sent, so the open screen keeps its present text.
            if (text is not null)
            {
                m_loadingControl!.setInfoText(text);
            }
        }
    }

    public void setDebugLabel(string? text) => m_debugLabel = text;

    /// <param name="dispPhoneInfo">Battery and clock too.</param>
    public void draw(Graphics? g, int ofsX, int ofsY, bool dispPhoneInfo)
    {
        var game = InstanceManager.getInstance().getInstance<GameDataSet>(INSTANCEID.GAMEDATASET);
        if (dispPhoneInfo)
        {
            game?.phoneInfoDirectDraw(0);
        }
        if (!IsLoadedPrefab())
        {
            return;
        }
        m_loadingControl!.enableProgressBar(m_bProgShowFlag);
        if (game?.isTokken() == true && BootOption.getDebugDispMemoryMode())
        {
            m_loadingControl.setDebugText("デバッグ:" + m_debugLabel);
        }
    }
}
