namespace Server;

/// <summary>The picture of the event that the list of characters names.</summary>
public sealed class EventPicture : IWebRequest
{
    public const string Address = "/event/festival.png";

    public string Path => Address;

    public object Answer(Fields fields, LocalWorld world) => NewsPicture.Of("festival.png", folder: "events");
}
