namespace ScreenShot;

public sealed partial class StampModel
{
    /// <summary>The picture of a kind of stamp.</summary>
    public sealed class ImageCache : PhotoPicture
    {
        public bool load(string fileName) => Request($"screenShot/stamp/{fileName}", nameof(StampModel));

        /// <summary>Takes the copy off the device.</summary>
        public void release() => ReleaseFile();
    }
}
