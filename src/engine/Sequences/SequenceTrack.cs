namespace Engine;

/// <summary>Something that follows the time of the <see cref="Sequencer"/> above it.</summary>
public abstract class SequenceTrack : Component
{
    /// <summary>What the track, and the events on its node and below, are about.</summary>
    public Node? Affected { get; set; }

    /// <summary>Seconds from the start of the sequence to the track's end.</summary>
    protected internal abstract float Length { get; }

    protected internal abstract void Show(float time);
}
