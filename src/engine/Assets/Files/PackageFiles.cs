using System.IO.Compression;

namespace Engine;

/// <summary>The files inside a package in memory: a header of 16 bytes, then a zip that counts its places from the start of the header.</summary>
/// <remarks>A package comes from outside. No size that it claims is believed, and it cannot unpack to more than a game needs.</remarks>
internal sealed class PackageFiles : IAssetFiles
{
    private const byte Version = 1;
    private const long MostBytes = 1L << 30;

    /// <summary>No zip can pack tighter than this; a file that claims to is a trap.</summary>
    private const long TightestPacking = 1040;

    private readonly byte[] _package;
    private readonly Lock _oneAtATime = new();

    /// <summary>Bytes that its files have become since it was opened.</summary>
    private long _claimed;

    /// <summary>Null while nobody reads.</summary>
    private Dictionary<string, ZipArchiveEntry>? _entries;

    public PackageFiles(byte[] package)
    {
        if (!IsPackage(package) || package.Length < 16 || package[7] != Version)
        {
            throw new InvalidDataException("It does not begin as a package does.");
        }
        _package = package;
    }

    /// <summary>Whether bytes begin with the seven letters of a package.</summary>
    public static bool IsPackage(ReadOnlySpan<byte> bytes) => bytes.StartsWith("GAMEPAK"u8);

    public ArraySegment<byte> Read(string path, Func<int, byte[]> room)
    {
        ZipArchiveEntry? entry;
        ArraySegment<byte> bytes;
        lock (_oneAtATime)
        {
            if (!(_entries ??= List()).TryGetValue(path, out entry))
            {
                throw new InvalidDataException("There is no such file.");
            }
            Claim(entry.Length);
            int length = checked((int)entry.Length);
            bytes = new(room(length), 0, length);
            using Stream stream = entry.Open();
            stream.ReadExactly(bytes);
            if (stream.ReadByte() >= 0)
            {
                throw new InvalidDataException("It is longer than it says.");
            }
        }
        return Crc32.Of(bytes) == entry.Crc32 ? bytes : throw new InvalidDataException("Its checksum is wrong.");
    }

    public LastingBytes Keep(string path) => throw new InvalidDataException("Only the game's own files may be of this kind.");

    public void Claim(long bytes)
    {
        if (Interlocked.Add(ref _claimed, bytes) > MostBytes)
        {
            throw new InvalidDataException("The package becomes larger than a game needs.");
        }
    }

    /// <summary>Forgets the zip's directory, which is many small objects. A later <see cref="Read"/> makes it anew.</summary>
    public void Close()
    {
        lock (_oneAtATime)
        {
            _entries = null;
            _claimed = 0;
        }
    }

    private Dictionary<string, ZipArchiveEntry> List()
    {
#pragma warning disable CA2000 // It holds nothing but memory, and is needed as long as its entries are.
        var zip = new ZipArchive(new MemoryStream(_package, writable: false), ZipArchiveMode.Read);
#pragma warning restore CA2000
        Dictionary<string, ZipArchiveEntry> entries = [];
        long total = 0;
        foreach (ZipArchiveEntry entry in zip.Entries)
        {
            total += entry.Length;
            if (entry.Length < 0 || total > MostBytes || entry.Length > entry.CompressedLength * TightestPacking + 64)
            {
                throw new InvalidDataException("It claims to be larger than it can be.");
            }
            entries.TryAdd(entry.FullName, entry);
        }
        return entries;
    }
}
