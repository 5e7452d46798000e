namespace yxMobile;

/// <summary>Measures the frames by the steady clock: the time that the machine slept is no frame. Times are milliseconds.</summary>
public sealed partial class GameMain
{
    private const int FastestRate = 60;
    private const int SlowRate = 30;

    private readonly int[] m_frameTimeList = new int[30];
    private int m_ftlWIdx, m_ftlCnt;
    private long m_nowTime;
    private int m_FpsCountUp, m_fpsCountTime, m_fps;

    /// <summary>Frames a second that the game reckons with.</summary>
    public static int SafeTargetFrameRate => FrameTime.TargetRate >= 1 ? Math.Min(FrameTime.TargetRate, FastestRate)
        : Device.RefreshRate < 31 ? SlowRate : FastestRate;

    /// <returns>The frames of the last full second.</returns>
    public int getFps() => m_fps;

    /// <summary>After a break: the next frame counts as one of the usual length.</summary>
    public void resetFrameTime()
    {
        (m_ftlWIdx, m_ftlCnt) = (0, 0);
        m_nowTime = JavaSystem.steadyTimeMillis() - 1000 / SafeTargetFrameRate;
    }

    private void timeCount(GameDataSet game)
    {
        long last = m_nowTime;
        m_nowTime = JavaSystem.steadyTimeMillis();
        m_frameTimeList[m_ftlWIdx] = last == 0 ? 0 : (int)Math.Min(m_nowTime - last, int.MaxValue / m_frameTimeList.Length);
        m_ftlWIdx = (m_ftlWIdx + 1) % m_frameTimeList.Length;
        m_ftlCnt = Math.Min(m_ftlCnt + 1, m_frameTimeList.Length);
        int average = 0;
        for (int i = 0; i < m_ftlCnt; i++)
        {
            average += m_frameTimeList[i];
        }
        average /= m_ftlCnt;
        game.setFrameTime(average / 1000f);

        m_FpsCountUp++;
        m_fpsCountTime += average;
        if (m_fpsCountTime >= 1000)
        {
            (m_fps, m_FpsCountUp, m_fpsCountTime) = (m_FpsCountUp, 0, 0);
        }
    }
}
