/*
 * Collects files in memory together with one JSON index entry for each, then writes them out as
 * package bytes (a fixed head followed by a zip) or as loose files in a folder.
 */
using System.IO.Compression;
using System.Text;
using System.Text.Json;

namespace EngineTests.Assets;

/// <summary>Writes small packages for the tests.</summary>
internal sealed class PackageBytes
{
    private readonly List<(string Path, byte[] Bytes)> _files = [];
    private readonly List<string> _index = [];

    public PackageBytes Add(string path, byte[] bytes, string options = "", string? name = null)
    {
        _files.Add((path, bytes));
        // The options are pasted in raw after the name, so they must be empty or begin with a
        // comma, as in ,"frameRate":15.
        _index.Add($"{{\"path\":{JsonSerializer.Serialize(path)},\"name\":{JsonSerializer.Serialize(name ?? Path.GetFileNameWithoutExtension(path))}{options}}}");
        return this;
    }

    public PackageBytes Add(string path, string text, string options = "") => Add(path, Encoding.UTF8.GetBytes(text), options);

    public byte[] ToBytes()
    {
        using var stream = new MemoryStream();
        stream.Write([.. "GAMEPAK"u8, 1, 0, 0, 0, 0, 0, 0, 0, 0]);
        // Disposing the archive writes the zip's directory, so this block has to end before
        // ToArray; leaveOpen keeps the stream usable afterwards.
        using (var zip = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach ((string path, byte[] bytes) in _files.Prepend(("index.json", Index)))
            {
                using Stream to = zip.CreateEntry(path).Open();
                to.Write(bytes);
            }
        }
        return stream.ToArray();
    }

    public void ToFolder(string folder)
    {
        foreach ((string path, byte[] bytes) in _files.Prepend(("index.json", Index)))
        {
            string full = Path.Combine(folder, path);
            Directory.CreateDirectory(Path.GetDirectoryName(full)!);
            File.WriteAllBytes(full, bytes);
        }
    }

    private byte[] Index => Encoding.UTF8.GetBytes($"{{\"assets\":[{string.Join(',', _index)}]}}");
}
