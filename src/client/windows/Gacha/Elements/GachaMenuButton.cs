/*
 * Builds a clickable row with a text and a badge for one menu category. Create wires the click and
 * sets up the badge; afterwards the owner changes the entry through IsChosen and setMenuEnable.
 * The two are independent: one changes the row's ground, the other the button, text and badge.
 */
namespace yxMobile;

/// <summary>An entry of the window's side menu. The section that is shown turns to paper.</summary>
public sealed class GachaMenuButton : GachaElement
{
    private readonly Flow _row;
    private readonly Label _text;
    private readonly Button _button;

    private GachaMenuButton(Flow row, string text, Action click)
    {
        _row = row;
        _text = row.Text("Text", text).Grow();
        BadgeControl = GachaBadgeControl.Create(row);
        _button = ListenTo(row, click);
    }

    public DressUpGachaControl.MenuCategory m_category { get; private init; }

    public GachaBadgeControl BadgeControl { get; }

    public DressUpGachaControl.MenuCategory category => m_category;

    public bool IsChosen
    {
        set
        {
            // The row's ground itself holds the state, so there is no flag to keep in step, and
            // setting the same value again assigns nothing.
            if (value != (_row.Ground == Ground.Chosen))
            {
                _row.Ground = value ? Ground.Chosen : Ground.Row;
            }
        }
    }

    public static GachaMenuButton Create(Flow flow, DressUpGachaControl.MenuCategory category, string text, Action click,
        GachaBadgeControl.GachaType badge, ItemGachaManager.GachaType type)
    {
        Flow row = flow.Row($"{category}", Sizes.Small).On(Ground.Row).Padded(Sizes.Base, 0).High(Sizes.ShortRow);
        GachaMenuButton entry = row.Node.Add(new GachaMenuButton(row, text, click) { m_category = category });
        (entry.BadgeControl.m_gachaType, entry.BadgeControl.m_itemGachaType, entry.BadgeControl.m_isNewest) = (badge, type, true);
        return entry;
    }

    /// <summary>
    /// Button, text tone and badge must change together, or the entry would look usable while it
    /// ignores clicks.
    /// </summary>
    public void setMenuEnable(bool enable)
    {
        _button.IsEnabled = enable;
        _text.Toned(enable ? Tone.Main : Tone.Disabled);
        BadgeControl.isEnabled = enable;
    }
}
