/*
 * Shows a grid of category cards with their counts and reports the one that is clicked. The owner
 * calls init before open, passing the list and the function that filters it, then receives the
 * choice through OnClickFilter. The dialog changes no list itself. A click also closes it, which
 * ends the base class's wait in Action.
 */
using System.Collections;
using static yxMobile.ItemCategory;

namespace yxMobile;

/// <summary>Lets the player choose a category of items, and tells how many each has.</summary>
public sealed class ItemWindow_Dialog_Filter : ItemWindow_Dialog
{
    private const int Width = 560, Columns = 3;

    private readonly ItemWindow_Dialog_FilterIcon[] m_FilterIconList;
    private readonly Button m_button;

    public ItemWindow_Dialog_Filter(Node root) : base(root.Dialog("glyph_filter-variant", ButtonKind.Plain, Width))
    {
        Window.Header.Text("Title", Texts.BAG_FILTER, TextStyle.Button);
        Flow grid = Window.Body.Grid(Columns, "Categories", Sizes.Base);
        m_FilterIconList =
        [
            new(grid, eCategoryType.ALL, Texts.BAG_ALL, "sign_bag"),
            new(grid, eCategoryType.EQUIP_ALL, Texts.BAG_EQUIPMENT, IconOf(GuiImageIndex.IMAGE_NO.MENU_ICON_EQUIP)),
            new(grid, eCategoryType.DRESS_UP, Texts.BAG_DRESS_UP, IconOf(GuiImageIndex.IMAGE_NO.MENU_ICON_SMARTITEM)),
            new(grid, eCategoryType.POTION, Texts.BAG_POTIONS, IconOf(GuiImageIndex.IMAGE_NO.MENU_ICON_POTION)),
            new(grid, eCategoryType.USE, Texts.BAG_USEFUL, IconOf(GuiImageIndex.IMAGE_NO.MENU_ICON_USEFULITEM)),
            new(grid, eCategoryType.ETC, Texts.BAG_OTHERS, IconOf(GuiImageIndex.IMAGE_NO.MENU_ICON_NORMALITEM)),
        ];
        foreach (ItemWindow_Dialog_FilterIcon icon in m_FilterIconList)
        {
            // The loop variable is new in each round, so each handler keeps its own card. Close
            // only sets a flag; the fade-out starts later, when Action sees it, and so after
            // OnClickFilter has returned.
            icon.Button.OnClick.Add(() =>
            {
                OnClickFilter?.Invoke(icon.m_categoryType);
                Close();
            });
        }

        m_button = AddCloseButton(Texts.MES_INDEX_COMMON_CLOSE_STR);
    }

    public enum COUNT_TYPE
    {
        /// <summary>The slots that the items fill.</summary>
        ITEM_CNT,

        /// <summary>The entries of the list.</summary>
        TYPE_CNT
    }

    /// <summary>
    /// True from init on, thus already before open, and false again once the wait is over, before
    /// the fade-out.
    /// </summary>
    public bool IsOpen { get; private set; }

    public Action<eCategoryType>? OnClickFilter { get; set; }

    /// <param name="chosen">The category that the list shows now.</param>
    public void init(List<ItemDataSet> list, Func<eCategoryType, List<ItemDataSet>, List<ItemDataSet>> filter, COUNT_TYPE countType, eCategoryType chosen)
    {
        foreach (ItemWindow_Dialog_FilterIcon icon in m_FilterIconList)
        {
            // The owner's filter runs once for each card over the whole list, so the counts follow
            // the same rules as the list that a click leads to.
            List<ItemDataSet> items = filter(icon.m_categoryType, list);
            // With entries of 99, 99 and 5 pieces, TYPE_CNT gives 3 and ITEM_CNT gives 203.
            icon.SetNum(countType switch
            {
                COUNT_TYPE.TYPE_CNT => items.Count,
                COUNT_TYPE.ITEM_CNT => items.Sum(static item => item.nItemNum),
                _ => 0,
            }, isChosen: icon.m_categoryType == chosen);
        }

        IsOpen = true;
    }

    [Spare]
    public void RegisterApplyCallBack(Action callback) => m_button.OnClick.Add(callback);

    protected override IEnumerator Action()
    {
        yield return base.Action();
        IsOpen = false;
    }

    private static string IconOf(GuiImageIndex.IMAGE_NO image) => GuiImage.getItemIconSpriteName((int)image);
}
