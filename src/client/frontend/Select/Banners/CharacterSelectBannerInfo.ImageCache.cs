using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;

namespace yxMobile;

public sealed partial class CharacterSelectBannerInfo
{
    /// <summary>One picture: from the device, else from the web.</summary>
    [SuppressMessage("Design", "CA1001", Justification = "It lives as long as the game; each request ends by itself.")]
    public sealed class ImageCache : IResourceManagerObserver
    {
        private Util.WWWConnect? m_web;

        public string m_loadImagePath { get; private set; } = "";

        public bool m_error { get; private set; }

        /// <summary>Null until it is loaded.</summary>
        public Texture? m_texture { get; private set; }

        public void load(string imageName)
        {
            (m_loadImagePath, m_error) = (imageName, false);
            m_web?.Dispose();
            m_web = null;
            if (CacheLib.isExist(imageName, ""))
            {
                m_error = !Resources.autoDLGetBytesFromResourceIds(
                    [new(imageName, new byte[16], 0) { m_nocheckHash = true }], 1, "CharacterSelectBanner",
                        ResourceManager.ADL_FLAG_EXT_BLOCK_SIZE, false, this);
                return;
            }
            string host = ORV_url.getAccess(ORV_url.ACCESS_INDEX.CHARA_SEL_BANNER_HOST),
                format = ORV_url.getAccess(ORV_url.ACCESS_INDEX.CHARA_SEL_BANNER_URL_FORMAT);
            m_web = new();
            m_web.httpRequestAccess(format.Replace("{0}", host).Replace("{1}", Game.m_stLocale == "ja" ? "ja" : "en")
                .Replace("{2}", imageName[CacheHead.Length..])
                .Replace("{3}", $"{JavaSystem.currentTimeMillisStatic()}"));
        }

        /// <summary>Takes the picture when the web has sent it.</summary>
        public void proceed()
        {
            if (m_web is not { } web || !web.httpRequestState() && web.httpRequestError() is null)
            {
                return;
            }
            byte[]? bytes = web.httpRequestError() is null ? web.httpResponseData() : null;
            web.Dispose();
            m_web = null;
            if (bytes is not null && wrap.Image.createImage(bytes, m_loadImagePath)?.texture is { } texture)
            {
                m_texture = texture;
                Store(bytes, Convert.ToHexStringLower(MD5.HashData(bytes)));
            }
            else
            {
                m_error = true;
            }
        }

        public void cancelLoad()
        {
            if (m_web is null)
            {
                Resources.cancelDLFromObserver(this, -1);
                return;
            }
            proceed();
            if (m_web is not null)
            {
                m_web.Dispose();
                (m_web, m_error) = (null, true);
            }
        }

        public void resourcesReady(long id, ResourceIdDataSet[]? idList, IDownloadResource?[]? datas)
        {
            if (datas is not [{ } picture, ..])
            {
                m_error = true;
                return;
            }
            m_texture = picture.textureAtFullColor ?? m_texture;
            m_error = m_texture is null;
            if (picture is CacheResourceInfo)
            {
                Requests.characterSelectBannerHashRequest(m_loadImagePath, picture.getHashString());
            }
            else if (picture.getbyte is { } bytes)
            {
                Store(bytes, picture.getHashString());
            }
            picture.fastReleaseHintFlag = true;
        }

        public void requestDeleted(long id, ResourceIdDataSet[] idList)
        {
        }

        private void Store(byte[] bytes, string hash) =>
            CacheLib.cachingExpireCache(bytes, hash, m_loadImagePath, DateTime.Now.AddMinutes(Game.getChrSelBannerImageExpireMinutes()), false);
    }
}
