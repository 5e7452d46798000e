namespace yxMobile;

/// <summary>A finger or the mouse on the screen.</summary>
public partial struct PointInfo
{
    /// <summary>It is down.</summary>
    public bool isBegan;

    /// <summary>Pixels.</summary>
    public Vector2 prevPosition, position;
}
