namespace Server;

/// <summary>Whether the player may search for others.</summary>
public sealed class SearchInfo : IWebRequest
{
    public string Path => "/get_search_info";

    public object Answer(Fields fields, LocalWorld world)
    {
        fields.Number("connect_app_id", 1);
        fields.Text("uid", 1);
        return new { search_status = "false", search_remaining = 0 };
    }
}
