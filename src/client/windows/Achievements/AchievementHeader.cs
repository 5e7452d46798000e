/*
 * Holds the row of tabs and finds the right one for a category number, which is also its index in
 * the array. The window control decides which category is active and how many rewards wait; the
 * calls here only hand that on to the tabs.
 */
namespace yxMobile;

/// <summary>The categories as tabs, each with the number of its rewards that wait.</summary>
public sealed class AchievementHeader : Behaviour
{
    /// <summary>Tabs: the fourth category has none.</summary>
    public const int ACHIEVEMENT_CATEGORY_MAX = 3;

    private readonly AchievementCategory[] m_categoryObj;
    private readonly AchievementWindowControl m_owner;

    private AchievementHeader(AchievementWindowControl owner, Flow row)
    {
        m_owner = owner;
        // The order has to follow the values of Category: Daily is 1 and sits in slot 1.
        m_categoryObj =
        [
            AchievementCategory.Create(row, owner, Category.None, Texts.ACHIEVEMENT_FIRST),
            AchievementCategory.Create(row, owner, Category.Daily, Texts.ACHIEVEMENT_DAILY),
            AchievementCategory.Create(row, owner, Category.Event, Texts.ACHIEVEMENT_EVENT),
        ];
    }

    public enum Category
    {
        /// <summary>
        /// Entries carry these values as numbers in m_category, so a new order would put them under
        /// other tabs.
        /// </summary>
        None, Daily, Event, Ps4Trophy
    }

    public void setActiveCategory(int category)
    {
        for (int slot = 0; slot < ACHIEVEMENT_CATEGORY_MAX; slot++)
        {
            m_categoryObj[slot].setActive(slot == category);
        }
    }

    /// <summary>
    /// Callers keep the category within 0 to 2, as 3 would land on the first tab's badge.
    /// </summary>
    public void setBadge(int category, int num) => GetAchievementCategory(category).setBadge(num);

    /// <summary>One without a tab stands for the first.</summary>
    public AchievementCategory GetAchievementCategory(int category) => m_categoryObj[category is >= 0 and < ACHIEVEMENT_CATEGORY_MAX ? category : 0];

    [Spare]
    public bool CheckFocus() => m_owner.CheckFocus();

    internal static AchievementHeader Create(Flow body, AchievementWindowControl owner)
    {
        Flow row = body.Row("Categories", Sizes.Small);
        return row.Node.Add(new AchievementHeader(owner, row));
    }
}
