/*
 * Tests the VideoPlayer with films made here or by ffmpeg, with addresses it has to refuse and
 * with a server that falls silent. The constructor puts _player on a node and notes its events in
 * _told. A test sets Url, calls Prepare or Play, and lets RunUntil turn frames until the player
 * has come far enough, since it works on while frames pass.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Engine;
using Xunit;

namespace EngineTests;

public sealed class VideoTests : IDisposable
{
    private readonly List<string> _told = [];
    private readonly VideoPlayer _player = new();

    /// <summary>An address would mean another file by %41.</summary>
    private readonly string _film = Path.Combine(Path.GetTempPath(), $"film%41-{Environment.ProcessId}.avi");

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
        // Goes first, so that the player is done with the film before the file is deleted.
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
        // Waits for both events, as a failure has to be followed by an end for those who wait only
        // for that.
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
        // The file is really there, so a missing one cannot be the cause. The reason is compared
        // because other failures raise the same event.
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
        // Both films have 50 pictures of 64 x 36 at 25 a second, so the same numbers hold for
        // either.
        if (isOwn)
        {
            File.WriteAllBytes(_film, SampleFilm.Make());
        }
        else if (!MakeFilm())
        {
            Assert.Skip("ffmpeg is not installed.");
        }
        _player.Url = _film;
        _player.Prepare();
        RunUntil(() => _player.IsPrepared);
        Assert.Equal((50L, 25f, 64), (_player.FrameCount, _player.FrameRate, _player.Output!.Width));
        // Set before Play, which has to start there and not at 0. Pictures count from 0, so the
        // last of 50 is 49.
        _player.Frame = 40;
        _player.Play();
        RunUntil(() => !_player.Playing);
        Assert.Equal((49L, "prepared,started,ended"), (_player.Frame, string.Join(',', _told)));
        // After the end, Play begins again from the start: a picture between 0 and 40 would not
        // come up if it went on from 40.
        _player.Play();
        RunUntil(() => _player.Frame is > 0 and < 40);
    }

    [Fact]
    public void A_film_of_jpeg_pictures_shows_them_as_the_general_reader_does()
    {
        const int Width = 1280, Height = 720;
        byte[] opening = File.ReadAllBytes(Path.Combine(App.ContentFolder, "packages", "MV000001")), mark = [0xFF, 0xD8, 0xFF];
        // Searches from the middle for the first bytes of a JPEG. The 4 bytes before them are the
        // length of its chunk in the film.
        int start = opening.Length / 2 + opening.AsSpan(opening.Length / 2).IndexOf(mark);
        byte[] picture = opening[start..(start + BitConverter.ToInt32(opening, start - 4))];
        Host.Open("Tests", 640, 360, hidden: true);
        try
        {
            Texture expected = Texture.Decode(picture)!;
            File.WriteAllBytes(_film, SampleFilm.Make("JPEG", picture, Width, Height));
            _player.Url = _film;
            _player.Play();
            // Measures from the third picture on, so that opening the film does not count. Ten
            // pictures at 4 MB each would make 40 MB, far above the limit of 10.
            RunUntil(() => _player.Frame > 2);
            long before = GC.GetTotalAllocatedBytes();
            RunUntil(() => _player.Frame > 12);
            Assert.True(GC.GetTotalAllocatedBytes() - before < 10e6, "The general reader has read it, which makes 4 MB of garbage for each picture.");
            Assert.Equal((Width, Height), (_player.Output!.Width, _player.Output.Height));
            byte[] shown = Show(_player.Output), right = Show(expected);
            // Makes sure that the expected picture is not blank, as two blank ones would agree and
            // prove nothing.
            Assert.True(right.Distinct().Count() > 20);
            Assert.All(shown.Zip(right), static pair => Assert.InRange(pair.First, pair.Second - 6, pair.Second + 6));
        }
        finally
        {
            Scene.Clear();
            Host.Close();
        }

        static byte[] Show(Texture texture)
        {
            var camera = new SmallCamera();
            MeshRenderer square = SmallCamera.Square(new(0, 0, 10), 20, Colour.White);
            square.Own[0]!.MainTexture = texture;
            byte[] pixels = camera.Draw().Camera.Target!.Read();
            // Removed at once, so that it does not stand in the next drawing.
            Scene.DestroyNow(square.Node);
            return pixels;
        }
    }

    [Fact]
    public async Task A_film_whose_server_falls_silent_fails()
    {
        // Patience is static and would stay short for other tests, so it is put back even if this
        // one fails.
        TimeSpan before = VideoPlayer.Patience;
        // Port 0 lets the system choose a free one, which LocalEndpoint then tells.
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        try
        {
            VideoPlayer.Patience = TimeSpan.FromSeconds(2);
            _player.Url = $"http://{server.LocalEndpoint}/film.avi";
            _player.Play();
            using TcpClient asked = await server.AcceptTcpClientAsync(TestContext.Current.CancellationToken);
            // Promises 9000 bytes, sends the first 12 of an AVI and leaves the connection open, so
            // that only the player's patience can end the wait.
            asked.Client.Send("HTTP/1.1 200 OK\r\nContent-Length: 9000\r\n\r\nRIFF@\0\0\0AVI "u8);
            RunUntil(() => _told.Count == 2);
            Assert.Equal(["failed", "ended"], _told);
        }
        finally
        {
            VideoPlayer.Patience = before;
        }
    }

    private static void RunUntil(Func<bool> done)
    {
        // The pause gives work outside this thread real time to get on. The limit of 20 s goes by
        // the clock and not by the 0.02 s of each frame; a condition that already holds turns no
        // frame.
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
            // Any other exit code counts like a missing ffmpeg, and the test is skipped.
            return child.ExitCode == 0;
        }
        catch (System.ComponentModel.Win32Exception)
        {
            // Process.Start throws this if there is no ffmpeg to start.
            return false;
        }
    }
}
