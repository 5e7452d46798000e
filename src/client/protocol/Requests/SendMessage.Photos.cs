namespace yxMobile;

/// <summary>Frames and stamps of the photo mode.</summary>
public sealed partial class SendMessage
{
    public void clientScreenShotFrameDataRequest() => Begin(CL_SCREENSHOT_FRAME_DATA_REQUEST).Send();

    public void clientScreenShotStampDataRequest() => Begin(CL_SCREENSHOT_STAMP_DATA_REQUEST).Send();
}
