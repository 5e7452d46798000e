/*
 * Points BuiltIn.Folder at a new temporary folder holding the given files and an index of them,
 * until Dispose puts the former folder back. The folder is shared by the whole process, so one of
 * these must end before the next begins.
 */
using System.Text.Json;
using Engine;

namespace ClientTests;

/// <summary>Packaged text files of one test alone, by path with extension.</summary>
public sealed class OwnBuiltIn : IDisposable
{
    private readonly string _before = BuiltIn.Folder;

    public OwnBuiltIn(params (string Path, string Text)[] files)
    {
        BuiltIn.Folder = Directory.CreateTempSubdirectory("client-test").FullName;
        foreach ((string path, string text) in files)
        {
            string file = Path.Combine(BuiltIn.Folder, path);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
        }
        // A file "Config/config.csv" is listed under that path with the name "config".
        var assets = files.Select(static f => new { path = f.Path, name = Path.GetFileNameWithoutExtension(f.Path), kind = "text" });
        File.WriteAllText(Path.Combine(BuiltIn.Folder, "index.json"), JsonSerializer.Serialize(new { assets }));
    }

    public void Dispose()
    {
        // Read before the setting goes back, or the delete would hit the former folder.
        string folder = BuiltIn.Folder;
        BuiltIn.Folder = _before;
        Directory.Delete(folder, recursive: true);
    }
}
