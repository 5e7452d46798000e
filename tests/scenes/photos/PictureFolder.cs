/*
 * Takes the host's place from construction until Leave and writes the pictures into a temporary
 * folder. IsFull makes saving fail on demand, and Files lets a scene count what has arrived.
 */
using wrap;

namespace Scenes.Photos;

/// <summary>Stands in for the player's own pictures, which a scene must leave alone.</summary>
internal sealed class PictureFolder : HostApp
{
    /// <summary>
    /// Field initialisers run before the constructor body, so this holds the earlier host and not
    /// this object.
    /// </summary>
    private readonly HostApp _before = JavaNativeInterface.Host;
    private readonly string _folder = Directory.CreateTempSubdirectory("pictures").FullName;

    public PictureFolder() => JavaNativeInterface.Host = this;

    /// <summary>The disk is full.</summary>
    public bool IsFull { get; set; }

    public string[] Files => Directory.GetFiles(_folder);

    public override bool? savePicture(string fileName, int width, int height)
    {
        if (IsFull)
        {
            throw new IOException("No space left on device");
        }
        // The number of files present gives the name: 0.png, then 1.png.
        PngFile.Write(Path.Combine(_folder, $"{Files.Length}.png"), width, height, File.ReadAllBytes(fileName));
        return true;
    }

    public void Leave()
    {
        JavaNativeInterface.Host = _before;
        // Copies must be made before the folder is deleted below. The target directory has to
        // exist, as File.Copy does not create it.
        if (Environment.GetEnvironmentVariable("KEEP_PICTURES") is { Length: > 0 } keep)
        {
            foreach (string file in Files)
            {
                File.Copy(file, Path.Combine(keep, Path.GetFileName(file)), overwrite: true);
            }
        }
        Directory.Delete(_folder, recursive: true);
    }
}
