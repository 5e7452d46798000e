namespace yxMobile;

/// <summary>Opens pages of the portal with the player signed in.</summary>
public sealed partial class COttOpenWeb
{
    public bool isOpened => NotBuilt.Yet<bool>();

    public void cleanup() => NotBuilt.Yet();

    public void close() => NotBuilt.Yet();

    public bool StartOpenWeb(string url, Action<bool>? onFinish, GameDataSet.POrvSitePageConfig config,
        GameDataSet.ResumePhase resumePhase) => NotBuilt.Yet<bool>();
}
