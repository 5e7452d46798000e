namespace Engine;

/// <summary>Something that happens at a time of the <see cref="Sequencer"/> above it.</summary>
public abstract class SequenceEvent : Behaviour
{
    /// <summary>Seconds from the start of the sequence.</summary>
    public float FireTime { get; set; }

    /// <summary>Seconds; 0 for a moment. May change while it runs.</summary>
    public float Length { get; set; }

    /// <summary>The node that it is about: that of the nearest track above, until it is set.</summary>
    public Node? Affected
    {
        get => field ?? Node.GetAbove<SequenceTrack>()?.Affected;
        set;
    }

    internal SequenceStage Stage { get; set; }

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

    /// <summary>The sequence was stopped after this had fired.</summary>
    protected internal virtual void Stop()
    {
    }

    /// <summary>The sequence went back to before this had fired.</summary>
    protected internal virtual void Undo()
    {
    }

    protected internal override void Copied() => Stage = SequenceStage.Waiting;
}
