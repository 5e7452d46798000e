using static Wire.ProtocolIds;

namespace Server;

/// <summary>Messages that a server keeps for itself. Nothing comes back.</summary>
internal static class Unanswered
{
    public static readonly HashSet<int> Ids =
    [
        CL_ACCOUNT_ACTION_NOTIFY, CL_LAST_GAME_STATE_NOTIFY, CL_REVIVE_NOTIFY_ANSWER,
        CL_AREAWARP_CANCEL_REQUEST,
    ];
}
