/*
 * Builds the bag window: an item list with sort and filter tools, a pile of three detail panes,
 * and a footer whose buttons act on the chosen item. CreateWindow opens the template filed under
 * Path, and Init has to load the data before Started runs, because Started wires the buttons only
 * when data is there. InfoUpdate then decides for each chosen item which pane and which footer
 * mode are shown. The choice itself is held in selectedItem, which the footer's handlers read at
 * the moment of the click. release ends the window's work, and Destroyed clears Instance.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The bag: the player's items at the left, the chosen one at the right, and what can be done with it below.</summary>
public sealed partial class ItemWindowControl_New : WindowView, CItemSimpleWindow.ItemSimpleClickListener
{
    public const string Path = "Item/ItemWindow_New";

    private const int DetailWidth = 480;

    private readonly WindowTweenAnim m_Tweener;
    private readonly Label _korb, _kx, _itemCount;
    private readonly ItemWindowSort m_sort;
    private readonly Button m_filter, m_itemCountUp;
    private readonly ItemList<ItemDataSet> m_Grid;
    private readonly InfoBrokerRightWindowBase m_nonInfo;
    private readonly InfoBrokerEpuipWindow m_equipInfo;
    private readonly InfoBrokerItemWindow m_itemInfo;
    private readonly ItemWindowItemInfoAddon m_itemInfoAddon;
    private readonly ItemWindowActionFooter m_actionFooter;
    private readonly Node m_keyRoot, m_popupRoot;
    private readonly ItemWindow_Dialog_ItemLock m_lockInfoDialog;
    private readonly ItemWindow_Dialog_Equip m_equipInfoDialog;
    private readonly ItemWindow_Dialog_Shortcut m_shortcutDialog;
    private readonly ItemWindow_Dialog_Filter m_filterDialog;
    private readonly ItemWindow_Dialog_PossessionLimitUp m_possessionLimitUpDialog;
    /// <summary>
    /// Init sets _hasData and release sets _isReleased. Started needs the first and refuses the
    /// second, and the handlers made by OnSelected stop once _isReleased is true.
    /// </summary>
    private bool _hasData, _isReleased;

    private ItemWindowControl_New(Node root) : base(root.Window(Texts.BAG_TITLE, WindowSize.Large, "sign_bag"))
    {
        m_keyRoot = root.Child("Window")!;
        m_popupRoot = DepthStep.Layer(root, "Popups", 0); // what opens there lies over the figure
        m_Tweener = root.Fading();
        _kx = Window.Header.Purse("Kx", "sign_gem").Amount;
        _korb = Window.Header.Purse("Korb", "sign_money").Amount;

        (Flow left, Flow detail) = Window.Body.ListAndDetail(detailWidth: DetailWidth);
        Flow tools = left.Row("Tools", Sizes.Small);
        m_sort = new(tools);
        m_filter = tools.Button("Filter", Texts.BAG_FILTER, icon: "glyph_filter-variant", height: Sizes.SmallButton);
        _itemCount = tools.Text("Slots", tone: Tone.Second);
        m_itemCountUp = tools.IconButton("Enlarge", "glyph_plus", size: Sizes.SmallButton);
        m_Grid = left.List<ItemDataSet>("Items", BuildRow);
        m_Grid.EmptyText = Texts.BAG_EMPTY;

        Flow panes = detail.Pile("Panes").Grow();
        m_nonInfo = InfoBrokerRightWindowBase.Empty(panes, Texts.MES_INDEX_ITEM_WINDOW_INFO_MENU_SHOW_DOJA);
        // The equipment pane gets the pop-up layer because it opens its own pop-ups there, over
        // the whole window rather than inside the pane.
        m_equipInfo = new(panes, m_popupRoot);
        m_itemInfo = new(panes);
        m_itemInfoAddon = new(m_itemInfo.widget);
        // Nothing is chosen yet, so only the empty pane stays visible. The footer is hidden below
        // for the same reason.
        m_equipInfo.widget.SetShown(false);
        m_itemInfo.widget.SetShown(false);

        Window.Footer.High(Sizes.Button).Hints((DisplayKeyCode.KEY_SELECT, Texts.HINT_CHOOSE), (DisplayKeyCode.KEY_CLEAR, Texts.HINT_BACK));
        m_actionFooter = new(Window.Footer);
        m_actionFooter.widget.SetShown(false);

        m_lockInfoDialog = ItemWindow_Dialog.Create(m_popupRoot, static node => new ItemWindow_Dialog_ItemLock(node));
        m_equipInfoDialog = ItemWindow_Dialog.Create(m_popupRoot, static node => new ItemWindow_Dialog_Equip(node));
        m_shortcutDialog = ItemWindow_Dialog.Create(m_popupRoot, static node => new ItemWindow_Dialog_Shortcut(node));
        m_filterDialog = ItemWindow_Dialog.Create(m_popupRoot, static node => new ItemWindow_Dialog_Filter(node));
        m_possessionLimitUpDialog = ItemWindow_Dialog.Create(m_popupRoot, static node => new ItemWindow_Dialog_PossessionLimitUp(node));
    }

    public enum SendResult
    {
        NON, SEND, RECEV, OVER
    }

    /// <summary>Null while no bag is open.</summary>
    public static ItemWindowControl_New? Instance { get; private set; }

    public ItemDataSet? selectedItem { get; private set; }

    public CItemSimpleWindow.ItemSimpleClickListener? listener { private get; set; }

    /// <summary>Answers about more room are dropped while it is OVER.</summary>
    public SendResult GetSendResult { get; set; }

    private InfoBrokerRightWindowBase[] Panes => [m_nonInfo, m_equipInfo, m_itemInfo];

    /// <summary>
    /// Null when the prefab does not open or carries no such component. The caller still has to
    /// call Init on the result.
    /// </summary>
    public static ItemWindowControl_New? CreateWindow() =>
        ZQUITools.OpenPrefab(null, Template.Find(Path), addDepth: Sizes.WindowDepth)?.Get<ItemWindowControl_New>();

    /// <summary>
    /// Call it before Started. The flag it sets is what lets Started wire the window, and the list
    /// must exist by the time Started applies the filter.
    /// </summary>
    public void Init()
    {
        _hasData = true;
        m_itemDataList = CreateDataList();
        ItemCntUpdate();
        MoneyUpdate();
    }

    /// <summary>Fades out and destroys itself. From now on it sends and reports nothing.</summary>
    public void release()
    {
        (_isReleased, listener) = (true, null);
        // Open pop-ups vanish at once, while the window below them may still be fading.
        m_popupRoot.Active = false;
        m_equipInfo.DestroyRelease();
        // A window that is not on skips the fade and is destroyed directly. Otherwise the node
        // lives until the fade's callback destroys it, so handlers can still be reached in between
        // and must look at _isReleased.
        if (IsOn)
        {
            Run(m_Tweener.FadeOut(() => Scene.Destroy(Node)));
        }
        else
        {
            Scene.Destroy(Node);
        }
    }

    public void ItemCntUpdate() => _itemCount.Text = $"{Game.getItemUsedSlotNum()} / {Game.getItemSlotMax()}";

    /// <summary>
    /// The format groups digits and keeps a zero visible: 1234567 becomes 1,234,567 where the
    /// culture groups with commas, and 0 stays 0.
    /// </summary>
    public void MoneyUpdate()
    {
        _korb.Text = $"{Game.m_myStatus.miniKorb.total:#,0}";
        _kx.Text = $"{Game.m_myStatus.miniKxPoint.total:#,0}";
    }

    public void OnClickClose() => listener?.OnClickClose();

    /// <summary>
    /// Returns from the details to the bare list. Both the stored choice and the mark in the grid
    /// are cleared, then InfoUpdate(null) brings back the empty pane and hides the footer and the
    /// back button.
    /// </summary>
    public void OnClickBack()
    {
        selectedItem = null;
        m_Grid.Chosen = -1;
        InfoUpdate(null);
    }

    /// <param name="item">Null shows the empty pane.</param>
    public void InfoUpdate(ItemDataSet? item)
    {
        InfoBrokerRightWindowBase shown = item is null ? m_nonInfo : item.isCategoryEquip() ? m_equipInfo : m_itemInfo;
        // Exactly one pane fades in and the other two fade out, whichever was visible before, so
        // no state about the last pane is needed.
        foreach (InfoBrokerRightWindowBase pane in Panes)
        {
            Run(pane == shown ? pane.FadeIn() : pane.FadeOut());
        }

        m_actionFooter.widget.SetShown(item is not null);
        // Back only makes sense while an item is chosen, as it undoes the choice and does not
        // close the window.
        Window.HasBack = item is not null;
        if (item is null)
        {
            return;
        }

        m_actionFooter.UpdateFooter(item);
        if (item.isCategoryEquip())
        {
            m_actionFooter.showMode = ItemWindowActionFooter.ShowMode.EQUIP;
            m_equipInfo.InfoUpdate(item);
        }
        else
        {
            m_actionFooter.showMode = ItemWindowActionFooter.ShowMode.ITEM_INFO;
            m_itemInfo.InfoUpdate(item);
            m_itemInfoAddon.InfoUpdate(item);
        }
    }

    /// <summary>The repair window takes the place of the bag, which opens anew afterwards: what was mended are new records.</summary>
    public void OnClickedRepairItem(bool isDressUp)
    {
        // The two constants of value 2 belong to different calls: dressUpMode goes to
        // openRepairWindow, bag to openItemWindow.
        const int equipmentMode = 1, dressUpMode = 2, bag = 2;
        Game.OpenFrom(() => Game.openRepairWindow(npcId: 0, isDressUp ? dressUpMode : equipmentMode, modeChange: true),
            back: static () => Game.openItemWindow(bag), onlyByBack: false);
    }

    /// <summary>
    /// The runtime calls this when the module loads, so the template is known under Path before
    /// CreateWindow looks for it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ItemWindowControl_New(root)));

    protected override void Started()
    {
        // Without data, or when released before it started, the window stays unwired and never
        // becomes Instance.
        if (!_hasData || _isReleased)
        {
            return;
        }

        Window.OnBack.Add(OnClickBack);
        Window.OnClose.Add(OnClickClose);
        m_sort.Init(dispOther: false, Game.ItemSortType, Game.ItemSortDir, baseItemData: null);
        m_sort.OnClickSortTypeItem(OnClickBaseSortType);
        m_sort.AddOnClickReverse(OnClickBaseReverse);
        m_filter.OnClick.Add(OnClickFilterOpen);
        m_itemCountUp.OnClick.Add(OnClickItemCntUpOpen);
        m_Grid.Picked += Select;
        OnSelected(m_actionFooter.equipButton, item => OnClickEquip(item.lItemId));
        OnSelected(m_actionFooter.lockButton, item => OnClickLock(item.lItemId, !item.IsItemLock()));
        OnSelected(m_actionFooter.additionalButton, OnClickAdditional);
        OnSelected(m_actionFooter.gmDelButton, OnClickGmDel);
        OnSelected(m_actionFooter.useButton, item => OnClickItemUse(item.lItemId, isOpenDialog: true));
        OnSelected(m_itemInfoAddon.registButton, item => OnClickRegist(item.lItemId, null));
        m_filterDialog.OnClickFilter = OnClickFilter;
        m_equipInfo.m_enableButtonAction = EnableButtons;
        // Runs the filter remembered in Game through the same handler as a choice in the dialog,
        // so the first list is made the same way as later ones.
        OnClickFilter(Game.ItemFilterType);
        Instance = this;
        Requests.clientReinforceSkillInfoRequest();
    }

    protected override void Destroyed()
    {
        // Also reached when the node is destroyed without release(). After release() it is the
        // second call.
        m_equipInfo.DestroyRelease();
        // Clears only its own entry. If a new bag has started while this one was fading out,
        // Instance already points to the new one and must stay.
        Instance = Instance == this ? null : Instance;
    }

    /// <summary>
    /// Wraps an action so that it gets the item chosen at the time of the click, not at the time of
    /// wiring. With no choice, or after release, the click does nothing.
    /// </summary>
    private void OnSelected(Button button, Action<ItemDataSet> act) => button.OnClick.Add(() =>
    {
        if (selectedItem is { } item && !_isReleased)
        {
            act(item);
        }
    });
}
