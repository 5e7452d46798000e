namespace Server;

/// <summary>How far the player's search on the portal is. This portal has none, and without an answer the game shows nothing of it.</summary>
public sealed class SearchInfo : IWebRequest
{
    public string Path => "/get_search_info";

    public object Answer(Fields fields, LocalWorld world)
    {
        fields.Number("connect_app_id", 1);
        fields.Text("uid", 1);
        return new { };
    }
}
