namespace yxMobile;

/// <summary>An entry of the window's side menu.</summary>
public sealed class GachaMenuButton : GachaElement
{
    public DressUpGachaControl.MenuCategory m_category;

    public required Button Button { get; init; }

    public required GachaBadgeControl BadgeControl { get; init; }

    public DressUpGachaControl.MenuCategory category => m_category;

    public static GachaMenuButton Create(Flow flow, DressUpGachaControl.MenuCategory category, string text, GachaBadgeControl.GachaType badge,
        ItemGachaManager.GachaType type)
    {
        Button button = flow.Button($"{category}", text);
        GachaBadgeControl mark = GachaBadgeControl.Create(button.Pinned(Pivot.TopRight).Node, -20, 0);
        (mark.m_gachaType, mark.m_itemGachaType, mark.m_isNewest) = (badge, type, true);
        return button.Node.Add(new GachaMenuButton
        {
            Button = button,
            BadgeControl = mark,
            m_category = category,
            m_keyNavigation = button.Node.Get<ZQUIKeyNavigation>(),
        });
    }

    public void setMenuEnable(bool enable)
    {
        Button.IsEnabled = enable;
        BadgeControl.isEnabled = enable;
    }
}
