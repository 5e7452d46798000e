using static Wire.ProtocolIds;

namespace Server;

/// <summary>What the player can look for a party for.</summary>
public sealed class RecruitGoalsRequest : IGameRequest
{
    public int Id => CL_PARTY_RECRUIT_CONDITION_DATA_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("full", 0, 1);
        RecruitNews.SendGoals(player.Here);
    }
}
