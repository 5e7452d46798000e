namespace Server;

/// <summary>By the numbers that the client knows.</summary>
public enum BoxResult
{
    Done = 1, Failed = 0, StillAtWork = -2, DrawFailed = -3, SoldOut = -4, TooLittleMoney = -6, Ended = -7, NotTradable = -13, Unknown = -104, Fallen = -106
}
