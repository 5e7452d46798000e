namespace Server;

/// <summary>How a request about a gacha ends, by the numbers that the client knows.</summary>
public enum GachaResult
{
    Done = 0, Failed = -1, Unknown = -2, Ended = -8, Fallen = -11, TooFewPoints = -100, Expired = -101, NoTicket = -102, NotOffered = -103, Used = -104,
    TooFewStars = -105, TooFewGachaPoints = -106, TakesNoGachaPoints = -107
}
