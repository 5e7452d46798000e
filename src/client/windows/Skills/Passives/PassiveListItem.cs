/*
 * Shows one passive skill as a row of the passive window. SetParam fills the row from a skill and
 * its class id and keeps the skill, which OnFocusNavigate hands to the owner so that the row is
 * marked and described. The row knows no index of its own; the owner finds its place by the skill.
 */
namespace yxMobile;

/// <summary>One passive skill: its name, how it is kept on a change of job, and the class that it comes from.</summary>
public sealed class PassiveListItem : Behaviour
{
    private const int MarkSize = 32, InheritWidth = 190, ClassWidth = 170;

    private readonly PassiveWindowControl _owner;
    private readonly ItemSlot _icon;
    private readonly Label _name, _inherit, _class;
    private readonly Sprite _inheritIcon;

    private SkillDataSet? _skill;

    internal PassiveListItem(PassiveWindowControl owner, Flow row)
    {
        _owner = owner;
        _icon = row.Slot("Icon", Sizes.TouchLeast);
        _name = row.Text("Name").Grow();
        Flow inherit = row.Row("Inherit", Sizes.Small).Wide(InheritWidth);
        _inheritIcon = inherit.Icon("Mark", size: MarkSize);
        _inherit = inherit.Text("Label", style: TextStyle.Small);
        _class = row.Row("Origin").Wide(ClassWidth).Holding(Pivot.Right).Badge("Class", "", Tones.Focus);
    }

    /// <param name="entry">The skill and its class.</param>
    public void SetParam(KeyValuePair<SkillDataSet, int> entry)
    {
        (SkillDataSet skill, int classId) = entry;
        _skill = skill;
        _icon.Show(GuiImage.getItemIconSpriteName(skill.IconImageNo));
        _name.Text = skill.m_name;
        // The class name is converted to full-width characters before it is shown.
        _class.Text = KanaConv.ConvertToZenkaku(GameDataSet.getClassName(classId, bFullName: true));
        bool hasTree = Game is { m_enableSkillTree: true } && Game.m_myStatus.isSaModeSkillTree(classId);
        // The colour sits on the widget around the label. It is set in both cases, so a row filled
        // again does not keep the colour of its former class.
        _class.Node.Parent!.Get<Widget>()!.Colour = hasTree ? Tones.Gauges.Hp : Tones.Focus;

        (string text, string sprite, Tone tone) = skill.m_inheritType switch
        {
            SkillDataSet.InheritType.Automatic => (Texts.PASSIVES_INHERITED, "small_icon_01", Tone.Title),
            SkillDataSet.InheritType.Selectable => (Texts.PASSIVES_INHERITABLE, "small_icon_02", Tone.Link),
            _ => ("", "", Tone.Main),
        };
        _inherit.Toned(tone).Text = text;
        _inheritIcon.SpriteName = sprite;
        // Inherit types other than the two named above have an empty sprite name, which hides the
        // mark beside the empty text.
        _inheritIcon.SetShown(sprite.Length > 0);
    }

    public void OnFocusNavigate(bool focus)
    {
        // Nothing is passed on until SetParam has given the row a skill; a lost focus is ignored.
        if (focus && _skill is not null)
        {
            _owner.OnClickItem(_skill);
        }
    }
}
