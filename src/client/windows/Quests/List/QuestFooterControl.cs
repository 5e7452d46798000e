using static yxMobile.QuestFooterIcon;

namespace yxMobile;

/// <summary>The tabs above the quest list, and in its footer the ways to what else is to do. Two keys step through the tabs that can be chosen.</summary>
public sealed class QuestFooterControl : Behaviour
{
    private readonly QuestFooterIcon[] m_footerIconList;

    /// <summary>In the order of the screen. Those that lead away from the list have no part in the stepping.</summary>
    private readonly QuestFooterIcon[] m_footerKeyTargetList;

    private readonly DisplayKeyToOnClick[] m_displayKeyToOnClickList;

    internal QuestFooterControl(Flow above, Flow footer)
    {
        Node bar = above.Node.Add("Tabs");
        m_footerKeyTargetList =
        [
            Tab(FooterIndex.All, Texts.QUEST_TAB_ALL), Tab(FooterIndex.Repeat, Texts.QUEST_TAB_REPEAT),
            Tab(FooterIndex.Marathon, Texts.QUEST_TAB_MARATHON), Tab(FooterIndex.Complete, Texts.QUEST_TAB_COMPLETE),
        ];
        Node last = bar.Children[^1];
        above.Put(bar.Widget().At(0, 0, (int)last.LocalPosition.X + last.Get<Widget>()!.Width / 2, Sizes.Tab)).Pivot = Pivot.Left;
        m_footerIconList =
        [
            .. m_footerKeyTargetList, Way(FooterIndex.Story, Texts.QUEST_TAB_STORY, "glyph_map"),
            Way(FooterIndex.Book, Texts.QUEST_TAB_BOOK, "glyph_book-open-variant"), Way(FooterIndex.Tower, Texts.QUEST_TAB_TOWER, "glyph_flag"),
        ];
        m_displayKeyToOnClickList =
        [
            Key(footer, "PadLeft", DisplayKeyCode.PAD_L1, OnClickLeft), Key(footer, "Left", DisplayKeyCode.KEY_Q, OnClickLeft),
            Key(footer, "PadRight", DisplayKeyCode.PAD_R1, OnClickRight), Key(footer, "Right", DisplayKeyCode.KEY_E, OnClickRight),
        ];

        QuestFooterIcon Tab(FooterIndex id, string text)
        {
            TabHead head = bar.TabHead(text, above.Depth);
            head.Ground.Node.Name = $"{id}";
            var icon = head.Ground.Node.Add(new QuestFooterIcon(id, status => QuestFooterIcon.Show(head, status)));
            head.Ground.Click(icon.OnClickIcon);
            return icon;
        }

        QuestFooterIcon Way(FooterIndex id, string text, string glyph)
        {
            Button button = footer.Button($"{id}", text, icon: glyph, height: Sizes.TouchLeast);
            var icon = button.Node.Add(new QuestFooterIcon(id, status => button.IsEnabled = status != Status.Disable));
            button.OnClick.Add(icon.OnClickIcon);
            if (id == FooterIndex.Book)
            {
                ShowBookCount(button.Pinned(Pivot.TopRight).Badge("Count", "", Tones.Danger));
            }
            return icon;
        }
    }

    public FooterIndex selectFooterId { get; private set; }

    /// <summary>Shows the chosen tab. It counts as chosen also while it is disabled, or no click would lead back to the one before.</summary>
    public void dispCursor(FooterIndex id)
    {
        selectFooterId = id;
        foreach (QuestFooterIcon icon in m_footerIconList)
        {
            if (icon.status == Status.Disable)
            {
                continue;
            }
            icon.status = icon.footerId == id ? Status.Select : Status.Enable;
        }
    }

    public void setStatus(FooterIndex id, Status status) => Array.Find(m_footerIconList, icon => icon.footerId == id)?.status = status;

    /// <summary>The keys work while this view has the focus.</summary>
    public void SetFocusCheckFrame(BaseFrameBehaviour frame) => Array.ForEach(m_displayKeyToOnClickList, key => key.focusCheck = frame);

    public void OnClickLeft() => m_footerKeyTargetList[LeftIndex()].OnClickIcon();

    public void OnClickRight() => m_footerKeyTargetList[RightIndex()].OnClickIcon();

    /// <returns>The nearest tab to the left that can be chosen, else the chosen one.</returns>
    public int LeftIndex() => Nearest(Enumerable.Range(0, m_footerKeyTargetList.Length)) ?? 0;

    public int RightIndex() => Nearest(Enumerable.Range(0, m_footerKeyTargetList.Length).Reverse()) ?? m_footerKeyTargetList.Length - 1;

    private static DisplayKeyToOnClick Key(Flow footer, string name, DisplayKeyCode code, Action step) =>
        footer.Node.Add(name).Add(new DisplayKeyToOnClick { m_displayKeyCode = code, m_onClickEvent = step });

    private static void ShowBookCount(Label badge)
    {
        int count = Game.GetCompleteBookIdList().Count;
        badge.Text = $"{count}";
        badge.Node.Parent!.Active = count > 0;
    }

    /// <param name="order">Towards the chosen tab.</param>
    private int? Nearest(IEnumerable<int> order)
    {
        int? before = null;
        foreach (int index in order)
        {
            switch (m_footerKeyTargetList[index].status)
            {
                case Status.Select:
                    return before ?? index;
                case Status.Enable:
                    before = index;
                    break;
            }
        }
        return null;
    }
}
