namespace mainMode;

public sealed partial class ModeCharaSel2
{
    /// <summary>A menu over which another has opened; the way back restores it.</summary>
    /// <param name="m_menuId">The <see cref="CHRSEL_MODE"/> that showed it.</param>
    /// <param name="m_menuPos">The place of its cursor.</param>
    /// <param name="m_selItem">What the entry there does.</param>
    /// <param name="m_selParam">That entry's parameter.</param>
    public sealed record MenuPushData(int m_menuId, int m_menuPos, int m_selItem, int m_selParam);
}
