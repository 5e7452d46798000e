namespace Engine;

/// <summary>Calls a named operation on the player's node when a clip passes a time.</summary>
public sealed class ClipEvent
{
    /// <summary>Seconds from the start of the clip.</summary>
    public float Time { get; set; }

    public string Operation { get; set; } = "";

    public int Number { get; set; }

    public object? Thing { get; set; }
}
