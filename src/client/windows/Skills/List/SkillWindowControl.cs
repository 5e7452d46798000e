/*
 * Draws the skill list with its detail pane and passes clicks on through OnClickNotice; it does
 * not use a skill itself. The list items are bare indexes, and rows and details fetch the skill
 * through CSkillWindow.SkillAt when they need it. makeList fills the list at opening, while Follow
 * fits it to changed skills and finds the described one again by its id. Registering a shortcut
 * takes place in a second window, made on first use and kept; when it closes, the keys go back to
 * the row in m_lastItemIndex.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The list of skills beside the description of the one that the player points at.</summary>
public sealed class SkillWindowControl : WindowView
{
    public const string Path = "prefabs/orvLUMO/Skill/SkillWindow";

    /// <summary>
    /// The gap is taken off the row height, so a row and its gap together take 86.
    /// </summary>
    private const int DetailWidth = 380, RowHeight = 86 - Sizes.RowGap, IconSize = 88, DialogWidth = 480, DialogHeight = 340;

    /// <summary>Its items are indexes into the game state's visible skills.</summary>
    private readonly ItemList<int> _list;
    private readonly ItemSlot _icon;
    private readonly Label _name, _description;
    private readonly ScrollColumn _page;

    private ShortcutRegistWindow? m_shortcutRegistWindow;
    private DialogWindow? m_dialogWindow;

    /// <summary>The id of the skill that is described.</summary>
    private int _described;

    /// <summary>The row whose registration window was opened.</summary>
    private int m_lastItemIndex = -1;

    private SkillWindowControl(Node root) : base(root.Window(Texts.SKILL_LIST_TITLE, WindowSize.Large, "sign_attack"))
    {
        (Flow left, Flow detail) = Window.Body.ListAndDetail(detailWidth: DetailWidth);
        _list = left.List<int>("Skills", row => row.Node.Add(new VrSkillItem(this, row)).init, RowHeight);
        _list.EmptyText = Texts.SKILL_LIST_EMPTY;
        _list.Picked += OnClickItem;

        Flow head = detail.Row("Head", Sizes.Wide);
        _icon = head.Slot("Icon", IconSize);
        _name = head.Paragraph("Name", style: TextStyle.Title);
        detail.Line();
        _page = detail.ScrollColumn("Page");
        _description = _page.Content.Paragraph("Description");

        Window.Footer.Hints(
            (DisplayKeyCode.DISP_PAD_UPDOWN, Texts.SKILL_KEY_CHOOSE),
            (DisplayKeyCode.KEY_SELECT, Texts.SKILL_KEY_USE),
            (VrSkillItem.RegisterKey, Texts.SKILL_KEY_SHORTCUT));
        Button tree = Window.Footer.Button("SkillTree", Texts.SKILL_LIST_TREE);
        tree.OnClick.Add(OnClickSkilltree);
        tree.SetShown(Game.m_enableSkillTree);
        Window.HasBack = true;
    }

    public enum ClickType
    {
        None = -1, Close, Back, Select, Skilltree
    }

    /// <summary>Gets the row of a selection, else -1.</summary>
    public Action<ClickType, int>? OnClickNotice { get; set; }

    public void makeList(int skillCount)
    {
        m_lastItemIndex = -1;
        _list.Show([.. Enumerable.Range(0, skillCount)]);
        if (skillCount > 0)
        {
            SkillInfoNotice(0);
            // Names the row that gets the keys first; it can be found only once Show has made the
            // rows.
            Window.Focus.First = _list.Node.GetBelow<VrSkillItem>()?.Node;
        }
    }

    /// <summary>The skills have changed their places, come or gone. The player stays at the same one.</summary>
    public void Follow(int skillCount)
    {
        // FirstOrDefault yields 0 when nothing matches, so the player lands on the first row if
        // the described skill is gone. With ids 7, 9, 4 and 4 described, the result is 2.
        int index = Enumerable.Range(0, skillCount).FirstOrDefault(i => CSkillWindow.SkillAt(i)?.m_id == _described);
        // With the same count and the same place for the described skill, the items are still the
        // same numbers, so refreshing the rows is enough and the list is not built again.
        if (skillCount == _list.Items.Count && index == _list.Chosen)
        {
            _list.Refresh();
            return;
        }
        // Keeps the way back right if the registration window is open during the change: its
        // closing gives the keys to this row.
        m_lastItemIndex = index;
        _list.Show([.. Enumerable.Range(0, skillCount)], index);
        // An empty list also gives index 0; if no skill is found there, the old description is
        // left standing.
        if (CSkillWindow.SkillAt(index) is { } skill)
        {
            ShowDescription(skill);
        }
        // Without the focus the keys stay where they are, so an update does not pull them away
        // from another window.
        if (CheckFocus())
        {
            _list.GiveKeys(index);
        }
    }

    public void SkillInfoNotice(int index)
    {
        // Hovering and key focus call this repeatedly. Leaving early for the chosen row keeps the
        // page from jumping to its top while it is being read.
        if (index == _list.Chosen || CSkillWindow.SkillAt(index) is not { } skill)
        {
            return;
        }
        _list.Chosen = index;
        ShowDescription(skill);
    }

    /// <summary>Asks on which shortcut the skill of a row is to go.</summary>
    public void OnClickRegistNotice(int index)
    {
        if (CSkillWindow.SkillAt(index) is not { } skill)
        {
            return;
        }
        (int palette, string title) = ShortcutManager2.getInstance().getShortcutSkill(skill.m_id) is [int page, int no]
            ? (page, Texts.MES_INDEX_SHORTCUT_TITLE2.Replace("<PAGE>", $"{page + 1}").Replace("<NO>", $"{no}"))
            : (-1, Texts.MES_INDEX_SHORTCUT_TITLE);
        // Set before the window opens, since OnRegisterClosed reads it to return the keys.
        m_lastItemIndex = index;
        SkillInfoNotice(index);
        m_shortcutRegistWindow ??= CreateRegistWindow();
        // The palette is -1 for a skill without a shortcut. Otherwise the title shows the page
        // counted from 1 and the slot as it is: page 0 with slot 3 reads as page 1, number 3.
        m_shortcutRegistWindow.init(
            ShortcutManager2.SHORTCUT_TYPE_SKILL, palette, skill.m_id, Texts.SKILL_SHORTCUT_HELP, title.Replace("<NAME>", skill.m_name));
    }

    public void openDialog(string msg, string btnLabel)
    {
        m_dialogWindow ??= Popups.Open<DialogWindow>(Node, DialogWindow.Path, Sizes.WindowDepth);
        m_dialogWindow.windowSize(DialogWidth, DialogHeight);
        m_dialogWindow.open(null, msg, btnLabel, isLoading: false);
    }

    public void OnClickBack() => OnClickNotice?.Invoke(ClickType.Back, -1);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new SkillWindowControl(root)));

    /// <summary>
    /// The registration window is created without this window's Node, unlike the dialog, so it is
    /// destroyed explicitly.
    /// </summary>
    protected override void Destroyed() => ZQUITools.DestroyGameObject(m_shortcutRegistWindow);

    private ShortcutRegistWindow CreateRegistWindow()
    {
        ShortcutRegistWindow window = ShortcutRegistWindow.Create();
        window.finishedFunc = OnClickRegistFinished;
        window.onClosed = OnRegisterClosed;
        window.Window.Footer.Hints(
            (DisplayKeyCode.DISP_PAD_ARROW, Texts.SKILL_KEY_CHOOSE_SLOT),
            (DisplayKeyCode.KEY_SELECT, Texts.SKILL_KEY_OK));
        return window;
    }

    private void ShowDescription(SkillDataSet skill)
    {
        // The id is kept rather than the index, because a sort changes the index but not the id.
        _described = skill.m_id;
        _icon.Show(GuiImage.getItemIconSpriteName(skill.IconImageNo));
        _name.Text = skill.m_name;
        _description.Text = FormatTextCodeToUICode.ConvertToUICode(skill.m_skillInfo);
        // The page is shared by the skills, so a new text would otherwise begin at the scroll
        // position of the last one.
        _page.ToTop();
    }

    private void OnClickItem(int index)
    {
        if (CSkillWindow.SkillAt(index) is { } skill)
        {
            // Shown even when the layer then refuses the selection, so a click on an unusable
            // skill still describes it.
            ShowDescription(skill);
            OnClickNotice?.Invoke(ClickType.Select, index);
        }
    }

    private void OnClickSkilltree() => OnClickNotice?.Invoke(ClickType.Skilltree, -1);

    private void OnClickRegistFinished(int switchNo, int no, int skillId)
    {
        ShortcutManager2 palettes = ShortcutManager2.getInstance();
        palettes.setShortcutSkill(switchNo, no, palettes.getSkillDataSetFromSkillId(skillId));
        // The rows read their shortcut numbers when they are filled, not in each frame, so they
        // must be refreshed to show the new place.
        _list.Refresh();
    }

    private void OnRegisterClosed() => _list.GiveKeys(m_lastItemIndex);
}
