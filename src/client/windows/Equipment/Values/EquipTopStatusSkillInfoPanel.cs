/*
 * Keeps three rows and fills them with one page of the panel's skills. A change only marks it
 * dirty; Proceed then lays it out through Preview, and only while the page is shown. A click finds
 * its skill from _first and the slot of the row, opens or closes the detail dialog, and marks the
 * page dirty so that the chosen row gets its other ground.
 */
using static yxMobile.EquipTopStatusIconInfoBase;

namespace yxMobile;

/// <summary>The skills that the equipment gives, page by page. A press on one opens its details, and another press closes them.</summary>
public sealed class EquipTopStatusSkillInfoPanel
{
    private const int OnPage = 3, RowHeight = 64;

    private readonly Flow _page;
    private readonly EquipTopStatusPanel m_topStatus;
    private readonly (Flow Row, EquipTopStatusIconInfoBase View)[] m_skillInfo;
    private readonly EquipStatusPanelPager m_skillInfoPager;
    private readonly EquipSkillDetailDialog m_detailDialog;
    private readonly Label _none;
    private bool m_isDirty = true;

    /// <summary>Index of the skill that the first row shows.</summary>
    private int _first;

    public EquipTopStatusSkillInfoPanel(Flow pages, EquipTopStatusPanel panel)
    {
        m_topStatus = panel;
        _page = pages.Column("Skills", Sizes.Small);
        _none = _page.Paragraph("NoSkills", Texts.EQUIP_NO_SKILLS, tone: Tone.Second);
        m_skillInfo = [.. Enumerable.Range(0, OnPage).Select(BuildSlot)];
        m_skillInfoPager = EquipStatusPanelPager.On(_page);
        m_skillInfoPager.Init(1, OnClickSkillInfoPager);
        m_detailDialog = new(_page);
    }

    public bool disp
    {
        set => _page.SetShown(value);
    }

    /// <summary>It is laid out anew with the next frame.</summary>
    public void SetDirty() => m_isDirty = true;

    /// <summary>Once a frame.</summary>
    public void Proceed()
    {
        // The mark stays set while another tab is shown, so changes made meanwhile are drawn once
        // the page appears.
        if (m_isDirty && _page.Node.Active)
        {
            Preview();
        }
    }

    public void Preview()
    {
        IReadOnlyList<Data> skills = m_topStatus.SkillDataList;
        // Rounds up: 7 skills make (7 + 2) / 3 = 3 pages, and an empty list still makes 1.
        int pages = Math.Max(1, (skills.Count + OnPage - 1) / OnPage);
        m_skillInfoPager.Init(pages);
        // The pager's page may lie beyond a list that has shrunk. Counted from 0, page 2 with only
        // 2 pages left becomes page 1, whose first row shows index 3.
        _first = Math.Min(m_skillInfoPager.Current, pages - 1) * OnPage;
        m_skillInfoPager.Show(_first / OnPage, pages);
        // An empty list says nothing until the table of skills has come, so until then the text
        // tells of loading.
        _none.Text = m_topStatus.AreSkillsKnown ? Texts.EQUIP_NO_SKILLS : Texts.LOADING;
        _none.SetShown(skills.Count == 0);
        for (int i = 0; i < OnPage; i++)
        {
            bool isShown = _first + i < skills.Count;
            m_skillInfo[i].Row.SetShown(isShown);
            m_skillInfo[i].Row.Ground = _first + i == m_detailDialog.Index ? Ground.Chosen : Ground.Well;
            if (isShown)
            {
                m_skillInfo[i].View.SetData(skills[_first + i]);
            }
        }

        m_isDirty = false;
    }

    public void CloseDialog()
    {
        m_detailDialog.Close();
        SetDirty();
    }

    private (Flow Row, EquipTopStatusIconInfoBase View) BuildSlot(int slot)
    {
        Flow row = _page.Row($"Skill{slot}", Sizes.Small).On(Ground.Well).Padded(Sizes.Small, 0).High(RowHeight);
        // Reads _first at the time of the click, so one handler serves the row on whatever page it
        // shows.
        row.Clickable().OnClick.Add(() => OnClicked(_first + slot));
        return (row, new(row));
    }

    /// <summary>
    /// The page number is not needed here: the redraw asks the pager for it.
    /// </summary>
    private void OnClickSkillInfoPager(int page) => CloseDialog();

    /// <summary>
    /// An index past the end finds no skill and is ignored, as the list may have changed since the
    /// rows were drawn.
    /// </summary>
    private void OnClicked(int index)
    {
        if (m_detailDialog.IsOpened && m_detailDialog.Index == index)
        {
            CloseDialog();
        }
        else if (m_topStatus.SkillDataList.ElementAtOrDefault(index) is { } skill)
        {
            m_detailDialog.Open(index, skill.m_details.Select(static detail => KeyValuePair.Create(detail.m_key, detail.m_value)), skill.m_info);
            SetDirty();
        }
    }
}
