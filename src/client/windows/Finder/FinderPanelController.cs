/*
 * Fills one row of the challenge list with name, level, a badge for cleared ones and a mark for
 * recruiting parties. The constructor builds the row once; setString can then give it another
 * challenge, and reaching the row by keys reports the one it holds at that moment.
 */
namespace yxMobile;

/// <summary>The row of one challenge. Keys choose it by reaching it.</summary>
public sealed class FinderPanelController
{
    private readonly Label NameLabel, LevelLabel, ClearBadge;
    private readonly PartyRecruitBadgeContorl m_partyRecruitBadge;
    /// <summary>
    /// Null until the first setString; focus that arrives earlier is ignored.
    /// </summary>
    private FinderInfo? _content;

    public FinderPanelController(Flow row, Action<FinderInfo> focused)
    {
        LevelLabel = row.Text("Level", style: TextStyle.Small, tone: Tone.Second);
        NameLabel = row.Text("Name").Grow();
        ClearBadge = row.Badge("ClearBadge", Texts.FINDER_CLEARED, Tones.Yes);
        m_partyRecruitBadge = PartyRecruitBadgeContorl.Create(row.Glyph("Recruits", "glyph_account-group", Tone.Second).Node.Add<Button>(), PartyRecruitManager.RecruitType.RECRUIT_TYPE_TOWER);
        row.Node.Add(new ZQUIFocusNavigateEventDelegate
        {
            m_onFocusNavigate = () =>
            {
                if (_content is not null)
                {
                    focused(_content);
                }
            },
        });
    }

    public void setString(FinderInfo content)
    {
        _content = content;
        (NameLabel.Text, LevelLabel.Text) = (content.name, $"Lv{content.level}");
        // The parent is switched, so that the whole badge vanishes and not just its label.
        ClearBadge.Node.Parent!.Active = content.cleared;
        m_partyRecruitBadge.paramId = content.id;
    }
}
