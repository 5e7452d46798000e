/*
 * Acts as owner and listener of an ItemWindowControl. The constructor creates the view, registers
 * itself, fills header, footer and filter, and ends by showing the equipment. After that the
 * footer icons call Show, which refills the list, while the listener methods switch between list
 * and detail, close the view, or only add a word to Heard. Category and Heard let a caller see
 * what was chosen and reported.
 */
using util;
using yxMobile;

namespace Scenes.Items;

/// <summary>An owner for the older view of the bag, which no menu opens: it fills the view and does what the view reports.</summary>
internal sealed class OlderBag : CItemSimpleWindow.ItemSimpleClickListener
{
    private readonly GameDataSet _game;

    public OlderBag(GameDataSet game)
    {
        _game = game;
        View = ItemWindowControl.CreateWindow()!;
        View.listener = this;
        View.m_itemHeaderControl.setItemNum(game.getItemUsedSlotNum(), game.getItemSlotMax());
        (int Id, string Name)[] categories =
        [
            (CItemSimpleWindow.ITEM_CATEGORY_EQUIP, Text("BAG_EQUIPMENT")), (CItemSimpleWindow.ITEM_CATEGORY_DRESSUP, Text("BAG_DRESS_UP")),
            (CItemSimpleWindow.ITEM_CATEGORY_POTION, Text("BAG_POTIONS")), (CItemSimpleWindow.ITEM_CATEGORY_SELL, Texts.ITEM_SELL),
        ];
        // The position in the array is also the footer place, so the four categories take places 0
        // to 3.
        foreach ((int index, (int id, string name)) in categories.Index())
        {
            View.m_itemFooterControl.setIcon(index, id, name, game.m_itemSimpleWindow.getItemNum(id), Show);
        }

        // This id reaches Show like a category would, and Show tells it apart there.
        View.m_itemFooterControl.setIcon(index: 7, ItemFooterIcon.Filter, "", batchNum: -1, Show);
        View.m_itemFooterControl.setFilterLabel("", Text("BAG_FILTER"));
        Filter.Window.Header.Node.Child("Title")!.Get<Label>()!.Text = Text("BAG_FILTER");
        Filter.setIcon(0, CItemSimpleWindow.ITEM_FILTER_ALL, Text("BAG_ALL"), batchNum: 9, disp: true);
        Filter.setIcon(1, 1, Text("BAG_EQUIPMENT"), batchNum: 0, disp: true);
        // Comes last because it moves the cursor over the footer icons set up above.
        Show(CItemSimpleWindow.ITEM_CATEGORY_EQUIP);
    }

    public ItemWindowControl View { get; }

    /// <summary>
    /// Searches inactive nodes as well, because the filter is filled here before Show has turned it
    /// on.
    /// </summary>
    private ItemFilterControl Filter => View.Node.GetBelow<ItemFilterControl>(inactiveToo: true)!;

    public int Category { get; private set; }

    public List<string> Heard { get; } = [];

    public void OnClickBack()
    {
        View.Window.HasBack = false;
        View.setActiveItemList();
    }

    public void OnClickClose()
    {
        View.release();
        Scene.Destroy(View.Node);
    }

    /// <summary>
    /// The number must belong to an item the game holds, as a null result fails at its name.
    /// OnClickBack undoes the switch to the detail page made here.
    /// </summary>
    public void OnClickList(long itemNo)
    {
        ItemDataSet item = _game.findItemDataSet(itemNo)!;
        ItemInfoControl page = View.m_itemInfoControl;
        (page.itemId, page.itemName) = (itemNo, item.getName());
        View.Window.HasBack = true;
        View.setActiveItemInfo();
        // The model is handed over for each item, but its window is turned on only for equipment.
        View.m_charaRenderWindow.dispEnable = item.isCategoryEquip();
        View.m_charaRenderWindow.setViewModel(item);
    }

    public void OnFlickNextPage(int index) => OnClickList(View.m_vrItemListControl.getItemId(index));

    public void OnClickItemUse(long itemId, bool isOpenDialog) => Heard.Add("use");

    public void OnClickEquip(long itemId) => Heard.Add("equip");

    public void OnClickRegistFinished(int switchNo, int no, int registId) => Heard.Add("shortcut");

    public void OnClickLock(long itemId, bool check) => Heard.Add("lock");

    public void OnClickGmDel(long itemId, string name) => Heard.Add("delete");

    public void OnSellFinished(DialogWindow.Status status) => Heard.Add($"{status}");

    private static string Text(string label) => Util.getGameMessageFromLabel(label);

    private void Show(int category)
    {
        bool sells = category == CItemSimpleWindow.ITEM_CATEGORY_SELL;
        // Returns before Category is touched, so the filter opens over the list of the category
        // chosen last.
        if (category == ItemFooterIcon.Filter)
        {
            Filter.dispEnable = true;
            Filter.dispCursor(CItemSimpleWindow.ITEM_FILTER_ALL);
            return;
        }

        Category = category;
        View.m_itemFooterControl.dispCursor(category);
        View.dispSellButton = View.m_itemHeaderControl.dispSellKorb = sells;
        View.m_vrItemListControl.reset();
        // Selling lists unlocked items with no equip points, whatever their category. Otherwise
        // the constant is shifted down by eight bits to compare it with the item's own number:
        // 0x200, for example, would match category 2.
        foreach (ItemDataSet item in ItemWindowControl_New.CreateDataList().Where(item => sells ? !item.IsItemLock() && item.getEquipPoint() == 0 : item.nCategory == category >> 8))
        {
            View.m_vrItemListControl.addItem(item.lItemId, checkBoxFlag: sells);
        }

        View.m_vrItemListControl.addItem();
        View.ShowSelection();
    }
}
