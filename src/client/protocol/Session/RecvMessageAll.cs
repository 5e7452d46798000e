/*
 * Registers one object for a fixed set of message ids and routes each arriving message to the code
 * for its subject. recvMessage calls recv1, which asks the Take methods in turn until one returns
 * true; what all four refuse goes to recvG with the same adapter.
 */
namespace yxMobile;

/// <summary>Takes the messages that matter in every mode: login, logout, characters, zones, notices. Main thread.</summary>
public sealed partial class RecvMessageAll : PROTOCOL_ID, IRecvMessageObserver
{
    /// <summary>
    /// registerRecvMessage walks this list, so a new case in a Take method needs its id here as
    /// well.
    /// </summary>
    private static readonly int[] s_ids =
    [
        SV_LOGIN_REQUEST_RESULT_OK, SV_LOGIN_RESOURCE_LIST_REQUEST_RESULT, SV_RECONNECT_LOGIN_REQUEST_RESULT_OK, SV_LOGOUT_REQUEST_ONREASON,
        SV_LOGOUT_SEQ_START_RESPONSE,
        SV_CHARACTER_LIST_NOTIFY2, SV_CHARACTER_LIST_NOTIFY3, SV_CHARACTER_SLOT_MAX_RESULT, SV_CHARACTER_CREATE_RESULT,
        SV_CHARACTER_DELETE_RESULT, SV_CHARACTER_SELECT_RESULT,
        SV_ZONE_IN_NOTIFY, SV_ZONE_IN_NOTIFY2, SV_ZONE_CHANGE_REQUEST, SV_MAINTENANCE_INFO_NOTIFY, SV_ACTIVITY_INFO_NOTIFY,
        SV_CHALLENGEMAP_OPEN_NOTIFY, SV_INDUCE_INFO_NOTIFY,
        SV_PLAY_DIARY_NOTIFY, SV_GAME_RESULT_NOTIFY, SV_MINIMAIL_NOTIFY, SV_CHARACTER_CHANGE_NAME_RESULT, SV_ACCOUNT_POINT_NOTIFY,
        SV_ACCOUNT_POINT_REQUEST_NOTIFY,
        SV_HEARTBEAT_RESPONSE, SV_CHECK_FREE_POINT_NOTIFY, SV_APP_FOOTER_DATA_NOTIFY, SV_DELIVERY_ITEM_NEWINFO_NOTIFY,
        SV_DEAD_DISP_MESSAGE_NOTIFY, SV_MOVIE_SEETING_NOTIFY,
        SV_SUBSCRIBE_INFO_NOTIFY, SV_GACHA_POINT_NOTIFY, SV_GACHA_POINT_REQUEST_NOTIFY, SV_ONMAP_YOURCHARACTER_NOTIFY,
    ];

    public void registerRecvMessage(RecvMessage rm)
    {
        foreach (int id in s_ids)
        {
            rm.addRecvProcMap(id, this, GameDataSet.GAMEMODE.NONE, nameof(RecvMessageAll));
        }
    }

    public void recvMessage(int protocolType, BinaryAdapter binAdp)
    {
        // A zone change request passes TakeSession and TakeCharacters, is taken by TakeZone, and
        // TakeNotice is not asked. A Take method that returns false must leave the adapter unread,
        // because the next one goes on from the same position.
        if (!recv1(protocolType, binAdp))
        {
            recvG(protocolType, binAdp);
        }
    }

    /// <returns>False when it has nothing to do for this kind.</returns>
    private bool recv1(int protocolType, BinaryAdapter binAdp) =>
        TakeSession(Game, protocolType, binAdp)
        || TakeCharacters(Game, protocolType, binAdp)
        || TakeZone(Game, protocolType, binAdp)
        || TakeNotice(Game, protocolType, binAdp);

    /// <summary>Lines are divided by "@n" on the wire.</summary>
    private static string Lines(string message) => message.Replace("@n", "\n");
}
