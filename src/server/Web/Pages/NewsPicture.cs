namespace Server;

/// <summary>The picture of the first piece of news beside the characters.</summary>
public sealed class NewsPicture : IWebRequest
{
    public const string Name = "lanterns";

    public string Path => "/banner/{language}/" + Name;

    public object Answer(Fields fields, LocalWorld world) => Of("map_20.png"); // the event beside it shows the harbour

    internal static Picture Of(string file, string folder = "map2D") =>
        new(File.ReadAllBytes(System.IO.Path.Combine(Packages.Content, "builtin", folder, file)));
}
