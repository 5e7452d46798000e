namespace Engine;

/// <summary>How a sound fades with the distance.</summary>
public enum RollOff
{
    Linear, Curve
}
