/*
 * Shows one visible skill as a row and keeps its refusal, its queue badge and its cool-down
 * current. The method init binds the row to an index and fills the parts that stay the same; Frame
 * then repeats only updateStatus and updateBar. Hover, press and key focus meet in
 * OnFocusNavigate, which has the owner describe the skill, while the register button passes the
 * row to OnClickRegistNotice. Index and _skill are set together and must belong to each other, as
 * the refusal is looked up by index and the rest is read from the skill.
 */
namespace yxMobile;

/// <summary>One row of the skill list: the skill, why it cannot be used, its cool-down and its shortcut.</summary>
public sealed class VrSkillItem : Behaviour
{
    public const DisplayKeyCode RegisterKey = DisplayKeyCode.PAD_NORTH;

    private const int ChargePerMark = 10000, Marks = 5, MarkSize = 18, NumberSize = 28, BarWidth = 110, BarHeight = 14, NumbersWidth = 64;

    private readonly SkillWindowControl _owner;
    private readonly ItemSlot _icon;
    private readonly Label _name, _queued, _refusal;
    private readonly Gauge _coolDown;
    private readonly Flow _burst, _numbers;
    private readonly Sprite[] m_burstObj, m_registNum;
    private readonly Sprite _unregistered;

    private SkillDataSet? _skill;

    internal VrSkillItem(SkillWindowControl owner, Flow row)
    {
        _owner = owner;
        _icon = row.Slot("Icon", Sizes.Button);
        Flow lines = row.Column("Lines", Sizes.Hair).Grow().Holding(Pivot.Left);
        Flow head = lines.Row("Head", Sizes.Small);
        _name = head.Text("Name");
        _burst = head.Row("Burst", 0);
        m_burstObj = [.. Enumerable.Range(0, Marks).Select(i => _burst.Glyph($"Mark{i}", "glyph_star-four-points", Tone.Title, MarkSize))];
        _queued = head.Badge("Queued", Texts.SKILL_LIST_QUEUED, Tones.Yes);
        _refusal = lines.Text("Refusal", style: TextStyle.Small, tone: Tone.Bad);
        _coolDown = row.Gauge("CoolDown", Tones.AsDrawn, BarHeight).Wide(BarWidth);

        Flow place = row.Pile("Shortcut").Wide(NumbersWidth).Holding(Pivot.Centre);
        _numbers = place.Row("Numbers", Sizes.Hair).Aligned(Pivot.Centre);
        // The order matters: ShowShortcut writes the palette to element 0 and the slot to element
        // 1.
        m_registNum = [_numbers.Icon("Palette", size: NumberSize), _numbers.Icon("Slot", size: NumberSize)];
        _unregistered = place.Glyph("None", "glyph_minus", Tone.Disabled).Aligned(Pivot.Centre);
        Button register = row.Button("Register", Texts.SKILL_LIST_REGISTER, height: Sizes.SmallButton);
        register.OnClick.Add(OnClickRegist);
        // The register button can take the key focus itself, and the skill of its row is then
        // described as well.
        register.Node.Steered().onFocusNavigate = OnFocusNavigate;
        // The key clicks the register button, so key and pointer take the same path through
        // OnClickRegist.
        row.Node.Add(new DisplayKeyToOnClick { m_displayKeyCode = RegisterKey, m_onClick = register.Node, m_focusCheckBySelfHover = true });
    }

    /// <summary>Among the game state's visible skills.</summary>
    public int Index { get; private set; } = -1;

    public void init(int index)
    {
        Index = index;
        _skill = CSkillWindow.SkillAt(index);
        if (_skill is not { } skill)
        {
            // An index without a skill hides the row and leaves _skill null, which also keeps
            // Frame from updating it.
            Node.Active = false;
            return;
        }
        _name.Text = skill.m_name;
        _icon.Show(GuiImage.getItemIconSpriteName(skill.IconImageNo));
        ShowCharge(skill);
        ShowShortcut(ShortcutManager2.getInstance().getShortcutSkill(skill.m_id));
        // The colour depends only on the effect type of the skill, so it is set here and not in
        // each frame.
        _coolDown.Fill.Colour = CSkillWindow.getSkillRecastBarColor(skill);
        updateStatus(skill);
        updateBar(skill);
    }

    public void OnPress(bool pressed) => OnFocusNavigate(pressed);

    public void OnHover(bool over) => OnFocusNavigate(over);

    public void OnFocusNavigate(bool focus)
    {
        // Losing the focus is ignored, so the last description stays until another row is pointed
        // at.
        if (focus)
        {
            _owner.SkillInfoNotice(Index);
        }
    }

    protected override void Frame()
    {
        if (_skill is { } skill)
        {
            updateStatus(skill);
            updateBar(skill);
        }
    }

    private void OnClickRegist() => _owner.OnClickRegistNotice(Index);

    private void ShowCharge(SkillDataSet skill)
    {
        // A cost below one full mark hides the whole row of marks, as none of them would be lit.
        _burst.SetShown(Game.isEnableBurstSkill() && skill.m_isElementalCharge && skill.m_needEp >= ChargePerMark);
        for (int i = 0; i < Marks; i++)
        {
            // Whole marks only: a cost of 25000 gives 25000 / 10000 = 2, so marks 0 and 1 are lit
            // and the other three are outlines. From 50000 on, all five are lit.
            bool lit = i < skill.m_needEp / ChargePerMark;
            m_burstObj[i].SpriteName = lit ? "glyph_star-four-points" : "glyph_circle-outline";
            m_burstObj[i].Toned(lit ? Tone.Title : Tone.Disabled);
        }
    }

    /// <param name="place">Palette and slot, from 0; null for none.</param>
    private void ShowShortcut(int[]? place)
    {
        _numbers.SetShown(place is not null);
        _unregistered.SetShown(place is null);
        // Only the palette is raised by one: [0, 3] shows the sprites ending in 1 and 3.
        if (place is [int palette, int slot])
        {
            m_registNum[0].SpriteName = $"SHORTCUT_REGISTER_NUM_{palette + 1}";
            m_registNum[1].SpriteName = $"SHORTCUT_REGISTER_NUM_{slot}"; // the number of its key
        }
    }

    private void updateStatus(SkillDataSet skill)
    {
        // The label's parent is switched, so that the badge around the text disappears along with
        // it.
        _queued.Node.Parent!.Active = Attacks.getSkillStackId() == skill.m_id;
        string refusal = CSkillWindow.updateSkillStatus(Index);
        _refusal.SetShown(refusal.Length > 0);
        // This runs in each frame, so the text and the tone of the name are written only when the
        // reason has changed.
        if (refusal != _refusal.Text)
        {
            _refusal.Text = refusal;
            _name.Toned(refusal.Length > 0 ? Tone.Disabled : Tone.Main);
        }
    }

    private void updateBar(SkillDataSet skill)
    {
        // A buff line of 0 is not looked up. That case and a missing status both count as 0
        // percent, which hides the bar.
        int percent = (skill.m_buffLine == 0 ? null : Game.getSkillStatusSet(skill.m_buffLine))?.BarPercent ?? 0;
        _coolDown.SetShown(percent > 0);
        // The gauge is given a fraction: 40 percent becomes 0.4.
        _coolDown.Set(percent / 100f);
    }
}
