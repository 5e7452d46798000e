using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player sees the zone. Without an answer the first visit waits for a page of advice.</summary>
public sealed class MapShown : IGameRequest
{
    private const int NoAdvice = 4;

    public int Id => CL_ONMAP_READY_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        SendNoAdvice(player);
        Guidance.SeesZone(player.Here);
    }

    private static void SendNoAdvice(Player player) => player.Send(SV_OPEN_ADVENTURE_NOTE_QUEST_DETAILS2, static to => to
        .Number("mode", NoAdvice)
        .Number("quest", 0)
        .Text8("title", "")
        .Byte("state", 0)
        .Byte("recommended", 0)
        .Byte("lowest level", 0)
        .Byte("highest level", 0)
        .Text("details", "")
        .Number("state flags", 0)
        .Number("quest flags", 0));
}
