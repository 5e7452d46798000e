namespace wrap;

/// <summary>Puts a picture among the player's own.</summary>
public static class ScreenShot
{
    /// <param name="fileName">Raw pixels, four bytes each, the bottom row first.</param>
    public static bool savePicture(string fileName, int width, int height) => JavaNativeInterface.saveScreenShot(fileName, width, height);
}
