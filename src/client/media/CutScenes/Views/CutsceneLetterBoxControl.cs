/*
 * Slides two bars across the screen, working out their place from elapsed real time. Open and
 * Close record a mode and its start through Begin, then run one Frame, which turns the elapsed
 * share of the duration into an X for both bars. When the screen's size or scale differs from the
 * remembered one, Frame first calls LayoutUpate, which leaves the bars' X alone. Until Created has
 * found the screen widget and the resolution settings, Frame does nothing.
 */
using System.Runtime.CompilerServices;

namespace cutscene;

/// <summary>
/// The bars above and below the picture. They slide in from the right and out to the left. Where a wide screen has room beside the picture, it
/// takes their colour.
/// </summary>
public sealed class CutsceneLetterBoxControl : Behaviour
{
    public const string Path = "prefabs/orvLUMO/Cutscene/LetterBox";

    /// <summary>
    /// Opening brings the bars in and Closing takes them out, so OpenHold is the pause without bars
    /// and ClosedHold the pause with them. Only the debug loop reaches the two holds.
    /// </summary>
    private const int Idle = 0, Closing = 1, OpenHold = 2, Opening = 3, ClosedHold = 4;

    /// <summary>Seconds.</summary>
    private const float m_duration = 0.7f;

    private const int BarHeight = 78, PanelDepth = -1;

    /// <summary>How far a bar slides, and how far its ends reach, in widths of the screen.</summary>
    private const float Way = 2.5f, CapWidth = 1.5f, CapPlace = 1.25f;

    /// <summary>Opens and closes for ever: to try the bars out.</summary>
    public bool m_debugloop;

    public required Node Top, Bottom, Left, Right, AnchorCenter, AnchorScreen;

    private int m_mode;
    private double m_runningtime;
    private float m_width, m_height, m_drawscale = 1;
    private Widget? m_screen;
    private ZQResolutionSettings? m_rs;

    public void Open()
    {
        Begin(Opening);
        Node.Active = true;
        Frame();
    }

    /// <summary>
    /// The node stays active after the slide, with the bars parked 2.5 widths to the left; Reset
    /// hides it.
    /// </summary>
    public void Close()
    {
        Begin(Closing);
        Frame();
    }

    public void Reset()
    {
        m_mode = Idle;
        Node.Active = false;
    }

    public void SetPositionX(float x)
    {
        Top.LocalPosition = Top.LocalPosition with { X = x };
        Bottom.LocalPosition = Bottom.LocalPosition with { X = x };
    }

    /// <summary>Updates the layout when the screen has changed.</summary>
    public void LayoutUpate()
    {
        float width = m_screen!.Width, height = m_screen.Height;
        bool portrait = width < height;
        Widget top = Top.Get<Widget>()!, bottom = Bottom.Get<Widget>()!;
        top.Width = bottom.Width = (int)width + 2;
        // In portrait the bars' outer edges lie at 0.3 and -0.2 of the height, a band half as high
        // as the screen. Otherwise they follow the screen's edges: for height 720 and bars of 78,
        // Y is 321 and -321.5.
        Top.LocalPosition = Top.LocalPosition with { Y = (portrait ? 0.3f : 0.5f) * height - top.Height / 2f };
        Bottom.LocalPosition = Bottom.LocalPosition with
        {
            Y = portrait ? -0.2f * height + bottom.Height / 2f : -0.5f * height + bottom.Height / 2f - 0.5f,
        };
        int beside = portrait ? 0 : (int)MathF.Ceiling(CSCameraAssistant.SideOf(width / height) * width);
        foreach ((Node ground, int side) in ((Node, int)[])[(Left, -1), (Right, 1)])
        {
            ground.Active = beside > 0; // no widget is narrower than two units
            ground.Get<Widget>()!.SetSize(beside, (int)height + 2);
            // Flush with the outer edge: a width of 1000 with 100 beside gives X -450 and 450, so
            // the right one spans 400 to 500.
            ground.LocalPosition = ground.LocalPosition with { X = side * (width - beside) / 2 };
        }
        foreach ((Node bar, string name, int side) in ((Node, string, int)[])
            [(Top, "TopLeft", -1), (Top, "TopRight", 1), (Bottom, "BottomLeft", -1), (Bottom, "BottomRight", 1)])
        {
            if (bar.Child(name) is { } cap)
            {
                // A cap centred 1.25 widths out and 1.5 wide spans 0.5 to 2 widths, starting where
                // the bar ends. Shifted by Way, 2.5 widths, the nearest tip is just at the
                // screen's edge.
                cap.Get<Widget>()!.Width = (int)(CapWidth * width);
                cap.LocalPosition = cap.LocalPosition with { X = side * CapPlace * width };
            }
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel(PanelDepth);
        Node screen = root.Add("AnchorScreen");
        screen.Add<Widget>();
        root.Add(new CutsceneLetterBoxControl
        {
            Top = Bar(root, "Top"),
            Bottom = Bar(root, "Bottom"),
            Left = Ground(root, "Left", (1, 1)).Node,
            Right = Ground(root, "Right", (1, 1)).Node,
            AnchorCenter = root.Add("AnchorCenter"),
            AnchorScreen = screen,
        });
    });

    protected override void Created()
    {
        m_rs = ZQUITools.FindResolutionSettings();
        Node? root = ZQUITools.FindUIRoot(false);
        Node.SetParent(root);
        Node.SetLocalPose(Vector3.Zero, Quaternion.Identity, Vector3.One);
        m_screen = AnchorScreen.Get<Widget>();
        m_screen?.AnchorTo(root);
        m_screen?.UpdateAnchors();
        Node.Active = false;
    }

    protected override void Frame()
    {
        if (!m_screen.Live() || !m_rs.Live())
        {
            return;
        }
        if (m_rs.MainScale != m_drawscale || m_screen.Width != m_width || m_screen.Height != m_height)
        {
            LayoutUpate();
            (m_drawscale, m_width, m_height) = (m_rs.MainScale, m_screen.Width, m_screen.Height);
        }
        // Clamped at 1, so a finished slide holds its end position. After 0.35 seconds share is
        // 0.5, and an opening bar is still 1.25 widths to the right.
        float share = Math.Clamp((float)(FrameTime.RealNow - m_runningtime) / m_duration, 0, 1);
        float rest = AnchorCenter.LocalPosition.X, way = Way * m_screen.Width;
        switch (m_mode)
        {
            case Idle when m_debugloop:
                SetPositionX(10 * m_screen.Width);
                Begin(Opening);
                // Must leave here: share still comes from the old start time, and if it were
                // already 1, the code below would move Opening straight on to ClosedHold.
                return;
            case Closing:
                SetPositionX(rest - way * share);
                break;
            case Opening:
                SetPositionX(rest + way * (1 - share));
                break;
        }
        if (m_debugloop && share >= 1)
        {
            Begin(m_mode switch { Closing => OpenHold, OpenHold => Opening, Opening => ClosedHold, _ => Closing });
        }
    }

    private static Node Bar(Node root, string name)
    {
        Box bar = Ground(root, name, (1, 1));
        bar.Height = Ground(bar.Node, $"{name}Left", (0, 1)).Height // a hard end that slides through the picture would look torn off
            = Ground(bar.Node, $"{name}Right", (1, 0)).Height = BarHeight;
        return bar.Node;
    }

    /// <param name="sides">How opaque it is at its left and right end.</param>
    private static Box Ground(Node parent, string name, (float, float) sides) => parent.Add(name).Add(new Box { Colour = Tones.InkDeep, Sides = sides });

    /// <summary>
    /// Both change together, or Frame would measure the new slide from the start of the last one.
    /// </summary>
    private void Begin(int mode) => (m_mode, m_runningtime) = (mode, FrameTime.RealNow);
}
