using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The names of those who have spoken. A click on one closes the window.</summary>
public sealed class ChatUserListController : WindowView
{
    public const string Path = "ChatLog/ChatUserListWindow";

    private const int RowHeight = 76 - Sizes.RowGap;

    private readonly ItemList<CMessageWindow.ChatUserData> m_vrWrapContent;

    private ChatUserListController(Node root) : base(root.Window(Texts.CHAT_USERS_TITLE, new(560, 600), "sign_chat"))
    {
        m_vrWrapContent = Window.Body.List<CMessageWindow.ChatUserData>("Users", static row =>
        {
            row.Glyph("Sign", "glyph_account", Tone.Second);
            Label name = row.Text("Name").Grow();
            name.UseCodes = false;
            return user => name.Text = user.name;
        }, RowHeight);
        m_vrWrapContent.EmptyText = Texts.CHAT_NO_SPEAKERS;
        m_vrWrapContent.Picked += _ => Window.OnClose.Run();
    }

    public void InitList(List<CMessageWindow.ChatUserData> users) => m_vrWrapContent.Show(users);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ChatUserListController(root)));
}
