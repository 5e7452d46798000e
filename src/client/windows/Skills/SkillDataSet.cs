namespace yxMobile;

/// <summary>One skill.</summary>
public sealed partial class SkillDataSet
{
    public int m_id;

    /// <summary>The character goes on fighting while it casts.</summary>
    public bool m_isAttackAtCast;

    /// <summary>Milliseconds.</summary>
    public int m_castingTime;

    /// <summary>How the cast is shown.</summary>
    public int getCastSkillType() => NotBuilt.Yet<int>();
}
