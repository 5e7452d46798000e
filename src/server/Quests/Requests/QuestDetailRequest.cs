using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player opens a quest.</summary>
public sealed class QuestDetailRequest : IGameRequest
{
    public int Id => CL_QUEST_DETAIL_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Quest quest = Quest.Find(fields.Number("quest"));
        fields.Number("finished", 0, 1);
        player.Send(SV_QUEST_DETAIL_RESULT, to => to.Text("details", QuestText.Of(player.Here, quest, to.Language)));
    }
}
