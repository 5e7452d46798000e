namespace Engine;

/// <summary>Something that happens at a time of a <see cref="Sequencer"/> above it.</summary>
public abstract class SequenceEvent : Behaviour
{
    /// <summary>Seconds from the start of the sequence.</summary>
    public float FireTime { get; set; }

    /// <summary>Seconds; 0 for a moment.</summary>
    public float Length { get; set; }

    /// <summary>The node that the event's track is about.</summary>
    public Node? Affected { get; set; }

    protected internal virtual void Fire()
    {
    }

    /// <param name="time">Seconds since <see cref="FireTime"/>.</param>
    protected internal virtual void Process(float time)
    {
    }

    protected internal virtual void End()
    {
    }

    /// <summary>The sequence was stopped.</summary>
    protected internal virtual void Stop()
    {
    }

    /// <summary>The sequence went back to before the event.</summary>
    protected internal virtual void Undo()
    {
    }
}
