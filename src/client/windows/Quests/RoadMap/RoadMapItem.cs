/*
 * Draws one quest as a marker on the road map and passes taps and focus to QuestRoadMapControl.
 * The constructor builds the nodes without content; SetParam then fills them and chooses their
 * look by the status. SetParent comes after that, since it picks the dots of the line by the
 * status that SetParam stored. The RoadMapLine below the marker draws the curve to the parent.
 */
namespace QuestRoadMap;

/// <summary>The marker of one quest: its name, what it gives, and whether it is locked, open or done.</summary>
public sealed class RoadMapItem : Behaviour
{
    /// <summary>Dots of a curve.</summary>
    public const int LINE_DIVIDE = 6;
    public const string SPRNAME_ZABUTON_BOSS = "QTM_BTN_boss";

    /// <summary>
    /// The statuses between these two, 1 and 2, count as open.
    /// </summary>
    private const int Locked = 0, Cleared = RoadMapData.RoadMapOne.Completed;
    private const int Width = 212, Height = 58, TextWidth = Width - 24, MarkSize = 30, Shine = 8, BossSize = 52, PrizeSize = 34, ChestHeight = 27, ChestKind = 4;
    private const int Depth = 10;
    private const float Pulse = 1.15f, PulseTime = 0.7f;

    /// <summary>By the status.</summary>
    private static readonly string[] m_zabutonSpriteNameArray = ["panel_ink", "COMMON_BUTTON_GREEN", "COMMON_BUTTON_GREEN", "COMMON_BUTTON_SEL"];

    /// <summary>By the kind of prize: money, equipment, a thing, experience, a chest.</summary>
    private static readonly string[] m_prizeSpriteNameArray = ["QTM_prize_0", "QTM_prize_1", "QTM_prize_2", "QTM_prize_3", "QTM_prize_4"];

    /// <summary>Where prizes stand: the first three for one or three of them, the others for two.</summary>
    private static readonly Vector2[] m_transPrizeArray = [new(-38, 46), new(0, 46), new(38, 46), new(-20, 46), new(20, 46)];

    private readonly Sprite _highlight, _base, _boss, _lock, _flag;
    private readonly Label _label;
    private readonly RoadMapLine m_line;
    private QuestRoadMapControl? m_qCon;

    public RoadMapItem(Node root)
    {
        root.Add("Shadow").Sprite("shadow_small", Depth - 1).At(0, 0, Width, Height);
        _highlight = root.Add("Highlight").Sprite("slot_rarity", Depth - 1).At(0, 0, Width + 2 * Shine, Height + 2 * Shine);
        _base = root.Add("Base").Sprite("", Depth).At(0, 0, Width, Height);
        _base.Click(TapRoadMapItem);
        // Focus is steered on the same node that takes the taps, so keys and touch reach the same
        // quest.
        keyNavigation = _base.Node.Steered();
        keyNavigation.onFocusNavigate = OnFocusNavigate;
        _label = root.Text("Label", "", TextStyle.Strong, Tones.OnButton.Bright, depth: Depth + 1).At(0, 2, TextWidth, Height);
        // A name gets 212 - 24 = 188 units of width; a longer one is cut.
        _label.Ellipsis = true;
        _boss = root.Add("Boss").Sprite("QTM_boss", Depth + 2).At(-Width / 2, Height / 2, BossSize, BossSize);
        _lock = root.Add("Lock").Sprite("glyph_lock", Depth + 2).At(Width / 2 - 6, Height / 2 - 4, MarkSize, MarkSize);
        _flag = root.Add("Flag").Sprite("QTM_clear", Depth + 2).At(Width / 2 - 6, Height / 2 - 2, MarkSize, MarkSize);
        // The line has to sit below the marker's node, because RoadMapLine looks upwards for the
        // RoadMapItem where its curve starts.
        m_line = root.Add("Line").Add(new RoadMapLine());
    }

    public int m_questId { get; private set; }

    /// <summary>The quest that this one follows; 0 for none.</summary>
    public int m_parentQuestId { get; private set; }

    public int m_status { get; private set; }

    /// <summary>
    /// How many markers have named this one as their parent; SetParent on the child raises it.
    /// </summary>
    public int m_childCount { get; private set; }

    public ZQUIKeyNavigation keyNavigation { get; }

    private bool IsOpen => m_status is not (Locked or Cleared);

    public void SetParam(QuestRoadMapControl qcon, int quest, int parentQuest, int status, int[] prizeArray, int boss, Vector2 position, string label,
        bool tutorialFlag)
    {
        (m_qCon, m_questId, m_parentQuestId, m_status) = (qcon, quest, parentQuest, Math.Clamp(status, Locked, Cleared));
        Node.LocalPosition = new(position, 0);
        _label.Text = label;
        _base.Node.GetOrAdd<DragForward>().ScrollView = qcon.ScrollView;

        bool isBoss = boss != 0;
        // A finished boss loses its boss mark, as the clear flag takes over.
        ShowBoss(isBoss && m_status != Cleared);
        _lock.Node.Active = m_status == Locked;
        _flag.Node.Active = m_status == Cleared;
        _highlight.Node.Active = m_status != Cleared;
        _highlight.Colour = m_status == Locked ? Tones.LockedQuest : Tones.AsDrawn;
        // The boss ground is for open quests only. A locked boss has the same ground as other
        // locked quests, and a finished one that of other finished quests.
        _base.SpriteName = isBoss && IsOpen ? SPRNAME_ZABUTON_BOSS : m_zabutonSpriteNameArray[m_status];
        _label.Colour = m_status == Locked ? Tones.OnInk.Second : Tones.OnButton.Bright;
        if (IsOpen)
        {
            // Relies on the position set above; the control gets the place of an open quest, and
            // the tutorial finger points to the same place.
            qcon.TargetItemPos = Node.LocalPosition;
            if (tutorialFlag)
            {
                qcon.SetTutorialFinger(true, Node.LocalPosition, quest);
            }
        }
        // Finished quests show no prizes.
        if (m_status != Cleared)
        {
            ShowPrizes(prizeArray);
        }
    }

    public void SetParent(RoadMapItem parent)
    {
        // The count is kept on the parent, while the line belongs to the child. A parent can thus
        // have many children, but each marker has one line.
        parent.m_childCount++;
        // The state of this quest decides the dots, not that of the parent: an open quest after a
        // finished one gets type 1.
        m_line.SetParam(LINE_DIVIDE, parent, type: IsOpen ? 1 : m_status == Cleared ? 2 : 0);
    }

    [Spare]
    public void SetKeyNavigationConstraintRoot(Node root, bool startsSelected) =>
        (keyNavigation.constraintRoot, keyNavigation.startsSelected) = (root, startsSelected);

    public void SetColliderEnabled(bool enable) => _base.Node.Get<TouchArea>()!.Enabled = enable;

    /// <summary>
    /// Before SetParam there is no control, and a tap does nothing.
    /// </summary>
    public void TapRoadMapItem() => m_qCon?.TapRoadMapItem(m_questId);

    public void OnFocusNavigate(bool isFocus)
    {
        // Losing the focus is not reported, only gaining it.
        if (isFocus)
        {
            m_qCon?.OnFocusRoadMapItem(m_questId);
        }
    }

    /// <summary>Where prizes of this number stand.</summary>
    internal static int AnchorOf(int prize, int count) => count switch { 1 => 1, 2 => 3 + prize, _ => prize };

    private void ShowBoss(bool shows)
    {
        _boss.Node.Active = shows;
        _boss.Colour = m_status == Locked ? Tones.Greyed : Tones.AsDrawn;
        // Only an open boss pulses, growing to 1.15 times its size in 0.7 seconds and back; a
        // locked one stays still and grey.
        if (shows && m_status != Locked)
        {
            ScaleTween.Begin(_boss.Node, PulseTime, new(Pulse, Pulse, 1)).Loop = Loop.ThereAndBack;
        }
    }

    private void ShowPrizes(int[] kinds)
    {
        // One prize takes anchor 1 in the middle, two take anchors 3 and 4 at -20 and 20, three
        // take 0 to 2. The loop ends at the first anchor beyond the table.
        for (int i = 0; i < kinds.Length && AnchorOf(i, kinds.Length) is var anchor && anchor < m_transPrizeArray.Length; i++)
        {
            // An unknown kind is skipped but keeps its place: of two prizes where the first is
            // unknown, the second still stands at 20.
            if (kinds[i] is >= 0 and var kind && kind < m_prizeSpriteNameArray.Length)
            {
                Vector2 place = m_transPrizeArray[anchor];
                Node.Add($"Prize{i}").Sprite(m_prizeSpriteNameArray[kind], Depth + 1).At(place.X, place.Y, PrizeSize, kind == ChestKind ? ChestHeight : PrizeSize);
            }
        }
    }
}
