/*
 * Renders the character into a picture beside the steps, aims its camera at the whole figure or
 * the head, and runs the effects of the departure. Aim stores the wanted angle in _fov, and
 * FollowPreview turns it into the real one for the height of the screen. The warp sound and the
 * fade are timers that their start methods set and FollowFade advances by the time of a frame, so
 * that method has to run once a frame.
 */
namespace yxMobile;

/// <summary>The character beside the steps, and its departure.</summary>
public sealed partial class CharaMakeControl
{
    /// <summary>Narrow enough for a texture of 1024 pixels on the smallest screen.</summary>
    private const int PreviewWidth = 1000;

    private const int SparksX = 256, WarpSound = 2004;
    private const float ZoomOffset = -20, ZoomFov = 30, UsualHeight = 720;

    // Seconds.
    private const float WarpSoundDelay = 2.4f, FadeTime = 1, FadeEnd = 1.5f;

    /// <summary>
    /// Places of the model for the whole figure and for the head, and its turn at rest.
    /// </summary>
    private static readonly Vector3 s_wholePlace = new(-25, 0, 0), s_headPlace = new(-10.5f, -8.5f, 0), s_turn = new(0, 15, 0);

    private readonly Picture m_charaView;
    private readonly CharaSelectBGControl _shore;
    private readonly DepartureSparks m_animtionObj;

    /// <summary>Of the preview's camera, on a screen of the usual height.</summary>
    private float _fov = CharaViewCameraRender.UsualFov;

    // Seconds; -1 while they do not run.
    private float m_fadeTimer = -1, _warpSoundIn = -1;

    public CharaViewRender m_charaViewRender { get; }

    /// <summary>Of the light on the character.</summary>
    public Colour Tint
    {
        get => m_charaViewRender.m_fixedColor;
        set => m_charaViewRender.m_fixedColor = value;
    }

    public void attachModel(ORVPlayerCharacter model) => m_charaViewRender.AttachModel(model);

    public void enableViewModel(bool flag) => m_charaView.Node.Active = m_charaViewRender.Node.Active = flag;

    /// <summary>
    /// The shadow on the shore fades with the figure, else it would lie there alone.
    /// </summary>
    public void setCharaViewAlpha(float alpha) => m_charaView.Alpha = _shore.ShadowShare = alpha;

    public void changeCharaViewNormal(bool resetFlag)
    {
        Aim(offset: 0, CharaViewCameraRender.UsualFov, s_wholePlace, resetFlag);
        // Set here even without a reset, while the zoom keeps the present turn unless it is told
        // to reset.
        m_charaViewRender.m_rotModel = s_turn;
    }

    public void changeCharaViewZoom(bool resetFlag) => Aim(ZoomOffset, ZoomFov, s_headPlace, resetFlag);

    public void particleAnimStart()
    {
        // Full alpha first, in case an earlier fade left the figure faint.
        setCharaViewAlpha(1);
        m_animtionObj.Play();
    }

    public bool isParticleAnim() => m_animtionObj.IsPlaying;

    public void PlayStartGameWarpSE() => _warpSoundIn = WarpSoundDelay;

    /// <summary>
    /// A timer of 0 already counts as running, so isFadeOut is true from this call on.
    /// </summary>
    public void startFadeOut() => m_fadeSprite.Alpha = m_fadeTimer = 0;

    public bool isFadeOut() => m_fadeTimer >= 0;

    /// <summary>
    /// Returns the parts instead of storing them, because readonly fields can be set only in the
    /// constructor itself.
    /// </summary>
    private (Picture, CharaViewRender, CharaSelectBGControl) BuildPreview(Node root)
    {
        CharaViewRender render = root.Add("Render").Add(new CharaViewRender
        {
            m_offset = Vector3.Zero,
            m_cameraAxisOffset = new(0, 21, 0),
            m_defaultDistance = 85,
            m_clampRotateX = new(-30, 5),
            m_ambientMode = ModelBehaviour.AmbientMode.FixedColor,
            m_posModel = s_wholePlace,
            RestPitch = -6,
        });
        CharaSelectBGControl shore = Template.Find(CharaSelectBGControl.Path)!.Open(root).Get<CharaSelectBGControl>()!;
        shore.Follow(render);
        Picture picture = root.Add("CharaView").Picture(null, depth: -5);
        (picture.Left, picture.Right) = (new(root, 0.5f, -PreviewWidth / 2), new(root, 0.5f, PreviewWidth / 2));
        (picture.Bottom, picture.Top) = (new(root, 0, 0), new(root, 1, 0));
        picture.Node.Add(new CharaViewControl { m_charaViewRender = render, m_enableAnalogStick = true, m_focusCheck = this, m_slideScale = 0.5f });
        return (picture, render, shore);
    }

    private void Aim(float offset, float fov, Vector3 place, bool reset)
    {
        // The reset comes before the zoom, which then starts from the camera at rest.
        if (reset)
        {
            m_charaViewRender.ResetCamera();
            m_charaViewRender.m_rotModel = s_turn;
        }
        m_charaViewRender.ZoomCamera(m_charaViewRender.m_defaultDistance, offset);
        _fov = fov;
        m_charaViewRender.m_posModel = place;
    }

    private void FollowPreview()
    {
        // A narrow screen has more height in units. The character keeps its size in them, else it would reach over the edge.
        float height = Math.Max(UiRoot.ScreenSize.Y / UsualHeight, 1);
        // The height seen grows with the tangent of half the angle, so that is what gets scaled,
        // not the angle. At 1440 units the factor is 2, and 30 degrees become about 56.4; at 720
        // or less the angle stays.
        m_charaViewRender.SetFOV(2 * float.RadiansToDegrees(MathF.Atan(MathF.Tan(float.DegreesToRadians(_fov / 2)) * height)));

        // The shore needs the camera also while no character shows.
        if (!m_charaView.IsOn)
        {
            m_charaViewRender.Init(PreviewWidth, MathF.Round(Screen.Height / UiRoot.PixelsPerUnit), CharaViewRender.ScreenMode.AUTO, force: false);
        }
    }

    private void FollowFade()
    {
        // Counts down only while it runs. The frame that takes it below 0 plays the sound, and the
        // negative value then keeps it from playing again.
        if (_warpSoundIn >= 0 && (_warpSoundIn -= FrameTime.RealDelta) < 0)
        {
            Sounds.PlaySE((PlaySE_ID)WarpSound);
        }
        if (!isFadeOut())
        {
            return;
        }
        m_fadeTimer += FrameTime.RealDelta;
        // The alpha grows to 1 within a second: after 0.25 seconds it is 0.25.
        m_fadeSprite.Alpha = Math.Min(m_fadeTimer / FadeTime, 1);
        // The full cover holds for another half second before isFadeOut turns false. The sprite
        // keeps its alpha of 1 after that.
        if (m_fadeTimer > FadeEnd)
        {
            m_fadeTimer = -1;
        }
    }
}
