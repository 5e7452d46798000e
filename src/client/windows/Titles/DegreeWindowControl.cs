/*
 * Builds the window in code and shows what its owner passes in; it asks the owner which entries
 * may be chosen. The owner sets the tags and the name line, adds rows one by one, then has the
 * lists built, in that order, because the worn row is found by comparing row texts with the tag's
 * text. Button and tag clicks go through Tell to m_listener, which is skipped while a message is
 * open, and row clicks go to the row listener. Frame ends the glow and turns the tab keys into
 * list changes.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The title as it will be worn, and below it three lists: one for each of its parts.</summary>
public sealed partial class DegreeWindowControl : BaseFrameBehaviour, DegreeClickListener
{
    public const string Path = "prefabs/orvLUMO/Degree/DegreeWindow";

    private const int TAG_MAX = 3, RowHeight = 56;
    private const int NameWidth = 640, NameHeight = 44;

    /// <summary>Seconds for which a new part glows.</summary>
    private const float AnimTime = 1, GlowTime = 0.25f, TagFade = 0.3f;

    private static readonly MultiKeyInput s_keys = new();

    private readonly WindowFrame _window;
    private readonly Label[] m_nameObject = new Label[TAG_MAX], m_tagObject = new Label[TAG_MAX];
    private readonly ItemList<ListData>[] _lists = new ItemList<ListData>[TAG_MAX];
    private readonly Label m_infoMessageLabel;
    private readonly WaitingFlame m_degreeLoadingAnim;
    private readonly Button _decide;
    private readonly Node m_popupRoot;

    /// <summary>All rows as they were added, and those of each list.</summary>
    private readonly List<ListData> m_listData = [];
    private readonly List<ListData>[] m_listDataTable = [[], [], []];

    /// <summary>
    /// Seconds since startAnim, or -1 when nothing glows.
    /// </summary>
    private float m_timer = -1;
    private int m_currentTabIndex;

    private DegreeWindowControl(Node root)
    {
        _window = root.Window(Texts.TITLES_TITLE, WindowSize.Medium, "sign_titles");
        m_popupRoot = DepthStep.Layer(root, "Popups", 1);
        Flow paper = _window.Body.Column("Paper", Sizes.Hair).On(Ground.Paper).Padded(Sizes.Group, Sizes.Base).Holding(Pivot.Centre);
        paper.Grows = Vector2.UnitX;
        Node line = paper.Put(paper.Node.Add("Name").Widget().At(0, 0, NameWidth, NameHeight)).Node;
        for (int i = 0; i < TAG_MAX; i++)
        {
            m_nameObject[i] = line.Text($"Part{i}", "", TextStyle.Title, Tones.OnPaper.Main, depth: paper.Depth + 1);
        }
        m_infoMessageLabel = paper.Text("Info", style: TextStyle.Small, tone: Tone.Second);

        Flow columns = _window.Body.Row("Lists", Sizes.Wide).Grow();
        string[] captions = [Texts.TITLES_FIRST_WORD, Texts.TITLES_MIDDLE_WORD, Texts.TITLES_LAST_WORD];
        Action[] tags = [OnClickTag00, OnClickTag01, OnClickTag02];
        for (int i = 0; i < TAG_MAX; i++)
        {
            // The lambdas below can run after the loop, when i is already 3, so they need their
            // own copy.
            int tab = i;
            Flow column = columns.Column($"Part{i}", Sizes.Small);
            column.Grows = Vector2.One;
            column.Text("Caption", captions[i], TextStyle.Small, Tone.Title);
            Flow tag = column.Row($"Tag{i}").On(Ground.Well).High(Sizes.TouchLeast).Holding(Pivot.Centre);
            tag.Grows = Vector2.UnitX;
            tag.Clickable().OnClick.Add(tags[i]);
            m_tagObject[i] = tag.Text("Label");
            // Rows must not be made before the constructor is done: MakeRow reads _decide, created
            // further down, and _rowListener, set by addItem.
            _lists[i] = column.List<ListData>($"List{i}", row => MakeRow(row, isLast: tab == TAG_MAX - 1), RowHeight - Sizes.RowGap);
            _lists[i].Picked += data => OnClickDegreeItem(tab, data);
        }
        m_degreeLoadingAnim = _window.Body.Node.Waiting(depth: _window.Body.Depth + 2);

        _window.Footer.Hints([.. TabKeys.Hints(Texts.HINT_TABS), (DisplayKeyCode.KEY_CLEAR, Texts.HINT_BACK)]);
        _decide = _window.Footer.Button("Decide", Texts.TITLES_WEAR, ButtonKind.Yes);
        _decide.OnClick.Add(OnClickDecide);
        _window.HasBack = true;
        _window.OnBack.Add(OnClickBack);
        _window.OnClose.Add(OnClickClose);
    }

    /// <param name="tagNo">0 left, 1 centre, 2 right.</param>
    /// <returns>Whether the entry can be chosen now.</returns>
    public delegate bool checkSelectEnableItemDelegate(int tagNo, int listNo);

    public DegreeClickListener? m_listener { get; set; }

    public checkSelectEnableItemDelegate? m_checkSelectEnableItemDelegate { get; set; }

    /// <summary>Shows the parts as one line in the middle of the paper.</summary>
    public void setDegreeName(string left, string center, string right)
    {
        const int space = 8;
        (m_nameObject[0].Text, m_nameObject[1].Text, m_nameObject[2].Text) = (left, center, right);
        // Measured after the texts are set. An empty part counts 0, whatever its label reports.
        int[] widths = [.. m_nameObject.Select(static label => label.Text.Length > 0 ? (int)MathF.Ceiling(label.PrintedSize.X) : 0)];
        bool hasSpaces = Game.m_stLocale == "en";
        // Only English puts a gap between parts, and only between two that are not empty. The
        // right part needs its gap when either part before it has a width.
        int beforeCentre = hasSpaces && widths[0] > 0 && widths[1] > 0 ? space : 0;
        int beforeRight = hasSpaces && widths[2] > 0 && widths[0] + widths[1] > 0 ? space : 0;
        // Each x is the middle of a part, measured from the middle of the line. In English, widths
        // 100, 0 and 60 give one gap of 8 and a half of 84: left lands at -34 and right at 54, so
        // the line runs from -84 to 84.
        int half = (widths[0] + beforeCentre + widths[1] + beforeRight + widths[2]) >> 1;
        Place(0, (widths[0] >> 1) - half);
        Place(1, widths[0] + beforeCentre + (widths[1] >> 1) - half);
        Place(2, widths[0] + beforeCentre + widths[1] + beforeRight + (widths[2] >> 1) - half);

        void Place(int part, int x) => m_nameObject[part].Node.LocalPosition = m_nameObject[part].Node.LocalPosition with { X = x };
    }

    /// <summary>
    /// The text is also state: IndexOfWorn reads it back to find the chosen row.
    /// </summary>
    public void setTagName(int tagNo, string text)
    {
        m_tagObject[tagNo].Text = text;
        FadeTween fade = Tween.Begin<FadeTween>(m_tagObject[tagNo].Node, TagFade);
        (fade.From, fade.To) = (0, 1);
        fade.Restart();
    }

    public void setInfoMessage(string text) => m_infoMessageLabel.Text = text;

    /// <summary>The part that was just chosen glows for a moment.</summary>
    public void startAnim(int index)
    {
        // The tween swings back and forth until stopAnim ends it. The timer is shared, so a new
        // choice extends the glow of one chosen just before.
        ColourTween glow = Tween.Begin<ColourTween>(m_nameObject[index].Node, GlowTime);
        (glow.From, glow.To, glow.Loop) = (Tones.OnPaper.Main, Tones.OnPaper.Title, Loop.ThereAndBack);
        m_timer = 0;
    }

    public void startLoadingAnim() => m_degreeLoadingAnim.Node.Active = true;

    public void stopLoadingAnim() => m_degreeLoadingAnim.Node.Active = false;

    /// <summary>
    /// False while a popup is up, so the tab keys do not move the lists behind a message.
    /// </summary>
    public override bool CheckFocus() => IsOn && !m_popupRoot.Children.Any(static popup => popup.Active);

    public void OnClickBack() => Tell(static listener => listener.OnClickBack());

    public void OnClickClose() => Tell(static listener => listener.OnClickClose());

    public void OnClickTag(int tagNo) => Tell(listener => listener.OnClickTag(tagNo));

    public void OnClickTag00() => OnClickTag(0);

    public void OnClickTag01() => OnClickTag(1);

    public void OnClickTag02() => OnClickTag(2);

    public void OnClickDecide() => Tell(static listener => listener.OnClickDecide());

    /// <summary>
    /// Does not go through Tell, since it is itself the answer to the message that Tell waits for.
    /// </summary>
    public void OnClickConfirm() => m_listener?.OnClickConfirm();

    /// <summary>
    /// Runs when the module loads, so the path is known before a window asks for it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new DegreeWindowControl(root)));

    protected override void Frame()
    {
        if (m_timer >= 0 && (m_timer += FrameTime.Delta) > AnimTime)
        {
            stopAnim();
        }
        // When both directions are pressed in one frame, left wins.
        if (CheckFocus() && (s_keys.oneCheckKey(DisplayKeyCode.KEY_Q) || s_keys.oneCheckKey(DisplayKeyCode.PAD_L1)))
        {
            OnClickLeftTab();
        }
        else if (CheckFocus() && (s_keys.oneCheckKey(DisplayKeyCode.KEY_E) || s_keys.oneCheckKey(DisplayKeyCode.PAD_R1)))
        {
            OnClickRightTab();
        }
    }

    private void stopAnim()
    {
        m_timer = -1;
        foreach (Label part in m_nameObject)
        {
            // Disabling stops the tween at whatever colour it had, so the plain one is set back.
            // Parts that never glowed may have no tween.
            part.Node.Get<ColourTween>()?.Enabled = false;
            part.Colour = Tones.OnPaper.Main;
        }
    }

    /// <summary>While a message is open its answer comes first.</summary>
    private void Tell(Action<DegreeClickListener> click)
    {
        if (!m_dialogObject.Live() && m_listener is { } listener)
        {
            click(listener);
        }
    }
}
