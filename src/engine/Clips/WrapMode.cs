namespace Engine;

/// <summary>What a clip does at its end.</summary>
public enum WrapMode
{
    /// <summary>Ends and goes back to the start.</summary>
    Once,
    Loop,

    /// <summary>Keeps the last pose and goes on playing, with its time at the length.</summary>
    ClampForever,
}
