/*
 * Confirms the request, then hands the recruitment with this id to RecruitNews. When Find has
 * none, null is handed on, and the id goes along because null could not tell which one was meant.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player wants to know all about one recruitment.</summary>
public sealed class RecruitInfoRequest : IGameRequest
{
    public int Id => CL_PARTY_RECRUIT_INFO_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int id = fields.Number("recruitment");
        fields.Text("password");
        player.Send(SV_PARTY_RECRUIT_INFO_REQUEST_ANSWER, to => to.Number("unused", 0).Number("recruitment", id));
        RecruitNews.Send(player.Here, player.World.Feature<Recruitments>().Find(id), id);
    }
}
