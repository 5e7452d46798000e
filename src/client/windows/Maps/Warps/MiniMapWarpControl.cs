/*
 * Lists warp places as rows and moves a single warp button into whichever row is chosen. SetParam
 * builds the rows and should run before Started, which scrolls to the place where the player is. A
 * tap goes from PlaceItem.TapItem to TapPlaceItem, which marks the row and lets Offer attach the
 * button and begin the scroll that Frame carries out. TapWarpButton hands the chosen place to
 * Stage. Rows and button are tied together, so the button has to leave its row before the rows are
 * destroyed.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The places of the world map as a flat list. No screen offers it at present; whoever does fills it with <see cref="SetParam"/>.</summary>
public sealed class MiniMapWarpControl : WindowView
{
    public const string Path = "MiniMap/WindowMiniMapWarp";

    private const int NoPlace = -1, ListWidth = 560, ListHeight = 400, RowStep = 92, HelpDepth = 10;
    private const float ScrollSeconds = 0.5f, ScrollShare = 0.5f, CloseEnough = 3, ShrinkSeconds = 0.2f;

    private static readonly Vector3 s_buttonPlace = new(-8, -24, 0), s_buttonScale = new(0.5f, 0.5f, 1.5f);

    private readonly Dictionary<WorldMapAreaData, PlaceItem> m_placeItemList = [];
    private readonly ScrollView m_scrollView;
    private readonly Node m_placeListRoot;
    private readonly Button m_warpButton;
    private readonly Label m_infoLabel;
    private readonly CommonHelpWindowControl m_helpWindowControl;
    private Vector3 m_targetPosition, m_startPosition, m_moveVector;
    private float m_moveTime;
    /// <summary>
    /// The place chosen by tapping, or NoPlace. The parameter currentIndex of SetParam is something
    /// else: the place where the player is.
    /// </summary>
    private int m_currentIndex = NoPlace;

    private MiniMapWarpControl(Node root) : base(root.Window(Texts.MAP_WHERE_TO, new(ListWidth + 100, 0), "worldmap_telepo"))
    {
        Widget room = Window.Body.Put(Window.Body.Node.Add("Places").Widget(1).At(0, 0, ListWidth, ListHeight)).Touch();
        room.Node.Add(new Listener { OnPress = _ => TapWindowFrame() });
        m_scrollView = room.Node.ScrollArea<ScrollView>("Area", 0, 0, ListWidth, ListHeight);
        m_placeListRoot = m_scrollView.Node.Add("Rows");
        m_warpButton = m_scrollView.Node.TextButton("Warp", "", ButtonKind.Yes, 0, 0, 260, TapWarpButton, height: Sizes.SmallButton);
        m_warpButton.Node.Active = false;
        m_infoLabel = Window.Footer.Text("Info", tone: Tone.Second).Grow();
        Window.Footer.IconButton("Help", "glyph_help").OnClick.Add(TapHelpButton);
        Window.OnClose.Add(TapCloseButton);
        m_helpWindowControl = WarpLook.AddHelp(root, HelpDepth);
    }

    public bool IsInit { get; private set; }

    /// <param name="left">The player's money.</param>
    /// <param name="trackingIndex">The warp id of the place to which the tracked quest leads.</param>
    [Spare]
    public void SetParam(int cost, int left, int currentIndex, int trackingIndex, IReadOnlyList<WorldMapAreaData> elements)
    {
        PutButtonAway();
        foreach (PlaceItem row in m_placeItemList.Values)
        {
            Scene.DestroyNow(row.Node);
        }
        m_placeItemList.Clear();
        m_infoLabel.Text = WarpLook.Priced(Texts.MAP_WARP_COST, cost, left);
        m_warpButton.SetText(WarpLook.Priced(Texts.MAP_WARP_FOR, cost));
        foreach (WorldMapAreaData place in elements)
        {
            // The count is read before the row is added, so it is the row's own position: the
            // first lies at 0, the third at -184.
            Node node = m_placeListRoot.Add($"Place{place.m_index}", 0, -m_placeItemList.Count * RowStep);
            // Money equal to the cost is enough. The current place may come out selectable too,
            // but PlaceItem ignores that when tapped.
            bool selectable = left >= cost && place.m_enable, current = place.m_index == currentIndex;
            PlaceItem row = m_placeItemList[place] = node.Add(new PlaceItem(node));
            Colour colour = current ? Tones.Map.Here : selectable ? Tones.Map.Place : Tones.Map.Unreachable;
            // Tracking is compared with m_id, while the current place is compared with m_index;
            // the two numbers are not interchangeable.
            row.SetParam(this, place.m_index, selectable, place.m_name, colour, kakko: place.m_id == trackingIndex, current);
            node.LocalScale = new(current ? PlaceItem.LargeScale : PlaceItem.UsualScale);
            // The negated row position brings that row to the origin of the view: a row at -184
            // gives 184. With no current place the earlier value stays.
            m_startPosition = current ? -node.LocalPosition : m_startPosition;
        }
        IsInit = true;
    }

    [Spare]
    public void TapPlaceItem(int index)
    {
        PutButtonAway();
        foreach (PlaceItem row in m_placeItemList.Values)
        {
            // A second tap on the chosen place selects nothing. With 5 chosen, tapping 5 clears
            // every row and leaves the button put away; tapping 7 moves the choice there.
            bool selected = row.m_index == index && index != m_currentIndex;
            row.SetSelected(selected);
            if (selected)
            {
                Offer(row.Node);
            }
        }
        // Has to follow the loop, which still compares with the previous choice.
        m_currentIndex = index == m_currentIndex ? NoPlace : index;
        Stage.TapPlaceItemInWorldMap(index);
    }

    public void TapWindowFrame()
    {
        PutButtonAway();
        foreach (PlaceItem row in m_placeItemList.Values)
        {
            row.SetSelected(false);
        }
        m_currentIndex = NoPlace;
        Stage.TapWindowFrameInworldMap();
    }

    public void TapWarpButton()
    {
        // Without a chosen place no key matches and the tap does nothing.
        if (m_placeItemList.Keys.FirstOrDefault(place => place.m_index == m_currentIndex) is { } chosen)
        {
            Stage.TapWarpButtonInWorldMap(chosen);
            ScaleTween.Begin(Node, ShrinkSeconds, Vector3.Zero);
        }
    }

    public void TapCloseButton() => Stage.TapCloseButtonInWorldMap();

    public void TapHelpButton() => m_helpWindowControl.OpenWarpHelp(CommonHelpWindowControl.Transition.VScale, onClosed: null);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new MiniMapWarpControl(root)));

    /// <summary>
    /// Move takes a distance, so the present position is subtracted from the wanted one.
    /// </summary>
    protected override void Started() => m_scrollView.Move(m_startPosition - m_scrollView.Node.LocalPosition);

    protected override void Frame()
    {
        // Ends when the time is up or the target is less than 3 units away; the time limit covers
        // a target that the view cannot reach.
        if (m_moveTime <= 0 || Vector3.Distance(m_scrollView.Node.LocalPosition, m_targetPosition) < CloseEnough)
        {
            m_moveTime = 0;
            return;
        }
        // The step is half the distance measured in Offer, whatever the frame time: 200 units are
        // covered as 100 and 100 in two frames.
        m_scrollView.Move(m_moveVector);
        m_moveTime -= FrameTime.Delta;
    }

    /// <summary>It must not be destroyed with a row.</summary>
    private void PutButtonAway()
    {
        m_warpButton.Node.Active = false;
        m_warpButton.Node.SetParent(m_scrollView.Node);
    }

    private void Offer(Node row)
    {
        Node button = m_warpButton.Node;
        button.SetParent(row);
        // Starts with no width, so the tween opens the button sideways.
        button.SetLocalPose(s_buttonPlace, Quaternion.Identity, s_buttonScale with { X = 0 });
        button.Active = true;
        ScaleTween.Begin(button, PlaceItem.GrowSeconds, s_buttonScale);
        m_targetPosition = -row.LocalPosition;
        m_moveTime = ScrollSeconds;
        m_moveVector = (m_targetPosition - m_scrollView.Node.LocalPosition) * ScrollShare;
        // A spring still running would pull against the scroll that Frame is about to make.
        m_scrollView.StopSpring();
    }
}
