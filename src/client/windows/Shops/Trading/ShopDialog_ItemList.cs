using static yxMobile.CVendorWindow;
using static yxMobile.ShopWindow_Base;

namespace yxMobile;

/// <summary>The list of a shop. The first click on an item shows it, a second one buys it or takes it into the sale.</summary>
public sealed class ShopDialog_ItemList
{
    private readonly ShopWindow_Base _owner;
    private readonly ItemList<ItemDataSet> m_Grid;
    private readonly List<ShopVrItem> m_VrItemList = [];
    private SHOP_TRANSACTION m_transaction;
    private VendorType _vendor;

    public ShopDialog_ItemList(Flow column, ShopWindow_Base owner)
    {
        _owner = owner;
        m_Grid = column.List<ItemDataSet>("Items", BuildRow);
        m_Grid.Picked += Click;
    }

    /// <summary>What was clicked last; null after each change of the list.</summary>
    public ItemDataSet? SelectItem { get; private set; }

    /// <summary>Gets what is clicked for the first time.</summary>
    public Action<ItemDataSet>? InfoUpdateAction { get; set; }

    /// <summary>How much of each item is to be sold. Rows come and go while the list is scrolled; these stay.</summary>
    public List<ListData> ListDataList { get; } = [];

    public string EmptyText
    {
        set => m_Grid.EmptyText = value;
    }

    public void ResetList() => ListDataList.Clear();

    public void ItemListUpdate(List<ItemDataSet> list, SHOP_TRANSACTION transaction, VendorType vtype)
    {
        (SelectItem, m_transaction, _vendor) = (null, transaction, vtype);
        m_Grid.Show([.. list]);
        m_Grid.ScrollTo(0);
        _owner.BeginAtFirstRow(m_Grid);
    }

    /// <summary>Shows the rows anew, with the amounts that are to be sold.</summary>
    public void Refresh() => m_Grid.Refresh();

    /// <summary>Shows an entry as the chosen one. The next click on its row still counts as the first.</summary>
    public void Mark(ItemDataSet item) => m_Grid.Chosen = m_Grid.Items.ToList().FindIndex(entry => entry.lItemId == item.lItemId);

    /// <summary>Who plays by mouse goes on where the list is scrolled to.</summary>
    public void FocusChosen() => m_Grid.GiveKeys(m_Grid.Chosen, scrolls: EventCamera.Scheme == Scheme.Controller);

    private Action<ItemDataSet> BuildRow(Flow row)
    {
        m_VrItemList.RemoveAll(static old => !old.IsLive);
        var item = new ShopVrItem(row, _owner);
        m_VrItemList.Add(item);
        return entry => item.SetShopData(entry, m_transaction, _vendor);
    }

    private void Click(ItemDataSet entry)
    {
        bool isSame = m_transaction == SHOP_TRANSACTION.BUY ? SelectItem?.nItemSrcId == entry.nItemSrcId : SelectItem?.lItemId == entry.lItemId;
        SelectItem = entry;
        if (isSame)
        {
            m_VrItemList.Find(row => row.IsLive && row.item == entry)?.OnClickedCheckBox();
        }
        else
        {
            InfoUpdateAction?.Invoke(entry);
        }
    }

    /// <summary>How much of one item is to be sold.</summary>
    public sealed class ListData(long itemId)
    {
        public long m_itemId => itemId;

        /// <summary>0 for an item that stays.</summary>
        public int m_checkBoxNum;
    }
}
