using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player takes the reward of an achievement.</summary>
public sealed class AchievementRewardRequest : IGameRequest
{
    private const int Done = 0, NotEarned = -2, BagIsFull = -3;

    public int Id => CL_ACHIEVEMENT_REWARD_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        Achievement one = Achievement.Find(fields.Number("achievement"));
        int result = !Achievements.HasReward(me, one) ? NotEarned
            : !me.Belongings.Grant(one.Reward) ? BagIsFull
            : Done;
        if (result == Done)
        {
            me.State<AchievementLog>().Take(one);
            GachaAccount draws = player.Roster.State<GachaAccount>();
            draws.Points += one.Points;
            draws.TellPoints(player);
            Achievements.SendList(me);
        }
        player.Send(SV_ACHIEVEMENT_REWARD_RESULT, to => to.Number("result", result).Number("achievement", one.Id));
    }
}
