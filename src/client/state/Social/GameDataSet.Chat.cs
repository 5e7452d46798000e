using static yxMobile.CMessageWindow;

namespace yxMobile;

/// <summary>Chat: who may speak, with whom, in which colours, and what the player has seen.</summary>
public sealed partial class GameDataSet
{
    public const int CHAT_MODE_FIXED = 0, CHAT_MODE_FREE = 1, CHAT_MODE_NONE = 2, CHAT_MODE_SIMPLE_APP = 3;

    /// <summary>As the server allows it: one of the CHAT_MODE constants.</summary>
    public int m_chatMode { get; private set; }

    /// <summary>As the server tells them with each entry into a zone.</summary>
    public ChatColours m_chatColours { get; private set; } = new();

    /// <summary>Last line that the player has seen, by zone.</summary>
    public readonly Dictionary<int, int> m_lastChatLogIdMapNear = [];
    private readonly Dictionary<int, int> m_lastChatLogIdMapPublic = [], m_lastChatLogIdMapChannel = [];

    /// <summary>Whom the player speaks to alone; 0 for nobody.</summary>
    private int m_tellCharacterId;
    private string m_tellCharacterName = "", m_tellCharacterNameId = "";

    public void setChatColours(in ChatColours colours) => m_chatColours = colours;

    public bool isEnableFreeChat() => m_chatMode == CHAT_MODE_FREE;

    public bool isEnableChat() => !isChatNoneMode();

    public bool isChatNoneMode() => m_chatMode is CHAT_MODE_NONE or CHAT_MODE_SIMPLE_APP;

    /// <summary>A line for this player alone.</summary>
    public void addSystemMessage(string text) => addSystemMessage(text, 255, 255, 255, 255);

    public void addSystemMessage(string text, int r, int g, int b, int a) =>
        m_MessageWindow.addMessage(MESSAGETYPE_SYSTEM, MESSAGECAT_SYSTEM, TARGETDISP_ALL, text, r, g, b);

    /// <summary>Shows in every tab of the log.</summary>
    public void addSystemMessageToMessageWindow(string text, int r, int g, int b) =>
        m_MessageWindow.addMessage(MESSAGETYPE_ALL, MESSAGECAT_SYSTEM, TARGETDISP_OTHER, text, r, g, b);

    public void addMessage(ChatLine line) => m_MessageWindow.addMessage(line);

    public void setTellChatParam(int characterId, string name, string nameId) =>
        (m_tellCharacterId, m_tellCharacterName, m_tellCharacterNameId) = (characterId, name, nameId);

    public void clearTellChatParam() => setTellChatParam(0, "", "");

    /// <summary>The player's own guild is the only one to talk in.</summary>
    public void clearGuildChatParam()
    {
    }

    public string getGuildChatGuildId() => m_myStatus.isGuildInfo() ? m_myStatus.m_guildId : "";

    public string getGuildChatGuildName() => m_myStatus.isGuildInfo() ? m_myStatus.m_guildName : "";

    /// <param name="msgType">One of the MESSAGETYPE constants; only lines that all around can hear are counted.</param>
    public void setLastChatLogId(int msgType, int logId)
    {
        if (logId != 0 && SeenLines(msgType) is { } seen)
        {
            seen[m_zoneId] = logId;
        }
    }

    /// <returns>-1 for a kind that is not counted, 0 for a zone where nothing was heard.</returns>
    public int getLastChatLogId(int msgType, int zoneId) => SeenLines(msgType) is { } seen ? seen.GetValueOrDefault(zoneId) : -1;

    public void clearZoneLastChatLogId(int zoneId)
    {
        m_lastChatLogIdMapPublic.Remove(zoneId);
        m_lastChatLogIdMapNear.Remove(zoneId);
        m_lastChatLogIdMapChannel.Remove(zoneId);
    }

    private Dictionary<int, int>? SeenLines(int msgType) => msgType switch
    {
        MESSAGETYPE_PUBLIC => m_lastChatLogIdMapPublic,
        MESSAGETYPE_NEAR => m_lastChatLogIdMapNear,
        MESSAGETYPE_CHANNEL => m_lastChatLogIdMapChannel,
        _ => null,
    };

    public void setChatMode(int mode) => m_chatMode = mode;

    [Spare]
    public int getCurrentChatChannelId() => m_MessageWindow.getCurrentChatChannelId();

    public int getTellCharacterId() => m_tellCharacterId;

    public string getTellCharacterName() => m_tellCharacterName;

    public string getTellCharacterNameId() => m_tellCharacterNameId;

    [Spare]
    public void addSystemAllMessage(int type, string text) =>
        m_MessageWindow.addMessage(type, MESSAGECAT_SYSTEM, TARGETDISP_OTHER, text, 128, 128, 255);

    public void clearAllLastChatLogId()
    {
        m_lastChatLogIdMapPublic.Clear();
        m_lastChatLogIdMapNear.Clear();
        m_lastChatLogIdMapChannel.Clear();
    }
}
