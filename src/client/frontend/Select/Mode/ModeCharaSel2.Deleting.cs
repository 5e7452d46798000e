using System.Globalization;

namespace mainMode;

/// <summary>Deletes a character for ever. The player is asked twice, and can still stop while the seconds run.</summary>
public sealed partial class ModeCharaSel2
{
    /// <summary>Milliseconds.</summary>
    private const int DeletesAfter = 15000;

    private const int MES_INDEX_DELETE = 1888, MES_INDEX_SURE = 1889, MES_INDEX_COUNTDOWN = 1891, MES_INDEX_DELETING = 1818, MES_INDEX_STOP = 3416;

    /// <summary>Stays the same, whatever is chosen meanwhile.</summary>
    private CharacterListManager.CharaSelOne m_deleted = new();

    /// <summary>When the request goes out, in milliseconds of the client's clock; 0 before the countdown.</summary>
    private long m_deleteTime;
    private int m_secondsLeft;
    private bool m_deleteSent;

    public void TapDelete()
    {
        if (m_mode != CHRSEL_MODE.SELECT || Selected is not { } character)
        {
            return;
        }
        m_deleted = character;
        (m_deleteTime, m_deleteSent) = (0, false);
        ChangeMode(CHRSEL_MODE.DELETE);
        AskToDelete(MES_INDEX_DELETE, () => AskToDelete(MES_INDEX_SURE, StartCountdown));
    }

    /// <summary>Nothing was deleted.</summary>
    public void CancelDelWinButton()
    {
        CloseDialog();
        m_deleteTime = 0;
        ChangeMode(CHRSEL_MODE.SELECT);
    }

    private string DeleteText(int message) => Util.getGameMessage(message).Replace("<NAME>", m_deleted.m_name).Replace("<CLASS>", GameDataSet.getClassName(m_deleted.m_classId, true))
        .Replace("<LEVEL>", m_deleted.m_level.ToString(CultureInfo.InvariantCulture)).Replace("<TIME>", m_secondsLeft.ToString(CultureInfo.InvariantCulture));

    private void AskToDelete(int message, Action onYes)
    {
        Ask(DeleteText(message), MES_INDEX_YES, MES_INDEX_NO, onYes, CancelDelWinButton, focus: 1);
        (m_dialog as ResizableYesOrNoDialog)!.Window!.Warn("glyph_trash-can");
    }

    private void StartCountdown()
    {
        m_deleteTime = Now + DeletesAfter;
        m_secondsLeft = DeletesAfter / 1000;
        ResizableConfirmDialog dialog = ResizableConfirmDialog.CreateWindow();
        m_dialog = dialog;
        dialog.InitWindow(DeleteText(MES_INDEX_COUNTDOWN), MES_INDEX_STOP, CancelDelWinButton);
        dialog.Window!.Warn("glyph_trash-can");
    }

    private void ProceedDeletion()
    {
        if (m_deleteSent)
        {
            if (m_ac.isError() || IsLate)
            {
                CloseDialog();
                Fail(ConnectionErrorText());
            }
            return;
        }
        if (m_deleteTime == 0)
        {
            return;
        }
        int left = (int)((m_deleteTime - Now + 999) / 1000);
        if (left <= 0)
        {
            SendDeletion();
        }
        else if (left != m_secondsLeft)
        {
            m_secondsLeft = left;
            m_dialog?.SetMessageText(DeleteText(MES_INDEX_COUNTDOWN));
        }
    }

    private void SendDeletion()
    {
        CloseDialog();
        if (!m_ac.isConnected())
        {
            Fail(ConnectionErrorText());
            return;
        }
        WaitDialog wait = WaitDialog.CreateWindow();
        wait.SetMessage(Util.getGameMessage(MES_INDEX_DELETING));
        (m_dialog, m_deleteSent, m_requestTime) = (wait, true, Now);
        m_sm.clientCharacterDeleteRequest(m_deleted.m_characterId);
    }

    private void EndDeletion(int code, string message)
    {
        CloseDialog();
        if (code < 0 || message.Length > 0)
        {
            Say(message, Connect);
        }
        else
        {
            Connect();
        }
    }
}
