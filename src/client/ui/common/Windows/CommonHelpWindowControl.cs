/*
 * Shows and hides one reusable window with its texts, an optional dimming mask and a choice of
 * transitions. Open fills the labels, resets the pose and starts the tweens; TapCloseButton starts
 * the way out, Frame counts its time down, and Finish hides the window and tells the owner.
 * m_isClose and m_endTime together hold the state: closed, open, or still closing, which counts as
 * open. Register puts a builder for a complete window under Path, while Popups.Standing adds the
 * control to a window it has built itself.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>
/// Two titles and a message to read, over the window that owns it and shows it again and again. Owners ask whether it is open before they
/// take input.
/// </summary>
public sealed class CommonHelpWindowControl : Behaviour
{
    public const string Path = "prefabs/orvLUMO/_Common/CommonHelpWindow";

    private const float WINDOW_OPEN_DURATION = 0.2f, WINDOW_CLOSE_DURATION = 0.1f;
    private const float Small = 0.1f, MaskFrom = 0.1f, MaskTo = 0.5f;
    private const int Width = 700;

    private static readonly Vector3 s_below = new(0, -480, 0);

    public required Node m_window;
    public Label? m_title, m_title2, m_message;
    public Widget? m_mask;

    /// <summary>Gets the focus.</summary>
    public Node? m_keyNavigation;

    /// <summary>The window is as large as the part of the screen that nothing covers.</summary>
    public bool m_isSetAnchorSafeArea = true;

    public bool m_isClose = true;

    private Transition m_transition;
    private Action? m_onClosed;

    /// <summary>Seconds until a close is over; 0 for none.</summary>
    private float m_endTime;

    public bool IsOpen => !m_isClose;

    public bool IsClose => m_isClose;

    /// <param name="isMask">Darkens what lies behind.</param>
    /// <param name="onClosed">Once, when the window is gone.</param>
    /// <returns>False while there is no interface.</returns>
    public bool Open(string? title1, string? title2, string? message, Transition transition, bool isMask, Action? onClosed)
    {
        // An earlier callback that has not run yet is replaced, not called.
        m_onClosed = onClosed;
        if (m_isSetAnchorSafeArea)
        {
            // The only way to a false result: with the flag off, as Register sets it, Open does
            // not look for the root here.
            if (ZQUITools.FindUIRoot(true) is not { } safeArea)
            {
                return false;
            }
            m_window.Get<Widget>()?.AnchorTo(safeArea);
        }
        m_window.Active = true;
        ZQUITools.SetLabel(m_title, title1 ?? "");
        // An empty first title is hidden; an empty second one only goes blank.
        m_title?.SetShown(title1 is { Length: > 0 });
        ZQUITools.SetLabel(m_title2, title2 ?? "");
        ZQUITools.SetLabel(m_message, FormatTextCodeToUICode.ConvertToUICode(message));
        (m_transition, m_endTime, m_isClose) = (transition, 0, false);
        // Reads m_transition, so the state must be set before it. The zero in m_endTime also calls
        // off a close that is still running.
        ShowMask(isMask);
        // Has to come before Move, whose starting pose it would otherwise wipe out.
        UndoLastClose();
        Move(transition, opens: true, WINDOW_OPEN_DURATION);
        ZQUIKeyNavigation.SetFocus(m_keyNavigation);
        return true;
    }

    public void TapCloseButton()
    {
        // The second test ignores taps while the closing tween runs, so that its time does not
        // start anew.
        if (m_isClose || m_endTime > 0)
        {
            return;
        }
        if (m_transition == Transition.None)
        {
            // Without a transition the callback has run before this call returns.
            Finish();
            return;
        }
        Move(m_transition, opens: false, WINDOW_CLOSE_DURATION);
        if (m_mask.Live())
        {
            FadeTween.Begin(m_mask.Node, WINDOW_CLOSE_DURATION, 0);
        }
        m_endTime = WINDOW_CLOSE_DURATION;
    }

    protected override void Frame()
    {
        // Counts real time. With frames of 0.04 s, 0.1 goes to 0.06, 0.02 and then below zero, so
        // the third frame finishes the close.
        if (m_endTime > 0 && (m_endTime -= FrameTime.RealDelta) <= 0)
        {
            Finish();
        }
    }

    protected override void Destroyed() => m_onClosed = null;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.GetOrAdd<Panel>();
        Node window = DepthStep.Layer(root, "Window", 1);
        window.Get<Panel>()!.Fill();
        WindowFrame paper = window.Dialog("glyph_help", ButtonKind.Plain, Width);
        Flow heading = paper.Header.Column("Heading", Sizes.Hair).Holding(Pivot.Centre);
        Button close = paper.Footer.Button("CloseButton", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels();
        CommonHelpWindowControl view = root.Add(new CommonHelpWindowControl
        {
            m_window = window,
            m_title = heading.Text("Title", style: TextStyle.Small, tone: Tone.Second),
            m_title2 = heading.Text("Title2", style: TextStyle.Title, tone: Tone.Title),
            m_message = paper.Body.Paragraph("Message"),
            m_mask = window.Child("Dimmer")!.Get<Widget>(),
            m_keyNavigation = close.Node,
            m_isSetAnchorSafeArea = false,
        });
        close.OnClick.Add(view.TapCloseButton);
        // Agrees with m_isClose, which starts as true. The control sits on the root, so its own
        // node stays active.
        window.Active = false;
    });

    private void ShowMask(bool show)
    {
        if (!m_mask.Live())
        {
            return;
        }
        m_mask.Node.Active = show;
        if (show)
        {
            m_mask.AnchorTo(ZQUITools.FindUIRoot(false), 0, 0, 1, 1);
            // Without a transition the mask has its full 0.5 at once; otherwise it rises from 0.1.
            m_mask.Alpha = m_transition == Transition.None ? MaskTo : MaskFrom;
            FadeTween.Begin(m_mask.Node, WINDOW_OPEN_DURATION, MaskTo);
        }
    }

    /// <summary>It may have used another transition, whose tween would go on as soon as the window shows again.</summary>
    private void UndoLastClose()
    {
        m_window.Get<ScaleTween>()?.Enabled = false;
        m_window.Get<MoveTween>()?.Enabled = false;
        // A close by VPosition leaves the window at y -480, and one by Scale leaves it at size 0;
        // another transition would not bring it back.
        m_window.SetLocalPose(Vector3.Zero, Quaternion.Identity, Vector3.One);
    }

    /// <summary>
    /// Scale opens from 0.1 to 1 and closes to 0. A close starts from the present pose, so it can
    /// interrupt an opening without a jump. None leaves away at one and moves nothing.
    /// </summary>
    private void Move(Transition transition, bool opens, float duration)
    {
        float little = opens ? Small : 0;
        Vector3 away = transition switch
        {
            Transition.Scale => new(little, little, opens ? 1 : 0),
            Transition.VScale => new(1, little, 1),
            Transition.HScale => new(little, 1, 1),
            _ => Vector3.One,
        };
        if (transition == Transition.VPosition)
        {
            m_window.LocalPosition = opens ? s_below : m_window.LocalPosition;
            MoveTween.Begin(m_window, duration, opens ? Vector3.Zero : s_below);
        }
        else if (away != Vector3.One)
        {
            m_window.LocalScale = opens ? away : m_window.LocalScale;
            ScaleTween.Begin(m_window, duration, opens ? Vector3.One : away);
        }
    }

    private void Finish()
    {
        m_endTime = 0;
        m_isClose = true;
        m_window.Active = false;
        ZQUITools.SetObjActive(m_mask, false);
        // Taken out and cleared before the call, so that the callback can open the window again
        // with a new callback that stays.
        Action? closed = m_onClosed;
        m_onClosed = null;
        closed?.Invoke();
    }

    public enum Transition
    {
        None, Scale, VScale, HScale, VPosition
    }
}
