/*
 * Offers the commands for one friend of the list and adapts them each time it is turned on.
 * TurnedOn looks the friend up in the merged list by friendPlatformViewId, then sets the name, the
 * chat button and the first focus. Going back hides the menu, makes the rows of m_friendListWindow
 * clickable again and returns the focus there.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The four commands for one friend, on paper below the name. Who is away gets no chat.</summary>
public sealed class FriendMenu : WindowView
{
    public const string Path = "Friend/FriendMenu";

    private readonly NameLabel m_nameLabel;
    private readonly Button[] m_menuButtonList;

    private FriendMenu(Node root) : base(root.Dialog("glyph_account", ButtonKind.Plain))
    {
        m_nameLabel = new(Window.Header.Text("Name", style: TextStyle.Title));
        // The order must follow eMenuType, whose values serve as indexes here: CHAT is 0, MY_PAGE
        // 1, DELETE 2 and BACK 3.
        m_menuButtonList =
        [
            Command("Chat", Texts.PLAYERS_WHISPER, "glyph_chat"),
            Command("MyPage", Texts.PLAYERS_STATUS, "glyph_account"),
            Command("Delete", Texts.PLAYERS_UNFRIEND, "glyph_account-remove", ButtonKind.Danger),
            Window.Footer.Button("Back", Texts.MES_INDEX_COMMON_CLOSE_STR, ButtonKind.Paper).Cancels(),
        ];
        SetMenuButtonEvent(eMenuType.BACK, OnClickedBackButton);
    }

    public enum eMenuType
    {
        /// <summary>
        /// MENU_NUM is 4, the number of commands; it has no button, and using it as an index would
        /// throw.
        /// </summary>
        CHAT, MY_PAGE, DELETE, BACK, MENU_NUM
    }

    /// <summary>The list to which the menu belongs.</summary>
    public FriendListWindow? m_friendListWindow { get; set; }

    /// <summary>The platform account id of the friend. Set it before the menu is shown.</summary>
    public string friendPlatformViewId { private get; set; } = "";

    public void SetMenuButtonEvent(eMenuType menuType, Action callback) => m_menuButtonList[(int)menuType].OnClick.Add(callback);

    public void OnClickedBackButton()
    {
        // Without an owning list both calls are skipped and the menu just hides.
        m_friendListWindow?.EnableFriendItemButton(true);
        m_friendListWindow?.ReturnFocus();
        Node.Active = false;
    }

    [Spare]
    public void EnableMenuButton(bool enable) => Array.ForEach(m_menuButtonList, button => button.IsEnabled = enable);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new FriendMenu(root)));

    protected override void TurnedOn()
    {
        // For a friend who is no longer in the merged list, the name, the buttons and the focus
        // stay as they were.
        if (Game.m_mergeFriendList.findDataFromPlatformAccountId(friendPlatformViewId) is not { } friend)
        {
            return;
        }
        // An offline friend with a view id is shown by it; with an empty view id the character's
        // name is used, online or not.
        bool byAccount = friend.m_friendPlatformViewId.Length > 0 && (friend.m_friendCharacterName.Length == 0 || !friend.m_friendOnline);
        m_nameLabel.Text = byAccount ? friend.m_friendPlatformViewId : friend.m_friendCharacterName;
        m_menuButtonList[(int)eMenuType.CHAT].SetShown(friend.m_friendOnline);
        // The focus may not start on the hidden chat button, so for an offline friend it starts at
        // the status.
        Window.Focus.First = m_menuButtonList[(int)(friend.m_friendOnline ? eMenuType.CHAT : eMenuType.MY_PAGE)].Node;
    }

    private Button Command(string name, string text, string glyph, ButtonKind kind = ButtonKind.Plain) =>
        Window.Body.Row($"{name}Row").Button(name, text, kind, glyph).Grow();
}
