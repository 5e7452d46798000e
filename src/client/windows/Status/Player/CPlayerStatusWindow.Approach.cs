using static yxMobile.PlayerStatusApproachItem;

namespace yxMobile;

/// <summary>What the buttons on another player's status do, and the wait for the result of a report.</summary>
public sealed partial class CPlayerStatusWindow : IReportViolatorRecvMessageObserver
{
    private const int REQUEST_REPORT_TIMEOUT_SEC = 30, ReportInProgress = 2;

    /// <summary>World units over the ground.</summary>
    private const float ApproachReach = 1000;

    private const int CloseMessage = 22;

    private bool m_useBlockListProceedNet;
    private ResizableConfirmDialog? m_resizableConfirmDialog;

    /// <summary>A report is under way; the server has said that it takes longer. Both outlast the closing.</summary>
    private bool m_netSending, m_infinityWaiting;
    private long m_sendStartTime;

    public void OnClickApproach(ApproachId approachId)
    {
        PlayerDataSet status = Game.m_StatusShow;
        if (IsOwn)
        {
            openApproachErrorDialog();
            return;
        }
        if (IsEnabledOfflineStatusData && TryOfflineApproach(approachId))
        {
            return;
        }
        switch (approachId)
        {
            case ApproachId.Block or ApproachId.Unblock:
                m_useBlockListProceedNet = true;
                View?.OpenAccountBlockDialog(status, OnClosedPopupDialog);
                break;
            case ApproachId.Report:
                View?.OpenAccountReportDialog(status, OnClosedPopupDialog);
                break;
            case var _ when PlayerStatusApproach.FindPlayer(status.GetCharacterID()) is { } player && IsInReach(player):
                Approach(approachId, player);
                break;
            default:
                openApproachErrorDialog();
                break;
        }
    }

    public void OnClosedPopupDialog()
    {
        View?.playerStatusProfile.OnClosedPopupDialog();
        m_useBlockListProceedNet = false;
    }

    public void startNet()
    {
        m_netSending = true;
        m_infinityWaiting = false;
        m_sendStartTime = JavaSystem.currentTimeMillisStatic();
    }

    public void clearNetStatus()
    {
        m_netSending = m_infinityWaiting = false;
        m_sendStartTime = 0;
    }

    public void recvReportViolatorResultNotify(int result)
    {
        if (!m_netSending)
        {
            return;
        }
        if (result == ReportInProgress)
        {
            m_infinityWaiting = true;
            return;
        }
        View?.ReportDialog?.OpenResult(result);
        clearNetStatus();
    }

    private static bool IsInReach(DrawObjectManagerObject player) =>
        ((player.m_nowPos.m_value - Game.m_myPos.m_value) with { Y = 0 }).Length() <= ApproachReach;

    private void openApproachErrorDialog() => View?.openApproachErrorDialog(Texts.STATUS_PLAYER_AWAY);

    private bool TryOfflineApproach(ApproachId approachId)
    {
        bool isBlocked = approachId == ApproachId.Unblock;
        m_useBlockListProceedNet |= approachId is ApproachId.Block or ApproachId.Unblock;
        switch (approachId)
        {
            case ApproachId.Block or ApproachId.Unblock when KnowsOfflineAccount:
                View?.OpenAccountBlockDialog(m_offlinePlatformAccountId, m_offlinePlatformViewId, isBlocked, OnClosedPopupDialog);
                return true;
            case ApproachId.Block or ApproachId.Unblock:
                View?.OpenAccountBlockDialog(OfflineIdText, isBlocked, OnClosedPopupDialog);
                return true;
            case ApproachId.Report when !KnowsOfflineAccount:
                View?.OpenAccountReportDialog(m_offlineCharacterId, OfflineIdText, charaNameId: "", OnClosedPopupDialog);
                return true;
            default:
                return approachId == ApproachId.Report;
        }
    }

    private void Approach(ApproachId approachId, DrawObjectManagerObject player)
    {
        switch (approachId)
        {
            case ApproachId.Party:
                InviteToParty(player);
                break;
            case ApproachId.Present:
                closeLayer();
                break;
            case ApproachId.Trade:
                break;
            case ApproachId.Friend:
                LeaveFor(Game.openApplyFriendWindow);
                break;
            case ApproachId.Guild when Game.m_myStatus.guildMemberNum >= Game.m_myStatus.guildMemberMax:
                OpenGuildNotice(Texts.GUILD_FULL);
                break;
            case ApproachId.Guild when Game.m_StatusShow.isGuildInfo():
                OpenGuildNotice(Texts.GUILD_HAS_ONE.Replace("{0}", player.m_name));
                break;
            case ApproachId.Guild:
                LeaveFor(Game.openGuildApplyWindow);
                break;
            default:
                openApproachErrorDialog();
                break;
        }
    }

    private void InviteToParty(DrawObjectManagerObject player)
    {
        closeLayer();
        Game.observateExclusiveLayer();
        CPartyInviteWindow invitation = Game.m_partyInviteWindow;
        invitation.SetTargetCharacterId(player.m_characterId);
        Game.changeExclusiveLayer(invitation, GameDataSet.CTRLMODE_PARTY_INVITE_WINDOW, modeChange: true, param: 0);
    }

    private void LeaveFor(Func<bool> openWindow)
    {
        closeLayer();
        Game.observateExclusiveLayer();
        if (!openWindow())
        {
            Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_PC_LOOK_PRESENT);
        }
    }

    private void OpenGuildNotice(string message)
    {
        CloseGuildNotice();
        m_resizableConfirmDialog = ResizableConfirmDialog.CreateWindow();
        m_resizableConfirmDialog.freeSize = true;
        m_resizableConfirmDialog.InitWindow(message, CloseMessage, CloseGuildNotice);
    }

    private void CloseGuildNotice()
    {
        if (m_resizableConfirmDialog.Live())
        {
            m_resizableConfirmDialog!.Close();
        }
        m_resizableConfirmDialog = null;
    }

    private void proceedNet(float frameTime)
    {
        long seconds = (JavaSystem.currentTimeMillisStatic() - m_sendStartTime) / 1000;
        if (m_netSending && !m_infinityWaiting && seconds >= REQUEST_REPORT_TIMEOUT_SEC)
        {
            View?.ReportDialog?.OnTimeOut((int)seconds);
            clearNetStatus();
        }

        // The block list times its request, but only the current layer gets frames.
        if (m_useBlockListProceedNet && !Game.m_blockListWindow.isOpenLayer())
        {
            Game.m_blockListWindow.proceedNet(frameTime);
        }
    }
}
