/*
 * Reads the server's messages about the guild and passes the outcome to the page on show. The
 * catalogue of the fund comes first: once it is filled, the guild's information is requested, and
 * recvGuildInfoNotify takes the answer. That answer carries up to three sections, which TakeGuild
 * reads by their bits; if members are among them, recvGuildOnlineListNotify follows and ends the
 * wait. The lists here and the window's m_guildInfo are shared with the pages, which are redrawn
 * only while they are open. The readers take fields in the order of the wire, so no read may be
 * moved or left out.
 */
using FundItemData = yxMobile.GuildFundItemListWindow.FundItemData;

namespace yxMobile;

/// <summary>What the server tells of the guild, its members and its fund.</summary>
public sealed partial class GuildInfoWindow
{
    private const int FreeIconChange = 4000;

    /// <summary>By fund id: all that funds can buy. Empty before the first answer.</summary>
    private readonly Dictionary<int, FundItemData> m_fundItemMasterList = [];

    /// <summary>By kind: the fund id that this guild can buy next.</summary>
    private readonly Dictionary<int, int> m_fundItemList = [];

    private readonly GuildIntroduction _introduction;

    /// <summary>In the order of the server.</summary>
    public List<MemberInfo> memberList { get; } = [];

    public IReadOnlyDictionary<int, FundItemData> FundItemMasterList => m_fundItemMasterList;

    public IReadOnlyDictionary<int, int> FundItemList => m_fundItemList;

    /// <returns>The name of what a use of the fund was for; empty for an unknown kind.</returns>
    public string getGuildFundItemName(int fundType) =>
        m_fundItemMasterList.Values.FirstOrDefault(item => (int)item.m_fundType == fundType)?.m_fundName ?? "";

    /// <summary>Notifies what the guild's fund can buy.</summary>
    public void recvGuildFundItemInfoNotyfy(BinaryAdapter body)
    {
        int result = body.readInt32();
        // Cleared before the result is checked, so a failed answer leaves no old catalogue behind.
        m_fundItemMasterList.Clear();
        if (result != 1)
        {
            m_guildWindow.OpenFailedDialog(result);
            return;
        }

        foreach (FundItemData item in body.ReadList(body.readInt16(), static body => body.ReadBlock(ReadFundItem)) ?? [])
        {
            // If an id comes twice, the later entry wins.
            m_fundItemMasterList[item.m_fundId] = item;
        }

        // An empty catalogue counts as a failure: the guild is not requested, and the window
        // closes after the message.
        if (m_fundItemMasterList.Count > 0)
        {
            sendGuildInfoRequest();
        }
        else
        {
            FailByNetwork();
        }
    }

    /// <summary>
    /// Only confirms the request. On 1 the wait dialog stays, for recvGuildInfoNotify brings the
    /// content; any other result closes the window after a message, unlike TakeResult, which leaves
    /// it open.
    /// </summary>
    public void recvGuildInfoResult(BinaryAdapter body)
    {
        int result = body.readInt32();
        if (result == 0)
        {
            FailByNetwork();
        }
        else if (result != 1)
        {
            m_guildWindow.OpenFailedDialog(result);
        }
    }

    public void recvGuildInfoNotify(BinaryAdapter body)
    {
        int result = body.readInt32();
        int sections = body.readInt32();
        int createCost = body.readInt32();
        // The page for founding needs only the price from this message, and a result of 1 means
        // something else there, so this case is taken before the check for errors.
        if (m_guildWindow.openMode == GuildWindow.OpenMode.Create)
        {
            TakeCreateCost(result, createCost);
        }
        else if (result != 1)
        {
            m_guildWindow.OpenFailedDialog(result);
        }
        else
        {
            TakeGuild(body, sections);
        }
    }

    /// <summary>Who is in the world now. It is the last message of an answer with members.</summary>
    public void recvGuildOnlineListNotify(BinaryAdapter body)
    {
        var online = new Dictionary<string, OnlineInfo>();
        foreach ((string account, OnlineInfo character) in body.ReadList(body.readInt8(), ReadOnline) ?? [])
        {
            online[account] = character;
        }

        foreach (MemberInfo member in memberList)
        {
            // Set for each member, so one that is missing from the message goes offline. Its
            // character data from earlier stays, because setOnline is skipped.
            member.isOnline = online.TryGetValue(member.platformAccountId, out OnlineInfo? character);
            if (character is not null)
            {
                member.setOnline(character);
            }
        }

        UpdateMemberList();
        m_guildWindow.CloseWaitDialog();
    }

    public void recvGuildInfoEditResult(BinaryAdapter body) => m_guildWindow.TakeResult(body.readInt32());

    public void recvGuildInfoEditNotify(BinaryAdapter body)
    {
        int result = body.readInt32();
        if (result != 1)
        {
            m_guildWindow.OpenErrorDialog(result);
            return;
        }

        // The message brings only a result, so the new comment is taken from the input field.
        Info.guildComment = _introduction.Field.inputText;
        setGuildInfo();
        m_guildWindow.OpenResultDialogMessage01(Texts.MES_INDEX_GUILD_TOP_COMMENT_MSG);
    }

    private static FundItemData ReadFundItem(BinaryAdapter body)
    {
        var item = new FundItemData();
        item.m_fundId = body.readInt32();
        item.m_fundName = body.readSz2();
        item.m_fundType = (GuildFundItemListWindow.FundType)body.readInt32();
        item.m_maxNum = body.readInt32();
        item.m_miniKorb = body.readInt64();
        item.m_nextId = body.readInt32();
        return item;
    }

    private static MemberInfo ReadMember(BinaryAdapter body)
    {
        // The block marks where this record ends. ReadChannel asks it whether bytes are left, so
        // end must come after that call.
        BinaryAdapter.ChunkBlock record = body.chunkBlockStart();
        string accountId = body.readSz2();
        string accountName = body.readSz2();
        long latestLogin = body.readInt64();
        var type = (PlayerDataSet.GuildMemberType)body.readInt32();
        bool isOnline = body.readInt8() == 1;
        string viewId = body.readSz2();
        int characterId = body.readInt32();
        string characterName = body.readSz2();
        string characterNameId = body.readSz2();
        long fund = body.readInt64();
        string lastCharacter = body.readSz2();
        (int channel, bool isOther) = ReadChannel(body, record);
        record.end();
        var member = new MemberInfo
        {
            platformAccountId = accountId,
            accountName = accountName,
            latestLoginTime = latestLogin,
            memberType = type,
            totalFundPoint = fund,
            lastLoginCharecterName = lastCharacter,
            platformViewId = viewId,
        };
        // An offline member needs the channel flag too; for one who is online, setOnline sets it
        // again to the same value.
        member.setChannel(isOther);
        if (isOnline)
        {
            member.setOnline(new(viewId, characterId, characterName, characterNameId, channel, isOther));
        }

        return member;
    }

    private static (string Account, OnlineInfo Character) ReadOnline(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock record = body.chunkBlockStart();
        string account = body.readSz2();
        string viewId = body.readSz2();
        int characterId = body.readInt32();
        string name = body.readSz2();
        string nameId = body.readSz2();
        (int channel, bool isOther) = ReadChannel(body, record);
        record.end();
        return (account, new(viewId, characterId, name, nameId, channel, isOther));
    }

    /// <summary>Older servers tell no channel.</summary>
    private static (int Channel, bool IsOther) ReadChannel(BinaryAdapter body, BinaryAdapter.ChunkBlock record) =>
        record.leftDataSize > 0 ? (body.readInt32(), body.readInt8() == 1) : default;

    /// <summary>
    /// Turns the usual meaning of the result round: -110, no guild, is the good case for a player
    /// who wants to found one, and 1 is a failure. After any other code the price is still passed
    /// on, although the window will close.
    /// </summary>
    private void TakeCreateCost(int result, int createCost)
    {
        const int NoGuild = -110;
        if (result == 1)
        {
            m_guildWindow.OpenFailedDialog(0); // the player is in a guild and cannot found one
            return;
        }

        if (result == NoGuild)
        {
            m_guildWindow.CloseWaitDialog();
        }
        else
        {
            m_guildWindow.OpenFailedDialog(result);
        }

        m_guildWindow.m_guildCreateWindow.setGuildCreateCost(createCost);
    }

    private void TakeGuild(BinaryAdapter body, int sections)
    {
        // With sections 7 all three parts follow; with 5 only detail and fund, so the wait ends
        // here.
        bool hasMembers = (sections & GuildWindow.GUILD_INFO_PARAM_MEMBER_LIST) != 0;
        if (!hasMembers)
        {
            m_guildWindow.CloseWaitDialog(); // with members, the list of who is online ends the wait
        }

        // The sections follow each other in the body as detail, members, fund. One whose bit is
        // missing takes no bytes and leaves the old data as it is.
        if ((sections & GuildWindow.GUILD_INFO_PARAM_DETAIL) != 0)
        {
            ReadDetail(body);
            isGuildInfoUpdate = false;
        }

        if (hasMembers)
        {
            MemberInfo[]? members = body.ReadList(body.readInt8(), ReadMember);
            // The same list object is refilled, so whoever holds memberList sees the new members.
            // A list that could not be read counts as empty.
            memberList.Clear();
            memberList.AddRange(members ?? []);
            UpdateMemberList();
        }

        if ((sections & GuildWindow.GUILD_INFO_PARAM_FUND_LIST) != 0)
        {
            // Each pair is a kind and the next fund id for it. Clearing first drops kinds that the
            // server no longer names.
            m_fundItemList.Clear();
            foreach ((int type, int item) in body.ReadList(body.readInt8(), static body => body.ReadBlock(static body => (body.readInt32(), body.readInt32()))) ?? [])
            {
                m_fundItemList[type] = item;
            }

            if (m_guildWindow.openMode == GuildWindow.OpenMode.FundItemList)
            {
                m_guildWindow.m_guildFundItemListWindow.setGuildFundPurchaseItemList();
            }
        }

        // Checked after all sections are read. What came before the cut is already stored by then,
        // but the failure closes the window once it has been read.
        if (body.IsCut)
        {
            FailByNetwork();
        }
        else if (m_guildWindow.openMode == GuildWindow.OpenMode.Info)
        {
            setGuildInfo();
        }
    }

    private void ReadDetail(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock detail = body.chunkBlockStart();
        Info.guildId = body.readSz2();
        Info.guildName = body.readSz2();
        Info.guildComment = body.readSz2().Replace("@n", "\n");
        Info.guildMiniKorb = body.readInt64();
        Info.masterName = body.readSz2();
        Info.memberNum = body.readInt8();
        Info.memberMax = body.readInt8();
        Info.subMasterNum = body.readInt8();
        Info.subMasterMax = body.readInt8();
        Info.guildIconUrl = body.readSz2();
        detail.end();
    }

    /// <summary>
    /// Answers may come while another page is open, so the list is redrawn only when it is on show.
    /// </summary>
    private void UpdateMemberList()
    {
        if (m_guildWindow.openMode == GuildWindow.OpenMode.MemberList)
        {
            m_guildWindow.m_guildMemberListWindow.UpdateList();
        }
    }

    /// <summary>
    /// Shows the network text with code 0 and closes the window afterwards.
    /// </summary>
    private void FailByNetwork() => m_guildWindow.OpenFailedDialog(Texts.MES_INDEX_GACHA2_DESC_ERROR_NETWORKERROR, 0);
}
