namespace Engine;

/// <summary>What the scene's light asks of every surface of a pass.</summary>
internal struct DrawLight
{
    /// <summary>W: the most that it covers.</summary>
    public Vector4 Fog;

    /// <summary>Start, 1 / length, mode, density.</summary>
    public Vector4 FogRange;
}
