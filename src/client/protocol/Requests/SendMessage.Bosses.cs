/*
 * Writes short commands for boss fights and world events, without keeping state or telling the
 * caller whether they went out.
 */
namespace yxMobile;

/// <summary>Mighty enemies, and events for all.</summary>
public sealed partial class SendMessage
{
    [Spare]
    public void clientBossChallengeCommandNotify(int command) => Begin(CL_BOSS_CHALLENGE_COMMAND_NOTIFY).Byte(command).Send();

    [Spare]
    public void clientBossReqCoopCommandNotify(int command, int reqCoopCharaId) =>
        Begin(CL_BOSS_REQ_COOP_COMMAND_NOTIFY).Byte(command).Int32(reqCoopCharaId).Send();

    [Spare]
    public void clientWorldEventParticipationNotify() => Begin(CL_WORLD_EVENT_PARTICIPATION_NOTIFY).Send();

    /// <summary>
    /// Uses the same message kind as the overload without a parameter, which sends an empty body;
    /// here one byte follows.
    /// </summary>
    [Spare]
    public void clientWorldEventParticipationNotify(int command) => Begin(CL_WORLD_EVENT_PARTICIPATION_NOTIFY).Byte(command).Send();
}
