namespace yxMobile;

/// <summary>The party. Its ids and its members' values come in separate messages, so either can be there without the other.</summary>
public sealed partial class GameDataSet
{
    /// <summary>In the server's order, the player's own among them. Null without a party.</summary>
    private int[]? m_partyMemberIdS;

    public readonly PartyRecruitManager m_partyRecruitManager = new();

    /// <summary>0 without a party.</summary>
    public int m_partyLeaderId { get; private set; }

    /// <summary>Members may come and go here: the zone allows it.</summary>
    private bool m_isPartyOperation;
    private bool m_debugDispPartyInfo;

    /// <summary>The challenge that the player looks for a party for; its id is -1 for none.</summary>
    public readonly FinderInfo m_finderInfo = new();

    /// <summary>When the player signed up for it: milliseconds of the client's clock.</summary>
    public long m_finderMatchingElapsedTime { get; private set; }

    // What the player has set at the server.
    public bool m_svoptAutoTrackingQuest { get; private set; } = true;
    public bool m_svoptFriendInvitePermission { get; private set; } = true;

    public bool availablePartyMemberIdList => partyMemberIdListNum > 0;

    public int partyMemberIdListNum => m_partyMemberIdS?.Length ?? 0;

    /// <summary>A copy.</summary>
    public List<int> partyMemberIdList => [.. m_partyMemberIdS ?? []];

    /// <summary>The player has signed up.</summary>
    public void StartFinderMatching() => m_finderMatchingElapsedTime = JavaSystem.currentTimeMillisStatic();

    public void setServerOptions(bool autoTrackingQuest, bool friendInvitePermission) =>
        (m_svoptAutoTrackingQuest, m_svoptFriendInvitePermission) = (autoTrackingQuest, friendInvitePermission);

    public int getPartyAllMemberNum() => partyMemberIdListNum;

    public bool isPartyMember(int characterId) => m_partyMemberIdS.AsSpan().Contains(characterId);

    /// <returns>0 for nobody.</returns>
    public int GetPartyMemberCharacterID(int index) => m_partyMemberIdS?.ElementAtOrDefault(index) ?? 0;

    public void ClearPartyMemberId() => (m_partyMemberIdS, m_partyLeaderId) = (null, 0);

    /// <returns>How many members the message tells of.</returns>
    public int renewPartyMemberFromByte(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        int count = body.readInt32();
        int[]? ids = body.ReadList(count, static b => b.readInt32());
        int leader = count > 0 ? body.readInt32() : 0;
        if (ids is null || count < 0 || body.IsCut)
        {
            return count;
        }
        if (count > partyMemberIdListNum)
        {
            Sounds.PlaySE(PlaySE_ID.PartyJoin);
        }
        (m_partyMemberIdS, m_partyLeaderId) = (count > 0 ? ids : null, leader);
        m_partyMemberInfo = count > 0 ? m_partyMemberInfo : null;
        m_partyWindow.Update_PTList();
        if (count == 0 && m_gameMenu.isTopMenu())
        {
            m_gameMenu.cleanup();
            m_updateDeadMenu |= isMyDead(); // the fallen keep their chat
        }
        return count;
    }

    public bool isEnableParty() => m_chatMode != CHAT_MODE_SIMPLE_APP;

    public bool isPartyOperation() => m_isPartyOperation;

    public void setPartyOperation(bool running) => m_isPartyOperation = running;

    public bool isDebugDispPartyInfo() => m_debugDispPartyInfo;

    public void setDebugDispPartyInfo(bool show) => m_debugDispPartyInfo = show;

    public string getPartyInviteMsg(int index) => m_partyInviteWindow.getPartyInviteMsg(index);

    /// <summary>While an automatic party is on offer, that question opens instead.</summary>
    public bool openPartyWindow()
    {
        m_PartyManageInfo.hidePartyButton();
        if (!isEnableParty() || m_gameMenu.m_menuNavi.enable)
        {
            return false;
        }
        if (m_AdventureNotifier.isPromptAutoPartyOpen())
        {
            openDialogAutoParty();
        }
        else
        {
            m_partyWindow.cleanup();
            Open(m_partyWindow, 1);
        }
        return true;
    }

    public bool openDialogAutoParty()
    {
        if (isWindowBusy())
        {
            return false;
        }
        m_AdventureNotifier.forceRemoveAutoPartyNotify();
        Open(m_autoPartyWindow, 1);
        return true;
    }
}
