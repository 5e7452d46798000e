namespace MirelAds;

/// <summary>What an ad of the house shows, as the game server describes it.</summary>
public sealed partial class MirelAdSrcData : IDisposable
{
    public string m_dataId = "";
    public ButtonType m_buttonType;
    public string m_buttonText = "", m_titleText = "", m_descText = "";

    /// <summary>Seconds until the player may skip it.</summary>
    public float m_closeSec;
    public readonly List<ResourceData> m_resourceList = [];

    public enum AdType
    {
        None, Interstitial, Reward
    }

    public enum ButtonType
    {
        None, Open,

        /// <summary>A touch anywhere opens the link.</summary>
        AllTouch
    }

    public enum ResourceType
    {
        None, Video, MainIcon, OpenUrl, AdSettingsUrl
    }

    /// <param name="offset">0 is the first of its type.</param>
    /// <returns>Null when there are fewer.</returns>
    public ResourceData? GetResourceData(ResourceType type, int offset) => m_resourceList.Where(r => r.m_type == type).ElementAtOrDefault(offset);

    /// <summary>Its files leave the cache.</summary>
    public void Dispose() => m_resourceList.ForEach(static r => r.Dispose());
}
