/*
 * Builds the widgets of the pad mode in the constructor and later moves the logo between its
 * places. Register adds a template under Path, whose factory lets the constructor hang the
 * children on the root and then adds the component itself. Started fits the whole to the safe area
 * and fades the help in. Afterwards TurnLogo, called by Frame, and UpdateLogoPosition pick the
 * logo's parent from the corner index and the tilt.
 */
using System.Runtime.CompilerServices;

namespace ScreenShot;

/// <summary>Where everything stands: the help above, the logo in a corner, the rest in the middle.</summary>
public sealed partial class ScreenShotControlSW
{
    public const string Path = "prefabs/orvLUMO/ScreenShot/ScreenShotSW";

    private const int LogoWidth = 176, LogoHeight = 30, Mark = 40, PanelDepth = 100;
    private const float FadeSeconds = 0.2f;

    /// <summary>Two for each corner: for the upright logo, and for one that was turned with the camera.</summary>
    private readonly Node[] m_logoPosArray;
    private readonly Node m_UITop, m_uiDescription, m_logo, m_textsRoot, m_transCenterUI;
    private readonly Label m_emoteLabel, m_log;
    private readonly Sprite m_emoteOff, m_pauseIcon;
    /// <summary>
    /// The corner, from 0 to 3; the index into m_logoPosArray is twice this, plus 1 for a turned
    /// logo.
    /// </summary>
    private int m_logoPosIndex;

    private ScreenShotControlSW(Node root)
    {
        root.GetOrAdd<Panel>().Depth = PanelDepth;
        m_textsRoot = root.Add("Texts");
        m_textsRoot.Widget();
        // The order counts, because UpdateLogoPosition computes the index: corner 2 (TopLeft) with
        // a turned logo must be entry 5.
        m_logoPosArray = [.. from corner in (Pivot[])[Pivot.BottomRight, Pivot.TopRight, Pivot.TopLeft, Pivot.BottomLeft]
                             from isTurned in (bool[])[false, true]
                             select Corner(corner, isTurned)];
        m_logo = m_logoPosArray[0].Add("Logo");
        m_logo.Sprite("ss_sign", 2).SetSize(LogoWidth, LogoHeight);
        Flow top = m_textsRoot.Corner(Pivot.Top);
        m_UITop = top.Node;
        m_uiDescription = top.Row("Description").On(Ground.Plate).Node;
        Flow description = m_uiDescription.Get<Flow>()!;
        description.Hints(
            (DisplayKeyCode.PAD_EX2, Texts.PHOTO_TAKE), (DisplayKeyCode.KEY_SELECT, Texts.PHOTO_FOCUS), (DisplayKeyCode.PAD_L1, Texts.PHOTO_ZOOM_POSE),
            (DisplayKeyCode.PAD_R2, Texts.PHOTO_PAUSE), (DisplayKeyCode.PAD_NORTH, Texts.PHOTO_LOGO), (DisplayKeyCode.PAD_WEST, Texts.PHOTO_HELP),
            (DisplayKeyCode.KEY_CLEAR, Texts.PHOTO_LEAVE));
        m_pauseIcon = description.Icon("Pause", "ss_teishi");
        Node middle = m_UITop.Add("Middle"); // no part of a picture that is taken without the help
        // Anchored to the whole text area, so the cross stands in its centre although the node
        // hangs below the top corner.
        middle.Widget().AnchorTo(m_textsRoot);
        m_transCenterUI = middle.Add("Centre");
        m_transCenterUI.Sprite("glyph_crosshairs-gps", 1).SetSize(Mark, Mark);
        m_emoteLabel = m_textsRoot.Text("Emote", "", TextStyle.Title, Tones.OnInk.Main, 0, -180).Outlined();
        m_emoteOff = m_textsRoot.Add("NoEmote", 0, -180).Sprite("glyph_cancel", 2);
        m_emoteOff.SetSize(Mark, Mark);
        m_log = m_textsRoot.Text("Log", "", TextStyle.Strong, Tones.OnInk.Main, 0, -250).Outlined();
        m_log.Node.Active = false;

        Node Corner(Pivot corner, bool isTurned)
        {
            Vector2 size = isTurned ? new(LogoHeight, LogoWidth) : new(LogoWidth, LogoHeight), at = corner.Offset();
            Widget place = m_textsRoot.Add($"{corner}{(isTurned ? "Turned" : "")}").Widget();
            // The logo's centre, set inwards from the corner by half its size plus the edge field.
            // For an Offset of (1, 0) and an upright logo, X is -0.5 * (176 + 2 * field) = -(88 +
            // field).
            Vector2 middle = (new Vector2(0.5f) - at) * (size + new Vector2(2 * Sizes.ScreenEdgeField));
            place.Left = new(m_textsRoot, at.X, middle.X - 1);
            place.Right = new(m_textsRoot, at.X, middle.X + 1);
            place.Bottom = new(m_textsRoot, at.Y, middle.Y - 1);
            place.Top = new(m_textsRoot, at.Y, middle.Y + 1);
            return place.Node;
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ScreenShotControlSW(root)));

    protected override void Started()
    {
        if (ZQUITools.FindUIRoot(true) is { } safeArea)
        {
            m_textsRoot.Get<Widget>()!.AnchorTo(safeArea);
            m_textsRoot.LocalScale = safeArea.LocalScale;
        }
        FadeTween fade = FadeTween.Begin(m_uiDescription, FadeSeconds, 1);
        fade.From = 0;
        // From is set after Begin, so sampling at 0 applies the transparent start at once.
        fade.Sample(0, false);
        m_emoteLabel.Alpha = 0;
        m_emoteOff.Node.Active = false;
    }

    private void TurnLogo()
    {
        // The cast cuts off fractions, so 89.9 counts as 89 and the logo stays upright until the
        // tilt reaches its stop at 90.
        float turn = (int)m_tilt switch { -90 or 270 => -90, 90 => 90, _ => 0 };
        if (m_tmpTilt != turn)
        {
            m_tmpTilt = turn;
            UpdateLogoPosition();
        }
    }

    private void UpdateLogoPosition()
    {
        m_logo.SetParent(m_logoPosArray[2 * m_logoPosIndex + (m_tmpTilt != 0 ? 1 : 0)]);
        m_logo.SetLocalPose(Vector3.Zero, Angles.ToRotation(new(0, 0, m_tmpTilt)), Vector3.One);
    }
}
