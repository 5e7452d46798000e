/*
 * Builds the whole tree of nodes for the road map once, in the constructor, and keeps the nodes,
 * labels and masks that the other methods fill and show. Register ties that constructor to Path,
 * so the screen is made through Template. Each part gets its own layer, and the depths decide what
 * lies over what and so what a mask can block. Windows and plaques start hidden; Pop shows them
 * later, and their buttons lead back to the Tap methods.
 */
using System.Runtime.CompilerServices;

namespace QuestRoadMap;

/// <summary>What stands on the screen.</summary>
public sealed partial class QuestRoadMapControl
{
    // Of panels, above that of the screen
    private const int ArrowsDepth = 5, ListMaskDepth = 6, ButtonsDepth = 10, MaskDepth = 20, WindowDepth = 30;

    /// <summary>
    /// ListHeight is fixed, so a long list of chapters scrolls inside its window and does not make
    /// it grow.
    /// </summary>
    private const int ListWidth = 560, ListHeight = 460, PlaqueWidth = 560, PlaqueSign = 64, FingerSize = 64;

    /// <summary>
    /// These are roots that get switched on and off, except _markers and _popups, which hold what
    /// is made later.
    /// </summary>
    private readonly Node _screen, _markers, _finger, _chapterList, _clear, _new, _prize, _prizeError, _waiting, _popups;
    private readonly FocusScope _focus;
    private readonly Label _preName, _chapterName, _clearName, _newName, _prizeTitle, _prizes, _prizeErrorText;
    private readonly Flow _prizeHint;
    private readonly Button _prizeButton;
    private readonly ScrollColumn _chapterPage;

    /// <summary>They take the touches: while something moves, below the list of chapters but not from the buttons around it, and below rewards.</summary>
    private readonly Widget _touchMask, _listMask, _modalMask;
    private readonly Widget _wipe;

    /// <summary>
    /// Private, since an instance is only to come from the template that Register adds.
    /// </summary>
    private QuestRoadMapControl(Node root)
    {
        root.Panel();
        _screen = root.Add("Screen");
        _focus = _screen.Add<FocusScope>();
        Node view = DepthStep.Layer(_screen, "Markers", 1);
        // It starts disabled; CheckRotateScreen enables it when the screen is not wider than high.
        ScrollView = view.Add(new ScrollView { Moves = Axes.Horizontal, Enabled = false });
        _markers = view.Add("Root");
        // The finger is a child of the markers' root, so its position is in the same coordinates
        // as theirs and it scrolls with them. InitData destroys only the markers and hides the
        // finger.
        _finger = _markers.Add("Finger");
        _finger.Add("Hand").Sprite("glyph_hand-pointing-up", depth: 40).At(0, -FingerSize, FingerSize, FingerSize).Colour = Tones.Reward;

        Node frame = DepthStep.Layer(_screen, "Frame", ButtonsDepth);
        Flow title = frame.Corner(Pivot.TopLeft).Row("Title").On(Ground.Plate);
        title.Glyph("Icon", "glyph_map", Tone.Title, 32);
        Flow names = title.Column("Names", 0);
        _preName = names.Text("PreName", style: TextStyle.Small, tone: Tone.Second);
        _chapterName = names.Text("Name", style: TextStyle.Title);
        Flow buttons = frame.Corner(Pivot.TopRight).Row("Buttons");
        buttons.Button("Quests", Texts.ROADMAP_QUESTS, icon: "glyph_format-list-bulleted", height: Sizes.TouchLeast).OnClick.Add(TapQuestMenu);
        buttons.Button("Chapters", Texts.ROADMAP_CHAPTERS, icon: "glyph_book-open-variant", height: Sizes.TouchLeast).OnClick.Add(TapQuestListButton);
        buttons.IconButton("Help", "glyph_help-circle").OnClick.Add(TapHelpButton);
        buttons.IconButton(Frames.CloseButton, "glyph_close").Cancels().OnClick.Add(TapCloseButton);
        Node arrows = DepthStep.Layer(_screen, "Arrows", ArrowsDepth);
        arrows.Corner(Pivot.Left).IconButton("Before", "glyph_chevron-left", size: Sizes.Button).OnClick.Add(TapArrowLeft);
        arrows.Corner(Pivot.Right).IconButton("Next", "glyph_chevron-right", size: Sizes.Button).OnClick.Add(TapArrowRight);
        Flow prizes = frame.Corner(Pivot.Bottom).Column("Prizes", Sizes.Small);
        _prizeButton = prizes.Button("Prize", Texts.ROADMAP_PRIZE, ButtonKind.Reward, "glyph_gift").Aligned(Pivot.Centre);
        _prizeHint = prizes.Row("PrizeHint").On(Ground.Plate);
        _prizeHint.Text("Text", Texts.ROADMAP_PRIZE_HINT, TextStyle.Small);
        // The method group binds to the overload without parameters, so a click never forces the
        // request.
        _prizeButton.OnClick.Add(TapGetPrizeButton);

        // At 20 it lies over the arrows (5) and the frame's buttons (10), so nothing there can be
        // tapped during a change of chapter.
        _touchMask = Mask("TouchMask", MaskDepth);
        // At 6 it covers the markers and arrows but not the frame at 10: the button for the
        // chapters can close the list again, and help can be opened over it.
        _listMask = Mask("ListMask", ListMaskDepth);
        (_chapterList, Flow chapters) = Window("ChapterList", WindowDepth, Ground.Ink, ListWidth);
        chapters.High(ListHeight);
        chapters.Text("Title", Texts.ROADMAP_CHAPTERS, TextStyle.Title);
        chapters.Divider();
        _chapterPage = chapters.ScrollColumn("Chapters", Sizes.RowGap);
        Answer(chapters, TapCloseButtonOnChapterList);

        // At 40 it dims all up to the list of chapters (30) and stays under the plaques (45) and
        // the windows of the reward (50).
        _modalMask = Mask("ModalMask", WindowDepth + 10);
        (_clear, _clearName) = Plaque("ChapterClear", Texts.ROADMAP_CLEAR, "glyph_party-popper");
        (_new, _newName) = Plaque("NewChapter", Texts.ROADMAP_NEW, "glyph_book-open-variant");
        (_prize, Flow prize) = Window("Prize", WindowDepth + 20, Ground.Paper, PlaqueWidth);
        prize.Glyph("Icon", "glyph_gift", Tone.Title, PlaqueSign).Aligned(Pivot.Centre);
        _prizeTitle = prize.Paragraph("Title", style: TextStyle.Title, tone: Tone.Title).Aligned(Pivot.Centre);
        _prizes = prize.Paragraph("Prizes").Aligned(Pivot.Centre);
        prize.Line();
        Answer(prize, TapGetPrizeDialog);
        (_prizeError, Flow error) = Window("PrizeError", WindowDepth + 20, Ground.Paper, PlaqueWidth);
        _prizeErrorText = error.Paragraph("Text");
        Answer(error, TapGetPrizeErrorDialog);
        // It shares its depth with the windows of the reward; EndPrizeWait hides it before either
        // of them pops up.
        _waiting = DepthStep.Layer(_screen, "Waiting", WindowDepth + 20, 0, -40);
        _waiting.Waiting();

        Node wipe = DepthStep.Layer(_screen, "Wipe", Sizes.WindowDepth);
        _wipe = wipe.Add("Cloth").Add(new Box { Colour = Tones.InkDeep });
        // Wipe reckons with the left edge, so the pivot must stay there.
        _wipe.Pivot = Pivot.Left;
        _popups = DepthStep.Layer(_screen, "Popups", 1);
        // The masks are not in this list because Mask already leaves them inactive.
        foreach (Node hidden in (ReadOnlySpan<Node>)[_finger, _chapterList, _clear, _new, _prize, _prizeError, _waiting, _wipe.Node])
        {
            hidden.Active = false;
        }
    }

    /// <summary>
    /// Runs when the module is loaded, so the template is known before anything asks for Path.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new QuestRoadMapControl(root)));

    /// <summary>
    /// Puts a single button for closing under a window. Call it last, because the footer is added
    /// below the rows that are already there.
    /// </summary>
    private static void Answer(Flow window, Action close)
    {
        Flow footer = window.Row("Footer").Holding(Pivot.Centre);
        footer.Across();
        footer.Button("Close", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels().OnClick.Add(close);
    }

    /// <summary>
    /// Makes a dark sheet that takes touches, anchored to the root of the interface so that it
    /// follows its size. It begins inactive and clear, and Fade brings it up from there.
    /// </summary>
    private Widget Mask(string name, int depth)
    {
        Widget mask = DepthStep.Layer(_screen, name, depth).Add("Dark").Add(new Box { Colour = Tones.InkEdge, Depth = 0 }).Touch();
        mask.AnchorTo(ZQUITools.FindUIRoot(false));
        (mask.Node.Active, mask.Alpha) = (false, 0);
        return mask;
    }

    /// <summary>
    /// Root is what Pop and Shrink scale and switch, Content is where the rows go. Each window has
    /// a FocusScope of its own; OpenChapterList relies on it to set the first row.
    /// </summary>
    private (Node Root, Flow Content) Window(string name, int depth, Ground ground, int width)
    {
        Node root = DepthStep.Layer(_screen, name, depth);
        root.Add<FocusScope>();
        return (root, Flow.ColumnOn(root, "Window").On(ground).Wide(width));
    }

    /// <summary>Says something great about a chapter. It goes by itself.</summary>
    private (Node Root, Label Name) Plaque(string name, string title, string icon)
    {
        Node root = DepthStep.Layer(_screen, name, WindowDepth + 15);
        root.Add<FocusScope>(); // the keys rest meanwhile
        Flow paper = Flow.ColumnOn(root, "Paper").On(Ground.Paper).Wide(PlaqueWidth).Holding(Pivot.Centre);
        paper.Glyph("Icon", icon, Tone.Title, PlaqueSign);
        paper.Text("Title", title, TextStyle.Number, Tone.Title);
        return (root, paper.Text("Chapter", style: TextStyle.Title));
    }
}
