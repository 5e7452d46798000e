namespace yxMobile;

/// <summary>Keeps nothing: its lines were shown on a screen that the game no longer has.</summary>
public sealed class LogController
{
    /// <summary>Lines.</summary>
    public int m_logMax;

    public void initialize(int logMax) => m_logMax = 2 * logMax;

    public void add(string mes)
    {
    }

    public void drawLog(Graphics? g, int drawLineSize, int drawEndStack, int x, int y, int width, int height, int bgColor)
    {
    }

    /// <returns>How many lines are kept.</returns>
    public int getTotalText() => 0;
}
