using static Wire.ProtocolIds;

namespace Server;

/// <summary>The note opens, and its list is out of date.</summary>
public sealed class QuestListRequest : IGameRequest
{
    public int Id => CL_ADVENTURE_NOTE_QUEST_INFO_REQUEST4;

    public void Answer(ref MessageFields fields, Player player) => QuestNews.SendList(player.Here);
}
