namespace yxMobile;

/// <summary>
/// What the two equipment windows have in common: a choice at the left, the character in the middle, and its values at the right. The panels
/// know this class, not each other's windows.
/// </summary>
public abstract partial class EquipWindowControlBase : WindowView
{
    private const int ChoiceWidth = 446, FigureWidth = 244, PreviewHeight = 330;

    private readonly string _title;
    private readonly Flow _preview;
    private readonly Button m_reinforceMenuButton;

    protected EquipWindowControlBase(Node root, string title, string sign, string otherWindow, EquipTopControl.Mode mode)
        : base(root.Window(title, WindowSize.Large, sign))
    {
        _title = title;
        Window.HasBack = true;
        Window.Header.IconButton("Help", "glyph_help").OnClick.Add(TapHelpButton);

        Flow columns = Window.Body.Row("Columns", Sizes.Wide).Grow();
        Flow left = columns.Column("Left", Sizes.Small).Wide(ChoiceWidth), sets = left.Row("SetBar", Sizes.Small), choice = left.Pile("Choice").Grow();
        Flow figure = columns.Column("Figure", Sizes.Small).Wide(FigureWidth).Aligned(Pivot.Top);
        EquipJobListControl jobs = new(figure, this);
        _preview = figure.Column("Preview").High(PreviewHeight);
        Flow ways = figure.Row("Ways", Sizes.Small);
        ways.Button("OtherWindow", otherWindow, icon: "glyph_swap-horizontal", height: Sizes.SmallButton).OnClick.Add(OnClickChangeMode);
        m_reinforceMenuButton = ways.IconButton("Reinforce", "glyph_anvil", size: Sizes.SmallButton);

        m_topStatus = new(columns, this);
        m_equipTopControl = new(sets, choice, this, jobs, mode);
        m_equipSelectControl = new(choice, this);
        Window.Footer.High(Sizes.Button).Hints((DisplayKeyCode.KEY_SELECT, Texts.HINT_CHOOSE), (DisplayKeyCode.KEY_CLEAR, Texts.HINT_BACK));
        m_equipInfoControl = new(Window.Footer, this);
        m_tabFocusControl = root.Add(new EquipWindowTabFocusControl(this));
        m_tabFocusControl.Add(EquipWindowTabFocusControl.TAB_IDX_TOP, m_equipTopControl.Area, isStartSelected: true);
        m_tabFocusControl.Add(EquipWindowTabFocusControl.TAB_IDX_SELECT, m_equipSelectControl.Area);
        m_tabFocusControl.Add(EquipWindowTabFocusControl.TAB_IDX_CHARA_RENDER_WINDOW, _preview.Node);
        m_tabFocusControl.Add(EquipWindowTabFocusControl.TAB_IDX_TOP_STATUS_TAB_WINDOW, m_topStatus.TabArea);
        m_tabFocusControl.Add(EquipWindowTabFocusControl.TAB_IDX_TOP_STATUS_BUTTON_MENU, m_topStatus.ButtonArea);
        m_reinforceMenuButton.OnClick.Add(m_equipTopControl.OnClickReinforce);
        Window.OnBack.Add(OnClickBack);
        Window.OnClose.Add(OnClickClose);
    }

    /// <summary>The panel where the keys are.</summary>
    public enum ModeFocus
    {
        None, Top, Select, Info
    }

    /// <summary>Something that has the window for itself.</summary>
    public enum Scene
    {
        Normal,

        /// <summary>The server changes a set of clothes.</summary>
        Communication,

        /// <summary>Help, or an error.</summary>
        Dialog
    }

    public EquipTopControl m_equipTopControl { get; }

    public EquipTopStatusPanel m_topStatus { get; }

    public EquipSelectControl m_equipSelectControl { get; }

    public EquipInfoControl m_equipInfoControl { get; }

    public EquipWindowTabFocusControl m_tabFocusControl { get; }

    /// <summary>A pad's right shoulder enlarges the character, but among the values it turns their tabs.</summary>
    public ModeFocus modeFocus
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                m_topStatus.EnableDisplayKey(value == ModeFocus.Info);
                charaRenderWindow.ZoomDisplayKey.Enabled = charaRenderWindow.ZoomBadge.Node.Active = value != ModeFocus.Info;
            }
        }
    }

    /// <summary>The player leaves; true leads back to the menu.</summary>
    public Action<bool>? Left { get; set; }

    /// <summary>The lists have a place for a whole outfit.</summary>
    public bool dispSetup { get; protected set; }

    /// <summary>The panels serve dress-up items.</summary>
    public bool IsDressUp => m_equipTopControl.isDressUp;

    protected Scene m_scene { get; set; }

    /// <summary>The entry of the menu whose level opens reinforcement.</summary>
    protected abstract int ReinforceMenuID { get; }

    /// <summary>No slot is chosen.</summary>
    protected abstract bool IsAtTop { get; }

    public bool IsOpenedReinforceMenu => ReinforceMenuID > 0 && !Game.isMenuLimit(ReinforceMenuID);

    public bool isPopupWindowOpen => m_dialogWindow?.IsOpen == true || m_commonHelpWindow?.IsOpen == true || m_equipSelectControl.isPopupWindowOpen()
        || m_infoDialog is { } dialog && dialog.Live() && dialog.Node.Active;

    /// <summary>Neither a pop-up nor a wait has the window.</summary>
    public bool IsFree => m_scene == Scene.Normal && !isPopupWindowOpen;

    /// <summary>Once, when the view stands.</summary>
    public virtual void initialize()
    {
        m_charaRenderWindow = CreateCharacterRenderWindow();
        m_reinforceMenuButton.IsEnabled = IsOpenedReinforceMenu;
        Requests.clientReinforceSkillInfoRequest();
    }

    public override bool CheckFocus() => base.CheckFocus() && IsFree;

    /// <summary>The player chose a slot.</summary>
    /// <param name="item">What it holds.</param>
    public abstract void OnClickTop(int slot, ItemDataSet? item);

    /// <summary>The player chose an item for a slot.</summary>
    /// <param name="changeItem">The same as the base item, or null, to take that off.</param>
    public abstract void OnClickSelect(int slot, ItemDataSet? baseItem, ItemDataSet? changeItem);

    public abstract void OnClickChangeMode();

    public abstract void TapHelpButton();

    /// <summary>Names the class whose equipment is shown, in a window whose title does.</summary>
    public virtual void ShowClass()
    {
    }

    /// <summary>The player has read what became of the change.</summary>
    public void OnCloseInfo() => m_equipTopControl.ClickLastSelected(isUpdateCharaRender: true);

    public virtual void OnClickBack()
    {
        if (!IsFree)
        {
            return;
        }

        if (IsAtTop)
        {
            Left?.Invoke(true);
            return;
        }

        m_equipSelectControl.SaveStateSort();
        ReturnToTop();
    }

    public void OnClickItemDecide() => m_equipInfoControl.OnClickDecide();

    public void OnClickClose()
    {
        m_equipSelectControl.SaveStateSort();
        Game.m_itemSimpleWindow.resetReturnWork();
        Left?.Invoke(false);
    }

    public void recvItemCommandResult(int itemCommand, CItemWindow.ItemCommandResult result) => m_equipInfoControl.recvItemCommandResult(itemCommand, result);

    public void syncItemListNotify() => m_equipInfoControl.syncItemListNotify();

    public void recvReinforceSkillInfo() => m_topStatus.recvReinforceSkillInfo();

    /// <summary>Gives up the choice of an item for a slot.</summary>
    protected abstract void ReturnToTop();

    protected override void Frame()
    {
        m_equipInfoControl.Proceed();
        m_topStatus.Proceed();
        if (m_scene == Scene.Dialog && m_commonHelpWindow is { IsClose: true })
        {
            m_scene = Scene.Normal;
        }
    }

    protected override void Destroyed() => m_charaRenderWindow?.release();

    /// <param name="subtitle">What the window shows now. It may be empty, or say no more than the title.</param>
    protected void ShowSubtitle(string subtitle) =>
        Window.Title!.Text = _title.StartsWith(subtitle, StringComparison.CurrentCulture) ? _title : $"{_title} - {subtitle}";
}
