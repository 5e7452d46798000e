/*
 * Shows a skill's name on a banner that crosses the screen while the camera shakes briefly.
 * Register puts the builder under Path, and opening that template creates the banner with its
 * tweens at rest. start fills the banner and plays the tweens, Frame drives the shake, and the end
 * of the movement calls initialize, which hides the banner and arms the shake again.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A burst skill goes off: its name sweeps across the screen, and the camera shakes.</summary>
public sealed class EffectBurst : Behaviour
{
    public const string Path = "prefabs/orvLUMO/MainScreen/EffectBurst";

    /// <summary>Seconds, and units of the world.</summary>
    public const float SHAKE_TIME = 0.2f, SHAKE_RANGE_W = 4, SHAKE_RANGE_H = 16;

    private const float TimeLimit = 5, SweepSeconds = 1.6f;

    /// <summary>The banner passes below the target panel, and above the enemy with its numbers.</summary>
    private const float PortraitY = 150, BannerY = 200;
    private const int PanelDepth = 5, BannerHeight = 76, BannerMargins = 200;

    /// <summary>Fast at both ends, slow in the middle, where it is read.</summary>
    private static readonly Bezier s_sweep = new(0.02f, 0.95f, 0.98f, 0.05f);

    private readonly NameLabel m_skillNameLabel;
    private readonly Sprite _band;
    private readonly MoveTween m_tweenPosition;
    private readonly FadeTween m_tweenAlpha;
    private readonly Node? m_particleObj;
    /// <summary>
    /// The shake timer begins full, so the first start shakes without a call to initialize. It
    /// counts down to 0, where the shake is over.
    /// </summary>
    private float m_timer, m_shakeTimer = SHAKE_TIME;

    private EffectBurst(Node root)
    {
        root.GetOrAdd<Panel>().Depth = PanelDepth;
        Node banner = root.Add("Banner");
        banner.Widget();
        Node name = banner.Add("Name", 0, BannerY);
        name.Active = false;
        _band = name.Sprite("plate");
        m_skillNameLabel = new(name.Text("Label", "", TextStyle.Critical, Tones.Reward).Outlined(3));
        m_particleObj = ZQResources.Load<Node>("effect/Particle/BurstBanner")?.Copy(name);
        foreach (Particles sparks in Below<Particles>.All(name))
        {
            sparks.Node.Layer = root.Layer;
        }
        m_tweenPosition = banner.Add(new MoveTween { Duration = SweepSeconds, Curve = s_sweep, Enabled = false });
        // The delay is the sweep less the fade, so both tweens end together after 1.6 seconds.
        m_tweenAlpha = banner.Add(new FadeTween { From = 1, To = 0, Delay = SweepSeconds - Times.WindowOpen, Duration = Times.WindowOpen, Enabled = false });
        m_tweenPosition.OnFinished.Add(OnAnimFinsh);
    }

    private bool IsShown => _band.Node.Active;

    public void start(string skillName)
    {
        m_skillNameLabel.Text = skillName;
        _band.SetSize((int)m_skillNameLabel.Label.PrintedSize.X + BannerMargins, BannerHeight);
        _band.Node.Active = true;
        m_particleObj?.Active = true;
        Vector2 screen = UiRoot.ScreenSize;
        // The name node adds its own 200 to this, so the banner passes at 350 on an upright screen
        // and at 200 otherwise.
        float y = screen.Y > screen.X ? PortraitY : 0;
        // The sweep goes from half the width to minus half: 640 to -640 on a screen 1280 wide.
        m_tweenPosition.From = new((int)screen.X / 2, y, 0);
        m_tweenPosition.To = new(-((int)screen.X / 2), y, 0);
        foreach (Tween tween in (Tween[])[m_tweenPosition, m_tweenAlpha])
        {
            tween.Restart();
            tween.Play(forward: true);
        }
    }

    public void initialize()
    {
        _band.Node.Active = false;
        m_particleObj?.Active = false;
        m_timer = 0;
        initCameraShake();
    }

    /// <summary>The animation has finished.</summary>
    public void OnAnimFinsh() => initialize();

    public void initCameraShake()
    {
        MoveCamera(Vector3.Zero);
        m_shakeTimer = SHAKE_TIME;
    }

    public void updateCameraShake()
    {
        if (IsShown && m_shakeTimer > 0)
        {
            // Held at 0 so that the last step is met exactly; that step puts the camera back to
            // zero.
            m_shakeTimer = Math.Max(m_shakeTimer - FrameTime.Delta, 0);
            (float sin, float cos) = MathF.SinCos(JavaSystem.currentTimeMillisStatic() % 1000);
            // The milliseconds serve as radians, so the angle jumps from frame to frame and the
            // offset stays within 4 across and 16 up and down.
            MoveCamera(m_shakeTimer == 0 ? Vector3.Zero : new(SHAKE_RANGE_W * sin, SHAKE_RANGE_H * cos, 0));
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new EffectBurst(root)));

    protected override void Frame()
    {
        // The timer runs only while the banner is shown. It hides the banner after 5 seconds
        // should the end of the 1.6 second sweep not have done so.
        if (IsShown && (m_timer += FrameTime.Delta) > TimeLimit)
        {
            initialize();
        }
        updateCameraShake();
    }

    /// <summary>
    /// The camera is not part of this node, so an offset left in the middle of a shake would
    /// outlast the banner.
    /// </summary>
    protected override void Destroyed() => MoveCamera(Vector3.Zero);

    private static void MoveCamera(Vector3 offset) => MainCameraUtil.getNormalCameraObject()?.LocalPosition = offset;
}
