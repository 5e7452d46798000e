/*
 * Resolves an asset's path below one root, then copies the file into the caller's array or maps
 * it; both ways pass the same check.
 */
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>Plain files below a folder. Nothing outside it can be reached.</summary>
internal sealed class FolderFiles(string folder) : IAssetFiles
{
    /// <summary>
    /// The separator at the end keeps out neighbours: "/game/builtin2/x" does not begin with
    /// "/game/builtin/".
    /// </summary>
    private readonly string _root = Path.GetFullPath(folder) + Path.DirectorySeparatorChar;

    public ArraySegment<byte> Read(string path, Func<int, byte[]> room)
    {
        using SafeFileHandle file = File.OpenHandle(Find(path));
        int length = checked((int)RandomAccess.GetLength(file)), read = 0;
        byte[] bytes = room(length);
        // Starts at 1 only to enter the loop; a read of 0 bytes means the file ended early.
        for (int got = 1; got > 0 && read < length; read += got)
        {
            got = RandomAccess.Read(file, bytes.AsSpan(read..length), read);
        }
        return read == length ? new(bytes, 0, length) : throw new InvalidDataException("It became shorter.");
    }

    public LastingBytes Keep(string path) => LastingBytes.OfFile(Find(path));

    private string Find(string path)
    {
        string full = Path.GetFullPath(Path.Combine(_root, path));
        return full.StartsWith(_root, StringComparison.Ordinal) && File.Exists(full) ? full : throw new InvalidDataException("There is no such file.");
    }
}
