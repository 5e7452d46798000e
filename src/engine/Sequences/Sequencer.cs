namespace Engine;

/// <summary>Plays a cut-scene: the tracks and events on the nodes below its own.</summary>
public sealed class Sequencer : Behaviour
{
    public bool Playing => NotBuilt.Yet<bool>();

    /// <summary>Seconds from the start.</summary>
    public float Time { get; set; }

    public float Duration { get; set; }

    /// <summary>Goes on from the current time.</summary>
    public void Play() => NotBuilt.Yet();

    public void Pause() => NotBuilt.Yet();

    /// <summary>Ends it and goes back to the start.</summary>
    public void Stop() => NotBuilt.Yet();
}
