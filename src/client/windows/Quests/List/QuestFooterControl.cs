using static yxMobile.QuestFooterIcon;

namespace yxMobile;

/// <summary>The tabs below the quest list. Two keys step through those that can be chosen.</summary>
public sealed class QuestFooterControl : Behaviour
{
    private readonly QuestFooterIcon[] m_footerIconList;

    /// <summary>In the order of the screen. Those that lead away from the list have no part in the stepping.</summary>
    private readonly QuestFooterIcon[] m_footerKeyTargetList;

    private readonly DisplayKeyToOnClick[] m_displayKeyToOnClickList;

    internal QuestFooterControl(Flow footer)
    {
        (string Text, string Glyph)[] looks =
        [
            (Texts.QUEST_TAB_ALL, "glyph_format-list-bulleted"), (Texts.QUEST_TAB_STORY, "glyph_map"), (Texts.QUEST_TAB_REPEAT, "glyph_refresh"),
            (Texts.QUEST_TAB_MARATHON, "glyph_clock-outline"), (Texts.QUEST_TAB_COMPLETE, "glyph_check"),
            (Texts.QUEST_TAB_BOOK, "glyph_book-open-variant"), (Texts.QUEST_TAB_TOWER, "glyph_flag"),
        ];
        m_footerIconList = [.. Enum.GetValues<FooterIndex>().Select(id =>
        {
            (string text, string glyph) = looks[(int)id];
            Button button = footer.Button($"{id}", text, icon: glyph, height: Sizes.TouchLeast);
            return button.Node.Add(new QuestFooterIcon(button, id));
        })];
        m_footerKeyTargetList = [.. m_footerIconList.Where(static icon => icon.footerId is not (FooterIndex.Story or FooterIndex.Book or FooterIndex.Tower))];
        m_displayKeyToOnClickList =
        [
            Key(footer, "PadLeft", DisplayKeyCode.PAD_L1, OnClickLeft), Key(footer, "Left", DisplayKeyCode.KEY_Q, OnClickLeft),
            Key(footer, "PadRight", DisplayKeyCode.PAD_R1, OnClickRight), Key(footer, "Right", DisplayKeyCode.KEY_E, OnClickRight),
        ];
    }

    public FooterIndex selectFooterId { get; private set; }

    /// <summary>Shows the chosen tab.</summary>
    public void dispCursor(FooterIndex id)
    {
        foreach (QuestFooterIcon icon in m_footerIconList)
        {
            if (icon.status == Status.Disable)
            {
                continue;
            }
            icon.status = icon.footerId == id ? Status.Select : Status.Enable;
            selectFooterId = icon.footerId == id ? id : selectFooterId;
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
