namespace yxMobile;

/// <summary>Offers to connect again after an error.</summary>
public sealed partial class GameDataSet
{
    private const int Retry = 0;

    /// <summary>The error has no way back.</summary>
    public bool m_serverErrorRetryOFF { get; private set; }

    /// <summary>The next connection is made by itself.</summary>
    public bool m_serverErrorRetryFlag { get; private set; }
    public bool m_serverErrorRetryFlagByOpening { get; private set; }

    /// <summary>It leads back to the login of the zone, at this game server.</summary>
    public bool m_serverErrorRetryFlagToZoneLogin { get; private set; }

    /// <summary>The error screen waits for an answer.</summary>
    public bool m_serverErrorRetryOpen;

    /// <summary>Null once the player answered.</summary>
    private Dialog_Base? m_serverErrorRetryDialog;

    /// <summary>-1 while there is no answer.</summary>
    public int m_serverErrorRetryDialogSelectedIndex = -1;

    public void setServerErrorRetryOff(bool off) => m_serverErrorRetryOFF = off;

    /// <summary>The next connection is made by the player again.</summary>
    public void clearServerErrorRetry() => m_serverErrorRetryFlag = m_serverErrorRetryFlagByOpening = false;

    /// <summary>The connection has led back into the world.</summary>
    public void EndServerErrorRetry()
    {
        clearServerErrorRetry();
        m_serverErrorRetryOFF = m_serverErrorRetryFlagToZoneLogin = false;
    }

    /// <summary>Tells of a lost connection and offers to connect again.</summary>
    /// <param name="state">One of the IRMQ_STATE constants.</param>
    public void startServerErrorRetryDialog(int state)
    {
        GAMEMODE before = m_nowGameMode;
        m_NetworkManager_lastGameMode_sub = LASTGAMEMODESUB_ERROR_WAIT;
        setGameMode(GAMEMODE.ERRMESSAGE, "GameDataSet.startServerErrorRetryDialog");
        setErrMessage($"{Texts.CONNECT_SERVER_PROBLEM}({state})");
        m_serverErrorRetryFlagToZoneLogin = state == IRMQState.IRMQ_STATE_SESSION_PER_SEC_MAX && m_onMapReqCount >= 1
            && (before == GAMEMODE.ZONELOGIN || m_serverErrorRetryFlagToZoneLogin);
        serverErrorRetryDialogOpen(false);
        m_autoGreeting.deleteObject();
        if (Npcs.isActiveEvent())
        {
            Npcs.cleanup();
        }
    }

    /// <param name="waitOn">The screen may leave by itself.</param>
    public void serverErrorRetryDialogOpen(bool waitOn)
    {
        m_serverErrorRetryDialogSelectedIndex = -1;
        if (m_serverErrorRetryOFF) // without a question the screen leaves by itself
        {
            return;
        }
        if (!m_serverErrorRetryDialog.Live())
        {
            m_serverErrorRetryDialog = OpenRetryDialog();
        }
        if (m_serverErrorRetryDialog is null)
        {
            return;
        }
        m_serverErrorRetryOpen = true;
        if (!waitOn)
        {
            m_errMessageStartTime = 0;
        }
    }

    /// <summary>Every frame of the error screen.</summary>
    /// <returns>0 when there is no question; 1 when the player tries again; 3 while the question stands or when the player gave up.</returns>
    public int serverErrorRetryDialogPlay(MultiKeyInput keys)
    {
        if (!m_serverErrorRetryOpen)
        {
            return 0;
        }
        if (m_serverErrorRetryDialog.Live())
        {
            m_serverErrorRetryDialog.KeyInput(keys);
            return 3;
        }
        if (m_serverErrorRetryDialogSelectedIndex < 0)
        {
            return 3;
        }
        bool again = m_serverErrorRetryDialogSelectedIndex == Retry;
        (m_serverErrorRetryOpen, m_serverErrorRetryDialogSelectedIndex) = (false, -1);
        recordPrevClientErrorLog(true);
        m_serverErrorRetryFlag = again;
        if (again)
        {
            m_errMessageNoWaitMode = true;
            return 1;
        }
        m_serverErrorRetryFlagByOpening = m_continueGame = m_reconnectZoneInMode = false;
        return 3;
    }

    private Dialog_Base? OpenRetryDialog()
    {
        if (Dialog_confirm.CreateWindow() is not { } dialog)
        {
            return null;
        }
        dialog.enableScreenMask = dialog.enableBackground = true;
        dialog.SetMessageText(m_errMessage1.Replace("\n", "@n") + Texts.CONNECT_RETRY_QUESTION);
        Offer(dialog, Retry, Texts.CONNECT_RETRY_YES);
        Offer(dialog, Retry + 1, Texts.CONNECT_RETRY_NO);
        return dialog;
    }

    private void Offer(Dialog_Base dialog, int index, string text)
    {
        dialog.SetButtonText(index, text);
        dialog.SetButtonAction(index, () =>
        {
            dialog.Close();
            (m_serverErrorRetryDialog, m_serverErrorRetryDialogSelectedIndex) = (null, index);
        });
    }
}
