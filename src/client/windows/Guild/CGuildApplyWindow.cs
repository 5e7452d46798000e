/*
 * Hands ExclusiveLayer the control mode and the name under which this layer runs.
 */
namespace yxMobile;

/// <summary>An invitation to a guild.</summary>
public sealed partial class CGuildApplyWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_GUILD_APPLY_WINDOW, "GuildApplyWindow")
{
    public void recvGuildCommandNotify(int result, int command, int param) => NotBuilt.Yet();
}
