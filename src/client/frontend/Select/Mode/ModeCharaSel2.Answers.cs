/*
 * Reads the server's answers to creating, deleting, choosing and renaming a character. Apart from
 * creation, which goes to its window, an answer counts only in the mode that waits for it, so a
 * late one changes nothing. A negative code is a refusal and leads to a message; a good choice
 * sets up the game state for the journey into the zone.
 */
namespace mainMode;

/// <summary>Takes the server's answers.</summary>
public sealed partial class ModeCharaSel2
{
    private CharaSelectData m_select = new();
    private ResultData m_result = new();

    public void recvCharacterCreateResult(byte[] data, int length)
    {
        if (Game.m_charaMakeWindow.isOpenLayer())
        {
            Game.m_charaMakeWindow.recvCharacterCreateResult(data, length);
        }
    }

    public void recvCharacterDeleteResult(byte[] data, int length)
    {
        // The mode is tested first, so an answer outside DELETE does not end a wait that belongs
        // to something else.
        if (m_mode == CHRSEL_MODE.DELETE && _answer.End())
        {
            EndDeletion(new BinaryAdapter(data, 0, length));
        }
    }

    /// <summary>The server's next message leads to the zone.</summary>
    public void recvCharacterSelectResult(byte[] data, int length)
    {
        if (m_mode != CHRSEL_MODE.START)
        {
            return;
        }
        var body = new BinaryAdapter(data, 0, length);
        CharaSelectData answer = m_select;
        answer.m_resultCode = body.readInt32();
        answer.m_message = body.readStringS();
        // The code and the message come first in both cases. The fields after them are read only
        // when the choice was accepted.
        if (answer.m_resultCode < 0)
        {
            Refuse(answer);
            return;
        }
        // Reading moves through the bytes, so these lines must keep the order of the message.
        answer.m_selectedCharacterId = body.readInt32();
        answer.m_gsId = body.readInt32();
        answer.m_areaWarpId = body.readInt32();
        answer.m_zoneId = body.readInt32();
        answer.m_zoneName = body.readStringS();
        answer.m_isChallengeMap = body.readUByte() == 1;
        answer.m_zoneImageId = body.readInt32();
        answer.m_hash = body.readStringS();
        answer.m_level = body.readInt32();
        onCharacterSelectResult(answer);
    }

    public void recvCharacterChangeNameResult(byte[] data, int length)
    {
        if (m_mode != CHRSEL_MODE.NAME_SENT)
        {
            return;
        }
        var body = new BinaryAdapter(data, 0, length);
        _answer.End();
        int code = body.readInt32();
        string message = body.readStringS();
        if (code < 0)
        {
            // The mode goes back first, so that the player can enter another name once the message
            // is confirmed.
            ChangeMode(CHRSEL_MODE.CHANGE_NAME);
            Say(message, OpenNameInput);
        }
        else
        {
            Connect();
        }
    }

    private void onCharacterSelectResult(CharaSelectData answer)
    {
        Game.startCharacterCleanUp();
        Game.SelectCharacter(answer.m_selectedCharacterId, answer.m_level);
        Game.m_gsId = answer.m_gsId;
        Game.TravelTo(new(answer.m_zoneId, answer.m_zoneName, answer.m_zoneImageId));
        Game.BeginJourney(answer.m_areaWarpId);
        Game.setChallengeMapMode(answer.m_isChallengeMap);
        Game.setErrLogCharacter(answer.m_selectedCharacterId, answer.m_zoneId);
        Game.m_progBar.cleanup();
        // The list in use and the copy on the device both remember who was played last and in
        // which mode.
        if (OwnCharacters.getCharaSelData() is { } list)
        {
            (list.m_lastPlayerCharacterId, list.m_lastPlayChallengeMapMode) = (answer.m_selectedCharacterId, answer.m_isChallengeMap);
            CharacterListManager.saveStorageCharaSelData(list);
        }
        PlayFilm(Game);
        AutoSignIn.UseConnect = AutoConnect.USE_CONNECT.DETACH; // from here on the main loop looks after the connection
    }

    /// <summary>
    /// Ends the wait, allows writing again and shows the reason. Confirming it leads to the name
    /// input when the code demands a new name, else to Connect.
    /// </summary>
    private void Refuse(CharaSelectData answer)
    {
        _answer.End();
        Game.clearClientErrorLogAtZoneLoginFromCharaSel();
        Connection.setWriteOkMode(true);
        bool needsName = answer.m_resultCode is CharaSelectData.NEED_NAME_CHANGE or CharaSelectData.NEED_NAME_CHANGE2;
        // Must come before Say, which shows the message that TakeResult has put into m_result.
        TakeResult(answer.m_resultCode, answer.m_message);
        ChangeMode(CHRSEL_MODE.ERROR);
        Say(m_result.m_message, needsName ? AskForName : Connect);
    }

    /// <summary>A refusal without words gets the general ones.</summary>
    private void TakeResult(int code, string message) => m_result = new()
    {
        m_resultCode = code,
        m_message = message.Length == 0 && code < 0 ? Texts.MES_INDEX_SP_30166 : message,
    };
}
