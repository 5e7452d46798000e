using static Wire.ProtocolIds;

namespace Server;

/// <summary>Messages and actions that a server keeps for itself. Nothing comes back.</summary>
internal static class Unanswered
{
    public static readonly HashSet<int> Ids =
    [
        CL_ACCOUNT_ACTION_NOTIFY, CL_LAST_GAME_STATE_NOTIFY, CL_REVIVE_NOTIFY_ANSWER,
        CL_AREAWARP_CANCEL_REQUEST, CL_CHANGE_GAMEMODE_REQUEST,
        CL_DELIVERY_ITEM_NEWINFO_REQUEST, CL_CAMPAIGN_POINT_PAYMENT_REQUEST, // after a web page: there is no delivery box and no campaign
    ];

    /// <summary>Groups of settings that the client has already carried out: music, names, the number of characters, and one of the server's own.</summary>
    public static readonly HashSet<int> Actions = [0x20100000, 0x2010001F, 0x20100020, 0x20111400];
}
