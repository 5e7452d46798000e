/*
 * Shows the player's friends as rows and turns clicks and menu commands into callbacks for the
 * layer that opened the window. InitAccountList pairs each friend with a display name,
 * DispAccountList puts the count into the heading, and ShowItem fills a row on which MakeItem has
 * laid a FriendItem. The callbacks take no arguments, so FriendClickEventByItem has to record the
 * friend in m_selectedIndex and selectedFriendPlatformId before one runs. chatUserSelectMode is
 * set before the list is filled, as OpenList does, because ShowItem reads it.
 */
using System.Runtime.CompilerServices;
using static yxMobile.PlayerAccountListItem;

namespace yxMobile;

/// <summary>The list of friends. A menu leads to the status, a private chat or the end of the friendship; the logic carries out the last two.</summary>
public sealed class FriendListWindow : PlayerAccountListWindowPanelBase<FriendListWindow.FriendDateBundle>, IEventListener
{
    public const string Path = "Friend/FriendListWindow_New";

    private const int Heading = 915;

    private Action? m_chatEventCallback, m_deleteEventCallback;

    /// <summary>In the list as it is shown; -1 for none.</summary>
    private int m_selectedIndex = -1;

    private FriendListWindow(Node root) : base(root.Window("", WindowSize.Medium, "BT_CMN_MENUFRND"), isSorted: true)
    {
    }

    /// <summary>The player picks whom to whisper to: a click on a friend who is online begins the chat.</summary>
    public bool chatUserSelectMode { get; set; }

    /// <summary>The platform account id of the friend whom the menu is about; empty for none.</summary>
    public string selectedFriendPlatformId { get; private set; } = "";

    protected override string NobodyText => Texts.FRIENDS_NOBODY;

    /// <summary>
    /// Friends who are away are known by the view id of their account, in brackets; the others by their character, or by the view id alone where
    /// the player wants that.
    /// </summary>
    public static string DisplayNameOf(CFriendList.CFriendData friend, bool showsViewIds)
    {
        // With view id "Neko", name "Mia" and name id "ABCD": offline gives 【Neko】, online gives
        // "Mia (ABCD)", and online with showsViewIds gives "Neko". Without a view id the
        // character's name is used even for a friend who is offline.
        string viewId = friend.m_friendPlatformViewId, name = friend.m_friendCharacterName, nameId = friend.m_friendCharacterNameId;
        if (viewId.Length > 0 && (name.Length == 0 || !friend.m_friendOnline))
        {
            return $"【{viewId}】";
        }
        return name.Length > 0 && viewId.Length > 0 && showsViewIds ? viewId
            : name.Length > 0 && nameId.Length > 0 ? $"{name} ({nameId})"
            : name;
    }

    /// <summary>Fills the list anew; the filter and the order stay.</summary>
    public void UpdateList() => InitAccountList();

    public override void InitAccountList()
    {
        InitAccountList(PlayerAccountListSort.SortListType.FRIEND, PlayerAccountListSort.eSortType.ONLINE);
        CFriendList friends = Game.IsSwitchedOn(DeveloperSwitches.FriendDummies) ? DummyPlayers.Friends() : Game.m_mergeFriendList;
        bool showsViewIds = Attacks.m_bPlayerViewIdShow;
        // Ends at the first null, which getDataFromIndex returns for an index past the end.
        for (int i = 0; friends.getDataFromIndex(i) is { } friend; i++)
        {
            m_itemList.Add(new(friend, DisplayNameOf(friend, showsViewIds)));
        }
        DispAccountList();
    }

    public override void DispAccountList()
    {
        UpdateListHeaderTitle(Heading, m_itemList.Count, Game.m_friendListWindow.maxFriendListNum);
        base.DispAccountList();
    }

    public void SetMenuButtonEvent(FriendMenu.eMenuType menuType, Action callback)
    {
        // Holds one callback per command, so a later call replaces the former; other menu types
        // are ignored.
        if (menuType == FriendMenu.eMenuType.CHAT)
        {
            m_chatEventCallback = callback;
        }
        else if (menuType == FriendMenu.eMenuType.DELETE)
        {
            m_deleteEventCallback = callback;
        }
    }

    /// <summary>
    /// Call it after the layer's ListenTo, which switches the back button on.
    /// </summary>
    public void DisableBackButton() => Window.HasBack = false;

    public void EnableFriendItemButton(bool enable)
    {
        List<FriendItem> rows = [];
        m_wrapContent.Node.CollectBelow(rows);
        rows.ForEach(row => row.buttonEnable = enable);
    }

    /// <summary>The focus goes back to the friend whom the menu was about.</summary>
    public void ReturnFocus()
    {
        List<FriendItem> rows = [];
        m_wrapContent.Node.CollectBelow(rows);
        // Looks for the row by account id, not by index. If no row carries that id the focus stays
        // where it is, but the index is reset all the same.
        if (m_selectedIndex >= 0 && rows.Find(row => row.friendPlatformAccountId == selectedFriendPlatformId) is { } selected)
        {
            ZQUIKeyNavigation.SetFocus(selected);
        }
        m_selectedIndex = -1;
    }

    public void OpenTellChat(int nCharacterID, string characterName, string characterNameId)
    {
        // Needs a selection made by FriendClickEventByItem; at -1 nothing happens.
        if (m_selectedIndex >= 0)
        {
            m_chatEventCallback?.Invoke();
        }
    }

    /// <summary>
    /// An id of 0 matches nobody; without that check it would pick the first friend whose character
    /// id is 0.
    /// </summary>
    public void OpenConfirmUnfriendDialog(int nCharacterID, string characterName, string characterNameId) =>
        Unfriend(friend => nCharacterID != 0 && friend.m_friendCharacterId == nCharacterID);

    public void OpenConfirmUnfriendDialog(string platformAccountId, string platformViewId) =>
        Unfriend(friend => friend.m_friendPlatformAccountId == platformAccountId);

    /// <summary>
    /// The runtime calls this when the assembly is loaded, so the template is known under Path
    /// without any explicit call. The constructor is private and used here.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new FriendListWindow(root)));

    protected override PlayerAccountListItem MakeItem(Flow row)
    {
        PlayerAccountListItem item = base.MakeItem(row);
        // The result can be dropped because the constructor adds the new item to the row's node,
        // where ShowItem finds it again.
        _ = new FriendItem(item);
        return item;
    }

    protected override void ShowItem(PlayerAccountListItem item, FriendDateBundle player)
    {
        CFriendList.CFriendData friend = player.friendData;
        bool isOnline = friend.m_friendOnline;
        FriendItem row = item.Node.Get<FriendItem>()!;
        row.Init(player.displayName, friend.m_friendPlatformAccountId, isOnline);
        row.buttonEnable = isOnline || !chatUserSelectMode; // nobody can whisper to who is away
        item.SetData(friend.m_friendCharacterId, player.displayName, friend.m_friendCharacterNameId, friend.m_friendPlatformAccountId,
            friend.m_friendPlatformViewId, isBlocked: false, isOnline ? OnlineState.On : OnlineState.Off);
        item.Info = !isOnline ? "OFFLINE" : friend.m_friendOtherChannel ? "OTHER CH." : "";
        item.SetMenuCommand(0, CommandType.PlayerStatus, isEnabled: true);
        // An offline friend leaves slot 1 undefined, so that Unfriend stays in slot 2 for
        // everybody.
        item.SetMenuCommand(1, isOnline ? CommandType.TellChat : CommandType.Undefined, isEnabled: true);
        item.SetMenuCommand(2, CommandType.Unfriend, isEnabled: true);
        item.SetClickEvent(() => ClickFriend(item, player));
    }

    protected override string FilteredText(FriendDateBundle player) => player.displayName;

    /// <summary>
    /// Compares the view ids of the accounts, even where the row shows a character's name; the
    /// filter goes by the shown name.
    /// </summary>
    protected override int SortByName(FriendDateBundle a, FriendDateBundle b) =>
        CompareNames(a.friendData.m_friendPlatformViewId, b.friendData.m_friendPlatformViewId);

    /// <summary>
    /// Comparing b with a puts online friends first: for a online and b offline,
    /// false.CompareTo(true) is negative, so a comes before b.
    /// </summary>
    protected override int SortByOnline(FriendDateBundle a, FriendDateBundle b) => b.friendData.m_friendOnline.CompareTo(a.friendData.m_friendOnline);

    private void ClickFriend(PlayerAccountListItem item, FriendDateBundle player)
    {
        CFriendList.CFriendData friend = player.friendData;
        if (!chatUserSelectMode)
        {
            FriendClickEventByItem(friend);
            OpenMenu(item);
        }
        else
        {
            // Has to come first, because OpenTellChat does nothing without a selected index.
            FriendClickEventByItem(friend);
            OpenTellChat(friend.m_friendCharacterId, player.displayName, friend.m_friendCharacterNameId);
        }
    }

    private void Unfriend(Func<CFriendList.CFriendData, bool> isMeant)
    {
        // Searches the shown entries, so a friend who is not among them cannot be removed from
        // here. The selection is recorded before the callback, which has no other way to learn
        // whom it is about.
        if (m_deleteEventCallback is not null && ShownItems.FirstOrDefault(shown => isMeant(shown.friendData)) is { } found)
        {
            FriendClickEventByItem(found.friendData);
            m_deleteEventCallback();
        }
    }

    private void FriendClickEventByItem(CFriendList.CFriendData data)
    {
        // The explicit default makes a miss yield -1; the plain default of the tuple would yield
        // 0, the first entry. The match is by reference, so data must be the very object held by a
        // shown entry. On a miss the account id keeps its former value.
        m_selectedIndex = ShownItems.Index().FirstOrDefault(shown => ReferenceEquals(shown.Item.friendData, data), (-1, null!)).Index;
        if (m_selectedIndex >= 0)
        {
            selectedFriendPlatformId = data.m_friendPlatformAccountId;
        }
    }

    public sealed record FriendDateBundle(CFriendList.CFriendData friendData, string displayName);
}
