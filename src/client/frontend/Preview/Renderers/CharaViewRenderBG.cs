namespace yxMobile;

/// <summary>Draws a character straight to the screen, over a background scene that has a camera of its own.</summary>
public sealed class CharaViewRenderBG : CharaViewCameraRender
{
    private const float Fov = 28, CameraDepth = 2;

    /// <summary>The camera stands this far to the side, for each unit of the screen's aspect.</summary>
    public const float SideStep = 4;

    /// <summary>The picture of the place where the character stands.</summary>
    public Picture? m_mapBG;

    private Node? m_quadBG;

    public CharaViewRenderBG() => m_defaultDistance = m_distance = 100;

    public CharaSelectBGControl? m_bgControl { get; private set; }

    private static bool IsChallengeMap => Game.isChallengeMapMode();

    public void EnableMapBG(bool f) => m_mapBG?.Node.Active = f;

    /// <summary>The picture of the place is laid out by the screen; this shows the effect of the present mode.</summary>
    public void UpdateMapBGPosition() => m_bgControl?.ShowEffect(IsChallengeMap);

    public void UpdateBackground() => m_bgControl?.SetMode(IsChallengeMap);

    public override void UpdateCameraMatrix() => m_camera?.Node.LocalPosition = m_camera.Node.LocalPosition with { Z = m_distance };

    public override void ZoomCameraForSlider(float value) => base.ZoomCameraForSlider(Math.Clamp(value, 0, 1));

    public override float getZoomValue() => Math.Max(base.getZoomValue(), 0);

    public bool CreateCamera(float uw, float vh)
    {
        m_distance = m_defaultDistance;
        Camera camera = MakeCamera(uw, vh);
        (camera.Fov, camera.Depth, camera.Clear, camera.Enabled) = (Fov, CameraDepth, ClearMode.DepthOnly, true);
        m_quadBG ??= ZQResources.Load<Template>(CharaSelectBGControl.Path)?.Open(Node);
        m_bgControl = m_quadBG?.Get<CharaSelectBGControl>();
        m_bgControl?.Follow(this);
        UpdateBackground();
        UpdateMapBGPosition();
        return true;
    }

    protected override void Frame()
    {
        if (m_camera?.Node is { } eye)
        {
            eye.LocalPosition = new(SideStep * Math.Max((float)Screen.Width / Screen.Height, 1), 0, m_distance);
        }
        if (m_viewModel is not null)
        {
            UpdateMapBGPosition();
        }
        base.Frame();
    }

    protected override void TurnedOn() => m_cameraAxis?.Active = true;

    protected override void TurnedOff()
    {
        base.TurnedOff();
        if (m_cameraAxis.Live())
        {
            m_cameraAxis.Active = false;
        }
    }

    private protected override void Rebuild(float uw, float vh)
    {
        DestroyCamera();
        CreateCamera(uw, vh);
    }
}
