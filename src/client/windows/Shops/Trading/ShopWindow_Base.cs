using static yxMobile.CVendorWindow;
using static yxMobile.ItemCategory;

namespace yxMobile;

/// <summary>
/// The windows in which the player buys and sells: money, a list with filter and order, and the details of what is chosen. The layout is
/// here; what happens with the items is the matter of the two windows.
/// </summary>
public abstract partial class ShopWindow_Base : WindowView
{
    protected const int AbovePopups = 120, AboveNumber = 1000;

    private const int DetailWidth = 480, AboveField = 100, AboveList = 100;

    protected readonly WindowBase_1 m_BaseWindow;
    protected readonly ItemWindowSort m_sort;
    protected readonly ShopDialog_ItemList m_ItemList;
    protected readonly Node m_popupRoot;
    protected readonly InfoBrokerRightWindowBase m_nonInfo;
    protected readonly InfoBrokerEpuipWindow m_equipInfo;
    protected readonly InfoBrokerItemWindow m_itemInfo;

    /// <summary>What is done with the items stands here, at the right of the lowest row.</summary>
    protected readonly Flow m_actionFooter;
    protected readonly Button m_additionalButton;

    /// <summary>The money that is not shown by the first purse.</summary>
    protected readonly Flow m_kxWidget;

    /// <summary>The entries that the list shows, filtered and in order.</summary>
    protected List<ItemDataSet> m_LeftWindow_ItemList = [];

    private readonly WindowKeys _keys;
    private readonly Sprite _moneySign;
    private readonly Label _money, m_kxNum, _slots, m_nonSelectText;
    private readonly Button m_filterButton;
    private readonly ItemWindow_Dialog_Filter m_FilterDialog;
    private readonly SHOP_TRANSACTION _transaction;

    protected ShopWindow_Base(Node root, SHOP_TRANSACTION transaction, string sign) : base(root.Window("", WindowSize.Large, sign))
    {
        _transaction = transaction;
        _keys = new(root.Child("Window")!);
        m_popupRoot = root.Add("Popups");
        (_, m_kxNum) = Window.Header.Purse("Kx", "sign_gem");
        m_kxWidget = m_kxNum.Node.GetAbove<Flow>()!;
        (_moneySign, _money) = Window.Header.Purse("Money", "sign_money");
        Window.HasBack = true;
        Window.CloseButton!.SetShown(false);
        m_BaseWindow = root.Add(new WindowBase_1 { BackButton = Window.BackButton, Money = _money, MoneyIcon = _moneySign });

        (Flow left, Flow detail) = Window.Body.ListAndDetail(detailWidth: DetailWidth);
        Flow tools = left.Row("Tools", Sizes.Small);
        m_sort = new(tools);
        m_filterButton = tools.Button("Filter", Texts.BAG_FILTER, icon: "glyph_filter-variant", height: Sizes.SmallButton);
        _slots = tools.Text("Slots", tone: Tone.Second);
        m_ItemList = new(left, this);

        Flow panes = detail.Pile("Panes").Grow();
        m_nonInfo = InfoBrokerRightWindowBase.Empty(panes, "");
        m_nonSelectText = m_nonInfo.widget.Node.Child("Hint")!.Get<Label>()!;
        m_equipInfo = new(panes, m_popupRoot) { m_enableButtonAction = EnableButtons };
        m_itemInfo = new(panes);
        m_equipInfo.widget.SetShown(false);
        m_itemInfo.widget.SetShown(false);

        Window.Footer.High(Sizes.Button).Hints((DisplayKeyCode.KEY_SELECT, Texts.HINT_CHOOSE), (DisplayKeyCode.KEY_CLEAR, Texts.HINT_BACK));
        m_additionalButton = Window.Footer.Button("Extras", Texts.BAG_EXTRAS, icon: "glyph_anvil");
        m_additionalButton.SetShown(false);
        m_actionFooter = Window.Footer.Row("Actions", Sizes.BetweenButtons);
        m_FilterDialog = ItemWindow_Dialog.Create(m_popupRoot, static node => new ItemWindow_Dialog_Filter(node));
    }

    /// <summary>Whether the shop gives or takes the items.</summary>
    public enum SHOP_TRANSACTION
    {
        BUY, SELL
    }

    /// <summary>The window takes input: no dialog is up and no answer is awaited.</summary>
    public bool Focus { get; private set; }

    public VendorType VendorType { get; protected set; }

    public List<ShopDialog_ItemList.ListData> ListDataList => m_ItemList.ListDataList;

    protected static GameDataSet m_iGDS => Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET);

    protected static CSEManager Sounds => Services.Get<CSEManager>(INSTANCEID.SE_MANAGER);

    /// <summary>What fits into the category, in the order of the list.</summary>
    public static List<ItemDataSet> GetFilteredItem(eCategoryType category, List<ItemDataSet> list) => category == eCategoryType.POTION
        ? list.FindAll(static item => item.isCategoryUse() && !item.isPointItem()) // the bag's automatic entries are nothing to trade
        : ItemWindowControl_New.GetFilteredItem(category, list);

    /// <summary>All that the window works on, before the filter. The list is the caller's.</summary>
    public abstract List<ItemDataSet> CreateDataList();

    /// <summary>The player chose a category.</summary>
    public abstract void OnClickFilter(eCategoryType category);

    /// <summary>Shows the details of an item.</summary>
    public abstract void ItemClick(ItemDataSet? item);

    public override bool CheckFocus()
    {
        foreach (Node popup in m_popupRoot.Children)
        {
            if (popup.Active)
            {
                return false;
            }
        }

        return Focus && base.CheckFocus();
    }

    public void FocusSet(bool value)
    {
        Focus = value;
        _keys.Enable(value);
    }

    public void EnableButtons(bool enable) => _keys.EnableClicks(enable);

    public void ItemCntUpdate() => _slots.Text = $"{m_iGDS.m_itemUsedSlotNum} / {m_iGDS.m_itemSlotMax}";

    public void MoneyUpdate()
    {
        m_BaseWindow.SetMoney(GetBuyGoldCnt());
        m_kxNum.Text = UIUtility.GetNumberInsertCommma(GetHaveMKxCnt());
        m_BaseWindow.SetMoneyCurrencyType(VendorMoney.Of(VendorType).Currency);
    }

    /// <summary>How much the player has of the money that this vendor takes.</summary>
    public long GetBuyGoldCnt() => VendorMoney.Of(VendorType).Held(m_iGDS);

    /// <summary>Opens the list of values that reinforcement can add.</summary>
    public void OnClickAdditional(ItemDataSet? item)
    {
        if (item is null || !Focus || ZQUITools.OpenPrefab(m_popupRoot, Template.Find(ReinforceAdditionalParamListWindow.Path), once: true, addDepth: AboveList)
            ?.Get<ReinforceAdditionalParamListWindow>() is not { } list)
        {
            return;
        }

        Hold(true);
        list.Init(item);
        list.SetResultEndCallback(() => Hold(false));
    }

    protected static T? Create<T>(string path) where T : Component => ZQUITools.OpenPrefab(null, Template.Find(path), addDepth: AboveField)?.Get<T>();

    protected override void Started()
    {
        m_BaseWindow.BackAction = OnClickBack;
        m_FilterDialog.OnClickFilter = OnClickFilter;
        m_filterButton.OnClick.Add(OnClickFilterOpen);
        m_sort.OnClickSortTypeItem(OnClickSortType);
        m_sort.AddOnClickReverse(OnClickSortReverse);
        m_ItemList.InfoUpdateAction = ItemClick;
        FocusSet(true);
    }

    protected override void Destroyed() => m_equipInfo.DestroyRelease();

    /// <summary>The first filling, once the kind of vendor is known.</summary>
    protected void Prepare(string title, string hint)
    {
        Window.Title!.Text = title;
        m_nonSelectText.Text = hint;
        m_sort.Init(dispOther: false, sortIndex: 0, isLow: false, baseItemData: null);
        m_LeftWindow_ItemList = CreateDataList();
        ItemCntUpdate();
        MoneyUpdate();
        _keys.Reset();
    }

    /// <summary>Brings the pane for this item, or the empty one.</summary>
    protected void ShowInfo(ItemDataSet? item)
    {
        InfoBrokerRightWindowBase shown = item is null ? m_nonInfo : item.isCategoryEquip() ? m_equipInfo : m_itemInfo;
        foreach (InfoBrokerRightWindowBase pane in new[] { m_nonInfo, m_equipInfo, m_itemInfo })
        {
            Run(pane == shown ? pane.FadeIn() : pane.FadeOut());
        }

        m_additionalButton.SetShown(item?.isCategoryEquip() == true);
        if (shown == m_equipInfo)
        {
            m_equipInfo.InfoUpdate(item!);
        }
        else if (shown == m_itemInfo)
        {
            m_itemInfo.InfoUpdate(item!);
        }
    }

    protected void OnClickSortType()
    {
        m_LeftWindow_ItemList = m_sort.Operator.Sort(m_LeftWindow_ItemList, m_sort.IsLow);
        ItemListUpdate();
    }

    protected void ItemListUpdate() => m_ItemList.ItemListUpdate(m_LeftWindow_ItemList, _transaction, VendorType);

    /// <summary>While it is held, a second click does nothing.</summary>
    protected void Hold(bool held)
    {
        FocusSet(!held);
        EnableButtons(!held);
    }

    private static long GetHaveMKxCnt() => m_iGDS.m_myStatus.m_miniKxPoint.m_paid;

    private void OnClickSortReverse()
    {
        m_LeftWindow_ItemList.Reverse();
        ItemListUpdate();
    }

    private void OnClickBack()
    {
        if (Focus)
        {
            FocusSet(false);
            m_BaseWindow.Close();
        }
    }

    private void OnClickFilterOpen()
    {
        if (!Focus)
        {
            return;
        }

        m_FilterDialog.init(CreateDataList(), GetFilteredItem,
            _transaction == SHOP_TRANSACTION.BUY ? ItemWindow_Dialog_Filter.COUNT_TYPE.TYPE_CNT : ItemWindow_Dialog_Filter.COUNT_TYPE.ITEM_CNT);
        FocusSet(false);
        Run(m_FilterDialog.open(() => FocusSet(true)));
    }
}
