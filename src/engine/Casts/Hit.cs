namespace Engine;

/// <summary>Where a cast met a collider. Texture coordinates are zero for boxes and balls.</summary>
public struct Hit
{
    public Vector3 Point;
    public Vector3 Normal;
    public float Distance;
    public Vector2 Uv;
    public Vector2 Uv2;
    public Collider Collider;
}
