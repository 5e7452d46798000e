namespace Server;

/// <summary>How a request about a gacha ends, by the numbers that the client knows.</summary>
public enum GachaResult
{
    Done = 0, Failed = -1, Unknown = -2, Fallen = -11, TooFewPoints = -100, Ended = -101, NoTicket = -102, NotOffered = -103, TooFewStars = -105,
    TooFewGachaPoints = -106, TakesNoGachaPoints = -107
}
