namespace Server;

/// <summary>By the numbers that the client knows.</summary>
public enum StorageResult
{
    Done = 1, Failed = 0, TooLittleMoney = -3, Worn = -4, TakesNoSuchItem = -11
}
