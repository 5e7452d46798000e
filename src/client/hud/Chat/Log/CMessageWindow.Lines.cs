using System.Globalization;

namespace yxMobile;

/// <summary>Adding lines and reading them.</summary>
public sealed partial class CMessageWindow
{
    /// <summary>How a line reads as a row.</summary>
    public enum RowForm
    {
        /// <summary>The shown text, a tab character and the name id.</summary>
        Plain,

        /// <summary>Only what was said.</summary>
        Raw,

        /// <summary>As <see cref="Plain"/>, with the time.</summary>
        Timed,

        /// <summary>Name, text and time.</summary>
        Tell,
    }

    /// <summary>A player or a character of the world said it.</summary>
    public static bool IsSpoken(int category) => category is MESSAGECAT_CHAT or MESSAGECAT_CHAT_TELL_FROM;

    public static string makeMessageText(int msgType, int category, string text, string name) => (category, msgType) switch
    {
        (MESSAGECAT_CHAT_TELL_FROM, MESSAGETYPE_TELL) => $"[{name}] >{text}",
        (MESSAGECAT_CHAT_TELL_FROM, _) => "",
        (not MESSAGECAT_CHAT, _) => text,
        (_, MESSAGETYPE_PARTY) => $"({name}){text}",
        (_, MESSAGETYPE_TELL) => $"[{name}] <{text}",
        (_, MESSAGETYPE_GUILD) => $"<{name}>{text}",
        _ => $"[{name}]{text}",
    };

    /// <returns>The time, and as much of the date as differs from now; null for a line without a time.</returns>
    public static string? makeTimeString(DateTime timestamp, DateTime nowTime)
    {
        if (timestamp == default)
        {
            return null;
        }
        string day = (nowTime.Date - timestamp.Date).Days switch
        {
            0 => "",
            1 => $"{Texts.MES_INDEX_SP_36014} ",
            _ when timestamp.Year == nowTime.Year => $"{timestamp.Month}/{timestamp.Day} ",
            _ => $"{timestamp.Year}/{timestamp.Month}/{timestamp.Day} ",
        };
        return day + timestamp.ToString("H:mm", CultureInfo.InvariantCulture);
    }

    /// <returns>True when it was logged in its own tab and nothing had to go for it, or when it was not to be logged.</returns>
    public bool addMessage(ChatLine line)
    {
        if (line.TargetDispMode == TARGETDISP_NONE)
        {
            return true;
        }
        line = IsSpoken(line.Category) ? Tamed(line) : line with { ChatTime = DateTime.Now, NameId = "", ToNameId = "" };
        if (line is { TargetDispMode: TARGETDISP_ALL, Category: not MESSAGECAT_BATTLE_PHYSIC_DAMAGE } && !StaysInGuildTab(line))
        {
            addAllFilterMessage(line);
        }
        bool nameless = line is { MsgType: MESSAGETYPE_GUILD, Category: MESSAGECAT_CHAT, Name: "" };
        return AddTo(line.MsgType, line, nameless ? line.Text : makeMessageText(line.MsgType, line.Category, line.Text, line.Name));
    }

    public bool addMessage(int msgType, int category, int targetDispMode, string text, int r, int g, int b) =>
        addMessage(new(msgType, category, targetDispMode, text, r, g, b));

    /// <summary>The log holds that line already.</summary>
    public bool existsMessage(int msgType, int tellCharacterId, string guildId, int logId, DateTime timestamp, int characterId) =>
        logId != 0 && getTab(msgType) is { } tab
        && tab.getChild(tab.makeKey(tellCharacterId, guildId)).existsMessage(Game.m_zoneId, logId, msgType, timestamp, characterId);

    /// <returns>New rows for the lines of a child, the oldest first.</returns>
    public List<LogData> logInfoGet(RowForm type, int id, string? key, bool isShowViewId)
    {
        DateTime now = DateTime.Now;
        return getTab(id)?.getChild(key).m_list.ConvertAll(line => line.ToRow(type, isShowViewId, now)) ?? [];
    }

    [Spare]
    public string? logInfoLastGet(int id) => getTab(id)?.getCurrentChild().m_list is [.., var last] ? last.m_text : null;

    /// <summary>The other players who spoke in a tab's current child, each once.</summary>
    public List<ChatUserData> GetCurrentChatUserList(int msgType) =>
    [
        .. (getTab(msgType)?.getCurrentChild().m_list ?? [])
            .Where(static data => data.Line.TalksCharacterId > 0 && data.Line.TalksCharacterId != Game.m_myCharacterId && data.m_nameId.Length > 0)
            .DistinctBy(static data => data.Line.TalksCharacterId)
            .Select(static data => new ChatUserData(
                data.Line.TalksCharacterId, data.Line.Name, data.m_nameId, data.Line.TalksPlatformViewId, data.Line.TalksPlatformAccountId)),
    ];

    [Spare]
    public int getMessageNum(int id, string? key) => getTab(id)?.getMessageNum(key) ?? 0;

    public int getUnreadMessageNum(int id, string? key) => getTab(id)?.getUnreadMessageNum(key) ?? 0;

    public void setRead(int id, string? key) => getTab(id)?.setRead(key);

    public void clearMessage(int id) => getTab(id)?.clearMessage();

    [Spare]
    public void clearAllMessage() => m_tabs.ForEach(static tab => tab.clearMessage());

    private static ChatLine Tamed(ChatLine line) => line with
    {
        Text = ChatText.OneLine(line.Text, ChatText.LongestText),
        Name = ChatText.OneLine(line.Name, ChatText.LongestName),
        NameId = ChatText.OneLine(line.NameId, ChatText.LongestName),
        ToName = ChatText.OneLine(line.ToName, ChatText.LongestName),
        ToNameId = ChatText.OneLine(line.ToNameId, ChatText.LongestName),
        GroupName = ChatText.OneLine(line.GroupName, ChatText.LongestName),
    };

    private static bool StaysInGuildTab(ChatLine line) =>
        line is { MsgType: MESSAGETYPE_GUILD, GuildId.Length: > 0 } && Game.m_myStatus.isGuildInfo()
        && !Options.isGuildChatAllLogEnable();

    /// <summary>Among all lines a tell names its addressee, and a guild line its guild.</summary>
    private void addAllFilterMessage(ChatLine line) => AddTo(MESSAGETYPE_ALL, line, line switch
    {
        { Category: MESSAGECAT_CHAT, MsgType: MESSAGETYPE_TELL } => $"[{line.ToName}] <{line.Text}",
        { Category: MESSAGECAT_CHAT, MsgType: MESSAGETYPE_GUILD } =>
            $"{ChatText.OneLine(Game.getGuildChatGuildName(), ChatText.LongestName)}<{line.Name}>{line.Text}",
        _ => makeMessageText(line.MsgType, line.Category, line.Text, line.Name),
    });

    private bool AddTo(int id, ChatLine line, string text)
    {
        if (getTab(id) is not { } tab)
        {
            return false;
        }
        string? key = tab.makeKey(line.TellCharacterId, line.GuildId);
        bool toPartner = line.ToName.Length > 0 && line.TellCharacterId == line.ToCharacterId; // a talk is named after the partner, whoever began it
        MessageChild child = toPartner
            ? tab.getCreateChild(key, line.ToName, line.ToNameId, line.ToPlatformViewId)
            : tab.getCreateChild(key, line.GroupName, line.NameId, line.TalksPlatformViewId);
        bool result = child.addMessage(Game.m_zoneId, text, line);
        tab.setCurrentChildKey(tab.getCurrentChildKey() ?? key);
        foreach (IMessageWindowObserver observer in m_obsList)
        {
            observer.onAddMessage(id, key);
        }
        return result;
    }

    /// <param name="nameId">In brackets after a blank.</param>
    public sealed record ChatUserData(int characterId, string name, string nameId, string viewId, string platformAccountId);
}
