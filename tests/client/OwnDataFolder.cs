using Engine;

namespace ClientTests;

/// <summary>Stored settings and files of one test alone.</summary>
public sealed class OwnDataFolder : IDisposable
{
    private readonly string _before = App.DataFolder;

    public OwnDataFolder() => App.DataFolder = Directory.CreateTempSubdirectory("client-test").FullName;

    public void Dispose()
    {
        string folder = App.DataFolder;
        App.DataFolder = _before;
        StoredSettings.Has(""); // lets go of the folder's file
        Directory.Delete(folder, recursive: true);
    }
}
