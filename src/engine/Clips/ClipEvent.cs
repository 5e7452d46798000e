namespace Engine;

/// <summary>Calls a named operation on the player's node when a clip passes a time.</summary>
public class ClipEvent
{
    private object? _boxed;

    /// <summary>Seconds from the start of the clip.</summary>
    public float Time { get; set; }

    public string Operation { get; set; } = "";

    public int Number
    {
        get;
        set => (field, _boxed) = (value, null);
    }

    public object? Thing { get; set; }

    /// <summary>What an operation gets that takes a parameter of this type: the number, the thing, or the event itself.</summary>
    internal object? For(Type parameter) =>
        parameter == typeof(int) ? _boxed ??= Number : parameter.IsInstanceOfType(Thing) ? Thing : parameter.IsInstanceOfType(this) ? this : null;
}
