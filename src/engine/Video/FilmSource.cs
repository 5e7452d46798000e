using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>A film that can be played: what it is, and its pictures and sound from any place on.</summary>
internal abstract class FilmSource(VideoInfo info)
{
    public VideoInfo Info { get; } = info;

    /// <summary>RGBA, bottom row first, at the film's even rate.</summary>
    public abstract IFilmReader Pictures(double from);

    /// <summary>16-bit stereo at the mixer's rate.</summary>
    public abstract IFilmReader Sound(double from);

    /// <summary>
    /// Addresses come from servers. Only pages of the web and existing files are opened, and a film of the web may not lead into our files.
    /// Blocks; worker thread.
    /// </summary>
    /// <param name="webOnly">Refuses files.</param>
    /// <param name="end">Nobody waits for it any more.</param>
    /// <returns>The film, or null and the reason.</returns>
    public static (FilmSource? Film, string Reason) Open(string url, bool webOnly, CancellationToken end)
    {
        try
        {
            return Find(url, webOnly, end);
        }
        catch (OperationCanceledException)
        {
            return (null, "nothing came for too long");
        }
        catch (Exception e) // whoever waits must hear of it
        {
            return (null, e.Message);
        }
    }

    private static (FilmSource? Film, string Reason) Find(string url, bool webOnly, CancellationToken end)
    {
        bool isOfWeb = IsOfWeb(url, out Uri? address);
        if (webOnly && !isOfWeb)
        {
            return (null, "the address is not of the web");
        }
        string path = address?.IsFile == true && !Path.IsPathRooted(url) ? address.LocalPath : url; // a path as it is may hold a %, which an address decodes
        if (!isOfWeb && !File.Exists(path))
        {
            return (null, "the address is neither of the web nor a file that exists");
        }
        if (AviFilm.Open(isOfWeb ? address : null, path, end) is { } film)
        {
            return (film, "");
        }
        string[] source = isOfWeb
            ? ["-protocol_whitelist", "http,https,tcp,tls,crypto", "-rw_timeout", $"{VideoPlayer.Patience.TotalMicroseconds:F0}", "-i", address!.AbsoluteUri]
            : ["-protocol_whitelist", "file", "-i", $"file:{Path.GetFullPath(path)}"];
        return FfmpegFilm.Open(source, end);
    }

    private static bool IsOfWeb(string url, [NotNullWhen(true)] out Uri? address) =>
        Uri.TryCreate(url, UriKind.Absolute, out address) && address.Scheme is "http" or "https";
}
