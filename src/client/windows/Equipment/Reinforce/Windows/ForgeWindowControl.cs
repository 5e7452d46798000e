using RepairData = yxMobile.ReinforceWindowControl.RepairData;

namespace yxMobile;

/// <summary>
/// What the windows for reinforcing and refining share: a list at the left, first of the items to work on, then of materials; the chosen item and
/// what the choice will do at the right.
/// </summary>
public abstract partial class ForgeWindowControl : WindowView, ISortState
{
    private const int DetailWidth = 484;

    protected readonly Label m_selectBaseMessage;
    protected readonly Button m_footerButton;
    protected readonly ReinforceSelectedBaseItem m_selectedBaseItem;
    protected readonly ReinforceEquipSort m_sort;

    /// <summary>Below the selected item: what the choice gives and costs.</summary>
    protected readonly Flow m_footerObj;

    private readonly string _noItems;
    private readonly Flow _content, _base, _material, _tools, _detail;
    private readonly Sprite m_selectBaseImage;
    private readonly WaitingFlame m_loadingIndicator;
    private readonly List<Sprite> m_moneyIcons = [];
    private readonly Button _paramList, _help;
    private readonly AnswerWait _levels = new();
    private Action? m_backButtonCallback, m_closeButtonCallback;
    private CommonHelpWindowControl? m_commonHelpWindow;
    private ReinforceAdditionalParamListWindow? m_addParamListWindow;
    private ReinforceAdditionalResultWindow? m_addResultWindow;

    /// <param name="noItems">Why the list of items is empty.</param>
    protected ForgeWindowControl(Node root, string noItems) : base(root.Window("", WindowSize.Large, "sign_forge"))
    {
        _noItems = noItems;
        m_popupRoot = root.Add("Popups");
        _help = Window.Header.IconButton("BtnHelp", "glyph_help");

        Flow room = Window.Body.Pile("Room").Grow();
        m_loadingIndicator = room.Column("LoadingIndicator").Holding(Pivot.Centre).Node.Waiting();
        _content = room.Column("Content").Grow();
        (Flow left, _detail) = _content.ListAndDetail(detailWidth: DetailWidth);
        _tools = left.Row("Tools", Sizes.Small);
        m_sort = new(_tools);
        m_filterButton = new(_tools);
        Flow lists = left.Pile("Lists").Grow();
        m_baseItems = lists.List<RepairData>("BaseItems", BuildBaseRow);
        m_baseItems.Picked += OnClickBaseItem;
        m_materialItems = lists.List<RepairData>("Materials", BuildMaterialRow);
        m_materialItems.EmptyText = Texts.FORGE_NO_MATERIALS;
        m_materialItems.Picked += ClickMaterial;

        Flow panes = _detail.Pile("Panes").Grow();
        _base = panes.Column("SelectItem").Grow();
        (m_selectBaseImage, m_selectBaseMessage) = _base.SayNothingChosen("");
        _material = panes.Column("SelectedBaseItem", Sizes.Small).Grow();
        m_selectedBaseItem = _material.Node.Add(new ReinforceSelectedBaseItem(_material, m_popupRoot));
        _material.Line();
        m_footerObj = _material.Column("Footer", Sizes.Hair);

        Window.Footer.High(Sizes.Button).Hints((DisplayKeyCode.KEY_SELECT, Texts.HINT_CHOOSE), (DisplayKeyCode.KEY_CLEAR, Texts.HINT_BACK));
        _paramList = Window.Footer.Button("BtnParamList", Texts.FORGE_LIST);
        m_footerButton = Window.Footer.Button("Execute", Texts.MES_INDEX_REINFORCE_WINDOW_TITLE, ButtonKind.Yes);
        Window.HasBack = true;
    }

    /// <summary>The window's title, and that of its second step.</summary>
    protected string m_selectBaseTitle { get; set; } = "";

    protected string m_selectMaterialTitle { get; set; } = "";

    /// <summary>Dialogs of the window hang here. While one is open the window takes no input.</summary>
    protected Node m_popupRoot { get; }

    public Node popupRoot => m_popupRoot;

    public ReinforceWindowControl.Mode mode { get; private set; }

    /// <summary>Null before one is chosen, and when it has left the bag.</summary>
    public ItemDataSet? selectedItem => m_selectedBaseItem.GetItemDataSet();

    public bool isPopupWindowOpen => m_commonHelpWindow?.IsOpen == true || IsFiltering || Result is not null || m_popupRoot.Children.Any(static popup => popup.Active);

    /// <summary>Garments are paid for in Kx, and have no classes.</summary>
    protected bool IsForGarments => mode is ReinforceWindowControl.Mode.REINFORCE_DRESS_UP or ReinforceWindowControl.Mode.REFINE_DRESS_UP;

    protected long Funds => IsForGarments ? Game.m_myStatus.miniKxPoint.total : Game.m_myStatus.miniKorb.total;

    /// <summary>Waits for an answer, or shows it.</summary>
    protected ForgeResultController? Result { get => field.Live() ? field : null; private set; }

    public override bool CheckFocus() => !isPopupWindowOpen;

    public void SetBackButtonCallback(Action callback) => m_backButtonCallback = callback;

    public void SetCloseButtonCallback(Action callback) => m_closeButtonCallback = callback;

    /// <summary>The levels of the chosen item have come. The window may have given them up, or be another one than asked for them.</summary>
    public void TakeLevels()
    {
        if (_levels.End())
        {
            ChooseMaterials();
        }
    }

    public void SetReinforceBonusTable(int[] table) => m_selectedBaseItem.bonusList = table;

    protected static T? Open<T>(string path) where T : ForgeWindowControl =>
        ZQUITools.OpenPrefab(null, Template.Find(path), addDepth: Sizes.WindowDepth)?.Get<T>();

    /// <summary>The player is done with the shown list: back to the first one, or out of the window.</summary>
    protected abstract void OnClickBack();

    protected abstract void OnClickExecute();

    /// <summary>The second step begins: to choose materials for the item.</summary>
    protected abstract void ChooseMaterials();

    /// <returns>The second title and the text of the help.</returns>
    protected abstract (string Title, string Text) Help();

    protected void Init(ReinforceWindowControl.Mode shownMode, string picture)
    {
        mode = shownMode;
        m_selectBaseImage.SpriteName = picture;
        m_moneyIcons.ForEach(coin => coin.SpriteName = IsForGarments ? "ICO_MONEY_MINIKX" : "ICO_MONEY_KORB");
        Window.OnBack.Add(OnClickBack);
        Window.OnClose.Add(GoAway);
        _help.OnClick.Add(OnClickHelp);
        _paramList.OnClick.Add(OnClickParamList);
        m_footerButton.OnClick.Add(OnClickExecute);
        SetExecutable(false);
        InitSortHandlers();
    }

    /// <summary>A line for a price, with the coin that the window takes.</summary>
    protected Label AddCost(Flow lines)
    {
        Flow line = lines.Row("Cost", Sizes.Small);
        line.Text("Caption", Texts.FORGE_COST, tone: Tone.Second).Grow();
        m_moneyIcons.Add(line.Icon("Coin", size: Sizes.SmallCoin));
        return line.Text("Value", style: TextStyle.Strong with { Weight = 900 });
    }

    protected void GoBack() => m_backButtonCallback?.Invoke();

    protected void GoAway() => m_closeButtonCallback?.Invoke();

    protected void SetExecutable(bool can) => m_footerButton.IsEnabled = can;

    /// <summary>The server is asked for the levels of the chosen item. Without them there are no materials to show.</summary>
    /// <param name="back">To the list of items, when no answer comes.</param>
    protected void AwaitLevels(Action back)
    {
        ShowLoading(true);
        _levels.Begin(late: () =>
        {
            back();
            CommonMessageDialog.Tell(m_popupRoot, Texts.MES_INDEX_SP_02715);
        });
    }

    /// <param name="hasTitle">The second step stands in the title.</param>
    protected void ShowBaseView(bool hasTitle)
    {
        ShowPanes(isBase: true, hasTitle);
        _tools.SetShown(true);
        m_selectedBaseItem.HideExtras();
        InitSort();
        InitFilter();
        m_baseItemList = UpdateList();
        ShowBaseItems();
        SetExecutable(false);
    }

    /// <summary>The first list comes back from where it went.</summary>
    protected void SlideBack() => _detail.Node.SlideIn(-1);

    /// <param name="slides">The pane comes in from the side.</param>
    /// <param name="isSorted">False for a list that the caller shows.</param>
    protected void ShowMaterialView(bool slides, bool isSorted = true)
    {
        ShowPanes(isBase: false, hasTitle: true);
        _tools.SetShown(isSorted);
        m_selectedMaterialItemList.Clear();
        if (isSorted)
        {
            InitSort();
        }

        InitFilter();
        m_selectedBaseItem.Init(mode);
        if (isSorted)
        {
            ShowMaterials(UpdateList());
        }

        if (slides)
        {
            _detail.Node.SlideIn(1);
        }
    }

    /// <summary>Asks the player; the yes goes on.</summary>
    protected T OpenPopup<T>(string path) where T : Component => Popups.Open<T>(m_popupRoot, path, Sizes.WindowDepth);

    /// <summary>Waits for the answer to a request that has just been sent.</summary>
    protected T Await<T>(string path, Action onEnd, Action onError) where T : ForgeResultController
    {
        SaveStateSort(); // the list that follows the result begins with the stored order
        T result = OpenPopup<T>(path);
        result.SetResultEndCallback(onEnd);
        result.SetNetworkErrorCallback(onError);
        m_selectedBaseItem.ClearExtras();
        Result = result;
        return result;
    }

    /// <param name="before">Null after a reinforcement, which only adds.</param>
    protected void ShowExtras(IReadOnlyList<CReinforceWindow.ReinforceExtPrm> extras, List<ItemDataSet.DispEquipReinforceExtParam>? before, Action onEnd)
    {
        m_addResultWindow = OpenPopup<ReinforceAdditionalResultWindow>(ReinforceAdditionalResultWindow.Path);
        m_addResultWindow.Init(extras, before);
        m_addResultWindow.SetResultEndCallback(onEnd);
    }

    protected override void Frame() => Result?.Proceed();

    protected override void Destroyed() => _levels.End();

    private void ShowLoading(bool isLoading)
    {
        m_loadingIndicator.Node.Parent!.Active = isLoading;
        _content.SetShown(!isLoading);
    }

    private void ShowPanes(bool isBase, bool hasTitle)
    {
        ShowLoading(false);
        Window.Title!.Text = hasTitle ? $"{m_selectBaseTitle} › {m_selectMaterialTitle}" : m_selectBaseTitle;
        m_baseItems.SetShown(isBase);
        m_materialItems.SetShown(!isBase);
        _base.SetShown(isBase);
        _material.SetShown(!isBase);
        _paramList.SetShown(!isBase);
        m_footerButton.SetShown(!isBase);
    }

    private void OnClickHelp()
    {
        m_commonHelpWindow ??= Popups.Open<CommonHelpWindowControl>(Node, CommonHelpWindowControl.Path, Sizes.WindowDepth);
        (string title, string text) = Help();
        m_commonHelpWindow.Open(Texts.MES_INDEX_STATALLOCATION_HELP_TITLE_00, title, text, CommonHelpWindowControl.Transition.VScale, isMask: true, onClosed: null);
    }

    private void OnClickParamList()
    {
        if (selectedItem is { } item && !m_addParamListWindow.Live())
        {
            m_addParamListWindow = OpenPopup<ReinforceAdditionalParamListWindow>(ReinforceAdditionalParamListWindow.Path);
            m_addParamListWindow.Init(item);
        }
    }
}
