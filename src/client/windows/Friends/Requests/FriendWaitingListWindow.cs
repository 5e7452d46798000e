/*
 * Shows one of two pages of applications in the shared account list window, as m_mode tells.
 * InitAccountList sets up the pager and enters OnClickHeaderPager, which stores the mode, sets the
 * title and lets the base class build the list; the header's arrows turn the pages through the
 * same pager. ShowItem fills a row from a player's data and chooses its menu command by the mode.
 * The two dialog methods ask a question whose answers both just close it.
 */
using System.Runtime.CompilerServices;
using static yxMobile.PlayerAccountListItem;

namespace yxMobile;

/// <summary>Applications that wait for an answer: the player's own, and those of others. The server does not keep any, so both pages are empty.</summary>
public sealed class FriendWaitingListWindow : PlayerAccountListWindowPanelBase<CFriendList.CFriendData>, IEventListener
{
    public const string Path = "Friend/FriendWaitingListWindow";

    private readonly ContentPagerBase m_headerPager;
    /// <summary>
    /// Starts as FromMe, the enum's zero value. It keeps the page last chosen, so a new
    /// InitAccountList returns to that page.
    /// </summary>
    private ListMode m_mode;

    private FriendWaitingListWindow(Node root) : base(root.Window("", WindowSize.Medium, "BT_CMN_MENUFRND"), isSorted: true)
    {
        m_headerPager = root.Add(new ContentPagerBase());
        Window.Header.IconButton("PageLeft", "glyph_chevron-left").OnClick.Add(m_headerPager.Previous);
        Window.Header.IconButton("PageRight", "glyph_chevron-right").OnClick.Add(m_headerPager.Next);
    }

    public enum ListMode
    {
        FromMe, ToMe
    }

    protected override string NobodyText => Texts.FRIENDS_NOBODY_WAITS;

    public override bool CheckFocus() => true;

    public override void InitAccountList()
    {
        m_sort!.SetDisabled();
        // The number of pages is the last mode plus one: ToMe is 1, so there are 2. A mode added
        // behind ToMe has to be counted here.
        m_headerPager.Init((int)ListMode.ToMe + 1, OnClickHeaderPager);
        OnClickHeaderPager((int)m_mode);
    }

    public void OnClickHeaderPager(int index)
    {
        m_mode = (ListMode)index;
        Window.Title!.Text = m_mode == ListMode.ToMe ? Texts.MES_INDEX_FRIEND_LIST_WINDOW_TITLE_WAITING_LIST : Texts.FRIENDS_MY_APPLICATIONS;
        // The overload with two arguments belongs to the base class. The override without
        // arguments would lead straight back here.
        InitAccountList(PlayerAccountListSort.SortListType.ACCOUNT, PlayerAccountListSort.eSortType.NAME);
        DispAccountList();
    }

    public void OpenMyFriendRequestDialog(string platformAccountId, string platformViewId) => Ask(Texts.FRIENDS_WITHDRAW);

    public void OpenOthersFriendRequestDialog(string platformAccountId, string platformViewId) =>
        Ask(Texts.FRIENDS_ACCEPT_QUESTION.Replace("<TARGET_NAME>", ChatText.Name(platformViewId)));

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new FriendWaitingListWindow(root)));

    protected override void ShowItem(PlayerAccountListItem item, CFriendList.CFriendData player)
    {
        item.SetData(player.m_friendPlatformAccountId, player.m_friendPlatformViewId, isBlocked: false, OnlineState.None);
        // The other side's application can be confirmed, the player's own can be cancelled.
        item.SetMenuCommand(0, m_mode == ListMode.ToMe ? CommandType.ConfirmFriendRequest : CommandType.CancelFriendRequest, isEnabled: true);
        item.DisplayName = FilteredText(player);
        item.Info = "";
        item.SetClickEvent(() => OpenMenu(item));
    }

    /// <summary>
    /// ShowItem takes the displayed name from here too, so the name in the row and the filtered
    /// text stay the same.
    /// </summary>
    protected override string FilteredText(CFriendList.CFriendData player) => player.m_friendPlatformViewId;

    /// <summary>Both answers only close it: there is nothing to tell the server yet.</summary>
    private void Ask(string message)
    {
        ResizableYesOrNoDialog dialog = ResizableYesOrNoDialog.CreateWindow(Node);
        dialog.freeSize = true;
        dialog.InitWindow(0, message, 808, 809, dialog.Close, dialog.Close);
    }
}
