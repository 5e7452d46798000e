using System.Collections;
using static yxMobile.ItemCategory;

namespace yxMobile;

/// <summary>
/// What all windows have in which items are bought, sold or drawn: money, a list with filter and order, and the details of what is chosen.
/// The layout is here; what happens with the items is the matter of each window.
/// </summary>
public abstract class ItemTradeView : WindowView
{
    protected const int AbovePopups = 120;

    private const int DetailWidth = 480;

    protected readonly EquipSort m_sort;
    protected readonly Node m_popupRoot;
    protected readonly InfoBrokerEpuipWindow m_equipInfo;
    protected readonly InfoBrokerItemWindow m_itemInfo;

    /// <summary>Gets the list, below the filter and the order.</summary>
    protected readonly Flow _listColumn;

    /// <summary>The row with filter and order.</summary>
    protected readonly Flow _tools;

    /// <summary>What is done with the items stands here, at the right of the lowest row.</summary>
    protected readonly Flow m_actionFooter;

    private readonly WindowKeys _keys;
    private readonly InfoBrokerRightWindowBase m_nonInfo;
    private readonly Label m_nonSelectText;
    private readonly Button m_filterButton, m_additionalButton;
    private readonly ItemWindow_Dialog_Filter m_filterDialog;
    private ItemDataSet? _shown;

    protected ItemTradeView(Node root, string sign, Func<Flow, EquipSort> sort) : base(root.Window("", WindowSize.Large, sign))
    {
        _keys = new(root.Child("Window")!);
        m_popupRoot = DepthStep.Layer(root, "Popups", 0); // what opens there lies over the figure
        (_listColumn, Flow detail) = Window.Body.ListAndDetail(detailWidth: DetailWidth);
        _tools = _listColumn.Row("Tools", Sizes.Small);
        m_sort = sort(_tools);
        m_filterButton = _tools.Button("Filter", Texts.BAG_FILTER, icon: "glyph_filter-variant", height: Sizes.SmallButton);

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
        m_filterDialog = ItemWindow_Dialog.Create(m_popupRoot, static node => new ItemWindow_Dialog_Filter(node));
    }

    /// <summary>The window takes input: no dialog is up and no answer is awaited.</summary>
    public bool Focus { get; private set; }

    /// <summary>What the list is filtered by. The button shines while that hides something.</summary>
    protected eCategoryType Category
    {
        get;
        set
        {
            field = value;
            m_filterButton.Node.Get<ButtonSkin>()!.Kind = value is eCategoryType.ALL or eCategoryType.NONE ? ButtonKind.Plain : ButtonKind.Reward;
        }
    } = eCategoryType.ALL;

    /// <summary>How the filter counts what a category has.</summary>
    protected virtual ItemWindow_Dialog_Filter.COUNT_TYPE FilterCounts => ItemWindow_Dialog_Filter.COUNT_TYPE.ITEM_CNT;

    /// <summary>What fits into the category, in the order of the list.</summary>
    public static List<ItemDataSet> GetFilteredItem(eCategoryType category, List<ItemDataSet> list) => category == eCategoryType.POTION
        ? list.FindAll(static item => item.isCategoryUse() && !item.isPointItem()) // the bag's automatic entries are nothing to trade
        : ItemWindowControl_New.GetFilteredItem(category, list);

    /// <summary>All that the window works on, before the filter. The list is the caller's.</summary>
    public abstract List<ItemDataSet> CreateDataList();

    /// <summary>The player chose a category.</summary>
    public abstract void OnClickFilter(eCategoryType category);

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
        if (value)
        {
            FocusChosen();
        }
    }

    public void EnableButtons(bool enable) => _keys.EnableClicks(enable);

    /// <summary>Keys and pads start on the first row of a list that has been filled anew.</summary>
    internal void BeginAtFirstRow(ItemList<ItemDataSet> list) => Window.Focus.First = list.Rows.Node.GetBelow<ZQUIKeyNavigation>()?.Node;

    protected static T? Create<T>(string path) where T : Component =>
        ZQUITools.OpenPrefab(null, Template.Find(path), addDepth: Sizes.WindowDepth)?.Get<T>();

    protected override void Started()
    {
        m_filterDialog.OnClickFilter = OnClickFilter;
        m_filterButton.OnClick.Add(OnClickFilterOpen);
        m_additionalButton.OnClick.Add(() => OnClickAdditional(_shown));
        m_sort.OnClickSortTypeItem(OnClickSortType);
        m_sort.AddOnClickReverse(OnClickSortReverse);
    }

    protected override void Destroyed() => m_equipInfo.DestroyRelease();

    /// <summary>Keys and pads go on at the entry that is shown, if there is one.</summary>
    protected abstract void FocusChosen();

    protected abstract void OnClickSortType();

    protected abstract void OnClickSortReverse();

    /// <param name="hint">Stands where the details come.</param>
    protected void SetTexts(string title, string hint)
    {
        Window.Title!.Text = title;
        m_nonSelectText.Text = hint;
        _keys.Reset();
    }

    /// <summary>Brings the details of an item; null the empty pane.</summary>
    protected void ShowInfo(ItemDataSet? item)
    {
        _shown = item;
        InfoBrokerRightWindowBase shown = item is null ? m_nonInfo : item.isCategoryEquip() ? m_equipInfo : m_itemInfo;
        foreach (InfoBrokerRightWindowBase pane in new[] { m_nonInfo, m_equipInfo, m_itemInfo })
        {
            Run(pane == shown ? pane.FadeIn() : pane.FadeOut());
        }

        m_additionalButton.SetShown(shown == m_equipInfo);
        if (shown == m_equipInfo)
        {
            m_equipInfo.InfoUpdate(item!);
        }
        else if (shown == m_itemInfo)
        {
            m_itemInfo.InfoUpdate(item!);
        }
    }

    /// <summary>While it is held, a second click does nothing.</summary>
    protected void Hold(bool held)
    {
        FocusSet(!held);
        EnableButtons(!held);
    }

    /// <summary>A message that waits for the player.</summary>
    /// <param name="isDone">It is good news.</param>
    protected IEnumerator Tell(string text, string button, bool isDone = false)
    {
        bool isRead = false;
        Dialog_confirm dialog = Popups.Open<Dialog_confirm>(m_popupRoot, Dialog_confirm.Path, AbovePopups);
        dialog.TellsSuccess = isDone;
        dialog.SetMessageText(text);
        dialog.SetButtonText(0, button);
        dialog.SetButtonAction(0, () => isRead = true);
        while (!isRead)
        {
            yield return null;
        }

        dialog.Close();
    }

    /// <summary>Waits for the answer to a question that it then closes.</summary>
    protected static IEnumerator AwaitAnswer(ShopQuestion question)
    {
        while (question.Answer is null)
        {
            yield return null;
        }

        Scene.Destroy(question.Node);
    }

    /// <summary>Opens the list of values that reinforcement can add.</summary>
    private void OnClickAdditional(ItemDataSet? item)
    {
        if (item is null || !Focus
            || ZQUITools.OpenPrefab(m_popupRoot, Template.Find(ReinforceAdditionalParamListWindow.Path), once: true, addDepth: Sizes.WindowDepth)
            ?.Get<ReinforceAdditionalParamListWindow>() is not { } list)
        {
            return;
        }

        Hold(true);
        list.Init(item);
        list.SetResultEndCallback(() => Hold(false));
    }

    private void OnClickFilterOpen()
    {
        if (Focus)
        {
            m_filterDialog.init(CreateDataList(), GetFilteredItem, FilterCounts, Category);
            FocusSet(false);
            Run(m_filterDialog.open(() => FocusSet(true)));
        }
    }
}
