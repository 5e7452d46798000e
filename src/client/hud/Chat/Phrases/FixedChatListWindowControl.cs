/*
 * Runs the fixed-phrase window as a small state machine over WINDOW_MODE. CreateWindow opens it,
 * Init loads the phrases and targets, and from then on SetMode fills the item list for each step,
 * while the rows' Choose actions lead to the next. A phrase may be chosen directly or after a
 * detour through TARGET and TARGET_TEXT, which return to the same phrase category. SendAndLeave
 * sends the phrase's id with its replacement values and fades the window out, after which Close
 * reports the id to the owner. Chat mode is not kept here but read from Game.m_MainUI.
 */
using System.Runtime.CompilerServices;
using static yxMobile.CMessageWindow;
using static yxMobile.FixedChatListItem;

namespace yxMobile;

/// <summary>The window of fixed phrases: a category, perhaps somebody to name, then the phrase, which it sends in the present chat mode.</summary>
public sealed partial class FixedChatListWindowControl : WindowView
{
    public const string Path = "FixedChatList/FixedChatListWindow";
    /// <summary>
    /// The history shares its id space with the categories of the table, as both are keys of
    /// m_TextList.
    /// </summary>
    public const int CATEGORY_PAGE = 0, HISTRY_PAGE = 99;

    private readonly Label m_CategoryLabel, _listeners;
    private readonly Button m_ButtonTarget, m_ButtonAll, m_ButtonParty;
    private readonly ItemList<Entry> m_SelectTextGrid, m_ItemGrid;
    private List<CategoryData> m_categoryList = [];
    /// <summary>
    /// A lookup gives an empty sequence for an unknown id, so a category without phrases shows the
    /// empty text and does not throw.
    /// </summary>
    private ILookup<int, TextData> m_TextList = Array.Empty<TextData>().ToLookup(static _ => 0);
    private int m_TextCategoryId, m_TargetCategoryId;
    /// <summary>
    /// Set only when a phrase is sent; while it is null, Close reports 0.
    /// </summary>
    private TextData? m_SelectTextData;
    /// <summary>
    /// Kept when another phrase category is chosen; only ChooseTarget changes it, and null names
    /// nobody.
    /// </summary>
    private TargetData? m_SelectTargetData;
    private Action<int>? m_onClickCallback;

    private FixedChatListWindowControl(Node root) : base(root.Window(Texts.CHAT_PHRASES_TITLE, new(600, 680), "sign_chat"))
    {
        Flow head = Window.Body.Row("Choices"), category = head.Row("Category").On(Ground.Well).Padded(Sizes.Wide, 0).High(Sizes.Field).Grow();
        m_CategoryLabel = category.Text("Name", tone: Tone.Title).Grow();
        category.Glyph("Arrow", "glyph_chevron-down", Tone.Second);
        category.Clickable().OnClick.Add(OnBtnCategory);
        m_ButtonTarget = head.Button("Target", Texts.CHAT_PHRASES_TARGET, icon: "glyph_crosshairs-gps", height: Sizes.SmallButton);
        m_ButtonTarget.OnClick.Add(() => SetMode(WINDOW_MODE.TARGET));

        Flow lists = Window.Body.Pile("Lists").Grow();
        m_ItemGrid = List(lists, "Items");
        m_SelectTextGrid = List(lists.Column("CategoryPanel").On(Ground.Well).Grow(), "Categories");
        ShowPanel(false);

        _listeners = Window.Footer.Text("Listeners", style: TextStyle.Small).Grow().Aligned(Pivot.Left);
        _listeners.UseCodes = false;
        m_ButtonAll = ListenersButton("All", MESSAGETYPE_PUBLIC);
        m_ButtonParty = ListenersButton("Party", MESSAGETYPE_PARTY);
        Window.OnBack.Add(OnBtnBack);
        Window.OnClose.Add(OnBtnClose);
    }

    /// <summary>
    /// The order carries meaning. Back goes to the value before, so TARGET_TEXT leads to TARGET,
    /// CATEGORY_TEXT and CATEGORY in turn, and everything from SEND_CHAT on counts as leaving.
    /// </summary>
    public enum WINDOW_MODE
    {
        CATEGORY, CATEGORY_TEXT, TARGET, TARGET_TEXT, SEND_CHAT, WINDOE_OUT
    }

    public WINDOW_MODE m_mode { get; private set; }

    public string NowTargetText => m_SelectTargetData?.m_name ?? "";

    private static int MsgType => ChatModes.TypeOf(Game.m_MainUI.m_chatMode);

    private Node m_CategoryPanel => m_SelectTextGrid.Node.Parent!;

    private CategoryData? NowTextCategory => m_categoryList.Find(category => category.m_Id == m_TextCategoryId);

    private IEnumerable<TextData> NowTextDatas => m_TextList[m_TextCategoryId];

    private CategoryData? NowTargetCategory => m_TargetCategoryList.Find(category => category.m_Id == m_TargetCategoryId);

    /// <summary>
    /// The indexer throws for a category without a list, so TARGET_TEXT may be entered only through
    /// a category that has one; Categories() sends "nobody" straight to ChooseTarget.
    /// </summary>
    private List<TargetData> NowTargetDatas => m_tgtDataList[m_TargetCategoryId];

    /// <summary>
    /// Null when the prefab does not open or lacks this view, so callers must check.
    /// </summary>
    public static FixedChatListWindowControl? CreateWindow() =>
        ZQUITools.OpenPrefab(null, Template.Find(Path), addDepth: 100)?.Get<FixedChatListWindowControl>();

    /// <summary>A category is named by its first row; one without a name is not listed. The history comes last.</summary>
    public static List<CategoryData> MakeCategories(List<TextData> dataList) =>
    [
        .. dataList.DistinctBy(static row => row.m_categoryId).Select(static row => new CategoryData(row.m_categoryId, row.m_categoryName))
            .Append(new(HISTRY_PAGE, Texts.CHAT_PHRASES_RECENT)).Where(static category => category.m_Name.Length > 0).Distinct(),
    ];

    /// <param name="historyList">Ids of phrases, the most recent first.</param>
    public void Init(List<TextData> dataList, List<int> historyList)
    {
        List<TextData> phrases = dataList.FindAll(static row => row.m_eneble);
        // History ids that no longer match an enabled phrase drop out here. The order stays, and
        // the lookup keeps it too, so the latest phrase comes first on the history page.
        IEnumerable<TextData> history = historyList.Select(id => phrases.Find(row => row.m_id == id)).OfType<TextData>();
        // Takes the unfiltered table, because a category's name may stand in a head row that is
        // not itself a phrase.
        m_categoryList = MakeCategories(dataList);
        m_TextList = phrases.Select(static row => (Category: row.m_categoryId, Row: row))
            .Concat(history.Select(static row => (Category: HISTRY_PAGE, Row: row)))
            .ToLookup(static one => one.Category, static one => one.Row);
        LoadTargetList();
        ShowListeners();
        // Comes last, as it lists m_categoryList at once.
        SetMode(WINDOW_MODE.CATEGORY);
    }

    /// <param name="callback">Called when the window has gone, with the id of the phrase that was sent or 0.</param>
    public void SetOnClickCallback(Action<int> callback) => m_onClickCallback = callback;

    /// <summary>The soft key; the buttons of the window take the way back by themselves.</summary>
    public bool keyEventProceed(MultiKeyInput keys)
    {
        // The soft key is only checked in CATEGORY. With the category panel open it runs the back
        // action, which closes just the panel; otherwise it closes the window.
        if (m_mode == WINDOW_MODE.CATEGORY && GameDataSet.checkAndSet_SoftKey1())
        {
            (m_CategoryPanel.Active ? Window.OnBack : Window.OnClose).Run();
            ControlSounds.Play(CSEManager.JoyConSE.Cancel);
        }
        return true;
    }

    /// <summary>
    /// Runs when the module is loaded, so the template is known before CreateWindow looks it up.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new FixedChatListWindowControl(root)));

    private static ItemList<Entry> List(Flow into, string name)
    {
        ItemList<Entry> list = into.List<Entry>(name, static row => new FixedChatListItem(row).Show, Sizes.ShortRow);
        // A greyed row has no Choose, so picking it does nothing.
        list.Picked += static entry => entry.Choose?.Invoke();
        return list;
    }

    private void Fill(ItemList<Entry> list, IEnumerable<Entry> entries)
    {
        // Turns the entries into a list now, so lazy queries read the mode, category and target of
        // this moment. The rows must be shown before they are searched for the first one that can
        // take the focus; with none, First becomes null.
        list.Show([.. entries]);
        List<ZQUIKeyNavigation> rows = [];
        list.Node.CollectBelow(rows);
        Window.Focus.First = rows.Find(static row => row.CanFocus)?.Node;
    }

    private Button ListenersButton(string name, int msgType)
    {
        Button button = Window.Footer.Button(name, CMessageUI.TitleOf(msgType).Title, icon: "glyph_circle-outline", height: Sizes.SmallButton);
        // Changes the chat mode of the whole main screen, not just of this window, then redraws
        // the line and both icons from it.
        button.OnClick.Add(() =>
        {
            Game.m_MainUI.setChatMode(ChatModes.ModeOf(msgType));
            ShowListeners();
        });
        return button;
    }

    private void ShowListeners()
    {
        (_listeners.Text, _listeners.Colour) = (makePlaceHolderString(MsgType), CMessageUI.TitleOf(MsgType).Colour);
        // In a mode that is neither public nor party, such as a whisper, neither button is
        // checked.
        m_ButtonAll.SetIcon(MsgType == MESSAGETYPE_PUBLIC ? "glyph_check" : "glyph_circle-outline");
        m_ButtonParty.SetIcon(MsgType == MESSAGETYPE_PARTY ? "glyph_check" : "glyph_circle-outline");
    }

    private void SetMode(WINDOW_MODE mode)
    {
        if (m_mode >= WINDOW_MODE.SEND_CHAT)
        {
            return; // a click while the window leaves must not let it send again
        }
        // Must be set before ShowPanel and Categories(), which both read it: the first to decide
        // on the back button, the second to choose between phrase and target categories.
        m_mode = mode;
        ShowPanel(false);
        // Offered only if some phrase in this category has a wording with a target.
        m_ButtonTarget.SetShown(mode == WINDOW_MODE.CATEGORY_TEXT && NowTextDatas.Any(static row => row.m_TargetText.Length > 0));
        m_ButtonTarget.SetText(m_SelectTargetData is null ? Texts.CHAT_PHRASES_TARGET : Texts.CHAT_PHRASES_OTHER_TARGET);
        m_CategoryLabel.Text = Texts.CHAT_PHRASES_CATEGORY;
        m_ItemGrid.EmptyText = Texts.CHAT_PHRASES_NONE;
        switch (mode)
        {
            case WINDOW_MODE.CATEGORY:
                m_TextCategoryId = CATEGORY_PAGE;
                Fill(m_ItemGrid, Categories());
                break;
            case WINDOW_MODE.CATEGORY_TEXT:
                // Not null here: the id was chosen from m_categoryList, and the way through the
                // targets leaves it unchanged.
                m_CategoryLabel.Text = NowTextCategory!.m_Name;
                Fill(m_ItemGrid, NowTextDatas.Select(row => new Entry(Wording(row), () => SendAndLeave(row))));
                break;
            case WINDOW_MODE.TARGET:
                m_TargetCategoryId = 0;
                // Read again on each entry, since characters come and go while the window is open.
                LoadTargetList();
                Fill(m_ItemGrid, Categories());
                break;
            case WINDOW_MODE.TARGET_TEXT:
                m_CategoryLabel.Text = NowTargetCategory!.m_Name;
                Fill(m_ItemGrid, NowTargetDatas.Select(target => new Entry(target.m_name, () => ChooseTarget(target))));
                break;
        }
    }

    /// <summary>Of phrases or of targets, whichever is being chosen.</summary>
    private IEnumerable<Entry> Categories() => m_mode is WINDOW_MODE.TARGET or WINDOW_MODE.TARGET_TEXT
        ? m_TargetCategoryList.Select(category => m_tgtDataList.GetValueOrDefault(category.m_Id) switch
        {
            null => new Entry(category.m_Name, () => ChooseTarget(null)),
            [] => new Entry(category.m_Name, Choose: null),
            _ => new Entry(category.m_Name, () => ChooseTargetCategory(category.m_Id), LeadsOn: true),
        })
        : m_categoryList.Select(category => new Entry(category.m_Name, () => ChooseCategory(category.m_Id), LeadsOn: true));

    /// <summary>
    /// For display only; what is sent is built by getReplaceMsg. With the target Ann, "Hello [t]"
    /// reads "Hello Ann", while a phrase without a target wording keeps its plain text.
    /// </summary>
    private string Wording(TextData row) =>
        m_SelectTargetData is not null && row.m_TargetText.Length > 0 ? row.m_TargetText.Replace(TargetKey, NowTargetText) : row.m_NoTargetText;

    private void ChooseCategory(int id)
    {
        m_TextCategoryId = id;
        SetMode(WINDOW_MODE.CATEGORY_TEXT);
    }

    private void ChooseTargetCategory(int id)
    {
        m_TargetCategoryId = id;
        SetMode(WINDOW_MODE.TARGET_TEXT);
    }

    /// <summary>
    /// Null stands for nobody. The phrase category is still set, so its phrases are listed again in
    /// their new wording.
    /// </summary>
    private void ChooseTarget(TargetData? target)
    {
        m_SelectTargetData = target;
        SetMode(WINDOW_MODE.CATEGORY_TEXT);
    }

    /// <summary>
    /// The panel and the item list take turns. Back is offered when the panel is open or a step has
    /// been taken, so the first page has none.
    /// </summary>
    private void ShowPanel(bool open)
    {
        m_CategoryPanel.Active = open;
        m_ItemGrid.SetShown(!open);
        Window.HasBack = open || m_mode != WINDOW_MODE.CATEGORY;
    }

    private void OnBtnCategory()
    {
        if (!m_CategoryPanel.Active && m_mode < WINDOW_MODE.SEND_CHAT)
        {
            ShowPanel(true);
            Fill(m_SelectTextGrid, Categories());
        }
    }

    /// <summary>
    /// With the panel open the same mode is set again, which closes the panel and refills the list.
    /// Otherwise it goes one step back, and in CATEGORY it stays.
    /// </summary>
    private void OnBtnBack() => SetMode(m_CategoryPanel.Active || m_mode == WINDOW_MODE.CATEGORY ? m_mode : m_mode - 1);

    private void OnBtnClose()
    {
        if (m_mode != WINDOW_MODE.WINDOE_OUT)
        {
            // Set before the fade starts, so a second close during the fade is ignored and the
            // callback is set up once.
            m_mode = WINDOW_MODE.WINDOE_OUT;
            FadeTween.Begin(Node, Times.WindowClose, 0).OnFinished.Set(Close);
        }
    }

    private void Close()
    {
        m_onClickCallback?.Invoke(m_SelectTextData?.m_id ?? 0);
        UiRoot.Current?.Node.GetBelow<JoyConInformation>()?.ClearList();
    }

    private void SendAndLeave(TextData word)
    {
        // Sending is possible only from the phrase list. The mode moves on before the request goes
        // out, so a second click finds SEND_CHAT and does nothing.
        if (m_mode == WINDOW_MODE.CATEGORY_TEXT)
        {
            (m_SelectTextData, m_mode) = (word, WINDOW_MODE.SEND_CHAT);
            SendChatMessage(word);
            OnBtnClose();
        }
    }

    private void SendChatMessage(TextData word)
    {
        string replaceMsg = getReplaceMsg(word, m_SelectTargetData);
        // Taken before setChatMode() below, so the phrase goes to the type in force when it was
        // clicked.
        int type = MsgType;
        Game.m_MainUI.setChatMode(); // turns the log, and the panel with it, to where the phrase will come back
        switch (type)
        {
            // Whispers and guild messages also carry their partner, read from Game at this moment;
            // the default covers the types that need only the phrase, such as public and party.
            case MESSAGETYPE_TELL:
                Requests.clientTellFixedChatMessageIdRequest(
                    type, word.m_id, replaceMsg, Game.getTellCharacterId(), Game.getTellCharacterName(), Game.getTellCharacterNameId());
                break;
            case MESSAGETYPE_GUILD:
                Requests.clientGuildFixedChatMessageIdRequest(type, word.m_id, replaceMsg, Game.getGuildChatGuildId(), Game.getGuildChatGuildName());
                break;
            case MESSAGETYPE_CHANNEL:
                Requests.clientChannelFixedChatMessageIdRequest(type, word.m_id, replaceMsg);
                break;
            default:
                Requests.clientFixedChatMessageIdRequest(type, word.m_id, replaceMsg);
                break;
        }
    }
}
