namespace Server;

/// <summary>The pictures of frames and stamps among the files that the world hands out.</summary>
internal static class PhotoPictures
{
    private const string Frames = "screenShot/frame/", Stamps = "screenShot/stamp/";

    /// <returns>Null for any other file.</returns>
    public static string? FileOf(string id) =>
        id.StartsWith(Frames, StringComparison.Ordinal) ? $"PF{id[Frames.Length..].Replace("/", "")}"
        : id.StartsWith(Stamps, StringComparison.Ordinal) ? $"PS{id[Stamps.Length..]}"
        : null;
}
