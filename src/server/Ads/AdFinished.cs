using static Wire.ProtocolIds;

namespace Server;

/// <summary>An ad is over, one way or another.</summary>
public sealed class AdFinished : IGameRequest
{
    private const int LongestReason = 4096;

    /// <summary>How it ended.</summary>
    private enum End
    {
        Failed, Closed, Cancelled, Rewarded, NotLoaded
    }

    private enum Result
    {
        NotLoaded = -6, NothingEarned = -5, Good = AdReport.Good, NothingToSay, CanBePaid
    }

    public int Id => CL_REWARD_AD_WATCH_FINISH_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        AdReport report = AdReport.Read(ref fields);
        var end = (End)fields.Number("end", (int)End.Failed, (int)End.NotLoaded);
        fields.Text("reason", 0, LongestReason);
        long time = fields.Long("time");
        AdReport.ReadOrder(ref fields);
        bool isOnMap = report.Pays is AdPay.OnMap or AdPay.HouseOnMap;
        Result result = end switch
        {
            _ when isOnMap => Result.Good,
            End.Rewarded when report.Ad is { } ad && player.Roster.State<WatchedAds>().Watch(ad) => Result.CanBePaid,
            End.NotLoaded => Result.NotLoaded,
            End.Failed => Result.NothingToSay, // the client has told the player
            _ => Result.NothingEarned,
        };
        if (isOnMap && end is not (End.Failed or End.NotLoaded))
        {
            player.Here.State<MapAds>().LastShown = time;
        }
        player.Send(SV_REWARD_AD_WATCH_FINISH_RESULT, to => to
            .Number("pays", (int)report.Pays)
            .Number("result", (int)result)
            .TextZ("transaction", report.Transaction)
            .Byte("unused", 0)
            .Long("last ad on the map", player.Here.State<MapAds>().LastShown));
    }
}
