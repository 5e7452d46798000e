namespace yxMobile;

/// <summary>A list of items in which a click asks how many are meant.</summary>
[Spare]
public sealed class SaleWindow_SaleItemLIst
{
    private const int AbovePanel = 1000;

    private readonly RightWindow_Non m_RightWindow_Non;
    private readonly ItemList<ItemDataSet> m_ItemList;

    /// <summary>The number window stands above it.</summary>
    private readonly Node _popups;

    public SaleWindow_SaleItemLIst(Flow column, Flow panes, Node popups)
    {
        _popups = popups;
        m_RightWindow_Non = new(panes);
        m_ItemList = column.List<ItemDataSet>("Sale", static row => new ItemWindowVrItem(row).SetItemData);
        m_ItemList.Picked += ItemCntDialog;
    }

    /// <summary>Gets a copy of the item that holds just so many, and the number.</summary>
    public Action<ItemDataSet, int>? UpdateAction { get; set; }

    public void ListUpdate(IReadOnlyList<ItemDataSet> items) => m_ItemList.Show(items);

    public System.Collections.IEnumerator FadeIn() => m_RightWindow_Non.FadeIn();

    public System.Collections.IEnumerator FadeOut() => m_RightWindow_Non.FadeOut();

    private void ItemCntDialog(ItemDataSet item)
    {
        NumSelectWindow number = Popups.Open<NumSelectWindow>(_popups, NumSelectWindow.Path, AbovePanel);
        number.init(null, item.nMaxStackCnt, min: 0, count =>
        {
            Scene.Destroy(number.Node);
            if (count >= 0)
            {
                ItemDataSet some = item.Clone();
                (some.nStackCnt, some.nItemNum) = item.isStackable() ? (count, item.nItemNum) : (item.nStackCnt, count);
                UpdateAction?.Invoke(some, count);
            }
        });
    }
}
