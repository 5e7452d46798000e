namespace Engine;

/// <summary>Pictures from servers and the web.</summary>
public sealed partial class Texture
{
    private static int s_coming;

    /// <summary>Shows in its place: nothing while its pixels are on their way, the stand-in when they are damaged.</summary>
    private Texture? _instead;

    /// <summary>Pixels of some picture are still on their way. For those who take pictures of the screen. Main thread.</summary>
    public static bool AnyComing => s_coming > 0;

    /// <summary>
    /// From a file that came from outside. Its size is known at once; its pixels are decoded by a worker and show some frames later.
    /// Main thread.
    /// </summary>
    /// <returns>Null, and a line in the log, when it is no picture or too large.</returns>
    public static Texture? DecodeLater(byte[] file)
    {
        try
        {
            var texture = new Texture(PictureFile.SizeOf(file, PictureFile.MostFromOutside), pixels: null) { _instead = PlainPictures.Nothing };
            s_coming++;
            Task.Factory.StartNew(() => texture.ReadPixels(file), CancellationToken.None, TaskCreationOptions.DenyChildAttach, AssetPackage.Background);
            return texture;
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            LogDamage(file, e);
            return null;
        }
    }

    private static void LogDamage(ArraySegment<byte> file, Exception e) => Log.Warning($"A picture of {file.Count} bytes cannot be read: {e.Message}");

    /// <summary>Worker thread.</summary>
    private void ReadPixels(byte[] file)
    {
        byte[]? pixels = null;
        try
        {
            pixels = IsDestroyed ? null : PictureFile.Read(file, (Width, Height), Workroom.Lend);
        }
        catch (Exception e)
        {
            LogDamage(file, e);
        }
        MainThread.Post(() =>
        {
            s_coming--;
            if (!IsDestroyed)
            {
                (_pixels, _instead) = (pixels, pixels is null ? StandIn.Texture : null);
            }
        });
    }
}
