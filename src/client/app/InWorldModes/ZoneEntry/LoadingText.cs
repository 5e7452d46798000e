using System.Globalization;

namespace mainMode;

/// <summary>What the loading screen tells while a zone is fetched.</summary>
internal sealed class LoadingText
{
    /// <summary>Percent that the bar shows before anything is fetched.</summary>
    public const int FirstProgress = 30;

    private int m_nCount;
    private (int Done, int All, int Progress) m_told;

    /// <summary>How much has arrived, from 0 to 1. The picture of who greets the player does not count.</summary>
    /// <returns>Null while there is nothing to fetch.</returns>
    public static float? Share(ResourceManager rm, bool greeting)
    {
        int all = rm.m_downloadInfo.m_serverReqSize, done = rm.m_downloadInfo.m_serverCompleteSize;
        if (greeting)
        {
            all -= rm.m_requestBlockSize;
            done = Math.Max(0, done - rm.m_requestBlockSize);
        }
        return all >= 1 ? (float)done / all : null;
    }

    /// <summary>Moves the bar.</summary>
    /// <param name="info">Shown to developers only, with <see cref="BootOption.m_debugDispMemoryMode"/>.</param>
    public void ShowShare(UI_ProgressBar bar, float? share, string info)
    {
        if (share is not null)
        {
            bar.showProgressBar(true);
        }
        bar.setRealProgress(Math.Min(100, FirstProgress + (int)((share ?? 0) * 70)));
        m_nCount++;
        if (BootOption.m_debugDispMemoryMode)
        {
            bar.setDebugLabel(string.Create(CultureInfo.InvariantCulture, $"{info}:{share ?? 0}%{new string('.', m_nCount / 10 % 5)}"));
        }
    }

    /// <summary>Tells how many files have arrived.</summary>
    /// <param name="progress">Of the file that arrives now, from 0 to 1.</param>
    public void ShowCount(UI_ProgressBar bar, int done, int all, float progress)
    {
        int part = progress is > 0 and < 1 ? (int)(progress * 10000) : 0;
        if (m_told == (done, all, part))
        {
            return;
        }
        m_told = (done, all, part);
        bar.setDownLabel($"{Texts.WORLD_LOADING_DATA.Replace("@n", "\n")} ({done}/{all}){(part > 0 ? $" {part}" : "")}");
    }

    public void Restart() => (m_nCount, m_told) = (0, default);
}
