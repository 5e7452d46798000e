using System.Text.Json;

namespace util;

public static partial class Util
{
    /// <summary>What to tell the player for the status of a web answer.</summary>
    public sealed class HttpErrorMessageTable
    {
        private const string Resource = "util/HttpErrorMessage";

        private static readonly JsonSerializerOptions s_fields = new() { IncludeFields = true };
        private static HttpErrorMessageTable? m_instance;

        public List<long> code = [];

        // A text for each code.
        public List<string> ja = [];
        public List<string> en = [];
        public List<string> zh_tw = [];

        /// <returns>Null while the table cannot be loaded.</returns>
        public static HttpErrorMessageTable? GetInstance()
        {
            if (m_instance is null && ZQResources.Load<TextAsset>(Resource, true) is { } asset)
            {
                try
                {
                    m_instance = JsonSerializer.Deserialize<HttpErrorMessageTable>(asset.Text, s_fields);
                }
                catch (JsonException e)
                {
                    Log.Exception(Resource, e);
                }
            }
            return m_instance;
        }

        /// <returns>An empty text for an unknown status or language.</returns>
        public string GetMessage(long responseCode, string lang)
        {
            List<string> texts = lang switch
            {
                "ja" => ja,
                "en" => en,
                "zh-tw" => zh_tw,
                _ => [],
            };
            int row = code.IndexOf(responseCode);
            return row >= 0 && row < texts.Count ? texts[row] : "";
        }
    }
}
