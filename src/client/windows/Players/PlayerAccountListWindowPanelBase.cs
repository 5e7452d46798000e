using System.Collections;

namespace yxMobile;

/// <summary>The base of the windows that list other players: a filter, a sort bar, a count, a menu for each player, and the report dialog.</summary>
/// <typeparam name="T">What the window knows of a player.</typeparam>
public abstract class PlayerAccountListWindowPanelBase<T> : WindowView, PlayerAccountListItem.IEventListener where T : class
{
    protected const int MenuDepth = 100;

    private const float RevealDelay = 0.1f;
    private const int LongestFilter = 32, TileHeight = 56;

    /// <summary>Beside its scroll bar.</summary>
    private const int ListWidth = 932 - 2 * (Sizes.WindowInside + Sizes.Hair) - Sizes.Small - Sizes.ScrollBar;

    /// <summary>What the filter and the sort bar leave of <see cref="m_itemList"/>, in the order of the screen.</summary>
    private readonly List<T> _shown = [];

    private readonly WaitingFlame _waiting;
    private bool m_initialized;
    private PlayerAccountListItemMenu? _menu;

    /// <param name="window">Of the window itself, or of one page in it.</param>
    /// <param name="isSorted">It has a sort bar.</param>
    /// <param name="perRow">How many players stand side by side.</param>
    protected PlayerAccountListWindowPanelBase(WindowFrame window, bool isSorted, int perRow = 3) : base(window)
    {
        Flow bar = window.Body.Row("Bar");
        m_filterInput = (ZQUIInput)bar.TextField("Filter", "", LongestFilter);
        bar.IconButton("StartFilter", "glyph_magnify", size: Sizes.SmallButton).OnClick.Add(StartFilterInput);
        m_sort = isSorted ? new PlayerAccountListSort(bar.Row("Sort").Wide(360)) : null;
        Flow room = window.Body.Pile("Room").Grow();
        m_wrapContent = room.Tiles<T>("Players", row =>
        {
            PlayerAccountListItem item = MakeItem(row.On(Ground.Row));
            item.Owner = this;
            return player => ShowItem(item, player);
        }, (ListWidth + Sizes.SlotGap) / perRow - Sizes.SlotGap, TileHeight);
        _waiting = room.Put(room.Node.Waiting()).Aligned(Pivot.Centre);
        _waiting.SetShown(false);
    }

    public IReportViolatorRecvMessageObserver? ReportObserver { get; set; }

    public PlayerAccountReportDialog? ReportDialog
    {
        get => field.Live() ? field : null;
        private set;
    }

    /// <summary>Keys then write, and do not steer.</summary>
    public bool isFocus_FilterInput => m_filterInput.IsSelected;

    /// <summary>All players of the list, before the filter. The window fills it after <see cref="InitAccountList()"/> has emptied it.</summary>
    protected List<T> m_itemList { get; } = [];

    protected IReadOnlyList<T> ShownItems => _shown;

    protected ZQUIInput m_filterInput { get; }

    protected PlayerAccountListSort? m_sort { get; }

    protected ItemList<T> m_wrapContent { get; }

    /// <summary>Covers the list while the server is asked for it.</summary>
    protected bool m_screenMask
    {
        get => _waiting.Node.Active;
        set
        {
            _waiting.SetShown(value);
            m_wrapContent.SetShown(!value);
        }
    }

    protected virtual string InputFilterDefaultName => Texts.MES_INDEX_PLAYER_ACCOUNT_LIST_FILTER_DEFAULT_ACCOUNT;

    /// <summary>Says why the list is empty when no filter is set.</summary>
    protected abstract string NobodyText { get; }

    public override bool CheckFocus() => !IsOpenedDialog() && !isFocus_FilterInput;

    /// <summary>A dialog or a menu lies over the list.</summary>
    public virtual bool IsOpenedDialog() => ReportDialog is not null || _menu.Live();

    /// <returns>False closes the window.</returns>
    public bool KeyEventProceed(MultiKeyInput keys) => ReportDialog?.KeyEventProceed(keys) ?? true;

    /// <summary>Fills the list anew from where its players are kept.</summary>
    public abstract void InitAccountList();

    /// <summary>Shows the list as it is now. Keys begin at its first player; after a change they, and what is scrolled to, stay where they are.</summary>
    public virtual void DispAccountList()
    {
        if (m_wrapContent.Items == _shown)
        {
            Select();
            m_wrapContent.Refresh();
        }
        else
        {
            OnChangedFilterInput();
            Run(DelayDispAccountList());
        }
    }

    public void StartFilterInput() => m_filterInput.IsSelected = true;

    public void OnChangedFilterInput()
    {
        Select();
        m_wrapContent.Show(_shown);
    }

    public void OpenStatusWindow(int nCharacterID, bool isBlocked, bool isOnline) =>
        Game.openPlayerStatusWindow(nCharacterID, forcedOffline: isBlocked || !isOnline);

    public void OpenStatusWindowOffline(string platformAccountId, string platformViewId) =>
        Game.openPlayerStatusWindowOffline(platformAccountId, platformViewId);

    /// <summary>The next list begins at its first player, and without a filter.</summary>
    protected void BeginAnew()
    {
        m_filterInput.Value = "";
        m_wrapContent.Show([]);
    }

    /// <summary>The first time it also wires the filter and the sort bar, whose settings then stay.</summary>
    protected void InitAccountList(PlayerAccountListSort.SortListType sortListType, PlayerAccountListSort.eSortType initSortType)
    {
        if (!m_initialized)
        {
            m_initialized = true;
            m_filterInput.placeHolder = InputFilterDefaultName;
            m_filterInput.SubmitOnLeave = true;
            m_filterInput.OnChange.Set(OnChangedFilterInput);
            m_filterInput.OnSubmit.Set(InitAccountListKeyNavigations);
            m_sort?.Init(sortListType, initSortType, isLow: false);
            m_sort?.OnClickSortTypeItem(OnChangedFilterInput);
            m_sort?.AddOnClickReverse(OnChangedFilterInput);
        }
        m_itemList.Clear();
    }

    /// <summary>Builds the row of a player; the base has a name and a remark.</summary>
    protected virtual PlayerAccountListItem MakeItem(Flow row) => new(row, isTile: true);

    /// <summary>Fills a row, with its menu and its click.</summary>
    protected abstract void ShowItem(PlayerAccountListItem item, T player);

    /// <summary>The text in which the filter looks.</summary>
    protected abstract string FilteredText(T player);

    /// <summary>As readers look for them: capitals count only between names that are else equal.</summary>
    protected static int CompareNames(string a, string b) =>
        string.Compare(a, b, StringComparison.OrdinalIgnoreCase) is not 0 and var order ? order : string.CompareOrdinal(a, b);

    /// <summary>Players of equal rank keep their order.</summary>
    protected virtual int SortByName(T a, T b) => 0;

    protected virtual int SortByOnline(T a, T b) => 0;

    /// <param name="msgIdx">The number of the text.</param>
    protected void UpdateListHeaderTitle(int msgIdx, int displayCount, int displayCountMax) =>
        Window.Title!.Text = $"{Util.getGameMessage(msgIdx)} {displayCount} / {displayCountMax}";

    protected void OpenMenu(PlayerAccountListItem item)
    {
        _menu = item.OpenMenu(Window.Root, MenuDepth);
        _menu.Closed = () => m_wrapContent.Chosen = -1;
    }

    /// <summary>The caller opens it. When it ends, the list is filled anew.</summary>
    protected PlayerAccountReportDialog CreatePlayerAccountReportDialog()
    {
        ZQUITools.DestroyGameObject(ReportDialog);
        PlayerAccountReportDialog dialog = ReportDialog = PlayerAccountReportDialog.Create(Window.Root);
        dialog.m_closeAction = () =>
        {
            ZQUITools.DestroyGameObject(dialog);
            ReportDialog = null;
            InitAccountList();
        };
        return dialog;
    }

    /// <summary>The new list appears a moment after its window, and then takes the keys.</summary>
    private IEnumerator DelayDispAccountList()
    {
        m_wrapContent.SetShown(false);
        yield return Wait.RealSeconds(RevealDelay);
        m_wrapContent.SetShown(!m_screenMask);
        InitAccountListKeyNavigations();
    }

    /// <summary>Filters and sorts. A lone blank filters nothing.</summary>
    private void Select()
    {
        string part = m_filterInput.Value is " " or "\u3000" ? "" : m_filterInput.Value;
        _shown.Clear();
        foreach (T player in m_itemList)
        {
            if (part.Length == 0 || FilteredText(player).Contains(part, StringComparison.Ordinal))
            {
                _shown.Add(player);
            }
        }
        Sort();
        m_wrapContent.EmptyText = m_itemList.Count == 0 ? NobodyText : Texts.PLAYERS_NO_SUCH_NAME;
    }

    private void Sort()
    {
        if (m_sort is null)
        {
            return;
        }
        Comparison<T> order = (PlayerAccountListSort.eSortType)m_sort.SortTypeIndex == PlayerAccountListSort.eSortType.NAME ? SortByName : SortByOnline;
        T[] sorted = [.. _shown.Order(Comparer<T>.Create(m_sort.IsLow ? (a, b) => order(b, a) : order))];
        _shown.Clear();
        _shown.AddRange(sorted);
    }

    private void InitAccountListKeyNavigations() => Window.Focus.First = m_wrapContent.Node.GetBelow<ZQUIKeyNavigation>()?.Node;
}
