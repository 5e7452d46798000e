namespace Server;

/// <summary>How a play is paid, by the numbers that the client knows.</summary>
public enum GachaPlayMode
{
    One = 1, Bulk, Ticket, FirstFree, SecondHalf, Lottery, GachaPoints
}
