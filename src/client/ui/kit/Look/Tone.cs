namespace Kit;

/// <summary>What a text means. Its colour follows from that and from its ground: see <see cref="Tones"/>.</summary>
public enum Tone
{
    Main, Second, Disabled, Title, Good, Bad, Link
}
