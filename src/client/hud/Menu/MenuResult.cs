namespace drawLib;

/// <summary>What the menu wants of the main game mode in a frame.</summary>
/// <param name="m_result">Above 0: an action code. Else <see cref="Nothing"/> or <see cref="Close"/>.</param>
public readonly record struct MenuResult(int m_result, int m_execParam, string m_execName, bool m_isNextSkillTreeWindow = false)
{
    public const int Nothing = -1, Close = -2;
}
