namespace ScreenShot;

/// <summary>Takes the picture that both photo modes save: the finished frame, as the player sees it. Main thread, at the end of a frame.</summary>
public static class ScreenCapture
{
    private const string FileName = "snapdata";
    private const int BytesPerPixel = 4;

    /// <summary>The raw pixels of the last capture; each one overwrites it.</summary>
    public static string FilePath => Path.GetFullPath(Device.IsPhone
        ? Path.Combine(App.CacheFolder, FileName)
        : Path.Combine(App.DataFolder, "..", FileName));

    private static Care s_usualCare;

    /// <summary>For the frame that is about to be drawn: a picture that is kept has all its pixels, also where the game goes without some to keep up.</summary>
    public static void Prepare()
    {
        RemoveTouchEffects();
        FrameLoop.Draws = true;
        s_usualCare = Pace.Care;
        Pace.Care = s_usualCare == Care.Swift ? Care.Plain : s_usualCare;
    }

    /// <summary>After <see cref="Prepare"/>, at the end of the same frame.</summary>
    /// <returns>True when the picture is among the player's own.</returns>
    public static bool Capture()
    {
        Pace.Care = s_usualCare;
        return Save(Host.ReadScreen(), Screen.Width, Screen.Height);
    }

    /// <summary>What the capture must not show, and what is still moving away.</summary>
    public static void RemoveTouchEffects() => TouchEffectController.Current?.RemoveRipples();

    /// <param name="pixels">Red, green, blue and any fourth byte; the bottom row first.</param>
    public static bool Save(byte[] pixels, int width, int height)
    {
        for (int i = BytesPerPixel - 1; i < pixels.Length; i += BytesPerPixel)
        {
            pixels[i] = byte.MaxValue;
        }
        string path = FilePath;
        try
        {
            File.WriteAllBytes(path, pixels);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Engine.Log.Warning($"The picture cannot be written: {e.Message}");
            return false;
        }
        Game.m_userActionLog
            .addUserActionLog(UserActionLog.ActionType.SCREENSHOT, 0, 0, 0, "ScreenShot");
        Engine.Log.Debug($"ScreenShot : {path}");
        return wrap.ScreenShot.savePicture(path, width, height);
    }
}
