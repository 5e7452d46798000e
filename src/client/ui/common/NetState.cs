namespace yxMobile;

/// <summary>Whether the network can be reached.</summary>
public static class NetState
{
    /// <summary>Testers cut the network with it.</summary>
    public static bool DEBUG_NOT_REACHABLE { get; set; }

    public static bool isReachable => !DEBUG_NOT_REACHABLE && Device.Reachability != Reachability.None;
}
