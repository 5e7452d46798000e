using System.Diagnostics;
using static SDL.SDL3;

namespace Engine;

/// <summary>Holds the loop to <see cref="FrameTime.TargetRate"/>. Vertical sync does the last bit of the waiting where there is one.</summary>
internal sealed class FrameLimiter
{
    private const int PausedRate = 10;
    private long _next, _last = Stopwatch.GetTimestamp();
    private int _interval = -1;
    private bool _hasSync;

    /// <summary>Waits until the next frame is due.</summary>
    /// <returns>Real seconds since the last call.</returns>
    public double Wait()
    {
        int target = App.IsPaused ? PausedRate : FrameTime.TargetRate;
        bool isSynced = FollowScreen(target);
        long now = Stopwatch.GetTimestamp();
        if (target > 0)
        {
            long period = Stopwatch.Frequency / target;
            // From the planned time, not from now: small delays do not add up. After a long one at most one frame is made up for.
            _next = Math.Max(_next + period, now - period);
            double left = (_next - now) / (double)Stopwatch.Frequency;
            if (isSynced)
            {
                left -= 0.1 / target;
            }
            if (left > 0)
            {
                SDL_DelayPrecise((ulong)(left * 1e9));
                now = Stopwatch.GetTimestamp();
            }
        }
        double seconds = (now - _last) / (double)Stopwatch.Frequency;
        _last = now;
        return seconds;
    }

    /// <summary>Sets vertical sync: a frame for each refresh of the screen, or for every second, third or fourth when that gives the target rate.</summary>
    /// <returns>True when vertical sync alone then gives the target rate.</returns>
    private bool FollowScreen(int target)
    {
        float parts = target > 0 ? Device.RefreshRate / target : 0;
        int whole = (int)MathF.Round(parts);
        bool fits = whole is >= 1 and <= 4 && Math.Abs(parts - whole) < 0.05f;
        int interval = target < 0 ? 0 : fits ? whole : 1;
        if (interval != _interval)
        {
            _interval = interval;
            _hasSync = SDL_GL_SetSwapInterval(interval) && interval > 0;
        }
        return fits && _hasSync;
    }
}
