using System.Diagnostics.CodeAnalysis;

namespace yxMobile;

/// <summary>
/// The picture of an item that is tied to a token. It comes from outside the game, so its size is limited, and what is no picture shows as failed.
/// </summary>
[SuppressMessage("Design", "CA1001", Justification = "The request ends with the component.")]
public sealed class NftIcon : Behaviour
{
    private const int IdDigits = 11, Inset = 4;

    private readonly Picture m_uiTexture;
    private readonly Sprite m_loadingMask, m_erroObj;
    private string m_nftItemId = "", m_imageUrl = "";
    private WebRequest? _download;
    private bool m_reload;

    private NftIcon(Flow frame, int size)
    {
        m_loadingMask = frame.Glyph("Loading", "glyph_image", Tone.Disabled).Aligned(Pivot.Centre);
        m_uiTexture = frame.Picture("Picture", null, size - 2 * Inset, size - 2 * Inset).Aligned(Pivot.Centre);
        m_erroObj = frame.Glyph("Failed", "glyph_alert", Tone.Bad).Aligned(Pivot.Centre);
        Show(null);
    }

    private bool m_isLoading => _download is not null;

    public static NftIcon Create(Flow flow, int size)
    {
        Flow frame = flow.Pile(nameof(NftIcon)).On(Ground.Well).Padded(0, 0).Wide(size).High(size);
        return frame.Node.Add(new NftIcon(frame, size));
    }

    /// <summary>The download begins with the next frame, or when the one that runs has ended.</summary>
    /// <param name="imageUrl">Empty for the address that the id stands for.</param>
    public void SetNftItemId(string nftItemId, string imageUrl)
    {
        (m_nftItemId, m_imageUrl, m_reload) = (nftItemId, imageUrl, true);
        Show(null);
    }

    public void LoadStart()
    {
        if (m_isLoading)
        {
            return;
        }

        Show(null);
        if (m_nftItemId.Length > 0)
        {
            _download = WebRequest.ForPicture(m_imageUrl.Length > 0 ? m_imageUrl : MakeNftImagePath());
            _download.Send();
        }
    }

    public string MakeNftImagePath()
    {
        string scheme = ORV_url.LocalServer.Length > 0 ? Uri.UriSchemeHttp : Uri.UriSchemeHttps;
        return $"{scheme}://{ORV_url.getAccess(ORV_url.ACCESS_INDEX.R_NFT_API_HOST)}/nft_images/{Uri.EscapeDataString(m_nftItemId.PadLeft(IdDigits, '0'))}.png";
    }

    protected override void Frame()
    {
        if (_download is { IsDone: true } download)
        {
            _download = null;
            if (!m_reload) // else it is the picture of an item that no longer shows
            {
                Show(download.Error is null ? Texture.DecodeLater(download.Bytes) : null, failed: true);
            }
        }

        if (m_reload && !m_isLoading)
        {
            m_reload = false;
            LoadStart();
        }
    }

    protected override void Destroyed()
    {
        _download?.Dispose();
        Scene.Destroy(m_uiTexture.Texture);
    }

    private void Show(Texture? picture, bool failed = false)
    {
        Scene.Destroy(m_uiTexture.Texture);
        m_uiTexture.Texture = picture;
        m_uiTexture.SetShown(picture is not null);
        m_erroObj.SetShown(failed && picture is null);
        m_loadingMask.SetShown(!failed);
    }
}
