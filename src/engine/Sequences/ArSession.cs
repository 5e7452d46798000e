namespace Engine;

/// <summary>The world seen through the device's camera. No device that the client runs on offers it.</summary>
public static class ArSession
{
    public static ArState State => ArState.Unsupported;
}
