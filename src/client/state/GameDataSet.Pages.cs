namespace yxMobile;

public sealed partial class GameDataSet
{
    public enum ResumePhase
    {
        NONE, OPEN_WEB, BEGIN, CONNECTING, FINISH, ERROR, OPEN_ESHOP, ESHOP_BEGIN
    }

    /// <summary>Of the portal. Never log it.</summary>
    public static string connectSessionId => NotBuilt.Yet<string>();

    /// <summary>Opens a page of the portal with the player signed in.</summary>
    /// <returns>False while another one is being opened.</returns>
    public bool OttOpenWeb(string url, Action<bool> onFinish, POrvSitePageConfig config, ResumePhase resumePhase) => NotBuilt.Yet<bool>();

    /// <summary>How a page is shown.</summary>
    public sealed class POrvSitePageConfig
    {
        public static readonly POrvSitePageConfig Default = new();
    }
}
