/*
 * Shows a row of ads of one kind, how many are left today, and a play button. SetParamList
 * rebuilds the icons from the server's list and remembers the one to be played in
 * CurrentPlayItemIcon. The button is enabled only when there is one, and a click hands the kind,
 * that icon and the key navigation to the callback, which does the playing.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>The ads of one kind: a reward for each film, in their order, and the button that plays the next.</summary>
public sealed class AdRewardItem : Behaviour
{
    private const int IconGap = Sizes.Base;

    private readonly Button m_playButton;
    private readonly Label m_numLeft, m_numMax;
    private readonly Flow m_rootIcon;
    private GameDataSet.RewardAdType m_rewardAdType;
    private Action<GameDataSet.RewardAdType, AdRewardItemIcon, ZQUIKeyNavigation?>? m_playButtonCallback;

    private AdRewardItem(Flow row)
    {
        m_rootIcon = row.Row("Icons", IconGap).Holding(Pivot.Left).Grow();
        Flow right = row.Column("Right", Sizes.Small).Holding(Pivot.Right);
        Flow count = right.Row("Count", Sizes.Hair).Aligned(Pivot.Right);
        // Worked out once, when the row is built; SetParamList does not renew it.
        count.Text("Reset", ResetText(), TextStyle.Small, Tone.Second);
        m_numLeft = count.Text("Left", style: TextStyle.Title, tone: Tone.Title);
        m_numMax = count.Text("Max", tone: Tone.Second);
        m_playButton = right.Button("Play", Texts.POINTS_PLAY, ButtonKind.Reward, "glyph_play");
        m_playButton.OnClick.Add(OnClickPlay);
    }

    /// <summary>What the button plays for; null when there is nothing today.</summary>
    public AdRewardItemIcon? CurrentPlayItemIcon { get; private set; }

    public static AdRewardItem AddTo(Flow column)
    {
        Flow row = column.Row("AdReward", Sizes.Wide).On(Ground.Row).Padded(Sizes.Wide, Sizes.Base).Holding(Pivot.Left);
        return row.Node.Add(new AdRewardItem(row));
    }

    public void SetPlayButtonCallback(Action<GameDataSet.RewardAdType, AdRewardItemIcon, ZQUIKeyNavigation?> callback) => m_playButtonCallback = callback;

    public void SetParamList(GameDataSet.RewardAdType type, RewardAdDataSet ads)
    {
        // The old icons go, so the remembered one must be dropped with them, or the button could
        // play for an icon no longer in the row.
        m_rootIcon.Clear();
        (m_rewardAdType, CurrentPlayItemIcon) = (type, null);
        foreach (RewardAdDataSet.RewardData ad in ads.m_rewardDataList)
        {
            AdRewardItemIcon icon = AdRewardItemIcon.AddTo(m_rootIcon);
            icon.SetParam(type, ad);
            // Being over the money limit or having the meal's buff already does not bar an ad:
            // these two statuses count as playable, like ENABLED.
            bool playable = ad.m_appStatus is GameDataSet.RewardAdAppStatus.ENABLED or GameDataSet.RewardAdAppStatus.OVER_REWARD_MONEY
                or GameDataSet.RewardAdAppStatus.BUFF_ALREADY;
            icon.SetNext(playable);
            // An ad that cannot be played keeps the choice made so far, so those already rewarded
            // or still barred do not clear it.
            CurrentPlayItemIcon = playable ? icon : CurrentPlayItemIcon;
        }
        // With five ads and two rewarded this reads "3", followed by "/5".
        m_numLeft.Text = Write(ads.m_rewardDataList.Count - ads.m_rewardedCount);
        m_numMax.Text = "/" + Write(ads.m_rewardDataList.Count);
        m_playButton.IsEnabled = CurrentPlayItemIcon is not null;
    }

    public void OnClickPlay()
    {
        if (CurrentPlayItemIcon is { } icon)
        {
            // The navigation is looked up at the click and may be null, which the callback has to
            // bear.
            m_playButtonCallback?.Invoke(m_rewardAdType, icon, Node.GetBelow<ZQUIKeyNavigation>());
        }
    }

    /// <summary>The day of the ads ends at midnight UTC; players read that on their own clock.</summary>
    private static string ResetText()
    {
        TimeZoneInfo here = JavaSystem.Source.LocalTimeZone;
        // Only the clock time is written, so the midnight that began this UTC day will do: at
        // UTC+9 it gives 09:00. Date keeps the UTC kind, which ConvertTimeFromUtc needs, as it
        // refuses a local time.
        DateTime midnight = TimeZoneInfo.ConvertTimeFromUtc(JavaSystem.Source.GetUtcNow().UtcDateTime.Date, here);
        return $"{midnight.ToString("hh:mm", CultureInfo.InvariantCulture)} {Texts.POINTS_AD_RESET}";
    }

    private static string Write(int number) => number.ToString(CultureInfo.InvariantCulture);
}
