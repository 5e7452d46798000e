using static Wire.ProtocolIds;

namespace Server;

/// <summary>A window asks for the skills that equipment gives.</summary>
public sealed class ReinforceSkillsRequest : IGameRequest
{
    public int Id => CL_REINFORCE_SKILL_INFO_REQUEST;

    public void Answer(ref MessageFields fields, Player player) => SkillList.SendOfItems(player);
}
