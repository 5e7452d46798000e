namespace Engine;

public enum ScreenOrientation
{
    Unknown, Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight
}
