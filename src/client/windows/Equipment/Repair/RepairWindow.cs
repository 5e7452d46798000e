/*
 * Builds the pages of the repair window in one pile and switches between them through ChangeMenu,
 * which alone sets m_currentWindowType. That type decides which pieces RepairMenu lists, which
 * currency is shown and which kit may pay. Init hands over the layer, whose openType decides
 * whether kits are used at all and whether Back leads to the menu or closes the window. Popups
 * hang below m_popupRoot, and CheckFocus answers false while one of them is active.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The view of the repair window: a menu, then the worn pieces, or the repair kits to buy.</summary>
public sealed partial class RepairWindow : WindowView
{
    public const string Path = "Repair/RepairWindow";

    private const int ChoiceWidth = 360, EmblemSize = 64;

    private readonly Flow _subTitleTop, _topMenu, _loading;
    private readonly Label _subTitle;
    private readonly RepairMenu m_repairMenu;
    private readonly BuyRepairItemWindow m_buyRepairItemMenu;

    /// <summary>Null for a template that is only looked at.</summary>
    private CRepairWindow? _layer;

    /// <summary>What was chosen in the menu: keys come back to it.</summary>
    private Button? _lastChoice;

    private RepairWindow(Node root) : base(root.Window(Texts.REPAIR_TITLE, WindowSize.Large, "BT_CMN_MENUREPAIR"))
    {
        m_popupRoot = root.Add("Popups").Add<Panel>().Node;
        m_popupRoot.Add(new DepthStep { By = 0 });
        (_subTitleTop, _subTitle) = Window.Header.SubTitle();

        Flow pages = Window.Body.Pile("Pages").Grow();
        _topMenu = pages.Column("TopMenu").Holding(Pivot.Centre).Grow();
        AddChoice("RepairDressUp", Texts.MES_INDEX_REPAIR_SUB_TITLE_DRESS_UP, "glyph_tshirt-crew", OnClickedRepairDressUpButton);
        AddChoice("RepairEquip", Texts.MES_INDEX_REPAIR_SUB_TITLE_EQUIP, "glyph_shield", OnClickedRepairEquipButton);
        AddChoice("BuyRepairItem", Texts.MES_INDEX_REPAIR_SUB_TITLE_BUY_REPAIR_ITEM, "glyph_cart", OnClickedBuyRepairItem);
        // The window is still being built when it is passed on, so RepairMenu and its footer only
        // store it here; _loading and the layer are not set yet.
        m_repairMenu = new(pages, this);
        m_buyRepairItemMenu = new(pages, this);
        _loading = pages.Column("Loading").Holding(Pivot.Centre).Grow();
        _loading.Icon("Flame", "emblem", EmblemSize).Aligned(Pivot.Centre).Node.Add<WaitingFlame>();
        _loading.SetShown(false);
        Window.OnBack.Add(OnClickedBackButton);
        Window.OnClose.Add(OnClickedCloseButton);
        // Comes last because it touches all the pages, the list of kits and _loading included.
        ChangeMenu(eRepairWindowType.TOP_MENU);
    }

    public enum eRepairWindowType
    {
        TOP_MENU, REPAIR_DRESS_UP, REPAIR_EQUIP, BUY_REPAIR_ITEM
    }

    public eRepairWindowType m_currentWindowType { get; private set; }

    public Node m_popupRoot { get; }

    public bool IsDressUp => m_currentWindowType == eRepairWindowType.REPAIR_DRESS_UP;

    /// <summary>It pays for the next repair; null for money. Only a window that a kit has opened uses kits up, and only for what they can mend.</summary>
    public ItemDataSet? Kit => _layer?.openType switch
    {
        CRepairWindow.eWindowOpenType.FROM_REPAIR_ITEM_EQUIP when !IsDressUp => FindKit(static item => item.isRepairItemKit()),
        CRepairWindow.eWindowOpenType.FROM_REPAIR_ITEM_DRESS_UP when IsDressUp => FindKit(static item => !item.isRepairItemKit() && item.isRepairDressUpItemKit()),
        _ => null,
    };

    /// <summary>Before anything else is asked of it.</summary>
    public void Init(CRepairWindow layer) => _layer = layer;

    public void OnClickedRepairDressUpButton() => OpenMenu(eRepairWindowType.REPAIR_DRESS_UP, Texts.MES_INDEX_REPAIR_SUB_TITLE_DRESS_UP);

    public void OnClickedRepairEquipButton() => OpenMenu(eRepairWindowType.REPAIR_EQUIP, Texts.MES_INDEX_REPAIR_SUB_TITLE_EQUIP);

    public void ChangeMenu(eRepairWindowType menuType)
    {
        // Set before the pages change, and what the callers rely on afterwards: RepairMenu.Init
        // and IsDressUp read the new type.
        m_currentWindowType = menuType;
        bool isTop = menuType == eRepairWindowType.TOP_MENU;
        Window.Size = isTop ? WindowSize.Small : WindowSize.Large;
        _subTitleTop.SetShown(!isTop);
        _topMenu.SetShown(isTop);
        m_repairMenu.SetShown(menuType is eRepairWindowType.REPAIR_DRESS_UP or eRepairWindowType.REPAIR_EQUIP);
        m_buyRepairItemMenu.SetShown(false); // it shows when the kits have arrived
        _loading.SetShown(false);
        Window.HasBack = !isTop;
        if (isTop)
        {
            // Still null when the constructor comes through here, and until a choice has been
            // clicked.
            ZQUIKeyNavigation.SetFocus(_lastChoice);
        }
    }

    /// <summary>One that a kit has opened knows no menu.</summary>
    public void OnClickedBackButton()
    {
        // With FROM_BLACKSMITH, Back leads from a list to the menu and from the menu out of the
        // window. With FROM_REPAIR_ITEM_EQUIP it closes the window straight from the list. A
        // missing layer also takes this branch, where the close button's handler then does
        // nothing.
        if (m_currentWindowType == eRepairWindowType.TOP_MENU || _layer?.openType != CRepairWindow.eWindowOpenType.FROM_BLACKSMITH)
        {
            OnClickedCloseButton();
            return;
        }

        // Has to run before ChangeMenu, because SaveStateSort picks the options by the current
        // type and stores no order for TOP_MENU.
        m_repairMenu.SaveStateSort();
        // The player may leave while the list of kits is still awaited; ending the wait keeps its
        // late message from appearing over the menu.
        _answer.End();
        ChangeMenu(eRepairWindowType.TOP_MENU);
    }

    public void OnClickedCloseButton()
    {
        // A template that is only looked at has no layer to close and no order to store.
        if (_layer is not { } layer)
        {
            return;
        }

        m_repairMenu.SaveStateSort();
        layer.closeLayer();
    }

    /// <summary>
    /// Popups that exist but are inactive do not hold the focus back.
    /// </summary>
    public override bool CheckFocus() => base.CheckFocus() && !m_popupRoot.Children.Any(static popup => popup.Active);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new RepairWindow(root)));

    /// <summary>
    /// Takes the first kit that fits and is not locked, skipping empty places in the item list.
    /// Null, for want of a list or of a kit, makes the repair cost money.
    /// </summary>
    private static ItemDataSet? FindKit(Predicate<ItemDataSet> isKit) =>
        Array.Find(Game.m_itemList ?? [], item => item is not null && isKit(item) && !item.IsItemLock());

    private void AddChoice(string name, string text, string icon, Action chosen)
    {
        Button choice = _topMenu.Button(name, text, icon: icon).Wide(ChoiceWidth).Aligned(Pivot.Centre);
        choice.OnClick.Add(() =>
        {
            // Set before the action runs, so that the next ChangeMenu to the top finds this
            // button.
            _lastChoice = choice;
            chosen();
        });
    }

    private void OpenMenu(eRepairWindowType menuType, string subTitle)
    {
        _subTitle.Text = subTitle;
        ChangeMenu(menuType);
        m_repairMenu.Init();
    }
}
