/*
 * Builds the nodes of the screen once, in the constructor, and fills in what belongs to the
 * character later. Parts that need their own place in the order go through Layer, which notes
 * their offsets in _layers; Started turns these into real depths with RaiseLayers and then calls
 * ShowHeader. AddAnchors has to run before the centre icon is hung up, since it fills
 * m_spherePosList. ShowHeader also keeps the values it has shown, and FollowStatus compares them
 * with the current ones to decide whether to redraw or to close.
 */
namespace yxMobile;

/// <summary>The parts of the screen, from back to front: the sky, the tree on its map, the head and the buttons, the dialogs.</summary>
public sealed partial class SkillSphereController
{
    /// <summary>
    /// Six rings make 12 + 24 + 36 + 48 + 60 + 72 = 252 places, the outermost 6 * 150 = 900 from
    /// the centre. Neighbours on a ring lie about 150 * Tau / 12 = 79 apart along the arc.
    /// </summary>
    private const int Rings = 6, PlacesOfRing = 12, RingDistance = 150, EmblemSize = 92, EmblemIcon = 62, FingerSize = 56, FingerY = 62;
    /// <summary>
    /// The box of the sky lies at -20, the glow at -19 and the stars at -18, so new parts of the
    /// background have to keep to this order.
    /// </summary>
    private const int SkyDepth = -20, FarStars = 130, NearStars = 70, StarSpread = 700, StarSize = 90;
    private const float FrameBreath = 0.09f, FrameRest = 0.95f, EffectSeconds = 3;

    private readonly SkillMapView m_view;
    private readonly Panel m_viewPanel;
    private readonly Node m_BG, m_transPosRoot, m_BGBack, m_starLayer1, m_starLayer2, m_recommendFinger, m_popupRoot;
    private readonly Widget m_rootSafeArea, m_touchMask;
    private readonly Sprite m_centerIcon, m_classInfo;
    private readonly Label m_centerJobName, m_className, m_infoSkillRank, m_infoSkillPoint;
    private readonly Button m_helpButton, m_recommendButton;
    private readonly WaitingFlame m_communication;
    private readonly SkillLearningWindow m_learnDialog;
    private readonly SkillLevelupWindow m_levelupDialog;
    private readonly SkillYesNoDialog m_yesnoDialog;
    private readonly DialogFrame m_errorDialog;

    /// <summary>Whose tree it is, and what the head was made from.</summary>
    private int _shownClass;
    /// <summary>
    /// Compared as a whole with PointsAndRank, so a change of any one of the three numbers redraws
    /// the head and the tree.
    /// </summary>
    private (int Left, int Total, int Rank) _shownPoints;

    /// <summary>Panels inside the screen, by how far they lie above it.</summary>
    private readonly List<(Panel Panel, int Above)> _layers = [];

    private SkillSphereController(Node root)
    {
        root.Panel();
        m_rootSafeArea = root.Add("SafeArea").Widget();
        Widget sky = root.Add("Sky").Add(new Box { Colour = Tones.InkEdge, Depth = SkyDepth }).Fill().Touch();
        m_BGBack = root.Add("BGBack");
        m_BGBack.Add("Glow").Sprite("glow", SkyDepth + 1).At(0, 0, 2000, 1400).Colour = Tones.InkLight.WithAlpha(0.7f);
        (m_starLayer1, m_starLayer2) = (root.Add("StarLayer1"), root.Add("StarLayer2"));
        Scatter(m_starLayer1, FarStars, least: 0.05f);
        Scatter(m_starLayer2, NearStars, least: 0.1f);

        m_viewPanel = Layer(root, "Map", above: 1);
        m_viewPanel.Clips = true;
        m_view = m_viewPanel.Node.Add(new SkillMapView { Wheeled = ZoomByWheel });
        // The sky lies outside the map's panel and takes the touches that miss the skills; this
        // hands its drags to the map.
        sky.Node.Add(new DragForward { ScrollView = m_view });
        m_BG = m_viewPanel.Node.Add("BG");
        m_BG.LocalScale = new(m_bgScale, m_bgScale, 1);
        m_transPosRoot = m_BG.Add("Positions");
        AddAnchors();
        Node centre = m_spherePosList[(0, 0)];
        m_centerIcon = centre.Add("CenterIcon").Sprite("button", ItemDepth).At(0, 0, EmblemSize, EmblemSize).Click(TapCenterButton);
        m_centerIcon.Colour = Tones.Plain;
        m_centerIcon.Node.Steered().m_scrollInView = false;
        // ShowHeader looks this node up by its name and sets the sprite there, so both strings
        // have to stay the same.
        m_centerIcon.Node.Add("Emblem").Sprite("", ItemDepth + 1).SetSize(EmblemIcon, EmblemIcon);
        m_centerJobName = centre.Text("JobName", "", TextStyle.Small, Tones.OnInk.Title, 0, -EmblemSize / 2 - Sizes.Base, depth: ItemDepth + 1);
        m_centerJobName.Outlined();
        m_recommendFinger = m_transPosRoot.Add("Finger");
        // Y grows upwards: the sign hangs 62 below the finger's node and points up at whatever
        // place that node is moved to.
        m_recommendFinger.Add("Sign", 0, -FingerY).Sprite("glyph_hand-pointing-up", ItemDepth + 9).At(0, -FingerY, FingerSize, FingerSize).Colour = Tones.Reward;
        m_recommendFinger.Active = false;

        // Lies between the map (1) and the head (3): while the progress is awaited the map takes
        // no touches, but the close button can still be reached. Started switches it on and
        // EndWaiting off.
        m_touchMask = Layer(root, "TouchMask", above: 2).Node.Add("Mask").Widget().Fill().Touch();
        Node head = Layer(root, "Head", above: 3).Node;
        Flow info = head.Corner(Pivot.TopLeft).Row("Info", Sizes.Wide).On(Ground.Plate).Padded(Sizes.Wide, Sizes.Small);
        m_classInfo = info.Icon("Class", size: Sizes.TouchLeast);
        Flow lines = info.Column("Lines", Sizes.Hair);
        m_className = lines.Text("Name", style: TextStyle.Button, tone: Tone.Title);
        m_infoSkillRank = lines.Text("Rank", style: TextStyle.Small, tone: Tone.Second);
        Flow points = info.Column("Points", Sizes.Hair).Holding(Pivot.Right);
        points.Text("Caption", Texts.SKILLTREE_POINTS, TextStyle.Small, Tone.Second);
        m_infoSkillPoint = points.Text("Value", style: TextStyle.Title);
        Flow buttons = head.Corner(Pivot.TopRight).Row("Buttons", Sizes.BetweenButtons);
        m_helpButton = buttons.IconButton("Help", "glyph_help");
        m_helpButton.OnClick.Add(TapHelpButton);
        // The key asks CheckFocus of this screen, which agrees only in Main, with no lesson, no
        // open question and the help button shown.
        m_helpButton.Node.Add(new DisplayKeyToOnClick { m_displayKeyCode = DisplayKeyCode.KEY_HELP, m_focusCheck = this });
        // The lesson's TouchBelow recognises this button by the name of its node.
        buttons.IconButton(Frames.CloseButton, "glyph_close").Cancels().OnClick.Add(TapCloseButton);
        m_recommendButton = head.Corner(Pivot.BottomRight).Button("Recommend", Texts.SKILLTREE_RECOMMEND, ButtonKind.Yes, "glyph_lightbulb-on");
        m_recommendButton.OnClick.Add(TapRecommendButton);
        m_recommendButton.Node.Add(new DisplayKeyToOnClick { m_displayKeyCode = DisplayKeyCode.PAD_NORTH, m_focusCheck = this });
        m_communication = head.Waiting();
        root.Add<FocusScope>();
        root.Add<RefusalSound>();

        // Both skill dialogs share offset 10, as m_task allows one of them at a time. The question
        // (20) must cover either, and the error (30) the question; the lesson comes in at 35,
        // under the popups (40).
        m_learnDialog = SkillLearningWindow.Create(Layer(root, "LearnDialog", above: 10).Node, this);
        m_levelupDialog = SkillLevelupWindow.Create(Layer(root, "LevelupDialog", above: 10).Node, this);
        m_yesnoDialog = SkillYesNoDialog.Create(Layer(root, "YesNoDialog", above: 20).Node);
        Node error = Layer(root, "ErrorDialog", above: 30).Node;
        m_errorDialog = error.Question("glyph_information", ButtonKind.Plain, ButtonKind.Plain);
        m_errorDialog.SetAnswer(0, Texts.MES_INDEX_COMMON_CLOSE_STR);
        m_errorDialog.Answers[0].OnClick.Add(TapDialogButton);
        // The whole layer is switched off, not just the dialog in it; EndWaiting does the same
        // through the dialog's parent.
        error.Active = false;
        m_popupRoot = Layer(root, "Popups", above: 40).Node;
    }

    private static (int Left, int Total, int Rank) PointsAndRank =>
        (Game.m_myStatus.GetLeftSkillStPoint(), Game.m_myStatus.GetTotalSkillStPoint(), Game.m_myStatus.GetSkillLevel());

    /// <summary>
    /// The panel starts with its bare offset as depth. It has to be noted in _layers too, or
    /// RaiseLayers would leave it behind when the screen opens at a greater depth.
    /// </summary>
    private Panel Layer(Node root, string name, int above)
    {
        Panel panel = root.Add(name).Panel(above);
        _layers.Add((panel, above));
        return panel;
    }

    /// <summary>The depth of the screen is known only when it has been opened.</summary>
    private void RaiseLayers()
    {
        // Depths are set, not added to, so a second call does no harm. With an own depth of 100
        // the map gets 101, the head 103 and the popups 140.
        int own = ZQUITools.GetDepth(Node);
        _layers.ForEach(layer => layer.Panel.Depth = own + layer.Above);
    }

    /// <summary>Ring N has 12 N places, from the top clockwise, so that neighbours are equally far apart on all rings.</summary>
    private void AddAnchors()
    {
        // Keys are (ring, place); the centre counts as ring 0 with the single place 0.
        m_spherePosList[(0, 0)] = m_transPosRoot.Add("Center");
        for (int ring = 1; ring <= Rings; ring++)
        {
            int places = PlacesOfRing * ring;
            for (int i = 0; i < places; i++)
            {
                (float sin, float cos) = MathF.SinCos(MathF.Tau * i / places);
                // Sine goes to x and cosine to y, which puts place 0 at the top and runs
                // clockwise. Place 6 of the 24 on ring 2 is a quarter turn: sine 1, cosine 0, so
                // it lies at (300, 0), to the right.
                m_spherePosList[(ring, i)] = m_transPosRoot.Add($"{ring}-{i}", sin * ring * RingDistance, cos * ring * RingDistance);
            }
        }
    }

    private static void Scatter(Node layer, int count, float least)
    {
        System.Random dice = System.Random.Shared;
        for (int i = 0; i < count; i++)
        {
            // The cast cuts off the fraction: a least of 0.05 gives sizes of about 4 to 8, and 0.1
            // gives about 9 to 13, so the second layer looks nearer.
            int size = (int)(StarSize * (least + dice.NextSingle() * 0.05f));
            Sprite star = layer.Add("BitStar").Sprite("glyph_star-four-points", SkyDepth + 2)
                .At(dice.Next(-StarSpread, StarSpread), dice.Next(-StarSpread, StarSpread), size, size);
            star.Colour = Tones.OnInk.Second;
        }
    }

    /// <summary>
    /// Runs at the start and whenever points or rank have changed. The shown values are stored
    /// along with it; otherwise FollowStatus would find a difference in each frame of Main and
    /// redraw without end.
    /// </summary>
    private void ShowHeader()
    {
        (_shownClass, _shownPoints) = (Game.m_myClass, PointsAndRank);
        // A class id outside the table gives null here and falls back to the first emblem instead
        // of throwing.
        string emblem = ClassIconSpriteName.ElementAtOrDefault(Game.m_myClass) ?? ClassIconSpriteName[0];
        m_classInfo.SpriteName = emblem;
        m_centerIcon.Node.Child("Emblem")!.Get<Sprite>()!.SpriteName = emblem;
        m_className.Text = m_centerJobName.Text = KanaConv.ConvertToZenkaku(GameDataSet.getClassName(Game.m_myClass, bFullName: true));
        m_infoSkillRank.Text = Texts.SKILLTREE_RANK.Replace("<RANK>", $"{Game.m_myStatus.GetSkillLevel()}");
        int left = Game.m_myStatus.GetLeftSkillStPoint();
        // With no point left to spend the number takes the bad tone.
        m_infoSkillPoint.Toned(left < 1 ? Tone.Bad : Tone.Title);
        ShowPoints(left, Game.m_myStatus.GetTotalSkillStPoint());
    }

    /// <summary>
    /// Changes the text alone: the tone and _shownPoints stay as ShowHeader left them.
    /// </summary>
    private void ShowPoints(int left, int total) => m_infoSkillPoint.Text = $"{left} / {total}";
}
