namespace Engine;

public enum ScreenOrientation
{
    Unknown, Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight,

    /// <summary>Only as a wish: whichever of the allowed ones the device is held in.</summary>
    AutoRotation
}
