namespace drawLib;

/// <summary>What the player chose.</summary>
public struct MenuResult
{
    /// <summary>Above 0: to be done. -2: the menu was closed.</summary>
    public int m_result;
    public int m_execParam;
    public string? m_execName;
    public bool m_isNextSkillTreeWindow;
}
