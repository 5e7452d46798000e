/*
 * Lets a master or vice master invite the selected player. proceed calls startApply once after the
 * layer opens; it checks the right to invite, the free places and the selection, then asks for
 * confirmation. SendInvitation sends the request and keeps a notice with a withdraw button on the
 * screen until the server's result arrives.
 */
namespace yxMobile;

/// <summary>The side of the one who invites: a master or a vice master, with another player selected.</summary>
public sealed partial class CGuildApplyWindow
{
    /// <summary>What a request is about, and what it says.</summary>
    private const int Inviting = 0, Invite = 0, Withdraw = 1;

    public void startApply()
    {
        // Forgets the player of an earlier invitation, so no name or id of theirs is left if a
        // check below fails.
        m_commandCharacter = new();
        bool mayInvite = !Game.isBattleMode() && !Game.isMyDead()
            && Game.m_myStatus.GetGuildMemberType() is PlayerDataSet.GuildMemberType.MASTER or PlayerDataSet.GuildMemberType.SUBMASTER;
        if (!mayInvite)
        {
            systemMessage(Texts.MES_INDEX_GUILD_APPLY_CANCEL, isExit: true);
        }
        else if (Game.m_myStatus.isGuildMemberMax())
        {
            openErrorDialog(Texts.MES_INDEX_GUILD_APPLY_ERROR_MEMBER_MAX_02);
        }
        else if (Objects.getSelect() is { } target && Objects.getSelectGroupId() == GameDataSet.OBJECT_GROUP_PC)
        {
            // Each branch moves the mode away from ApplyStart: to Exit, Wait or, here, ApplyPlay.
            // Otherwise proceed would start anew in each frame.
            m_mode = Mode.ApplyPlay;
            m_commandCharacter = CommandCharacter.Of(target);
            Ask(Texts.MES_INDEX_GUILD_APPLY_CONFIRM.Naming(target.m_name), Texts.GUILD_APPLY_SEND, Texts.DIALOG_NO, SendInvitation, Leave);
        }
        else
        {
            systemMessage(Texts.MES_INDEX_GUILD_APPLY_CANCEL, isExit: true);
        }
    }

    private void SendInvitation()
    {
        closeDialog();
        // No timeout runs here, since the other player may think as long as they like. It begins
        // only after withdrawing, when just the server's reply is awaited.
        ShowNotice(Texts.MES_INDEX_GUILD_APPLY_CONNECTING, Texts.GUILD_APPLY_WITHDRAW, () =>
        {
            closeDialog();
            Request(Inviting, Withdraw);
            m_mode = Mode.Wait; // the server tells how it ended
            WaitForAnswer();
        });
        Request(Inviting, Invite);
    }

    private void Request(int command, int param) => Request(command, m_commandCharacter.m_characterId, param);

    /// <summary>
    /// Takes the id on its own, for replies to an inviter who is not the one kept in
    /// m_commandCharacter.
    /// </summary>
    private static void Request(int command, int characterId, int param) => Requests.clientGuildCommandRequest(command, characterId, param, platformAccountId: "");
}
