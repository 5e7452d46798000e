using System.Runtime.CompilerServices;
using static yxMobile.ChatModePopupList;
using static yxMobile.CMessageWindow;

namespace yxMobile;

/// <summary>A button for each chat mode and one for the fixed phrases. Beside tell and guild stands whom they go to.</summary>
public sealed class ChatModeController : WindowView
{
    public const string Path = "ChatMode/ChatModeWindow";
    public const string NONE_NAME = "･･･";
    public const int LIMIT_WIDTH = 140;

    private const int LargeFont = 20, SmallFont = 16, PlateWidth = 220;

    private readonly Label m_labelTell, m_labelGuild;
    private (int Id, string Name, string NameId)? m_tellName;
    private string? m_guildName;

    private ChatModeController(Node root) : base(root.Window(Texts.CHAT_MODES_TITLE, WindowSize.Small, "sign_chat"))
    {
        ModeRow(MESSAGETYPE_NEAR, OnClick_NearChat);
        ModeRow(MESSAGETYPE_PARTY, OnClick_PartyChat);
        ModeRow(MESSAGETYPE_PUBLIC, OnClick_PublicChat);
        m_labelTell = NamePlate(ModeRow(MESSAGETYPE_TELL, OnClick_TellChat), "TellList", OnClick_TellList);
        m_labelGuild = NamePlate(ModeRow(MESSAGETYPE_GUILD, OnClick_GuildChat), "GuildList", OnClick_GuildList);
        ModeRow(MESSAGETYPE_CHANNEL, OnClick_ChannelChat);
        Window.Footer.Button("FixedChat", Texts.CHAT_PHRASES_TITLE, icon: "glyph_message-text").OnClick.Add(OnClick_FixedChat);
        root.Child("Dimmer")!.Get<Widget>()!.Click(OnClick_BG);
    }

    private static CChatModeWindow Layer => Game.m_chatModeWindow;

    /// <summary>A name with its id in grey.</summary>
    public static string WithNameId(string name, string nameId) => $"{ChatText.Name(name)}{Tone.Second.Mark($"({ChatText.Name(nameId)})")}";

    /// <summary>A name that is too wide is written smaller, and then cut.</summary>
    public static void ShrinkSetName(Label label, string name)
    {
        (label.FontSize, label.Text) = (LargeFont, name);
        if (label.PrintedSize.X > LIMIT_WIDTH)
        {
            label.FontSize = SmallFont;
        }
        while (label.PrintedSize.X > LIMIT_WIDTH)
        {
            label.Text = label.Text[..Label.LastCharacter(label.Text)];
        }
        label.Text += label.Text == name ? "" : "..";
    }

    public void OpenPopupList(ListType listType) =>
        (Node.GetBelow<ChatModePopupList>() ?? ZQUITools.OpenPrefab(Node, Template.Find(ChatModePopupList.Path), addDepth: 10)?.Get<ChatModePopupList>())
            ?.StartContents(listType);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ChatModeController(root)));

    protected override void Frame()
    {
        var partner = (Id: Game.getTellCharacterId(), Name: Game.getTellCharacterName(), NameId: Game.getTellCharacterNameId());
        if (partner != m_tellName)
        {
            m_tellName = partner;
            ShrinkSetName(m_labelTell, partner is { Id: >= 0, Name.Length: > 0 } ? WithNameId(partner.Name, partner.NameId) : NONE_NAME);
        }
        if (Game.getGuildChatGuildName() != m_guildName)
        {
            m_guildName = Game.getGuildChatGuildName();
            ShrinkSetName(m_labelGuild, m_guildName.Length > 0 ? ChatText.Name(m_guildName) : NONE_NAME);
        }
    }

    private static void OnClick_NearChat() => Layer.ChatInput(CMainUI.CHAT_MODE_NEAR);

    private static void OnClick_PartyChat() => Layer.ChatInput(CMainUI.CHAT_MODE_PARTY);

    private static void OnClick_PublicChat() => Layer.ChatInput(CMainUI.CHAT_MODE_PUBLIC);

    private static void OnClick_ChannelChat() => Layer.ChatInput(CMainUI.CHAT_MODE_CHANNEL);

    private static void OnClick_FixedChat() => Layer.ChatFixed();

    private static void OnClick_BG() => Layer.ClickBG();

    private Flow ModeRow(int msgType, Action click)
    {
        (string title, Colour colour) = CMessageUI.TitleOf(msgType);
        Flow line = Window.Body.Row($"Line{msgType}", Sizes.Small), row = line.Row($"Mode{msgType}").On(Ground.Row).High(Sizes.ShortRow).Grow();
        row.Icon("Sign", "glyph_chat", size: 24).Colour = colour;
        row.Text("Title", title);
        row.Clickable().OnClick.Add(click);
        return line;
    }

    private Label NamePlate(Flow line, string name, Action click)
    {
        Flow plate = line.Row(name).On(Ground.Well).Wide(PlateWidth).High(Sizes.ShortRow).Holding(Pivot.Right);
        plate.Glyph("Arrow", "glyph_chevron-down", Tone.Second);
        plate.Clickable().OnClick.Add(click);
        return plate.Node.Text("Name", "", TextStyle.Strong, Tones.OnInk.Main, Sizes.Wide - PlateWidth / 2, 0, Pivot.Left, plate.Depth + 1);
    }

    private void OnClick_TellChat() => SpeakOrChoose(Game.getTellCharacterId() != 0, CMainUI.CHAT_MODE_TELL, ListType.FRIEND);

    private void OnClick_GuildChat() => SpeakOrChoose(Game.getGuildChatGuildId().Length > 0, CMainUI.CHAT_MODE_GUILD, ListType.GUILD);

    private void OnClick_TellList() => OpenPopupList(ListType.FRIEND);

    private void OnClick_GuildList() => OpenPopupList(ListType.GUILD);

    private void SpeakOrChoose(bool hasListener, int chatMode, ListType list)
    {
        if (hasListener)
        {
            Layer.ChatInput(chatMode);
        }
        else
        {
            OpenPopupList(list);
        }
    }
}
