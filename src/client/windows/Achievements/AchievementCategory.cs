/*
 * Builds a tab with a caption and a badge, and passes clicks on to the window. The tab does not
 * change its own look on a click: the window takes the new category and calls back through the
 * header, which sets each tab active or not.
 */
using static yxMobile.AchievementHeader;

namespace yxMobile;

/// <summary>One tab of the achievements.</summary>
public sealed class AchievementCategory : Behaviour
{
    private const int Inside = 20;

    private readonly AchievementWindowControl _window;
    private readonly Flow _tab;
    private readonly Label _label, _number;

    private AchievementCategory(AchievementWindowControl window, Flow tab, Category category, string text)
    {
        (_window, _tab, m_category) = (window, tab, category);
        _label = tab.Text("Label", text, tone: Tone.Second);
        _number = tab.Badge("Badge", "", Tones.Danger);
        tab.Clickable().OnClick.Add(OnClickButton);
    }

    public Category m_category { get; }

    /// <summary>The active one turns to paper.</summary>
    public void setActive(bool active)
    {
        _tab.Ground = active ? Ground.Chosen : Ground.None;
        _label.Toned(active ? Tone.Main : Tone.Second);
    }

    public void setBadge(int num)
    {
        _number.Text = $"{num}";
        // The label's parent is the badge itself, so at 0 the whole badge goes and not just its
        // number.
        _number.Node.Parent!.Active = num >= 1;
    }

    public void OnClickButton()
    {
        // A click on the active tab does nothing, so an open details page stays.
        if (_window.getActiveCategory() != m_category)
        {
            // The category is set first because ShowList picks its rows by it.
            _window.setActiveCategory((int)m_category);
            _window.ShowList();
        }
    }

    internal static AchievementCategory Create(Flow row, AchievementWindowControl window, Category category, string text)
    {
        Flow tab = row.Row($"{category}", Sizes.Small).Padded(Inside, 0).High(Sizes.Tab).Holding(Pivot.Centre);
        return tab.Node.Add(new AchievementCategory(window, tab, category, text));
    }
}
