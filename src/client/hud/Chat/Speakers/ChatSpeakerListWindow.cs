using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The other players whose lines stand in the chat panel. For each a menu leads to the status, or to a report.</summary>
public sealed class ChatSpeakerListWindow : WindowView
{
    public const string Path = "ChatSpeakerList/ChatSpeakerListWindow";
    public const int CHATSPEAKERLIST_DISPLAY_COUNT_MAX = 1000;

    private const int Heading = 2807, FilterHint = 2772, MenuDepth = 100;

    private readonly TextInput _filter;
    private readonly ItemList<LogData> _list;
    private List<LogData> m_logList = [], _speakers = [];
    private Node? _menu;

    private ChatSpeakerListWindow(Node root) : base(root.Window("", new(640, 620), "sign_chat"))
    {
        _filter = Window.Body.TextField("Filter", InputFilterDefaultName, ChatText.LongestName);
        _filter.OnChange.Add(OnChangedFilterInput);
        _filter.OnSubmit.Add(InitAccountListKeyNavigations);
        _list = Window.Body.List<LogData>("Speakers", static row =>
        {
            row.Glyph("Sign", "glyph_account", Tone.Second);
            Label name = row.Text("Name").Grow();
            name.UseCodes = false;
            row.Glyph("More", "glyph_dots-horizontal", Tone.Second);
            return speaker => name.Text = ShownName(speaker);
        }, Sizes.Button);
        _list.Picked += OpenMenu;
    }

    public IReportViolatorRecvMessageObserver? ReportObserver { get; set; }

    public PlayerAccountReportDialog? ReportDialog
    {
        get => field.Live() ? field : null;
        private set;
    }

    private static string InputFilterDefaultName => Util.getGameMessage(FilterHint);

    private static GameDataSet m_iGDS => Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET);

    /// <summary>The first line of each speaker other than the player.</summary>
    public static List<LogData> SpeakersOf(IEnumerable<LogData> lines, int myCharacterId) =>
        [.. lines.Where(line => line.m_talksCharacterId >= 1 && line.m_talksCharacterId != myCharacterId).DistinctBy(static line => line.m_talksCharacterId)];

    public override bool CheckFocus() => !IsOpenedDialog() && !_filter.IsSelected;

    public bool IsOpenedDialog() => ReportDialog is not null || _menu.Live();

    /// <summary>Takes the lines as they are now: later ones do not change the list.</summary>
    public void InitAccountList()
    {
        m_logList = [.. MainScreen_LeftLogChat.Instance?.LogList ?? []];
        _speakers = SpeakersOf(m_logList, m_iGDS.m_myCharacterId);
        DispAccountList();
    }

    /// <returns>False closes the window.</returns>
    public bool KeyEventProceed(MultiKeyInput keys) => ReportDialog?.KeyEventProceed(keys) ?? true;

    public void OpenAccountReportDialog(int characterId, string name, string nameId)
    {
        ZQUITools.DestroyGameObject(ReportDialog);
        ReportDialog = PlayerAccountReportDialog.Create(Node);
        ReportDialog?.m_closeAction = CloseReportDialog;
        ReportDialog?.Open(ReportObserver, characterId, name, nameId, m_logList);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ChatSpeakerListWindow(root)));

    private static string ShownName(LogData speaker) => $"{speaker.m_name} {speaker.m_nameId}";

    private void DispAccountList()
    {
        Window.Title!.Text = $"{Util.getGameMessage(Heading)} {_speakers.Count} / {CHATSPEAKERLIST_DISPLAY_COUNT_MAX}";
        OnChangedFilterInput();
        InitAccountListKeyNavigations();
    }

    private void OnChangedFilterInput()
    {
        string part = _filter.Value is " " or "\u3000" ? "" : _filter.Value;
        _list.EmptyText = _speakers.Count == 0 ? Texts.CHAT_NO_SPEAKERS : Texts.CHAT_NO_SUCH_SPEAKER;
        _list.Show(_speakers.FindAll(speaker => ShownName(speaker).Contains(part, StringComparison.Ordinal)));
    }

    private void InitAccountListKeyNavigations()
    {
        ZQUIKeyNavigation? first = _list.Node.GetBelow<ZQUIKeyNavigation>();
        Window.Focus.First = first?.Node;
        first?.SetFocus();
    }

    private void CloseReportDialog()
    {
        ZQUITools.DestroyGameObject(ReportDialog);
        ReportDialog = null;
        InitAccountList();
    }

    private void OpenMenu(LogData speaker)
    {
        _menu = Node.Add("ItemMenu");
        _menu.Panel(Node.Get<Panel>()!.Depth + MenuDepth);
        WindowFrame menu = _menu.Dialog("glyph_account", ButtonKind.Plain);
        menu.Header.Text("Name", ShownName(speaker), TextStyle.Title).UseCodes = false;
        Command("PlayerStatus", Texts.CHAT_SPEAKER_STATUS, ButtonKind.Plain, "glyph_account",
            () => m_iGDS.openPlayerStatusWindow(speaker.m_talksCharacterId, forcedOffline: false, fPartyWindow: false));
        Command("Report", Texts.CHAT_SPEAKER_REPORT, ButtonKind.Danger, "glyph_alert",
            () => OpenAccountReportDialog(speaker.m_talksCharacterId, speaker.m_name!, speaker.m_nameId!));
        menu.Footer.Button("CloseMenu", Texts.CHAT_SPEAKER_CLOSE, ButtonKind.Paper).Cancels().OnClick.Add(CloseMenu);

        void Command(string name, string text, ButtonKind kind, string glyph, Action run) =>
            menu.Body.Row($"{name}Row").Button(name, text, kind, glyph).Grow().OnClick.Add(() =>
            {
                CloseMenu();
                run();
            });
    }

    private void CloseMenu()
    {
        Scene.Destroy(_menu);
        _list.Chosen = -1;
    }
}
