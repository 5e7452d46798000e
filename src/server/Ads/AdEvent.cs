using static Wire.ProtocolIds;

namespace Server;

/// <summary>Something happened to an ad. Real servers count it.</summary>
public sealed class AdEvent : IGameRequest
{
    private const int Last = 6;

    public int Id => CL_REWARD_AD_WATCH_EVENT_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        AdReport.Read(ref fields);
        fields.Number("event", 1, Last);
        fields.Long("time");
        AdReport.ReadOrder(ref fields);
    }
}
