namespace Engine;

/// <summary>A rectangle by its lower left corner and size.</summary>
public readonly record struct RectF(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public bool Contains(float x, float y) => x >= X && x < Right && y >= Y && y < Top;
}
