/*
 * Builds the quest list window, with its tabs, loading view, footer and popup layer, and keeps it
 * in step with the game. Frame polls the game's state to show or hide the window, set the back
 * button and time out the hint. Clicks on warp and matching pass through to listener. CheckFocus
 * is the shared gate: the tab keys and the rows ask it before they count as focused. The footer
 * shows either the key hints or a line of advice, which ShowKeys keeps apart.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The window with the list of quests and its tabs. It hides while the road map, the details or the book take its place.</summary>
public sealed class QuestWindowControl : BaseFrameBehaviour, CAdventureNoteWindow.QuestClickListener
{
    public const string Path = "Quest/QuestWindow";

    private const int DialogFont = 22;

    /// <summary>Seconds.</summary>
    private const float HintTime = 2;

    private const float PointingScale = 1.25f;

    private readonly WindowFrame _window;
    private readonly Node _frame;
    private readonly Flow _listPlace, _loading, _hint, _banner;
    private readonly KeyHintRow _keys;
    private readonly Sprite _pointing;
    private readonly Label m_tutorialInfoLabel, m_navigationLabel;
    /// <summary>
    /// Seconds left for the hint; 0 means that nothing is running out.
    /// </summary>
    private float m_tutorialTimer;

    private QuestWindowControl(Node root)
    {
        root.Panel();
        _frame = DepthStep.Layer(root, "Frame", 1);
        // A sibling of the frame, not a child: dispWindow switches only the frame, so popups stay
        // up while the list is hidden.
        PopupRoot = DepthStep.Layer(root, "Popups", 2);
        _window = _frame.Window(Texts.MES_INDEX_SP_00031, WindowSize.Large, "ADV_ICON_QUEST");
        Flow tabs = _window.Body.Row("Head");
        Flow pages = _window.Body.Pile("Pages").Grow();
        _listPlace = pages.Column("ListPlace").Grow();
        questItemControl = _listPlace.Node.Add(new VrQuestItemControl(_listPlace, this));
        _loading = pages.Column("Loading").Holding(Pivot.Centre).Grow();
        _loading.Put(_loading.Node.Waiting());
        (_hint, _, m_tutorialInfoLabel) = Advice("Hint");
        (_banner, _pointing, m_navigationLabel) = Advice("Navigation");
        _keys = _window.Footer.Hints([.. TabKeys.Hints(Texts.HINT_TABS), (DisplayKeyCode.KEY_CLEAR, Texts.HINT_BACK)]);
        questFooterControl = _window.Footer.Node.Add(new QuestFooterControl(tabs, _window.Footer));
        questFooterControl.SetFocusCheckFrame(this);

        windowAnimation = root.Add<WindowAnimation>();
        _window.OnBack.Add(OnClickBack);
        _window.OnClose.Add(OnClickClose);
        loadFlag = false;
    }

    public VrQuestItemControl questItemControl { get; }

    public QuestFooterControl questFooterControl { get; }

    public WindowAnimation windowAnimation { get; }

    /// <summary>
    /// Opened at the first read and kept in the backing field, so later reads give the same dialog.
    /// </summary>
    public DialogWindow dialogWindow => field ??= OpenDialogWindow();

    /// <summary>Buttons that look for companions may show.</summary>
    public bool IsEnabledMatching { get; init; } = true;

    /// <summary>Gets the clicks on rows.</summary>
    public CAdventureNoteWindow.QuestClickListener? listener { get; set; }

    public bool dispWindow
    {
        get => _frame.Active;
        set
        {
            _frame.Active = value;
            if (value)
            {
                // Only on showing: the list goes back to the item that last had the focus.
                questItemControl.SetLastFocusItem();
            }
        }
    }

    /// <summary>A hint for a short time; an empty one hides it.</summary>
    public string? tutorialInfoLabel
    {
        set
        {
            m_tutorialInfoLabel.Text = value ?? "";
            _hint.SetShown(!string.IsNullOrEmpty(value));
            // Comes after SetShown, because ShowKeys reads whether the hint is active. The same
            // order holds in enableNavigation.
            ShowKeys();
            // A new text starts the full time again, and an empty one stops the clock.
            m_tutorialTimer = string.IsNullOrEmpty(value) ? 0 : HintTime;
        }
    }

    /// <summary>Tells a new player what to press.</summary>
    public bool enableNavigation
    {
        get => _banner.Node.Active;
        set
        {
            _banner.SetShown(value);
            ShowKeys();
            if (value)
            {
                // The hand swells to 1.25 times its size and back, over and over, to draw the eye.
                ScaleTween.Begin(_pointing.Node, Times.FocusBreath, new(PointingScale, PointingScale, 1)).Loop = Loop.ThereAndBack;
            }
        }
    }

    public string navigationLabel
    {
        set => m_navigationLabel.Text = value;
    }

    /// <summary>The quests are still on their way.</summary>
    public bool loadFlag
    {
        set
        {
            // The list and the loading view share one pile, so exactly one of them shows.
            _loading.SetShown(value);
            _listPlace.SetShown(!value);
        }
    }

    internal Node PopupRoot { get; }

    private static CAdventureNoteWindow Note => Game.m_adventureNoteWindow;

    /// <summary>
    /// Also false while a hint or the navigation banner is up, so the tab keys and the rows' focus
    /// rest for the two seconds of a hint.
    /// </summary>
    public override bool CheckFocus() =>
        Game is { m_QuestWindow.m_bOpenFlag: false } && !Game.m_partyRecruitInfoWindow.isOpenLayer()
        && Note.getQuestWindowMode() == CAdventureNoteWindow.QuestWindowMode.AdventureNote
        && !_hint.Node.Active && !enableNavigation && !PopupRoot.Children.Any(static popup => popup.Active);

    public void release() => questItemControl.release();

    /// <summary>Hides the tutorial's text, which a new player has read.</summary>
    public void CloseTutoralInfo()
    {
        tutorialInfoLabel = null;
        enableNavigation = false;
    }

    /// <summary>
    /// Without a listener the click is dropped.
    /// </summary>
    public void OnClickWarp(int index) => listener?.OnClickWarp(index);

    [Spare]
    public void OnClickMatching(int index) => listener?.OnClickMatching(index);

    [Spare]
    public void OnClickRecruitList() => listener?.OnClickRecruitList();

    public void OnClickBack() => Note.closeQuestMenu();

    public void OnClickClose() => Note.closeQuestMenu();

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new QuestWindowControl(root)));

    /// <summary>
    /// Goes through the setters, so both lines of advice start hidden and ShowKeys brings up the
    /// key hints.
    /// </summary>
    protected override void Created() => CloseTutoralInfo();

    protected override void Frame()
    {
        bool shows = !Game.m_QuestWindow.m_bOpenFlag && Note.getQuestWindowMode() == CAdventureNoteWindow.QuestWindowMode.AdventureNote;
        // Compared first, because the setter also moves the focus to the last item; setting it at
        // each frame would keep pulling the player back there.
        if (dispWindow != shows)
        {
            dispWindow = shows;
        }
        _window.HasBack = Note.isShowBackButton();
        // With frames of 0.5 seconds a hint of 2 goes 1.5, 1, 0.5, 0 and is hidden on the fourth.
        // At 0 the first test fails and nothing is subtracted.
        if (m_tutorialTimer > 0 && (m_tutorialTimer -= FrameTime.Delta) <= 0)
        {
            tutorialInfoLabel = null;
        }
    }

    private DialogWindow OpenDialogWindow()
    {
        DialogWindow dialog = Popups.Open<DialogWindow>(PopupRoot, DialogWindow.Path, Sizes.WindowDepth);
        dialog.fonstSize = DialogFont;
        // Closed at once, since reading the property should only make the dialog ready.
        dialog.close();
        return dialog;
    }

    /// <summary>In the footer, in place of the keys.</summary>
    private (Flow Row, Sprite Hand, Label Text) Advice(string name)
    {
        Flow row = _window.Footer.Row(name, Sizes.Small);
        return (row, row.Glyph("Icon", "glyph_hand-pointing-up", Tone.Title), row.Text("Text", tone: Tone.Title));
    }

    private void ShowKeys() => _keys.SetShown(!_hint.Node.Active && !_banner.Node.Active);
}
