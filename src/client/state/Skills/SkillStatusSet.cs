namespace yxMobile;

/// <summary>The cool-down of one line of skills. Times are milliseconds.</summary>
/// <param name="downTime">What is left of it now.</param>
/// <param name="baseTime">Its full length.</param>
public sealed class SkillStatusSet(int lineId, int downTime, int baseTime)
{
    public readonly int m_baseTime = baseTime;
    private readonly int m_lineId = lineId, m_downTime = downTime;
    public readonly long m_updateTime = JavaSystem.currentTimeMillisStatic();

    /// <summary>How far the cool-down has run; null when none runs.</summary>
    public int? PercentDone => m_downTime >= 1 && m_baseTime >= 1 && getUpdateTime() is var left and >= 1
        ? (int)(100 - left * 100L / m_baseTime)
        : null;

    /// <summary>What a cool-down bar shows, 1 to 100; 0 hides the bar.</summary>
    public int BarPercent => getUpdateTime() >= 1 ? Math.Max(PercentDone ?? 100, 0) : 0;

    public int getLineId() => m_lineId;

    public int getDownTime() => m_downTime;

    /// <returns>The time left; negative once it has run out.</returns>
    public int getUpdateTime() => unchecked(m_downTime - (int)(JavaSystem.currentTimeMillisStatic() - m_updateTime));
}
