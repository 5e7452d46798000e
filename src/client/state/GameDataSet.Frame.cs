namespace yxMobile;

/// <summary>How long the frames take.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Seconds, the average of the last frames.</summary>
    public float m_realOneFrameSpeed;

    /// <summary>The same for the game's movements: never more than a second.</summary>
    public float m_oneFlameSpeed;

    // Milliseconds of the last frame.
    public long m_lastProcessTimeMS, m_lastDrawTimeMS;
}
