using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player sees the zone. Without an answer the first visit waits for a page of advice.</summary>
public sealed class MapShown : IGameRequest
{
    private const int NoAdvice = 4;

    public int Id => CL_ONMAP_READY_NOTIFY;

    public void Answer(ref MessageFields fields, Player player) => player.Send(SV_OPEN_ADVENTURE_NOTE_QUEST_DETAILS2, static to =>
        to.I32(NoAdvice).I32(0).Text8("").U8(0).U8(0).U8(0).U8(0).Text32("").I32(0).I32(0));
}
