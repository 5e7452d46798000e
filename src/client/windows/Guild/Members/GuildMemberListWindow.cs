/*
 * Lists the guild's members with search text, sorting and a menu for each. The members are not
 * asked for here but copied from the info page's memberList, so that has to be filled before
 * initialize or UpdateList runs. UpdateList first rebuilds the items and finds the player's own
 * role, then draws; for each row ShowItem writes the values and calls SetCommands, which relies on
 * that role.
 */
using static yxMobile.GuildInfoWindow;

namespace yxMobile;

/// <summary>The members of the guild, as the page with the guild's information knows them. Each has a menu.</summary>
public sealed partial class GuildMemberListWindow : PlayerAccountListWindowPanelBase<MemberInfo>
{
    private readonly GuildWindow m_guildWindow;
    private CommonHelpWindowControl? m_helpWindow;
    private PlayerDataSet.GuildMemberType m_myGuildType;
    private string m_myPlatformAccountId = "";

    /// <summary>
    /// The base class works on a window frame, so Within gives it one whose body is this page. It
    /// runs before the help button is added.
    /// </summary>
    internal GuildMemberListWindow(Flow page, GuildWindow window) : base(Within(page, window.Window), isSorted: true, perRow: 2)
    {
        m_guildWindow = window;
        page.Row("Foot").Button("Help", Texts.MES_INDEX_SKILLTREE_HELP_TITLE_00, icon: "glyph_help-circle", height: Sizes.SmallButton).OnClick.Add(OpenHelp);
    }

    protected override string NobodyText => Texts.GUILD_NOBODY;

    private GuildWindow.GuildInfo Info => m_guildWindow.m_guildInfo;

    public void initialize()
    {
        // Needed before UpdateList, which finds the player's own entry by this id.
        m_myPlatformAccountId = Game.m_myStatus.GetPlatformAccountId();
        BeginAnew();
        UpdateList();
    }

    /// <summary>The members, or who is online, have changed.</summary>
    public void UpdateList()
    {
        // Rebuilding comes before drawing, because the header's count and the rows are taken from
        // m_itemList.
        InitAccountList();
        DispAccountList();
    }

    public override void InitAccountList()
    {
        InitAccountList(PlayerAccountListSort.SortListType.FRIEND, PlayerAccountListSort.eSortType.ONLINE);
        m_itemList.AddRange(m_guildWindow.m_guildInfoWindow.memberList);
        // The own role is read from the same list as the others' roles, so menus compare like with
        // like. If the player is not in the list, the last known role stays.
        if (m_itemList.Find(member => member.platformAccountId == m_myPlatformAccountId) is { } me)
        {
            m_myGuildType = me.memberType;
        }
    }

    public override void DispAccountList()
    {
        const int Title = 3812;
        UpdateListHeaderTitle(Title, m_itemList.Count, Info.memberMax);
        base.DispAccountList();
    }

    /// <summary>
    /// Questions and the help opened from this page stand under popupRoot, which is why they are
    /// looked for in addition to the base's own dialogs.
    /// </summary>
    public override bool IsOpenedDialog() => base.IsOpenedDialog() || m_guildWindow.popupRoot.Children.Any(static popup => popup.Active);

    /// <summary>The first line of the text is its title.</summary>
    public void OpenHelp()
    {
        // Splits at the first line break only: "A", "B" and "C" on three lines give the title "A"
        // and a text of "B" and "C". Without a break the array has one entry, which then serves as
        // both title and text.
        string[] help = FormatTextCodeToUICode.ConvertToUICode(Texts.MES_INDEX_GUILD_MEMBER_LIST_MASTER_HELP).Split('\n', count: 2);
        m_helpWindow = Popups.Open<CommonHelpWindowControl>(m_guildWindow.popupRoot, CommonHelpWindowControl.Path, Sizes.WindowDepth);
        m_helpWindow.Open(Texts.MES_INDEX_SKILLTREE_HELP_TITLE_00, help[0], help[^1], CommonHelpWindowControl.Transition.Scale, isMask: true,
            () => ZQUITools.DestroyGameObject(m_helpWindow));
    }

    protected override PlayerAccountListItem MakeItem(Flow row)
    {
        var item = new GuildMemberListItem(row);
        // Not kept here, but ShowItem fetches it again from the row's node and relies on finding
        // it.
        _ = new FriendItem(item);
        return item;
    }

    /// <summary>
    /// Searches in the text the row shows, so both the character's and the account's name can be
    /// found.
    /// </summary>
    protected override string FilteredText(MemberInfo player) => DisplayName(player);

    /// <summary>
    /// Goes by the account's name, although the row begins with the character's.
    /// </summary>
    protected override int SortByName(MemberInfo a, MemberInfo b) => CompareNames(a.accountName, b.accountName);

    /// <summary>Those on the player's channel first, those who are away last.</summary>
    protected override int SortByOnline(MemberInfo a, MemberInfo b)
    {
        return Rank(a).CompareTo(Rank(b));

        // Gives 0 for the same channel, 1 for another and 2 for offline. Being offline is tested
        // first, so otherChannel has no weight for those who are away.
        static int Rank(MemberInfo member) => !member.isOnline ? 2 : member.otherChannel ? 1 : 0;
    }

    protected override void ShowItem(PlayerAccountListItem item, MemberInfo player)
    {
        // Holds because MakeItem makes every row of this list as a GuildMemberListItem.
        var row = (GuildMemberListItem)item;
        string name = DisplayName(player);
        row.SetData(player.characterId, name, player.characterNameId, player.platformAccountId, player.platformViewId, isBlocked: false,
            player.isOnline ? PlayerAccountListItem.OnlineState.On : PlayerAccountListItem.OnlineState.Off);
        row.Node.Get<FriendItem>()!.Init(name, player.accountName, player.isOnline);
        row.Info = !player.isOnline ? Texts.GUILD_OFFLINE : player.otherChannel ? Texts.GUILD_OTHER_CHANNEL : "";
        row.FundLabel = UIUtility.GetNumberInsertCommma(player.totalFundPoint);
        // A time of 0 counts as not known. In that case, and for those online, the label is hidden
        // and emptied, so a row used before shows no old time.
        bool tellsLogin = !player.isOnline && player.latestLoginTime != 0;
        row.ActiveLastLogin(tellsLogin);
        row.LastLogin = tellsLogin ? LastLogin(player.latestLoginTime) : "";
        SetCommands(row, player);
        row.SetClickEvent(() => OpenMenu(row));
    }

    /// <summary>A page has no frame of its own: it stands in the window's.</summary>
    private static WindowFrame Within(Flow page, WindowFrame window) =>
        new() { Root = window.Root, Title = window.Title, Header = window.Header, Footer = window.Footer, Body = page };

    /// <summary>
    /// An online member Ann with account Bob reads "Ann[Bob]". For those offline the name of the
    /// character last used takes the first place.
    /// </summary>
    private static string DisplayName(MemberInfo member) =>
        $"{(member.isOnline ? member.characterName : member.lastLoginCharecterName)}[{member.accountName}]";

    private static string LastLogin(long seconds)
    {
        // The value counts seconds in Unix time. The parts are written without leading zeros, so
        // hour 7, minute 4, second 9 reads "7:4:9".
        DateTime time = Utilzq3d.FromUnixTime(seconds);
        return $"LAST:{time.Year}/{time.Month}/{time.Day} {time.Hour}:{time.Minute}:{time.Second}";
    }
}
