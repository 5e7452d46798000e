/*
 * Draws the panel for one item, which it knows only by id and looks up again for each redraw or
 * click. The owner sets baseItemId and then calls Init, which stores the mode and fills the whole
 * view through ResetView; SetReinforceExp later lays a forecast over the level, the bar and the
 * values until the next ResetView. The mode decides whether the garment or the equipment levels
 * are read. The plain values and the extra ones share one area, and ShowExtras switches between
 * them.
 */
namespace yxMobile;

/// <summary>The item that is worked on: its levels, condition and values, and what the chosen materials will make of them.</summary>
public sealed partial class ReinforceSelectedBaseItem : Behaviour
{
    private const string EXTRA_PARAM_ON_SPRITE_NAME = "glyph_menu-up", EXTRA_PARAM_OFF_SPRITE_NAME = "glyph_menu-down";
    private const int BarWidth = 120, BarHeight = 14;

    private readonly Node m_popupRoot;
    private readonly EquipThumbnail m_iconThumbnail;
    private readonly EquipMark m_equipMark;
    private readonly Label m_name, m_reinforceLevel, m_cndLabel, m_equipLimitLevel;
    private readonly Gauge m_expProgressBar, m_cndProgressBar;
    private readonly Flow _values;
    private readonly Button m_skillButton, m_potentialButton, _extrasButton;
    private readonly ReinforceAdditionalWindow m_addWindow;
    private readonly Parameter[] _parameters;
    /// <summary>
    /// Setting the id alone redraws nothing; Init or ResetView must follow.
    /// </summary>
    private long m_baseItemId;
    private ReinforceWindowControl.Mode m_mode;
    private PotentialDialog? m_potentialDialog;

    internal ReinforceSelectedBaseItem(Flow panel, Node popupRoot)
    {
        m_popupRoot = popupRoot;
        Flow head = panel.Row("Head");
        m_iconThumbnail = new(head, Sizes.Slot);
        Flow names = head.Column("Names", Sizes.Hair).Grow();
        Flow title = names.Row("Title", Sizes.Small);
        m_equipMark = new(title);
        m_name = title.Text("Name", style: TextStyle.Button);
        Flow bars = names.Row("Bars", Sizes.Small);
        bars.Text("LevelCaption", Texts.FORGE_LEVEL, TextStyle.Small, Tone.Second);
        m_reinforceLevel = bars.Text("Level");
        m_expProgressBar = bars.Gauge("Exp", Tones.Gauges.Exp, BarHeight).Aligned(Pivot.Centre);

        Flow facts = panel.Row("Facts", Sizes.Small);
        facts.Text("ConditionCaption", Texts.MES_INDEX_SP_00717, TextStyle.Small, Tone.Second);
        m_cndProgressBar = facts.Gauge("Condition", Tones.Gauges.Hp, BarHeight).Aligned(Pivot.Centre).Wide(BarWidth);
        m_cndLabel = facts.Text("ConditionValue", style: TextStyle.Small);
        facts.Space();
        m_equipLimitLevel = facts.Text("EquipLevel", style: TextStyle.Small);

        Flow room = panel.Pile("Room").On(Ground.Well).Padded(Sizes.Base, Sizes.Small).Grow();
        // Shares its parent with m_addWindow, so one of them has to be hidden while the other is
        // shown; ShowExtras sees to that.
        _values = room.Row("Values", Sizes.Group);
        Flow left = _values.Column("Left", Sizes.Hair / 2).Grow(), right = _values.Column("Right", Sizes.Hair / 2).Grow();
        // Each reader returns the item's own value, that of its kind and the total. Show prints
        // only the total, while the forecast works from the first two. Rows with IsForeseen off
        // never reach that calculation, so their zeros are mere fillers. IsPlain marks the two
        // rows that earn the extra step gain on equipment.
        _parameters =
        [
            new(left, 3330, static item => (item.nEquipWeaponDmg, item.nEquipBaseWeaponDmg, item.GetEquipWeaponDmg())) { IsPlain = true },
            new(left, 3332, static item => (item.nEquipMagicAtk, item.nEquipBaseMagicAtk, item.GetEquipMagicDmg())),
            new(left, 3331, static item => (item.nEquipArmorDef, item.nEquipBaseArmorDef, item.GetEquipArmorDef())) { IsPlain = true },
            new(left, AvoidMessage, static item => (0, 0, item.GetEquipAvoid())) { IsForeseen = false },
            new(left, 3333, static item => (0, 0, item.getEquipWeaponDelay())) { IsForeseen = false },
            new(left, 3335, static item => (0, 0, item.GetEquipGuard())) { IsForeseen = false },
            new(right, 3336, static item => (item.nEquipSTR, item.nEquipBaseSTR, item.GetEquipSTR())),
            new(right, 3338, static item => (item.nEquipAGI, item.nEquipBaseAGI, item.GetEquipAGI())),
            new(right, 3340, static item => (item.nEquipDEX, item.nEquipBaseDEX, item.GetEquipDEX())),
            new(right, 3337, static item => (item.nEquipVIT, item.nEquipBaseVIT, item.GetEquipVIT())),
            new(right, 3339, static item => (item.nEquipINT, item.nEquipBaseINT, item.GetEquipINT())),
            new(right, 3341, static item => (item.nEquipMND, item.nEquipBaseMND, item.GetEquipMND())),
        ];
        m_addWindow = new(room);

        Flow buttons = panel.Row("Buttons", Sizes.Small);
        m_skillButton = buttons.Button("Skill", Texts.BAG_SKILL, height: Sizes.SmallButton);
        m_skillButton.OnClick.Add(OnClickedSkillButton);
        m_potentialButton = buttons.Button("Potential", Texts.MES_INDEX_SP_00754, height: Sizes.SmallButton);
        m_potentialButton.OnClick.Add(OnClickPotential);
        buttons.Space();
        _extrasButton = buttons.Button("Extras", Texts.MES_INDEX_REINFORCE_ADD_EFFECT, icon: EXTRA_PARAM_OFF_SPRITE_NAME, height: Sizes.SmallButton);
        _extrasButton.OnClick.Add(OnClickExtraParamButton);
    }

    public long baseItemId { set => m_baseItemId = value; }

    private bool IsForGarments => m_mode is ReinforceWindowControl.Mode.REINFORCE_DRESS_UP or ReinforceWindowControl.Mode.REFINE_DRESS_UP;

    /// <summary>Looked up each time: an answer of the server replaces the record.</summary>
    public ItemDataSet? GetItemDataSet() => Game.findLinkItemDataSet(m_baseItemId);

    /// <summary>
    /// The mode has to be stored before the view is drawn, because LevelOf and the potential button
    /// depend on it.
    /// </summary>
    public void Init(ReinforceWindowControl.Mode mode)
    {
        m_mode = mode;
        ResetView();
    }

    public void ResetView()
    {
        // With no record for the id, the view keeps what it last showed.
        if (GetItemDataSet() is not { } item)
        {
            return;
        }

        (int level, int cap, int exp, int next) = LevelOf(item);
        m_reinforceLevel.Text = $"{level} / {cap}";
        m_reinforceLevel.Toned(Tone.Main);
        // The check for 0 avoids a division by zero. With 30 of 120 points the bar stands at 0.25.
        m_expProgressBar.Set(next == 0 ? 0 : (float)exp / next);
        int condition = item.calcDurability(child: false) is var percent and >= 0 ? percent : 100; // what never wears has a code in place of a percentage
        m_cndLabel.Text = $"{condition}%";
        // The float divisor matters: in whole numbers 85 / 100 would give 0, and the bar would be
        // empty for anything below 100%.
        m_cndProgressBar.Set(condition / 100f);
        m_equipMark.SetItemData(item);
        m_name.Text = item.getName();
        m_iconThumbnail.setIcon(item, isDressUp: false, thumbnailDownload: false);
        m_skillButton.IsEnabled = item.m_dispSkillId.Count > 0;
        // Hidden only while reinforcing garments; refining them still shows it.
        m_potentialButton.SetShown(m_mode != ReinforceWindowControl.Mode.REINFORCE_DRESS_UP);
        m_potentialButton.IsEnabled = item.hasPotentialSkill();
        // Shortens the word for level within the localised text; a text without that word stays as
        // it is.
        m_equipLimitLevel.Text = $"{Texts.MES_INDEX_SP_00721.Replace("レベル", " Lv", StringComparison.Ordinal)} {item.nEquipLimitLevel}";
        m_equipLimitLevel.Toned(Game.m_myStatus.GetLevel() >= item.nEquipLimitLevel ? Tone.Second : Tone.Bad);
        // Also wipes a forecast left by SetReinforceExp, since Show restores the total and its
        // tone and empties the bracketed gain.
        Array.ForEach(_parameters, parameter => parameter.Show(item));
        ClearExtras();
        m_addWindow.Init(item);
    }

    public void ClearExtras() => m_addWindow.ClearParameterWidget();

    /// <summary>The next item begins with its values.</summary>
    public void HideExtras()
    {
        ClearExtras();
        ShowExtras(false);
    }

    /// <summary>Turns between the values and the extra ones.</summary>
    public void OnClickExtraParamButton() => ShowExtras(!m_addWindow.IsShown);

    public void OnClickedSkillButton()
    {
        // The pattern matches only a list with at least one entry and takes the first. A missing
        // item or an empty list opens nothing.
        if (GetItemDataSet()?.m_dispSkillId is [int skill, ..])
        {
            Popups.Open<SkillInfoWindow>(m_popupRoot, SkillInfoWindow.Path, Sizes.WindowDepth).Init(skill, finished: null);
        }
    }

    public void OnClickPotential()
    {
        Sounds.PlaySE(PlaySE_ID.Select);
        // The null check keeps a second click from opening another dialog over the first. It
        // relies on OnClosePotential clearing the field; otherwise the button would work only
        // once.
        if (GetItemDataSet() is { } item && m_potentialDialog is null)
        {
            m_potentialDialog = Popups.Open<PotentialDialog>(m_popupRoot, PotentialDialog.Path, Sizes.WindowDepth);
            m_potentialDialog.SetParam(item, OnClosePotential);
        }
    }

    /// <summary>
    /// Handed to the dialog as its callback, and harmless when none is open.
    /// </summary>
    public void OnClosePotential()
    {
        m_potentialDialog?.Dispose();
        m_potentialDialog = null;
    }

    /// <summary>
    /// Values, extras and the button's icon change together here. Setting m_addWindow.IsShown
    /// elsewhere would leave the other two behind, and the toggle reads that property to know which
    /// way to turn.
    /// </summary>
    private void ShowExtras(bool shows)
    {
        m_addWindow.IsShown = shows;
        _values.SetShown(!shows);
        _extrasButton.SetIcon(shows ? EXTRA_PARAM_ON_SPRITE_NAME : EXTRA_PARAM_OFF_SPRITE_NAME);
    }

    /// <summary>
    /// Level and cap in the forecast come from here by m_mode, while SetReinforceExp picks table
    /// and experience by its own isDressUp argument. Callers must pass a flag that fits the mode,
    /// or the two sets of levels get mixed.
    /// </summary>
    private (int Level, int Cap, int Exp, int Next) LevelOf(ItemDataSet item) => IsForGarments
        ? (item.nDressUpReinforceLv, Game.m_dressUpReinforceWindow.getReinforceSettingMaxLv(item), item.nDressUpReinforceExpDisp, item.nDressUpReinforceExpNext)
        : (item.nReinforceLv, Game.m_reinforceWindow.getReinforceSettingMaxLv(item), item.nReinforceExpDisp, item.nReinforceExpNext);
}
