/*
 * Runs ffmpeg as a child process to learn what a film is and to decode it. Open starts it once to
 * look, reads the text it prints, and lets Read turn that text into a VideoInfo or refuse it.
 * Pictures and Sound then start a process of their own from a given second on, and wrap its output
 * pipe in an Output, whose disposal ends that process.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>A film that a child process decodes, if the player's machine has the program.</summary>
internal sealed partial class FfmpegFilm : FilmSource
{
    /// <summary>Of the longer side; larger films are made smaller.</summary>
    private const int LargestSide = 1280;

    /// <summary>Milliseconds. The program also prints texts out of the film, which may be made so that a search in them does not end.</summary>
    private const int SearchTime = 1000;

    private readonly string[] _source;

    private FfmpegFilm(string[] source, VideoInfo info) : base(info) => _source = source;

    /// <summary>Reads what the film is. Blocks; worker thread.</summary>
    /// <param name="source">The words that name it.</param>
    public static (FilmSource? Film, string Reason) Open(string[] source, CancellationToken end)
    {
        // Ends the look either when the caller gives up or when the time is over. The child is
        // then killed, which closes its pipe and lets the blocked ReadToEnd return with whatever
        // was printed so far.
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(end);
        limit.CancelAfter(VideoPlayer.Patience);
        try
        {
            using Process child = Start(source, 0, ["-f", "null"], look: true);
            using CancellationTokenRegistration late = limit.Token.Register(() => End(child));
            // Read to the end before waiting for the exit: a child whose pipe is full would stop
            // and never exit.
            string told = child.StandardError.ReadToEnd();
            child.WaitForExit();
            return Read(told) is { } info ? (new FfmpegFilm(source, info), "") : (null, "there is no film that can be read");
        }
        catch (Win32Exception)
        {
            return (null, "ffmpeg is not installed");
        }
    }

    /// <summary>
    /// The reader of the pictures counts on exactly width times height times four bytes a picture,
    /// so the film is scaled to the size in Info. The fixed rate lets a picture's number stand for
    /// its time.
    /// </summary>
    public override IFilmReader Pictures(double from) => new Output(Start(_source, from,
        ["-an", "-vf", $"scale={Info.Width}:{Info.Height},vflip", "-r", Info.FrameRate.ToString(CultureInfo.InvariantCulture), "-f",
            "rawvideo", "-pix_fmt", "rgba", "pipe:1"]));

    public override IFilmReader Sound(double from) => new Output(Start(_source, from,
        ["-vn", "-ac", "2", "-ar", Mixer.Rate.ToString(CultureInfo.InvariantCulture), "-f", "s16le", "pipe:1"]));

    private static Process Start(string[] source, double from, string[] output, bool look = false)
    {
        var start = new ProcessStartInfo("ffmpeg") { RedirectStandardOutput = !look, RedirectStandardError = look, UseShellExecute = false, CreateNoWindow = true };
        // The place to start comes before the source because ffmpeg applies options to the file
        // named next: it then seeks in the input. The invariant culture keeps a point in the
        // fraction.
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
        // A missing or unreadable length gives 0 seconds and does not refuse the film.
        double seconds = length.Success && TimeSpan.TryParse(length.Groups[1].ValueSpan, CultureInfo.InvariantCulture, out TimeSpan time)
            ? time.TotalSeconds : 0;
        if (width is < 2 or > 16384 || height is < 2 or > 16384 || rate is < 1 or > 240)
        {
            return null;
        }
        // Never above 1, so small films keep their size. 1920x1080 gives two thirds and becomes
        // 1280x720; 853x481 keeps scale 1 and becomes 852x480, as Even clears the lowest bit.
        double scale = Math.Min(1, LargestSide / (double)Math.Max(width, height));
        return new(Even(width), Even(height), Math.Min(rate, 60), seconds, Track().IsMatch(told));

        int Even(int side) => Math.Max((int)(side * scale) & ~1, 2);
    }

    /// <summary>
    /// At most five digits a side, so int.Parse cannot overflow. The dot stops at the end of a
    /// line, so size and rate come from the same stream.
    /// </summary>
    [GeneratedRegex(@"Stream #.*: Video: .*?, (\d{1,5})x(\d{1,5})[ ,].*?, (\d{1,3}(?:\.\d{1,3})?) fps", RegexOptions.None, SearchTime)]
    private static partial Regex Picture();

    [GeneratedRegex(@"Stream #.*: Audio: ", RegexOptions.None, SearchTime)]
    private static partial Regex Track();

    [GeneratedRegex(@"Duration: ([\d:.]+)", RegexOptions.None, SearchTime)]
    private static partial Regex Length();

    private static void End(Process child)
    {
        try
        {
            child.Kill();
        }
        catch (Exception e) when (e is InvalidOperationException or Win32Exception)
        {
            Log.Debug($"A decoder was gone already: {e.Message}");
        }
    }

    private sealed class Output(Process child) : IFilmReader
    {
        /// <summary>
        /// A pipe hands over pieces of any size; this goes on until the room is full or the child
        /// has closed its end.
        /// </summary>
        public int Read(Span<byte> into) => child.StandardOutput.BaseStream.ReadAtLeast(into, into.Length, throwOnEndOfStream: false);

        public void Dispose()
        {
            // Killed first, because disposing a Process lets go of the handle but leaves the
            // program running.
            End(child);
            child.Dispose();
        }
    }
}
