using static orvParty.PartyRecruitManager;

namespace yxMobile;

/// <summary>The orders of the list. Each begins with the order in which the server sent the rows.</summary>
public sealed partial class PartyRecruitListControl
{
    /// <summary>Zones, quests and towers.</summary>
    private const int Groups = 3;

    /// <summary>The next press sorts upwards.</summary>
    private bool m_sortDirIndex, m_sortDirMember, m_sortDirLevel;

    /// <summary>Which group came first the last time: 0 zones, 1 quests, 2 towers.</summary>
    private int m_sortDirCondition;

    /// <summary>Goals of one kind together, the same goals next to each other, and there by their conditions.</summary>
    /// <param name="first">The group that comes first, as in <see cref="m_sortDirCondition"/>.</param>
    public static int CompareGoals(RecruitListInfo left, RecruitListInfo right, int first)
    {
        int shift = (Groups - first) % Groups;
        int byGroup = GroupOf(left, shift).CompareTo(GroupOf(right, shift));
        return byGroup != 0 ? byGroup
            : TargetOf(left).CompareTo(TargetOf(right)) is not 0 and var byTarget ? byTarget
            : left.m_recruitConditionFlags.CompareTo(right.m_recruitConditionFlags);
    }

    private static int GroupOf(RecruitListInfo row, int shift) => (shift + (int)row.m_recruitType - 1) % Groups;

    private static int TargetOf(RecruitListInfo row) => row.m_recruitType switch
    {
        RecruitType.RECRUIT_TYPE_ZONE => row.m_zoneId,
        RecruitType.RECRUIT_TYPE_QUEST => row.m_questId,
        RecruitType.RECRUIT_TYPE_TOWER => row.m_towerId,
        _ => 0,
    };

    private void SortDataByIndex() => SortBy(ref m_sortDirIndex, static row => row.m_number);

    private void SortDataByMember() => SortBy(ref m_sortDirMember, static row => row.m_info.m_memberNum);

    private void SortDataByLevel() => SortBy(ref m_sortDirLevel, static row => row.m_info.m_lvFilterMin);

    private void SortDataByCondition()
    {
        if (_list.Items.Count > 1)
        {
            m_sortDirCondition = (m_sortDirCondition + 1) % Groups;
            MakeList((left, right) => CompareGoals(left.m_info, right.m_info, m_sortDirCondition));
        }
    }

    private void SortBy(ref bool upwards, Func<Data, int> key)
    {
        if (_list.Items.Count > 1)
        {
            int sign = upwards ? 1 : -1;
            upwards = !upwards;
            MakeList((left, right) => sign * key(left).CompareTo(key(right)));
        }
    }

    private void MakeList(Comparison<Data>? sort)
    {
        Data[] rows = [.. (Recruits.m_recruitList ?? []).Select(static (info, number) => new Data(number, info))];
        if (sort is not null)
        {
            Array.Sort(rows, sort);
        }
        bool isUnanswered = Recruits.m_recruitList is null || Recruits.isListError() || Recruits.isListTimeout();
        _list.EmptyText = isUnanswered ? Texts.MES_INDEX_PT_RECRUIT_REGISTER_ERROR : Texts.MES_INDEX_PT_RECRUIT_LIST_EMPTY_LIST_MESSAGE;
        _list.Show(rows);
        Window.Focus.First = _list.Rows.Node.GetBelow<ZQUIKeyNavigation>()?.Node;
    }
}
