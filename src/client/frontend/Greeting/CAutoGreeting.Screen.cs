namespace yxMobile;

public sealed partial class CAutoGreeting
{
    /// <summary>The picture of who greets is there, or there is none.</summary>
    public bool m_bGreetingLoaded;

    public void initTask(int type) => NotBuilt.Yet();

    public void SetTipsMessage() => NotBuilt.Yet();

    public void proceed() => NotBuilt.Yet();

    public void draw() => NotBuilt.Yet();

    public void setAvatarImage(IDownloadResource image) => NotBuilt.Yet();

    public void setMapInTime() => NotBuilt.Yet();

    public void rotateSetting() => NotBuilt.Yet();
}
