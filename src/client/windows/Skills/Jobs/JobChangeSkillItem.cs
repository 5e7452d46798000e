/*
 * Shows one skill as a row of the detail window, with a mark for carrying it over and a tone for
 * whether the chosen class knows it. SetParam takes the skill from the entry but asks
 * isLearningSkill by position, so the index must match the skill list already stored for the
 * selected class. Hover and focus pass the same position to ShowSkill.
 */
namespace yxMobile;

/// <summary>One skill of a class: from which rank it is known, and whether it can be carried over.</summary>
public sealed class JobChangeSkillItem : Behaviour
{
    private const int MarkSize = 32, RankWidth = 170;

    private readonly JobChangeWindow _owner;
    private readonly ItemSlot _icon;
    private readonly Label _name, _rank;
    private readonly Sprite _mark;
    private int _index = -1;

    internal JobChangeSkillItem(JobChangeWindow owner, Flow row)
    {
        _owner = owner;
        _icon = row.Slot("Icon", Sizes.TouchLeast);
        _name = row.Text("Name").Grow();
        _mark = row.Icon("Mark", size: MarkSize);
        _rank = row.Text("Rank", style: TextStyle.Small).Wide(RankWidth);
    }

    public enum InheritIconId
    {
        None, Passive, Select, Inherit
    }

    public void SetParam((int Index, CJobChangeWindow.SkillListDataSet Skill) entry)
    {
        (_index, CJobChangeWindow.SkillListDataSet skill) = entry;
        // An icon index below 1 makes an empty row: icon, texts and mark are cleared, as the row
        // may have shown a skill before.
        if (skill.m_iconIndex < 1)
        {
            _icon.Show("");
            (_name.Text, _rank.Text) = ("", "");
            SetInheritIcon(InheritIconId.None);
            return;
        }
        bool isLearned = Game.m_jobChangeWindow.isLearningSkill(_index);
        // Passive wins over the rest, and a skill without succession gets no mark. Inherit needs
        // the skill to be both learned and equipped; otherwise the mark is Select.
        InheritIconId mark = skill.m_isPassive ? InheritIconId.Passive
            : !skill.m_isSuccession ? InheritIconId.None
            : isLearned && Game.isEquipSkill(skill.m_id) ? InheritIconId.Inherit : InheritIconId.Select;
        // Icon indexes count from 1, so 1 gives SKILL_ICON_START itself and 5 gives the fourth
        // place after it.
        _icon.Show(GuiImage.getItemIconSpriteName((int)GuiImageIndex.IMAGE_NO.SKILL_ICON_START + skill.m_iconIndex - 1));
        _name.Text = skill.m_name;
        _rank.Text = Texts.SKILLTREE_RANK.Replace("<RANK>", $"{skill.m_level}");
        // A skill of level 4 in a class of rank 3 is not learned, so it is toned Disabled whatever
        // its mark.
        Tone tone = !isLearned ? Tone.Disabled : mark switch { InheritIconId.Passive => Tone.Title, InheritIconId.Inherit => Tone.Good, _ => Tone.Main };
        _name.Toned(tone);
        _rank.Toned(tone);
        SetInheritIcon(mark);
    }

    public void SetInheritIcon(InheritIconId mark)
    {
        _mark.SpriteName = mark switch { InheritIconId.Passive => "small_icon_01", InheritIconId.Select => "small_icon_02", InheritIconId.Inherit => "glyph_link", _ => "" };
        _mark.SetShown(mark != InheritIconId.None);
    }

    public void OnHover(bool over) => OnFocusNavigate(over);

    public void OnFocusNavigate(bool isFocus)
    {
        if (isFocus && _index >= 0)
        {
            _owner.ShowSkill(_index);
        }
    }
}
