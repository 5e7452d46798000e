/*
 * Runs the clipboard class against a real X server, in the roles of two programs that share one
 * display. xUnit makes a new instance for each test, so the constructor and Dispose give every
 * test its own Xvfb and a clipboard that nobody has filled. A copy reaches the other program only
 * after some time, so reads across programs go through Await, while a program's own copy is read
 * back at once.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.Text;
using Engine;
using Xunit;

namespace EngineTests;

/// <summary>Two programs that copy and paste, on an X server without a monitor.</summary>
public sealed class X11ClipboardTests : IDisposable
{
    private readonly Process? _server;
    private readonly string _display = "";

    public X11ClipboardTests()
    {
        try
        {
            // With "-displayfd 1" the server picks a free display and writes its number to
            // standard output once it is ready, so ReadLine both waits for the start and gives the
            // name: 99 becomes ":99".
            _server = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-nolisten", "tcp"]) { RedirectStandardOutput = true, RedirectStandardError = true });
            _display = ":" + _server!.StandardOutput.ReadLine();
        }
        catch (Win32Exception)
        {
            Assert.Skip("Xvfb is not installed.");
        }
    }

    public void Dispose()
    {
        _server?.Kill();
        _server?.Dispose();
    }

    [Fact]
    public void The_last_copy_counts_wherever_it_was_made()
    {
        var ours = new X11Clipboard(_display);
        var theirs = new X11Clipboard(_display);
        Assert.Equal("", ours.Text);
        // Each of these letters takes two bytes in UTF-8, so the text is 400,000 bytes long.
        string large = new('ż', 200_000);
        for (int i = 0; i < 20; i++)
        {
            ours.Text = "first";
            ours.Text = large;
            Assert.Equal(large, ours.Text);
            Await(large, theirs);
            theirs.Text = $"theirs {i}";
            Await($"theirs {i}", ours);
        }
    }

    [Fact]
    public void What_a_text_does_not_have_is_refused_at_once()
    {
        var ours = new X11Clipboard(_display) { Text = "hello" };
        Await("hello", new X11Clipboard(_display));
        using var asker = new X11ClipboardReader(_display);
        for (int i = 0; i < 20; i++)
        {
            Assert.Null(asker.Ask("text/html", Encoding.UTF8)); // waiting for a single answer would use up the asker's patience
        }
        // A timestamp is one 32-bit number. Latin1 turns each byte into one character, so the
        // length counts bytes.
        Assert.Equal(4, asker.Ask("TIMESTAMP", Encoding.Latin1)?.Length);
        Assert.Equal("hello", asker.Ask("text/plain", Encoding.UTF8));
        Assert.Equal("hello", ours.Text);
    }

    [Fact]
    public void A_program_that_hangs_is_waited_for_once()
    {
        Process hanging;
        try
        {
            // "-quiet" keeps xclip in the foreground, so the process started here is the one that
            // owns the selection and can be stopped by its Id.
            hanging = Process.Start(new ProcessStartInfo("xclip", ["-quiet", "-selection", "clipboard", "-display", _display]) { RedirectStandardInput = true, RedirectStandardError = true })!;
        }
        catch (Win32Exception)
        {
            Assert.Skip("xclip is not installed.");
            return;
        }
        using (hanging)
        {
            // xclip reads to the end of its input before it offers the text, so the input has to
            // be closed.
            hanging.StandardInput.Write("theirs");
            hanging.StandardInput.Close();
            var ours = new X11Clipboard(_display);
            Await("theirs", ours);
            // A stopped process keeps its connection and its selection but answers nothing.
            Process.Start("kill", ["-STOP", $"{hanging.Id}"]).WaitForExit();
            long start = Stopwatch.GetTimestamp();
            for (int i = 0; i < 100; i++)
            {
                Assert.Equal("", ours.Text);
            }
            Assert.InRange(Stopwatch.GetElapsedTime(start).TotalSeconds, 0, 20); // not a second for each
            hanging.Kill();
        }
    }

    /// <summary>The other program has to hear of the copy first.</summary>
    private static void Await(string text, X11Clipboard reader)
    {
        // The result can be dropped: after a timeout the assertion reads once more and reports the
        // text it found.
        SpinWait.SpinUntil(() => reader.Text == text, 5000);
        Assert.Equal(text, reader.Text);
    }
}
