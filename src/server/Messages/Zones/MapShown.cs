using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player sees the zone. Without an answer the first visit waits for a page of advice.</summary>
public sealed class MapShown : IGameRequest
{
    private const int Advice = 2, NoAdvice = 4;

    public int Id => CL_ONMAP_READY_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        Advise(player, player.Here.State<QuestLog>().Tracked);
        Guidance.SeesZone(player.Here);
    }

    /// <summary>Players who want it are reminded of the quest that they follow.</summary>
    private static void Advise(Player player, Quest? quest) => player.Send(SV_OPEN_ADVENTURE_NOTE_QUEST_DETAILS2, to => to
        .Number("mode", quest is null ? NoAdvice : Advice)
        .Number("quest", quest?.Id ?? 0)
        .Text8("title", quest?.Title ?? "")
        .Byte("state", 0)
        .Byte("recommended", 0)
        .Byte("lowest level", 0)
        .Byte("highest level", 0)
        .Text("details", quest is null ? "" : QuestText.Of(player.Here, quest, to.Language))
        .Number("state flags", 0)
        .Number("quest flags", 0));
}
