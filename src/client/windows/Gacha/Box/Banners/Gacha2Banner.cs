using System.Globalization;

namespace yxMobile;

/// <summary>The picture of a box from the web. It has the name of the box in the player's language.</summary>
public sealed class Gacha2Banner
{
    private const int FlameSize = 40;

    private readonly Flow m_content;
    private readonly Gacha2CacheImage m_image;
    private readonly Sprite m_loading, m_noImage;

    /// <param name="width">The picture is as wide as that; its height follows the place.</param>
    public Gacha2Banner(Flow flow, int width, int height)
    {
        m_content = flow.Pile("Banner").On(Ground.Well).Padded(0, 0).Wide(width).High(height);
        Picture picture = m_content.Picture("Image", texture: null, width, height);
        m_image = picture.Node.Add(new Gacha2CacheImage { m_texture = picture, Loaded = CallbackLoadComplete });
        m_loading = m_content.Icon("Loading", "emblem", FlameSize).Aligned(Pivot.Centre);
        m_loading.Node.Add<WaitingFlame>();
        m_noImage = m_content.Glyph("NoImage", "glyph_gift", Tone.Second, FlameSize).Aligned(Pivot.Centre);
        m_noImage.SetShown(false);
    }

    /// <summary>It is as wide as its row, whether there is a scroll bar beside it or not.</summary>
    public void FillRow()
    {
        m_content.Wide(0).Grow();
        m_image.m_texture!.Grow();
    }

    /// <summary>Where it stands: each place has a picture of its own.</summary>
    public enum BannerType
    {
        List, Detail, Banner
    }

    public static string FileNameOf(string gachaId, string locale, BannerType type)
    {
        string language = locale switch { "ja" => "ja", "zh-tw" => "zhtw", _ => "en" };
        string place = type switch { BannerType.List => "List", BannerType.Detail => "Top", _ => "Banner" };
        return $"{gachaId}/{language}{place}.png";
    }

    public void SetGachaBannerInfo(BannerType type, Gacha2Info? info)
    {
        EnaleGachaBanner(info is not null);
        if (info is null)
        {
            return;
        }

        m_loading.SetShown(true);
        m_noImage.SetShown(false);
        string folder = string.Format(CultureInfo.InvariantCulture, ORV_url.getAccess(ORV_url.ACCESS_INDEX.GACHA_BANNER_URL_FORMAT),
            ORV_url.getAccess(ORV_url.ACCESS_INDEX.CHARA_SEL_BANNER_HOST));
        m_image.LoadResource(folder, FileNameOf(info.gachaId, Game.m_stLocale, type));
    }

    /// <summary>Enables or disables the banner; a disabled one does not show.</summary>
    public void EnaleGachaBanner(bool show)
    {
        m_content.SetShown(show);
    }

    private void CallbackLoadComplete(Gacha2CacheImage.State result)
    {
        m_loading.SetShown(false);
        m_noImage.SetShown(result == Gacha2CacheImage.State.Error);
    }
}
