/*
 * Builds the frame that the learning and raising dialogs share and holds the rule for paying. The
 * constructor lays out head, inherit row, middle, points and answers; the derived constructors run
 * afterwards and fill Names and Middle. To show a skill, a derived dialog calls ShowSkill and
 * stores the cost in m_totalCost, from which CanPay, ShowPoints and the focus follow. Back goes
 * straight to the controller, select to the action that the derived class hands in.
 */
using static yxMobile.SkillTreeDataSet;

namespace yxMobile;

/// <summary>What the dialogs for learning and for raising a skill share: the skill, the choice of a level, the points, and the two answers.</summary>
public abstract class SkillDialog : BaseFrameBehaviour
{
    private const int Width = 620, IconSize = 72, MarkSize = 26, StarSize = 22, StarsWidth = 4 * StarSize;

    protected readonly SkillSphereController m_ssCtrl;
    protected readonly WindowFrame _window;
    protected readonly Button _select, _back;
    private readonly Sprite _base, _icon, _inheritIcon;
    private readonly Flow _inherit;
    private readonly Label _inheritText, _points;

    private protected SkillDialog(Node root, SkillSphereController controller, string sign, string select, Action onSelect)
    {
        m_ssCtrl = controller;
        _window = root.Dialog(sign, ButtonKind.Yes, Width);
        Flow head = _window.Body.Row("Head", Sizes.Wide).Holding(Pivot.Left);
        Flow picture = head.Pile("Picture").Holding(Pivot.Centre);
        _base = picture.Icon("Base", size: IconSize).Aligned(Pivot.Centre);
        _icon = picture.Icon("Icon", size: IconSize * 7 / 10).Aligned(Pivot.Centre);
        Names = head.Column("Names", Sizes.Hair).Grow();
        _inherit = _window.Body.Row("Inherit", Sizes.Small);
        _inheritIcon = _inherit.Icon("Mark", size: MarkSize);
        _inheritText = _inherit.Text("Text", style: TextStyle.Small);
        Middle = _window.Body.Column("Middle");
        _points = _window.Body.Value("Points", Texts.SKILLTREE_COST);
        _back = _window.Footer.Button("Back", Texts.SKILL_CANCEL).Cancels();
        _back.OnClick.Add(controller.TapDialogBackButton);
        _select = _window.Footer.Button("Select", select, ButtonKind.Yes);
        _select.OnClick.Add(onSelect);
        root.Active = false;
    }

    public int TotalCost => m_totalCost;

    /// <summary>
    /// Must be set before ShowPoints is called or CanPay is read, since both work from the value
    /// stored here.
    /// </summary>
    private protected int m_totalCost;

    /// <summary>Beside the icon.</summary>
    private protected Flow Names { get; }

    /// <summary>Between the head and the points.</summary>
    private protected Flow Middle { get; }

    /// <summary>
    /// Read afresh at each use, so points spent in the meantime count at the next check.
    /// </summary>
    private static int LeftPoints => Game.m_myStatus.GetLeftSkillStPoint();

    /// <summary>
    /// A cost equal to the points left can be paid: 5 out of 5 passes, 6 out of 5 does not.
    /// </summary>
    private protected bool CanPay => LeftPoints >= m_totalCost;

    public override bool CheckFocus() => !m_ssCtrl.IsYesNoDialogOpened;

    /// <summary>Keys go on at the way on when the choice can be paid, else at the way back.</summary>
    public void ResetButtonFocus() => FocusAnswer(CanPay);

    private protected void FocusAnswer(bool select)
    {
        // The frame's first focus and the present focus are set together, so that both name the
        // same answer.
        _window.Focus.First = (select ? _select : _back).Node;
        ZQUIKeyNavigation.SetFocus(_window.Focus.First);
    }

    private protected void ShowSkill(SkillItem skill)
    {
        // The group's passive type picks the base picture, and anything but FALSE counts as
        // passive. The mark further down goes by the level's own type, where just TRUE counts as
        // inherited.
        _base.SpriteName = skill.GroupInfo!.m_passiveType != PassiveType.FALSE ? "passive_normal" : "active_normal";
        _icon.SpriteName = GuiImage.getItemIconSpriteName(skill.IconNo);
        _inherit.SetShown(skill.IsSucc);
        bool isAlways = skill.SkillInfo!.m_passiveType == PassiveType.TRUE;
        _inheritIcon.SpriteName = isAlways ? "small_icon_01" : "small_icon_02";
        _inheritText.Toned(isAlways ? Tone.Title : Tone.Link).Text = isAlways ? Texts.SKILL_INHERITED : Texts.SKILL_INHERITABLE;
    }

    /// <summary>
    /// With a cost of 6 and 4 points left it reads "6 / 4" in the bad tone.
    /// </summary>
    private protected void ShowPoints() => _points.Toned(CanPay ? Tone.Main : Tone.Bad).Text = $"{m_totalCost} / {LeftPoints}";

    private protected void ShowNoPoints() => _points.Toned(Tone.Main).Text = "0";

    private protected static Skill4Stars AddStars(Flow row)
    {
        Widget room = row.Put(row.Node.Add("StarsRoom").Widget().At(0, 0, StarsWidth, StarSize));
        Skill4Stars stars = Skill4Stars.Create(room.Node, StarSize, row.Depth);
        // Skill4Stars puts its first star at its own place and the others to the right of it. The
        // shift of (22 - 88) / 2 = -33 puts them at -33, -11, 11 and 33, evenly around 0.
        stars.Node.LocalPosition = new((StarSize - StarsWidth) / 2f, 0, 0);
        return stars;
    }

    /// <summary>A button that chooses the level above or below.</summary>
    private protected static Button AddGradeButton(Flow row, string name, bool up, Action onClick)
    {
        Button button = row.IconButton(name, up ? "glyph_plus" : "glyph_minus");
        button.OnClick.Add(onClick);
        button.Node.Sounds(CSEManager.JoyConSE.None); // the controller plays its own
        return button;
    }
}
