namespace Server;

/// <summary>The first thing that a client asks: versions, hosts and regions.</summary>
public sealed class InitialInformation : IWebRequest
{
    public string Path => "/initial_information";

    public object Answer(Fields fields, LocalWorld world)
    {
        fields.Number("app_id", 1);
        fields.Text("app_version", 1, 16);
        fields.Language("locale");
        return new
        {
            result = 1,
            errCode = 0,
            errMsg = "",
            app_verup_url = "",
            central_config = new { url_map = Array.Empty<object>() }, // all hosts stay as in the client's table
            region_config = Array.Empty<object>(),
            default_region_id = "global",
            flag = 0,
        };
    }
}
