namespace yxMobile;

/// <summary>A video over the whole screen.</summary>
public sealed partial class CFullscreenVideo() : ExclusiveLayer(GameDataSet.CTRLMODE_FULLSCREEN_VIDEO, "FullscreenVideo")
{
    public Action? m_onClose;

    public void InitVideo(string url, float volume, bool mute, string adUrl, int adUrlType, string adTypeStr, string adBtnText) => NotBuilt.Yet();

    public int GetDCF() => NotBuilt.Yet<int>();

    public void cleanup() => NotBuilt.Yet();
}
