using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The window with the list of quests and its tabs. It hides while the road map, the details or the book take its place.</summary>
public sealed class QuestWindowControl : BaseFrameBehaviour, CAdventureNoteWindow.QuestClickListener
{
    public const string Path = "Quest/QuestWindow";

    private const int DialogFont = 22;

    /// <summary>Seconds.</summary>
    private const float HintTime = 2;

    private const float BesideTitle = 284, BelowFirstRow = 92, BannerSway = 10, BannerAtQuest = -170;

    private readonly WindowFrame _window;
    private readonly Node _frame;
    private readonly Flow _listPlace, _loading, _hint, _banner;
    private readonly Label m_tutorialInfoLabel, m_navigationLabel;
    private float m_tutorialTimer;

    private QuestWindowControl(Node root)
    {
        root.Panel();
        _frame = DepthStep.Layer(root, "Frame", 1);
        PopupRoot = DepthStep.Layer(root, "Popups", 2);
        _window = _frame.Window(Texts.MES_INDEX_SP_00031, WindowSize.Large, "ADV_ICON_QUEST");
        Flow pages = _window.Body.Pile("Pages").Grow();
        _listPlace = pages.Column("ListPlace").Grow();
        questItemControl = _listPlace.Node.Add(new VrQuestItemControl(_listPlace, this));
        _loading = pages.Column("Loading").Holding(Pivot.Centre).Grow();
        _loading.Put(_loading.Node.Waiting());
        questFooterControl = _window.Footer.Node.Add(new QuestFooterControl(_window.Footer));
        questFooterControl.SetFocusCheckFrame(this);

        (_hint, m_tutorialInfoLabel) = Plate("Hint", BesideTitle);
        (_banner, m_navigationLabel) = Plate("Navigation", BelowFirstRow);
        windowAnimation = root.Add<WindowAnimation>();
        _window.OnBack.Add(OnClickBack);
        _window.OnClose.Add(OnClickClose);
        loadFlag = false;
    }

    public VrQuestItemControl questItemControl { get; }

    public QuestFooterControl questFooterControl { get; }

    public WindowAnimation windowAnimation { get; }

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
            m_tutorialTimer = string.IsNullOrEmpty(value) ? 0 : HintTime;
        }
    }

    /// <summary>The banner that tells a new player what to press. It sways beside that.</summary>
    public bool enableNavigation
    {
        get => _banner.Node.Active;
        set
        {
            _banner.SetShown(value);
            if (value)
            {
                float x = Note.m_navigationType == CAdventureNoteWindow.NavigationType.Tracking ? BannerAtQuest : 0;
                MoveTween sway = Tween.Begin<MoveTween>(_banner.Node.Parent!, Times.FocusBreath);
                (sway.From, sway.To, sway.Loop) = (new(x, BelowFirstRow, 0), new(x, BelowFirstRow + BannerSway, 0), Loop.ThereAndBack);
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
            _loading.SetShown(value);
            _listPlace.SetShown(!value);
        }
    }

    internal Node PopupRoot { get; }

    private static CAdventureNoteWindow Note => Game.m_adventureNoteWindow;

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

    public void OnClickWarp(int index) => listener?.OnClickWarp(index);

    [Spare]
    public void OnClickMatching(int index) => listener?.OnClickMatching(index);

    [Spare]
    public void OnClickRecruitList() => listener?.OnClickRecruitList();

    public void OnClickBack() => Note.closeQuestMenu();

    public void OnClickClose() => Note.closeQuestMenu();

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new QuestWindowControl(root)));

    protected override void Created() => CloseTutoralInfo();

    protected override void Frame()
    {
        bool shows = !Game.m_QuestWindow.m_bOpenFlag && Note.getQuestWindowMode() == CAdventureNoteWindow.QuestWindowMode.AdventureNote;
        if (dispWindow != shows)
        {
            dispWindow = shows;
        }
        _window.HasBack = Note.isShowBackButton();
        if (m_tutorialTimer > 0 && (m_tutorialTimer -= FrameTime.Delta) <= 0)
        {
            tutorialInfoLabel = null;
        }
    }

    private DialogWindow OpenDialogWindow()
    {
        DialogWindow dialog = Popups.Open<DialogWindow>(PopupRoot, DialogWindow.Path, Sizes.WindowDepth);
        dialog.fonstSize = DialogFont;
        dialog.close();
        return dialog;
    }

    /// <summary>A line over the window.</summary>
    private (Flow Plate, Label Text) Plate(string name, float y)
    {
        Node over = DepthStep.Layer(_frame, name, Sizes.WindowDepth / 2, 0, y);
        Flow plate = Flow.RowOn(over, "Plate").On(Ground.Plate);
        plate.Glyph("Icon", "glyph_hand-pointing-up", Tone.Title);
        return (plate, plate.Text("Text"));
    }
}
