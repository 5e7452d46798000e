namespace yxMobile;

/// <summary>What a player does about the party, sent as actions of the group <see cref="ActionGroup.PartyRelation"/>.</summary>
internal static class PartyCommand
{
    private const int Invite = 1, Remove = 2, Leave = 3, REQUEST_AUTO_PARTY = 5, CANCEL_AUTO_PARTY = 6;

    /// <param name="purpose">Why: a number that the other one's client has the text for.</param>
    public static void SendInvite(int characterId, int purpose) => Send(Invite, purpose, Texts.MES_INDEX_SP_01411, characterId);

    public static void SendRemove(int characterId) => Send(Remove, 0, "", characterId);

    public static void SendLeave() => Send(Leave, 0, "", Game.m_myCharacterId);

    /// <summary>The player does or does not want a party that the server puts together.</summary>
    public static void AnswerAutoParty(bool wanted) => Requests.clientActionCommandNotify(
        Game.m_myPos, Game.getJumpCounter(), ActionGroup.PartyRelation, wanted ? REQUEST_AUTO_PARTY : CANCEL_AUTO_PARTY, 0, "");

    /// <summary>To all members.</summary>
    public static void Say(string text) => Requests.clientChatMessageRequest(CMessageWindow.MESSAGETYPE_PARTY, text);

    private static void Send(int action, int parameter, string name, int characterId) => Requests
        .clientActionCommandNotify(Game.m_myPos, Game.getJumpCounter(), ActionGroup.PartyRelation, action, parameter, name, GameDataSet.OBJECT_GROUP_PC, characterId);
}
