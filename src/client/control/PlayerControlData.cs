/*
 * Owns the follow camera, created once per instance, which the steering modes turn and zoom.
 */
namespace yxMobile;

/// <summary>How the player steers.</summary>
public sealed partial class PlayerControlData
{
    public CameraControlData FollowCamera { get; } = new();

    public void addTouchCheckMessage(ITouchCheckMessage receiver) => NotBuilt.Yet();
}
