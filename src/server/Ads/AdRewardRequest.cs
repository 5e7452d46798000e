using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player wants what a watched ad pays.</summary>
public sealed class AdRewardRequest : IGameRequest
{
    private const int NothingToPay = -4;

    private static readonly Words s_thanks = new("を受けとりました。", " is yours.", "已領取。");

    public int Id => CL_REWARD_AD_WATCH_REWARD_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        var report = new AdReport((AdPay)fields.Number("pays", (int)AdPay.OnMap, (int)AdPay.HouseOnMap), fields.Text("transaction"));
        RewardAd? paid = report.Ad is { } ad && player.Roster.State<WatchedAds>().Pay(ad, player.Here) ? ad : null;
        player.Send(SV_REWARD_AD_WATCH_REWARD_RESULT, to =>
        {
            to.Block("head", head => head
                .Number("pays", (int)report.Pays)
                .Number("result", paid is null ? NothingToPay : AdReport.Good)
                .TextZ("transaction", report.Transaction));
            if (paid is not null)
            {
                to.Block("reward", reward => reward.TextZ("message", paid.Name.In(to.Language) + s_thanks.In(to.Language)));
            }
        });
    }
}
