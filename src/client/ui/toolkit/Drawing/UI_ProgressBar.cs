/*
 * Holds two progress values for a loading screen, what was done and what is shown, and lets the
 * second run after the first. Callers open the screen with start, report with setRealProgress, and
 * call procceed with the elapsed time and draw for the rest. procceed moves the shown value and
 * sends it to the view; draw sends the visibility of the bar. Progress also runs without a screen,
 * since only the sending depends on a live view.
 */
namespace yxMobile;

/// <summary>The loading screen's bar. What it shows follows what was done, quickly but not at once. Progress is counted in ten-thousandths.</summary>
public sealed class UI_ProgressBar(bool useLoading2)
{
    public const int PROGRESS_RESOLUTION = 10000, RESOLUTION_1PERCENT = 100;

    private const int StepTime = 100; // milliseconds
    private const int UsualRate = 5;

    private readonly string _template = useLoading2 ? LoadingControl.SecondPath : LoadingControl.Path;

    /// <summary>What was done, and what is shown of it.</summary>
    public int m_realProgress, m_viewProgress;

    /// <summary>
    /// As procceed sets it: the whole percents still to catch up, but at least 1. A larger rate
    /// makes a larger step.
    /// </summary>
    public int m_progressRate;

    /// <summary>The bar itself can be seen, not only the text.</summary>
    public bool m_bProgShowFlag;

    public string? m_label, m_debugLabel;

    /// <summary>Null while no loading screen is open.</summary>
    public LoadingControl? m_loadingControl;

    /// <summary>
    /// Milliseconds that have not yet made a step; procceed leaves less than 100 here.
    /// </summary>
    private int m_time;
    private string? m_downlabel;

    public bool initialize()
    {
        m_bProgShowFlag = false;
        return true;
    }

    /// <summary>
    /// Resets the values and texts but does not close the screen; exit does that.
    /// </summary>
    public bool cleanup()
    {
        (m_realProgress, m_viewProgress, m_progressRate, m_bProgShowFlag) = (0, 0, UsualRate, false);
        m_downlabel = m_debugLabel = m_label = "";
        return true;
    }

    public void start() => loadPrefab();

    /// <returns>True when the loading screen is open.</returns>
    public bool loadPrefab()
    {
        if (m_loadingControl.Live())
        {
            return true;
        }
        // Without a root, a template or a LoadingControl in it, this returns before the field is
        // set.
        if (ZQUITools.FindUIRoot(false) is not { } root || ZQResources.Load<Template>(_template, true)?.Open(root).Get<LoadingControl>() is not { } view)
        {
            return false;
        }
        m_loadingControl = view;
        // Null means that no text was ever set, and the template keeps its own. After cleanup the
        // text is empty, not null, and is sent.
        if (m_downlabel is not null)
        {
            view.setInfoText(m_downlabel);
        }
        return true;
    }

    public void exit()
    {
        if (m_loadingControl.Live())
        {
            m_loadingControl.Node.Active = false; // it would be drawn once more, under the next one
            Scene.Destroy(m_loadingControl.Node);
        }
        // Also when the node was already gone, so that the next loadPrefab opens a new screen.
        m_loadingControl = null;
    }

    [Spare]
    public bool IsLoadedPrefab() => m_loadingControl.Live();

    public LoadingControl? getLoadingControl() => m_loadingControl;

    public void showProgressBar(bool show) => m_bProgShowFlag = show;

    public bool IsShowProgressBar() => m_bProgShowFlag;

    /// <summary>
    /// Asks for the shown value, so it stays false after the work is done until the bar has caught
    /// up.
    /// </summary>
    public bool isComplete() => m_viewProgress == PROGRESS_RESOLUTION;

    public void setRealProgress(int percent)
    {
        // A percentage out of range is ignored and the earlier progress stays; 75 becomes 7500.
        if (percent is >= 0 and <= 100)
        {
            m_realProgress = percent * RESOLUTION_1PERCENT;
        }
    }

    public int getRealProgress() => m_realProgress;

    /// <summary>
    /// Sets the shown value at once. If it is beyond the real progress, the next procceed brings it
    /// back.
    /// </summary>
    public void setViewProgress(int percent) => m_viewProgress = percent * RESOLUTION_1PERCENT;

    public int getViewProgress() => m_viewProgress;

    public void setProgressRate(int rate) => m_progressRate = rate;

    /// <summary>Proceeds by a frame.</summary>
    /// <param name="time">Milliseconds since the last call.</param>
    public void procceed(int time)
    {
        int gap = m_realProgress - m_viewProgress;
        m_progressRate = gap > 99 ? gap / RESOLUTION_1PERCENT : 1;
        m_time += time;
        int hundreds = m_time / StepTime * StepTime;
        // No step before 100 ms have gathered. A gap of 5000 gives rate 50 and, for 100 ms, a step
        // of 500. A gap of 10000 or more gives the fixed 25. The product is a long because a long
        // pause could overflow an int.
        int step = hundreds == 0 ? 0 : m_progressRate > 99 ? 25 : (int)Math.Min((long)m_progressRate * hundreds / 10, PROGRESS_RESOLUTION);
        // The remainder counts for later calls: with 40 ms each, the third makes a step and leaves
        // 20.
        m_time %= StepTime;
        if (gap > 0)
        {
            m_viewProgress += step;
            int left = m_realProgress - m_viewProgress;
            // Far behind, the bar also jumps eight tenths of what is left: from 0 towards 5000
            // with step 500, it goes to 500 and then by 3600 to 4100. With step 0 this still
            // holds, so short frames move it too.
            if (left > 2 * step)
            {
                m_viewProgress += left * 8 / 10;
            }
        }
        // Stops a step from passing the real progress, and pulls the bar back when that was set
        // lower.
        m_viewProgress = Math.Min(m_viewProgress, m_realProgress);
        if (m_loadingControl.Live())
        {
            m_loadingControl.setViewProgress(m_viewProgress);
        }
    }

    /// <summary>Stands below the bar.</summary>
    public void setDownLabel(string? text)
    {
        if (m_loadingControl.Live())
        {
            m_downlabel = text;
            // Null is kept for the next screen but leaves the text of the open one.
            if (text is not null)
            {
                m_loadingControl.setInfoText(text);
            }
        }
    }

    /// <summary>Only for those who make the game.</summary>
    public void setDebugLabel(string? text) => m_debugLabel = text;

    public void setLabel(string? text) => m_label = text;

    public string? getLabel() => m_label;

    public void draw(Graphics? g, int ofsX, int ofsY, bool dispPhoneInfo)
    {
        GameDataSet? game = Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET);
        if (dispPhoneInfo)
        {
            game?.phoneInfoDirectDraw(0);
        }
        if (!m_loadingControl.Live())
        {
            return;
        }
        m_loadingControl.enableProgressBar(m_bProgShowFlag);
        if (BootOption.getDebugDispMemoryMode() && game?.isTokken() == true)
        {
            m_loadingControl.setDebugText("デバッグ:" + m_debugLabel);
        }
    }
}
