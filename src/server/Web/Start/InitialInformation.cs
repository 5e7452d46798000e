namespace Server;

/// <summary>The first thing that a client asks: versions, hosts and regions.</summary>
public sealed class InitialInformation : IWebRequest
{
    public string Path => "/initial_information";

    public object Answer(Fields fields, LocalWorld world)
    {
        fields.Number("app_id", 1);
        fields.Text("app_version", 1, 16);
        string language = fields.Language("locale");
        Words? obstacle = world.Open(); // before anybody signs in: a world that is closed knows no session
        return new
        {
            result = obstacle is null ? 1 : 0,
            errCode = obstacle is null ? 0 : SessionAnswer.TryAgain,
            errMsg = obstacle?.In(language) ?? "",
            app_verup_url = "",
            central_config = new { url_map = Array.Empty<object>() }, // all hosts stay as in the client's table
            region_config = Array.Empty<object>(),
            default_region_id = "global",
            flag = 0,
        };
    }
}
