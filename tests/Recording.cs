using System.Diagnostics;
using System.Runtime.InteropServices;
using Engine;
using SDL;

/// <summary>What would come out of the speakers: left and right in turn, written to a file instead of a device.</summary>
public sealed class Recording
{
    public const int Rate = 48_000;

    private readonly float[] _samples;

    private Recording(float[] samples) => _samples = samples;

    /// <summary>Seconds.</summary>
    public double Length => _samples.Length / 2.0 / Rate;

    /// <summary>Runs frames in real time.</summary>
    /// <param name="begin">When the sound is on.</param>
    /// <param name="eachFrame">Gets the seconds since then.</param>
    public static Recording Take(double seconds, Action begin, Action<double>? eachFrame = null)
    {
        string file = Path.GetTempFileName();
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "disk"u8);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DISK_OUTPUT_FILE, file);
        try
        {
            Host.Open("Sound", hidden: true);
            begin();
            for (var clock = Stopwatch.StartNew(); clock.Elapsed.TotalSeconds < seconds; Thread.Sleep(5))
            {
                eachFrame?.Invoke(clock.Elapsed.TotalSeconds);
                Host.Frame(0.01);
            }
            Host.Close();
            return new(MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(file)).ToArray());
        }
        finally
        {
            Host.Close();
            SDL3.SDL_ResetHint(SDL3.SDL_HINT_AUDIO_DRIVER);
            File.Delete(file);
        }
    }
}
