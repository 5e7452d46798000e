namespace yxMobile;

/// <summary>Readies the client for the game scene.</summary>
public sealed partial class StartDownload : Behaviour
{
    /// <summary>A region of the game, as the start-up answer offers it.</summary>
    public sealed class RegionInfoJsonData
    {
        public string region_id = "";
        public string region_name = "";
        public List<KeyValueJsonData> url_map = [];
    }

    public sealed class KeyValueJsonData
    {
        public string key = "";
        public string value = "";
    }
}
