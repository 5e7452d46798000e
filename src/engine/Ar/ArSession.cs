namespace Engine;

/// <summary>The world seen through the device's camera. No device that the client runs on offers it; a scene can bring a made-up one.</summary>
public static class ArSession
{
    /// <summary>Null where there is none.</summary>
    public static IArService? Service { get; set; }

    public static ArState State => Service?.State ?? ArState.Unsupported;
}
