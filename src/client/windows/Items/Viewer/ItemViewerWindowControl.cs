/*
 * Shows a list of items with the chosen one's details beside it, and lets the list be filtered,
 * sorted, reversed and edited through the footer buttons. CreateWindow builds the window from its
 * template, then InitData hooks up the handlers and hands over the first list; later lists come
 * through SetItemList. A new list runs through OnClickFilter, OnClickBaseSortType and
 * ItemListUpdate, which ends by clearing the choice through InfoUpdate. Filter and sort settings
 * are kept in Game, not in the window. Closing by button works only in State.Select and ends in
 * release, which fades out and then calls Closed.
 */
using System.Runtime.CompilerServices;
using static yxMobile.ItemCategory;

namespace yxMobile;

/// <summary>The item viewer: the list at the left, the chosen item at the right, and below what a game master can do with the list.</summary>
public sealed partial class ItemViewerWindowControl : WindowView
{
    public const string Path = "ItemViewer/ItemViewerWindow";

    private const int DetailWidth = 480;

    private readonly WindowTweenAnim m_Tweener;
    private readonly EquipSort m_sort;
    private readonly ItemList<ItemDataSet> m_Grid;
    private readonly InfoBrokerRightWindowBase m_NonInfo;
    private readonly ItemViewerInfo_Equip m_EquipInfo;
    private readonly ItemViewerInfo_Item m_ItemInfo;
    private readonly ItemWindow_Dialog_Filter m_FilterDialog;
    private readonly Label m_dispItemNum;
    private readonly Button m_additionalButton;
    private readonly Node m_popupRoot;
    /// <summary>
    /// The first is the list as handed in, where each filtering starts; the second is what is
    /// shown, filtered and in its present order.
    /// </summary>
    private List<ItemDataSet> m_orgItemDataList = [], m_itemDataList = [];
    private State m_state;
    private int m_itemListMax;

    private ItemViewerWindowControl(Node root) : base(root.Window(Texts.VIEWER_TITLE, WindowSize.Large, "sign_bag"))
    {
        m_popupRoot = DepthStep.Layer(root, "Popups", 0); // what opens there lies over the figure
        m_Tweener = root.Fading();
        m_dispItemNum = Window.Header.Text("Count", "--/--", tone: Tone.Second).Aligned(Pivot.Centre);
        (Flow left, Flow detail) = Window.Body.ListAndDetail(detailWidth: DetailWidth);
        Flow tools = left.Row("Tools", Sizes.Small);
        m_sort = new(tools, offersOtherJobs: false);
        tools.Button("Filter", Texts.BAG_FILTER, icon: "glyph_filter-variant", height: Sizes.SmallButton).OnClick.Add(OnClickFilterOpen);
        m_Grid = left.List<ItemDataSet>("Items", static row => new ItemViewerVrItem(row).SetItemData);
        m_Grid.EmptyText = Texts.VIEWER_EMPTY;

        Flow panes = detail.Pile("Panes").Grow();
        m_NonInfo = InfoBrokerRightWindowBase.Empty(panes, Texts.MES_INDEX_ITEM_WINDOW_INFO_MENU_SHOW_DOJA);
        m_EquipInfo = new(panes, m_popupRoot);
        m_ItemInfo = new(panes);
        // Leaves the empty pane as the one in view until InfoUpdate first chooses.
        m_EquipInfo.widget.SetShown(false);
        m_ItemInfo.widget.SetShown(false);
        m_FilterDialog = ItemWindow_Dialog.Create(m_popupRoot, static node => new ItemWindow_Dialog_Filter(node));
        m_additionalButton = AddAction("Extras", Texts.BAG_EXTRAS, OnClickAdditionalParamButton);
        AddAction("Clear", Texts.VIEWER_CLEAR, TapClearList);
        AddAction("Stock", Texts.VIEWER_STOCK, TapGetStockInfoButton);
        AddAction("AddNft", Texts.VIEWER_ADD_NFT, TapAddUgcNftItemIdButton);
        AddAction("AddGroup", Texts.VIEWER_ADD_GROUP, TapAddGroupItemButton);
        AddAction("AddOwned", Texts.VIEWER_ADD_OWNED, TapAddOwnedButton);
        AddAction("AddItem", Texts.VIEWER_ADD, TapAddItemButton, ButtonKind.Yes);
        m_additionalButton.IsEnabled = false;
    }

    public enum State
    {
        Start, Init, LoadInfo, Select
    }

    /// <summary>
    /// Null while nothing is chosen, which is the case again after each filtering, sorting or
    /// reversal.
    /// </summary>
    public ItemDataSet? SelectItem { get; private set; }

    /// <summary>Runs once it has faded out.</summary>
    public Action? Closed { private get; set; }

    public static ItemViewerWindowControl? CreateWindow() =>
        ZQUITools.OpenPrefab(null, Template.Find(Path), addDepth: Sizes.WindowDepth)?.Get<ItemViewerWindowControl>();

    /// <summary>
    /// Withheld while the sort list is open or a child of m_popupRoot is active, so a popup placed
    /// elsewhere would not take the focus from the window.
    /// </summary>
    public override bool CheckFocus() => base.CheckFocus() && !m_sort.IsOpenSortTypeList && m_popupRoot.Children.All(static popup => !popup.Active);

    /// <summary>
    /// Call it once for each window: it adds handlers to Picked and OnClose, and a second call
    /// would add them again.
    /// </summary>
    public void InitData(List<ItemDataSet> list, int itemListMax)
    {
        m_sort.Init(dispOther: true, Game.ItemSortType, Game.ItemSortDir, baseItemData: null);
        m_sort.OnClickSortTypeItem(OnClickBaseSortType);
        m_sort.AddOnClickReverse(OnClickBaseReverse);
        m_FilterDialog.OnClickFilter = OnClickFilter;
        m_Grid.Picked += InfoUpdate;
        Window.OnClose.Add(OnClickClose);
        // Before this, OnClickClose returns at once and Frame skips CheckInputText.
        m_state = State.Select;
        SetItemList(list, itemListMax);
    }

    public void SetItemList(List<ItemDataSet> list, int itemListMax)
    {
        (m_orgItemDataList, m_itemListMax) = (list, itemListMax);
        OnClickFilter(Game.ItemFilterType);
    }

    /// <summary>A category without items gives way to all of them.</summary>
    public void OnClickFilter(eCategoryType type)
    {
        m_itemDataList = ItemTradeView.GetFilteredItem(type, m_orgItemDataList);
        Game.ItemFilterType = type;
        if (m_itemDataList.Count == 0)
        {
            Game.ItemFilterType = eCategoryType.ALL;
            // A copy, because OnClickBaseReverse turns m_itemDataList round in place and would
            // otherwise reorder m_orgItemDataList with it.
            m_itemDataList = [.. m_orgItemDataList];
        }

        OnClickBaseSortType();
    }

    public void OnClickFilterOpen()
    {
        m_FilterDialog.init(m_orgItemDataList, ItemTradeView.GetFilteredItem, ItemWindow_Dialog_Filter.COUNT_TYPE.ITEM_CNT, Game.ItemFilterType);
        // An active dialog gets the fresh data from init but is not opened a second time.
        if (!m_FilterDialog.Node.Active)
        {
            Run(m_FilterDialog.open(null));
        }
    }

    public void OnClickBaseSortType()
    {
        // Sorts only what the filter left, so OnClickFilter has to end here for its result to be
        // shown.
        ItemListUpdate(m_sort.Operator.Sort(m_itemDataList, m_sort.IsLow));
        (Game.ItemSortType, Game.ItemSortDir) = (m_sort.SortTypeIndex, m_sort.IsLow);
    }

    public void OnClickBaseReverse()
    {
        // No new sort: the shown order is turned round as it stands, so items that sort alike
        // change places too.
        m_itemDataList.Reverse();
        ItemListUpdate(m_itemDataList);
        Game.ItemSortDir = m_sort.IsLow;
    }

    /// <summary>First what lies over the window, then the window itself.</summary>
    public void OnClickClose()
    {
        // After release the state is Start, so another click during the fade cannot begin a second
        // one and call Closed twice.
        if (m_state != State.Select)
        {
            return;
        }

        if (m_FilterDialog.IsOpen)
        {
            m_FilterDialog.Close();
        }
        else if (m_EquipInfo.skillInfoWindow.Live())
        {
            m_EquipInfo.skillInfoWindow.OnClickedCloseButton();
        }
        else
        {
            release();
        }
    }

    public void release()
    {
        // Set before the fade begins, since the window still gets frames and clicks while it runs.
        m_state = State.Start;
        Run(m_Tweener.FadeOut(() => Closed?.Invoke()));
    }

    public void OnClickAdditionalParamButton()
    {
        if (SelectItem is not null)
        {
            ZQUITools.OpenPrefab(m_popupRoot, Template.Find(ReinforceAdditionalParamListWindow.Path), once: true, addDepth: Sizes.WindowDepth)
                ?.Get<ReinforceAdditionalParamListWindow>()?.Init(SelectItem);
        }
    }

    /// <summary>
    /// Runs when the module loads, so the template is known before CreateWindow looks for it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ItemViewerWindowControl(root)));

    protected override void Frame()
    {
        if (m_state == State.Select)
        {
            CheckInputText();
        }
    }

    protected override void Destroyed() => m_EquipInfo.DestroyRelease();

    private void ItemListUpdate(List<ItemDataSet> list)
    {
        m_itemDataList = list;
        m_Grid.Show(list);
        // Counts what is shown, not what was handed in: 40 items of which 12 pass the filter, with
        // a maximum of 300, give "12 / 300".
        m_dispItemNum.Text = $"{list.Count} / {m_itemListMax}";
        // The item chosen before may be missing from the new list, so the choice is dropped.
        InfoUpdate(null);
    }

    private void InfoUpdate(ItemDataSet? item)
    {
        SelectItem = item;
        InfoBrokerRightWindowBase shown = item is null ? m_NonInfo : item.isCategoryEquip() ? m_EquipInfo : m_ItemInfo;
        // Goes through all three panes, so that the one shown before fades out whichever it was.
        foreach (InfoBrokerRightWindowBase pane in (ReadOnlySpan<InfoBrokerRightWindowBase>)[m_NonInfo, m_EquipInfo, m_ItemInfo])
        {
            Run(pane == shown ? pane.FadeIn() : pane.FadeOut());
        }

        m_additionalButton.IsEnabled = shown == m_EquipInfo;
        if (shown == m_EquipInfo)
        {
            // The item cannot be null here, because null has already led to m_NonInfo.
            m_EquipInfo.InfoUpdate(item!);
        }
        else if (shown == m_ItemInfo)
        {
            m_ItemInfo.InfoUpdate(item!);
        }
    }

    private Button AddAction(string name, string text, Action click, ButtonKind kind = ButtonKind.Plain)
    {
        Button button = Window.Footer.Button(name, text, kind, height: Sizes.TouchLeast);
        button.OnClick.Add(click);
        return button;
    }
}
