using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player has closed the achievements after taking rewards.</summary>
public sealed class AchievementRewardsSeen : IGameRequest
{
    public int Id => CL_ACHIEVEMENT_ACCEPT_REWARD_REQUEST;

    public void Answer(ref MessageFields fields, Player player) => player.Send(SV_ACHIEVEMENT_ACCEPT_REWARD_RESULT, static _ => { });
}
