using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The friends or the guilds that the player can talk to. Any click ends it.</summary>
public sealed class ChatModePopupList : WindowView
{
    public const string Path = "ChatMode/ChatModePopupList";

    private const int RowHeight = 40;

    private readonly ItemList<ListData> m_vrWrapContent;
    private ListType m_listType;

    private ChatModePopupList(Node root) : base(root.Window("", new(680, 420)))
    {
        m_vrWrapContent = Window.Body.List<ListData>("Entries", static row =>
        {
            Label text = row.Text("Text").Grow();
            return entry => text.Text = entry.m_text;
        }, RowHeight);
        m_vrWrapContent.Picked += OnClickItem;
        Window.OnClose.Add(OnClick_BG);
        root.Child("Dimmer")!.Get<Widget>()!.Click(OnClick_BG);
    }

    public enum ListType
    {
        FRIEND, GUILD
    }

    public void StartContents(ListType listType)
    {
        m_listType = listType;
        ResetContents();
    }

    public void ResetContents()
    {
        bool friends = m_listType == ListType.FRIEND;
        List<ListData> entries = friends ? [.. Friends()] : [.. Guilds()];
        Window.Title!.Text = friends ? Texts.MES_INDEX_SP_36005 : Texts.MES_INDEX_SP_36006;
        m_vrWrapContent.Show(entries.Count > 0 ? entries : [new(friends ? Texts.CHAT_NO_FRIENDS : Texts.CHAT_NO_GUILD)]);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ChatModePopupList(root)));

    private static IEnumerable<ListData> Friends() =>
        from index in Enumerable.Range(0, Game.m_mergeFriendList.getListSize())
        let friend = Game.m_mergeFriendList.getDataFromIndex(index)!
        where friend.m_enableTellChat
        select new ListData(ChatModeController.WithNameId(friend.m_friendCharacterName, friend.m_friendCharacterNameId))
        {
            m_characterId = friend.m_friendCharacterId,
            m_name = friend.m_friendCharacterName,
            m_nameId = friend.m_friendCharacterNameId,
            m_platformViewId = friend.m_friendPlatformViewId,
        };

    private static IEnumerable<ListData> Guilds() =>
        from index in Enumerable.Range(0, Game.m_guildList.getListSize())
        let guild = Game.m_guildList.getDataFromIndex(index)!
        select new ListData(ChatText.Name(guild.m_guildName)) { m_name = guild.m_guildName, m_guildId = guild.m_guildId };

    private static void TalkIn(int msgType)
    {
        Game.m_MessageWindow.setCurrentTabFromChannel(msgType);
        Game.m_MessageUI.updateList();
        Game.m_chatModeWindow.ChatInput(ChatModes.ModeOf(msgType));
    }

    private void OnClickItem(ListData entry)
    {
        CMessageWindow log = Game.m_MessageWindow;
        if (entry.m_guildId.Length > 0)
        {
            log.useGuildTab(entry.m_guildId, entry.m_name);
            log.changeGuildCurrentId(entry.m_guildId);
            TalkIn(CMessageWindow.MESSAGETYPE_GUILD);
        }
        else if (entry.m_characterId != 0)
        {
            Game.setTellChatParam(entry.m_characterId, entry.m_name, entry.m_nameId);
            log.useTellTab(entry.m_characterId, entry.m_name, entry.m_nameId, entry.m_platformViewId);
            log.changeTellCharacterCurrentId(entry.m_characterId);
            TalkIn(CMessageWindow.MESSAGETYPE_TELL);
        }
        OnClick_BG();
    }

    private void OnClick_BG() => Scene.Destroy(Node);

    /// <summary>A friend, a guild, or with a text alone the note that there is none.</summary>
    public sealed record ListData(string m_text)
    {
        public int m_characterId { get; init; }

        public string m_name { get; init; } = "";

        public string m_nameId { get; init; } = "";

        public string m_platformViewId { get; init; } = "";

        public string m_guildId { get; init; } = "";
    }
}
