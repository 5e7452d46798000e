namespace yxMobile;

/// <summary>
/// A finger, or the mouse in its place. Places are pixels from the lower left corner; those called "calc" are whole units of the
/// virtual screen.
/// </summary>
public struct PointInfo
{
    public const float DRAG_THRESHOLD_FOR_CALC_POS = 150;

    internal static readonly PointInfo Cleared = new() { phase = TouchPhase.Stationary, id = InputPoller.InvalidTouchID };

    /// <summary>It is down.</summary>
    public bool isBegan;

    public Vector2 prevPosition, position, calcPosition, deltaPosition, calcDeltaPos;
    public TouchPhase phase;

    /// <summary>Movement of this frame; the mouse wheel shows here as two fingers that part.</summary>
    public Vector2 deltaPositionNative;

    public int id;
    public Vector2 startPosition;

    // Milliseconds of the client's clock.
    public long downTime, upTime, prevMoveTime, nowTime, deltaTime, totalTime;

    public Vector2 totalMove, calcTotalMove;

    /// <summary>The mouse button that holds the point; none for a finger.</summary>
    public KeyCode keyCode;

    internal void Begin(Vector2 at, long now)
    {
        prevPosition = startPosition = at;
        downTime = prevMoveTime = now;
        isBegan = true;
    }

    /// <summary>What follows from the place and the times that are known by now.</summary>
    internal void MoveTo(Vector2 at, TouchPhase nowPhase, long now)
    {
        position = at;
        calcPosition = ToVirtual(at);
        deltaPosition = at - prevPosition;
        calcDeltaPos = ToVirtual(deltaPosition);
        phase = nowPhase;
        nowTime = now;
        deltaTime = now - prevMoveTime;
        totalTime = now - downTime;
        totalMove = at - startPosition;
        calcTotalMove = ToVirtual(totalMove);
    }

    private static Vector2 ToVirtual(Vector2 v) => new(
        MathF.Truncate(v.X * LayoutObject.VirtualScrWidth / LayoutObject.ScreenWidth),
        MathF.Truncate(v.Y * LayoutObject.VirtualScrHeight / LayoutObject.ScreenHeight));
}
