namespace yxMobile;

/// <summary>A finger, or the mouse in its place. Places are pixels from the lower left corner.</summary>
public struct PointInfo
{
    public const float DRAG_THRESHOLD_FOR_CALC_POS = 150;

    internal static readonly PointInfo Cleared = new() { phase = TouchPhase.Stationary, id = InputPoller.InvalidTouchID };

    /// <summary>It is down.</summary>
    public bool isBegan;

    public Vector2 prevPosition, position, deltaPosition;
    public TouchPhase phase;

    /// <summary>Movement of this frame; the mouse wheel shows here as two fingers that part.</summary>
    public Vector2 deltaPositionNative;

    public int id;
    public Vector2 startPosition;

    /// <summary>The mouse button that holds the point; none for a finger.</summary>
    public KeyCode keyCode;

    /// <summary>In this frame the point is half of a pinch that the mouse wheel makes.</summary>
    public bool isWheel;

    internal void Begin(Vector2 at)
    {
        prevPosition = startPosition = at;
        isBegan = true;
    }

    /// <summary>What follows from the place and the times that are known by now.</summary>
    internal void MoveTo(Vector2 at, TouchPhase nowPhase)
    {
        position = at;
        deltaPosition = at - prevPosition;
        phase = nowPhase;
    }
}
