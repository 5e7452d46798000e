namespace MirelAds;

/// <summary>What an ad of the house covers the screen with. It speaks to its ad through a <see cref="MirelAdCallback"/> alone.</summary>
public abstract class MirelAdPanelBase : BaseFrameBehaviour
{
    /// <summary>The ad takes it away.</summary>
    public virtual void Destroy()
    {
    }

    /// <summary>Opens a page of the ad, if it has one.</summary>
    /// <param name="isClickArea">The player touched the picture, not a button.</param>
    protected static void OpenLink(MirelAdSrcData data, MirelAdSrcData.ResourceType type, bool isClickArea)
    {
        if (data.GetResourceData(type, 0) is { m_downloadPath: { Length: > 0 } url } link)
        {
            OpenUrl(data.m_dataId, url, link.GetOptionValue("ad_url_type") == "1", isClickArea);
        }
    }

    protected static Texture? Decode(MirelAdSrcData data) =>
        data.GetResourceData(MirelAdSrcData.ResourceType.MainIcon, 0)?.m_bytes is { } bytes ? Texture.DecodeLater(bytes) : null;

    /// <param name="useOtt">The player is signed in there.</param>
    private static void OpenUrl(string adId, string url, bool useOtt, bool isClickArea)
    {
        Game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.MIREL_AD_OPEN_WEB_URL, isClickArea ? 1 : 0, 0, 0, $"url={url} adId={adId}");
        if (useOtt)
        {
            Game.OttOpenWeb(url, static _ => { }, GameDataSet.POrvSitePageConfig.Default, GameDataSet.ResumePhase.NONE);
        }
        else
        {
            OpenWebUtil.OpenNewTab(url);
        }
    }
}
