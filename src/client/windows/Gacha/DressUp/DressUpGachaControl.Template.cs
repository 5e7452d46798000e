/*
 * Builds the window once, in the private constructor, which Register hands to Template under Path.
 * The menu entries come first, then the pages in one pile, then the m_views array, by which
 * ChangeMode shows the page whose index equals the mode. The pages for requests and for the play
 * production share one dark ground from CreateGround. The last step enters LOADING, so the fields
 * that ChangeMode reads have to be set before it.
 */
using System.Runtime.CompilerServices;
using static yxMobile.GachaBadgeControl.GachaType;

namespace yxMobile;

/// <summary>What the window is made of: the menu at the left, and a pile of pages of which one is shown.</summary>
public sealed partial class DressUpGachaControl
{
    public const string Path = "DressUpGacha/DressUpGachaWindow";

    /// <summary>
    /// MaskAbove is the depth step by which the dark mask is laid over the window.
    /// </summary>
    private const int Width = 1224, MenuWidth = 200, MaskAbove = 2;

    private readonly Flow _pages;

    /// <summary>By <see cref="Mode"/>; the last two show nothing.</summary>
    private readonly Node[] m_views;
    /// <summary>
    /// These pages are kept by type as well as in m_views, because other methods call into them or
    /// set where they return to.
    /// </summary>
    private readonly DressUpGachaTopControl m_topView;
    private readonly DressUpGachaPrizeListControl m_lineupView;
    private readonly DressUpGachaResultControl m_playResultView;
    private readonly DressUpGachaBonusGetItemResultControl m_bonusResultView;
    private readonly DressUpGachaOtherGachaListControl m_otherGachaListView;
    private readonly Label _errorText;

    private readonly Node _frame;
    private readonly ZQSimpleDestroy m_simpleDestroy;
    private readonly ScrollColumn m_hMenuScrollView;
    private readonly GachaMenuButton[] _menu;
    private readonly GachaMenuButton m_hMenuBtnNewDressUpGacha, m_hMenuBtnGachaList, m_hMenuBtnSpecialGacha, m_hMenuBtnRareLotteryGacha, m_hMenuBtnLotteryGacha;
    private readonly Button m_menuNaviCloseBtnH;

    private DressUpGachaControl(Node root) : base(root.Window("", WindowSize.Large with { Width = Width }, "sign_gift"))
    {
        Window.HasBack = true;
        // CheckFocus looks through the children of this layer: one that is active in the scene
        // takes the focus from the pages.
        m_popupRoot = DepthStep.Layer(root, "Popups", by: 0);
        m_simpleDestroy = root.Add(new ZQSimpleDestroy { m_destroyObj = root, m_owner = root });
        _frame = root.Child("Window")!;
        // ChangeMode resets this title for modes other than TOP, so it must exist before the
        // constructor's last line.
        TitleBar = Window.Title!.Node.Add(new GachaTitleBGContorl { m_owner = this, m_label = Window.Title });

        Flow all = Window.Body.Row("All", Sizes.Group).Grow();
        // Entry adds its buttons to this column's content, so it has to be set before the first
        // Entry call.
        m_hMenuScrollView = all.Column("Menu").Wide(MenuWidth).ScrollColumn("Entries", Sizes.RowGap);
        m_hMenuBtnNewDressUpGacha = Entry(MenuCategory.NewDressUpGacha, Texts.GACHA_MENU_DRESSUP, OnClick_NewDressUpGacha, ITEM_GACHA_WITH_FREE_ONE, ItemGachaManager.GachaType.DRESSUP);
        m_hMenuBtnGachaList = Entry(MenuCategory.GachaList, Texts.GACHA_MENU_LIST, OnClick_GachaList);
        m_hMenuBtnSpecialGacha = Entry(MenuCategory.SpecialGacha, Texts.GACHA_MENU_SPECIAL, OnClick_SpecialGacha, SPECIAL, ItemGachaManager.GachaType.SPECIAL);
        m_hMenuBtnRareLotteryGacha = Entry(MenuCategory.RareLotteryGacha, Texts.GACHA_RARE_LOTTERY_TITLE, OnClick_RareLotteryGacha, RARE_LOTTERY);
        m_hMenuBtnLotteryGacha = Entry(MenuCategory.LotteryGacha, Texts.GACHA_LOTTERY_TITLE, OnClick_LotteryGacha, LOTTERY);
        _menu =
        [
            m_hMenuBtnNewDressUpGacha, m_hMenuBtnGachaList, m_hMenuBtnSpecialGacha, m_hMenuBtnRareLotteryGacha, m_hMenuBtnLotteryGacha,
            Entry(MenuCategory.SpecialShop, Texts.GACHA_MENU_SPECIAL_SHOP, OnClick_SpecialShop),
            Entry(MenuCategory.FernhoShop, Texts.GACHA_MENU_SHOP, OnClick_FernhoShop),
            Entry(MenuCategory.GlimMarkExchange, Texts.GACHA_MENU_EXCHANGE, OnClick_GlimMarkExchange),
        ];

        _pages = all.Pile("Pages").Grow();
        // Made before the pages, since three of them take it in their Create call.
        GachaBGFrameControl ground = CreateGround(root);
        Flow error = _pages.Column("Error").Holding(Pivot.Centre).Grow();
        error.Glyph("Sign", "glyph_information", Tone.Second, Sizes.Button);
        _errorText = error.Text("Text", Texts.GACHA_NOT_LOADED, tone: Tone.Second);
        m_topView = DressUpGachaTopControl.Create(_pages, this);
        m_lineupView = WithReturn(DressUpGachaPrizeListControl.Create(_pages, this));
        m_playResultView = WithReturn(DressUpGachaResultControl.Create(_pages, this));
        m_bonusResultView = WithReturn(DressUpGachaBonusGetItemResultControl.Create(_pages, this));
        m_otherGachaListView = WithReturn(DressUpGachaOtherGachaListControl.Create(_pages, this));
        // The order must follow the Mode enum, not the order of creation. PLAY_RESULT is 5, so
        // m_playResultView stands at index 5, and the error page, created first, stands at 9 for
        // ERROR. END is 10 and EXIT is 11, beyond the ten entries, so they switch every page off.
        // A new mode needs its page at the same place here.
        m_views =
        [
            DressUpGachaFirstLoadingControl.Create(_pages).Node,
            m_topView.Node,
            m_lineupView.Node,
            DressUpGachaPlayRequestControl.Create(_pages, this, ground).Node,
            DressUpGachaPlayResultProductionControl.Create(_pages, this, ground).Node,
            m_playResultView.Node,
            DressUpGachaBonusGetItemRequestControl.Create(_pages, this, ground).Node,
            m_bonusResultView.Node,
            m_otherGachaListView.Node,
            error.Node,
        ];
        m_menuNaviCloseBtnH = Window.Footer.Button("Leave", Texts.MES_INDEX_COMMON_CLOSE_STR);
        m_menuNaviCloseBtnH.OnClick.Add(m_simpleDestroy.OnSimpleDestroy);
        // Begins the time limit for loading too. Started chooses again between TOP and LOADING by
        // the real load state, unless an error is already shown.
        ChangeMode(Mode.LOADING);
    }

    /// <summary>Says which page is shown.</summary>
    public GachaTitleBGContorl TitleBar { get; }

    /// <summary>
    /// Runs when the module is loaded, before its other code is used. It stores only the factory; a
    /// window is built when the template is given a root.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new DressUpGachaControl(root)));

    /// <summary>
    /// An entry that names no badge gets OTHER, the rule under which GachaBadgeControl switches its
    /// mark off.
    /// </summary>
    private GachaMenuButton Entry(MenuCategory category, string text, Action click, GachaBadgeControl.GachaType badge = OTHER,
        ItemGachaManager.GachaType type = ItemGachaManager.GachaType.NONE) =>
        GachaMenuButton.Create(m_hMenuScrollView.Content, category, text, click, badge, type);

    /// <summary>It gets dark over the whole window while a play is under way. The way out can still be clicked.</summary>
    private static GachaBGFrameControl CreateGround(Node root)
    {
        Widget mask = DepthStep.Layer(root, "Mask", MaskAbove).Add("Dark").Add(new Box { Colour = Tones.Dimmer }).Fill();
        // The ground is attached to the mask's parent rather than to the mask; the parent exists
        // because the mask has just been added.
        return mask.Node.Parent!.Add(new GachaBGFrameControl { m_mask = mask });
    }

    /// <summary>
    /// Gives a page the means to hide itself on return. What appears instead is set later through
    /// m_returnEnableObj, for the two result pages just before their mode is entered.
    /// </summary>
    private static T WithReturn<T>(T page) where T : Component
    {
        page.Node.Add(new ZQSimpleReturn { m_disableObj = page.Node });
        return page;
    }
}
