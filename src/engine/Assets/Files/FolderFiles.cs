namespace Engine;

/// <summary>Plain files below a folder. Nothing outside it can be reached.</summary>
internal sealed class FolderFiles(string folder) : IAssetFiles
{
    private readonly string _root = Path.GetFullPath(folder) + Path.DirectorySeparatorChar;

    public byte[] Read(string path) => File.ReadAllBytes(Find(path));

    public LastingBytes Keep(string path) => LastingBytes.OfFile(Find(path));

    private string Find(string path)
    {
        string full = Path.GetFullPath(Path.Combine(_root, path));
        return full.StartsWith(_root, StringComparison.Ordinal) && File.Exists(full) ? full : throw new InvalidDataException("There is no such file.");
    }
}
