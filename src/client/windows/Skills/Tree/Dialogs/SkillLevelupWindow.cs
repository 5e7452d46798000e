/*
 * Shows a learned skill in one of two states, which SetParam chooses by whether its level is below
 * the group's highest. Below it, ShowTarget sets the learned level beside a target, sums the cost
 * and decides on the select button. At the top, ShowHighest lets the levels be read and offers
 * nothing to buy. The grade buttons step from the level last shown, m_si2 or m_si4, and come back
 * through SetParam.
 */
using static yxMobile.SkillTreeDataSet;

namespace yxMobile;

/// <summary>Asks up to which level a learned skill should be raised. Of one that is as high as it can be, the levels can be read.</summary>
public sealed class SkillLevelupWindow : SkillDialog
{
    private readonly Label _name, _description, _nextName, _nextDescription, _warning;
    private readonly Skill4Stars m_stars, m_stars2, m_stars4;
    private readonly Flow _stars, m_levelupInfo, m_maxLevelInfo, _browse;
    private readonly Button _gradeUp, _gradeDown, _gradeUp4, _gradeDown4;

    private SkillItem m_si = null!;

    /// <summary>The level to reach; and of a skill at its highest level, the one that is read.</summary>
    private SkillInfo m_si2 = null!, m_si4 = null!;

    private SkillLevelupWindow(Node root, SkillSphereController controller)
        : base(root, controller, "glyph_chevron-double-up", Texts.SKILLTREE_RAISE, controller.TapLevelupButton)
    {
        _name = Names.Text("Name", style: TextStyle.Title, tone: Tone.Title);
        _stars = Names.Row("Stars");
        m_stars = AddStars(_stars);
        _description = Names.Paragraph("Description");
        m_levelupInfo = Middle.Column("LevelUp", Sizes.Small).On(Ground.Well);
        Flow choice = m_levelupInfo.Row("Choice", Sizes.Wide).Holding(Pivot.Left);
        _gradeDown = AddGradeButton(choice, "GradeDown", up: false, TapGradeDown);
        m_stars2 = AddStars(choice);
        _gradeUp = AddGradeButton(choice, "GradeUp", up: true, TapGradeUp);
        _nextName = choice.Text("NextName", tone: Tone.Good).Grow();
        _nextDescription = m_levelupInfo.Paragraph("NextDescription");
        m_maxLevelInfo = Middle.Column("Highest", Sizes.Small).On(Ground.Well);
        _warning = m_maxLevelInfo.Text("Warning", tone: Tone.Good);
        _browse = m_maxLevelInfo.Row("Browse", Sizes.Wide).Holding(Pivot.Left);
        _gradeDown4 = AddGradeButton(_browse, "GradeDown4", up: false, TapGradeDown4);
        m_stars4 = AddStars(_browse);
        _gradeUp4 = AddGradeButton(_browse, "GradeUp4", up: true, TapGradeUp4);
    }

    public SkillItem SkillItem => m_si;

    /// <summary>
    /// Comes from ShowTarget alone: null until a skill that can still grow has been shown, and left
    /// as it was while a highest one is on view.
    /// </summary>
    public SkillInfo SkillInfo2 => m_si2;

    public static SkillLevelupWindow Create(Node root, SkillSphereController controller) => root.Add(new SkillLevelupWindow(root, controller));

    /// <param name="gradePlus">The level to reach, counted from 0; the learned level stands for the one after it.</param>
    public void SetParam(SkillItem si, int gradePlus)
    {
        m_si = si;
        GroupInfo group = si.GroupInfo!;
        ShowSkill(si);
        // Picks the state; exactly one of the two columns is shown.
        bool canGrow = si.SkillInfo!.m_level < group.m_maxLevel;
        m_levelupInfo.SetShown(canGrow);
        m_maxLevelInfo.SetShown(!canGrow);
        if (canGrow)
        {
            // With level 2 learned, a gradePlus of 2 takes entry 2, which is level 3, the next
            // one. Values may run from 0 to the highest level - 1.
            ShowTarget(group, si.SkillInfo, group.m_skillList[gradePlus]);
        }
        else
        {
            // Here gradePlus is the shown level itself, counted from 1: 4 takes entry 3, which is
            // level 4. With 0 the index would be -1 and throw.
            ShowHighest(group, group.m_skillList[gradePlus - 1]);
        }
    }

    public void TapGradeUp() => ShowTarget(m_si2.m_level + 1, SkillSphereController.SOUND_GRADE_UP);

    public void TapGradeDown() => ShowTarget(m_si2.m_level - 1, SkillSphereController.SOUND_GRADE_DOWN);

    public void TapGradeUp4() => Browse(m_si4.m_level + 1, SkillSphereController.SOUND_GRADE_UP);

    public void TapGradeDown4() => Browse(m_si4.m_level - 1, SkillSphereController.SOUND_GRADE_DOWN);

    private void ShowTarget(int level, int sound)
    {
        if (level >= 1 && level <= m_si.GroupInfo!.m_maxLevel)
        {
            SkillSphereController.PlaySound(sound);
            // In this state SetParam uses the number directly as an index from 0, hence level - 1.
            SetParam(m_si, level - 1);
        }
    }

    private void Browse(int level, int sound)
    {
        if (level >= 1 && level <= m_si.GroupInfo!.m_maxLevel)
        {
            SkillSphereController.PlaySound(sound);
            // At the highest level SetParam subtracts the 1 itself, so the level goes in
            // unchanged; taking 1 off here would show a level too low.
            SetParam(m_si, level);
        }
    }

    private void ShowTarget(GroupInfo group, SkillInfo now, SkillInfo target)
    {
        m_si2 = target;
        ShowLevel(now);
        _stars.SetShown(true);
        m_stars.SetStars(now.m_level, isScaleAnim: false);
        (_nextName.Text, _nextDescription.Text) = (target.m_skillName, FormatTextCodeToUICode.ConvertToUICode(target.m_exposition));
        m_stars2.SetStars(target.m_level, isScaleAnim: true);
        // Counts the levels above the learned one up to the target. With needs of 1, 2 and 4
        // points, going from level 1 to 3 costs 2 + 4 = 6. A target at or below the learned level
        // sums to 0.
        m_totalCost = group.m_skillList.Where(level => level.m_level > now.m_level && level.m_level <= target.m_level).Sum(static level => level.m_needPoint);
        if (target.m_level > now.m_level)
        {
            ShowPoints();
        }
        else
        {
            ShowNoPoints();
        }
        // The target can be stepped down to level 1 for reading, even below the learned level, but
        // then nothing can be bought. CanPay relies on the sum made above.
        _select.IsEnabled = target.m_level > now.m_level && CanPay;
        _gradeUp.IsEnabled = target.m_level < group.m_maxLevel;
        _gradeDown.IsEnabled = target.m_level > 1;
        FocusAnswer(_select.IsEnabled);
    }

    private void ShowHighest(GroupInfo group, SkillInfo shown)
    {
        m_si4 = shown;
        // Clears the sum of a skill shown earlier, which TotalCost would otherwise still return.
        m_totalCost = 0;
        ShowNoPoints();
        // Name and description follow the level being read, whereas ShowTarget keeps them at the
        // learned one.
        ShowLevel(shown);
        // With one level there is nothing to browse: the text just says learned, and both star
        // rows are hidden.
        bool hasLevels = group.m_maxLevel > 1;
        _warning.Text = hasLevels ? Texts.SKILLTREE_MAX_LEVEL : Texts.SKILLTREE_LEARNED;
        _stars.SetShown(hasLevels);
        _browse.SetShown(hasLevels);
        if (hasLevels)
        {
            m_stars.SetStars(shown.m_level, isScaleAnim: false);
            m_stars4.SetStars(shown.m_level, isScaleAnim: false);
        }
        _select.IsEnabled = false;
        _gradeUp4.IsEnabled = shown.m_level < group.m_maxLevel;
        _gradeDown4.IsEnabled = shown.m_level > 1;
        FocusAnswer(select: false);
    }

    private void ShowLevel(SkillInfo level) => (_name.Text, _description.Text) = (level.m_skillName, FormatTextCodeToUICode.ConvertToUICode(level.m_exposition));
}
