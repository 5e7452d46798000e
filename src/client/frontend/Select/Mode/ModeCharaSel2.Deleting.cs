/*
 * Takes a deletion through consent, a second question, a countdown and the server's result.
 * TapDelete notes the character, the window's buttons move from step to step, and
 * CountDeletionDown sends the request when the time is up. Until then CancelDelWinButton stops it
 * all on the client, as nothing has been sent. ShowDeletion fills the text for the steps up to the
 * request, and EndDeletion shows the answer.
 */
namespace mainMode;

/// <summary>Deletes a character for ever. The player is asked twice, and can still stop while the seconds run.</summary>
public sealed partial class ModeCharaSel2
{
    /// <summary>Milliseconds.</summary>
    private const int DeletesAfter = 15000;

    private const int ConsentWindow = 0, SureWindow = 1, CountdownWindow = 2, ResultWindow = 3;

    private CharaDeleteData m_delete = new();

    /// <summary>When the request goes out, in milliseconds of the client's clock; 0 while no countdown runs.</summary>
    private long m_deleteTime;

    /// <summary>
    /// The number on show, kept so that the window is renewed only when the second changes.
    /// </summary>
    private int m_secondsLeft;

    public void TapDelete()
    {
        if (m_mode != CHRSEL_MODE.SELECT || Selected is not { } character)
        {
            return;
        }
        GameDataSet.clientAccountActionNotify(GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_DELETE_START, character.m_characterId,
            character.m_name, 0, 0, 0, "", "");
        m_delete = new() { m_deleteCharacterId = character.m_characterId };
        m_deleteTime = 0;
        ChangeMode(CHRSEL_MODE.DELETE);
        ShowDeletion(ConsentWindow, Texts.SELECT_DELETE_QUESTION);
    }

    public void SelectDelWinButton1() => ShowDeletion(SureWindow, Texts.SELECT_DELETE_SURE);

    /// <summary>
    /// Time and seconds are set before the window is shown, because its text takes the number from
    /// m_secondsLeft.
    /// </summary>
    public void SelectDelWinButton2()
    {
        (m_deleteTime, m_secondsLeft) = (Now + DeletesAfter, DeletesAfter / 1000);
        ShowDeletion(CountdownWindow, Texts.SELECT_DELETE_COUNTDOWN);
    }

    /// <summary>Nothing was deleted.</summary>
    public void CancelDelWinButton()
    {
        CloseDeletion();
        ChangeMode(CHRSEL_MODE.SELECT);
    }

    /// <summary>The player has read the result. The list comes anew in any case.</summary>
    public void TapDelWinFrame()
    {
        CloseDeletion();
        // After a refusal the client connects again; after a success it forgets the stored list
        // and returns to the title.
        if (m_result.m_resultCode < 0)
        {
            Connect();
            return;
        }
        CharacterListManager.deleteStorageCharaSelData(); // or the deleted one would show while the list is on its way
        BackToTitle();
    }

    private void ShowDeletion(int window, string message)
    {
        // Looked up anew at each step: if the list no longer holds the character, the deletion is
        // called off.
        if (m_charaSelData?.findCharaSelOne(m_delete.m_deleteCharacterId) is not { } one)
        {
            CancelDelWinButton();
            return;
        }
        // The name goes in last, so that a name containing something like "<TIME>" is shown as it
        // is.
        string text = message
            .Replace("<CLASS>", GameDataSet.getClassName(one.m_classId, true))
            .Replace("<LEVEL>", $"{one.m_level}")
            .Replace("<TIME>", $"{m_secondsLeft}")
            .Replace("<NAME>", ChatText.Name(one.m_name));
        m_screen?.ShowDeleteWindow(window, text, kurukuru: window == ResultWindow);
    }

    private void CloseDeletion()
    {
        // Stops the countdown, whichever way the window is left.
        m_deleteTime = 0;
        _answer.End();
        m_screen?.ShowDeleteWindow(-1, "", kurukuru: false);
    }

    private void CountDeletionDown()
    {
        if (m_deleteTime == 0)
        {
            return;
        }
        // Rounds up to whole seconds: 14001 ms left shows 15, 1 ms shows 1, and only at 0 does the
        // request go out.
        int left = (int)((m_deleteTime - Now + 999) / 1000);
        if (left <= 0)
        {
            SendDeletion();
        }
        else if (left != m_secondsLeft)
        {
            m_secondsLeft = left;
            ShowDeletion(CountdownWindow, Texts.SELECT_DELETE_COUNTDOWN);
        }
    }

    private void SendDeletion()
    {
        // The connection may have been lost during the countdown, so it is checked just before
        // sending.
        if (!AutoSignIn.isConnected())
        {
            EndWithoutAnswer();
            return;
        }
        // Set to 0 before the request, or the next frame would send it again.
        m_deleteTime = 0;
        _answer.Begin(EndWithoutAnswer);
        ShowDeletion(ResultWindow, Texts.SELECT_DELETING);
        Requests.clientCharacterDeleteRequest(m_delete.m_deleteCharacterId);
    }

    private void EndDeletion(BinaryAdapter body)
    {
        // Code, message and id must be read in this order.
        m_delete.m_resultCode = body.readInt32();
        m_delete.m_message = body.readStringS();
        m_delete.m_deletedCharacterId = body.readInt32();
        TakeResult(m_delete.m_resultCode, m_delete.m_message);
        // A success without words shows the general text for a deleted character; a refusal
        // without words has already got its text from TakeResult.
        m_screen?.ShowDeleteWindow(ResultWindow, m_result.m_message.Length > 0 ? m_result.m_message : Texts.SELECT_DELETED, kurukuru: false);
    }
}
