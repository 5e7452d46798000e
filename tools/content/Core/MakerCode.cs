using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace ContentBuilder.Core;

/// <summary>
/// Tells whether a maker's code has changed. The code is its own folder, every folder whose name stands in that code, and so on; to use a
/// type of another namespace one must name it. "Core" and "Geometry" belong to all, since they need no using line.
/// </summary>
/// <param name="root">The folder of the repository.</param>
public sealed class MakerCode(string root)
{
    private readonly ConcurrentDictionary<string, string> _texts = new();
    private readonly string[] _folders = [.. Directory.GetDirectories(Path.Combine(root, "tools/content"), "*", SearchOption.AllDirectories)
        .Order(StringComparer.Ordinal)];

    // The project and what it takes from elsewhere.
    private readonly string _shared = Environment.Version + string.Concat(((string[])["tools/content/ContentBuilder.csproj", "Directory.Packages.props",
        .. Directory.GetFiles(Path.Combine(root, "src/engine"), "*.cs", SearchOption.AllDirectories)
        .Where(static f => Path.GetFileName(f) is "Colour.cs" or "PngFile.cs").Order(StringComparer.Ordinal)])
        .Select(f => File.ReadAllText(Path.Combine(root, f))));

    /// <returns>A mark that changes with the code.</returns>
    public string Of(Type maker)
    {
        string own = maker.Namespace!.Split('.')[^1];
        var used = new SortedSet<string>(_folders.Where(f => Path.GetFileName(f) is "Core" or "Geometry" || Path.GetFileName(f) == own),
            StringComparer.Ordinal);
        for (int before = 0; used.Count > before;)
        {
            before = used.Count;
            string all = string.Concat(used.Where(static f => Path.GetFileName(f) != "Core").Select(Text)); // "Core" needs none of the others
            used.UnionWith(_folders.Where(f => all.Contains(Path.GetFileName(f), StringComparison.Ordinal)));
        }
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(_shared + string.Concat(used.Select(Text)))));
    }

    private string Text(string folder) =>
        _texts.GetOrAdd(folder, f => string.Concat(Directory.GetFiles(f, "*.cs").Order(StringComparer.Ordinal).Select(File.ReadAllText)));
}
