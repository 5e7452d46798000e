using System.Diagnostics;
using System.Runtime.InteropServices;
using Engine;
using SDL;

/// <summary>Plays into a file instead of a device.</summary>
public static class Recording
{
    /// <summary>Frames a second; each holds a sample for left and one for right.</summary>
    public const int Rate = 48_000;

    /// <summary>
    /// Runs the game's frames by the clock of the recording, which falls behind the real one on a busy machine. Something must play from
    /// the start.
    /// </summary>
    /// <param name="begin">Once the device is open.</param>
    /// <param name="eachFrame">Gets the seconds since then.</param>
    /// <returns>What would have come out of the speakers, left and right in turn.</returns>
    public static float[] Take(double seconds, Action begin, Action<double>? eachFrame = null)
    {
        string file = Path.GetTempFileName();
        (int width, int height) = (Screen.Width, Screen.Height);
        SDL3.SDL_SetHintWithPriority(SDL3.SDL_HINT_AUDIO_DRIVER, "disk", SDL_HintPriority.SDL_HINT_OVERRIDE); // the environment may name another one
        SDL3.SDL_SetHintWithPriority(SDL3.SDL_HINT_AUDIO_DISK_OUTPUT_FILE, file, SDL_HintPriority.SDL_HINT_OVERRIDE);
        // Takes twice as long, so a thread that a busy machine holds up is less likely to come too late
        SDL3.SDL_SetHintWithPriority(SDL3.SDL_HINT_AUDIO_DISK_TIMESCALE, "2", SDL_HintPriority.SDL_HINT_OVERRIDE);
        try
        {
            Host.Open("Sound", 64, 64, hidden: true);
            begin();
            double now = 0;
            for (var clock = Stopwatch.StartNew(); now < seconds; Thread.Sleep(10))
            {
                if (clock.Elapsed.TotalSeconds > seconds + 60)
                {
                    throw new TimeoutException("Nothing is recorded.");
                }
                double last = now;
                now = new FileInfo(file).Length / (2.0 * sizeof(float) * Rate);
                eachFrame?.Invoke(now);
                Host.Frame(now - last);
            }
            Host.Close();
            return MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(file)).ToArray();
        }
        finally
        {
            Host.Close();
            Screen.SetSize(width, height);
            SDL3.SDL_ResetHint(SDL3.SDL_HINT_AUDIO_DRIVER);
            File.Delete(file);
        }
    }
}
