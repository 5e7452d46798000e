namespace Server;

/// <summary>The picture of the second piece of news beside the characters.</summary>
public sealed class HarbourPicture : IWebRequest
{
    public const string Name = "harbour";

    public string Path => "/banner/{language}/" + Name;

    public object Answer(Fields fields, LocalWorld world) => NewsPicture.Of("map_2001.png");
}
