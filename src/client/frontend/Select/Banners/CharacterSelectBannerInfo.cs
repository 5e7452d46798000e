using System.Globalization;

namespace yxMobile;

/// <summary>News with a picture each, beside the list of characters. The pictures stay until the program ends, and on the device for a while.</summary>
public sealed class CharacterSelectBannerInfo : IRecvMessageObserver
{
    public const string CacheHead = "CHR_SEL_BANNER://";

    private const string Block = "character_select_banner_info";
    private const int MostBanners = 100;

    private readonly Dictionary<int, WebPicture> m_imageCacheList = [];
    private List<BannerData> m_bannerList = [];

    public void registerRecvMessage(RecvMessage rm) =>
        rm.addRecvProcMap(PROTOCOL_ID.SV_CHARACTER_SELECT_BANNER_HASH_RESULT, this, GameDataSet.GAMEMODE.CHARASEL2, "CharacterSelectBannerControl");

    /// <summary>Takes a new list. Banners without a number or a picture are left out.</summary>
    public void setData(string json)
    {
        m_bannerList = [];
        int count = Math.Min(Util.jsonGetNumValue2(json, Block, "data_count"), MostBanners);
        for (int i = 0; i < count; i++)
        {
            string? Text(string key) => Util.jsonGetValue2(json, Block, key + i.ToString(CultureInfo.InvariantCulture));
            if (int.TryParse(Text("banner_id"), NumberStyles.Integer, CultureInfo.InvariantCulture, out int id) && Text("image_name") is { } image)
            {
                m_bannerList.Add(new(id, CacheHead + image, (Text("link_url") ?? "").Replace("\\", "").Replace(" ", "")));
            }
        }
    }

    public IReadOnlyList<BannerData> getBannerList() => m_bannerList;

    public bool getBanner(int bannerId, out BannerData banner)
    {
        int index = m_bannerList.FindIndex(b => b.m_bannerId == bannerId);
        banner = index < 0 ? default : m_bannerList[index];
        return index >= 0;
    }

    /// <returns>Null until it is loaded.</returns>
    public Texture? getBannerImage(int bannerId) => m_imageCacheList.GetValueOrDefault(bannerId)?.Texture;

    public void loadResource(BannerData banner)
    {
        if (!m_imageCacheList.ContainsKey(banner.m_bannerId))
        {
            (m_imageCacheList[banner.m_bannerId] = new(banner.m_imageName, () => AddressOf(banner.m_imageName))
            {
                Minutes = static () => Game.getChrSelBannerImageExpireMinutes(),
                OnStored = static (id, hash) => Requests.characterSelectBannerHashRequest(id, hash),
            }).Load();
        }
    }

    /// <summary>Moves the load on.</summary>
    public bool isLoadedResource(int bannerId)
    {
        m_imageCacheList[bannerId].Proceed();
        return m_imageCacheList[bannerId].Texture is not null;
    }

    /// <summary>Moves the load on.</summary>
    public bool isHaveLoadError(int bannerId)
    {
        m_imageCacheList[bannerId].Proceed();
        return m_imageCacheList[bannerId].IsFailed;
    }

    public void reloadResource(int bannerId)
    {
        if (m_imageCacheList[bannerId] is { IsFailed: true } failed)
        {
            failed.LoadFromWeb(); // also after the copy on the device has failed
        }
    }

    public bool isLoadedAllResources() =>
        m_bannerList.Count > 0 && m_bannerList.TrueForAll(b => m_imageCacheList.ContainsKey(b.m_bannerId) && isLoadedResource(b.m_bannerId));

    [Spare]
    public void cancelLoadResource(int bannerId) => m_imageCacheList.GetValueOrDefault(bannerId)?.Cancel();

    /// <summary>What the server has changed is fetched anew the next time.</summary>
    public void recvMessage(int protocolType, BinaryAdapter binAdp)
    {
        if (protocolType != PROTOCOL_ID.SV_CHARACTER_SELECT_BANNER_HASH_RESULT)
        {
            return;
        }
        for (int left = binAdp.readCount(2); left > 0; left--)
        {
            string id = binAdp.readString8S();
            string known = binAdp.readString8S();
            if (known != Convert.ToHexStringLower(binAdp.readMD5()))
            {
                CacheLib.deleteExpireCache(id, "recvCharacterSelectBannerHashResult");
            }
        }
    }

    private static string AddressOf(string imageName) => ORV_url.getAccess(ORV_url.ACCESS_INDEX.CHARA_SEL_BANNER_URL_FORMAT)
        .Replace("{0}", ORV_url.getAccess(ORV_url.ACCESS_INDEX.CHARA_SEL_BANNER_HOST))
        .Replace("{1}", Game.m_stLocale == "ja" ? "ja" : "en")
        .Replace("{2}", imageName[CacheHead.Length..])
        .Replace("{3}", $"{JavaSystem.wallTimeMillis()}");

    /// <param name="m_imageName">Its resource id.</param>
    /// <param name="m_linkUrl">Empty for none.</param>
    public readonly record struct BannerData(int m_bannerId, string m_imageName, string m_linkUrl);
}
