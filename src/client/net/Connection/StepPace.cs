namespace RMQ;

/// <summary>A connection steps 30 times a second at most, however fast the game draws.</summary>
internal struct StepPace
{
    private const float StepSeconds = 0.033f;
    private const int SlowRate = 30;

    private float m_runTime;

    /// <summary>Ask once a frame.</summary>
    public bool IsDue()
    {
        if (FrameTime.TargetRate is >= 0 and <= SlowRate)
        {
            return true;
        }
        m_runTime += FrameTime.RealDelta;
        bool due = m_runTime >= StepSeconds;
        m_runTime -= due ? StepSeconds : 0;
        return due;
    }
}
