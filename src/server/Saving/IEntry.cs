namespace Server;

/// <summary>An entry of a table. The world's file names it by its id alone, so that the table can change between two starts.</summary>
public interface IEntry<T, TId> where T : class, IEntry<T, TId> where TId : notnull
{
    static abstract IReadOnlyList<T> All { get; }

    /// <summary>No other entry has it, and it stays for good.</summary>
    TId Id { get; }
}
