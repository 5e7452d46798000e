namespace yxMobile;

/// <summary>The three lists.</summary>
public sealed partial class DegreeWindowControl
{
    private DegreeClickItemListener? _rowListener;

    /// <summary>Adds a row. It shows with the next <see cref="addItem(DegreeClickItemListener)"/>.</summary>
    /// <param name="listNo">Its place in its category.</param>
    public void addItem(int tagNo, int listNo, string text, bool newFlag) => m_listData.Add(new(tagNo, listNo, text, newFlag));

    /// <summary>Builds the lists from all rows that were added.</summary>
    public void addItem(DegreeClickItemListener receiver)
    {
        _rowListener = receiver;
        for (int tab = 0; tab < TAG_MAX; tab++)
        {
            m_listDataTable[tab].Clear();
            m_listDataTable[tab].AddRange(m_listData.Where(data => data.m_tagNo == tab));
            _lists[tab].Show(m_listDataTable[tab], IndexOfWorn(tab));
            _lists[tab].ScrollTo(Math.Max(_lists[tab].Chosen, 0));
        }
        ChangeTab(0);
    }

    /// <summary>Another choice can make the others too long, or short enough again.</summary>
    public void UpdateListAll()
    {
        for (int tab = 0; tab < TAG_MAX; tab++)
        {
            _lists[tab].Chosen = IndexOfWorn(tab);
            _lists[tab].Refresh();
        }
    }

    public void OnClickLeftTab() => MoveTab(-1);

    public void OnClickRightTab() => MoveTab(1);

    [Spare]
    public bool CheckTabFocus0() => CheckFocus() && m_currentTabIndex == 0;

    [Spare]
    public bool CheckTabFocus1() => CheckFocus() && m_currentTabIndex == 1;

    [Spare]
    public bool CheckTabFocus2() => CheckFocus() && m_currentTabIndex == 2;

    public void release()
    {
        m_listData.Clear();
        Array.ForEach(m_listDataTable, static rows => rows.Clear());
    }

    private void MoveTab(int step)
    {
        if (m_currentTabIndex + step is >= 0 and < TAG_MAX and var tab)
        {
            m_currentTabIndex = tab;
            ChangeTab(tab);
        }
    }

    /// <summary>Keys go to what is worn in that list, or to its first row.</summary>
    private void ChangeTab(int tab) => _lists[tab].GiveKeys(Math.Max(IndexOfWorn(tab), 0));

    private int IndexOfWorn(int tab) => m_listDataTable[tab].FindIndex(data => data.m_text == m_tagObject[tab].Text);

    /// <param name="isLast">Of the last list. A step aside leads from there to the decision: one down would choose what it passes.</param>
    private Action<ListData> MakeRow(Flow row, bool isLast)
    {
        DegreeItemControl item = row.Node.Add(new DegreeItemControl(row) { m_listener = _rowListener! });
        row.Clickable();
        ZQUIKeyNavigation way = row.Node.Get<ZQUIKeyNavigation>()!, decision = _decide.Node.Get<ZQUIKeyNavigation>()!;
        way.onRight = isLast ? _decide.Node : null;
        way.onFocusNavigate = isFocus => decision.onUp = decision.onLeft = isFocus ? row.Node : decision.onUp;
        return data => item.setItem(data.m_tagNo, data.m_listNo, data.m_text,
            m_checkSelectEnableItemDelegate?.Invoke(data.m_tagNo, data.m_listNo) != false, data.m_newFlag);
    }

    private void OnClickDegreeItem(int tab, ListData data)
    {
        _rowListener?.OnClickItem(data.m_tagNo, data.m_listNo, data.m_text);
        _lists[tab].Chosen = IndexOfWorn(tab); // one that is too long is not taken
    }

    private sealed record ListData(int m_tagNo, int m_listNo, string m_text, bool m_newFlag);
}
