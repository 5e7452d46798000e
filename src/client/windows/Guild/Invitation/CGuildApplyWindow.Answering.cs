/*
 * Receives the server's word on invitations and lets the invited player answer. An invitation
 * arrives in recvGuildCommandNotify and goes to recvApplyRequest, which opens this layer or
 * reports that the player is busy. Once open, the next proceed calls startApplyRecv, which puts
 * the question; its buttons send the answer. Later results come back to recvGuildCommandNotify
 * and, on both sides, end in a notice.
 */
namespace yxMobile;

/// <summary>The side of the one who is invited, and what the server tells both.</summary>
public sealed partial class CGuildApplyWindow
{
    /// <summary>
    /// The first is the command, the others are what it can say. A number has meaning only together
    /// with its command: 0 accepts here, but invites under Inviting.
    /// </summary>
    private const int Answering = 1, Accept = 0, Refuse = 1, Busy = 2, Shown = 3;

    private const int Invited = 0, Joined = 1, Failed = 2, IsBusy = 3, Withdrawn = 5, Refused = 6;

    /// <param name="result">0 for an invitation, else how one has ended.</param>
    /// <param name="param">The character who invites.</param>
    public void recvGuildCommandNotify(int result, int command, int param)
    {
        if (result == Invited)
        {
            recvApplyRequest(param);
            return;
        }

        // Joined is told by mode: the invited player reads the guild's name, the inviter reads who
        // has joined. So accepting must leave m_mode at ApplyRecvPlay until the result is here.
        string text = result switch
        {
            Joined when m_mode == Mode.ApplyRecvPlay => Texts.MES_INDEX_GUILD_APPLY_JOIN_OK.Naming(Game.m_myStatus.guildName),
            Joined => Texts.MES_INDEX_GUILD_APPLY_JOIN_NOTIFY.Naming(m_commandCharacter.m_characterName),
            Failed => Texts.MES_INDEX_GUILD_APPLY_ERROR_JOIN,
            IsBusy => Texts.MES_INDEX_GUILD_APPLY_ERROR_BUSY,
            4 or 8 or 9 => Texts.MES_INDEX_GUILD_APPLY_ERROR_NG,
            Withdrawn => Texts.MES_INDEX_GUILD_APPLY_JOIN_CANCEL,
            Refused => Texts.MES_INDEX_GUILD_APPLY_JOIN_CANCEL_NOTIFY.Naming(m_commandCharacter.m_characterName),
            _ => "",
        };
        // Unknown results give an empty text and are passed over. With the layer closed there is
        // no invitation to end, so nothing is shown.
        if (text.Length > 0 && m_isOpenLayer)
        {
            openErrorDialog(text);
        }
    }

    /// <summary>Somebody invites the player. Who has other things to do is not asked.</summary>
    public void recvApplyRequest(int characterId)
    {
        if (m_mode is Mode.ApplyRecvStart or Mode.ApplyRecvPlay && m_isOpenLayer && Game.m_exclusiveLayer == this
            && characterId == m_commandCharacter.m_characterId)
        {
            return; // the question is on the screen
        }

        bool isShown = false;
        // The inviter must be among the known player characters, since name and guild are read
        // from that object. If A's question is open and B invites, the layer is already this one,
        // so B is told Busy and A's question stays.
        if (Objects.getObject(GameDataSet.OBJECT_GROUP_PC, characterId) is { } inviter && Game.m_exclusiveLayer != this && !isBusy()
            && !Game.isMenuLimit(PlayerStatusApproach.GuildInviteMenu))
        {
            // Set before the layer opens, because startApplyRecv reads the name and the guild from
            // it.
            m_commandCharacter = CommandCharacter.Of(inviter);
            isShown = Game.changeExclusiveLayer(this, getType(), modeChange: true, OPEN_PARAM_APPLY_RECV);
        }

        // Uses the id that came in, not m_commandCharacter, which may still be another player when
        // the answer is Busy.
        Request(Answering, characterId, isShown ? Shown : Busy);
    }

    public bool isBusy() => Game.isBattleMode() || Game.isMyDead() || Game.isOpen_ExclusiveWindow() || Game.m_controlMode != GameDataSet.CTRLMODE_NORMAL;

    public void startApplyRecv()
    {
        // Set at once, so that proceed does not put the question again in the next frame.
        m_mode = Mode.ApplyRecvPlay;
        // Without an id or a name there is nobody to ask about; the next proceed closes the layer.
        if (m_commandCharacter.m_characterId == 0 || m_commandCharacter.m_characterName.Length == 0)
        {
            m_mode = Mode.Exit;
            return;
        }

        Ask(Texts.MES_INDEX_GUILD_APPLY_JOIN_CONFIRM.Naming(m_commandCharacter.m_characterName, m_commandCharacter.m_guildName),
            Texts.MES_INDEX_DRAWLIB_05003, Texts.MES_INDEX_DRAWLIB_05002, () =>
            {
                closeDialog();
                Request(Answering, Accept);
                m_waitDialog = WaitDialog.CreateWindow();
                m_waitDialog.SetMessage(Texts.MES_INDEX_GUILD_APPLY_JOIN_CONNECTING);
                // Comes after closeDialog, which ends any wait that is running; the other way
                // round there would be no timeout.
                WaitForAnswer();
            }, () =>
            {
                Request(Answering, Refuse);
                Leave();
            });
    }
}
