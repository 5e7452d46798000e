using System.Text.Json;

namespace yxMobile;

/// <summary>What the central server answers to a client that starts.</summary>
public sealed partial class StartDownload
{
    private static readonly JsonSerializerOptions s_fields = new() { IncludeFields = true };

    public sealed class GetInitResultJsonData
    {
        /// <summary>1 when all went well.</summary>
        public int result;
        public int errCode;
        public string errMsg = "";
        public string latest_app_version = "";
        public string current_app_version = "";

        /// <summary>Where a new version of the application is.</summary>
        public string app_verup_url = "";

        /// <summary>It must be there.</summary>
        public CentralConfigJsonData? central_config;

        public List<RegionInfoJsonData> region_config = [];
        public string default_region_id = "";

        /// <summary>Bits, see <see cref="FLAG_BIT_REVIEW"/>.</summary>
        public int flag;
    }

    public sealed class CentralConfigJsonData
    {
        public List<KeyValueJsonData> url_map = [];
    }

    /// <summary>A region of the game, as the answer offers it.</summary>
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

    /// <summary>Throws when the text is no such answer.</summary>
    private static GetInitResultJsonData ReadAnswer(string text) =>
        JsonSerializer.Deserialize<GetInitResultJsonData>(text, s_fields) ?? throw new InvalidDataException("The answer is empty.");
}
