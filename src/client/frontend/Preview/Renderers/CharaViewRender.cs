namespace yxMobile;

/// <summary>Draws a character into a square texture, of which a <see cref="CharaViewControl"/> shows the middle.</summary>
/// <remarks>Previews that are open together need different <see cref="CharaViewRenderBase.m_offset"/>s, or they see each other's models.</remarks>
public sealed class CharaViewRender : CharaViewCameraRender
{
    /// <summary>Seconds for which the last picture stays while a model loads.</summary>
    private const float Patience = 1.5f;

    private const float LeastBackOff = 0.1f;

    private float _waited;

    public enum ScreenMode
    {
        NONE, PORTRAIT, LANDSCAPE, AUTO
    }

    private protected override int LargestSide => 4096;

    /// <summary>A target for a camera that draws models.</summary>
    public static Texture NewTexture(int width, int height, int depthBits = 32)
    {
        Texture texture = Texture.NewTarget(width, height, depthBits, halfFloat: Util.isHDRMode);
        (texture.Name, texture.Filter) = ("RenderingModelTexture", TextureFilter.Point);
        return texture;
    }

    public void SetFOV(float fov) => m_camera?.Fov = fov;

    public override void ResetDragCamera()
    {
        base.ResetDragCamera();
        SetFOV(UsualFov);
    }

    /// <summary>The camera backs away by the share of the texture that the widget does not fill.</summary>
    public override void UpdateCameraMatrix()
    {
        float z = m_cameraScale == 1 ? m_distance : m_distance * (1 + Math.Max(1 / m_cameraScale - 1, LeastBackOff));
        m_camera?.Node.LocalPosition = m_camera.Node.LocalPosition with { Z = z };
    }

    public bool CreateCamera(int width, int height, float uw, float vh)
    {
        DestroyTexture();
        Camera camera = MakeCamera(uw, vh);
        camera.Aspect = 1;
        camera.Target = renderTexture = NewTexture(width, height);
        return true;
    }

    public void RecreateTexture()
    {
        if (m_camera is not null)
        {
            DestroyTexture();
            m_camera.Target = renderTexture = NewTexture(m_texW, m_texH);
        }
    }

    public void DestroyTexture()
    {
        m_camera?.Target = null;
        Scene.Destroy(renderTexture);
        renderTexture = null;
    }

    public override void DestroyCamera()
    {
        DestroyTexture();
        base.DestroyCamera();
    }

    /// <summary>The picture is taken when the motions of the frame have posed the body.</summary>
    protected override void LateFrame()
    {
        if (!FrameLoop.Draws || m_viewModel is not { } model || m_camera is not { Target: not null })
        {
            return;
        }
        bool isReady = model.isModelDrawReadyCreated();
        _waited = isReady ? 0 : _waited + FrameTime.RealDelta;
        if (isReady || _waited > Patience || model.isError())
        {
            m_camera.Draw();
        }
    }

    protected override void TurnedOn() => RecreateTexture();

    protected override void TurnedOff()
    {
        base.TurnedOff();
        DestroyTexture();
    }

    /// <summary>The lens stays as it was when the window changes its size.</summary>
    private protected override void Rebuild(float uw, float vh)
    {
        float fov = m_camera?.Fov ?? UsualFov;
        DestroyCamera();
        CreateCamera(m_texW, m_texH, uw, vh);
        SetFOV(fov);
    }
}
