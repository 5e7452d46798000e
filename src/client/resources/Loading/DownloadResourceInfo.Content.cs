namespace yxMobile;

/// <summary>What can be had of a load.</summary>
public partial class DownloadResourceInfo
{
    public AssetPackage? assetBundle
    {
        get
        {
            if (m_assetBundleSet || m_startWaiting || !isAssetBundle || m_type is Type.NONE or Type.RESOURCES)
            {
                return m_assetBundle;
            }
            if (m_www is { } read ? !read.isDone || read.error is not null : (m_bundleFromBin ?? m_streamingAssetsReq) is { IsDone: false })
            {
                return null;
            }
            m_assetBundleSet = true;
            return m_assetBundle = m_www?.assetBundle ?? m_bundleFromBin?.Package ?? m_streamingAssetsReq?.Package;
        }
    }

    /// <summary>A new one each time; null when the bytes are no picture.</summary>
    public Texture? texture => m_startWaiting || m_bundleFromBin is not null || getbyte is not { } bytes ? null : MakeTexture(bytes);

    public Texture? textureAtFullColor => texture;

    /// <summary>False for a load that should have become a package and did not.</summary>
    /// <param name="from">Who asks.</param>
    public bool DownloadAssetBundleCheck(string from) =>
        m_bundleFromBin is not null ? m_bundleFromBin.Package is not null : m_www is null || m_www.assetBundle is not null;

    private Texture? MakeTexture(byte[] bytes)
    {
        Texture? made = Texture.DecodeLater(bytes);
        made?.Name = m_name_ID;
        made?.Filter = TextureFilter.Point;
        return made;
    }
}
