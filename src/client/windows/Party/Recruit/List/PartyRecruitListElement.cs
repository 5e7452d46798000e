/*
 * Builds the cells of one list row and fills them from a RecruitListInfo. Create makes the element
 * on the row's node, and Init writes the data, as often as the row gets another recruitment. The
 * wording comes from LabelHelper, so that rows read like the other windows.
 */
using static orvParty.PartyRecruitManager;

namespace yxMobile;

/// <summary>A row of the list: who looks for how many, and for what.</summary>
public sealed class PartyRecruitListElement : Behaviour
{
    private readonly Label m_labelNo, m_labelName, m_labelMemberNum, m_labelLevel, m_labelType, m_labelMap, m_labelComment;
    private readonly Sprite m_sprKey;
    private readonly Flow m_tblCondition;

    private PartyRecruitListElement(Flow row)
    {
        // The fixed widths are those of the headings in PartyRecruitListControl; changing one here
        // alone would shift the cells against their heading. Only the last column grows.
        m_labelNo = row.Text("No", tone: Tone.Second).Wide(PartyRecruitListControl.NumberWidth);
        Flow name = row.Row("NameAndKey", Sizes.Hair).Wide(PartyRecruitListControl.NameWidth);
        m_sprKey = name.Glyph("Key", "glyph_lock", Tone.Title, size: 20);
        m_labelName = name.Text("Name").Grow();
        m_labelMemberNum = row.Text("Members").Wide(PartyRecruitListControl.MemberWidth);
        m_labelLevel = row.Text("Level").Wide(PartyRecruitListControl.LevelWidth);
        Flow goal = row.Column("Goal", 0).Wide(PartyRecruitListControl.GoalWidth).Holding(Pivot.Left);
        m_labelType = goal.Text("Type");
        m_labelMap = goal.Text("Map", style: TextStyle.Small, tone: Tone.Second);
        Flow more = row.Column("More", Sizes.Hair).Grow().Holding(Pivot.Left);
        m_tblCondition = more.Row("Conditions", Sizes.Hair);
        m_labelComment = more.Text("Comment", style: TextStyle.Small, tone: Tone.Second);
        // Name and comment are text that players enter, so codes within them are not to be
        // applied.
        m_labelName.UseCodes = m_labelComment.UseCodes = false;
    }

    /// <param name="no">The place at which the server sent it, from 1. It stays when the rows are sorted.</param>
    public void Init(int no, RecruitListInfo info)
    {
        m_labelNo.Text = $"{no}";
        // Written for both cases, because the element may have shown a recruitment with a password
        // before.
        m_sprKey.SetShown(LabelHelper.isPassword(info.m_password));
        m_labelName.Text = LabelHelper.labelName(info.m_recruitName, info.m_recruitNumber, info.m_ownerName);
        m_labelMemberNum.Text = LabelHelper.labelMemberNum(info.m_memberNum);
        m_labelLevel.Text = LabelHelper.labelLevel(info.m_lvFilterMin, info.m_lvFilterMax);
        // The two lines complete each other: a quest shows its name above its zone, a zone the
        // label of its kind above the zone's name.
        m_labelType.Text = LabelHelper.labelType(info.m_recruitType, info.m_questName, info.m_zoneName, info.m_towerName);
        m_labelMap.Text = LabelHelper.labelMap(info.m_recruitType, info.m_zoneName, info.m_towerName);
        PartyConditionElement.Show(m_tblCondition, LabelHelper.makeConditionList(info.m_recruitConditionFlags));
        m_labelComment.Text = LabelHelper.labelComment(info.m_comment);
        // An empty comment gives up its line instead of leaving a gap below the conditions.
        m_labelComment.SetShown(info.m_comment.Length > 0);
    }

    internal static PartyRecruitListElement Create(Flow row) => row.Node.Add(new PartyRecruitListElement(row));
}
