/*
 * Shows what a taken reward gave, with stars and a sound. The window control makes the page
 * visible once the server has accepted the request, then calls setRewardInfo with the entry. From
 * here the player goes back to the list or on to the dress-up draws.
 */
using static yxMobile.CAchievementWindow;

namespace yxMobile;

/// <summary>The reward that was just taken.</summary>
public sealed class AchievementReward : Behaviour
{
    private readonly AchievementWindowControl _window;
    private readonly AchievementRewardLines _rewards;
    private readonly Label _message;
    private readonly Button _gacha, _close;
    private readonly AchievementParticle _particle;

    private AchievementReward(AchievementWindowControl window, Flow paper)
    {
        _window = window;
        paper.Text("Title", Texts.MES_INDEX_ACHIEVEMENT_REWARD_TITLE, TextStyle.Title, Tone.Title);
        _rewards = new(paper, isLarge: true);
        _message = paper.Text("Message", Texts.MES_INDEX_ACHIEVEMENT_REWARD_HELP, tone: Tone.Second);
        Flow answers = paper.Row("Answers", Sizes.BetweenButtons).Aligned(Pivot.Centre);
        _gacha = answers.Button("Gacha", Texts.ACHIEVEMENT_DRESS_UP, ButtonKind.Reward);
        _close = answers.Button("Close", Texts.MES_INDEX_COMMON_CLOSE_STR, ButtonKind.Yes);
        _gacha.OnClick.Add(OnClickGacha);
        _close.OnClick.Add(OnClickClose);
        _particle = paper.Node.Add("Particle").Add<AchievementParticle>();
    }

    public void setRewardInfo(AchievementData entry)
    {
        _rewards.Show(entry);
        // The help line belongs to items, so a reward of points alone goes without it.
        _message.SetShown(entry.m_rewardItemList.Count > 0);
        _particle.Play();
        // The keys start on close, so a quick confirm leads back and not into the draws.
        ZQUIKeyNavigation.SetFocus(_close.Node);
        Sounds.PlaySE(PlaySE_ID.ItemDrop_4);
    }

    /// <summary>There the points are spent.</summary>
    public void OnClickGacha()
    {
        // This window is closed before the other opens, so the two do not stand open together.
        _window.OnClickClose();
        Game.openDressUpGachaWindow(0);
    }

    public void OnClickClose() => _window.OnClickBack();

    internal static AchievementReward Create(Flow pages, AchievementWindowControl window)
    {
        Flow paper = pages.Column("RewardPage", Sizes.Group).On(Ground.Paper).Holding(Pivot.Centre).Grow();
        paper.Grows = Vector2.One;
        // Stays hidden until a reward has been taken.
        paper.SetShown(false);
        return paper.Node.Add(new AchievementReward(window, paper));
    }
}
