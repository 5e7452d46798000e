namespace zq3d;

/// <summary>Notes when a piece of work began and when it last moved on. It reports nothing by itself.</summary>
public sealed class EzPerfTime
{
    // Milliseconds
    public long m_startTime, m_lastTime;
    public string m_startLabel = "", m_lastLabel = "";

    public EzPerfTime() => start("");

    public void start(string label)
    {
        diff(label);
        m_startTime = m_lastTime;
        m_startLabel = label;
    }

    public void diff(string label)
    {
        m_lastTime = JavaSystem.currentTimeMillisStatic();
        m_lastLabel = label;
    }

    /// <returns>Milliseconds.</returns>
    public long diffFromStart(string label) => JavaSystem.currentTimeMillisStatic() - m_startTime;
}
