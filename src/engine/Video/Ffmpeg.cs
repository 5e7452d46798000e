/*
 * Runs the ffmpeg program to find out what a film is and to decode it. Look comes first: it starts
 * the program without an output and reads size, rate and length from the text it prints.
 * StartPictures then takes the VideoInfo from there, and with StartSound gives a running process
 * whose standard output the caller reads and which it has to end. All of them go through Source,
 * which decides what may be opened, and Start, which builds the command line.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Decodes films in a child process, if the player's machine has the program. Without it films are skipped.</summary>
internal static partial class Ffmpeg
{
    private const int LargestWidth = 1280;

    /// <summary>Reads what the film is. Blocks; worker thread.</summary>
    /// <param name="webOnly">Refuses files.</param>
    /// <returns>The film, or null and the reason.</returns>
    public static (VideoInfo? Info, string Reason) Look(string url, bool webOnly)
    {
        if (webOnly && !IsOfWeb(url, out _))
        {
            return (null, "the address is not of the web");
        }
        if (Source(url) is not { } source)
        {
            return (null, "the address is neither of the web nor a file that exists");
        }
        try
        {
            using Process child = Start(source, 0, ["-f", "null"], look: true);
            // Read to the end before waiting: a child with a full pipe would stand still and never
            // exit. Its exit code is not used, since without an output it reports an error even
            // for a good film.
            string told = child.StandardError.ReadToEnd();
            child.WaitForExit();
            return Read(told) is { } info ? (info, "") : (null, "there is no film that can be read");
        }
        catch (Win32Exception)
        {
            return (null, "ffmpeg is not installed");
        }
    }

    /// <summary>Pictures as RGBA, bottom row first, at the film's even rate.</summary>
    public static Process StartPictures(string url, VideoInfo info, double from) => Start(Source(url)!, from,
        ["-an", "-vf", $"scale={info.Width}:{info.Height},vflip", "-r", info.FrameRate.ToString(CultureInfo.InvariantCulture), "-f",
            "rawvideo", "-pix_fmt", "rgba", "pipe:1"]);

    /// <summary>Sound as 16-bit stereo at the mixer's rate.</summary>
    public static Process StartSound(string url, double from) => Start(Source(url)!, from,
        ["-vn", "-ac", "2", "-ar", Mixer.Rate.ToString(CultureInfo.InvariantCulture), "-f", "s16le", "pipe:1"]);

    /// <summary>Addresses come from servers. Only pages of the web and existing files are opened, and a film of the web may not lead into our files.</summary>
    private static string[]? Source(string url)
    {
        if (IsOfWeb(url, out Uri? address))
        {
            return ["-protocol_whitelist", "http,https,tcp,tls,crypto", "-i", address.AbsoluteUri];
        }
        // An address of the form file: gives its local path; anything else is tried as a path
        // itself.
        string path = address?.IsFile == true ? address.LocalPath : url;
        return File.Exists(path) ? ["-protocol_whitelist", "file", "-i", $"file:{Path.GetFullPath(path)}"] : null;
    }

    /// <summary>
    /// The address may be set even when the answer is false, as for a file: address; Source makes
    /// use of that.
    /// </summary>
    private static bool IsOfWeb(string url, [NotNullWhen(true)] out Uri? address) =>
        Uri.TryCreate(url, UriKind.Absolute, out address) && address.Scheme is "http" or "https";

    /// <summary>
    /// The place to begin stands before the input, so ffmpeg jumps there instead of decoding all
    /// before it. Words go in one by one, so spaces or quotes in a path need no care.
    /// </summary>
    private static Process Start(string[] source, double from, string[] output, bool look = false)
    {
        // Only the stream that is read is redirected: the messages for a look, the data otherwise.
        var start = new ProcessStartInfo("ffmpeg") { RedirectStandardOutput = !look, RedirectStandardError = look, UseShellExecute = false, CreateNoWindow = true };
        string[] common = look ? ["-hide_banner", "-nostdin"] : ["-loglevel", "quiet", "-nostdin", "-ss", from.ToString("0.###", CultureInfo.InvariantCulture)];
        foreach (string word in (string[])[.. common, .. source, .. look ? [] : output])
        {
            start.ArgumentList.Add(word);
        }
        return Process.Start(start)!;
    }

    private static VideoInfo? Read(string told)
    {
        Match picture = Picture().Match(told), length = Length().Match(told);
        if (!picture.Success)
        {
            return null;
        }
        int width = int.Parse(picture.Groups[1].ValueSpan, CultureInfo.InvariantCulture),
            height = int.Parse(picture.Groups[2].ValueSpan, CultureInfo.InvariantCulture);
        float rate = float.Parse(picture.Groups[3].ValueSpan, CultureInfo.InvariantCulture);
        // A length that is missing or not a time becomes 0; "00:01:30.50" becomes 90.5.
        double seconds = length.Success && TimeSpan.TryParse(length.Groups[1].ValueSpan, CultureInfo.InvariantCulture, out TimeSpan time)
            ? time.TotalSeconds : 0;
        if (width is < 2 or > 16384 || height is < 2 or > 16384 || rate is < 1 or > 240)
        {
            return null;
        }
        int shown = Math.Min(width, LargestWidth) & ~1;
        // Keeps the shape and makes both sides even: 1920x1080 becomes 1280x720, and 1919x1079
        // becomes 1280x718, from 719. A very flat film still gets 2 rows.
        return new(shown, Math.Max((int)((long)height * shown / width) & ~1, 2), Math.Min(rate, 60), seconds, Sound().IsMatch(told));
    }

    /// <summary>
    /// From "Stream #0:0: Video: h264, yuv420p, 1920x1080, 25 fps" it takes 1920, 1080 and 25. The
    /// size has to follow a comma, so a code such as 0x31637661 in brackets is not taken for it.
    /// </summary>
    [GeneratedRegex(@"Stream #.*: Video: .*?, (\d{1,5})x(\d{1,5})[ ,].*?([\d.]{1,7}) fps")]
    private static partial Regex Picture();

    [GeneratedRegex(@"Stream #.*: Audio: ")]
    private static partial Regex Sound();

    /// <summary>
    /// Does not match "N/A", which ffmpeg prints when it knows no length.
    /// </summary>
    [GeneratedRegex(@"Duration: ([\d:.]+)")]
    private static partial Regex Length();
}
