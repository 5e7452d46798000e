namespace Server;

/// <summary>The player's place among all, for the day's records.</summary>
public sealed class Ranking : IWebRequest
{
    private const int LongestId = 256;

    public string Path => "/get_my_ranking";

    public object Answer(Fields fields, LocalWorld world)
    {
        fields.Text("connect_id", 1, LongestId);
        fields.Text("wallet_addr");
        return new { result = 1, errCode = 0, errMsg = "", rank = "12" };
    }
}
