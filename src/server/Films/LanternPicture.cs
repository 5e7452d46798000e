namespace Server;

/// <summary>What the town's board shows while its film does not play.</summary>
public sealed class LanternPicture : IWebRequest
{
    public string Path => FilmFile.PictureOf("lanterns");

    public object Answer(Fields fields, LocalWorld world) => FilmFile.In("VB000011", "image/png");
}
