namespace yxMobile;

/// <summary>What the player's hands ask for in one frame.</summary>
public struct SteeringInput
{
    /// <summary>The turn of the camera or the character; 1 is 120 degrees.</summary>
    public float camRot;

    /// <summary>The zoom: how much nearer the camera comes.</summary>
    public float zoomming;

    /// <summary>The change of the camera's pitch in degrees.</summary>
    public float sliding;

    public bool on_up, on_down, on_side_l, on_side_r;

    public readonly bool on_up_down => on_up || on_down;
}
