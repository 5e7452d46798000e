namespace yxMobile;

/// <summary>The loading screen, and how far loading is: what the loader reports, and what is shown, which runs after it smoothly.</summary>
/// <param name="useLoading2">One of the two screens.</param>
public sealed partial class UI_ProgressBar(bool useLoading2)
{
    /// <summary>Progress counts hundredths of a percent.</summary>
    public const int PROGRESS_RESOLUTION = 10000, RESOLUTION_1PERCENT = 100;

    private const int DefaultRate = 5;

    // Milliseconds from step to step, and how far one goes at most.
    private const int StepTime = 100, LongestStep = 25;

    public readonly bool m_useLoading2 = useLoading2;

    private int m_realProgress, m_viewProgress, m_progressRate, m_time, m_skipOneFrameProceed;
    private bool m_noAccelStep, m_bProgShowFlag;
    private string? m_label;
    private string m_groupId = "";

    public bool initialize()
    {
        m_bProgShowFlag = false;
        return true;
    }

    public bool cleanup()
    {
        (m_realProgress, m_viewProgress, m_progressRate, m_bProgShowFlag) = (0, 0, DefaultRate, false);
        m_downlabel = m_debugLabel = m_label = m_groupId = "";
        return true;
    }

    /// <param name="percent">Others than 0 to 100 are ignored.</param>
    public void setRealProgress(int percent)
    {
        if (percent is >= 0 and <= 100)
        {
            m_realProgress = percent * RESOLUTION_1PERCENT;
        }
    }

    public int getRealProgress() => m_realProgress;

    public int getViewProgress() => m_viewProgress;

    public void setViewProgress(int percent) => m_viewProgress = percent * RESOLUTION_1PERCENT;

    public void syncViewProgress() => m_viewProgress = m_realProgress;

    /// <summary>Until the next step, which works it out anew.</summary>
    public void setProgressRate(int rate) => m_progressRate = rate;

    public bool isComplete() => m_viewProgress == PROGRESS_RESOLUTION;

    /// <summary>What is shown never jumps ahead.</summary>
    public void setNoAccelStep(bool noAccelStep) => m_noAccelStep = noAccelStep;

    public bool isNoAccelStep() => m_noAccelStep;

    public void setGroupId(string groupId) => m_groupId = groupId;

    public string getGroupId() => m_groupId;

    public void setLabel(string? text) => m_label = text;

    public string? getLabel() => m_label;

    /// <summary>The next steps do nothing.</summary>
    public void skipOneFrameProceed(int n) => m_skipOneFrameProceed = n;

    /// <param name="time">Milliseconds since the last call.</param>
    public void procceed(int time)
    {
        if (m_skipOneFrameProceed > 0)
        {
            m_skipOneFrameProceed--;
            return;
        }
        int gap = m_realProgress - m_viewProgress;
        m_progressRate = gap >= RESOLUTION_1PERCENT ? gap / RESOLUTION_1PERCENT : 1;
        m_time += time;
        int step = m_time < StepTime ? 0 : m_progressRate >= 100 ? LongestStep : m_progressRate * (m_time / StepTime * StepTime) / 10;
        m_time %= StepTime;
        if (gap > 0)
        {
            gap -= step;
            int jump = !m_noAccelStep && gap > 2 * step ? gap * 8 / 10 : 0;
            m_viewProgress = Math.Min(m_viewProgress + step + jump, m_realProgress);
        }
        else
        {
            m_viewProgress = m_realProgress;
        }
        if (IsLoadedPrefab())
        {
            m_loadingControl!.setViewProgress(m_viewProgress);
        }
    }
}
