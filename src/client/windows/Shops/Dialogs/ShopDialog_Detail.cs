/*
 * Shows everything about one item on two pages that take turns in the same place. The constructor
 * builds both with the second hidden; Init then fills the heading, the values page and the page of
 * classes and effects. The footer's first button swaps the pages, and the other destroys the
 * dialog and then calls FinishAction. Values and classes are cleared before they are filled, so
 * Init can be given another item.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>All about one of the goods: its values first, and on a second page who may wear it and what it does.</summary>
public sealed class ShopDialog_Detail : WindowView
{
    public const string Path = "Shop/New/ShopDialog_Detail";

    private const int Width = 620, IconSize = 72, ClassColumns = 4, ValueColumns = 2, Second = 1000;
    /// <summary>
    /// Message number of class 0; the other class names follow in the order of the job numbers.
    /// </summary>
    private const int FirstClassMessage = 657;

    private readonly EquipThumbnail m_equipThumbnail;
    private readonly Label m_NameLabel, m_itemCategoryName, m_FlavorText, m_UsedCount, m_trade;
    private readonly Sprite m_EquipMark_1, m_EquipMark_2;
    private readonly Flow _firstPage, _values, m_detailInfo2, m_gridEnableJob;
    private readonly ReinforceAdditionalWindow m_effectList;

    private ShopDialog_Detail(Node root) : base(root.Dialog("glyph_information", ButtonKind.Plain, Width))
    {
        Flow head = Window.Body.Row("Head", Sizes.Wide);
        m_equipThumbnail = new(head, IconSize);
        Flow names = head.Column("Names", Sizes.Hair).Grow();
        m_NameLabel = names.Text("Name", style: TextStyle.Title);
        m_itemCategoryName = names.Text("Category", style: TextStyle.Small, tone: Tone.Second);
        m_EquipMark_1 = head.Glyph("WornByMe", "glyph_check", Tone.Good);
        m_EquipMark_2 = head.Glyph("WornByOthers", "glyph_account-multiple", Tone.Second);
        m_FlavorText = Window.Body.Paragraph("Story", tone: Tone.Second).Aligned(Pivot.Left);
        Window.Body.Line();

        // Both pages are filled by Init whichever is visible, so swapping them only changes what
        // is shown.
        Flow pages = Window.Body.Pile("Pages");
        _firstPage = pages.Column("Values", Sizes.Small).Grow();
        m_UsedCount = _firstPage.Value("Held", Texts.BAG_HELD);
        m_trade = _firstPage.Value("Trade", Texts.SHOP_TRADABLE);
        _values = _firstPage.Grid(ValueColumns, "Parameters", Sizes.Small);
        m_detailInfo2 = pages.Column("Effects", Sizes.Base).Grow();
        m_gridEnableJob = m_detailInfo2.Grid(ClassColumns, "Classes", Sizes.Small);
        m_effectList = new(m_detailInfo2) { IsShown = true };
        // OnClickDetail2Button reads the second page's visibility to know where it is, so exactly
        // one page must start visible.
        m_detailInfo2.SetShown(false);

        Window.Footer.Button("Detail2", Texts.SHOP_MORE, icon: "glyph_swap-horizontal").OnClick.Add(OnClickDetail2Button);
        Window.Footer.Button("Dismiss", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels().OnClick.Add(() =>
        {
            // The dialog's node is given up before the opener hears of it, so FinishAction should
            // not count on this view still being there.
            Scene.Destroy(Node);
            FinishAction?.Invoke();
        });
    }

    /// <summary>
    /// Optional; left null, closing just destroys the dialog.
    /// </summary>
    public Action? FinishAction { get; set; }

    public void Init(ItemDataSet item)
    {
        SetDataTop(item);
        SetDataDetail1(item);
        SetDataDetail2(item);
    }

    public void OnClickDetail2Button()
    {
        // Visibility of the second page is the only state: hidden means it comes now and the first
        // goes, and the reverse on the next press.
        bool second = !m_detailInfo2.Node.Active;
        m_detailInfo2.SetShown(second);
        _firstPage.SetShown(!second);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ShopDialog_Detail(root)));

    private void SetDataTop(ItemDataSet item)
    {
        m_NameLabel.Text = item.getName();
        // Sets the plain tone first, because EquipNG below changes it only through its callback;
        // otherwise the colour from a previous item would stay.
        m_NameLabel.Toned(Tone.Main);
        if (item.isCategoryEquip())
        {
            item.EquipNG(Game.m_myStatus, null, () => m_NameLabel.Toned(Tone.Title), null);
        }

        m_equipThumbnail.setIcon(item, item.isDressUpFlag(), thumbnailDownload: false);
        m_FlavorText.Text = FormatTextCodeToUICode.ConvertToUICode(item.getComment(ItemDataSet.COMMENT_FLAG_NONE));
        m_itemCategoryName.Text = item.stDispCategoryName;
    }

    private void SetDataDetail1(ItemDataSet item)
    {
        // An item that is not equipment never counts as worn, whatever its nEquipPoint holds.
        bool isEquipment = item.isCategoryEquip(), isWorn = isEquipment && item.nEquipPoint != 0;
        m_EquipMark_1.SetShown(isWorn);
        // The two marks exclude each other: a piece worn by this character shows only the first,
        // even when isOtherClassEquiped is true as well.
        m_EquipMark_2.SetShown(isEquipment && !isWorn && item.isOtherClassEquiped());
        // Equipment shows the held text alone; other items get the unit after it.
        m_UsedCount.Text = $"{Game.getHaveItemText(item)}{(isEquipment ? "" : Texts.MES_INDEX_UI_ITEM_LIST_PLAYER_HAVE_UNIT)}";
        m_trade.Text = item.isNoTrade() ? Texts.MES_INDEX_SP_00751 : Texts.MES_INDEX_SP_00750;
        _values.Clear();
        // Items that are not equipment get a single line, the wait in seconds: an nDownTime of
        // 3000 shows 3. The equipment values below are skipped for them.
        if (!isEquipment)
        {
            Add(Texts.BAG_WAIT, $"{item.nDownTime / Second} {Texts.MES_INDEX_REINFORCE_SKILL_DOWN_SECOND}");
            return;
        }

        // The width of 3 pads short numbers on the left, so 7 takes as much room as 100; longer
        // numbers are not cut.
        Add(Texts.MES_INDEX_SP_00721, $"{item.nEquipLimitLevel,3}");
        Add(Texts.MES_INDEX_SP_00718, $"{item.GetEquipWeaponDmg(),3}");
        Add(Texts.MES_INDEX_SP_00719, $"{item.GetEquipArmorDef(),3}");
        Add(Texts.BAG_MAGIC, $"{item.GetEquipMagicDmg(),3}");
        Add(Texts.MES_INDEX_SP_00720, $"{item.getEquipWeaponDelay(),3}");
        Add(Texts.SHOP_AVOIDANCE, $"{item.GetEquipAvoid(),3}");
        Add(Texts.MES_INDEX_SP_00764, $"{item.nEquipGuard,3}");
        AddAttribute("STR", item.GetEquipSTR());
        AddAttribute("VIT", item.GetEquipVIT());
        AddAttribute("AGI", item.GetEquipAGI());
        AddAttribute("INT", item.GetEquipINT());
        AddAttribute("DEX", item.GetEquipDEX());
        AddAttribute("MND", item.GetEquipMND());
    }

    private void SetDataDetail2(ItemDataSet item)
    {
        m_gridEnableJob.Clear();
        for (int job = 0; job < GameDataSet.CLASS_MAX; job++)
        {
            // Skipping this class leaves the numbers of the others alone, as message and bit both
            // come from job and not from the position in the grid.
            if (job != GameDataSet.CLASS_ENCHANTER)
            {
                // Bit number job says whether the class may wear the item. With a mask of 5, jobs
                // 0 and 2 get the main tone and job 1 is disabled; job 2 takes its name from
                // message 659.
                m_gridEnableJob.Text("Class", Util.getGameMessage(FirstClassMessage + job), TextStyle.Small,
                    (item.nEquipLimitClassBit & (1 << job)) != 0 ? Tone.Main : Tone.Disabled);
            }
        }

        // Empties the list of effects before the new item fills it.
        m_effectList.ClearParameterWidget();
        m_effectList.Init(item);
    }

    /// <summary>
    /// Grows the Flow on the label's parent rather than the label itself, so caption and value
    /// widen together in their grid cell.
    /// </summary>
    private void Add(string caption, string value) => _values.Value("Value", caption, value).Node.Parent!.Get<Flow>()!.Grow();

    /// <summary>
    /// Takes the caption from the game's own name for the key, so the key must be one that
    /// GetExtParamName knows.
    /// </summary>
    private void AddAttribute(string key, int value) => Add(ItemDataSet.DispEquipReinforceExtParam.GetExtParamName(key, excludeStatus: false), $"{value,3}");
}
