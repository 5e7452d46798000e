/*
 * Holds at most one picture, taken from the resources, from the bytes of an image file or from a
 * texture handed in. Each way of loading calls dispose first, so an earlier picture, name or
 * pending request is gone before the new one is stored. An asynchronous load only starts in
 * loadImageAsync; the picture appears when loadImageAsyncProceed is called after the request is
 * done.
 */
using Image = wrap.Image;

namespace drawLib;

/// <summary>Loads one picture by its name and keeps it.</summary>
public sealed class ImageHolder
{
    private string? m_resName;
    private bool m_loaded;

    private AssetRequest? m_resReq;

    /// <summary>Null while it is empty.</summary>
    public Image? m_image { get; private set; }

    public bool loadImage(string name)
    {
        dispose();
        m_resName = ToPath(name);
        return Hold(ZQResources.Load<Texture>(m_resName, true));
    }

    /// <summary>Ask <see cref="loadImageAsyncProceed"/> how far it is.</summary>
    [Spare]
    public bool loadImageAsync(string name)
    {
        dispose();
        m_resName = ToPath(name);
        m_resReq = BuiltIn.LoadLater<Texture>(m_resName);
        return true;
    }

    [Spare]
    public LoadImageAsyncState loadImageAsyncProceed()
    {
        // Once a load has been taken over the request is null, so further calls answer from
        // m_loaded.
        if (m_resReq is null)
        {
            return m_loaded ? LoadImageAsyncState.LOADED : LoadImageAsyncState.NOREQUEST;
        }
        if (!m_resReq.IsDone)
        {
            return LoadImageAsyncState.LOADING;
        }
        Hold(m_resReq.Asset as Texture);
        m_resReq = null;
        return LoadImageAsyncState.LOADED;
    }

    /// <param name="data">A PNG or JPEG file.</param>
    public bool loadImage(byte[] data, string name)
    {
        dispose();
        m_resName = name;
        m_image = Image.createImage(data, name);
        return m_loaded = m_image is not null;
    }

    /// <summary>The texture stays its owner's.</summary>
    public bool setImage(Texture? tex, string name)
    {
        dispose();
        m_resName = name;
        // A texture that is null or no longer live leaves the holder without an image, though the
        // name is kept.
        return tex.Live() && Hold(tex);
    }

    public Image? getImage() => m_image;

    [Spare]
    public string GetName() => m_resName ?? "";

    /// <summary>
    /// Leaves the holder empty and ready for another load; calling it again does no harm, as
    /// m_image is null by then.
    /// </summary>
    public void dispose()
    {
        m_image?.dispose();
        (m_resName, m_image, m_loaded, m_resReq) = (null, null, false, null);
    }

    [Spare]
    public void finalize() => dispose();

    private static string ToPath(string name) => name.Replace("resource:///", "res/").Replace(".gif", "").Replace(".png", "");

    /// <summary>
    /// Sets m_loaded even for a null texture; only the return value tells whether there was one.
    /// </summary>
    private bool Hold(Texture? texture)
    {
        (m_image, m_loaded) = (new(texture, false), true);
        return texture is not null;
    }

    public enum LoadImageAsyncState
    {
        NOREQUEST, LOADING, LOADED
    }
}
