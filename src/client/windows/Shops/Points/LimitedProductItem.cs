/*
 * Shows a banner for a limited offer, with a waiting sign while its picture loads and a substitute
 * if that fails. SetLimitedShopItemInfo shows or hides the banner, copies the offer, resets the
 * signs and starts the load. The image component then calls CallbackLoadComplete, which ends the
 * waiting.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>A banner for an offer that ends. Its picture comes from the web.</summary>
[Spare]
public sealed class LimitedProductItem : Behaviour
{
    private const int Width = 604, Height = 180;

    private readonly Flow m_content;
    private readonly Gacha2CacheImage m_image;
    private readonly Component m_loading, m_noImage;

    private LimitedProductItem(Flow content)
    {
        m_content = content;
        Picture picture = content.Picture("Image", null, Width, Height);
        // The callback is bound here, before any load can begin, so no result is missed.
        m_image = picture.Node.Add(new Gacha2CacheImage { m_texture = picture, Loaded = CallbackLoadComplete });
        m_loading = content.Put(content.Node.Waiting(depth: content.Depth));
        m_noImage = content.Glyph("NoImage", "glyph_image", Tone.Disabled, Sizes.TouchLeast);
    }

    public bool isEnable { get; private set; }

    public bool isCompletedLoad { get; private set; }

    /// <summary>The offer as it was when it was shown; null for none.</summary>
    public Gacha2Info? m_gachaInfo { get; private set; }

    public static LimitedProductItem AddTo(Flow parent)
    {
        Flow content = parent.Pile("LimitedProduct").On(Ground.Well).Padded(Sizes.Small, Sizes.Small).Holding(Pivot.Centre);
        return parent.Node.Add(new LimitedProductItem(content));
    }

    public void EnableImage(bool enable)
    {
        isEnable = enable;
        m_content.SetShown(enable);
    }

    /// <param name="info">Null takes the banner away.</param>
    public void SetLimitedShopItemInfo(Gacha2Info? info)
    {
        EnableImage(info is not null);
        if (info is null)
        {
            return;
        }
        // A copy, so that later changes to the caller's fields do not reach the offer shown here.
        m_gachaInfo = new()
        {
            gachaId = info.gachaId,
            gachaName = info.gachaName,
            leftGachaFlag = info.leftGachaFlag,
            startDate = info.startDate,
            endDate = info.endDate,
            receiveExpireDate = info.receiveExpireDate,
            transactionId = info.transactionId,
            leftPrizeNum = info.leftPrizeNum,
        };
        m_gachaInfo.SetCurrencyInfo(info.priceType);
        string url = string.Format(CultureInfo.InvariantCulture, ORV_url.getAccess(ORV_url.ACCESS_INDEX.LIMITED_PRODUCT_URL_FORMAT),
            ORV_url.getAccess(ORV_url.ACCESS_INDEX.CHARA_SEL_BANNER_HOST));
        // Only Japanese and Traditional Chinese have pictures of their own; every other locale
        // takes the English one. For "zh-tw" the file is "/zhtwImage.png".
        string language = Game.m_stLocale switch { "ja" => "ja", "zh-tw" => "zhtw", _ => "en" };
        // The signs are reset before the load starts; done after it, a result that came at once
        // would be overwritten and the waiting sign would stay.
        isCompletedLoad = false;
        m_loading.SetShown(true);
        m_noImage.SetShown(false);
        m_image.LoadResource(url, $"/{language}Image.png");
    }

    public void CallbackLoadComplete(Gacha2CacheImage.State result)
    {
        // Means that loading has ended, not that it went well: it is true after an error too, and
        // only the substitute picture tells the two apart.
        isCompletedLoad = true;
        m_loading.SetShown(false);
        m_noImage.SetShown(result == Gacha2CacheImage.State.Error);
    }
}
