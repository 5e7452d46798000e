using System.Diagnostics;
using Engine;
using Xunit;

namespace EngineTests;

public sealed class VideoTests : IDisposable
{
    private readonly List<string> _told = [];
    private readonly VideoPlayer _player = new();
    private readonly string _film = Path.Combine(Path.GetTempPath(), $"film-{Environment.ProcessId}.avi");

    public VideoTests()
    {
        new Node("film").Add(_player);
        _player.Prepared += _ => _told.Add("prepared");
        _player.Started += _ => _told.Add("started");
        _player.Ended += _ => _told.Add("ended");
        _player.Failed += (_, _) => _told.Add("failed");
    }

    public void Dispose()
    {
        Scene.Clear();
        File.Delete(_film);
    }

    [Theory]
    [InlineData("/nowhere/film.mp4")]
    [InlineData("concat:/etc/passwd")]
    [InlineData("")]
    public void What_cannot_be_played_fails_and_then_ends(string url)
    {
        _player.Url = url;
        _player.Play();
        RunUntil(() => _told.Count == 2);
        Assert.Equal(["failed", "ended"], _told);
        Assert.False(_player.Playing || _player.IsPrepared);
    }

    [Theory]
    [InlineData("file://", "")]
    [InlineData("", "")]
    [InlineData("-i ", "")]
    [InlineData("concat:", "|http://127.0.0.1/")]
    public void An_address_from_outside_names_no_file(string before, string after)
    {
        File.WriteAllText(_film, "a file of the player");
        string reason = "";
        _player.Failed += (_, why) => reason = why;
        (_player.WebOnly, _player.Url) = (true, before + _film + after);
        _player.Play();
        RunUntil(() => _told.Count == 2);
        Assert.Equal("the address is not of the web", reason);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_film_is_prepared_played_sought_and_ends(bool isOwn)
    {
        if (isOwn)
        {
            File.WriteAllBytes(_film, OwnFilm());
        }
        else if (!MakeFilm())
        {
            Assert.Skip("ffmpeg is not installed.");
        }
        _player.Url = _film;
        _player.Prepare();
        RunUntil(() => _player.IsPrepared);
        Assert.Equal((50L, 25f, 64), (_player.FrameCount, _player.FrameRate, _player.Output!.Width));
        _player.Frame = 40;
        _player.Play();
        RunUntil(() => !_player.Playing);
        Assert.Equal((49L, "prepared,started,ended"), (_player.Frame, string.Join(',', _told)));
        _player.Play();
        RunUntil(() => _player.Frame is > 0 and < 40);
    }

    /// <summary>A file that claims more than it has plays as far as it goes, or fails; it never harms.</summary>
    [Fact]
    public void A_damaged_film_never_harms()
    {
        byte[] film = OwnFilm();
        var random = new Random(5);
        for (int i = 0; i < 60; i++)
        {
            byte[] damaged = [.. film];
            for (int spot = 0; spot < 4; spot++)
            {
                damaged[random.Next(12, 400)] = (byte)random.Next(256);
            }
            File.WriteAllBytes(_film, damaged);
            _told.Clear();
            _player.Url = _film;
            _player.Stop();
            _player.Play();
            RunUntil(() => _told.Contains("ended") || _player.Frame > 3);
        }
    }

    private static void RunUntil(Func<bool> done)
    {
        for (var clock = Stopwatch.StartNew(); !done(); Thread.Sleep(5))
        {
            Assert.True(clock.Elapsed.TotalSeconds < 20, "It takes too long.");
            FrameLoop.Run(0.02);
        }
    }

    private bool MakeFilm()
    {
        try
        {
            using Process child = Process.Start("ffmpeg",
                ["-loglevel", "quiet", "-y", "-f", "lavfi", "-i", "testsrc=size=64x36:rate=25:duration=2", "-c:v", "mjpeg", _film]);
            child.WaitForExit();
            return child.ExitCode == 0;
        }
        catch (System.ComponentModel.Win32Exception)
        {
            return false;
        }
    }

    /// <summary>Two seconds of grey pictures with a silent track, as the content builder writes films.</summary>
    private static byte[] OwnFilm()
    {
        string picture = Path.GetTempFileName();
        PngFile.Write(picture, 64, 36, new byte[64 * 36 * 4]);
        byte[] png = File.ReadAllBytes(picture);
        File.Delete(picture);
        byte[] pictures = [.. Enumerable.Range(0, 50).SelectMany(_ => (byte[])[.. Chunk("00dc", png), .. Chunk("01wb", new byte[640])])];
        byte[] head =
        [
            .. Chunk("strh", [.. "vidsMPNG"u8, .. Numbers(0, 0, 0, 1, 25, 0, 50)]), .. Chunk("strf", Numbers(40, 64, 36, 0)),
            .. Chunk("strh", [.. "auds"u8, .. Numbers(0, 0, 0, 0, 1, 8000, 0)]), .. Chunk("strf", Numbers(1 | 1 << 16, 8000, 16000, 2 | 16 << 16)),
        ];
        return Chunk("RIFF", [.. "AVI "u8, .. Chunk("LIST", [.. "hdrl"u8, .. head]), .. Chunk("LIST", [.. "movi"u8, .. pictures])]);

        static byte[] Numbers(params int[] values) => [.. values.SelectMany(BitConverter.GetBytes)];

        static byte[] Chunk(string name, byte[] bytes) =>
            [.. System.Text.Encoding.ASCII.GetBytes(name), .. Numbers(bytes.Length), .. bytes, .. new byte[bytes.Length & 1]];
    }
}
