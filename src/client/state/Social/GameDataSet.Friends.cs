namespace yxMobile;

/// <summary>Friends, guilds and chat.</summary>
public sealed partial class GameDataSet
{
    public const int CHAT_MODE_NONE = 2, CHAT_MODE_SIMPLE_APP = 3;

    /// <summary>Kinds of lines in the log.</summary>
    public const int MESSAGETYPE_SYSTEM = 1, MESSAGETYPE_PUBLIC = 2, MESSAGETYPE_NEAR = 5, MESSAGETYPE_CHANNEL = 8, MESSAGETYPE_ALL = 99;

    /// <summary>Where a line comes from.</summary>
    public const int MESSAGECAT_SYSTEM = 2000;

    public readonly CFriendList m_snsFriendList = new(), m_mergeFriendList = new();
    public readonly CGuildList m_guildList = new();
    public readonly SnsFriend m_snsFriend = new();
    public int m_chatMode;

    // As 0xAARRGGBB.
    public int m_chatColorPublic = -1, m_chatColorNear = -1, m_chatColorTell = -1, m_chatColorGuild = -1, m_chatColorChannel = -1, m_chatColorParty = unchecked((int)0xFF00FF00);

    /// <summary>Last line that the player has seen, by zone.</summary>
    public readonly Dictionary<int, int> m_lastChatLogIdMapPublic = [], m_lastChatLogIdMapNear = [], m_lastChatLogIdMapChannel = [];

    /// <summary>Must be asked for anew.</summary>
    public bool m_isDirtyBlockedAccountDataCache = true;
    public readonly Dictionary<string, object> m_blockedAccountDataCache = [];

    /// <summary>Messages to the log inside the game.</summary>
    public void addSystemMessage(string text) => NotBuilt.Yet();

    public void addSystemMessage(string text, int r, int g, int b, int a) => NotBuilt.Yet();

    /// <summary>Into the log that all messages share.</summary>
    public void addSystemMessageToMessageWindow(string text, int r, int g, int b) => NotBuilt.Yet();

    /// <param name="kind">One of the MESSAGETYPE constants.</param>
    public int getLastChatLogId(int kind, int zoneId) => NotBuilt.Yet<int>();

    public void clearZoneLastChatLogId(int zoneId) => NotBuilt.Yet();

    public void clearTellChatParam() => NotBuilt.Yet();

    public void clearGuildChatParam() => NotBuilt.Yet();
}
