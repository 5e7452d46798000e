/*
 * Decides for each button on another player's status whether it is hidden, usable, greyed or
 * locked. initialize stores who the player is and whether they are blocked or offline, then passes
 * every item through getIconStatus and hands the result to its Show. The rules read those stored
 * fields together with the live state in Game and the player's object in the scene, so a result
 * holds only for the moment it was made, and initialize has to run again to refresh the row.
 * Presses travel the other way, from an item through Pressed to whoever set it.
 */
using static yxMobile.PlayerStatusApproachItem;

namespace yxMobile;

/// <summary>The row of buttons on another player's status, and when each of them can be used.</summary>
public sealed class PlayerStatusApproach
{
    internal const int GuildInviteMenu = 0x90003;

    private const int FriendSwitch = 1, BlockSwitch = 2;

    private readonly PlayerStatusApproachItem[] m_itemList;
    private int m_characterID;
    private bool m_isUserBlocked, m_isOffline;

    public PlayerStatusApproach(Flow row)
    {
        // The items add their buttons to the row as they are made, so this order is the order in
        // the row.
        m_itemList =
        [
            Item(ApproachId.Report, Texts.CHAT_SPEAKER_REPORT, "glyph_alert"),
            Item(ApproachId.Block, Texts.STATUS_BLOCK, "glyph_cancel"),
            Item(ApproachId.Unblock, Texts.STATUS_UNBLOCK, "glyph_check"),
            Item(ApproachId.Guild, Texts.STATUS_GUILD, "glyph_flag"),
            Item(ApproachId.Friend, Texts.STATUS_FRIEND, "glyph_account-plus"),
            Item(ApproachId.Party, Texts.STATUS_PARTY, "glyph_account-group"),
        ];

        // Pressed is read at the time of the press, so it can be set or replaced after the
        // constructor has run.
        PlayerStatusApproachItem Item(ApproachId id, string title, string glyph) => new(row, id, title, glyph, pressed => Pressed?.Invoke(pressed));
    }

    public enum IconStatus
    {
        None = -1, Enable, Disable, Lock
    }

    public Action<ApproachId>? Pressed { get; set; }

    /// <summary>
    /// Looked up anew on each read, so no reference to an object that has left the scene is kept.
    /// It is null for an offline player without a search.
    /// </summary>
    private DrawObjectManagerObject? Target => m_isOffline ? null : FindPlayer(m_characterID);

    /// <returns>Null for a player who is out of sight.</returns>
    public static DrawObjectManagerObject? FindPlayer(int characterId) =>
        Objects.getObject(GameDataSet.OBJECT_GROUP_PC, characterId);

    public void initialize(PlayerDataSet status) => initialize(isOffline: false, status.isUserBlocked(), status.GetCharacterID());

    public void initialize(bool isOffline, bool isBlocked, int characterId)
    {
        m_isOffline = isOffline;
        m_isUserBlocked = isBlocked;
        // All three fields must be set before the loop, since Target and getIconStatus read them.
        m_characterID = characterId;
        foreach (PlayerStatusApproachItem item in m_itemList)
        {
            item.Show(getIconStatus(item.approachId, Target));
        }
    }

    public void updateBlockedStatus(bool isBlocked)
    {
        if (m_isUserBlocked != isBlocked)
        {
            m_isUserBlocked = isBlocked;
            // Single throws unless exactly one item has this id, so the list must keep one Block
            // entry.
            m_itemList.Single(static item => item.approachId == ApproachId.Block).Show(getIconStatus(ApproachId.Block, Target));
        }
    }

    /// <summary>
    /// An arm whose when clause fails falls through to None and hides the button, while EnabledIf
    /// greys it. For example, Friend is hidden for a blocked player, but only greyed for one who is
    /// out of sight or already in the friend list. Block and Unblock test opposite values of
    /// m_isUserBlocked, so at most one of them gets a visible state.
    /// </summary>
    public IconStatus getIconStatus(ApproachId approachId, DrawObjectManagerObject? target) => approachId switch
    {
        ApproachId.Party => getPartyIconStatus(target),
        ApproachId.Friend when Game.GetValueDebugPlayerStatus(FriendSwitch) && !m_isUserBlocked && !m_isOffline =>
            EnabledIf(target?.isFriendInvitePermission() == true && Game.m_mergeFriendList.findDataFromCharacterId(target.m_characterId) is null),
        ApproachId.Block when !m_isUserBlocked => EnabledIf(Game.GetValueDebugPlayerStatus(BlockSwitch)),
        ApproachId.Unblock when m_isUserBlocked => EnabledIf(Game.GetValueDebugPlayerStatus(BlockSwitch)),
        ApproachId.Report => EnabledIf(m_characterID != 0 && !Game.IsReportInterval(m_characterID)),
        ApproachId.Guild when target is { m_guildId.Length: 0 } && !Game.isMenuLimit(GuildInviteMenu)
            && Game.m_myStatus.GetGuildMemberType() is PlayerDataSet.GuildMemberType.MASTER or PlayerDataSet.GuildMemberType.SUBMASTER =>
            IconStatus.Enable,
        _ => IconStatus.None,
    };

    private static IconStatus EnabledIf(bool enabled) => enabled ? IconStatus.Enable : IconStatus.Disable;

    private IconStatus getPartyIconStatus(DrawObjectManagerObject? target)
    {
        if (m_isUserBlocked)
        {
            return IconStatus.None;
        }
        // Tested before the target, so the lock shows even when the player is out of sight.
        if (Game.isMenuLimit(MenuIds.PartyFinder))
        {
            return IconStatus.Lock;
        }
        if (target is null || !Game.isEnableParty() || !Game.isPartyOperation())
        {
            return IconStatus.Disable;
        }
        // The flags of both sides are joined first, so the hide bit on either one is enough to
        // grey the button.
        bool someoneHides = ((Game.m_myGMStatusFlags | target.m_GMStatusFlags) & GameDataSet.GMFLAG_HIDE) != 0;
        bool waitsForFinder = !Game.isEnablePartyRecruit() && Game.m_finderInfo.id >= 0;
        // Id 0 means no leader here. With own id 5, leader 0 or 5 lets the invitation through, and
        // leader 7 greys it.
        bool followsLeader = Game.m_partyLeaderId != 0 && Game.m_partyLeaderId != Game.m_myCharacterId;
        return EnabledIf(!someoneHides && !waitsForFinder && !followsLeader
            && target.getPartyState() is not (CharacterValues.PartyStateMember or CharacterValues.PartyStateRefuses));
    }
}
