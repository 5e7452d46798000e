namespace Engine;

/// <summary>What a film is, before it plays.</summary>
internal sealed record VideoInfo(int Width, int Height, float FrameRate, double Seconds, bool HasSound)
{
    public long Frames => (long)Math.Round(Seconds * FrameRate);
}
