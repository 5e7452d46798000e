namespace Engine;

/// <summary>A motion: values over time for nodes that are found by path or name below a player.</summary>
public sealed class Clip : EngineObject
{
    /// <summary>Seconds.</summary>
    public float Length { get; set; }

    public float FrameRate { get; set; } = 30;

    public WrapMode Wrap { get; set; }

    public List<ClipEvent> Events { get; } = [];

    /// <summary>The poses that came from a model file.</summary>
    internal Motion? Motion { get; init; }

    internal List<ClipCurve> Curves { get; } = [];

    /// <summary>Moves a value of a node or of one of its components.</summary>
    /// <param name="path">Below the player's node; empty for the node itself.</param>
    /// <param name="property">
    /// "LocalPosition.x", "LocalEuler.y", "LocalScale.z", "Active", or "Type.Property" of a component; "Type.Property.a" is a part of a
    /// colour or vector.
    /// </param>
    public void Animate(string path, string property, Curve curve)
    {
        Curves.Add(new(path, property, curve));
        Length = Math.Max(Length, curve.Length);
    }
}
