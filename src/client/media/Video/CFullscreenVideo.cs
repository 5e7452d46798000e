namespace yxMobile;

/// <summary>A video over the whole screen. The world is not drawn meanwhile.</summary>
public sealed class CFullscreenVideo() : ExclusiveLayer(GameDataSet.CTRLMODE_FULLSCREEN_VIDEO, "FullscreenVideo")
{
    /// <summary>Called once when the video ends, for whatever reason.</summary>
    public Action? m_onClose;

    // For the next opening
    private string m_url = "", m_adUrl = "", m_adTypeStr = "", m_adBtnText = "";
    private float m_volume;
    private bool m_mute;
    private GameDataSet.AdUrlType m_adUrlType;

    private FullscreenVideoPlayerController? m_player;
    private bool m_bOpenFlag;

    // The cameras that are off, and what the world's showed before
    private Camera? m_mainCamera, m_skyCamera, m_ui3dCamera;
    private uint m_saveCullingMask;

    /// <summary>Opens with these.</summary>
    /// <param name="volume">0 to 1.</param>
    /// <param name="adUrl">Where the ad's button leads; empty for no ad.</param>
    public void InitVideo(string url, float volume, bool mute, string adUrl, int adUrlType, string adTypeStr, string adBtnText)
    {
        (m_url, m_volume, m_mute) = (url, volume, mute);
        (m_adUrl, m_adUrlType, m_adTypeStr, m_adBtnText) = (adUrl, (GameDataSet.AdUrlType)adUrlType, adTypeStr, adBtnText);
    }

    public int GetDCF() => IModeGameMainObserverDCF.DCF_UI_HIDE | IModeGameMainObserverDCF.DCF_NOMYCHARA | IModeGameMainObserverDCF.DCF_NONAME
        | IModeGameMainObserverDCF.DCF_GM_MOVIE | IModeGameMainObserverDCF.DCF_CUTSCENE;

    public void cleanup() => m_bOpenFlag = false;

    public override bool isOpenLayer() => m_bOpenFlag;

    public override bool openLayer(int param)
    {
        if (m_bOpenFlag)
        {
            return false;
        }
        m_player = FullscreenVideoPlayerController.Create();
        m_player?.Init(m_url, m_volume, m_mute, m_adUrl, m_adUrlType, m_adTypeStr, m_adBtnText);
        m_player?.onClosed = closeLayer;
        SwitchCamerasOff();
        return m_bOpenFlag = true;
    }

    public override void closeLayer()
    {
        if (m_bOpenFlag)
        {
            Release();
            m_bOpenFlag = false;
        }
    }

    public override void exitLayer() => Release();

    private static Camera? SwitchOff(Node? node)
    {
        if (node?.Get<Camera>() is not { Enabled: true } camera)
        {
            return null;
        }
        camera.Enabled = false;
        return camera;
    }

    private static void SwitchOn(Camera? camera)
    {
        if (camera.Live())
        {
            camera.Enabled = true;
        }
    }

    private void SwitchCamerasOff()
    {
        if (m_mainCamera is not null || Camera.Main is not { } main)
        {
            return;
        }
        (m_mainCamera, m_saveCullingMask, main.Mask) = (main, main.Mask, 0);
        m_skyCamera = SwitchOff(MainCameraUtil.getSkyCameraObject());
        m_ui3dCamera = SwitchOff(MainCameraUtil.getUi3dCameraObject());
    }

    private void Release()
    {
        if (m_onClose is { } told)
        {
            m_onClose = null;
            Guard.Run(told, nameof(m_onClose), static told => told());
        }
        if (m_player.Live())
        {
            m_player.onClosed = null; // it goes with the end of the frame, when the next film may be open
            m_player.Close();
        }
        m_player = null;
        if (m_mainCamera.Live())
        {
            m_mainCamera.Mask = m_saveCullingMask;
        }
        SwitchOn(m_skyCamera);
        SwitchOn(m_ui3dCamera);
        m_mainCamera = m_skyCamera = m_ui3dCamera = null;
    }
}
