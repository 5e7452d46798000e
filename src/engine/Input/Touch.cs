namespace Engine;

public enum TouchPhase
{
    Began, Moved, Stationary, Ended, Cancelled
}

/// <summary>One finger in this frame.</summary>
/// <param name="Position">Pixels from the lower left corner.</param>
/// <param name="Move">Since the last frame.</param>
public readonly record struct Touch(int Id, Vector2 Position, Vector2 Move, TouchPhase Phase);
