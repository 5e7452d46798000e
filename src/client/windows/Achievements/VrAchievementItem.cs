/*
 * Draws one row of the achievement list and passes a click on its reward button to the window. The
 * constructor builds the labels, counters, button and progress once; setItem refills them, so one
 * row can show different entries in turn. A click hands over the entry's position, looked up at
 * that moment, and not its id.
 */
using static yxMobile.CAchievementWindow;

namespace yxMobile;

/// <summary>One achievement of the list.</summary>
public sealed class VrAchievementItem : Behaviour
{
    private const int MarkSize = 28, CountWidth = 76, ProgressWidth = 150, ButtonWidth = 150;

    private readonly AchievementWindowControl _window;
    private readonly Label _name, _description, _itemCount, _points;
    private readonly Button _reward;
    private readonly AchievementProgress _progress;

    internal VrAchievementItem(AchievementWindowControl window, Flow row)
    {
        _window = window;
        Flow lines = row.Column("Lines", Sizes.Hair).Grow().Holding(Pivot.Left);
        _name = lines.Text("Name");
        _description = lines.Text("Description", style: TextStyle.Small, tone: Tone.Second);
        _itemCount = Count(row, "Items", "sign_gift");
        _points = Count(row, "Points", "sign_draws");
        _progress = new(row.Column("Progress", Sizes.Hair).Wide(ProgressWidth));
        _reward = row.Button("Reward", Texts.MES_INDEX_ACHIEVEMENT_BUTTON_REWARD, ButtonKind.Reward, height: Sizes.SmallButton).Wide(ButtonWidth);
        _reward.OnClick.Add(OnClickAchieve);
    }

    /// <summary>-1 until the row is filled.</summary>
    public int m_achievementId { get; private set; } = -1;

    /// <summary>Of the entry that it shows.</summary>
    public int Index => Node.Parent!.Get<ZQUIVrItem>()!.ItemIndex;

    public void setItem(AchievementData entry)
    {
        m_achievementId = entry.m_achievementId;
        (_name.Text, _description.Text) = (entry.m_title, entry.m_description.Replace('\n', ' '));
        // Counts pieces, not kinds: rewards of 2 and 3 pieces show x5. Without rewards the sum is
        // 0 and the counter is hidden.
        Show(_itemCount, entry.m_rewardItemList.Sum(static item => item.m_num));
        Show(_points, entry.m_rewardPoint);
        // Button and progress hang on two different states, so they are not shown together;
        // another status shows neither.
        _reward.SetShown(entry.m_status == AchievementStatus.ACHIEVE);
        _progress.Show(entry, isShown: entry.m_status == AchievementStatus.ACTIVE);
    }

    public void OnClickAchieve()
    {
        // Until setItem has run there is no entry to reward, so the click does nothing.
        if (m_achievementId != -1)
        {
            _window.OnClickRewardButton(Index);
        }
    }

    private static Label Count(Flow row, string name, string icon)
    {
        Flow count = row.Row(name, Sizes.Hair).Wide(CountWidth);
        count.Icon("Icon", icon, MarkSize);
        return count.Text("Count");
    }

    private static void Show(Label label, int count)
    {
        label.Text = $"x{count}";
        // The label's parent is the row from Count, so the icon goes away together with the
        // number.
        label.Node.Parent!.Active = count > 0;
    }
}
