/*
 * Fills one page with the details of an entry and offers the button that takes its reward. The
 * window control shows the page and then calls initialize, which decides by the entry's status
 * what is visible. Both buttons go back to the window, which remembers whose reward is on offer;
 * this page keeps no id of its own.
 */
using static yxMobile.CAchievementWindow;

namespace yxMobile;

/// <summary>The details of an achievement. When it is reached, its reward is taken here.</summary>
public sealed class AchievementInfo : Behaviour
{
    private readonly AchievementWindowControl _window;
    private readonly Label _name, _description, m_messageLabel, _warning;
    private readonly AchievementProgress _progress;
    private readonly AchievementRewardLines _rewards;
    private readonly Button _reward, _close;

    private AchievementInfo(AchievementWindowControl window, Flow paper)
    {
        _window = window;
        _name = paper.Text("Name", style: TextStyle.Title, tone: Tone.Title);
        _description = paper.Paragraph("Description");
        _progress = new(paper.Column("Progress", Sizes.Hair));
        m_messageLabel = paper.Paragraph("Hint", style: TextStyle.Small, tone: Tone.Second);
        paper.Line();
        paper.Text("RewardCaption", Texts.ACHIEVEMENT_REWARDS, TextStyle.Small, Tone.Title);
        _rewards = new(paper);
        _warning = paper.Paragraph("Warning", Texts.ACHIEVEMENT_ROOM, TextStyle.Small, Tone.Second);
        paper.Space();
        Flow answers = paper.Row("Answers", Sizes.BetweenButtons).Holding(Pivot.Right);
        answers.Space();
        _close = answers.Button("Close", Texts.HINT_BACK);
        _reward = answers.Button("Take", Texts.MES_INDEX_ACHIEVEMENT_BUTTON_REWARD, ButtonKind.Yes);
        _close.OnClick.Add(OnClickClose);
        _reward.OnClick.Add(OnClickAchieve);
    }

    public void initialize(AchievementData entry)
    {
        (_name.Text, _description.Text, m_messageLabel.Text) = (entry.m_title, entry.m_description, entry.m_hint);
        _progress.Show(entry);
        // Only ACHIEVE brings up the take button. An ACTIVE entry shows the hint and the close
        // button alone.
        bool isReached = entry.m_status == AchievementStatus.ACHIEVE;
        _reward.SetShown(isReached);
        m_messageLabel.SetShown(isReached || entry.m_status == AchievementStatus.ACTIVE);
        // Only items call for the warning; a reward of points alone leaves it hidden.
        _warning.SetShown(isReached && entry.m_rewardItemList.Count > 0);
        _rewards.Show(entry);
        // Comes after the button was shown or hidden, so the keys do not start on a hidden one.
        ZQUIKeyNavigation.SetFocus(isReached ? _reward.Node : _close.Node);
    }

    public void OnClickAchieve() => _window.sendAchievementRewardRequest();

    public void OnClickClose() => _window.OnClickBack();

    internal static AchievementInfo Create(Flow pages, AchievementWindowControl window)
    {
        Flow paper = pages.Column("Details").On(Ground.Paper).Grow();
        paper.Grows = Vector2.One;
        // Hidden until the window's ShowPage picks it, since the pages share one place.
        paper.SetShown(false);
        return paper.Node.Add(new AchievementInfo(window, paper));
    }
}
