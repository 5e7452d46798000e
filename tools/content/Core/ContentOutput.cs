using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace ContentBuilder.Core;

/// <summary>What one maker reads and makes. Each maker has its own, so none waits for another.</summary>
/// <param name="sources">The folder "content" of the repository.</param>
/// <param name="kept">The folder for results of slow steps; null keeps none.</param>
public sealed class ContentOutput(string sources, string? kept = null)
{
    /// <summary>Keeps Japanese text readable in the files.</summary>
    internal static readonly JsonSerializerOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly Dictionary<string, ContentPackage> _packages = [];

    internal List<ContentFile> Files { get; } = [];
    internal Dictionary<string, byte[]> RawFiles { get; } = [];
    internal List<string> ExtraNames { get; } = [];
    internal IEnumerable<ContentPackage> Packages => _packages.Values;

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

    /// <summary>Runs a slow step only when what goes into it has changed since the last build.</summary>
    /// <param name="input">All that the result depends on, with a word for the step and its settings.</param>
    public byte[] Keep(string step, ReadOnlySpan<byte> input, Func<byte[]> make)
    {
        if (kept is null)
        {
            return make();
        }
        string file = Path.Combine(kept, $"{step}-{Convert.ToHexStringLower(SHA256.HashData(input))}");
        if (File.Exists(file))
        {
            File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
            return File.ReadAllBytes(file);
        }
        byte[] result = make();
        Directory.CreateDirectory(kept);
        File.WriteAllBytes(file + ".new", result);
        File.Move(file + ".new", file, overwrite: true);
        return result;
    }

    public string ReadText(string path) => File.ReadAllText(Existing(path));

    public byte[] ReadBytes(string path) => File.ReadAllBytes(Existing(path));

    /// <summary>The sources below a folder in a fixed order, as paths for <see cref="ReadText"/>.</summary>
    public IEnumerable<string> Sources(string folder, string pattern = "*")
    {
        string full = Path.Combine(sources, folder);
        return !Directory.Exists(full) ? [] : Directory.EnumerateFiles(full, pattern, SearchOption.AllDirectories)
            .Select(f => Path.GetRelativePath(sources, f).Replace('\\', '/')).Order(StringComparer.Ordinal);
    }

    private string Existing(string path)
    {
        string full = Path.Combine(sources, path);
        return File.Exists(full) ? full : throw new ContentException($"There is no source \"{path}\" in {sources}.");
    }
}
