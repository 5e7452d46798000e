namespace Engine;

/// <summary>Values that win over those of the material, for one renderer. <see cref="Renderer.Override"/> copies them.</summary>
public sealed class Overrides : PropertyValues
{
    public void Clear() => ClearValues();

    internal void Take(Overrides other) => CopyValues(other);
}
