namespace MirelAds;

/// <summary>Names an ad in the reports to the server. All ads of the house have the same name.</summary>
public sealed class ResponseInfo
{
    private const string Id = "test response id";

    public string GetResponseId() => Id;

    public override string ToString() => $$"""{"response_id":"{{Id}}"}""";
}
