using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player wants the arrow to lead to a quest, or to none.</summary>
public sealed class TrackingRequest : IGameRequest
{
    public int Id => CL_TRACKING_QUEST_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int id = fields.Number("quest");
        QuestLog log = player.Here.State<QuestLog>();
        log.Tracked = id == 0 ? null : Quest.Find(id);
        QuestNews.SendTracking(player.Here);
    }
}
