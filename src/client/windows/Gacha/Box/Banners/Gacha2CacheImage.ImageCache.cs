/*
 * Loads one picture into a texture, from the cache when it has an entry of that name, else by a
 * web request. After load, proceed has to be called again and again: it polls the pending source
 * and hands the bytes to Take. Take makes the texture or notes the error, then drops both sources,
 * so that one result is not taken twice.
 */
using System.Diagnostics.CodeAnalysis;

namespace yxMobile;

public sealed partial class Gacha2CacheImage
{
    /// <summary>One load: from the device while the picture is fresh there, else from the web.</summary>
    [SuppressMessage("Design", "CA1001", Justification = "The loader cancels the request when it goes.")]
    private sealed class ImageCache
    {
        private string m_loadImagePath = "", m_cacheName = "";
        private Util.WWWConnect? m_web;
        private CacheResourceInfo? m_dlRes;
        private Texture? m_texture;
        private bool m_error;

        public string CacheHead { get; set; } = "IMAGE_CACHE://";

        public bool isError() => m_error;

        public Texture? getTexture() => m_texture;

        public void load(string url, string fileName)
        {
            // The load before is dropped first, so that its bytes cannot be taken under the new
            // names.
            cancelLoad();
            (m_loadImagePath, m_cacheName, m_error) = (url + fileName, CacheHead + fileName, false);
            m_dlRes = CacheLib.isExist(m_cacheName, null) ? CacheLib.load(m_cacheName, null, null) : null;
            if (m_dlRes is null)
            {
                StartWebLoad();
            }
        }

        public void StartWebLoad()
        {
            // A stored picture still being read is dropped as well, which leaves one source
            // pending. The path and cache name stay as load set them, so this can also serve as a
            // second try.
            cancelLoad();
            m_error = false;
            m_web = new();
            m_web.httpRequestAccess(m_loadImagePath);
        }

        public void proceed()
        {
            // None and Loading mean waiting. Another state than Complete gives null and so an
            // error; the web is not tried from here, that takes a call of StartWebLoad.
            if (m_dlRes is { state: not (DownloadState.None or DownloadState.Loading) } stored)
            {
                Take(stored.state == DownloadState.Complete ? stored.getbyte : null);
            }
            else if (m_web is { } web && web.httpRequestState())
            {
                byte[]? bytes = web.httpRequestError() is null ? web.httpResponseData() : null;
                // Take disposes the request, so the bytes are read before it. Only bytes that
                // became a texture go on to the cache.
                if (Take(bytes))
                {
                    int minutes = Game.getGacha2BannerImageExpireMinutes();
                    CacheLib.cachingExpireCache(bytes, Util.MD5ToStringS(Util.makeHash(bytes)), m_cacheName, DateTime.Now.AddMinutes(minutes), false);
                }
            }
        }

        public void cancelLoad()
        {
            // The texture and the error flag are left alone, because Take calls this right after
            // setting them.
            m_web?.Dispose();
            m_dlRes?.dispose(unloadAsset: false, nameof(Gacha2CacheImage));
            (m_web, m_dlRes) = (null, null);
        }

        public void releaseTexture()
        {
            Scene.Destroy(m_texture);
            m_texture = null;
        }

        /// <summary>Ends the load with what came.</summary>
        private bool Take([NotNullWhen(true)] byte[]? bytes)
        {
            // Missing bytes and bytes that make no picture both end as a null texture, which is
            // what counts as the error.
            m_texture = bytes is null ? null : wrap.Image.createImage(bytes, m_loadImagePath)?.texture;
            m_texture?.Filter = TextureFilter.Bilinear;
            m_error = m_texture is null;
            cancelLoad();
            return bytes is not null && !m_error;
        }
    }
}
