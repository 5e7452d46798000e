namespace Engine;

/// <summary>Values that all things in one draw call share.</summary>
internal readonly record struct SurfaceValues
{
    public bool OwnFog { get; init; }
    public Vector4 Fog { get; init; }
    public float FogNear { get; init; }
    public float FogFar { get; init; }
    public float Cutoff { get; init; }
    public float Soft { get; init; }
    public float FadeEnd { get; init; }
    public int Culling { get; init; }
    public Vector4 ClipRange { get; init; }
    public Vector4 ClipArgs { get; init; }

    /// <summary>Colour and opacity of the glow around it.</summary>
    public Vector4 Outline { get; init; }

    /// <summary>How far the glow reaches along each axis.</summary>
    public Vector4 OutlineScale { get; init; }
}
