namespace Server;

/// <summary>A film or a picture of one, as decoders fetch it: in pieces, if they like.</summary>
/// <param name="Path">On the disk.</param>
public sealed record FilmFile(string Path, string ContentType)
{
    public static string PathOf(string film) => $"/films/{film}.avi";

    public static string PictureOf(string film) => $"/films/{film}.png";

    internal static FilmFile In(string package, string contentType) => new(System.IO.Path.Combine(Packages.Content, "packages", package), contentType);
}
