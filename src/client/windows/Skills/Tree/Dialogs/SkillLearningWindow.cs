/*
 * Fills the dialog for a skill that is to be learned from its first level. Drawing goes through
 * SetParam: it shows the skill and its level, sums the cost, rebuilds the condition list and
 * lastly sets title, select button and focus. The grade buttons call ShowGrade, which makes a data
 * copy at the neighbouring level and feeds it back into SetParam. Meanwhile m_si keeps the tapped
 * item, and m_newSkillItem is the one shown and handed out.
 */
using static yxMobile.SkillTreeDataSet;

namespace yxMobile;

/// <summary>Asks whether a new skill should be learned, up to which level, and tells what is still missing for it.</summary>
public sealed class SkillLearningWindow : SkillDialog
{
    private const int ConditionsHeight = 116;

    private readonly Label _name, _description, _title;
    private readonly Flow _level;
    private readonly Skill4Stars _stars;
    private readonly Button _gradeUp, _gradeDown;
    private readonly ScrollColumn _conditions;

    /// <summary>The node that was tapped; and its data at the level that is shown.</summary>
    private SkillItem m_si = null!, m_newSkillItem = null!;

    /// <summary>Its parent is learned.</summary>
    private bool m_canLearn;
    /// <summary>
    /// Outlives SetParam; ShowLevel reads it at each drawing to lock the grade buttons.
    /// </summary>
    private bool m_isTutorial;

    private SkillLearningWindow(Node root, SkillSphereController controller)
        : base(root, controller, "glyph_star-four-points", Texts.SKILLTREE_LEARN, controller.TapGetSkillButton)
    {
        _name = Names.Text("Name", style: TextStyle.Title, tone: Tone.Title);
        _description = Names.Paragraph("Description");
        _level = Middle.Row("Level", Sizes.Wide).Holding(Pivot.Left);
        _gradeDown = AddGradeButton(_level, "GradeDown", up: false, TapGradeDown);
        _stars = AddStars(_level);
        _gradeUp = AddGradeButton(_level, "GradeUp", up: true, TapGradeUp);
        _title = Middle.Row("State").Holding(Pivot.Left).Badge("Title", "", Tones.Yes);
        _conditions = Middle.ScrollColumn("Conditions", Sizes.Hair).High(ConditionsHeight);
    }

    /// <summary>The level that is chosen.</summary>
    public SkillItem SkillItem => m_newSkillItem;

    public static SkillLearningWindow Create(Node root, SkillSphereController controller) => root.Add(new SkillLearningWindow(root, controller));

    /// <param name="canLearn">Its parent is learned.</param>
    /// <param name="newGrade">Another level of the same skill.</param>
    public void SetParam(SkillItem si, bool canLearn, bool newGrade)
    {
        // At a change of level si is a copy, so the tapped item stays here as the source of
        // further copies.
        m_si = newGrade ? m_si : si;
        (m_newSkillItem, m_canLearn) = (si, canLearn);
        GroupInfo group = si.GroupInfo!;
        SkillInfo info = si.SkillInfo!;
        ShowSkill(si);
        (_name.Text, _description.Text) = (si.SkillName, FormatTextCodeToUICode.ConvertToUICode(si.SkillDescription));
        ShowLevel(info.m_level, group.m_maxLevel);
        // Sums level 1 up to the chosen one, so the list must be in order of level. With needs of
        // 1, 2 and 3 points, level 2 costs 1 + 2 = 3. ShowPoints and ShowTitle read the sum and
        // have to come later.
        m_totalCost = group.m_skillList.Take(info.m_level).Sum(static level => level.m_needPoint);
        ShowPoints();
        ShowConditions(info);
        // Reverses the switch-off in SetTutorial before ShowTitle puts the focus on one of the
        // two.
        _select.Node.Get<ZQUIKeyNavigation>()!.Enabled = _back.Node.Get<ZQUIKeyNavigation>()!.Enabled = true;
        ShowTitle(canLearn && SkillSphereController.CheckCondition(info.m_skillId));
    }

    /// <summary>Call before <see cref="SetParam"/>. The player cannot choose another level then.</summary>
    public void SetTutorial(bool isTutorial)
    {
        m_isTutorial = isTutorial;
        _select.Node.Get<ZQUIKeyNavigation>()!.Enabled = _back.Node.Get<ZQUIKeyNavigation>()!.Enabled = false;
    }

    public void TapGradeUp() => ShowGrade(m_newSkillItem.SkillInfo!.m_level + 1, SkillSphereController.SOUND_GRADE_UP);

    public void TapGradeDown() => ShowGrade(m_newSkillItem.SkillInfo!.m_level - 1, SkillSphereController.SOUND_GRADE_DOWN);

    private void ShowGrade(int level, int sound)
    {
        GroupInfo group = m_newSkillItem.GroupInfo!;
        // Past the lowest or highest level the tap ends here, with no sound and no redraw.
        if (level < 1 || level > group.m_maxLevel)
        {
            return;
        }
        SkillSphereController.PlaySound(sound);
        SkillItem copy = m_si.Clone(); // the node on the tree keeps its own level
        // Levels count from 1 and the list from 0, so level 3 is entry 2. The copy has no sprites;
        // with weak it just takes the data.
        copy.SetParam(group.m_skillList[level - 1], group, copy.m_enable, SkillSphereController.IconLearnStatus.Disable, weak: true);
        SetParam(copy, m_canLearn, newGrade: true);
    }

    private void ShowLevel(int level, int most)
    {
        // A skill with a single level offers no choice, so the whole row is hidden.
        bool hasLevels = level >= 1 && most >= 2;
        _level.SetShown(hasLevels);
        if (hasLevels)
        {
            _stars.SetStars(level, isScaleAnim: true);
            _gradeUp.IsEnabled = !m_isTutorial && level < most;
            _gradeDown.IsEnabled = !m_isTutorial && level > 1;
        }
    }

    private void ShowConditions(SkillInfo info)
    {
        // Runs again at a change of level, because conditions belong to the level; without
        // clearing, the rows would pile up.
        _conditions.Content.Clear();
        // May be null. The comparisons below then give false, so needed skills and quests show as
        // not met.
        SkillTreeStatus.ClassSkillTreeStatus? status = SkillSphereController.OwnStatus;
        if (info.m_needSkillRank > 0)
        {
            AddCondition(Game.m_myStatus.GetSkillLevel() >= info.m_needSkillRank,
                Texts.SKILLTREE_NEEDS_RANK.Replace("<SKILLRANK>", $"{info.m_needSkillRank}"));
        }
        foreach (int needed in info.m_needSkillIdList)
        {
            // A needed skill that cannot be found in the player's own tree gets no row.
            if (SkillSphereController.OwnTree?.getSkillInfo(needed) is { } skill)
            {
                AddCondition(status?.LevelOf(needed) > 0, Texts.SKILLTREE_NEEDS_SKILL.Replace("<SKILLNAME>", skill.m_skillName));
            }
        }
        foreach (QuestInfo quest in info.m_needQuestIdList)
        {
            // A quest that is missing from the map yields 0 and counts as open, which also brings
            // up its help button.
            bool isDone = status?.m_questIdMap.GetValueOrDefault(quest.m_questId) > 0;
            AddCondition(isDone, Texts.SKILLTREE_NEEDS_QUEST.Replace("<QUEST>", quest.m_questTitle), hasHelp: !isDone);
        }
        // The parent is listed just when it is missing; a learned parent adds no row.
        if (!m_canLearn)
        {
            AddCondition(isOK: false, Texts.SKILLTREE_LOCKED);
        }
        _conditions.ToTop();
    }

    private void AddCondition(bool isOK, string text, bool hasHelp = false)
    {
        SkillConditionItem row = SkillConditionItem.Create(_conditions.Content);
        row.SetParam(isOK, text, hasHelp);
        row.SetKeyNavigationConstraintRoot(Node, startsSelected: false);
    }

    private void ShowTitle(bool isReady)
    {
        _title.Text = isReady ? Texts.SKILLTREE_READY : Texts.SKILLTREE_NOT_YET;
        _title.Colour = isReady ? Tones.OnButton.Bright : Tones.OnButton.Plain;
        // The plate of the badge is the widget on the label's parent node, so its colour is set
        // there.
        _title.Node.Parent!.Get<Widget>()!.Colour = isReady ? Tones.Yes : Tones.Plain;
        // Conditions and points are judged apart: with the conditions met but too few points, the
        // title says ready while the button stays off.
        _select.IsEnabled = isReady && CanPay;
        FocusAnswer(isReady && CanPay);
    }
}
