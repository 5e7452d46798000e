namespace Server;

/// <summary>The film of the town's board.</summary>
public sealed class LanternFilm : IWebRequest
{
    public string Path => FilmFile.PathOf("lanterns");

    public object Answer(Fields fields, LocalWorld world) => FilmFile.In("VB000010", "video/x-msvideo");
}
