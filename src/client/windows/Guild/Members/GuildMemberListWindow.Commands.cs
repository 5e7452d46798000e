/*
 * Fills the menu of a member's row by the roles of both players, and carries out the commands for
 * roles and removal. Each command first goes through Ask; on "yes" it sends its request and opens
 * a waiting message. A change of role is answered by a result, of which only failures are shown,
 * and by a notify, which tells the outcome. After a change the members are asked for again,
 * because roles and counts in the list are then old.
 */
using static yxMobile.GuildInfoWindow;
using GuildMemberType = yxMobile.PlayerDataSet.GuildMemberType;

namespace yxMobile;

/// <summary>What the player may do with a member: it depends on the roles of both.</summary>
public sealed partial class GuildMemberListWindow
{
    /// <summary>What the role that was asked for last will be told as; {0} is the member.</summary>
    private string _outcome = "";

    /// <summary>
    /// Stays silent on 1, the good result: the waiting message remains until the notify tells the
    /// outcome.
    /// </summary>
    public void recvGuildMemberPermissionResult(BinaryAdapter body)
    {
        int result = body.readInt32();
        if (result != 1)
        {
            m_guildWindow.OpenFailedDialog(Texts.MES_INDEX_GACHA2_DESC_ERROR_NETWORKERROR, result);
        }
    }

    /// <summary>
    /// Either way the list is asked for again once the message is dealt with. The text comes from
    /// _outcome, since only a result number is read from the body here.
    /// </summary>
    public void recvGuildMemberPermissionNotify(BinaryAdapter body)
    {
        int result = body.readInt32();
        if (result != 1)
        {
            m_guildWindow.OpenErrorDialog(result, AskForMembers); // the member may have left meanwhile
            return;
        }

        m_guildWindow.OpenResultDialogMessage01(_outcome, AskForMembers);
    }

    /// <summary>
    /// Offers each command at a fixed place. A master gets 1, 2 and 3 on a vice master, 1 and 2 on
    /// a normal member, and 4 on the own row. A vice master gets only 2, on anyone but the master,
    /// the own row included. A normal member gets none of these four.
    /// </summary>
    private void SetCommands(PlayerAccountListItem row, MemberInfo member)
    {
        bool isMaster = m_myGuildType == GuildMemberType.MASTER, isTargetMaster = member.memberType == GuildMemberType.MASTER,
            isVice = member.memberType == GuildMemberType.SUBMASTER;
        // Cleared first, so that commands for a member shown earlier in this row do not remain.
        row.ClearMenu();
        if (member.platformAccountId == m_myPlatformAccountId)
        {
            row.SetMenuEvent(0, OpenMyStatusWindow, isEnabled: true, inCancel: false, "BT_CMN_MENUMYPAGE", Texts.PLAYERS_STATUS);
        }
        else
        {
            row.SetMenuCommand(0, PlayerAccountListItem.CommandType.PlayerStatus, isEnabled: true);
        }

        Offer(1, () => AppointOrDismiss(member), isMaster && !isTargetMaster, "AddGuildSubMaster", isVice ? Texts.GUILD_DISMISS : Texts.GUILD_APPOINT);
        Offer(2, () => Expel(member), (isMaster || m_myGuildType == GuildMemberType.SUBMASTER) && !isTargetMaster, "BT_CMN_MENUREMOVE", Texts.GUILD_REMOVE_MEMBER);
        Offer(3, () => HandOver(member), isMaster && isVice, "AddGuildMember", Texts.GUILD_HAND_OVER);
        Offer(4, m_guildWindow.m_guildInfoWindow.OnClickMemberDisband, isMaster && isTargetMaster, "BT_CMN_MENULEAVE", Texts.GUILD_DISBAND);

        // What is not offered is still set, but as not enabled, so the places of the others do not
        // move.
        void Offer(int place, Action command, bool isOffered, string sprite, string caption) =>
            row.SetMenuEvent(place, command, isOffered, inCancel: true, sprite, caption);
    }

    private static void OpenMyStatusWindow() => Game.openPlayerStatusWindow(0, forcedOffline: false);

    /// <summary>
    /// One menu place serves both directions. The limit counts only for appointing: with 2 vice
    /// masters of 2 the error is shown at once, and nothing is sent.
    /// </summary>
    private void AppointOrDismiss(MemberInfo member)
    {
        if (member.memberType == GuildMemberType.SUBMASTER)
        {
            AskForRole(member, GuildMemberType.NORMAL, Texts.MES_INDEX_GUILD_MEMBER_LIST_DIALOG_SUB_MASTER_DISMISSAL, Texts.GUILD_DISMISS,
                Texts.MES_INDEX_GUILD_MEMBER_LIST_CONNECTING_02, Texts.MES_INDEX_GUILD_MEMBER_LIST_DIALOG_SUB_MASTER_DISMISSAL_OK);
        }
        else if (Info.subMasterNum >= Info.subMasterMax)
        {
            m_guildWindow.OpenResultDialogMessage01(Texts.MES_INDEX_GUILD_MEMBER_LIST_ERROR_SUB_MASTER);
        }
        else
        {
            AskForRole(member, GuildMemberType.SUBMASTER, Texts.MES_INDEX_GUILD_MEMBER_LIST_DIALOG_SUB_MASTER, Texts.GUILD_APPOINT,
                Texts.MES_INDEX_GUILD_MEMBER_LIST_CONNECTING_01, Texts.MES_INDEX_GUILD_MEMBER_LIST_DIALOG_SUB_MASTER_OK);
        }
    }

    /// <summary>
    /// Offered only for a vice master, so a normal member has to be appointed before the guild can
    /// be handed over to them.
    /// </summary>
    private void HandOver(MemberInfo member) =>
        AskForRole(member, GuildMemberType.MASTER, Texts.MES_INDEX_GUILD_MEMBER_LIST_DIALOG_PERMISSION_CHANGE, Texts.GUILD_HAND_OVER,
        Texts.MES_INDEX_GUILD_MEMBER_LIST_CONNECTING_03, Texts.MES_INDEX_GUILD_MEMBER_LIST_DIALOG_PERMISSION_CHANGE_OK);

    private void AskForRole(MemberInfo member, GuildMemberType role, string question, string yes, string waiting, string outcome) =>
        Ask(member, question, yes, () =>
    {
        // Set at "yes" and not when the question opens, so a question answered with "no" leaves
        // the text of a running request alone. The name is put in now, because the notify handler
        // does not know the member.
        _outcome = outcome.Naming(member.accountName);
        Requests.clientGuildMemberPermissionRequest(Info.guildId, member.platformAccountId, (int)role);
        m_guildWindow.OpenWaitDialogMessage(waiting);
    });

    /// <summary>A vice master who chooses the own row leaves.</summary>
    private void Expel(MemberInfo member) => Ask(member, Texts.MES_INDEX_GUILD_MEMBER_LIST_DIALOG_KICK, Texts.GUILD_REMOVE_MEMBER, () =>
    {
        GuildInfoWindow info = m_guildWindow.m_guildInfoWindow;
        // After leaving there is no guild left to show, so the window closes; after removing
        // somebody else the list is loaded again.
        if (member.platformAccountId == m_myPlatformAccountId)
        {
            info.sendGuildMemberLeaveRequest(Info.guildId, Texts.MES_INDEX_GUILD_MEMBER_LIST_CONNECTING_04, _ => m_guildWindow.Close());
        }
        else
        {
            info.sendGuildMemberLeaveRequest(Info.guildId, member.platformAccountId, Texts.MES_INDEX_GUILD_MEMBER_LIST_CONNECTING_04, _ => AskForMembers());
        }
    });

    private void AskForMembers()
    {
        // The two flags are joined, so one request brings both the details, with their counts and
        // limits, and the list of members.
        Requests.clientGuildInfoRequest(Info.guildId, GuildWindow.GUILD_INFO_PARAM_DETAIL | GuildWindow.GUILD_INFO_PARAM_MEMBER_LIST);
        m_guildWindow.OpenWaitDialogMessage(Texts.MES_INDEX_GUILD_TOP_CONNECTING);
    }

    private void Ask(MemberInfo member, string question, string yes, Action decided)
    {
        const int First = 0, Second = 1;
        // Created under popupRoot, where IsOpenedDialog looks for active popups.
        ResizableYesOrNoDialog dialog = ResizableYesOrNoDialog.CreateWindow(m_guildWindow.popupRoot);
        dialog.freeSize = true;
        dialog.Window!.ShowNames();
        dialog.SetMessageText(question.Naming(member.accountName));
        dialog.SetButtonText(First, yes);
        dialog.SetButtonText(Second, Texts.DIALOG_NO);
        dialog.SetButtonAction(First, () =>
        {
            // Closed before the command runs, since that opens a message of its own.
            dialog.Close();
            decided();
        });
        dialog.SetButtonAction(Second, dialog.Close);
        // Here keys begin at "yes", unlike in the question of an invitation.
        dialog.SetFocus(First);
    }
}
