/*
 * Routes party messages to the member list, the invitation handling and the finder window, and
 * offers automatic parties. ListenToParty registers the handlers; OfferParty decides by the
 * player's state, the zone and the options whether an offer is shown.
 */
namespace yxMobile;

/// <summary>Parties, and those that look for members.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToParty(RecvMessage rm)
    {
        Pass(rm, SV_PARTYLIST_NOTIFY, static (game, bytes, length) => game.renewPartyMemberFromByte(bytes, length));
        // Both invitation messages enter the same method, so the message number goes along to tell
        // them apart.
        Pass(rm, SV_PARTY_INVITE_REQUEST, static (game, bytes, length) => game.m_PartyManageInfo.recvMessage(SV_PARTY_INVITE_REQUEST, bytes, length));
        Pass(rm, SV_PARTY_INVITE_INVITERLEAVE_NOTIFY,
            static (game, bytes, length) => game.m_PartyManageInfo.recvMessage(SV_PARTY_INVITE_INVITERLEAVE_NOTIFY, bytes, length));
        Pass(rm, SV_PARTY_MATCHING_AREA_LIST_RESULT, static (game, bytes, length) => game.m_finderWindow.recvContentsFromByte(bytes, length));
        Pass(rm, SV_PARTY_MATCHING_JOIN_RESULT, static (game, bytes, length) => game.m_finderWindow.recvMatchingResultfromByte(bytes, length));
        Pass(rm, SV_PARTY_MATCHING_WITHDRAW_RESULT, static (game, bytes, length) => game.m_finderWindow.recvMatchingCancelFromByte(bytes, length));
        addProtocolFuncMap(rm, SV_PARTY_MATCHING_STATUS_NOTIFY, static (_, _) => { }); // the window's own clock tells enough
        addProtocolFuncMap(rm, SV_AUTO_PARTY_DIALOG_REQUEST, OfferParty);
    }

    /// <summary>To a player without one.</summary>
    private static void OfferParty(GameDataSet game, BinaryAdapter body)
    {
        // Either sign is enough: no list of member ids available, or no party information held.
        bool alone = !game.availablePartyMemberIdList || game.m_partyMemberInfo is null;
        // An offer is dropped without an answer from here when the zone forbids it or the player
        // has switched it off.
        if (alone && !game.isNoAutoPartyZone() && Options.isAutoPartyEnable())
        {
            game.m_AdventureNotifier.notifyAutoPartyOpen();
        }
    }
}
