/*
 * Turns the server's binary messages on friends and guilds into the lists that the windows read. A
 * friend list is read whole through ReadFriend before it refills m_snsFriendList, and
 * m_friendListWindow merges it last; a guild list goes through ReadGuild into m_guildList in the
 * same way. Both readers take the fields in the order in which the bytes lie, so their statements
 * must keep that order.
 */
namespace yxMobile;

/// <summary>Friends and guilds.</summary>
public sealed partial class GameDataSet
{
    /// <summary>As the server lists them, and in the order of the window.</summary>
    public readonly CFriendList m_snsFriendList = new(), m_mergeFriendList = new();
    public readonly CGuildList m_guildList = new();
    public readonly SnsFriend m_snsFriend = new();

    public void cleanupFriendList()
    {
        m_snsFriendList.cleanup();
        m_mergeFriendList.cleanup();
    }

    public void renewFriendList3FromByte(BinaryAdapter body)
    {
        int limit = body.readInt16();
        int index = 0;
        // The counter is raised before each use, so the first friend gets index 1. When ReadList
        // gives null, the old list, limit and chat partner stay as they were.
        if (body.ReadList(body.readInt16(), b => ReadFriend(b, ++index)) is not { } friends)
        {
            return;
        }
        m_friendListWindow.maxFriendListNum = limit;
        m_snsFriendList.setup(limit);
        Array.ForEach(friends, friend => m_snsFriendList.addList(friend));
        // A chat partner who is missing from the new list is dropped: with partner 7 and friends 3
        // and 9, the tell fields are cleared. An id of 0 means nobody and skips the search.
        if (m_tellCharacterId > 0 && !friends.Any(friend => friend.m_friendCharacterId == m_tellCharacterId))
        {
            clearTellChatParam();
        }
        m_friendListWindow.mergeFriendList();
    }

    public void renewFriendCommandNotify3FromByte(BinaryAdapter body)
    {
        int command = body.readInt32();
        // This number is not needed but must be consumed, since the parameter lies behind it.
        body.skipInt32();
        m_friendListWindow.recvFriendCommand(command, param: body.readInt32());
    }

    public void recvFriendSetMemoResult(BinaryAdapter body) => m_friendListWindow.recvFriendMemoResult(body.readInt32());

    [Spare]
    public void cleanupGuildList() => m_guildList.cleanup();

    [Spare]
    public string findGuildName(string guildId) => m_guildList.findDataFromGuildId(guildId)?.m_guildName ?? "unknown";

    public void renewGuildListFromByte(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        int capacity = body.readInt16();
        if (body.ReadList(body.readInt16(), ReadGuild) is { } guilds)
        {
            // Makes room for at least the guilds that came: a capacity of 5 with 8 guilds gives 8.
            m_guildList.setup(Math.Max(capacity, guilds.Length));
            Array.ForEach(guilds, guild => m_guildList.addList(guild));
        }
    }

    private static CFriendList.CFriendData ReadFriend(BinaryAdapter body, int index)
    {
        // Opened before the first field, so that leftDataSize can tell further down whether the
        // optional memo and channel fields are there.
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        var friend = new CFriendList.CFriendData
        {
            m_friendType = CFriendList.FRIEND_TYPE_SNS,
            m_friendIndex = index,
            m_friendPlatformAccountId = body.readSz2(),
            m_friendPlatformViewId = body.readSz2(),
            m_friendCharacterId = body.readInt32(),
            m_friendOnline = body.readInt8() == 1,
            m_friendCharacterName = body.readSz2(),
            m_friendCharacterNameId = body.readSz2(),
            m_friendClassId = body.readInt16(),
            m_friendClassLevel = body.readInt16(),
            m_friendZoneId = body.readInt32(),
            m_friendMapName = body.readSz2(),
            m_enableTellChat = (body.readInt32() & 1) != 0,
        };
        body.readSz2(); // not used
        friend.m_friendClassName = friend.m_friendClassId < CLASS_MAX ? getClassName(friend.m_friendClassId, bFullName: true) : "";
        if (chunk.leftDataSize > 0)
        {
            friend.m_friendMemo = body.readSz2();
        }
        if (chunk.leftDataSize > 0)
        {
            friend.m_friendChannelId = body.readInt32();
            friend.m_friendOtherChannel = body.readInt8() == 1;
        }
        chunk.end();
        return friend;
    }

    private static CGuildList.CGuildData ReadGuild(BinaryAdapter body)
    {
        var guild = new CGuildList.CGuildData
        {
            m_guildId = body.readString8S(),
            m_guildName = body.readString16S(),
            m_guildInfo = body.readString16S(),
            m_memberNum = body.readInt32(),
            m_onlineNum = body.readInt32(),
            m_isMaster = body.readInt8() == 1,
            m_isInvitationAuth = body.readInt8() == 1,
            m_enableGuildChat = body.readInt8() == 1,
            m_enableGuildPage = body.readInt8() == 1,
            m_extParam = body.readStringS(),
        };
        // Has to follow the initializer because it needs m_extParam; a missing key gives null,
        // which counts as not official.
        guild.m_isOfficial = Utilzq3d.analyzeUri(guild.m_extParam).GetValueOrDefault("is_official") == "1";
        return guild;
    }
}
