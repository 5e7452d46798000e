using static yxMobile.CMessageWindow;
using static yxMobile.MainScreen_MessageFilter;

namespace yxMobile;

/// <summary>Which lines the panel shows.</summary>
public sealed partial class MainScreen_LeftLogChat
{
    private static readonly int[] s_filterOrder =
    [
        MESSAGETYPE_ALL, MESSAGETYPE_NEAR, MESSAGETYPE_PARTY, MESSAGETYPE_PUBLIC, MESSAGETYPE_GUILD, MESSAGETYPE_TELL, MESSAGETYPE_CHANNEL,
        MESSAGETYPE_SYSTEM, MESSAGETYPE_BATTLE,
    ];

    private readonly MainScreen_MessageFilter m_Filter;
    private List<FilterData> m_Filterlist = [];

    /// <summary>The row that was applied last.</summary>
    private FilterData? m_selectedFilterDataSet;

    public FilterData? SelectItemDataSet => m_Filter.SelectItemDataSet;

    /// <summary>The filter is sliding: the mode cannot change.</summary>
    public bool FilterFade { get; set; }

    /// <summary>The player's guild has changed: the row is chosen again when the panel is next shown.</summary>
    public bool isFilterUpdate { get; set; }

    public void UpdateFilterList()
    {
        m_Filterlist = [];
        foreach (int type in s_filterOrder.Where(Log.isEnableChannel))
        {
            (string title, Colour colour) = CMessageUI.TitleOf(type);
            var row = new FilterData(type, title, colour);
            if (type != MESSAGETYPE_GUILD)
            {
                m_Filterlist.Add(row);
            }
            else if (Game.m_myStatus.isGuildInfo())
            {
                m_Filterlist.Add(row with { m_key = Game.getGuildChatGuildId(), m_name = Game.getGuildChatGuildName() });
            }
            if (type == MESSAGETYPE_TELL && Log.getChildKeyDataListFromChannel(type) is { } partners)
            {
                m_Filterlist.AddRange(partners.Select(partner => new FilterData(type, partner.m_name, colour)
                {
                    m_key = partner.m_key,
                    m_name = partner.m_name,
                    m_param1 = partner.m_param1,
                    m_param2 = partner.m_param2,
                }));
            }
        }
        m_Filter.Init(m_Filterlist);
    }

    /// <summary>Selects the row of a type; for tells that of the partner.</summary>
    public void ChangeFilterList(int messageType)
    {
        UpdateFilterList();
        SelectRowOf(messageType);
    }

    public void FilterRev() => UpdateFilterSelection(-1);

    public void FilterNext() => UpdateFilterSelection(1);

    private bool SelectRowOf(int messageType)
    {
        List<FilterData> rows = m_Filterlist.FindAll(row => row.m_msgType == messageType);
        if (rows.Count > 1 && messageType == MESSAGETYPE_TELL && Game.getTellCharacterId() >= 0)
        {
            rows.RemoveAll(static row => row.m_key != KeyOf(Game.getTellCharacterId()));
        }
        if (rows is [var first, ..])
        {
            Select(first);
        }
        return rows.Count > 0;
    }

    private void UpdateFilterSelection(int indexChange)
    {
        UpdateFilterList();
        if (SelectItemDataSet is not { } selected)
        {
            return;
        }
        int next = m_Filterlist.FindIndex(row => row.m_msgType == Log.getCurrentTabMessageType() && row.m_key == selected.m_key) + indexChange;
        if (next >= 0 && next < m_Filterlist.Count)
        {
            Select(m_Filterlist[next]);
        }
    }

    private void Select(FilterData row)
    {
        m_Filter.SelectItemDataSet = row;
        changeLogMode(row, openSelectWindow: false);
    }

    private void changeLogMode(FilterData row, bool openSelectWindow)
    {
        bool applied = m_selectedFilterDataSet is { } last && last.m_msgType == row.m_msgType && Log.getCurrentTabId() == row.m_msgType
            && (row.m_msgType != MESSAGETYPE_TELL || row.m_key.Length > 0 && row.m_key == last.m_key && row.m_key == KeyOf(Game.getTellCharacterId()));
        if (applied)
        {
            return;
        }
        m_selectedFilterDataSet = row;
        MessageUI.MsgType = row.m_msgType;
        MessageUI.changeLogMode(row.m_msgType, openSelectWindow);
        UpdateFilterList();
    }

    private void OnClick_Channel()
    {
        if (m_mode is Mode.EMOTE or Mode.ENTER || FilterFade)
        {
            return;
        }
        if (m_mode == Mode.FILTER)
        {
            m_Filter.FadeOut(isFriendWindow: false);
        }
        else
        {
            m_Filter.FadeIn();
        }
    }
}
