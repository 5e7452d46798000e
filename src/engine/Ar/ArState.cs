namespace Engine;

/// <summary>How far a device is with showing the world through its own camera.</summary>
public enum ArState
{
    None, Unsupported, CheckingAvailability, NeedsInstall, Installing, Ready, SessionInitializing, SessionTracking
}
