/*
 * Fetches one collection picture through the resource manager and holds its texture. load sends
 * the request, and the answer arrives in resourcesReady, which sets either the texture or the
 * error flag; getTexture and isError show the outcome. A picture that did not come out of the
 * device's cache is also stored there, under the path that load put together.
 */
namespace yxMobile;

public sealed partial class CollectionItemImage
{
    /// <summary>One picture, and the request for it.</summary>
    public sealed class ImageCache : IResourceManagerObserver
    {
        private const int RequestId = 1;

        private string m_loadImagePath = "";
        private bool m_error;
        private Texture? m_texture;

        public TextureFilter m_filterMode { get; set; } = TextureFilter.Bilinear;

        /// <returns>False when the request was refused.</returns>
        public bool load(string name)
        {
            m_loadImagePath = $"collection/{name}";
            m_error = !Resources.autoDLGetBytesFromResourceIds([new(m_loadImagePath, new byte[ResourceIdDataSet.HashSize], 0) { m_nocheckHash = true }], RequestId,
                "CollectionItem", ResourceManager.ADL_FLAG_EXT_BLOCK_SIZE, false, this);
            return !m_error;
        }

        /// <summary>
        /// Also false before an answer has come, so it does not tell that the picture is there.
        /// </summary>
        public bool isError() => m_error;

        public Texture? getTexture() => m_texture;

        [Spare]
        public void releaseTexture()
        {
            Scene.Destroy(m_texture);
            m_texture = null;
        }

        [Spare]
        public void cancelLoad() => Resources.cancelDLFromObserver(this, -1);

        public void resourcesReady(long id, ResourceIdDataSet[]? idList, IDownloadResource?[]? datas)
        {
            if (idList is not [_, ..] || datas is not [{ } picture, ..])
            {
                m_error = true;
                return;
            }
            if (picture.textureAtFullColor is { } texture)
            {
                // The filter is read only now, so one that is set after load but before the answer
                // still counts.
                texture.Filter = m_filterMode;
                m_texture = texture;
                // A copy out of the cache is not stored again, which would put off its expiry.
                if (picture is not CacheResourceInfo && picture.getbyte is { } bytes)
                {
                    CacheLib.cachingExpireCache(bytes, picture.getHashString(), m_loadImagePath,
                        DateTime.Now.AddMinutes(CacheLib.PictureMinutes), false);
                }
            }
            else
            {
                m_error = true; // it is no picture: without this its window would wait for ever
            }
            picture.fastReleaseHintFlag = true;
        }

        public void requestDeleted(long id, ResourceIdDataSet[] idList)
        {
        }
    }
}
