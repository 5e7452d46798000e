/*
 * Fills one detail pane for a piece of equipment: name, level, condition, values, jobs, story or
 * bars, and a preview on the character. The constructor builds the widgets once, and InfoUpdate
 * refills them for each item, so whatever depends on the item has to be reset there. The item is
 * kept in m_selectedItemData for the skill and potential buttons, which open pop-ups under
 * m_popupRoot and report this through m_enableButtonAction. The owner must call DestroyRelease at
 * the end to let go of the preview.
 */
namespace yxMobile;

/// <summary>The details of a piece of equipment, with the own character wearing it.</summary>
public class InfoBrokerEpuipWindow : InfoBrokerRightWindowBase
{
    private const int IconSize = 72, PreviewWidth = 130, PreviewHeight = 188, BarHeight = 14, BarWidth = 150;
    private const int JobsInLine = 8;
    private const Tone m_UpColor = Tone.Good, m_WarningColor = Tone.Title, m_DownColor = Tone.Bad;

    /// <summary>Enlarged, the preview covers the pane below its head.</summary>
    private static readonly CharaRenderWindow.CustomZoomParam s_zoom = new()
    {
        m_zoomParamList = [new(0.8f, (20, 20), (100, 158)), new(1.45f, (20, 20), (402, 304))],
    };

    private readonly Node m_popupRoot;
    private readonly EquipThumbnail m_iconThumbnail;
    private readonly Label m_NameLabel, m_useLv, m_cndValue, m_flavorText, m_reinforceLevel, m_cndLabel;
    private readonly Button m_InfoButton, m_skillButton, m_potentialButton, m_flavorTextSwitch;
    private readonly ItemParamInfo m_itemParamInfo;
    private readonly Flow m_jobIconGrid, m_barsTop, _buttons;
    private readonly ScrollColumn m_flavorTextTop;
    private readonly Gauge m_expProgressBar, m_cndProgressBar;
    private readonly JobHelp m_jobHelp;
    private readonly ReinforceAdditionalWindow? m_addWindow;
    private readonly Button? m_addWindowButton;
    /// <summary>
    /// The choice between story and bars is kept when another item is shown. The second flag makes
    /// sure that the preview is initialised only once.
    /// </summary>
    private bool m_isShowFlavorText = true, m_charaRenderWindowInitilized;
    private ItemDataSet? m_selectedItemData;

    /// <param name="withExtras">A button swaps the preview for the extra values of reinforcement.</param>
    public InfoBrokerEpuipWindow(Flow panes, Node popupRoot, bool withExtras = false) : base(panes, "Equipment")
    {
        m_popupRoot = popupRoot;
        Flow head = widget.Row("Head", Sizes.Wide);
        m_iconThumbnail = new(head, IconSize);
        Flow names = head.Column("Names", Sizes.Hair).Grow();
        m_NameLabel = names.Text("EquipmentName", style: TextStyle.Title);
        Facts = names.Row("Facts", Sizes.Small);
        Facts.Text("LevelCaption", Texts.MES_INDEX_SP_00721, TextStyle.Small, Tone.Second);
        m_useLv = Facts.Text("Level");
        Facts.Text("ConditionCaption", Texts.MES_INDEX_SP_00717, TextStyle.Small, Tone.Second);
        m_cndValue = Facts.Badge("Condition", "", Tones.Yes);
        m_InfoButton = head.IconButton("Info", "glyph_information", size: Sizes.SmallButton);
        widget.Line();

        Flow middle = widget.Row("Middle", Sizes.Wide);
        Flow values = middle.Column("Values", Sizes.Small).Grow().High(PreviewHeight);
        m_itemParamInfo = new(values);
        Flow wearers = values.Column("Wearers", Sizes.Hair);
        wearers.Text("Caption", Texts.EQUIP_WEARERS, TextStyle.Small, Tone.Second);
        m_jobIconGrid = wearers.Grid(JobsInLine, "Jobs", Sizes.Hair);
        Flow room = middle.Column("Preview").Wide(PreviewWidth).High(PreviewHeight);
        m_CharaRenderWindow = CharaRenderWindow.Create(room.Node, CharaRenderWindow.ZoomType.Custom, s_zoom);
        m_CharaRenderWindow.setPostion(room.Node, PreviewWidth - Sizes.SmallButton, 0);

        Story = widget.Pile("Lower").On(Ground.Well).Padded(Sizes.Base, Sizes.Hair).Grow();
        // Tall enough for two lines of body text; a longer story scrolls.
        m_flavorTextTop = Story.ScrollColumn("Story").High(2 * TextStyle.Body.Line + Sizes.Small);
        m_flavorText = m_flavorTextTop.Content.Paragraph("Text");
        m_barsTop = Story.Grid(3, "Bars").Holding(Pivot.Centre).Grow();
        (m_expProgressBar, m_reinforceLevel) = AddBar(Texts.BAG_REINFORCED, Tones.Gauges.Exp);
        (m_cndProgressBar, m_cndLabel) = AddBar(Texts.MES_INDEX_SP_00717, Tones.Gauges.Hp);

        _buttons = widget.Row("Buttons", Sizes.Small);
        m_skillButton = _buttons.Button("Skill", Texts.BAG_SKILL, height: Sizes.SmallButton);
        m_potentialButton = _buttons.Button("Potential", Texts.MES_INDEX_SP_00754, height: Sizes.SmallButton);
        _buttons.Space();
        // The extra window and its button are made together or not at all. The window lies in the
        // same column as the preview, which is why only one of them is shown at a time.
        if (withExtras)
        {
            m_addWindow = new(room);
            m_addWindowButton = _buttons.IconButton("Extras", "glyph_menu-down", size: Sizes.SmallButton);
            m_addWindowButton.OnClick.Add(OnClickExtraParamButton);
        }

        m_flavorTextSwitch = _buttons.IconButton("Turn", "glyph_chevron-down", size: Sizes.SmallButton);
        m_jobHelp = JobHelp.Create(widget.Node);
        m_InfoButton.OnClick.Add(() => OnClickInfoAction?.Invoke());
        m_skillButton.OnClick.Add(OnClickSkillInfo);
        m_potentialButton.OnClick.Add(OnClickPotential);
        m_flavorTextSwitch.OnClick.Add(TapFlavorTextSwitch);
    }

    public CharaRenderWindow m_CharaRenderWindow { get; }

    public PotentialDialog? PotentialDialog { get; private set; }

    public SkillInfoWindow? skillInfoWindow { get; private set; }

    /// <summary>Without one the pane has no info button.</summary>
    public Action? OnClickInfoAction { get; set; }

    /// <summary>Gets false when the pane opens a pop-up, and true when that closes.</summary>
    public Action<bool>? m_enableButtonAction { get; set; }

    /// <summary>The line below the name.</summary>
    protected Flow Facts { get; }

    /// <summary>The area that holds the story or the bars.</summary>
    protected Flow Story { get; }

    public static string MakeFlavorText(ItemDataSet item) => item.getComment(ItemDataSet.COMMENT_FLAG_NONE);

    /// <summary>
    /// Refills the whole pane and may be called any number of times. The item is stored first, so
    /// that the buttons act on what is displayed.
    /// </summary>
    public virtual void InfoUpdate(ItemDataSet item)
    {
        m_selectedItemData = item;
        m_NameLabel.Text = item.getName();
        // The labels are reused, so the colours left by the last item are removed before EquipNG
        // may set new ones.
        Tint(Tone.Main, Tone.Main);
        if (item.isCategoryEquip())
        {
            // Each callback tints name and level: good and plain, title colour and bad, or bad for
            // both.
            item.EquipNG(Game.m_myStatus, () => Tint(m_UpColor, Tone.Main), () => Tint(m_WarningColor, m_DownColor), () => Tint(m_DownColor, m_DownColor));
        }

        m_iconThumbnail.setIcon(item, isDressUp: false, thumbnailDownload: false);
        // Checked at each update, so an action that is set later shows the button only from the
        // next item on.
        m_InfoButton.SetShown(OnClickInfoAction is not null);
        m_useLv.Text = $"{item.nEquipLimitLevel}";
        ShowCondition(item);
        ShowJobs(item);
        m_flavorText.Text = FormatTextCodeToUICode.ConvertToUICode(MakeFlavorText(item));
        m_flavorTextTop.ToTop();
        // OnClickSkillInfo needs a first skill id, so an empty list disables the button.
        m_skillButton.IsEnabled = item.m_dispSkillId.Count > 0;
        m_potentialButton.IsEnabled = item.hasPotentialSkill();
        m_itemParamInfo.ItemInit(item);
        ShowPreview(item);
        m_addWindow?.ClearParameterWidget();
        m_addWindow?.Init(item);
        ShowLowerArea();
        ShowReinforcement(item);
    }

    public void DisplayJobHelp(JobIconItem icon) => m_jobHelp.Show(icon.Node.Position.X, icon.Node.Position.Y, icon.Node.Position.Z, icon.JobId);

    public void TapFlavorTextSwitch()
    {
        m_isShowFlavorText = !m_isShowFlavorText;
        ShowLowerArea();
    }

    /// <summary>
    /// Swaps the extra values and the preview: showing one turns off the other, and the arrow
    /// follows. Does nothing in a pane built without extras.
    /// </summary>
    public void OnClickExtraParamButton()
    {
        if (m_addWindow is not null && m_addWindowButton is not null)
        {
            m_addWindow.IsShown = !m_addWindow.IsShown;
            m_addWindowButton.SetIcon(m_addWindow.IsShown ? "glyph_menu-up" : "glyph_menu-down");
            m_CharaRenderWindow.dispEnable = !m_addWindow.IsShown;
        }
    }

    /// <summary>
    /// While the dialog is open another tap only plays the sound. If the pop-up could not be opened
    /// the property stays null, and the next tap tries again.
    /// </summary>
    public void OnClickPotential()
    {
        Sounds.PlaySE(PlaySE_ID.Select);
        if (PotentialDialog is null && m_selectedItemData is not null)
        {
            PotentialDialog = OpenPopup<PotentialDialog>(PotentialDialog.Path);
            PotentialDialog?.SetParam(m_selectedItemData, OnClosePotential);
        }
    }

    /// <summary>
    /// Enables the owner's buttons again and clears the property, which allows the dialog to be
    /// opened anew. A second call finds null and does nothing.
    /// </summary>
    public void OnClosePotential()
    {
        if (PotentialDialog is not null)
        {
            m_enableButtonAction?.Invoke(true);
            PotentialDialog.Dispose();
            PotentialDialog = null;
        }
    }

    public void OnClickSkillInfo()
    {
        // The pattern takes the first skill id and ignores the others. It fails for an empty list
        // as well as when no item was shown yet, so no window opens then.
        if (m_selectedItemData?.m_dispSkillId is [int skillId, ..])
        {
            skillInfoWindow = OpenPopup<SkillInfoWindow>(SkillInfoWindow.Path);
            skillInfoWindow?.Init(skillId, () => m_enableButtonAction?.Invoke(true));
        }
    }

    public override void DestroyRelease() => m_CharaRenderWindow.release();

    /// <summary>
    /// Returns null when the prefab does not open or has no such component. The owner is told false
    /// only when there is a pop-up, because it is the closing of that pop-up which later sends
    /// true.
    /// </summary>
    private T? OpenPopup<T>(string path) where T : Component
    {
        T? popup = ZQUITools.OpenPrefab(m_popupRoot, Template.Find(path), once: true, addDepth: Sizes.WindowDepth)?.Get<T>();
        if (popup is not null)
        {
            m_enableButtonAction?.Invoke(false);
        }

        return popup;
    }

    /// <summary>
    /// Adds one row to the three-column grid. The order of the calls sets the columns: caption,
    /// gauge, value.
    /// </summary>
    private (Gauge, Label) AddBar(string caption, Colour colour)
    {
        m_barsTop.Text("Caption", caption, TextStyle.Small, Tone.Second);
        return (m_barsTop.Gauge("Bar", colour, BarHeight).Wide(BarWidth), m_barsTop.Text("Value", style: TextStyle.Small));
    }

    private void Tint(Tone name, Tone level)
    {
        m_NameLabel.Toned(name);
        m_useLv.Toned(level);
    }

    /// <summary>What never wears has a code in place of a percentage, and shows as whole.</summary>
    private void ShowCondition(ItemDataSet item)
    {
        // Any negative result counts as 100, so -1 shows 100% and a full bar, while 37 shows 37%
        // and a bar at 0.37.
        int percent = item.calcDurability(child: false) is var left and >= 0 ? left : 100;
        m_cndValue.Text = m_cndLabel.Text = $"{percent}%";
        // The colour goes to the widget around the label, not to the text itself.
        m_cndValue.Node.Parent!.Get<Widget>()!.Colour = VrEquipItem.GetConditionColor(percent);
        m_cndProgressBar.Set(percent / 100f);
    }

    /// <summary>
    /// Builds the icons anew for each item. Job numbers are bit positions, so job 3 is tested with
    /// the mask 8.
    /// </summary>
    private void ShowJobs(ItemDataSet item)
    {
        m_jobIconGrid.Clear();
        for (int job = 0; job < JobHelp.m_jobIconName.Count; job++)
        {
            int bit = 1 << job;
            // Leaves out the enchanter and each job that is not in the display mask.
            if (bit != (1 << GameDataSet.CLASS_ENCHANTER) && (bit & GameDataSet.DispEquipLimitClassBitMask) != 0)
            {
                Sprite icon = m_jobIconGrid.Icon($"Job{job}", JobHelp.m_jobIconName[job], JobHelp.IconSize);
                // The limit is tested first, so a job outside it is grey whatever nEquipedClassBit
                // says. With a limit of 0b0110 and equipped bits 0b0010, job 0 is grey, job 1 gets
                // the equip colour and job 2 stays as drawn.
                icon.Colour = (bit & item.nEquipLimitClassBit) == 0 ? EquipTopStatusPanel.JobGrayColor
                    : (bit & item.nEquipedClassBit) != 0 ? EquipTopStatusPanel.JobClassEquipColor
                    : Tones.AsDrawn;
                icon.Touch().Node.Add<JobIconItem>().SetParam(job, DisplayJobHelp);
            }
        }
    }

    private void ShowPreview(ItemDataSet item)
    {
        // Initialising waits for the first item, so a pane that never shows one does not do it.
        if (!m_charaRenderWindowInitilized)
        {
            m_charaRenderWindowInitilized = true;
            m_CharaRenderWindow.initialize(defaultDistance: 0, onChangedZoom: () => _buttons.SetShown(!m_CharaRenderWindow.IsZoomed)); // it would lie over them
        }

        // Without an extra window the comparison is null against true, which leaves the preview
        // on. An open extra window keeps it off for the next item too.
        m_CharaRenderWindow.dispEnable = m_addWindow?.IsShown != true;
        m_CharaRenderWindow.setViewModel(item);
    }

    private void ShowLowerArea()
    {
        m_flavorTextTop.SetShown(m_isShowFlavorText);
        m_barsTop.SetShown(!m_isShowFlavorText);
        m_flavorTextSwitch.SetIcon(m_isShowFlavorText ? "glyph_chevron-down" : "glyph_chevron-up");
    }

    /// <summary>
    /// Dress-up pieces have their own level, maximum and experience, so all four values are taken
    /// from the same set.
    /// </summary>
    private void ShowReinforcement(ItemDataSet item)
    {
        (int level, int most, int exp, int next) = item.isDressUpFlag()
            ? (item.nDressUpReinforceLv, Game.m_dressUpReinforceWindow.getReinforceSettingMaxLv(item), item.nDressUpReinforceExpDisp,
            item.nDressUpReinforceExpNext)
            : (item.nReinforceLv, Game.m_reinforceWindow.getReinforceSettingMaxLv(item), item.nReinforceExpDisp, item.nReinforceExpNext);
        m_reinforceLevel.Text = $"{level} / {most}";
        // With nothing left to gain next is 0, and the bar is set empty instead of dividing by it.
        // Otherwise 30 of 120 gives 0.25, and the cast keeps the fraction.
        m_expProgressBar.Set(next == 0 ? 0 : (float)exp / next);
    }
}
