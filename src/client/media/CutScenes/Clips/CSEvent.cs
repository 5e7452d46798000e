namespace cutscene;

/// <summary>An event in the timeline of a cut-scene. It does nothing by itself: the player of the cut-scene hooks in what it means.</summary>
/// <typeparam name="T">The event's own type, so that each kind has hooks of its own.</typeparam>
public abstract class CSEvent<T> : SequenceEvent where T : CSEvent<T>
{
    public static Action<T>? delegateFireEvent { get; private set; }

    /// <summary>Gets the seconds since the event began.</summary>
    public static Action<T, float>? delegateProcessEvent { get; private set; }

    /// <summary>Without arguments nobody listens any more.</summary>
    public static void setDelegate(Action<T>? fire = null, Action<T, float>? process = null) => (delegateFireEvent, delegateProcessEvent) = (fire, process);

    protected override void Fire()
    {
        if (Affected.Live())
        {
            delegateFireEvent?.Invoke((T)this);
        }
    }

    protected override void Process(float time)
    {
        if (Affected.Live())
        {
            delegateProcessEvent?.Invoke((T)this, time);
        }
    }
}
