namespace Server;

/// <summary>By the numbers that the client knows.</summary>
public enum GachaType
{
    DressUp, Special, Lottery
}
