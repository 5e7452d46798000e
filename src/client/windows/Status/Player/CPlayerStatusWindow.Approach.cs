/*
 * Sorts a click on another player's status by what the approach needs. The own character is
 * refused, a player without values goes through TryOfflineApproach, blocking and reporting work at
 * any distance, and the rest need the player found nearby before Approach acts. The dialogs for
 * blocking and reporting return through OnClosedPopupDialog, which brings the profile up to date.
 * A report has its own path: startNet begins the wait, and recvReportViolatorResultNotify extends
 * or ends it.
 */
using static yxMobile.PlayerStatusApproachItem;

namespace yxMobile;

/// <summary>What the buttons on another player's status do, and the wait for the result of a report.</summary>
public sealed partial class CPlayerStatusWindow : IReportViolatorRecvMessageObserver
{
    private const int ReportInProgress = 2;

    /// <summary>World units over the ground.</summary>
    private const float ApproachReach = 1000;

    private const int CloseMessage = 22;

    /// <summary>The report that is under way. It outlasts the closing.</summary>
    private readonly AnswerWait _report = new();
    /// <summary>
    /// Holds the guild notice so that CloseGuildNotice can remove it; null once that has run.
    /// </summary>
    private ResizableConfirmDialog? m_resizableConfirmDialog;

    public void OnClickApproach(ApproachId approachId)
    {
        PlayerDataSet status = Game.m_StatusShow;
        if (_isOwn)
        {
            openApproachErrorDialog();
            return;
        }
        // This has to come before the switch: OpenWithoutValues has cleared m_StatusShow for such
        // a player, so dialogs filled from it would not know whom they concern.
        if (_offline is { } offline && TryOfflineApproach(approachId, offline))
        {
            return;
        }
        switch (approachId)
        {
            case ApproachId.Block or ApproachId.Unblock:
                View?.OpenAccountBlockDialog(status, OnClosedPopupDialog);
                break;
            case ApproachId.Report:
                View?.OpenAccountReportDialog(status, OnClosedPopupDialog);
                break;
            // Takes every approach not matched above. When the player is not found or stands too
            // far away the guard fails, and the click ends in the error dialog.
            case var _ when PlayerStatusApproach.FindPlayer(status.GetCharacterID()) is { } player && IsInReach(player):
                Approach(approachId, player);
                break;
            default:
                openApproachErrorDialog();
                break;
        }
    }

    /// <summary>A dialog may have blocked or reported the player.</summary>
    public void OnClosedPopupDialog()
    {
        PlayerDataSet status = Game.m_StatusShow;
        // The window can be gone by the time the dialog closes, and then there is nothing to
        // refresh.
        if (View is not { } view || _isOwn)
        {
            return;
        }
        if (_offline is { } player)
        {
            // Redraws everything, because ShowOffline looks up the blocked state anew.
            ShowOffline(view, player);
        }
        else if (status.GetCharacterID() != 0)
        {
            if (view.playerStatusProfile.IsBlocked && !status.isUserBlocked())
            {
                ShowProfile(view, status); // what was hidden; who is blocked now stays in view until the window closes
            }
            // Runs after blocking as well as unblocking; only the redraw above is limited to the
            // step from blocked to unblocked.
            view.playerStatusProfile.ShowApproach(status);
        }
    }

    /// <summary>
    /// View is read when the time runs out, not when the wait begins, so a window closed in the
    /// meantime is simply passed over.
    /// </summary>
    public void startNet() => _report.Begin(() => View?.ReportDialog?.OnTimeOut((int)AnswerWait.UsualTime));

    /// <summary>
    /// A report can bring several results. The one for "in progress" only prolongs the wait; a
    /// later one reaches the dialog if End returns true, and is dropped otherwise.
    /// </summary>
    public void recvReportViolatorResultNotify(int result)
    {
        if (result == ReportInProgress)
        {
            _report.Extend();
        }
        else if (_report.End())
        {
            View?.ReportDialog?.OpenResult(result);
        }
    }

    /// <summary>
    /// Height is set to zero before measuring, so a player on a ledge above counts as near. Offsets
    /// of 600 in X and 800 in Z give exactly 1000, which is still in reach.
    /// </summary>
    private static bool IsInReach(DrawObjectManagerObject player) =>
        ((player.m_nowPos.m_value - Game.m_myPos.m_value) with { Y = 0 }).Length() <= ApproachReach;

    private void openApproachErrorDialog() => View?.openApproachErrorDialog(Texts.STATUS_PLAYER_AWAY);

    /// <summary>
    /// Returns true when the click is dealt with here; false sends it on to the cases that need the
    /// player nearby.
    /// </summary>
    private bool TryOfflineApproach(ApproachId approachId, OfflinePlayer player)
    {
        // The pressed button tells the present state: Unblock means that the player is blocked
        // now.
        bool isBlocked = approachId == ApproachId.Unblock;
        switch (approachId)
        {
            // The condition covers both ids of the pattern. Unless both account ids are known, the
            // next case falls back to the text with the character id.
            case ApproachId.Block or ApproachId.Unblock when player.HasAccount:
                View?.OpenAccountBlockDialog(player.PlatformAccountId, player.PlatformViewId, isBlocked, OnClosedPopupDialog);
                return true;
            case ApproachId.Block or ApproachId.Unblock:
                View?.OpenAccountBlockDialog(player.IdText, isBlocked, OnClosedPopupDialog);
                return true;
            case ApproachId.Report when !player.HasAccount:
                View?.OpenAccountReportDialog(player.CharacterId, player.IdText, charaNameId: "", OnClosedPopupDialog);
                return true;
            default:
                return approachId == ApproachId.Report;
        }
    }

    /// <summary>
    /// Expects a player whom the caller has found and checked for reach.
    /// </summary>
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
                LeaveFor(Game.openApplyFriendWindow, player);
                break;
            // The guild cases are tried from the top: a full own guild, 30 of 30 for example, is
            // reported first, then a player who has a guild already. The application window opens
            // only when neither applies.
            case ApproachId.Guild when Game.m_myStatus.guildMemberNum >= Game.m_myStatus.guildMemberMax:
                OpenGuildNotice(Texts.GUILD_FULL);
                break;
            case ApproachId.Guild when Game.m_StatusShow.isGuildInfo():
                OpenGuildNotice(Texts.GUILD_HAS_ONE.Replace("{0}", ChatText.Name(player.m_name)));
                break;
            case ApproachId.Guild:
                LeaveFor(Game.openGuildApplyWindow, player);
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
        // The target is set before the layer changes, so that the invitation already has its
        // player when it comes up.
        invitation.SetTargetCharacterId(player.m_characterId, NameLabel.OrViewId(player.m_name, player.m_platformViewId));
        Game.changeExclusiveLayer(invitation, GameDataSet.CTRLMODE_PARTY_INVITE_WINDOW, modeChange: true, param: 0);
    }

    /// <param name="openWindow">It asks whoever is selected.</param>
    private void LeaveFor(Func<bool> openWindow, DrawObjectManagerObject player)
    {
        closeLayer();
        Game.observateExclusiveLayer();
        // The selection must come before openWindow, which takes its target from there and would
        // otherwise ask whoever was selected earlier.
        Objects.setSelect(GameDataSet.OBJECT_GROUP_PC, player.m_characterId, userSelect: true);
        if (!openWindow())
        {
            // Reached only when openWindow returns false; after a success the camera event is left
            // running.
            Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_PC_LOOK_PRESENT);
        }
    }

    private void OpenGuildNotice(string message)
    {
        // Removes an earlier notice first, since the field can hold only one and the old dialog
        // would lose its reference.
        CloseGuildNotice();
        m_resizableConfirmDialog = ResizableConfirmDialog.CreateWindow();
        m_resizableConfirmDialog.freeSize = true;
        m_resizableConfirmDialog.InitWindow(message, CloseMessage, CloseGuildNotice);
    }

    private void CloseGuildNotice()
    {
        // Also runs before the first notice, with the field still null, and as the dialog's own
        // callback. The field is cleared even when the dialog is no longer live.
        if (m_resizableConfirmDialog.Live())
        {
            m_resizableConfirmDialog!.Close();
        }
        m_resizableConfirmDialog = null;
    }
}
