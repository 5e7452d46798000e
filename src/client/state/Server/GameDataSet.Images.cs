/*
 * Holds a lifetime in minutes for each of four kinds of picture, for callers that decide when to
 * fetch one again.
 */
namespace yxMobile;

/// <summary>How many minutes pictures from the server stay good.</summary>
public sealed partial class GameDataSet
{
    /// <summary>
    /// These values hold until a setter replaces them. Character selection banners start with 1440
    /// minutes, which is 24 hours; the others with 5.
    /// </summary>
    private int m_thumbnailImageExpireMinutes = 5, m_gachaImageExpireMinutes = 5, m_gacha2BannerImageExpireMinutes = 5, m_ChrSelBannerImageExpireMinutes = 1440;

    public int getThumbnailImageExpireMinutes() => m_thumbnailImageExpireMinutes;

    public void setThumbnailImageExpireMinutes(int minutes) => m_thumbnailImageExpireMinutes = minutes;

    public int getChrSelBannerImageExpireMinutes() => m_ChrSelBannerImageExpireMinutes;

    public int getGachaImageExpireMinutes() => m_gachaImageExpireMinutes;

    public void setGachaImageExpireMinutes(int minutes) => m_gachaImageExpireMinutes = minutes;

    public int getGacha2BannerImageExpireMinutes() => m_gacha2BannerImageExpireMinutes;
}
