using static yxMobile.CMessageWindow;

namespace yxMobile;

/// <summary>The list that slides out beside the chat panel: one row for each message type, and one for each partner.</summary>
public sealed class MainScreen_MessageFilter : Behaviour
{
    private const int Width = 260, RowHeight = 44, MostRows = 10, AbovePanel = 4, Everywhere = 20000;

    private readonly MainScreen_LeftLogChat m_leftLogChat;
    private readonly Slide m_Tweener;
    private readonly Node m_cancelMask;
    private readonly ItemList<FilterData> m_Grid;
    private List<FilterData> m_FilterDataList = [];

    private MainScreen_MessageFilter(Slide slide, MainScreen_LeftLogChat panel)
    {
        (m_Tweener, m_leftLogChat) = (slide, panel);
        Widget mask = slide.Node.Add("DimmerForCancel").Widget().At(0, 0, Everywhere, Everywhere);
        mask.Click(TapCancelArea);
        m_cancelMask = mask.Node;
        m_cancelMask.Active = false;
        m_Grid = slide.Column(Width).On(Ground.Ink).Padded(Sizes.Wide, Sizes.Wide)
            .List<FilterData>("Filters", row => new MainScreen_MessageFilterText(row, this).Show, RowHeight);
        m_Grid.Picked += Pick;
    }

    /// <summary>Gets the clicked row, and whether a window may open to choose a partner.</summary>
    public Action<FilterData, bool>? ChangeLogModeAction { get; set; }

    public FilterData? SelectItemDataSet { get; set; }

    /// <summary>-1 when the selected row has gone.</summary>
    public int SelectIndex => m_FilterDataList.FindIndex(IsSelected);

    /// <param name="corner">The lower left corner of the panel.</param>
    public static MainScreen_MessageFilter Create(Node corner, MainScreen_LeftLogChat panel)
    {
        Node beside = corner.Add("Filter", LeftLogFlame.Width + Sizes.Small);
        return beside.Add(new MainScreen_MessageFilter(Slide.Create(beside, "Slide", AbovePanel), panel));
    }

    public void Init(List<FilterData> rows)
    {
        if (rows.Count == 0)
        {
            return;
        }
        bool same = rows.SequenceEqual(m_FilterDataList);
        m_FilterDataList = rows;
        SelectItemDataSet ??= rows[0];
        if (m_Tweener.IsIn && !same)
        {
            SetupItem();
        }
        ItemUpdata();
    }

    /// <summary>Updates the unread counts.</summary>
    public void ItemUpdata()
    {
        if (m_Tweener.IsIn)
        {
            m_Grid.Refresh();
        }
    }

    [Spare]
    public void SelectNext() => Step(1);

    [Spare]
    public void SelectRev() => Step(-1);

    public void FadeIn()
    {
        m_leftLogChat.FilterFade = true;
        m_Tweener.Play(forward: true, () =>
        {
            m_leftLogChat.FilterFade = false;
            m_leftLogChat.ModeChange(MainScreen_LeftLogChat.Mode.FILTER);
            m_cancelMask.Active = true;
        });
        SetupItem();
    }

    /// <param name="isFriendWindow">A row was clicked: it is applied when the list has gone.</param>
    public void FadeOut(bool isFriendWindow)
    {
        m_leftLogChat.FilterFade = true;
        m_cancelMask.Active = false;
        EnableNavi(false);
        m_Tweener.Play(forward: false, () =>
        {
            m_leftLogChat.FilterFade = false;
            if (m_leftLogChat.CurrentMode == MainScreen_LeftLogChat.Mode.FILTER)
            {
                m_leftLogChat.ModeChange(MainScreen_LeftLogChat.Mode.FILTER);
            }
            ZQUIKeyNavigation.SetFocus(m_leftLogChat.m_LogFlame.ChannelButton);
            if (isFriendWindow && SelectItemDataSet is { } row)
            {
                ChangeLogModeAction?.Invoke(row, row.m_msgType is MESSAGETYPE_TELL or MESSAGETYPE_GUILD);
            }
        });
    }

    /// <summary>Takes the list away at once.</summary>
    public void Reset()
    {
        if (m_Tweener.IsIn)
        {
            FadeOut(isFriendWindow: false);
        }
        FinishSlide();
    }

    public void FocusSet(bool set)
    {
        if (!set)
        {
            Reset();
        }
    }

    public void EnableNavi(bool enable)
    {
        Node.LetKeysIn(enable);
        List<ZQUIKeyNavigation> rows = [];
        Node.CollectBelow(rows);
        rows.ForEach(row => row.constraintRoot = Node);
        rows.RemoveAll(static row => !row.CanFocus);
        if (enable)
        {
            (rows.Find(row => row.Node.GetAbove<ZQUIVrItem>()?.ItemIndex == SelectIndex) ?? rows.FirstOrDefault())?.SetFocus();
        }
    }

    internal void FinishSlide() => m_Tweener.Finish();

    internal bool IsSelected(FilterData row) => row.m_msgType == SelectItemDataSet?.m_msgType && row.m_key == SelectItemDataSet.m_key;

    /// <summary>Rows exist only while the list is out: a whisper that arrives meanwhile builds nothing.</summary>
    private void SetupItem()
    {
        m_Grid.High(Math.Min(m_FilterDataList.Count, MostRows) * (RowHeight + Sizes.RowGap) + Sizes.Small);
        m_Grid.Show(m_FilterDataList);
        if (SelectIndex >= MostRows)
        {
            m_Grid.ScrollTo(SelectIndex);
        }
        EnableNavi(m_leftLogChat.IsTabFocus);
    }

    private void TapCancelArea() => FadeOut(isFriendWindow: false);

    private void Pick(FilterData row)
    {
        m_Grid.Chosen = -1; // paper would swallow the colours of the rows
        if (!Game.isImeOn())
        {
            SelectItemDataSet = row;
            ItemUpdata();
            FadeOut(isFriendWindow: true);
        }
    }

    [Spare]
    private void Step(int by)
    {
        if (m_FilterDataList.Count is > 0 and int count)
        {
            SelectItemDataSet = m_FilterDataList[(SelectIndex + by + count) % count];
            ItemUpdata();
        }
    }

    /// <summary>One row. With a key it stands for a child of its tab, whose name and parameters it has.</summary>
    public sealed record FilterData(int m_msgType, string MenuText, Colour m_color)
    {
        public string m_key { get; init; } = "";

        public string m_name { get; init; } = "";

        public string m_param1 { get; init; } = "";

        public string m_param2 { get; init; } = "";

        public string m_text => ChatText.Literal(MenuText) + (m_param1.Length > 0 ? "\n" + Tone.Disabled.Mark($"({ChatText.Literal(m_param1)})") : "");
    }
}
