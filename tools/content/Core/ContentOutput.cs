using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace ContentBuilder.Core;

/// <summary>What one maker reads and makes. Each maker has its own, so none waits for another.</summary>
/// <param name="sources">The folder "content" of the repository.</param>
public sealed class ContentOutput(string sources)
{
    /// <summary>Keeps Japanese text readable in the files.</summary>
    internal static readonly JsonSerializerOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly Dictionary<string, ContentPackage> _packages = [];

    private readonly ConcurrentDictionary<(string Path, string Pattern), string> _sources = new();

    /// <summary>What was made for the built-in folder.</summary>
    public List<ContentFile> Files { get; } = [];
    internal Dictionary<string, byte[]> RawFiles { get; } = [];
    internal List<string> ExtraNames { get; } = [];
    internal IEnumerable<ContentPackage> Packages => _packages.Values;

    /// <summary>All that was read, with a mark of what it held. A folder that was listed has its pattern.</summary>
    internal IReadOnlyDictionary<(string Path, string Pattern), string> Read => _sources;

    /// <summary>A file that ships with the client.</summary>
    /// <param name="path">With extension: the client asks for it without.</param>
    /// <param name="options">An object whose properties go into the index, such as <c>new { filter = "point" }</c>.</param>
    public void BuiltIn(string path, byte[] bytes, object? options = null) => Files.Add(new ContentFile(path, bytes, null, options));

    public void BuiltIn(string path, string text, object? options = null) => BuiltIn(path, Encoding.UTF8.GetBytes(text), options);

    /// <summary>The package that servers hand out under a resource id, such as "MP000010". Made at the first call.</summary>
    public ContentPackage Package(string id)
    {
        if (!_packages.TryGetValue(id, out ContentPackage? package))
        {
            _packages.Add(id, package = new ContentPackage(id));
        }
        return package;
    }

    /// <summary>A resource that is no package but bare bytes, such as wall files and mini maps.</summary>
    public void Raw(string id, byte[] bytes) => RawFiles.Add(id, bytes);

    /// <summary>Notes a name in "names.txt" that no file name tells, such as a sprite of an atlas.</summary>
    public void Name(string name) => ExtraNames.Add(name);

    public string ReadText(string path) => new UTF8Encoding().GetString(ReadBytes(path));

    public byte[] ReadBytes(string path)
    {
        string full = Path.Combine(sources, path);
        byte[] bytes = File.Exists(full) ? File.ReadAllBytes(full) : throw new ContentException($"There is no source \"{path}\" in {sources}.");
        _sources[(path, "")] = Convert.ToHexStringLower(SHA256.HashData(bytes));
        return bytes;
    }

    /// <summary>The sources below a folder in a fixed order, as paths for <see cref="ReadText"/>.</summary>
    public IEnumerable<string> Sources(string folder, string pattern = "*")
    {
        string full = Path.Combine(sources, folder);
        string[] found = !Directory.Exists(full) ? [] : [.. Directory.EnumerateFiles(full, pattern, SearchOption.AllDirectories)
            .Select(f => Path.GetRelativePath(sources, f).Replace('\\', '/')).Order(StringComparer.Ordinal)];
        _sources[(folder, pattern)] = string.Join('|', found);
        return found;
    }

    /// <returns>Whether the sources still hold what a maker read last time.</returns>
    internal bool StillHold(IEnumerable<(string Path, string Pattern, string Mark)> read) => read.All(r =>
    {
        if (r.Pattern.Length > 0)
        {
            Sources(r.Path, r.Pattern);
        }
        else if (File.Exists(Path.Combine(sources, r.Path)))
        {
            ReadBytes(r.Path);
        }
        return _sources.GetValueOrDefault((r.Path, r.Pattern)) == r.Mark;
    });
}
