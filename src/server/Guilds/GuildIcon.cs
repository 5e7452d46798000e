namespace Server;

/// <summary>The pictures that guilds can choose from.</summary>
public sealed class GuildIcon : IWebRequest
{
    public const string Folder = "/guild_icon/";

    public static readonly string[] Names = ["meadow.png", "town.png", "festival.png"];

    public string Path => Folder + "{file}";

    /// <param name="kept">What a guild has: a path. Worlds from before have a whole address there, whose port may be another one today.</param>
    public static string AddressOf(string kept, LocalWorld world) =>
        kept.Length == 0 ? "" : $"http://{world.Address}{Folder}{kept[(kept.LastIndexOf('/') + 1)..]}";

    public object Answer(Fields fields, LocalWorld world) => fields.OneOf("file", Names) switch
    {
        "meadow.png" => NewsPicture.Of("map_2001.png"),
        "town.png" => NewsPicture.Of("map_7006.png"),
        var picture => NewsPicture.Of(picture, folder: "events"),
    };
}
