using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player looks for a party, by conditions or by a name.</summary>
public sealed class RecruitListRequest : IGameRequest
{
    public int Id => CL_PARTY_RECRUIT_LIST_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        var kind = (RecruitKind)fields.Number("kind", 0, (int)RecruitKind.Tower);
        int quest = fields.Number("quest", 0), zone = fields.Number("zone", 0), tower = fields.Number("tower", 0);
        string name = fields.Text("name", longest: 20);
        var wanted = new RecruitTerms(kind, quest + zone + tower, fields.Number("lowest level", 0), fields.Number("highest level", 0), fields.Number("conditions", 0));
        Character me = player.Here;
        RecruitNews.SendGoals(me); // there may be new quests
        player.Send(SV_PARTY_RECRUIT_LIST_REQUEST_ANSWER, static to => to.Number("unused", 0));
        RecruitNews.SendList(me, [.. player.World.Feature<Recruitments>().All.Where(one =>
            (one.IsOpen || one.Members.Contains(me)) // the list is a member's way back to a closed one
            && one.Suits(wanted, name))]);
    }
}
