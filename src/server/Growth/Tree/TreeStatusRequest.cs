/*
 * Sends the player's current character its standing in all the trees, whatever number the request
 * carries.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client opens the skill tree.</summary>
public sealed class TreeStatusRequest : IGameRequest
{
    public int Id => CL_SKILL_TREE_INFO_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("request");
        TreeMessages.SendStatus(player.Here);
    }
}
