/*
 * Lays out a page of the book once and refills it for each entry that SetInformation is given.
 * From there ShowState chooses between proofs, check mark and reward button, while BookPageTexts
 * parts the hint text into hint and reward for SetDescription. The tab bar, m_tab, m_tabLabel and
 * TabIds share one order, so a tab's index finds its column and its label.
 */
namespace yxMobile;

/// <summary>One page of the book: its proofs or what came of them, and below that its reward, its hints and its story.</summary>
public sealed class BookInformation : Behaviour
{
    // Kinds of texts
    private const int Story = 0, Hint = 1, Title = 2;

    private const int ProofSize = 48;

    private readonly Label m_title, m_chapterTitle, m_infoMessage;
    private readonly Flow m_proofGridRoot, m_clearImage;
    private readonly Button m_receiveButton;
    private readonly TabBar _tabs;
    private readonly ScrollColumn[] m_tab;
    private readonly Label[] m_tabLabel;

    internal BookInformation(Flow paper, BookWindowController controller)
    {
        m_title = paper.Text("Title", style: TextStyle.Title, tone: Tone.Title);
        m_chapterTitle = paper.Text("Chapter", style: TextStyle.Small, tone: Tone.Second);
        Flow state = paper.Row("State").High(Sizes.Button).Holding(Pivot.Left);
        m_proofGridRoot = state.Row("Proofs", Sizes.Small);
        m_clearImage = state.Row("Clear");
        m_clearImage.Glyph("Mark", "glyph_check", Tone.Good);
        m_infoMessage = state.Paragraph("Info");
        m_receiveButton = state.Button("Receive", Texts.MES_INDEX_ACHIEVEMENT_BUTTON_REWARD, ButtonKind.Reward, "glyph_gift", Sizes.SmallButton);
        m_receiveButton.OnClick.Add(controller.OpenConfirmDialog);
        _tabs = paper.Tabs("Tabs", [Texts.ACHIEVEMENT_REWARDS, Texts.BOOK_HINTS, Texts.BOOK_STORY]);
        Flow pages = paper.Pile("Texts").Grow();
        // The names stand in the order of the tabs above and of TabIds; a change to one must be
        // made in all three.
        m_tab = [.. ((string[])["Reward", "Hints", "Story"]).Select(name => pages.ScrollColumn(name))];
        m_tabLabel = Array.ConvertAll(m_tab, static tab => tab.Content.Paragraph("Text"));
        _tabs.OnChange.Add(UpdateTab);
        // Called once by hand, since OnChange has not fired yet and the columns not chosen must be
        // hidden from the start.
        UpdateTab();
    }

    public enum TabIds
    {
        TAB_REWARD, TAB_INFO, TAB_STORY
    }

    public void SetInformation(CBookWindow2.BookIndexData entry)
    {
        // With no such chapter or page nothing is touched, and the page shown before stays.
        if (Game.getBookChapterDataSet(entry.m_selBook, entry.m_selChapter) is not { } chapter || entry.getPageDataSet() is not { } page)
        {
            return;
        }
        m_title.Text = Game.getBookString(Title, page.m_uniq_id);
        m_chapterTitle.Text = $"～{Game.getBookDataSet(entry.m_selBook)!.m_name} {chapter.m_name}～";
        ShowState(page);
        (string hint, string reward) =
            BookPageTexts.Split(Game.getBookString(Hint, page.m_uniq_id), BookPageTexts.RewardMarker(BootOption.m_appliLanguage));
        SetDescription(BookPageTexts.Story(Game.getBookString(Story, page.m_uniq_id)), reward, hint);
    }

    /// <summary>Shows the text of the chosen tab from its start.</summary>
    public void UpdateTab()
    {
        for (int i = 0; i < m_tab.Length; i++)
        {
            m_tab[i].SetShown(i == _tabs.Chosen);
        }
        m_tab[_tabs.Chosen].ToTop();
    }

    public void SetDescription(string story, string reward, string hint)
    {
        m_tabLabel[(int)TabIds.TAB_STORY].Text = BookPageTexts.ToMarkup(story);
        m_tabLabel[(int)TabIds.TAB_REWARD].Text = BookPageTexts.ToMarkup(reward);
        m_tabLabel[(int)TabIds.TAB_INFO].Text = BookPageTexts.ToMarkup(hint);
        // All columns go back to the top, not just the visible one, so no tab opens at the place
        // scrolled to on the last page.
        Array.ForEach(m_tab, static tab => tab.ToTop());
    }

    public void ClearProofItem() => m_proofGridRoot.Clear();

    public void AddProofItem(int iconId, bool isClear)
    {
        Sprite icon = m_proofGridRoot.Icon("Proof", size: ProofSize);
        icon.Node.Add(new BookProofItem { m_iconSprite = icon }).SetIconSprite(iconId, isClear);
    }

    private void ShowState(BookDataSet.PageDataSet page)
    {
        // Both values are sets of class bits, and one shared bit is enough. A page with filter 5
        // suits a class with bit 1 or 4, but not one with bit 2.
        bool suits = (Game.getMyClassBit() & page.m_classFilter) != 0, canReceive = page is { m_completed: true, m_accepted: false } && suits;
        m_receiveButton.SetShown(canReceive);
        // A completed page shows either the button or the check mark: the button while the reward
        // can be taken, the mark once it is accepted or when the class does not suit.
        m_clearImage.SetShown(page.m_completed && !canReceive);
        m_infoMessage.SetShown(page.m_completed);
        m_infoMessage.Text = page.m_accepted ? Texts.MES_INDEX_BOOK_FLAVOR_AFTER_GET
            : suits ? Texts.MES_INDEX_BOOK_FLAVOR_BEFORE_GET : Texts.MES_INDEX_BOOK_FLAVOR_CAN_NOT_GET;
        ClearProofItem();
        m_proofGridRoot.SetShown(!page.m_completed);
        // Without icons the length is null, the comparison is false and the loop does not run.
        for (int i = 0; !page.m_completed && i < page.m_iconIds?.Length; i++)
        {
            // Bit i of the flags belongs to icon i, and the shift binds tighter than the &. With
            // flags 5 the icons 0 and 2 are bright and icon 1 is not.
            AddProofItem(page.m_iconIds[i], (page.m_flags & 1 << i) != 0);
        }
    }
}
