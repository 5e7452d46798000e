namespace Server;

/// <summary>The picture of the one piece of news beside the characters.</summary>
public sealed class NewsPicture : IWebRequest
{
    public const string Name = "lanterns";

    public string Path => "/banner/{language}/" + Name;

    public object Answer(Fields fields, LocalWorld world) => new Picture(File.ReadAllBytes(System.IO.Path.Combine(Packages.Content, "builtin", "map2D", "map_7006.png")));
}
