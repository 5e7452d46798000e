namespace Engine;

/// <summary>Which road to the network there is.</summary>
public enum Reachability
{
    None, Carrier, LocalNetwork
}
