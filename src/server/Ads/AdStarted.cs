using static Wire.ProtocolIds;

namespace Server;

/// <summary>An ad has begun.</summary>
public sealed class AdStarted : IGameRequest
{
    public int Id => CL_REWARD_AD_WATCH_START_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        AdReport report = AdReport.Read(ref fields);
        fields.Long("time");
        AdReport.ReadOrder(ref fields);
        player.Send(SV_REWARD_AD_WATCH_START_RESULT, to => to
            .Number("pays", (int)report.Pays)
            .Number("result", AdReport.Good)
            .TextZ("transaction", report.Transaction));
    }
}
