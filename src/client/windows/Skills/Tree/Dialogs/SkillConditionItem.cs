/*
 * Builds one row of a condition list: a mark, the condition's text and a help button with a pinned
 * bubble. Create adds the row to a list and this component to the row's node, and SetParam then
 * fills it. One flag decides the picture of the mark and the tones, while the bubble keeps its own
 * state, which TapHelpButton flips.
 */
namespace yxMobile;

/// <summary>One condition for learning a skill, and whether it is met. A quest can explain itself in a bubble.</summary>
public sealed class SkillConditionItem : Behaviour
{
    private const float BubbleTime = 0.12f;
    private const int MarkSize = 24, HelpSize = Sizes.SmallButton;

    private readonly Sprite _mark;
    private readonly Label _condition;
    private readonly Button _help;
    private readonly Flow m_fukidashi;

    /// <summary>1 while the bubble shows, -1 when it was hidden, 0 before.</summary>
    private int m_deltaFukidashi;

    private SkillConditionItem(Flow row)
    {
        _mark = row.Glyph("State", "", Tone.Good, MarkSize);
        _condition = row.Text("Condition").Grow();
        _help = row.IconButton("Help", "glyph_help", size: HelpSize);
        _help.OnClick.Add(TapHelpButton);
        m_fukidashi = _help.Pinned(Pivot.TopLeft).Row("Bubble").On(Ground.Plate);
        m_fukidashi.Text("Text", Texts.SKILLTREE_QUEST_HELP, TextStyle.Small);
        m_fukidashi.Node.LocalScale = Vector3.Zero;
    }

    public static SkillConditionItem Create(Flow list)
    {
        Flow row = list.Row("ConditionItem", Sizes.Small).Holding(Pivot.Left);
        return row.Node.Add(new SkillConditionItem(row));
    }

    public void SetParam(bool isOK, string condition, bool helpBtn)
    {
        _help.SetShown(helpBtn);
        _mark.SpriteName = isOK ? "glyph_check" : "glyph_close";
        _mark.Toned(isOK ? Tone.Good : Tone.Bad);
        _condition.Toned(isOK ? Tone.Main : Tone.Bad).Text = condition;
    }

    public void TapHelpButton()
    {
        // Runs 0, 1, -1, 1: from 0 the first tap opens the bubble, and later taps alternate
        // between hiding and showing it.
        m_deltaFukidashi = m_deltaFukidashi > 0 ? -1 : 1;
        // Hiding scales to (0, 0, 1), so the bubble collapses in x and y while z stays at 1.
        ScaleTween.Begin(m_fukidashi.Node, BubbleTime, m_deltaFukidashi > 0 ? Vector3.One : Vector3.UnitZ);
    }

    public void SetKeyNavigationConstraintRoot(Node root, bool startsSelected)
    {
        // The help button must carry the navigation component; if it is missing, the assignment
        // below throws.
        ZQUIKeyNavigation way = _help.Node.Get<ZQUIKeyNavigation>()!;
        (way.constraintRoot, way.startsSelected) = (root, startsSelected);
    }

    [Spare]
    public void SetKeyNavigationEnabled(bool enable) => _help.Node.Get<ZQUIKeyNavigation>()!.Enabled = enable;
}
