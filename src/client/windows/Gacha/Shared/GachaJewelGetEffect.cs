/*
 * Plays a timed effect with two states. Play only raises a flag; the next Frame in IDLE sees it
 * and calls Begin, which shows the root, aims the flight and starts the clip. From then on Frame
 * adds up the seconds, swaps the jewel for the hit, and hides the root when the time is over.
 * SetPosition has to come before Begin, because the flight is worked out from where the root
 * stands at that moment.
 */
namespace yxMobile;

/// <summary>A jewel jumps out and flies to the menu. Whoever shows it destroys its node afterwards.</summary>
public sealed class GachaJewelGetEffect : Behaviour
{
    private const string Path = "GachaJewelGetEffect/GachaJewelGetEffect";

    // Seconds from the start: the whole play, when the jewel leaves, and when it arrives.
    private const float PlayTime = 2.2f, FlightBegins = 0.7f, Arrives = 1.55f;

    private const int IDLE = 0, PLAYING = 1;

    // Set by the template.
    public Camera? m_effectCamera;
    public Node? m_effectBase0, m_effectStart, m_effectMove, m_effectHit, m_effectEndPoint;
    public MoveTween? m_tweenBase1;
    public ClipPlayer? m_animationBase2;

    private int m_mode;
    private float m_timer;
    private bool m_triggerStart;

    /// <returns>Null when the content lacks it.</returns>
    public static GachaJewelGetEffect? Instantiate() => BuiltIn.Load<Node>(Path)?.Copy().Get<GachaJewelGetEffect>();

    /// <summary>Half the height that the camera sees.</summary>
    public static float SizeFor(float width, float height) => height >= width ? height / width : 1;

    /// <summary>Where the jewel jumps out, in units of the interface from the middle of the screen.</summary>
    public void SetPosition(float x, float y)
    {
        UpdateCamera();
        if (m_effectBase0 is { } root && m_effectCamera is { } camera)
        {
            // Only X and Y are converted; ToEffect hands back the Z it was given, so the root
            // keeps its depth.
            root.LocalPosition = ToEffect(camera, new(x, y, root.LocalPosition.Z));
        }
    }

    /// <summary>
    /// During a running play the flag stays up, and the effect starts once more after that play has
    /// ended.
    /// </summary>
    public void Play() => m_triggerStart = true;

    /// <summary>
    /// The flag counts too, so the answer is already true between Play and the frame that begins.
    /// </summary>
    public bool isPlaying() => m_triggerStart || m_mode == PLAYING;

    public void UpdateCamera() => m_effectCamera?.OrthoSize = SizeFor(Screen.Width, Screen.Height);

    protected override void Started()
    {
        m_mode = IDLE;
        UpdateCamera();
    }

    protected override void Frame()
    {
        if (!m_effectCamera.Live())
        {
            m_effectBase0?.Active = false;
            // A play that has not begun is given up, so that isPlaying does not wait on this flag
            // for a start that needs the camera.
            m_triggerStart = false;
            return;
        }

        UpdateCamera();
        if (m_mode == PLAYING)
        {
            m_timer += FrameTime.Delta;
            // The upper limit is open: at exactly 1.55 seconds the jewel is off and the hit is on,
            // so the two are not shown together.
            m_effectMove?.Active = m_timer is >= FlightBegins and < Arrives;
            m_effectHit?.Active = m_timer >= Arrives;
            if (m_timer > PlayTime)
            {
                m_mode = IDLE;
                m_effectBase0?.Active = false;
            }
        }
        else
        {
            m_effectBase0?.Active = false;
            if (m_triggerStart)
            {
                Begin(m_effectCamera);
            }
        }
    }

    private static Vector3 ToEffect(Camera camera, Vector3 place)
    {
        float scale = UiRoot.PixelsPerUnit;
        // Interface units count from the middle, pixels from a corner. With a scale of 2 and a
        // view 1000 pixels wide, X = 100 becomes 100 * 2 + 500 = 700.
        Vector3 world = camera.ScreenToWorld(new(place.X * scale + camera.PixelWidth / 2, place.Y * scale + camera.PixelHeight / 2, place.Z));
        Vector3 eye = camera.Node.Position;
        // Taking off the camera's own position makes the result relative to the camera.
        return new(world.X - eye.X, world.Y - eye.Y, place.Z);
    }

    private void Begin(Camera camera)
    {
        (m_mode, m_timer, m_triggerStart) = (PLAYING, 0, false);
        m_effectBase0?.Active = true;
        m_effectStart?.Active = true;
        m_effectMove?.Active = false;
        m_effectHit?.Active = false;
        if (m_tweenBase1 is { } flight && m_effectBase0 is { } root && m_effectEndPoint is { } end)
        {
            Vector3 target = end.LocalPosition;
            if (ShortcutMenuControl.m_GachaJewelGetEffectEndPointObject is { } goal && goal.Live() && ZQUITools.FindUIRoot(false) is { } ui)
            {
                // The menu's goal goes from the world into interface units and from there into the
                // effect; the depth stays that of the end point. Without a live goal the end point
                // itself is the target.
                target = ToEffect(camera, Vector3.Transform(goal.Position, ui.WorldToLocal)) with { Z = target.Z };
            }

            (flight.To, flight.Delay, flight.Duration, flight.Curve) = (target - root.LocalPosition - end.LocalPosition, FlightBegins, Arrives - FlightBegins, Times.EaseIn);
            // Sets the tween to its beginning at once, as the flight has a delay of 0.7 seconds.
            // It lasts 1.55 - 0.7 = 0.85 seconds and so ends when Frame turns on the hit.
            flight.Sample(0, finished: false);
            flight.Restart();
        }

        m_animationBase2?.Rewind();
        m_animationBase2?.Play();
    }
}
