using System.IO.Compression;
using System.Text;

namespace ContentBuilder.Core;

/// <summary>The assets of one resource id, in the order of adding.</summary>
public sealed class ContentPackage
{
    // Zip knows no earlier time. One time for all, so that equal content gives equal bytes.
    private static readonly DateTimeOffset s_time = new(1980, 1, 1, 0, 0, 0, TimeSpan.Zero);
    private readonly List<ContentFile> _files = [];

    internal ContentPackage(string id) => Id = id;

    public string Id { get; }
    public IReadOnlyList<ContentFile> Files => _files;

    /// <param name="path">With extension, which decides what the loader makes of it.</param>
    /// <param name="name">The asset's short name; by default the file name without extension.</param>
    /// <param name="options">An object whose properties go into the index, such as <c>new { readable = true }</c>.</param>
    /// <returns>This package.</returns>
    public ContentPackage Add(string path, byte[] bytes, string? name = null, object? options = null) =>
        Add(new ContentFile(path, bytes, name, options));

    public ContentPackage Add(string path, string text, string? name = null, object? options = null) =>
        Add(path, Encoding.UTF8.GetBytes(text), name, options);

    internal ContentPackage Add(ContentFile file)
    {
        if (_files.Exists(f => f.Path == file.Path))
        {
            throw new ContentException($"Package {Id} got \"{file.Path}\" twice.");
        }
        _files.Add(file);
        return this;
    }

    internal static byte[] IndexOf(IEnumerable<ContentFile> files) => Encoding.UTF8.GetBytes(
        "{\"assets\":[\n" + string.Join(",\n", files.Select(static f => f.Index.ToJsonString(ContentOutput.Plain))) + "\n]}\n");

    /// <summary>Signature, version, eight zero bytes, zip. The zip counts its places from the start of the file, header included.</summary>
    internal byte[] ToBytes()
    {
        using var stream = new MemoryStream();
        stream.Write([.. "GAMEPAK"u8, 1, 0, 0, 0, 0, 0, 0, 0, 0]);
        using (var zip = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true))
        {
            Write(zip, "index.json", IndexOf(_files));
            foreach (ContentFile file in _files)
            {
                Write(zip, file.Path, file.Bytes);
            }
        }
        return stream.ToArray();
    }

    private static void Write(ZipArchive zip, string path, byte[] bytes)
    {
        bool packed = Path.GetExtension(path) is ".png" or ".ogg";
        ZipArchiveEntry entry = zip.CreateEntry(path, packed ? CompressionLevel.NoCompression : CompressionLevel.Optimal);
        entry.LastWriteTime = s_time;
        using Stream to = entry.Open();
        to.Write(bytes);
    }
}
