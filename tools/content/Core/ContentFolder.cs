/*
 * Collects the outputs of the makers in memory, then makes the folder on disk match them. Take
 * comes once for each maker, then Write a single time, since Write registers the index and the
 * resource lists itself. Two makers of one file cause an exception before the disk is touched.
 */
using System.Text;

namespace ContentBuilder.Core;

/// <summary>The folder that all makers' content ends in. Files that did not change keep their time.</summary>
public sealed class ContentFolder(string path)
{
    /// <summary>
    /// Keys are relative to the folder and use forward slashes.
    /// </summary>
    private readonly SortedDictionary<string, (string Maker, byte[] Bytes)> _files = new(StringComparer.Ordinal);
    private readonly SortedSet<string> _names = new(StringComparer.Ordinal);
    private readonly List<ContentFile> _builtIn = [];
    private readonly List<(ContentPackage Package, byte[] Bytes)> _packages = [];

    public void Take(string maker, ContentOutput output)
    {
        foreach (ContentFile file in output.Files)
        {
            Take(maker, "builtin/" + file.Path, file.Bytes);
            _builtIn.Add(file);
        }
        foreach (ContentPackage package in output.Packages)
        {
            // Packed once; the same bytes serve the file and the resource lists.
            byte[] bytes = package.ToBytes();
            _packages.Add((package, bytes));
            Take(maker, "packages/" + package.Id, bytes);
            _names.UnionWith(package.Files.Select(f => $"{package.Id}/{f.Path}"));
        }
        foreach ((string id, byte[] bytes) in output.RawFiles)
        {
            Take(maker, "packages/" + id, bytes);
        }
        _names.UnionWith(output.ExtraNames);
    }

    private void Take(string maker, string file, byte[] bytes)
    {
        if (_files.TryGetValue(file, out (string Maker, byte[]) first))
        {
            throw new ContentException($"{first.Maker} and {maker} both make {file}.");
        }
        _files.Add(file, (maker, bytes));
        // Drops the first folder: "builtin/ui/a.png" is noted as "ui/a.png".
        _names.Add(file[(file.IndexOf('/', StringComparison.Ordinal) + 1)..]);
    }

    /// <summary>Writes what is new, removes what is no longer made.</summary>
    public void Write()
    {
        // Keeps the index independent of the order in which makers were taken.
        _builtIn.Sort(static (a, b) => string.CompareOrdinal(a.Path, b.Path));
        Take("The builder", "builtin/index.json", ContentPackage.IndexOf(_builtIn));
        foreach ((string id, byte[] list) in ResourceLists.Make(_packages))
        {
            Take("The builder", "packages/" + id, list);
        }
        Directory.CreateDirectory(path);
        foreach (string old in Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories))
        {
            // "names.txt" is not among the keys, so it is deleted here too and stays absent until
            // all other files are written. Leftover ".new" files also go.
            if (!_files.ContainsKey(Path.GetRelativePath(path, old).Replace('\\', '/')))
            {
                File.Delete(old);
            }
        }
        // Can run in parallel because each key has its own target and its own ".new" file.
        Parallel.ForEach(_files, f => Replace(f.Key, f.Value.Bytes));
        // Last, and always new: its time tells the build that all is done.
        Replace("names.txt", Encoding.UTF8.GetBytes(string.Join('\n', _names) + "\n"));
        File.SetLastWriteTimeUtc(Path.Combine(path, "names.txt"), DateTime.UtcNow);
    }

    // In one step, since a running client or test may read the folder meanwhile.
    private void Replace(string file, byte[] bytes)
    {
        string target = Path.Combine(path, file);
        // The length is compared first, which spares reading files that must differ. Equal files
        // are left alone and so keep their time.
        if (File.Exists(target) && new FileInfo(target).Length == bytes.Length && File.ReadAllBytes(target).AsSpan().SequenceEqual(bytes))
        {
            return;
        }
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        // Written next to the target, so that the move only has to rename within one folder.
        File.WriteAllBytes(target + ".new", bytes);
        File.Move(target + ".new", target, overwrite: true);
    }
}
