/*
 * Shows one list that serves two pages, the slots and the skills for a slot, with a text for the
 * focused row below. The owner fills it in a fixed order: reset, addList for each row, then
 * updateList, which draws the rows and places the focus. Clicks and the window's buttons go out
 * through OnClickCallback, and the owner answers by filling the list again. The control remembers
 * the last row of each page, so that the focus can return to it.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A list that shows the slots, or the skills for one of them; below it what the player points at.</summary>
public sealed class SkillSuccessionControl : WindowView
{
    public const string Path = "prefabs/orvLUMO/Skill/SkillSuccessionWindow";

    private const int RowHeight = 90 - Sizes.RowGap, InfoHeight = 92, DialogFont = 22;

    private readonly ItemList<ItemData> _list;
    private readonly Label _info;
    private readonly WaitingFlame _loading;
    private readonly List<ItemData> m_listData = [];

    private DialogWindow? m_dialogWindow;
    /// <summary>
    /// The page that is drawn now; it decides which of the two remembered rows a click updates.
    /// </summary>
    private int m_menuId = CSuccessionSkillWindow.MID_CATEGORY;

    /// <summary>The rows that were chosen last: the slot, and the skill.</summary>
    private int m_lastIndex, m_lastSkillListIndex;

    private SkillSuccessionControl(Node root) : base(root.Window(Texts.SUCCESSION_TITLE, WindowSize.Medium, "sign_attack"))
    {
        // Each row builds its own item, whose setItem the list calls with the data to show.
        _list = Window.Body.List<ItemData>("Skills", row => row.Node.Add(new VrSkillSuccessionItem(this, row)).setItem, RowHeight);
        _list.EmptyText = "";
        _list.Picked += OnClickItem;
        _info = Window.Body.Column("Info").On(Ground.Paper).High(InfoHeight).Paragraph("Text", Texts.SUCCESSION_CHOOSE_SLOT);
        _loading = Window.Body.Node.Waiting(depth: Window.Body.Depth);
        _loading.Node.Active = false;
        Window.HasBack = false;
    }

    public enum ClickType
    {
        Close, Back, Select
    }

    /// <summary>Gets the row of a selection, else -1.</summary>
    public Action<ClickType, int>? OnClickCallback { get; set; }

    /// <summary>
    /// Opened on first use and kept for later questions; if it has been destroyed meanwhile, the
    /// next use opens a new one.
    /// </summary>
    public DialogWindow Dialog
    {
        get
        {
            if (!m_dialogWindow.Live())
            {
                m_dialogWindow = Popups.Open<DialogWindow>(Node, DialogWindow.Path, Sizes.WindowDepth);
                m_dialogWindow.fonstSize = DialogFont;
            }
            return m_dialogWindow;
        }
    }

    public bool loadFlag
    {
        set => _loading.Node.Active = value;
    }

    public string infoMessage
    {
        // An empty text brings back the hint to choose a slot, so the line is never blank.
        set => _info.Text = value.Length > 0 ? value : Texts.SUCCESSION_CHOOSE_SLOT;
    }

    /// <summary>
    /// While the dialog is active this window reports no focus, so the two do not compete for
    /// input.
    /// </summary>
    public override bool CheckFocus() => base.CheckFocus() && m_dialogWindow?.Node.Active != true;

    public void reset()
    {
        m_listData.Clear();
        infoMessage = "";
    }

    /// <param name="equipFlag">It is in a slot already.</param>
    public void addList(SkillDataSet? skill, bool equipFlag) => m_listData.Add(skill is null or { m_id: -1 }
        ? new(m_listData.Count, -1, Texts.SUCCESSION_EMPTY_SLOT, "", false, "")
        : new(m_listData.Count, skill.m_id, skill.m_name, GuiImage.getItemIconSpriteName(skill.IconImageNo), equipFlag,
            $"{skill.m_name}\n{FormatTextCodeToUICode.ConvertToUICode(skill.m_skillInfo)}"));

    public void updateList(int menuId) => ResetContents(menuId, resetIndex: false);

    /// <param name="resetIndex">The slots begin at the first one, not at the one that was edited.</param>
    public void ResetContents(int menuId, bool resetIndex)
    {
        // Without rows the focus below could become -1, so nothing is redrawn and page and back
        // button stay as they are.
        if (m_listData.Count == 0)
        {
            return;
        }
        m_menuId = menuId;
        Window.HasBack = menuId == CSuccessionSkillWindow.MID_CTG_ITEM_LIST; // the slots are the first page
        if (menuId == CSuccessionSkillWindow.MID_CTG_ITEM_LIST)
        {
            // The skill page starts at the top each time, so a row remembered from an earlier
            // visit is not used again.
            m_lastSkillListIndex = 0;
        }
        // The slots return to the row that was edited, cut to the rows there are: a remembered 4
        // with 3 rows gives 2.
        int focus = menuId == CSuccessionSkillWindow.MID_CATEGORY && !resetIndex ? Math.Min(m_lastIndex, m_listData.Count - 1) : 0;
        // The list gets a copy, because reset empties m_listData while the old rows are still
        // shown.
        _list.Show([.. m_listData], chosen: -1);
        SkillInfoNotice(focus);
        _list.GiveKeys(focus);
    }

    /// <summary>
    /// An index without a row, or an empty slot, gives an empty text and so the hint.
    /// </summary>
    public void SkillInfoNotice(int index) => infoMessage = m_listData.ElementAtOrDefault(index)?.m_info ?? "";

    public void SetLastListIndex()
    {
        if (m_menuId == CSuccessionSkillWindow.MID_CTG_ITEM_LIST)
        {
            _list.GiveKeys(m_lastSkillListIndex);
        }
    }

    public void OnClickClose() => OnClickCallback?.Invoke(ClickType.Close, -1);

    public void OnClickBack() => OnClickCallback?.Invoke(ClickType.Back, -1);

    /// <summary>
    /// Runs when the module is loaded, so the template is known under Path before a window asks for
    /// it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new SkillSuccessionControl(root)));

    protected override void Destroyed() => ZQUITools.DestroyGameObject(m_dialogWindow);

    private void OnClickItem(ItemData item)
    {
        // The row is stored before the callback, because the callback may switch the page: picking
        // slot 3 has to set m_lastIndex to 3 while m_menuId still means the slots.
        if (m_menuId == CSuccessionSkillWindow.MID_CTG_ITEM_LIST)
        {
            m_lastSkillListIndex = item.Index;
        }
        else
        {
            m_lastIndex = item.Index;
        }
        OnClickCallback?.Invoke(ClickType.Select, item.Index);
    }

    /// <summary>One row.</summary>
    /// <param name="m_id">-1 for an empty slot.</param>
    /// <param name="m_iconName">Empty for none.</param>
    /// <param name="m_equipFlag">The skill is in a slot already.</param>
    public sealed record ItemData(int Index, int m_id, string m_skillName, string m_iconName, bool m_equipFlag, string m_info);
}
