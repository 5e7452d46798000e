namespace yxMobile;

/// <summary>The photo mode.</summary>
public sealed partial class CScreenShot() : ExclusiveLayer(GameDataSet.CTRLMODE_SCREEN_SHOT, "ScreenShotMode")
{
    public bool NeedDisplayCharacter => NotBuilt.Yet<bool>();

    public void recvScreenShotFrameDataNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvScreenShotStampDataNotify(BinaryAdapter body) => NotBuilt.Yet();

    /// <summary>The feeling that shows over a head must go; whoever takes it away clears this.</summary>
    public bool NeedStopStamp { get; set; }
}
