/*
 * Lists the other players found in the chat log, one row each, and opens the report dialog for a
 * chosen one. InitAccountList takes one copy of the log, reduces it to speakers and draws them
 * through DispAccountList. That same copy goes along with a report, so list and report rest on the
 * same lines. Register files the builder under Path, by which the window layer asks for the view.
 */
using System.Runtime.CompilerServices;
using static yxMobile.PlayerAccountListItem;

namespace yxMobile;

/// <summary>The other players whose lines stand in the chat panel. For each a menu leads to the status, or to a report.</summary>
public sealed class ChatSpeakerListWindow : PlayerAccountListWindowPanelBase<LogData>, IEventListener
{
    public const string Path = "ChatSpeakerList/ChatSpeakerListWindow";
    public const int CHATSPEAKERLIST_DISPLAY_COUNT_MAX = 1000;

    private const int Heading = 2807;

    /// <summary>
    /// The whole copied log, with the player's own lines and those without a speaker; only
    /// m_itemList is filtered.
    /// </summary>
    private List<LogData> m_logList = [];

    private ChatSpeakerListWindow(Node root) : base(root.Window("", WindowSize.Medium, "sign_chat"), isSorted: false)
    {
    }

    protected override string InputFilterDefaultName => Texts.CHAT_SPEAKER_FILTER;

    protected override string NobodyText => Texts.CHAT_NO_SPEAKERS;

    /// <summary>The first line of each speaker other than the player.</summary>
    public static List<LogData> SpeakersOf(IEnumerable<LogData> lines, int myCharacterId) =>
        [.. lines.Where(line => line.m_talksCharacterId >= 1 && line.m_talksCharacterId != myCharacterId).DistinctBy(static line => line.m_talksCharacterId)];

    /// <summary>Takes the lines as they are now: later ones do not change the list.</summary>
    public override void InitAccountList()
    {
        InitAccountList(PlayerAccountListSort.SortListType.ACCOUNT, PlayerAccountListSort.eSortType.NAME);
        // Without a log panel this becomes an empty list, never null, so the steps below need no
        // check.
        m_logList = [.. MainScreen_LeftLogChat.Instance?.LogList ?? []];
        // With own id 7, lines by 5, 0, 7, 5 and 9 give two entries: the first line of 5 and that
        // of 9. Ids below 1 do not count as speakers.
        m_itemList.AddRange(SpeakersOf(m_logList, Game.m_myCharacterId));
        DispAccountList();
    }

    public override void DispAccountList()
    {
        // Done on each draw, so that the count in the header follows m_itemList.
        UpdateListHeaderTitle(Heading, m_itemList.Count, CHATSPEAKERLIST_DISPLAY_COUNT_MAX);
        base.DispAccountList();
    }

    public void OpenAccountReportDialog(int nCharacterID, string characterName, string characterNameId) =>
        CreatePlayerAccountReportDialog().Open(ReportObserver, nCharacterID, characterName, characterNameId, m_logList);

    /// <summary>
    /// The runtime calls this when the module is initialised. Without the attribute nothing here
    /// would register Path, and opening the window by it would find no template.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ChatSpeakerListWindow(root)));

    protected override void ShowItem(PlayerAccountListItem item, LogData player)
    {
        // Blocked and online states are fixed values here; they are not looked up for the player.
        item.SetData(player.m_talksCharacterId, player.m_name!, player.m_nameId!, isBlocked: false, OnlineState.On);
        item.SetMenuCommand(0, CommandType.PlayerStatus, isEnabled: true);
        item.SetMenuCommand(1, CommandType.Report, isEnabled: true);
        // The row shows the same text that FilteredText gives the base class, so the two cannot
        // drift apart.
        item.DisplayName = FilteredText(player);
        item.Info = "";
        item.SetClickEvent(() => OpenMenu(item));
    }

    protected override string FilteredText(LogData player) => $"{player.m_name} {player.m_nameId}";
}
