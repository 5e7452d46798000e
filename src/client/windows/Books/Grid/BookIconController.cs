/*
 * Draws one book page as a grid cell and reports clicks and key focus to its window. The window
 * creates it, calls Init with the page, then ChangeLabel and a position; sorting later repeats
 * only the last two and plays the fade.
 */
namespace yxMobile;

/// <summary>One page as an icon: its proofs, and whether its reward waits or was taken.</summary>
public sealed class BookIconController : Behaviour
{
    public const int Width = 158, Height = 112;

    private const int MainSize = 52, DoneSize = 60, MarkSize = 14, MarkPitch = 16, SortTime = 200;

    private readonly BookListWindowController _window;
    private readonly Sprite _background, _mainIcon;
    private readonly Label _number, _level;
    private readonly Node _marks, _notice;

    private BookIconController(Node node, BookListWindowController window)
    {
        _window = window;
        _background = node.Sprite("row", Flow.ContentDepth).At(0, 0, Width - Sizes.SlotGap, Height - Sizes.SlotGap).Touch();
        _mainIcon = node.Add("Main", 0, 6).Sprite("BOOK_ICON_0", Flow.ContentDepth + 1);
        _mainIcon.SetSize(MainSize, MainSize);
        int side = Width / 2 - Sizes.Wide, foot = Sizes.Wide - Height / 2;
        // Number and level share one spot, so ChangeLabel must leave only one of them active.
        _number = node.Text("Number", "", TextStyle.Small, Tones.OnInk.Second, -side, foot + Sizes.Hair, Pivot.Left, Flow.ContentDepth + 1);
        _level = node.Text("Level", "", TextStyle.Small, Tones.OnInk.Second, -side, foot + Sizes.Hair, Pivot.Left, Flow.ContentDepth + 1);
        _marks = node.Add("Marks", side - Sizes.Small, Height / 2 - Sizes.Wide - Sizes.Hair);
        _notice = node.Dot("Notice", Tones.Danger, -side, Height / 2 - Sizes.Wide, Flow.ContentDepth + 2).Node;
        _notice.Active = false;
        node.Steered().constraint = ZQUIKeyNavigation.Constraint.Explicit; // the window sets its neighbours
        node.Add<Button>().OnClick.Add(OnClicked);
    }

    public BookDataSet.PageDataSet pageData { get; private set; } = new();

    /// <summary>Keys are on it.</summary>
    public bool focus
    {
        set
        {
            // False is ignored: focus leaves an icon only by being set elsewhere.
            if (value)
            {
                ZQUIKeyNavigation.SetFocus(Node);
            }
        }
    }

    /// <summary>
    /// Meant for one call per icon, because the proof dots are added to those already there.
    /// </summary>
    [Spare]
    public void Init(BookDataSet.PageDataSet page)
    {
        pageData = page;
        (_number.Text, _level.Text) = ($"No{page.m_dispNo}", $"Lv{page.m_levelMin}");
        for (int i = 0; i < page.m_flagNum; i++)
        {
            // The shift binds before the &, so bit i stands for proof i. With m_flags 5 and
            // m_flagNum 3, proofs 0 and 2 are met and 1 is not; the dots run leftwards at 0, -16
            // and -32.
            bool isMet = (page.m_flags & 1 << i) != 0;
            // A completed page draws no dots for met proofs, only for any still unmet.
            if (!isMet || !page.m_completed)
            {
                _marks.Dot($"Proof{i}", isMet ? Tones.Yes : Tones.Disabled, -i * MarkPitch, 0, Flow.ContentDepth + 1).SetSize(MarkSize, MarkSize);
            }
        }
        // Unfinished pages keep the look set by the constructor; what follows tells a taken reward
        // from a waiting one.
        if (!page.m_completed)
        {
            return;
        }
        _mainIcon.SetSize(DoneSize, DoneSize);
        _mainIcon.SpriteName = page.m_accepted ? "ICON_OTHER_BOOK_COMPLETE" : "BOOK_SHINE_BOX";
        if (page.m_accepted)
        {
            // A taken reward greys the cell and leaves the notice off, as the constructor set it.
            _background.Colour = Tones.Greyed;
            return;
        }
        _background.SpriteName = "BOOK_ACCEPT_BACKGROUND";
        _number.Colour = _level.Colour = Tones.OnPaper.Second;
        _notice.Active = true;
    }

    /// <summary>Shows the value by which the pages are sorted.</summary>
    public void ChangeLabel(BookListWindowController.eBookIconSortType sortType)
    {
        _number.Node.Active = sortType == BookListWindowController.eBookIconSortType.INDEX;
        _level.Node.Active = sortType == BookListWindowController.eBookIconSortType.LEVEL;
    }

    public void PlayIconAnimChangeSort()
    {
        // SortTime is in milliseconds and the tween takes seconds: 200 / 1000f is 0.2, where
        // integer division would give 0.
        FadeTween fade = Tween.Begin<FadeTween>(Node, SortTime / 1000f);
        (fade.From, fade.To) = (0, 1);
        fade.Restart();
    }

    public void OnFocusNavigate(bool isFocus)
    {
        if (isFocus)
        {
            // Lets the window slide the row of this icon into view.
            _window.OnFocusIcon(this);
        }
    }

    [Spare]
    public void OnClicked() => _window.OnClickedPageIcon(this);

    [Spare]
    internal static BookIconController Create(Node parent, BookListWindowController window)
    {
        Node node = parent.Add("Icon");
        return node.Add(new BookIconController(node, window));
    }
}
