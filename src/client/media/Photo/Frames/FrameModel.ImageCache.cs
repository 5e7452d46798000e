namespace ScreenShot;

public sealed partial class FrameModel
{
    /// <summary>One picture of a frame.</summary>
    public sealed class ImageCache : PhotoPicture
    {
        private string m_loadFolderPath = "", m_loadImagePath = "";

        /// <returns>False when nothing was asked for.</returns>
        public bool load(string folderName, string imageName)
        {
            if (imageName.Length == 0)
            {
                return false;
            }
            (m_loadFolderPath, m_loadImagePath) = (folderName, imageName);
            return Request($"screenShot/frame/{folderName}/{imageName}", nameof(FrameModel));
        }

        public bool reLoad() => load(m_loadFolderPath, m_loadImagePath);

        /// <summary>Takes the copy off the device.</summary>
        public void releaseCache() => ReleaseFile();
    }
}
