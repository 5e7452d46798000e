namespace Server;

/// <summary>How a request to the smith went, by the numbers that the client knows.</summary>
public enum ForgeResult
{
    Done = 0, NoItem = -2, HighestLevel = -3, WrongPrice = -4, TooPoor = -5, TooMany = -7, WrongExp = -8, Failed = -9, NotPossible = -10
}
