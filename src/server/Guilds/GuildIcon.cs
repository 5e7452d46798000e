namespace Server;

/// <summary>The pictures that guilds can choose from.</summary>
public sealed class GuildIcon : IWebRequest
{
    public const string Folder = "/guild_icon/";

    public static readonly string[] Names = ["meadow.png", "town.png", "festival.png"];

    public string Path => Folder + "{file}";

    public object Answer(Fields fields, LocalWorld world) => fields.OneOf("file", Names) switch
    {
        "meadow.png" => NewsPicture.Of("map_2001.png"),
        "town.png" => NewsPicture.Of("map_7006.png"),
        var picture => NewsPicture.Of(picture, folder: "events"),
    };
}
