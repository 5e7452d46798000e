namespace Server;

/// <summary>What a client must know of a file before it asks for it.</summary>
/// <param name="Hash">MD5.</param>
/// <param name="Size">Bytes.</param>
public sealed record ServedFile(string Id, byte[] Hash, int Size)
{
    /// <returns>Those of the files that are there.</returns>
    public static ServedFile[] Of(IEnumerable<string> ids) =>
        [.. ids.Select(static id => Packages.Look(id) is var (hash, size) ? new ServedFile(id, hash, size) : null).OfType<ServedFile>()];
}
