using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player wants the arrow to lead to a quest, or to none.</summary>
public sealed class TrackingRequest : IGameRequest
{
    public int Id => CL_TRACKING_QUEST_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int id = fields.Number("quest");
        Character me = player.Here;
        QuestLog log = me.State<QuestLog>();
        Quest? wanted = id == 0 ? null : Quest.Find(id);
        bool works = wanted is null || log.Taken.ContainsKey(wanted) || Quests.CanTake(me, wanted);
        (log.Tracked, log.HidesArrow) = (works ? wanted : null, id == 0);
        QuestNews.SendTracking(me, works);
    }
}
