using static yxMobile.CVendorWindow;

namespace yxMobile;

/// <summary>The windows in which the player buys from a vendor and sells to one.</summary>
public abstract partial class ShopWindow_Base : ItemTradeView
{
    protected const int AboveNumber = 900;

    protected readonly ShopDialog_ItemList m_ItemList;

    /// <summary>The money that is not shown by the first purse.</summary>
    protected readonly Flow m_kxWidget;

    /// <summary>The entries that the list shows, filtered and in order.</summary>
    protected List<ItemDataSet> m_LeftWindow_ItemList = [];

    private readonly WindowBase_1 m_BaseWindow;
    private readonly Label m_kxNum, _slots;
    private readonly SHOP_TRANSACTION _transaction;

    protected ShopWindow_Base(Node root, SHOP_TRANSACTION transaction, string sign)
        : base(root, sign, static tools => new(tools, offersOtherJobs: false))
    {
        _transaction = transaction;
        (_, m_kxNum) = Window.Header.Purse("Kx", "sign_gem");
        m_kxWidget = m_kxNum.Node.GetAbove<Flow>()!;
        (Sprite coin, Label money) = Window.Header.Purse("Money", "sign_money");
        Window.HasBack = true;
        Window.CloseButton!.SetShown(false);
        m_BaseWindow = root.Add(new WindowBase_1 { BackButton = Window.BackButton, Money = money, MoneyIcon = coin });
        _slots = _tools.Text("Slots", tone: Tone.Second);
        m_ItemList = new(_listColumn, this);
    }

    /// <summary>Whether the shop gives or takes the items.</summary>
    public enum SHOP_TRANSACTION
    {
        BUY, SELL
    }

    public VendorType VendorType { get; protected set; }

    public List<ShopDialog_ItemList.ListData> ListDataList => m_ItemList.ListDataList;

    /// <summary>Shows the details of an item.</summary>
    public abstract void ItemClick(ItemDataSet? item);

    public void ItemCntUpdate() => _slots.Text = $"{Game.getItemUsedSlotNum()} / {Game.getItemSlotMax()}";

    public void MoneyUpdate()
    {
        m_BaseWindow.SetMoney(GetBuyGoldCnt());
        m_BaseWindow.SetMoneyCurrencyType(VendorMoney.Of(VendorType).Currency);
        m_kxNum.Text = UIUtility.GetNumberInsertCommma(Game.m_myStatus.m_miniKxPoint.m_paid);
    }

    /// <summary>How much the player has of the money that this vendor takes.</summary>
    public long GetBuyGoldCnt() => VendorMoney.Of(VendorType).Held(Game);

    protected override void Started()
    {
        base.Started();
        m_BaseWindow.BackAction = OnClickBack;
        m_ItemList.InfoUpdateAction = ItemClick;
        FocusSet(true);
    }

    /// <summary>The first filling, once the kind of vendor is known.</summary>
    protected void Prepare(string title, string hint)
    {
        SetTexts(title, hint);
        m_sort.Init(sortIndex: 0, isLow: false, baseItemData: null);
        m_LeftWindow_ItemList = CreateDataList();
        ItemCntUpdate();
        MoneyUpdate();
    }

    protected override void FocusChosen() => m_ItemList.FocusChosen();

    protected override void OnClickSortType()
    {
        m_LeftWindow_ItemList = m_sort.Operator.Sort(m_LeftWindow_ItemList, m_sort.IsLow);
        ItemListUpdate();
    }

    protected override void OnClickSortReverse()
    {
        m_LeftWindow_ItemList.Reverse();
        ItemListUpdate();
    }

    protected void ItemListUpdate() => m_ItemList.ItemListUpdate(m_LeftWindow_ItemList, _transaction, VendorType);

    private void OnClickBack()
    {
        if (Focus)
        {
            FocusSet(false);
            m_BaseWindow.Close();
        }
    }
}
