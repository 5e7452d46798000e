namespace yxMobile;

public sealed partial class GameDataSet
{
    /// <summary>How a banner's page opens.</summary>
    public enum AdUrlType
    {
        Normal,

        /// <summary>It knows the player.</summary>
        OneTimeToken
    }
}
