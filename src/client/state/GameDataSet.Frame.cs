namespace yxMobile;

/// <summary>How long the frames take.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Seconds, the average of the last frames.</summary>
    public float m_realOneFrameSpeed { get; private set; }

    /// <summary>The same for the game's movements: never more than a second.</summary>
    public float m_oneFlameSpeed { get; private set; }

    /// <summary>Milliseconds that the work of the last frame took.</summary>
    public long m_lastProcessTimeMS { get; private set; }

    /// <param name="average">Seconds.</param>
    public void setFrameTime(float average) => (m_realOneFrameSpeed, m_oneFlameSpeed) = (average, Math.Min(average, 1));

    public void setProcessTime(long milliseconds) => m_lastProcessTimeMS = milliseconds;
}
