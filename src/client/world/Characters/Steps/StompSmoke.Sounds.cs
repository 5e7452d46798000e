namespace gameMainParts;

/// <summary>No two steps sound alike. Those of others are soft and few, and never fall on the same instant, where they would add up to a thump.</summary>
public sealed partial class StompSmoke
{
    /// <summary>Of 1: pitch up and down, volume down.</summary>
    private const float PitchRange = 0.06f, VolumeRange = 0.2f;

    private const float OthersVolume = 0.45f;

    /// <summary>Seconds.</summary>
    private const float OthersLongestDelay = 0.05f;

    /// <summary>When each of the others' steps that are heard now ends, in real time.</summary>
    private static readonly double[] s_othersEnd = new double[4];

    private void PlayStep(SoundSource? step)
    {
        if (step?.Clip is not { } clip)
        {
            return;
        }
        float volume = 1 - VolumeRange * Random.Shared.NextSingle(), delay = 0;
        if (Game.m_myCharacter?.getEngineObject() != Node)
        {
            int free = Array.FindIndex(s_othersEnd, static end => end <= FrameTime.RealNow);
            if (free < 0 || Camera.Main is { } ears && Vector3.DistanceSquared(ears.Node.Position, Node.Position) > HearingDistance * HearingDistance)
            {
                return;
            }
            volume *= OthersVolume;
            delay = OthersLongestDelay * Random.Shared.NextSingle();
            s_othersEnd[free] = FrameTime.RealNow + delay + clip.Length;
        }
        step.Volume = volume * Options.getSeVolume() / 100;
        step.Pitch = 1 + PitchRange * (2 * Random.Shared.NextSingle() - 1);
        step.PlayAfter(delay);
    }
}
