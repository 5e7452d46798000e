namespace Engine;

public sealed class NodeCurve
{
    /// <summary>As in <see cref="Clip.Animate"/>: "LocalPosition.x", "LocalEuler.y", "Active", "Camera.Fov".</summary>
    public string Property { get; set; } = "";

    public Curve Curve { get; set; } = new();
}
